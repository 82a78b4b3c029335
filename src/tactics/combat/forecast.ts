/** Predicts what a skill would do to the nearest suitable unit, for the page on which the player chooses a skill. */
import { isOnField, opponentsOf } from '../camps';
import { stepsBetween } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import { SkillTarget } from '../data/skillCodes';
import type { HistoryActor } from '../unit/HistoryActor';
import { ActionGain } from './ActionGain';
import { CalcSkillSingleGain } from './outcome/skillOutcome';

const nearestOpponent = (unit: HistoryActor): HistoryActor | undefined =>
  opponentsOf(unit)
    .filter(isOnField)
    .sort((a, b) => stepsBetween(unit, a) - stepsBetween(unit, b))[0];

/** Returns the target and the change of its health, which is negative for damage. The target itself is not changed. */
export function forecast(unit: HistoryActor, skill: SkillAttr): { target: HistoryActor; health: number } | null {
  const target = skill.skill_object === SkillTarget.OPPONENTS ? nearestOpponent(unit) : unit;
  if (!target) return null;
  const { hp_gain, mp_gain, cur_probability } = target;
  const action = Object.assign(new ActionGain(), { skill, point: { x: unit.x, y: unit.y } });
  const { gain_hp } = CalcSkillSingleGain(unit, target, skill, action);
  Object.assign(target, { hp_gain, mp_gain, cur_probability });
  // Nobody loses more than he has. Healing is shown in full, because it is usually meant for somebody else.
  const health = Math.max(-target.GetCurHp(), gain_hp);
  return { target, health: Math.round(health) };
}
