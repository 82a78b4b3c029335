/** Who the player is to others: name, portrait, posts, strength. */
import type { PlayerCard } from '../../src/net/routes/records';
import { LONGEST_NAME } from '../../src/state/sharedRules';
import { bannedWords, offers } from '../../world/index';
import { daysBetween, midnight, timeNow } from '../clock';
import { owned, type Player, type Realm, shared } from '../Realm';
import { demand } from '../refuse';
import { countToday, today } from './days';
import { leaderLevel } from './heroes/heroes';

export const profile = owned('profile', () => ({
  /** The name of the account that it belongs to. */
  account: '',
  nickname: '',
  userIcon: 1,
  /** Milliseconds. */
  created: timeNow(),
  vip_lv: 0,
  vip_EXP: 0,
  civilianPostId: 1,
  militaryPostId: 1,
  /** Combat power of all heroes, and of the five strongest. */
  allCE: 0,
  mostCE: 0,
}));

/** On how many days he was here before the date on which he is said to have come: the clock was ahead then. */
const early = owned('earlyDays', () => ({ count: 0 }));

/** The day on which the player has come is the first one. */
export function dayOfLife(player: Player): number {
  const day = daysBetween(midnight(profile(player).created), midnight()) + 1;
  if (day < 1 && !today(player)['early']) early(player).count += countToday(player, 'early');
  return Math.max(day, early(player).count);
}

/** The players of a realm in the order in which they came, and their ids by name. */
export const roll = shared('roll', () => ({ players: [] as number[], names: {} as Record<string, number> }));

/** Players of the computer, from the strongest to the weakest: they were here first. */
export const rivalsOn = (realm: Realm): number[] => roll(realm).players.slice(0, offers.rivals.length);

export const isOn = (realm: Realm, uid: number): boolean => roll(realm).players.includes(uid);

export const everybody = (realm: Realm): Player[] => roll(realm).players.map((uid) => ({ uid, realm }));

const ALLOWED = /^[0-9a-zA-Z\u4e00-\u9fa5]+$/;
const banned = bannedWords.map((word) => word.toLowerCase());

/** Refuses names that others should not have to read. */
export function demandDecent(name: string): void {
  const lower = name.toLowerCase();
  demand(ALLOWED.test(name), '名称存在非法字符');
  demand(!banned.some((word) => lower.includes(word)), '名称含有敏感词汇，请重新输入！！');
}

/** Gives the player a name that nobody else has. */
export function rename(player: Player, name: string): void {
  const lower = name.toLowerCase();
  demand(name.length > 0 && name.length <= LONGEST_NAME, '名字应为一至八个字');
  demandDecent(name);
  const { names } = roll(player.realm);
  const own = profile(player);
  demand(!Object.hasOwn(names, lower) || names[lower] === player.uid, '该名字已被使用');
  delete names[own.nickname.toLowerCase()];
  names[lower] = player.uid;
  own.nickname = name;
}

const FAMILIES =
  '赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦许何吕施张孔曹严华金魏陶姜戚谢邹窦章云苏潘葛范彭鲁韦马苗凤方俞任袁柳';

/** A first name for each arrival. Of a family the second to come is told apart by a number. */
export function firstName(number: number): string {
  const ofFamily = Math.ceil(number / FAMILIES.length);
  return `${FAMILIES[(number * 7) % FAMILIES.length]}少侠${ofFamily > 1 ? ofFamily : ''}`;
}

export function card(player: Player): PlayerCard {
  const { nickname, userIcon } = profile(player);
  return { nickname, lv: leaderLevel(player), kelmoIconUrl: '', userIcon: `img/userIcon/${userIcon}.png` };
}
