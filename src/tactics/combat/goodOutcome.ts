/** What goods do to one unit. */
import type { GoodAttr } from '../data/GoodAttr';
import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import type { ActionSingleGain } from './ActionSingleGain';

export const CalcGoodSingleGain =
  unbuilt<
    (cur_actor: HistoryActor, oppo_actor: HistoryActor, good: GoodAttr, totalgain: ActionGain) => ActionSingleGain
  >();
