/** A unit of the tactics mode: one for each hero of the tables, the same one in the army, in stories and in battle. */
import { withParts } from '../../engine/base/withParts';
import { Const } from '../Const';
import { HistoryGood } from '../campaign/HistoryGood';
import { MaskedNumbers } from '../masked';
import type { ActBuff } from './effects/ActBuff';
import { UnitBuffs } from './effects/UnitBuffs';
import { type LoadResult, UnitEffectMap } from './effects/UnitEffectMap';
import { type RangeEffect, UnitEffects } from './effects/UnitEffects';
import { UnitEffectTypes } from './effects/UnitEffectTypes';
import { UnitRangeEffects } from './effects/UnitRangeEffects';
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

const zeros = (count: number): number[] => new Array(count).fill(0);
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

  // Who it is. Ids count from 0.
  actor_id = 0;
  actor_name = '';
  face_id = 0;
  image_id = 0;
  /** Set of battle pictures; below 400 it follows the job, unless goods have given another one. */
  history_image_fight_id = 0;
  consume_image_fight_id = 0;
  /** Colours of a job's pictures; -1 those of the side. */
  image_change_occu_id = -1;
  tujian_id = 0;
  isCollected = 0;
  bust_style = 0;

  // Job, level, quality.
  occupation_id = 0;
  /** First job of its class. */
  history_occupation_id = 0;
  occu_limit = 0;
  /** Experience within the level. */
  exp = 0;
  myQuality = 1;
  myGrandLv = 0;
  /** Raised for one battle, by so much. */
  isChange = false;
  addQuality = 0;
  addGrandLv = 0;
  addOccID = 0;
  /** Other than 0 keeps the job. */
  enable_set_occupation_id = 0;

  // Totals that the server fixes for the player's heroes; 0 leaves them to the tables.
  Rm_power = 0;
  Rm_defence = 0;
  Rm_intellegence = 0;
  Rm_explosion = 0;
  Rm_fortune = 0;
  Rm_Hp = 0;
  Rm_Mp = 0;
  /** Bonuses of the hero: health, mana, attack, defence, spirit, resistance, burst, morale. */
  plusAttribute = zeros(8);
  /** Flat and in percent: health, mana, attack, defence, spirit, burst, morale. */
  atriPlus = zeros(7);
  atriPlusPercent = zeros(7);
  /** Health and mana above the base, as last worked out. */
  equipment_add_hp = 0;
  equipment_add_mp = 0;
  temp_good_add_hp = zeros(3);
  temp_good_add_mp = zeros(3);
  m_mSeidAddAbility = new Map<number, number>();
  m_mSeidAddThousandthAbility = new Map<number, number>();

  // What it wears. The first three have names of their own.
  readonly mEquips = Array.from({ length: 6 }, () => new HistoryGood());
  readonly weapon = this.mEquips[0]!;
  readonly coat = this.mEquips[1]!;
  readonly assist_good = this.mEquips[2]!;

  // Where it stands, in tiles, and how far it has walked from there, in pixels.
  x = 0;
  y = 0;
  move_x = 0;
  move_y = 0;
  direction = 0;
  /** 1: not on the field, and gone for this battle. */
  hide = 0;
  is_leave = 0;
  /** A stage's number and one more: there it stays within the rectangle. */
  limit_actor_move = 0;
  limit_actor_move_x1 = 0;
  limit_actor_move_y1 = 0;
  limit_actor_move_x2 = 0;
  limit_actor_move_y2 = 0;

  // Its side, and what moves it when the computer plays.
  relation = -1;
  /** The side that it belongs to, whoever controls it. */
  real_relation = -1;
  isAssistArmy = 0;
  controlled_by_enemy = 0;
  controlled_by_enemy_round = 0;
  controlled_by_friend = 0;
  controlled_by_friend_round = 0;
  siege_state = false;
  /** One of `Way`; on the stage of a story, where the unit looks when it has arrived. */
  ai_type: number = Way.ATTACKS;
  oppo_actor_id = 0;
  dest_x = 0;
  dest_y = 0;

  // Steps of abilities: -1, 0 or 1.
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
  /** Further damage while weak, in percent. */
  weaked_num = 0;
  state_plague = 0;
  /** Attacks that missed it in a row. */
  state_missed = 0;
  border_on_death = 0;
  /** Rounds of each of them, behind the stage's number and one more. */
  Actor_Buff_Duration_Round: number[] = [];

  // What it has done, this round and this battle.
  action_finished = 0;
  iTwiceAction = 0;
  /** Actions after kills that are left; -1 until they are counted. */
  iActionNum = -1;
  /** 1 may still move, 2 may only move. */
  actor_only_move = 0;
  buff_hate_attack = 0;
  is_used_relive = 0;
  good_pursuit_attack_num = 0;
  battleTimes = 0;
  retreatTimes = 0;
  force_save = 0;

  // Skills by their places.
  skill_level = forEachSkill();
  used_skill_ids = forEachSkill();
  skill_use_round = forEachSkill();
  /** Granted by goods, like these effects. */
  ConsumeSkill = forEachSkill();
  ConsumeSeid: number[] = [];
  AcquisitionSeid: number[] = [];
  /** In place of the hero's own effects, unless empty. */
  set_hero_seid: number[] = [];

  // Buffs.
  /** By type of effect. */
  m_mActorBuff = new Map<number, ActBuff>();
  /** What the effects of buffs have changed, to be taken back. */
  mBuffExtarSeid = new Map<number, LoadResult>();
  mAddBuffNum = new Map<number, [seid: number, count: number]>();
  buffList: { buffid: number; round: number }[] = [];
  mRangeEffectList = new Map<number, RangeEffect[]>();
  iRangeIndex = 0;

  // What is seen of it.
  /** One of the animation states, and for how many steps. */
  style = Const.ACTOR_STATE_NORMAL as number;
  frame = 0;
  /** Animations that wait for its picture. */
  effectAnim = '';
  animal = '';
  buffAnimal = '';
  isShowSkillHit = false;
  hurt_hp = 0;
  hurt_mp = 0;
  hurt_money = 0;
  /** While a target is chosen: what would happen to it, and how likely. */
  is_aim = false;
  hp_gain = 0;
  mp_gain = 0;
  cur_probability = 0;
  /** How the next number over it is written. */
  be_state_mp_attack = 0;
  be_bravely_fighted = false;
  be_state_missed = false;
}
