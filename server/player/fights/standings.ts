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

/** By player, the oldest first. */
const remembered = new WeakMap<Realm, Map<number, Standing>>();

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
  const known = remembered.get(realm) ?? new Map<number, Standing>();
  remembered.set(realm, known);
  const missing = roll(realm).players.filter((uid) => !known.has(uid));
  const chosen = new Set([...first, ...missing.slice(0, AT_ONCE), ...[...known.keys()].slice(0, AT_ONCE)]);
  for (const uid of chosen) {
    known.delete(uid);
    known.set(uid, measure({ uid, realm }));
  }
  return known;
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
