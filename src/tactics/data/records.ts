/** Types of the tactics tables' rows, and the distance between tiles. Only the set-up of units may change a row. */
import type { FieldLesson } from '../../state/rows';

export interface Point {
  x: number;
  y: number;
}
/** Number of steps between two tiles without obstacles. */
export const stepsBetween = (one: Point, other: Point): number => Math.abs(one.x - other.x) + Math.abs(one.y - other.y);

/** A hero. */
export interface ActorAttr {
  /** The hero's id less 1, so it counts from 0. */
  actor_id: number;
  actor_name: string;
  face_id: number;
  image_id: number;
  /** Number of the battle picture: 0 until a unit is set up from the row, then that of its job. */
  image_fight_id: number;
  /** The job, counted from 0. */
  occupation_id: number;
  power: number;
  defence: number;
  intellegence: number;
  explosion: number;
  fortune: number;
  hp: number;
  mp: number;
  level: number;
  weapon_id: number;
  coat_id: number;
  assist_good_id: number;
  seid: number[];
  seid_num: number;
  /** Words before a deadly attack, and words on retreat. */
  rouse_word: string;
  retreat_word: string;
  tujian_id: number;
  isCollected: number;
}

/** A class of jobs, through which a unit is promoted. */
export interface OccupationType {
  occupation_type_id: number;
  /** Number of jobs, and the first of them. */
  cval: number;
  occupation_start: number;
  /** Sound of an attack; below 0 for none. */
  atk_music: number;
  /** Way of fighting, from `ClassKind`. */
  job_type: number;
  atk_delay: number;
}

/** A job. */
export interface OccupationAttr {
  occupation_id: number;
  occupation_name: string;
  /** Indexes of its areas of attack and of view. */
  attack_type_id: number;
  view_type_id: number;
  /** Way of moving; 2 walks fast. */
  moveId: number;
  /** Steps that it can walk in one round. */
  base_speed: number;
  /** Points that each level above the first adds. */
  base_power: number;
  base_defence: number;
  base_intellegence: number;
  base_explosion: number;
  base_fortune: number;
  base_hp: number;
  base_mp: number;
  seid: number[];
  seid_num: number;
  changejob_imgid: number;
  /** The class of jobs, counted from 1. */
  jobClassId: number;
  mOccupationType: OccupationType | null;
}

/** A special effect. */
export interface Seid {
  seid: number;
  sename: string;
  /** Type of the effect, which decides what the values mean. */
  type: number;
  special_effe: number[];
  special_effe_num: number;
  info: string;
  img: number;
  traits: readonly { dataId: number; value: number | string }[];
}

export interface ItemType {
  itid: number;
  itLL: string;
  itname: string;
  /** Main value of the gear: 1 power, 2 intelligence, 4 defence. */
  itfun: number;
  /** Slot in which it is worn, counted from 1. */
  itpos: number;
}

/** A kind of ground. */
export interface LandformAttr {
  landform_id: number;
  landform_name: string;
  /** Kinds of skills that work on this ground. */
  effect: number[];
  effect_num: number;
  /** Group of grounds, from 971 to 976. */
  type: number;
  seid: number[];
  seid_num: number;
}

export interface WeatherAttr {
  weather_id: number;
  weather_name: string;
  img_id: number;
  seid: number[];
  seid_num: number;
}

export interface TimeElemAttr {
  timeid: number;
  time_name: string;
  imgid: number;
  /** Time of day: 1 day, 2 night. */
  type: number;
  seid: number[];
  seid_num: number;
}

/** A stage. */
export interface GKInfoAttr {
  warId: number;
  name: string;
  /** Conditions of victory, as a text. */
  describe: string;
  /** Name of the script's file, without its ending. */
  scenes: string;
  /** Number of the battlefield's ground and picture. */
  map: number;
  numberLimit: number;
  gkLv: number;
  /** Lowest and highest level of the enemies. */
  enemyLv: number[];
  /** Heroes that must take part, and heroes that must not: ids from 1, joined by "&". */
  fixHid: string;
  avoidHid: string;
  lessons: readonly FieldLesson[];
}

/** A set of gear: enough pieces with the marking effect bring the other effects. */
export interface SuitEffect {
  seid: number;
  seid_num: number;
  effect_seid: number[];
  effect_seid_num: number;
}

/** Duration of a state, and its chance to end each round. -1 leaves the value to the code that reads it. */
export interface BuffInfo {
  buff_id: number;
  duration_round: number;
  recover_probability: number;
  name: string;
}

export interface HitType {
  pointlist: Point[];
  /**
   * Number of points, or a code for a shape. Attacks: -1 the whole field, -5 at once without a target. Effects: -2 the
   * points of the script; -3, -4, -6 and -8 lines away from the user.
   */
  length: number;
}

/** Rules for merging effects of one type. */
export interface SeidType {
  iTypeId: number;
  iClass: number;
  iAddIndex: number;
  /** Kind of value: 0 an entry of the map, 1 an ability, 2 and 3 over an area, 4 made of others. */
  iAbilityType: number;
  mSuperpose: number[];
  /** Number of values in one group. */
  iEffNum: number;
}

export interface DicBuff {
  iId: number;
  iImgId: number;
  iSeidId: number;
  iPercent: number;
  iReset: number;
  /** Kind of buff; 0 is harmful. */
  iEffectType: number;
  iDebuff: number;
  iRound: number;
  iIsPlay: number;
  iSound: number;
  iIsRandom: number;
  strName: string;
  strAnima1: string;
  strAnima2: string;
}
