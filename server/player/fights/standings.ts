/**
 * What rankings compare, remembered for every player: a look at them measures the players who have waited longest, not
 * everybody, so that nobody else has to wait meanwhile.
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

/** Players who are measured anew for one look. */
const AT_ONCE = 25;
const STRONGEST = 5;

/** By player, in an order that stays: whoever looks finds those who have as much as each other in the same places. */
interface Remembered {
  standings: Map<number, Standing>;
  /** Place on the realm's roll of whoever has waited longest. */
  next: number;
}
const remembered = new WeakMap<Realm, Remembered>();

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** Friends, posts and a formation help heroes no more than that. */
const MOST_HELP = 1.5;

/** What a client tells of its player's strength counts as far as his heroes bear it out. Rivals never tell theirs. */
const believed = (told: number, measured: number) => Math.min(told || measured, Math.floor(measured * MOST_HELP));

/** Combat power of all heroes, and of the five strongest. */
export function strengthOf(player: Player) {
  const powers = Object.values(heroes(player)).map((hero) => combatPower(player, hero));
  const strongest = powers.sort((a, b) => b - a).slice(0, STRONGEST);
  return { allCE: sum(powers), mostCE: sum(strongest) };
}

function measure(player: Player): Standing {
  const own = Object.values(heroes(player));
  const measured = strengthOf(player);
  const { allCE, mostCE, civilianPostId, militaryPostId } = profile(player);
  const { gold, food } = purse(player);
  return {
    player,
    values: {
      rankActors: own.length,
      rankGolds: gold,
      rankFoods: food,
      allCE: believed(allCE, measured.allCE),
      mostCE: believed(mostCE, measured.mostCE),
      civilianPostId,
      militaryPostId,
      rankLevel: leaderLevel(player),
      ...towerFloors(player),
    },
    heroes: own.map((hero) => ({ hero: structuredClone(hero), values: statistics(player, hero) })),
  };
}

function measureSome(realm: Realm, first: readonly number[]): Map<number, Standing> {
  const own = remembered.get(realm) ?? { standings: new Map<number, Standing>(), next: 0 };
  remembered.set(realm, own);
  const { players } = roll(realm);
  const missing = players.filter((uid) => !own.standings.has(uid));
  const waiting = players.slice(own.next, own.next + AT_ONCE);
  own.next = own.next + AT_ONCE < players.length ? own.next + AT_ONCE : 0;
  for (const uid of new Set([...first, ...missing.slice(0, AT_ONCE), ...waiting]))
    own.standings.set(uid, measure({ uid, realm }));
  return own.standings;
}

export const standings = ({ realm, uid }: Player): Standing[] => [...measureSome(realm, [uid]).values()];

/** Measures everybody, a few at a time, before anybody asks. */
export function getToKnow(realm: Realm): void {
  if (!realm.store.isOpen) return;
  const isDone = realm.store.attempt(() => measureSome(realm, []).size >= roll(realm).players.length);
  if (!isDone) setTimeout(getToKnow, 0, realm).unref();
}

/** The highest values, without sorting all the others. */
export function best<T>(rows: Iterable<T>, measureOf: (row: T) => number, count: number): T[] {
  const byValue = (a: T, b: T) => measureOf(b) - measureOf(a);
  let kept: T[] = [];
  for (const row of rows) {
    if (kept.push(row) >= count * 3) kept = kept.sort(byValue).slice(0, count);
  }
  return kept.sort(byValue).slice(0, count);
}
