/** Ids that stand for groups of units in the tests of a battle's course. */
import { isEnemy } from '../../camps';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';

export const [ALL, CAMP, ENEMIES, ACTING] = [1024, 1025, 1026, 1027] as const;

/** True for own units and friends. */
export const isInCamp = (unit: HistoryActor): boolean => !isEnemy(unit);

export function unitsNamed(id: number): readonly HistoryActor[] {
  const { actors, battleOwn, battleFriend, battleEnemy, cur_actor } = SRPGApp.history;
  if (id === ALL) return [...battleOwn, ...battleFriend, ...battleEnemy];
  if (id === CAMP) return [...battleOwn, ...battleFriend];
  if (id === ENEMIES) return battleEnemy;
  const unit = id === ACTING ? cur_actor : actors[id];
  return unit ? [unit] : [];
}
