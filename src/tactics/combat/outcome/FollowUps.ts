/** Decides which attacks and skills follow an action, and calculates each of them. */
import { Const } from '../../Const';
import { EffectType } from '../../data/effectIds';
import type { SkillAttr } from '../../data/SkillAttr';
import { SkillTarget } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { CERTAIN, EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import type { BattleAI } from '../BattleAI';
import { ATTACK_TYPE_BACK, ATTACK_TYPE_BACK_BACK, SKILL_TYPE_NORMAL, SKILL_TYPE_TWICE } from '../codes';
import { happens, sumOfEffects } from '../questions';
import { tilesAround } from '../shapes';
import { leadOf } from './StrikeRules';

/** Chance in percent that a skill is cast twice even without an effect for it. */
const BY_ITSELF = 1;

/** Fields of the engine for follow-ups that have not been carried out yet. */
const MARKS = [
  'need_twice',
  'need_back_back',
  'need_induct',
  'need_hurt_back',
  'need_back_attack_twice',
  'need_intensify_back_hit',
  'need_bravely_fight',
  'need_pursuit_attack',
  'need_pursuit_attack_back',
  'need_xianshou',
  'need_attact_all_enemy',
  'need_siege',
  'need_assault_attack',
  'skill_need_twice',
  'skill_need_deally',
  'skill_need_follow',
  'need_skill_followBySelf',
  'skill_need_follow_back',
  'skill_need_back',
  'skill_need_auto',
  'skill_double_hit',
] as const satisfies readonly (keyof BattleAI)[];

export const FollowUps = {
  GenerateAttackType(): void {
    const attacker = this.curActor!;
    const target = this.mostGain!.gains[0]?.oppo_actor;
    if (!target) return;
    const hasWalked = !!Sprite_SBattlerMove.moveList && Sprite_SBattlerMove.move_index > 0;
    const walked = hasWalked ? attacker.good_effects[EffectSlot.MOVE_ADDTWICE]! : 0;
    if (
      happens(BY_ITSELF + walked + sumOfEffects(attacker, EffectType.STRIKES_TWICE)) ||
      attacker.good_hit_twice === CERTAIN
    )
      this.need_twice = 1;
    if (attacker.good_hit_back_back && this.mostGain!.need_back) {
      this.need_back_back = 1;
      this.actorBackBack = attacker;
    }
    if (target.good_magic_back) this.skill_need_back = 1;
    if (target.good_hurt_back) this.need_hurt_back = 1;
    if (!attacker.good_effects[EffectSlot.SWEEPS]) return;
    this.need_attact_all_enemy = target.actor_id + 1;
    this.need_attact_all_enemy_num = this.need_attact_all_enemy_realnum = 0;
  },

  /** Decides whether a skill is cast twice or is deadly. Skills for friends are neither. */
  GenerateSkillType(skill: SkillAttr): void {
    const caster = this.curActor!;
    const [gain] = this.mostGain!.gains;
    if (!gain || (gain.gain_hp >= 0 && skill.skill_object !== SkillTarget.OPPONENTS)) return;
    const target = gain.oppo_actor!;
    if (happens(BY_ITSELF + sumOfEffects(caster, EffectType.CASTS_TWICE)) || caster.good_magic_twice === CERTAIN) {
      this.skill_need_twice = 1;
      this.skill_type = SKILL_TYPE_TWICE;
    }
    const explosion = (unit: HistoryActor) => unit.getRealAbility(Const.ACTOR_ABILITY_EXPLOSION, true);
    const spirit = (unit: HistoryActor) => SRPGApp.trData.actors[unit.actor_id]?.intellegence ?? 0;
    const [casterSpirit, targetSpirit] = [spirit(caster), spirit(target)];
    let chance = this.DeadlyProbability(explosion(caster), explosion(target), casterSpirit, targetSpirit);
    for (const [points = 0, asks = 0] of caster.getSpecialEffectFromType(EffectType.DEADLY_SKILLS))
      chance += points * leadOf(asks, casterSpirit, targetSpirit);
    this.skill_need_deally = happens(chance) || caster.good_magic_deadly === CERTAIN ? 1 : 0;
  },

  /**
   * Calculates a follow-up attack. A counterattack that is still due remains so, but a counterattack causes no further
   * one.
   */
  GenerateGain_AttackType(actor: HistoryActor, x: number, y: number, attack_type: number): void {
    const due = this.mostGain?.need_back ?? 0;
    this.curActor = actor;
    this.attack_type = attack_type;
    this.mostGain = this.GetAttackGain(actor.x, actor.y, x, y);
    if (attack_type !== ATTACK_TYPE_BACK) this.mostGain.need_back = due;
    this.GenerateRealGain();
  },
  GenerateGain_SkillType(curSkill: SkillAttr, actor: HistoryActor, x: number, y: number, skill_type: number): void {
    this.curActor = actor;
    this.skill_type = skill_type;
    this.mostGain = this.GetSkillGain(curSkill, actor.x, actor.y, x, y);
    this.GenerateRealGain();
  },

  /** Grants another attack after a kill, or when several opponents are within reach. */
  GenerateMultiRoundAttack(): void {
    const attacker = this.curActor!;
    const { gains, good } = this.mostGain!;
    const target = gains[0]?.oppo_actor;
    if (!target || this.attack_type & (ATTACK_TYPE_BACK | ATTACK_TYPE_BACK_BACK)) return;
    if (attacker.good_induct_hit) this.need_induct = target.GetCurHp() + gains[0]!.gain_hp === 0 ? 1 : 0;
    if (!attacker.good_bravely_fight || attacker.need_twice_good_bravely_fight || good) return;
    const area = SRPGApp.trData.hitArea[attacker.getAttackAreaId()];
    const from = SRPGApp.history.cur_actor ?? attacker;
    const others = [...(area ? tilesAround(area, from.x, from.y) : [])].filter(
      ({ x, y }) => (SRPGApp.history.FindOppoActorPosition(attacker, x, y)?.GetCurHp() ?? 0) > 0,
    );
    if (others.length < 2) return;
    this.need_bravely_fight = 1;
    this.bravely_fight_oppo_actor = target;
  },

  /** Clears all follow-ups, so that none of a rejected action remains for the next one. */
  ClearFollowUps(): void {
    for (const mark of MARKS) this[mark] = 0;
    this.skill_type = SKILL_TYPE_NORMAL;
  },
} satisfies ThisType<BattleAI>;
