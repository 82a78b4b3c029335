/** Ids that represent groups of units in tests about the state of a battle. */
import { isEnemy } from '../camps';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';

export const ALL = 1024;
export const CAMP = 1025;
export const ENEMIES = 1026;
export const ACTING = 1027;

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
