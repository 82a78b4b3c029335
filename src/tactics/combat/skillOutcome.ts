/** What one skill does to one unit. */
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import type { ActionSingleGain } from './ActionSingleGain';

export const CalcSkillSingleGain =
  unbuilt<
    (cur_actor: HistoryActor, oppo_actor: HistoryActor, skill: SkillAttr, totalgain: ActionGain) => ActionSingleGain
  >();
