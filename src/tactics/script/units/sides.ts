/** Moves a unit to another side during a battle. */
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Way } from '../../unit/ways';

/** Names of the campaign's lists, by side. */
const LISTS = ['battleOwn', 'battleFriend', 'battleEnemy'] as const;

/** Adds a unit to the end of another side. From then on it attacks automatically. */
export function changeSide(unit: HistoryActor, from: number, to: number): void {
  const { history } = SRPGApp;
  history[LISTS[from]!] = history[LISTS[from]!].filter((other) => other !== unit);
  history[LISTS[to]!].push(unit);
  Object.assign(unit, { relation: to, real_relation: to, ai_type: Way.ATTACKS });
}

/** Finds the first living unit with this id. The sides are searched in the given order. */
export function findStanding(id: number, ...sides: number[]): { unit: HistoryActor; side: number } | null {
  for (const side of sides) {
    const unit = SRPGApp.history[LISTS[side]!].find(
      (candidate) => candidate.actor_id === id && candidate.GetCurHp() > 0,
    );
    if (unit) return { unit, side };
  }
  return null;
}

export const { ACTOR_RELATION_OWN: OWN, ACTOR_RELATION_FRIEND: FRIEND, ACTOR_RELATION_ENEMY: ENEMY } = Const;
