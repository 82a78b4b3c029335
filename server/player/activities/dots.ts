/**
 * The red dots of the activity window. They are computed from what the player can claim now. A feature describes its
 * dots once:
 *
 *     addDots((player) => [{ type: 'sign', activityID: -1, data: { show: !hasSigned(player) } }]);
 *
 * It calls `tellDots(player, 'sign')` when they may have changed. After deeds (`reportDeed`) and claims through
 * `rewards.ts` that happens by itself.
 */
import type { RedPoint } from '../../../src/net/routes/activities';
import type { Player } from '../../Realm';
import { onDeed } from '../deeds';

type Source = (player: Player) => RedPoint[];

const sources: Source[] = [];

export const addDots = (source: Source): void => {
  sources.push(source);
};

/** The data of the dots that a connected player was last sent, as JSON. */
type Told = Map<string, string>;
const toldDots = new Map<string, Told>();
const waiting = new Set<string>();

/**
 * After a claim, the client removes the dot by itself. The news must arrive after that, or a dot that is still due
 * would vanish. The pause also joins many changes in one message.
 */
const PAUSE = 400;

export const playerKey = ({ uid, realm }: Player) => `${realm.id}/${uid}`;
const keyOf = ({ type, activityID }: RedPoint) => `${type}_${activityID}`;

/** All dots, for a player who has just signed in. */
export function allDots(player: Player): RedPoint[] {
  const dots = sources.flatMap((source) => source(player));
  toldDots.set(playerKey(player), new Map(dots.map((dot) => [keyOf(dot), JSON.stringify(dot.data)])));
  return dots;
}

/** The client adds the rewards of this type to those it knows, so each is sent only once. */
const ADDED_UP = 'kaifuqitianle';

function newOf(dot: RedPoint, sentData = '[]'): RedPoint[] {
  const idsIn = (rewards: unknown) => rewards as { id: number }[];
  const sentIds = new Set(idsIn(JSON.parse(sentData)).map(({ id }) => id));
  const data = idsIn(dot.data).filter(({ id }) => !sentIds.has(id));
  return data.length ? [{ ...dot, data }] : [];
}

/** Sends the dots that have changed. Dots of the given `type` are sent in any case. */
export function tellDots(player: Player, type?: string): void {
  const name = playerKey(player);
  const sentDots = toldDots.get(name);
  if (!sentDots) return;
  if (type) for (const key of sentDots.keys()) if (key.startsWith(`${type}_`)) sentDots.set(key, '');
  if (waiting.has(name)) return;
  waiting.add(name);
  setTimeout(() => {
    waiting.delete(name);
    // The player may have signed in again meanwhile. So the dots that he was sent are looked up anew.
    if (player.realm.store.isOpen) player.realm.store.transaction(() => sendChanges(player, toldDots.get(name)!));
  }, PAUSE).unref();
}

function sendChanges(player: Player, sentDots: Told): void {
  const dots = sources.flatMap((source) => source(player));
  const changed = dots.flatMap((dot) => {
    const [before, text] = [sentDots.get(keyOf(dot)), JSON.stringify(dot.data)];
    sentDots.set(keyOf(dot), text);
    if (before === text) return [];
    return dot.type === ADDED_UP ? newOf(dot, before) : [dot];
  });
  const present = new Set(dots.map(keyOf));
  for (const key of sentDots.keys()) {
    if (present.has(key)) continue;
    // The activity is over, and the client would show its last dot until the next log-in.
    sentDots.delete(key);
    const [type = '', activityID] = key.split('_');
    changed.push({ type, activityID: Number(activityID), data: [] });
  }
  if (changed.length) player.realm.push('redPoint', { data: changed }, player.uid);
}

onDeed((player) => tellDots(player));
