/**
 * Types of the rows in the tactics tables, and the distance between tiles. Rows may be changed only when units are
 * created.
 */
import type { Point } from '../../engine/display/NodePlace';
import type { FieldLesson } from '../../state/rows';

export type { Point };
/** Number of steps between two tiles without obstacles. */
export const stepsBetween = (from: Point, to: Point): number => Math.abs(from.x - to.x) + Math.abs(from.y - to.y);

/** A hero. */
export interface ActorAttr {
  /** Id of the hero minus 1, so it starts at 0. */
  actor_id: number;
  actor_name: string;
  face_id: number;
  image_id: number;
  /** Number of the battle picture. It is 0 until a unit is created from the row; then it is that of the job. */
  image_fight_id: number;
  /** The job. Numbers start at 0. */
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
  /** Words before a deadly attack, and words when the unit retreats. */
  rouse_word: string;
  retreat_word: string;
  tujian_id: number;
  isCollected: number;
}

/** A class of jobs. Units are promoted within their class. */
export interface OccupationType {
  occupation_type_id: number;
  /** Number of jobs in the class, and the first of them. */
  cval: number;
  occupation_start: number;
  /** Sound of an attack. A negative number stands for no sound. */
  atk_music: number;
  /** Type of attack, from `ClassKind`. */
  job_type: number;
  atk_delay: number;
}

/** A job. */
export interface OccupationAttr {
  occupation_id: number;
  occupation_name: string;
  /** Indexes of the areas for attacks and for sight. */
  attack_type_id: number;
  view_type_id: number;
  /** Way of moving. 2 walks fast. */
  moveId: number;
  /** Number of steps per round. */
  base_speed: number;
  /** Points added by each level above the first. */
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
  /** The class of the job. Numbers start at 1. */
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
  /** Main ability of the gear: 1 power, 2 intelligence, 4 defence. */
  itfun: number;
  /** Slot in which the gear is worn. Numbers start at 1. */
  itpos: number;
}

/** A type of ground. */
export interface LandformAttr {
  landform_id: number;
  landform_name: string;
  /** Types of skills that work on this ground. */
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
  /** Conditions for victory, as text. */
  describe: string;
  /** Name of the script file without its extension. */
  scenes: string;
  /** Number of the battlefield's ground and picture. */
  map: number;
  numberLimit: number;
  gkLv: number;
  /** Minimum and maximum level of the enemies. */
  enemyLv: number[];
  /** Heroes that must or must not take part. Ids start at 1 and are joined by "&". */
  fixHid: string;
  avoidHid: string;
  lessons: readonly FieldLesson[];
}

/** A set of gear. With enough pieces that have the marking effect, the unit gets the other effects. */
export interface SuitEffect {
  seid: number;
  seid_num: number;
  effect_seid: number[];
  effect_seid_num: number;
}

/** Duration of a state, and its chance to end in each round. If a value is -1, the code that reads it decides. */
export interface BuffInfo {
  buff_id: number;
  duration_round: number;
  recover_probability: number;
  name: string;
}

export interface HitType {
  pointlist: Point[];
  /**
   * Number of points, or a code for a shape. In attack areas, -1 is the whole field and -5 everything at once without a
   * target. In areas of effects, -2 stands for the points given by the script, and -3, -4, -6 and -8 for lines that
   * lead away from the user.
   */
  length: number;
}

/** Rules for merging effects of one type. */
export interface SeidType {
  iTypeId: number;
  iClass: number;
  iAddIndex: number;
  /** What the effect changes: 0 an entry of the map, 1 an ability, 2 and 3 an area; 4 consists of other effects. */
  iAbilityType: number;
  mSuperpose: number[];
  /** Number of values per group. */
  iEffNum: number;
}

export interface DicBuff {
  iId: number;
  iImgId: number;
  iSeidId: number;
  iPercent: number;
  iReset: number;
  /** Type of the buff. 0 is harmful. */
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
