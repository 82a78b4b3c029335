/** Finds the best action from a single tile. */
import { services } from '../../../services';
import { Magic } from '../../../state/magic';
import { alliesOf, isEnemy, isOnField, opponentsOf } from '../../camps';
import { effectCase } from '../../data/effectIds';
import type { Point } from '../../data/records';
import type { SkillAttr } from '../../data/SkillAttr';
import { DEADLY, SkillCondition, SkillEffect, SkillTarget } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot, EVERYWHERE } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { ActionGain } from '../ActionGain';
import type { BattleAI } from '../BattleAI';
import { HEALING_GROUND } from '../codes';
import { valuesOf } from '../questions';
import { tilesAround } from '../shapes';
import { canBeSeen, drawsAnswer, targetOn } from './PossibleActions';

/** First number that stands for a type of magic in effects that lend skills. Numbers below are single skills. */
const KINDS: number = Magic.FIRE;
/** Conditions of skills that only units with the ability to summon can cast. */
const SUMMONED: readonly number[] = [
  SkillCondition.SUMMONED_IN_WET,
  SkillCondition.SUMMONED_IN_SUN,
  SkillCondition.SUMMONED_IN_CLOUDS,
  SkillCondition.SUMMONED,
];

const nothingFrom = (point: Point | undefined): ActionGain =>
  Object.assign(new ActionGain(), { moveIndex: -1, ...(point && { point: { ...point } }) });

/** The tile with this index in the move list, or null if another unit stands there. */
function freePoint(unit: HistoryActor, index: number): Point | null {
  const point = Sprite_SBattlerMove.moveList?.[index]?.point;
  const occupant = point && SRPGApp.history.FindActorPosition(point.x, point.y);
  return point && (!occupant || occupant.actor_id === unit.actor_id) ? point : null;
}

/**
 * Tells whether a skill is ready. After a use it is unavailable for some rounds, and some skills work only in every
 * second or third round.
 */
function isRested(unit: HistoryActor, { skill_id, cooldown1, cooldown2 }: SkillAttr): boolean {
  if (cooldown1 === 1 && cooldown2 === 1) return true;
  const round = SRPGApp.history.GetCurRound();
  const used = unit.skill_use_round[skill_id] ?? 0;
  return round % cooldown2 === 0 && (!used || round - used > cooldown1 - 1);
}
const canSummon = (unit: HistoryActor, { skill_id }: SkillAttr) =>
  !!unit.good_call_myth && unit.skill_call_god.some((seid) => valuesOf(seid)?.includes(skill_id + 1));

/** All skills that the unit can cast now. They are the same for every tile. */
function castable(unit: HistoryActor): SkillAttr[] {
  const lent = new Set(
    unit.good_effects[EffectSlot.LENDS_SKILLS] ? unit.skill_extra.flatMap((seid) => valuesOf(seid) ?? []) : [],
  );
  const isLent = ({ skill_id, magic_type }: SkillAttr) =>
    lent.has(Magic.ANY) ||
    (skill_id + 1 < KINDS && lent.has(skill_id + 1)) ||
    (magic_type >= KINDS && lent.has(magic_type));
  const automatic = services.BattleControler?.tuoGuan;
  return SRPGApp.trData.skills.filter((skill) => {
    const skillIndex = skill.skill_id;
    if (!unit.skill_level[skillIndex] && !unit.CanUseSkill(skillIndex) && !isLent(skill)) return false;
    const part = isEnemy(unit) && effectCase(skill.seid) === SkillEffect.COSTS_MONEY ? 5 : 1;
    if (unit.GetCurMp() < skill.costFor(unit) / part) return false;
    if (isEnemy(unit) && skill.enemy_strict) return false;
    if (!skill.BeingAbleToCastSpells(unit) || !isRested(unit, skill)) return false;
    if (skill.hurt_num === DEADLY && automatic) return false;
    return !SUMMONED.includes(skill.skill_limit) || canSummon(unit, skill);
  });
}

export const PointSearch = {
  /**
   * Finds the best action from a tile. Skills are checked first, in the order of their table, then the normal attack.
   * Of equally good actions the first is chosen.
   */
  GeneratePointMostGain(index: number): ActionGain {
    const unit = this.curActor!;
    const from = freePoint(unit, index);
    const best = nothingFrom(from ?? undefined);
    if (!from) return best;
    if (!unit.state_stun) {
      this.castableNow ??= castable(unit);
      for (const skill of this.castableNow) this.trySkill(best, skill, from, index);
    }
    if (!unit.state_blind) this.tryAttack(best, from, index);
    if (best.moveIndex === -1) best.next_round_gain_hp = HEALING_GROUND[SRPGApp.history.getLandId(from.x, from.y)] ?? 0;
    return best;
  },

  trySkill(best: ActionGain, skill: SkillAttr, from: Point, index: number): void {
    const unit = this.curActor!;
    const area = SRPGApp.trData.hitArea[skill.use_region];
    const isHarmful = skill.skill_object === SkillTarget.OPPONENTS;
    const aim = (x: number, y: number) =>
      this.UpdateMostGain(best, this.GetSkillGain(skill, from.x, from.y, x, y), index);
    if (!area) return;
    if (area.length >= 0) {
      if (!isHarmful) aim(from.x, from.y);
      for (const tile of tilesAround(area, from.x, from.y)) {
        const target = targetOn(unit, skill, tile);
        if (skill.skill_object === SkillTarget.TILES || (target && (!isHarmful || canBeSeen(target))))
          aim(tile.x, tile.y);
      }
    } else if (area.length !== EVERYWHERE) this.UpdateMostGain(best, this.useOnAll(skill, from, isOnField), index);
    else if (skill.skill_object !== SkillTarget.TILES)
      for (const target of isHarmful ? opponentsOf(unit) : alliesOf(unit))
        if (isOnField(target)) aim(target.x, target.y);
  },
  tryAttack(best: ActionGain, from: Point, index: number): void {
    const unit = this.curActor!;
    const area = SRPGApp.trData.hitArea[unit.getAttackAreaId()];
    if (!area) return;
    for (const { x, y } of tilesAround(area, from.x, from.y)) {
      const target = SRPGApp.history.FindOppoActorPosition(unit, x, y);
      if (!canBeSeen(target)) continue;
      const action = this.GetAttackGain(from.x, from.y, x, y);
      action.need_back = drawsAnswer(unit, target, from);
      this.UpdateMostGain(best, action, index);
    }
  },

  /**
   * Finds the best healing skill for a unit that is only moving. Skills are limited to the unit's own side, and are
   * cast where it stops.
   */
  GeneratePointMostGainOnlyAddHp(index: number): ActionGain {
    const unit = this.curActor!;
    const best = nothingFrom(undefined);
    const from = freePoint(unit, index);
    if (!from || unit.state_stun) return best;
    for (const skill of SRPGApp.trData.skills) {
      if (skill.skill_object === SkillTarget.OPPONENTS || !unit.skill_level[skill.skill_id]) continue;
      if (unit.GetCurMp() < skill.costFor(unit) || !skill.BeingAbleToCastSpells(unit)) continue;
      const area = SRPGApp.trData.hitArea[skill.use_region];
      if (!area || area.length < 0) continue;
      this.UpdateMostGain(best, this.GetSkillGain(skill, from.x, from.y, from.x, from.y), index);
      for (const { x, y } of tilesAround(area, from.x, from.y)) {
        if (SRPGApp.history.FindOwnActorPosition(unit, x, y) !== unit) continue;
        const action = this.GetSkillGain(skill, from.x, from.y, x, y);
        action.hitPoint = { ...from };
        this.UpdateMostGain(best, action, index);
      }
    }
    return best;
  },
} satisfies ThisType<BattleAI>;
