/**
 * News for the whole realm: rare finds, and famous heroes who join or rise. What concerns one player's own deeds goes to
 * him alone.
 */
import type { Pushes } from '../../src/net/routes/index';
import { LEADER } from '../../src/state/ids';
import type { Player } from '../Realm';
import { profile } from './profile';
import { type GearKind, gearRow } from './tables';

type News = Pushes['globalMessage'][number];

const PLAIN = 1;
const FIND = 2;
const JOINED = 5;
const RISEN = 6;
const NOBLE = 5;
const RARE = 6;
const QUALITIES = ['', '绿色', '蓝色', '紫色', '橙色', '金色', '红色'];

function tell(player: Player, type: number, itemname: string, more: Record<string, string> = {}): void {
  const username = profile(player).nickname;
  const content: News['content'] = { username, itemname, ...more };
  if (username) player.realm.push('globalMessage', [{ level: type, type, content }]);
}

export function tellOfHero(player: Player, id: number): void {
  const { name, quality } = player.realm.tables.$dataActors[id]!;
  if (quality >= NOBLE) tell(player, JOINED, name);
}
export function tellOfPiece(player: Player, kind: GearKind, id: number): void {
  const row = gearRow(player.realm, kind, id);
  if (row && row.quality >= RARE) tell(player, FIND, row.name);
}
export function tellOfRise(player: Player, id: number, quality: number): void {
  const name = id === LEADER ? '主将' : player.realm.tables.$dataActors[id]!.name;
  tell(player, RISEN, name, { quality: QUALITIES[quality] ?? '' });
}

/** Tells a player something that concerns nobody else. */
const tellAlone = (player: Player, content: string) =>
  player.realm.push('globalMessage', [{ level: PLAIN, type: PLAIN, content }], player.uid);

export const tellFirstUse = (player: Player, errand: string) =>
  tellAlone(player, `${errand}：办妥了！赏钱在客栈的信使手里。`);
/** Tells a player why he has won a fight for something, and it isn't his. */
export const tellTooLate = (player: Player, what: string) =>
  tellAlone(player, `仗是打赢了，可惜拖得太久，${what}已被别人抢先。`);
