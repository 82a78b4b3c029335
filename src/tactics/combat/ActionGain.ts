/** An action that a unit may take: its tile, its target, its costs and its results. */
import type { GoodAttr } from '../data/GoodAttr';
import type { Point } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import type { ActionSingleGain } from './ActionSingleGain';

export class ActionGain {
  /** The tile on which the unit stands, and the tile at which it aims. */
  point: Point = { x: 0, y: 0 };
  hitPoint: Point = { x: 0, y: 0 };
  /** Index of `point` in the move list, or -1 if no action was found. */
  moveIndex = 0;
  skill: SkillAttr | null = null;
  good: GoodAttr | null = null;
  /** Results for all affected units, with the main target first. */
  gains: ActionSingleGain[] = [];

  actor_kill = 0;
  /** Damage to the main target, and total damage. */
  cur_hp_hurt = 0;
  total_hp_hurt = 0;
  /** Change of the acting unit's own health and mana. */
  gain_hp = 0;
  gain_mp = 0;
  /** Health and mana that the action costs. */
  need_hp = 0;
  need_mp = 0;
  /** 1 if the main target makes a counterattack. */
  need_back = 0;
  deadly_attack = 0;
  next_round_gain_hp = 0;
  exp_get = 0;
  weapon_exp_get = 0;
  coat_exp_get = 0;
  /** Experience that the weapon and the coat lose, as negative numbers. */
  weapon_exp_reduce = 0;
  coat_exp_reduce = 0;
  /** Change of the party's money. */
  need_money_defense_num = 0;
  iRealKillNum = 0;
  /** Buffs that the acting unit gives itself. */
  reboundBuffId = new Map<number, 1>();
  reboundbuff: number[] = [];
  /** Number of chained attacks that have already been made. */
  special_attacked: { induct?: number; destroys?: number; fight?: number } = {};

  // Values for the newer comparison of actions.
  SkillGainValue = 0;
  AddHpLittleBloodActorNum = 0;
  ReduceHpLittleBloodActorNum = 0;
  BackAttackTotalHp = 0;
  HaveBackAttack = 0;
  BuffSkill = 0;
  IsStandby = 0;

  /** Adds the result for another unit. In the total, damage is positive. */
  UPATE_TOTAL_HP_HURT(outcome: ActionSingleGain): void {
    this.gains.push(outcome);
    this.total_hp_hurt -= outcome.gain_hp;
  }
}
