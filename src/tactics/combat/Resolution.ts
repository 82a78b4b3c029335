/** What the chosen action really does: hits, spread, costs, and what its targets make of it. */
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import type { ActionSingleGain } from './ActionSingleGain';

export const Resolution = unbuilt<{
  GenerateRealGain(): void;
  GenerateRealGainNew(): void;
  GenerateSpecialAttack(): void;
  SetBattleStateEffect(
    cur_actor: HistoryActor,
    oppo_actor: HistoryActor,
    singlegain: ActionSingleGain,
    totalgain: ActionGain,
    ptrSkill?: SkillAttr | null,
  ): void;
}>();
