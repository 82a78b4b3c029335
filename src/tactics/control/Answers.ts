/**
 * Decides whether a push, a counterattack with a skill or a last stand is possible, and casts the skills for the last
 * two.
 */
import { SKILL_TYPE_AUTO, SKILL_TYPE_BACK } from '../combat/codes';
import { isOnMap, mostHp, valuesIn, valuesOf } from '../combat/questions';
import { tilesAround } from '../combat/shapes';
import { NO_WAY, stepsOnto } from '../data/ground';
import type { Point } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import { SkillTarget } from '../data/skillCodes';
import { SRPGApp } from '../SRPGApp';
import { EffectSlot, EVERYWHERE } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import type { BattleControler } from './BattleControler';

/** A unit makes its last stand when at most a fifth of its health is left. */
const LAST_PART = 5;

/** The skill with which a unit makes a counterattack. */
const answerOf = ({ good_magic_back }: HistoryActor): SkillAttr | undefined =>
  SRPGApp.trData.skills[(valuesOf(good_magic_back)?.[0] ?? 0) - 1];

/** Tells whether a unit can be pushed to a tile. The attacker's job decides which ground is possible. */
function isFree({ occupation_id: job }: HistoryActor, x: number, y: number): boolean {
  const { history } = SRPGApp;
  if (!isOnMap(x, y) || history.FindActorPosition(x, y) || history.HasElem(x, y, job)) return false;
  return stepsOnto(job, history.getLandId(x, y)) !== NO_WAY;
}

export const Answers = {
  /** Decides whether the attacker can push the target, and stores the target's new tile in `pt`. */
  needAssault(attacker: HistoryActor, target: HistoryActor, pt?: Point): void {
    const excluded = valuesIn(attacker, EffectSlot.PUSHES)?.slice(1) ?? [];
    if (excluded.includes(target.occupation_id + 1)) return;
    const x = target.x - Math.sign(attacker.x - target.x);
    const y = target.y - Math.sign(attacker.y - target.y);
    const { landform_id } = SRPGApp.history.getLandAttr(target.x, target.y);
    const isHeld = !!SRPGApp.modConst.XIN_MERIDO_AI && excluded.includes(landform_id);
    this.ai.need_assault_attack = isFree(attacker, x, y) && !isHeld ? 1 : -1;
    if (pt && this.ai.need_assault_attack === 1) Object.assign(pt, { x, y });
  },

  canSkillBack(unit: HistoryActor): boolean {
    const acting = SRPGApp.history.cur_actor!;
    const skill = answerOf(unit);
    this.ai.skill_need_back = 0;
    const area = skill && SRPGApp.trData.hitArea[skill.use_region];
    if (!area || unit === this.ai.curActor) return false;
    const reaches =
      area.length === EVERYWHERE ||
      [...tilesAround(area, unit.x, unit.y)].some(({ x, y }) => x === acting.x && y === acting.y);
    return reaches && acting.GetCurHp() > 0 && unit.GetCurHp() > 0 && this.canCast(unit, skill);
  },
  canCast(unit: HistoryActor, skill: SkillAttr): boolean {
    const isHelpless = unit.state_puzzle || unit.state_obfuscation || unit.state_stun;
    return !isHelpless && unit.GetCurMp() >= skill.mp_consume && skill.BeingAbleToCastSpells(unit);
  },
  processSkillBack(): void {
    const unit = this.lastStruck!;
    this.cast(answerOf(unit)!, unit, SRPGApp.history.cur_actor!, SKILL_TYPE_BACK);
  },

  /** Casts the skill for the last stand of the unit that was hit. This happens only once in a battle. */
  processSkillAuto(): void {
    const skillIndex = this.ai.skill_need_auto;
    const unit = this.lastStruck;
    this.ai.skill_need_auto = 0;
    const skill = SRPGApp.trData.skills[skillIndex];
    const hp = unit?.GetCurHp() ?? 0;
    if (!unit || !skill || hp <= 0 || hp * LAST_PART > mostHp(unit) || unit.used_skill_ids[skillIndex] === 1) return;
    this.cast(
      skill,
      unit,
      skill.skill_object === SkillTarget.OPPONENTS ? SRPGApp.history.cur_actor! : unit,
      SKILL_TYPE_AUTO,
    );
  },
} satisfies ThisType<BattleControler>;
