/** What an attack, a skill or goods would do from one tile on another, and all that the player can choose from. */
import type { GoodAttr } from '../data/GoodAttr';
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';

export const ActionLists = unbuilt<{
  GetAttackGain(
    cur_x: number,
    cur_y: number,
    x: number,
    y: number,
    cur_Actor?: HistoryActor | null,
    isVisible?: boolean,
  ): ActionGain;
  TotalAnnihilation(attacker: HistoryActor, gain: ActionGain, isVisible: boolean): void;
  GetSkillGain(skill: SkillAttr, cur_x: number, cur_y: number, x: number, y: number): ActionGain;
  GenerateAttackGainList(index: number): void;
  GenerateSkillGainList(skill: SkillAttr, index: number): void;
  GenerateGoodGainList(good: GoodAttr, index: number): void;
  ClearGainList(): void;
}>();
