/** One action that a unit might take, or takes: where from, at what, and all that it costs and brings. */
import type { GoodAttr } from '../data/GoodAttr';
import type { Point } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import type { ActionSingleGain } from './ActionSingleGain';

export class ActionGain {
  /** The tile from which it is done, and the one at which it is aimed. */
  point: Point = { x: 0, y: 0 };
  hitPoint: Point = { x: 0, y: 0 };
  /** Place of `point` in the move list; -1 when nothing was found. */
  moveIndex = 0;
  skill: SkillAttr | null = null;
  good: GoodAttr | null = null;
  /** What happens to each unit, the main target first. */
  gains: ActionSingleGain[] = [];

  actor_kill = 0;
  /** Damage to the main target, and to all. */
  cur_hp_hurt = 0;
  total_hp_hurt = 0;
  /** How the acting unit's own health and mana change. */
  gain_hp = 0;
  gain_mp = 0;
  /** What it pays. */
  need_hp = 0;
  need_mp = 0;
  /** 1: the main target strikes back. */
  need_back = 0;
  deadly_attack = 0;
  next_round_gain_hp = 0;
  exp_get = 0;
  weapon_exp_get = 0;
  coat_exp_get = 0;
  /** Below 0 when the weapon or coat loses experience. */
  weapon_exp_reduce = 0;
  coat_exp_reduce = 0;
  /** Money won, or lost when below 0. */
  need_money_defense_num = 0;
  iRealKillNum = 0;
  /** Buffs that the acting unit gives itself. */
  reboundBuffId = new Map<number, 1>();
  reboundbuff: number[] = [];
  /** Chained strikes already made. */
  special_attacked: { induct?: number; destroys?: number; fight?: number } = {};

  // How the newer comparison weighs it.
  SkillGainValue = 0;
  AddHpLittleBloodActorNum = 0;
  ReduceHpLittleBloodActorNum = 0;
  BackAttackTotalHp = 0;
  HaveBackAttack = 0;
  BuffSkill = 0;
  IsStandby = 0;

  /** Takes up what happens to one more unit. Damage counts positive. */
  UPATE_TOTAL_HP_HURT(outcome: ActionSingleGain): void {
    this.gains.push(outcome);
    this.total_hp_hurt -= outcome.gain_hp;
  }
}
