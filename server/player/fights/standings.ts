/**
 * The values that rankings compare. Computing them for everybody would take too long. So they are remembered, and each
 * look at a ranking renews those of some players.
 */
import type { Eight, HeroRecord } from '../../../src/state/rows';
import type { Player, Realm } from '../../Realm';
import { purse } from '../goods/goods';
import { heroes, leaderLevel } from '../heroes/heroes';
import { combatPower, statistics } from '../heroes/strength';
import { profile, roll } from '../profile';
import { towerFloors } from './generals';

export interface Standing {
  player: Player;
  values: Readonly<Record<string, number>>;
  heroes: { hero: HeroRecord; values: Eight }[];
}

/** Number of players whose values are renewed at each look. */
const AT_ONCE = 25;
const STRONGEST = 5;

/** The order of the players never changes. So players with equal values always have the same places. */
interface Remembered {
  standings: Map<number, Standing>;
  /** Index in the realm's list of players at which the renewal goes on. */
  next: number;
}
const remembered = new WeakMap<Realm, Remembered>();

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** Friends, posts and formations make a hero at most so many times as strong. */
const MOST_HELP = 1.5;

/** The client reports its own strength, which is believed up to this limit. Computer players report nothing. */
const believed = (reported: number, measured: number) =>
  Math.min(reported || measured, Math.floor(measured * MOST_HELP));

/** The combat power of all heroes together, and of the five strongest. */
export function strengthOf(player: Player) {
  const powers = Object.values(heroes(player)).map((hero) => combatPower(player, hero));
  const strongest = powers.sort((a, b) => b - a).slice(0, STRONGEST);
  return { allCE: sum(powers), mostCE: sum(strongest) };
}

function measure(player: Player): Standing {
  const ownHeroes = Object.values(heroes(player));
  const measured = strengthOf(player);
  const { allCE, mostCE, civilianPostId, militaryPostId } = profile(player);
  const { gold, food } = purse(player);
  return {
    player,
    values: {
      rankActors: ownHeroes.length,
      rankGolds: gold,
      rankFoods: food,
      allCE: believed(allCE, measured.allCE),
      mostCE: believed(mostCE, measured.mostCE),
      civilianPostId,
      militaryPostId,
      rankLevel: leaderLevel(player),
      ...towerFloors(player),
    },
    heroes: ownHeroes.map((hero) => ({ hero: structuredClone(hero), values: statistics(player, hero) })),
  };
}

function measureSome(realm: Realm, first: readonly number[]): Map<number, Standing> {
  const record = remembered.get(realm) ?? { standings: new Map<number, Standing>(), next: 0 };
  remembered.set(realm, record);
  const { players } = roll(realm);
  const missing = players.filter((uid) => !record.standings.has(uid));
  const waiting = players.slice(record.next, record.next + AT_ONCE);
  record.next = record.next + AT_ONCE < players.length ? record.next + AT_ONCE : 0;
  for (const uid of new Set([...first, ...missing.slice(0, AT_ONCE), ...waiting]))
    record.standings.set(uid, measure({ uid, realm }));
  return record.standings;
}

export const standings = ({ realm, uid }: Player): Standing[] => [...measureSome(realm, [uid]).values()];

/** Computes the values of all players after the start, some at a time, so that requests don't have to wait. */
export function measureEverybody(realm: Realm): void {
  if (!realm.store.isOpen) return;
  const isDone = realm.store.transaction(() => measureSome(realm, []).size >= roll(realm).players.length);
  if (!isDone) setTimeout(measureEverybody, 0, realm).unref();
}

/** The rows with the highest values. It never sorts the whole list. */
export function best<T>(rows: Iterable<T>, measureOf: (row: T) => number, count: number): T[] {
  const byValue = (a: T, b: T) => measureOf(b) - measureOf(a);
  let bestRows: T[] = [];
  for (const row of rows) {
    if (bestRows.push(row) >= count * 3) bestRows = bestRows.sort(byValue).slice(0, count);
  }
  return bestRows.sort(byValue).slice(0, count);
}
