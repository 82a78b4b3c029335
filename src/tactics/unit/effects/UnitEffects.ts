/**
 * Effects of goods, job, hero and sets on a unit. A value is 0 for none, 100 for certain, or the id of the effect if
 * the rules need its values. Whenever a source changes, all values are cleared and collected again.
 */
import { zeros } from '../../../engine/base/num';

export interface RangeEffect {
  /** Number of an attack area, starting at 1. */
  area: number;
  value: number;
  /** Chance in percent. */
  probability: number;
  index?: number;
}

export class UnitEffects {
  /**
   * All collected effects in order, possibly several times. `ActorHasSeid` contains the effects that were applied, with
   * their types.
   */
  AllSeid: number[] = [];
  ActorHasSeid: { seid: number; type: number }[] = [];
  /** Values of merged effects, by type. */
  m_mSpecialEffect = new Map<number, number[]>();

  /** Effects by slot, see `EffectSlot`. */
  good_effects = zeros(200);

  // Effects on skills. Each is stored in the first free entry of its list.
  skill_extra = zeros(60);
  skill_call_god = zeros(6);
  skill_must_defence = zeros(32);
  skill_assist_hit = zeros(32);
  skill_assist_defence = zeros(32);
  skill_reinforce = zeros(32);
  skill_weaken = zeros(32);

  // Start of each round: percentage of health and mana, ended ailments, experience, raised abilities.
  good_recover_hp_round = 0;
  good_recover_mp_round = 0;
  good_recover_state = 0;
  good_get_exp_round = 0;
  good_get_weapon_exp_round = 0;
  good_get_coat_exp_round = 0;
  good_get_add_exp = 0;
  good_add_power_round = 0;
  good_add_defence_round = 0;
  good_add_intellegence_round = 0;
  good_add_explosion_round = 0;
  good_add_fortune_round = 0;
  good_add_speed_round = 0;

  // Movement: past enemies, over difficult ground, through units.
  good_shock_move = 0;
  good_rough_move = 0;
  good_passtrough_move = 0;

  // Chances of attacks: to cause ailments, to hit, to be deadly.
  good_puzzle_hit = 0;
  good_poison_hit = 0;
  good_palsy_hit = 0;
  good_stun_hit = 0;
  good_randbuff_hit = 0;
  good_hit_probability = 0;
  good_deadliness_hit = 0;
  good_attack_must = 0;

  // Range of attacks, and the tiles that they hit.
  good_hit_distance = 0;
  good_hit_area = 0;

  // Additional attacks, and counterattacks.
  good_hit_twice = 0;
  good_hit_no_back = 0;
  good_hit_back_back = 0;
  good_back_attack_twice = 0;
  good_xianshou = 0;
  good_induct_hit = 0;
  good_bravely_fight = 0;
  need_twice_good_bravely_fight = 0;
  good_pursuit_attack = 0;
  good_intensify_back_hit = 0;
  good_intensify_deadlyattack = 0;
  good_twice_action = 0;
  /** Number of successive attacks on other opponents, or -1. */
  good_brave_fight_num = -1;

  // Damage of attacks, and its consequences.
  good_refute_occu = 0;
  good_hit_fixharm = 0;
  good_hit_fixharm_begin = 0;
  good_mp_attack = 0;
  good_vampire_attack = 0;
  good_suck_mp_attack = 0;
  good_double_hurt = 0;
  good_killed_hurt = 0;
  good_weak_attack = 0;
  good_hurt_back = 0;

  // Defence.
  good_hit_defence = 0;
  good_skill_defence = 0;
  good_total_defence = 0;
  good_hold_far_hit = 0;
  good_hold_deadliness_hit = 0;
  good_hold_twice_hit = 0;
  good_reduce_skill_hurt = 0;
  good_reduce_far_hit = 0;
  good_mp_hold_hurt = 0;
  good_money_defense = 0;
  good_invisible = 0;
  good_battle_relive = 0;

  // Goods that are used automatically. Those of the second type are consumed.
  good_auto_use_good = 0;
  good_auto_use_good_loss = 0;

  // Skills.
  good_assist_fire = 0;
  good_assist_wind = 0;
  good_retrench_MP = 0;
  good_call_myth = 0;
  good_skill_mod = 0;
  good_skill_probability = 0;
  good_magic_no_land = 0;
  good_magic_no_air = 0;
  good_magic_twice = 0;
  good_magic_deadly = 0;
  good_magic_follow = 0;
  good_magic_back = 0;

  // Abilities.
  good_init_ability = 0;
  good_alone_up_power = 0;
  good_loseblood_up_power = 0;
  good_assist_land_power = 0;
  good_assist_land_speed = 0;

  // Effects on other units within an area around this one.
  good_up_power_range: RangeEffect[] = [];
  good_up_defence_range: RangeEffect[] = [];
  good_up_intellegence_range: RangeEffect[] = [];
  good_up_explosion_range: RangeEffect[] = [];
  good_up_fortune_range: RangeEffect[] = [];
  good_up_speed_range: RangeEffect[] = [];
  good_down_power_range: RangeEffect[] = [];
  good_down_defence_range: RangeEffect[] = [];
  good_down_intellegence_range: RangeEffect[] = [];
  good_down_explosion_range: RangeEffect[] = [];
  good_down_fortune_range: RangeEffect[] = [];
  good_down_speed_range: RangeEffect[] = [];
  good_up_hp_range: RangeEffect[] = [];
  good_up_mp_range: RangeEffect[] = [];
  good_up_puzzle_range: RangeEffect[] = [];
  good_up_poison_range: RangeEffect[] = [];
  good_up_palsy_range: RangeEffect[] = [];
  good_up_stun_range: RangeEffect[] = [];
  good_up_blind_range: RangeEffect[] = [];
  good_up_obfuscation_range: RangeEffect[] = [];
  good_down_puzzle_range: RangeEffect[] = [];
  good_down_poison_range: RangeEffect[] = [];
  good_down_palsy_range: RangeEffect[] = [];
  good_down_stun_range: RangeEffect[] = [];
  good_down_blind_range: RangeEffect[] = [];
  good_down_obfuscation_range: RangeEffect[] = [];
  good_add_move_consume_range: RangeEffect[] = [];
}
