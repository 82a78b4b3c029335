/**
 * A unit of the tactics mode. There is one for each hero in the tables. The same object is used in the army, in stories
 * and in battles.
 */
import { zeros } from '../../engine/base/num';
import { withParts } from '../../engine/base/withParts';
import { Const } from '../Const';
import { MaskedNumbers } from '../masked';
import type { ActBuff } from './effects/ActBuff';
import { UnitBuffs } from './effects/UnitBuffs';
import { type LoadResult, UnitEffectMap } from './effects/UnitEffectMap';
import { type RangeEffect, UnitEffects } from './effects/UnitEffects';
import { UnitEffectTypes } from './effects/UnitEffectTypes';
import { UnitRangeEffects } from './effects/UnitRangeEffects';
import { HistoryGood } from './HistoryGood';
import { UnitAbility } from './UnitAbility';
import { UnitAreas } from './UnitAreas';
import { UnitDisplay } from './UnitDisplay';
import { UnitGear } from './UnitGear';
import { UnitGrowth } from './UnitGrowth';
import { UnitMovement } from './UnitMovement';
import { UnitSetUp } from './UnitSetUp';
import { UnitSkills } from './UnitSkills';
import { STATISTICS_COUNT, UnitStatistics } from './UnitStatistics';
import { Way } from './ways';

const forEachSkill = () => zeros(Const.MAX_SKILL_NUM);

export class HistoryActor extends withParts(
  UnitEffects,
  UnitStatistics,
  UnitSetUp,
  UnitGrowth,
  UnitGear,
  UnitEffectTypes,
  UnitEffectMap,
  UnitRangeEffects,
  UnitBuffs,
  UnitAbility,
  UnitSkills,
  UnitMovement,
  UnitAreas,
  UnitDisplay,
) {
  readonly masked = new MaskedNumbers(STATISTICS_COUNT);

  // Identity and pictures. Ids start at 0.
  actor_id = 0;
  actor_name = '';
  face_id = 0;
  image_id = 0;
  /** Set of battle pictures. Below 400 it is that of the job, unless a set was obtained by using goods. */
  history_image_fight_id = 0;
  consume_image_fight_id = 0;
  /** Colour of the job's pictures, starting at 1. With -1 it is the colour of the unit's side. */
  image_change_occu_id = -1;
  tujian_id = 0;
  isCollected = 0;
  bust_style = 0;

  // Job, level, quality.
  occupation_id = 0;
  /** First job of the unit's class. */
  history_occupation_id = 0;
  occu_limit = 0;
  /** Experience within the current level. */
  exp = 0;
  myQuality = 1;
  myGrandLv = 0;
  /** True after a promotion for a single battle. The next three fields contain its amounts. */
  isChange = false;
  addQuality = 0;
  addGrandLv = 0;
  addOccID = 0;
  /** If not 0, the unit can't change its job. */
  enable_set_occupation_id = 0;

  // Totals that the server sends for the player's heroes. If a total is 0, the tables are used.
  Rm_power = 0;
  Rm_defence = 0;
  Rm_intellegence = 0;
  Rm_explosion = 0;
  Rm_fortune = 0;
  Rm_Hp = 0;
  Rm_Mp = 0;
  /** Bonuses of the hero: health, mana, attack, defence, spirit, resistance, burst, morale. */
  plusAttribute = zeros(8);
  /** Bonuses in points and in percent: health, mana, attack, defence, spirit, burst, morale. */
  atriPlus = zeros(7);
  atriPlusPercent = zeros(7);
  /** Health and mana in excess of the base values, from the last calculation. */
  equipment_add_hp = 0;
  equipment_add_mp = 0;
  temp_good_add_hp = zeros(3);
  temp_good_add_mp = zeros(3);
  m_mSeidAddAbility = new Map<number, number>();
  m_mSeidAddThousandthAbility = new Map<number, number>();

  // Gear. The first three pieces also have names.
  readonly mEquips = Array.from({ length: 6 }, () => new HistoryGood());
  readonly weapon = this.mEquips[0]!;
  readonly coat = this.mEquips[1]!;
  readonly assist_good = this.mEquips[2]!;

  // Tile of the unit, and the distance in pixels that it has walked from there.
  x = 0;
  y = 0;
  move_x = 0;
  move_y = 0;
  direction = 0;
  /** `hide` is 1 if the unit is not on the field, `is_leave` if it has left the battle. */
  hide = 0;
  is_leave = 0;
  /** Number of a stage plus 1. On this stage the unit has to stay inside the rectangle. */
  limit_actor_move = 0;
  limit_actor_move_x1 = 0;
  limit_actor_move_y1 = 0;
  limit_actor_move_x2 = 0;
  limit_actor_move_y2 = 0;

  // Side of the unit, and its goals if the computer plays it.
  relation = -1;
  /** The unit's original side, which is kept while another side controls it. */
  real_relation = -1;
  isAssistArmy = 0;
  controlled_by_enemy = 0;
  controlled_by_enemy_round = 0;
  controlled_by_friend = 0;
  controlled_by_friend_round = 0;
  siege_state = false;
  /** Behaviour, from `Way`. On the stage of a story, the direction after a walk. */
  ai_type: number = Way.ATTACKS;
  oppo_actor_id = 0;
  dest_x = 0;
  dest_y = 0;

  // Changed abilities: -1 lowered, 0 normal, 1 raised.
  state_power = 0;
  state_defence = 0;
  state_intellegence = 0;
  state_explosion = 0;
  state_fortune = 0;
  state_speed = 0;

  // Ailments.
  state_puzzle = 0;
  state_poison = 0;
  state_palsy = 0;
  state_stun = 0;
  state_blind = 0;
  state_obfuscation = 0;
  state_weaked = 0;
  /** Additional damage in percent while the unit is weakened. */
  weaked_num = 0;
  state_plague = 0;
  /** Number of successive attacks that have missed the unit. */
  state_missed = 0;
  border_on_death = 0;
  /**
   * Number of rounds that each changed ability and ailment has lasted. The first entry is the number of the stage plus
   * 1.
   */
  Actor_Buff_Duration_Round: number[] = [];

  // Actions in this round and in this battle.
  action_finished = 0;
  iTwiceAction = 0;
  /** Remaining actions after kills, or -1 before they have been calculated. */
  iActionNum = -1;
  /** 1 if the unit can still move after its action, 2 if it can only move. */
  actor_only_move = 0;
  buff_hate_attack = 0;
  is_used_relive = 0;
  good_pursuit_attack_num = 0;
  battleTimes = 0;
  retreatTimes = 0;
  force_save = 0;

  // One value per skill, by the index of the skill.
  skill_level = forEachSkill();
  used_skill_ids = forEachSkill();
  skill_use_round = forEachSkill();
  /** Skills obtained by using goods. The next two lists contain effects obtained in the same way. */
  ConsumeSkill = forEachSkill();
  ConsumeSeid: number[] = [];
  AcquisitionSeid: number[] = [];
  /** Effects that replace the hero's own effects unless the list is empty. */
  set_hero_seid: number[] = [];

  // Buffs.
  /** Buffs by type of effect. */
  m_mActorBuff = new Map<number, ActBuff>();
  /** Changes made by the effects of buffs, so that they can be undone. */
  mBuffExtarSeid = new Map<number, LoadResult>();
  mAddBuffNum = new Map<number, [seid: number, count: number]>();
  buffList: { buffid: number; round: number }[] = [];
  mRangeEffectList = new Map<number, RangeEffect[]>();
  iRangeIndex = 0;

  // Display.
  /** Current pose, and the number of steps since it started. */
  style = Const.ACTOR_STATE_NORMAL as number;
  frame = 0;
  /** Animations that the unit's sprite will play next. */
  effectAnim = '';
  animal = '';
  buffAnimal = '';
  isShowSkillHit = false;
  hurt_hp = 0;
  hurt_mp = 0;
  hurt_money = 0;
  /** Preview while a target is being chosen: whether the unit is a possible target, the changes, and the chance. */
  is_aim = false;
  hp_gain = 0;
  mp_gain = 0;
  cur_probability = 0;
  /** Style of the next damage number above the unit. */
  be_state_mp_attack = 0;
  be_bravely_fighted = false;
  be_state_missed = false;
}
