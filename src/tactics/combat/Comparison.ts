/** Which of two actions is the better one. */

import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import type { ActionSingleGain } from './ActionSingleGain';

export const Comparison = unbuilt<{
  UpdateMostGain(mostGain: ActionGain, curGain: ActionGain, index: number): void;
  UpdateMostGain_new(mostGain: ActionGain, curGain: ActionGain, index: number): void;
  CaculateActionGainValue(actionGain: ActionGain): number;
  CaculateActionSingalGainValue(actionSingalGain: ActionSingleGain, back_hurt: number): number;
  CaculateHistoryActorValue(actor: HistoryActor): number;
  CaculateStateEffectValue(singleGain: ActionSingleGain): number;
  CaculateNearestActorDistanceBySide(x: number, y: number, battleSide: readonly HistoryActor[]): number;
  CaculateNearestOpposedActorDistanceByActionGain(actionGain: ActionGain): number;
}>();
