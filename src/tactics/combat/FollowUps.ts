/** Which strikes and skills follow on an action, and how each of them is worked out. */
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';

export const FollowUps = unbuilt<{
  GenerateAttackType(): void;
  GenerateSkillType(skill: SkillAttr): void;
  GenerateGain_AttackType(actor: HistoryActor, x: number, y: number, attack_type: number): void;
  GenerateGain_SkillType(curSkill: SkillAttr, actor: HistoryActor, x: number, y: number, skill_type: number): void;
  GenerateMultiRoundAttack(): void;
}>();
