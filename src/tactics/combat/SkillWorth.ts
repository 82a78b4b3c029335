/** How the newer comparison weighs skills, and skills that pick their targets by chance. */
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';
import type { ActionGain } from './ActionGain';

export const SkillWorth = unbuilt<{
  NewUpdateMostGain(mostGain: ActionGain, curGain: ActionGain, index: number): void;
  GetTotalGainEffectValue(curGain: ActionGain): void;
  GetMostGainSkillEffectValue(mostGain: ActionGain): number;
  GetRandomSkillGain(totalGain: ActionGain, skill: SkillAttr, num: number, x: number, y: number): void;
}>();
