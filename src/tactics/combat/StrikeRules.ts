/** Chances of deadly strikes, ailments that come back, and what a unit learns. */

import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import type { ActionSingleGain } from './ActionSingleGain';

export const StrikeRules = unbuilt<{
  IsDeadlyAttack(oppo?: HistoryActor | null): boolean;
  DeadlyProbability(
    curActorExplosion: number,
    oppoActorExplosion: number,
    curActorProperty: number,
    oppoActorProperty: number,
  ): number;
  CalculateProbability(curActorFortune: number, oppoActorFortune: number): number;
  BounceAbnormalAttack(mostGain: ActionGain, actor: HistoryActor, gain: ActionSingleGain): void;
  actorAddBuffState(gain: ActionSingleGain, buffid: number): void;
  upDateExp(): void;
}>();
