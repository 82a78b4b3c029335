/**
 * The values that rankings compare. Computing them for everybody would take too long. So they are remembered, and each
 * look at a ranking renews those of some players who have done something since.
 */
import type { Eight } from '../../../src/state/rows';
import type { Player, Realm } from '../../Realm';
import { onDeed } from '../deeds';
import { purse } from '../goods/goods';
import { heroes, leaderLevel } from '../heroes/heroes';
import { powerBy, statistics } from '../heroes/strength';
import { profile, roll } from '../profile';
import { towerFloors } from './generals';

interface Standing {
  player: Player;
  values: Readonly<Record<string, number>>;
  heroes: { owner: Player; actorID: number; level: number; values: Eight }[];
}

/** Number of players whose values are renewed at each look. */
const AT_ONCE = 10;
const STRONGEST = 5;

/** The order of the players never changes. So players with equal values always have the same places. */
interface Remembered {
  standings: Map<number, Standing>;
  /** Players whose values may have changed. */
  changed: Set<number>;
}
const remembered = new WeakMap<Realm, Remembered>();

/** Call this for a new player. Everybody else is measured again after his deeds. */
export const measureSoon = ({ realm, uid }: Player): void =>
  realm.store.afterCommit(() => remembered.get(realm)?.changed.add(uid));
onDeed(measureSoon);

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** Friends, posts and formations make a hero at most so many times as strong. */
const MOST_HELP = 1.5;

/** The client reports its own strength, which is believed up to this limit. Computer players report nothing. */
const believed = (reported: number, measured: number) =>
  Math.min(reported || measured, Math.floor(measured * MOST_HELP));

/** The combat power of all heroes together, and of the five strongest. */
export function strengthOf(
  player: Player,
  measured = Object.values(heroes(player)).map((hero) => statistics(player, hero)),
) {
  const powers = measured.map((values) => powerBy(player.realm, values));
  const strongest = powers.sort((a, b) => b - a).slice(0, STRONGEST);
  return { allCE: sum(powers), mostCE: sum(strongest) };
}

function measure(player: Player): Standing {
  const ownHeroes = Object.values(heroes(player)).map((hero) => ({
    owner: player,
    actorID: hero.actorID,
    level: hero.lv,
    values: statistics(player, hero),
  }));
  const measured = strengthOf(
    player,
    ownHeroes.map(({ values }) => values),
  );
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
    heroes: ownHeroes,
  };
}

function measureSome(realm: Realm, first: readonly number[]): Remembered {
  const record = remembered.get(realm) ?? { standings: new Map(), changed: new Set(roll(realm).players) };
  remembered.set(realm, record);
  for (const uid of new Set([...first, ...[...record.changed].slice(0, AT_ONCE)])) {
    record.standings.set(uid, measure({ uid, realm }));
    record.changed.delete(uid);
  }
  return record;
}

export const standings = ({ realm, uid }: Player): Standing[] => [...measureSome(realm, [uid]).standings.values()];

/** Computes all values that are missing or may have changed, some at a time, so that requests don't have to wait. */
export function measureEverybody(realm: Realm): void {
  if (!realm.store.isOpen) return;
  const { changed } = realm.store.transaction(() => measureSome(realm, []));
  if (changed.size) setTimeout(measureEverybody, 0, realm).unref();
}

/** The rows with the highest values. It never sorts the whole list. */
export function best<T>(rows: Iterable<T>, measureOf: (row: T) => number, count: number): T[] {
  const byValue = (a: T, b: T) => measureOf(b) - measureOf(a);
  let bestRows: T[] = [];
  let least = Number.NEGATIVE_INFINITY;
  for (const row of rows) {
    if (measureOf(row) <= least || bestRows.push(row) < count * 3) continue;
    bestRows = bestRows.sort(byValue).slice(0, count);
    least = measureOf(bestRows.at(-1)!);
  }
  return bestRows.sort(byValue).slice(0, count);
}
