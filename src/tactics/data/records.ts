/** What the tactics tables hold once they are built, read-only for everybody but the set-up of units; and the steps between tiles. */
import type { FieldLesson } from '../../state/rows';

export interface Point {
  x: number;
  y: number;
}
/** On a way without obstacles. */
export const stepsBetween = (one: Point, other: Point): number => Math.abs(one.x - other.x) + Math.abs(one.y - other.y);

/** A hero. */
export interface ActorAttr {
  /** From 0: the hero's id less 1. */
  actor_id: number;
  actor_name: string;
  face_id: number;
  image_id: number;
  /** 0 until a unit is set up from it, then its job's. */
  image_fight_id: number;
  /** From 0. */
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
  /** Battle cry, and words on retreat. */
  rouse_word: string;
  retreat_word: string;
  tujian_id: number;
  isCollected: number;
}

/** A class of jobs that follow one another. */
export interface OccupationType {
  occupation_type_id: number;
  /** How many jobs, from which one on. */
  cval: number;
  occupation_start: number;
  /** Below 0 for silence. */
  atk_music: number;
  /** 922 fights from afar, 923 by spells, 924 both; 921 and 924 join a siege. */
  job_type: number;
  atk_delay: number;
}

/** A job. */
export interface OccupationAttr {
  occupation_id: number;
  occupation_name: string;
  /** Places of its attack and view areas. */
  attack_type_id: number;
  view_type_id: number;
  /** 2 walks fast. */
  moveId: number;
  /** Steps of one round. */
  base_speed: number;
  /** What each level above the first adds. */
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
  /** From 1. */
  jobClassId: number;
  mOccupationType: OccupationType | null;
}

/** A special effect. */
export interface Seid {
  seid: number;
  sename: string;
  /** Decides what the values mean. */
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
  /** 1 power, 2 intelligence, 4 defence. */
  itfun: number;
  /** Slot, from 1. */
  itpos: number;
}

/** A kind of ground. */
export interface LandformAttr {
  landform_id: number;
  landform_name: string;
  /** Kinds of skills that work there. */
  effect: number[];
  effect_num: number;
  /** Group, 971 to 976. */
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
  /** 1 day, 2 night. */
  type: number;
  seid: number[];
  seid_num: number;
}

/** A stage. */
export interface GKInfoAttr {
  warId: number;
  name: string;
  /** How it is won. */
  describe: string;
  /** Script, without its ending. */
  scenes: string;
  /** Number of the battlefield's ground and picture. */
  map: number;
  numberLimit: number;
  gkLv: number;
  /** Lowest and highest. */
  enemyLv: number[];
  /** Heroes that must, and that must not, take part: ids from 1, joined by "&". */
  fixHid: string;
  avoidHid: string;
  lessons: readonly FieldLesson[];
}

/** So many pieces with the marking effect bring the other ones. */
export interface SuitEffect {
  seid: number;
  seid_num: number;
  effect_seid: number[];
  effect_seid_num: number;
}

/** How long a state lasts, and its chance of leaving; -1 for the reader's own. */
export interface BuffInfo {
  buff_id: number;
  duration_round: number;
  recover_probability: number;
  name: string;
}

export interface HitType {
  pointlist: Point[];
  /**
   * How many points, or a shape. Attacks: -1 the whole field, -5 at once without a target. Effects: -2 the points of the
   * script, -3 -4 -6 -8 lines away from the user.
   */
  length: number;
}

/** How effects of one kind are merged. */
export interface SeidType {
  iTypeId: number;
  iClass: number;
  iAddIndex: number;
  /** 0 an entry of the map, 1 an ability, 2 and 3 over an area, 4 made of others. */
  iAbilityType: number;
  mSuperpose: number[];
  /** Values in one group. */
  iEffNum: number;
}

export interface DicBuff {
  iId: number;
  iImgId: number;
  iSeidId: number;
  iPercent: number;
  iReset: number;
  /** 0 is harmful. */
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
