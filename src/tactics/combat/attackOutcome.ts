/** What one blow does to one unit. */

import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import type { ActionSingleGain } from './ActionSingleGain';

export const CalcAttackSingleGain =
  unbuilt<
    (cur_actor: HistoryActor, oppo_actor: HistoryActor, totalgain: ActionGain, isVisible?: boolean) => ActionSingleGain
  >();

export const GetJobPKHartnum = unbuilt<(occutype: number, oppo_occutype: number, isSkill?: boolean) => number>();

export const SideAttackStrongNum = unbuilt<(cur_actor: HistoryActor, oppo_actor: HistoryActor) => number>();

export const getBattleActorTurn = unbuilt<(actor: HistoryActor, actor2: HistoryActor) => number>();
