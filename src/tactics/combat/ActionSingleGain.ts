/** The result of one action for one unit. */
import type { Point } from '../data/records';
import type { HistoryActor } from '../unit/HistoryActor';

export class ActionSingleGain {
  oppo_actor: HistoryActor | null = null;
  /** Another unit that takes part of the damage. */
  share_actor: HistoryActor | null = null;
  /** Change of health and mana. Losses are negative. */
  gain_hp = 0;
  gain_mp = 0;
  /** Chance to hit in percent. When the outcome is known, it is 100 or 0. */
  probability = 0;
  /** Chance in percent that the changes of abilities and the ailments below take effect. */
  state_probability = 0;
  /** 1 if the effect can't miss. */
  state_mustHit = 0;
  skill_act = 0;

  // Changes of abilities: -1 lowers the ability, 1 raises it.
  state_power = 0;
  state_intellegence = 0;
  state_defence = 0;
  state_explosion = 0;
  state_fortune = 0;
  state_speed = 0;

  // Ailments: -1 causes the ailment, 1 ends it.
  state_puzzle = 0;
  state_poison = 0;
  state_palsy = 0;
  state_stun = 0;
  state_blind = 0;
  state_obfuscation = 0;
  state_weaked = 0;
  border_on_death = 0;

  /** `clear_buff` ends all raised abilities, `clear_allbuff` ends all changed abilities and ailments. */
  state_clear_buff = 0;
  state_clear_allbuff = 0;
  /** Buffs that the unit gets. */
  addBuffIdList = new Map<number, 1>();
  addbuff: number[] = [];
  action_again = 0;

  // Reasons why the action is impossible.
  land_strict = 0;
  enemy_skipper_strict = 0;
  air_strict = 0;
  job_strict = 0;
  /** Level that the unit needs, or -1 if it can't be promoted any further. */
  level_strict = 0;

  air_sun = 0;
  air_rain = 0;
  air_cloudy = 0;

  // Permanent changes by goods.
  level_up = 0;
  level_down = 0;
  occu_up = 0;
  occu_change = 0;
  occu_change_targe_occuid = 0;
  consume_image_fight_id = 0;
  add_maxRound = 0;
  add_speed = 0;
  add_seid = -1;
  /** The skill that the unit learns. Numbers start at 1. */
  add_skill = -1;

  // Movements: a unit walks, jumps, or returns to the field.
  cur_point: Point = { x: -1, y: -1 };
  fast_move = 0;
  direct_move = 0;
  actor_relive = 0;
  actor_relive_id = 0;
  actor_relive_px = -1;
  actor_relive_py = -1;
  actor_revive = 0;
  actor_revive_id = 0;
  actor_revive_px = -1;
  actor_revive_py = -1;

  /** A new barrier, and the ground that it gives to its tile. */
  land_id = 0;
  barrier_id = 0;
  barrier_px = -1;
  barrier_py = -1;

  weapon_exp_reduce = 0;
  coat_exp_reduce = 0;
  controlled_enemy_actorId = 0;
  controlled_friend_actorId = 0;
  actor_leveraging_power = 0;
}
