/** Tables of the tactics mode. Places count from 0 and are the ids of most of them. */
import type { Amp, Flag } from './shared';

/** `$constData`: one row of named numbers. */
export type ConstRow = Record<string, number>;

/** `$dic_itemType`: kinds of goods. */
export interface ItemKindRow {
  itid: number;
  itLL: string;
  itname: string;
  /** 1 power, 2 intelligence, 4 defence. */
  itfun: number;
  /** Slot. */
  itpos: 1 | 2 | 3 | 4 | 5 | 6;
  sellid: number;
}

/** `$dic_job_class`: a line of jobs. The last row gets no values for the ground. */
export interface JobClassRow {
  cid: number;
  /** Number of jobs, and the first of them. */
  cval: number;
  jobid: number;
  name: string;
  /** Below 0 for silence. */
  atk_music: number;
  /** 922 fights from afar, 923 by spells, 924 both; 921 and 924 join a siege. */
  job_type: number;
  atk_delay: Flag;
  job_wuxing: number;
  Transfer: number;
  skill: number;
}

/** `$dic_job_pk`: damage of one class against each other one, in percent; 0 or missing is 100. */
export interface JobPkRow {
  ID: number;
  [defender: string]: number;
}

/** `$dic_jobItem`: kinds of goods that a job may carry. */
export interface JobItemRow {
  id: number;
  [kind: string]: number;
}

/** `$dic_jobTerrain` fitness in percent, `$dic_jobWalk` steps (255 no way): "1" is the first ground. */
export type JobTerrainRow = Record<string, number>;

/** `$map_terrain`. */
export interface TerrainRow {
  mapid: number;
  name: string;
  /** Kinds of skills that work there. */
  effect: Amp;
  music: number;
  /** Group, 971 to 976. */
  type: number;
  seid: Amp;
}

/** `$dic_atk_se`, `$dic_mp_se`: areas around a unit, as a JSON text of points. */
export interface AreaRow {
  atk_id?: number;
  name?: string;
  json: string;
}

/** `$dic_weather`: sun, cloudy, rain, storm, snow, eclipse. */
export interface WeatherRow {
  weatherid: number;
  name: string;
  imgid: number;
  seid: Amp;
}

/** `$dic_time`. */
export interface TimeRow {
  timeid: number;
  imgid: number;
  /** 1 day, 2 night. */
  type: number;
  name: string;
  seid: Amp;
}

/** `$dic_suiteffect`. */
export interface SetRow {
  seid: number;
  seid_num: number;
  effect_seid: Amp;
}

/** `$dic_kill_txt`: words before a deadly attack. */
export interface KillRow {
  killid: number;
  '1': string;
  '2': string;
  '3': string;
}

/** `$dic_buff`: rounds and chance of leaving; -1 for the reader's own chance. */
export interface OldBuffRow {
  id: number;
  round: number;
  probability: number;
  name: string;
}

/** `$mSeidType`. */
export interface EffectTypeRow {
  type: number;
  add_pos: number;
  class: number;
  power_five: number;
  add_type: Amp;
}

/** `$mDataBuff`. */
export interface BuffRow {
  buff_id: number;
  img: number;
  seid: number;
  prop_per: number;
  reset: Flag;
  /** 0 is harmful. */
  effect_type: number;
  debuff: number;
  round: number;
  is_play: Flag;
  sound: number;
  is_random: Flag;
  name: string;
  animation1: string;
  animation2: string;
}

/** `$dic_gk`: a stage. */
export interface StageRow {
  warid: number;
  name: string;
  /** Script, without its ending. */
  scenes: string;
  /** Number of the battlefield's ground and picture. */
  map: number;
  number_limit: number;
  /** Enemy level: 0, the first of `enemy_lv`, the three best own heroes within it, the best own hero. */
  gk_lv: 0 | 1 | 2 | 3;
  /** "lowest&highest". */
  enemy_lv: Amp;
  star_limit: Amp;
  weather: Amp;
  week: Amp;
  reward: string;
  /** Heroes that must, and that must not, take part. */
  fix_hid: Amp;
  avoid_hid: Amp;
  wartype: number;
  is_sweep: number;
  number_battle: number;
  war_name: string;
  describe: string;
  /** Lessons that signs over the field teach a player who has never led a battle. */
  lessons?: FieldLesson[];
}

/** One thing that a unit is to do: go somewhere, use a skill, or strike the nearest enemy. */
export interface FieldLesson {
  title: string;
  words: string;
  /** Flag of the battle with which the lesson begins. Of those that have begun, the last one counts. */
  flag?: number;
  /** Hero who is to do it. When he has acted, the lesson passes on to the others. */
  hero: number;
  tile?: [x: number, y: number];
  skill?: number;
  /** He goes beside the enemy first, and strikes from there: so he stands where he is wanted. */
  walks?: true;
}

/** "terrainJson/terrainMap_N.json": the ground of a battlefield, row by row from the top. */
export interface TerrainMap {
  map_width: number;
  map_height: number;
  map_value: number[][];
}
