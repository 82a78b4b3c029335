/**
 * The red points of the activity window, computed from what can be claimed now. A feature tells once what its dots are:
 *
 *     addDots((player) => [{ type: 'sign', activityID: -1, data: { show: !hasSigned(player) } }]);
 *
 * and calls `tellDots(player, 'sign')` when something of them has changed. What players do (`did`) and claims of
 * `rewards.ts` are told by themselves.
 */
import type { RedPoint } from '../../../src/net/routes/activities';
import type { Player } from '../../Realm';
import { onDeed } from '../deeds';

type Source = (player: Player) => RedPoint[];

const sources: Source[] = [];

export const addDots = (source: Source): void => {
  sources.push(source);
};

/** What a connected player was told last, as a text for each dot. */
type Told = Map<string, string>;
const told = new Map<string, Told>();
const waiting = new Set<string>();

/**
 * The client takes a dot away by itself when it claims. What is true then must reach it after the answer to the claim, and
 * many things that happen at once make one message.
 */
const PAUSE = 400;

export const nameOf = ({ uid, realm }: Player) => `${realm.id}/${uid}`;
const keyOf = ({ type, activityID }: RedPoint) => `${type}_${activityID}`;

/** All dots, for a player who has just come. */
export function allDots(player: Player): RedPoint[] {
  const dots = sources.flatMap((source) => source(player));
  told.set(nameOf(player), new Map(dots.map((dot) => [keyOf(dot), JSON.stringify(dot.data)])));
  return dots;
}

/** The client adds up the records of this type, so it hears of each reward once. */
const ADDED_UP = 'kaifuqitianle';

function newOf(dot: RedPoint, before = '[]'): RedPoint[] {
  const idsIn = (rewards: unknown) => rewards as { id: number }[];
  const old = new Set(idsIn(JSON.parse(before)).map(({ id }) => id));
  const data = idsIn(dot.data).filter(({ id }) => !old.has(id));
  return data.length ? [{ ...dot, data }] : [];
}

/** Sends what has changed, and anyhow the dots of the type that is named. */
export function tellDots(player: Player, type?: string): void {
  const name = nameOf(player);
  const known = told.get(name);
  if (!known) return;
  if (type) for (const key of known.keys()) if (key.startsWith(`${type}_`)) known.set(key, '');
  if (waiting.has(name)) return;
  waiting.add(name);
  setTimeout(() => {
    waiting.delete(name);
    // Not `known`: whoever has signed in anew meanwhile has been told everything then.
    if (player.realm.store.isOpen) player.realm.store.attempt(() => send(player, told.get(name)!));
  }, PAUSE).unref();
}

function send(player: Player, known: Told): void {
  const changed = sources
    .flatMap((source) => source(player))
    .flatMap((dot) => {
      const [before, text] = [known.get(keyOf(dot)), JSON.stringify(dot.data)];
      known.set(keyOf(dot), text);
      if (before === text) return [];
      return dot.type === ADDED_UP ? newOf(dot, before) : [dot];
    });
  if (changed.length) player.realm.push('redPoint', { data: changed }, player.uid);
}

onDeed((player) => tellDots(player));
