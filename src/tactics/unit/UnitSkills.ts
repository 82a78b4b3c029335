/** Skills that a unit uses by itself, what strengthens and weakens them, and the end of being controlled. */
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';

export const UnitSkills = unbuilt<{
  GetActorOccuType(): number;
  GetExtraSkill(seid: number): void;
  AddSkillMustDefence(seid: number): void;
  AddSkillAssistHit(seid: number): void;
  AddSkillAssistDefence(seid: number): void;
  AddSkillReinforce(seid: number): void;
  AddSkillWeaken(seid: number): void;
  TrySkillAuto(): number;
  SkillMustDefenceCanDefence(skill: SkillAttr): boolean;
  getSkillAssistHitValue(magic_type: number): number;
  getSkillAssistDefenceValue(magic_type: number): number;
  getSkillReinforce(magic_type: number): number;
  getSkillWeaken(magic_type: number): number;
  delete_controlled_by_enemy(): void;
  delete_controlled_by_friend(): void;
}>();
