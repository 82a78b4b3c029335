/**
 * Calculates the real outcome of the chosen action: first special skills, then each target, finally the acting unit
 * itself.
 */
import { toast } from '../../../app/popups/toast';
import { Const } from '../../Const';
import { MapElem } from '../../campaign/MapElem';
import { effectCase } from '../../data/effectIds';
import { ruleVariables } from '../../data/ruleVariables';
import type { SkillAttr } from '../../data/SkillAttr';
import { SkillCondition, SkillEffect } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import type { ActionGain } from '../ActionGain';
import type { BattleAI } from '../BattleAI';
import { ATTACK_TYPE_DEADLY, ATTACK_TYPE_NORMAL, SKILL_TYPE_NORMAL } from '../codes';
import { mostHp, mostMp } from '../questions';
import { resolveTarget } from './resolveTarget';
import { grantSkillBuffs, spreadBuffs } from './spreadBuffs';

/** Conditions of skills that a unit can cast only once. */
const ONCE: readonly number[] = [SkillCondition.ONCE, SkillCondition.AUTOMATIC, SkillCondition.ONCE_A_SIDE];
const REFUSALS: Readonly<Record<number, string>> = {
  [Const.ACTOR_RELATION_FRIEND]: '此技能不能用于友方部队',
  [Const.ACTOR_RELATION_ENEMY]: '此技能不能用于敌方部队',
};
const MORE_ROUNDS = 12;

// ---------------------------------------------------------------- skills for the whole battle

type Special = (action: ActionGain, skill: SkillAttr) => void;

const payMana = (action: ActionGain) => {
  action.gain_mp -= action.need_mp;
};
const SPECIALS: Readonly<Record<number, Special>> = {
  [SkillEffect.MORE_ROUNDS]: (action) => {
    SRPGApp.history.SetMaxRound(-1, MORE_ROUNDS);
    payMana(action);
  },
  [SkillEffect.ECLIPSE]: () => {
    const { history } = SRPGApp;
    history.var2[ruleVariables.weatherBefore] = history.cur_air;
    history.var2[ruleVariables.eclipseRounds] = 2;
    history.cur_air = Const.AIR_TYPE_ECLIPSE;
    history.GetWeatherSuitEffect();
  },
  [SkillEffect.BARRIER]: (action, skill) => {
    placeBarrier(action, skill);
    payMana(action);
  },
};
function callFormation(action: ActionGain, kind: number): void {
  SRPGApp.history.cur_array = kind - SkillEffect.FIRST_FORMATION - 1;
  SRPGApp.history.cur_array_times = 1;
  payMana(action);
}

/** Places a barrier. It remembers the original ground, even if it replaces another barrier. */
function placeBarrier({ gains }: ActionGain, { seid_mark_num }: SkillAttr): void {
  const { history } = SRPGApp;
  const [gain] = gains;
  if (!gain || gain.land_strict) return;
  const { barrier_px: x, barrier_py: y, barrier_id, land_id } = gain;
  const barrier = new MapElem(x, y, barrier_id, land_id, seid_mark_num);
  barrier.lastland_id = history.getLandId(x, y);
  const oldIndex = history.elem_list.findIndex(({ xx, yy }) => xx === x && yy === y);
  if (oldIndex >= 0) {
    const [oldBarrier] = history.elem_list.splice(oldIndex, 1) as [MapElem];
    if (oldBarrier.lastland_id !== -1)
      Object.assign(barrier, { lastland_id: oldBarrier.lastland_id, lastbarrier_id: oldBarrier.lastbarrier_id });
    else barrier.lastbarrier_id = oldBarrier.barrier_id;
  }
  history.elem_list.push(barrier);
}

/** Handles skills that need no further steps, and skills that are rejected. Returns true for both. */
function settleSpecialSkill(engine: BattleAI, action: ActionGain, skill: SkillAttr): boolean {
  const caster = engine.curActor!;
  const kind = effectCase(skill.seid);
  (SRPGApp.history.cur_actor ?? caster).skill_use_round[skill.skill_id] = SRPGApp.history.GetCurRound();
  if (ONCE.includes(skill.skill_limit)) caster.used_skill_ids[skill.skill_id] = 1;
  const refusal = kind === SkillEffect.OWN_SIDE_ONLY && REFUSALS[action.gains[0]?.oppo_actor?.real_relation ?? -1];
  if (refusal) {
    toast(refusal);
    engine.stopCurrAction = true;
    engine.ClearFollowUps();
    return true;
  }
  if (SPECIALS[kind]) SPECIALS[kind](action, skill);
  else if (
    kind >= SkillEffect.FIRST_FORMATION &&
    kind <= SkillEffect.LAST_FORMATION &&
    kind - SkillEffect.FIRST_FORMATION <= SRPGApp.trData.arraysys_num
  )
    callFormation(action, kind);
  else return false;
  return true;
}

// ---------------------------------------------------------------- the acting unit

/** Tells whether a unit can still move. It must have acted on the tile on which its turn began. */
function mayWalkAfter(unit: HistoryActor): boolean {
  const start = Sprite_SBattlerMove.moveList?.[0]?.point;
  const isOnStart = !!start && start.x === unit.x && start.y === unit.y;
  return isOnStart && unit === SRPGApp.history.cur_actor && !unit.good_twice_action;
}

function settleActor(engine: BattleAI, action: ActionGain, reflected: number): void {
  const unit = engine.curActor!;
  const health = unit.GetCurHp();
  if (engine.need_hurt_back) action.need_hp = health > 0 ? Math.min(reflected, health - 1) : reflected;
  engine.need_hurt_back = 0;
  action.gain_hp -= action.need_hp;
  if (unit.border_on_death) {
    if (action.gain_hp > 0) unit.border_on_death = unit.state_poison = 0;
    action.gain_hp = Math.max(0, action.gain_hp);
  }
  action.gain_hp = Math.min(action.gain_hp, mostHp(unit) - health);
  action.gain_mp = Math.min(action.gain_mp - action.need_mp, mostMp(unit) - unit.GetCurMp());
}

export const Resolution = {
  /**
   * Replaces the predictions in `mostGain` by the real outcome. The units are hardly changed here; the battle's
   * commands do that later.
   */
  GenerateRealGain(): void {
    const action = this.mostGain!;
    const attacker = this.curActor!;
    const { skill, good, gains } = action;
    const engine = this as BattleAI;
    if (skill && settleSpecialSkill(engine, action, skill)) {
      this.skill_type = SKILL_TYPE_NORMAL;
      this.skill_need_deally = 0;
      return;
    }

    if (attacker.good_effects[EffectSlot.ATTACK_AFTER_MOVE] && mayWalkAfter(attacker)) attacker.actor_only_move = 1;
    const isDeadly = this.IsDeadlyAttack();
    if (isDeadly) this.attack_type |= ATTACK_TYPE_DEADLY;
    action.deadly_attack = isDeadly ? 1 : 0;
    // The damage number above the main target is marked for a deadly attack. Marks of earlier attacks are removed.
    gains.forEach(({ oppo_actor }, index) => {
      oppo_actor!.be_bravely_fighted = isDeadly && index === 0;
    });

    const reflected = { damage: 0 };
    // The list can grow in this loop: states that a target reflects to the attacker are added as another target.
    for (const [index, gain] of gains.entries()) {
      const hit = { engine, action, gain, attacker, target: gain.oppo_actor!, reflected };
      resolveTarget({
        ...hit,
        isFirst: index === 0,
        isAttack: !skill && !good,
        kind: skill ? effectCase(skill.seid) : -1,
        spread: (Const.rand() % 5) - 2,
        isHit: false,
        deadlyEffects: 0,
        isDrained: false,
      });
      if (skill && index === 0) grantSkillBuffs(attacker, skill, gain);
    }

    this.GenerateMultiRoundAttack();
    settleActor(engine, action, reflected.damage);
    if (!good) this.upDateExp();
    this.attack_type = ATTACK_TYPE_NORMAL;
    this.skill_type = SKILL_TYPE_NORMAL;
  },

  SetBattleStateEffect: spreadBuffs,
} satisfies ThisType<BattleAI>;
