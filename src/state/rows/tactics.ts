/** Tables of the tactics mode. In most of them the index, counted from 0, is the id. */
import type { Amp, Flag } from './shared';

/** The row of `$constData`, which consists of named numbers. */
export type ConstRow = Record<string, number>;

/** Rows of `$dic_itemType`: types of items. */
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

/** Rows of `$dic_job_class`: groups of jobs. The last one has no terrain values. */
export interface JobClassRow {
  cid: number;
  /** Number of jobs in the group, and id of the first one. */
  cval: number;
  jobid: number;
  name: string;
  /** Negative for no sound. */
  atk_music: number;
  /** 922 attacks from a distance, 923 by magic, 924 both. 921 and 924 can take part in sieges. */
  job_type: number;
  atk_delay: Flag;
  job_wuxing: number;
  Transfer: number;
  skill: number;
}

/** Rows of `$dic_job_pk`: damage in percent that one class does to each other; 100 if it is 0 or missing. */
export interface JobPkRow {
  ID: number;
  [defender: string]: number;
}

/** Rows of `$dic_jobItem`: types of items that a job can use. */
export interface JobItemRow {
  id: number;
  [kind: string]: number;
}

/**
 * Rows of `$dic_jobTerrain` (fitness in percent) and `$dic_jobWalk` (steps, 255 for impassable). "1" is the first
 * terrain.
 */
export type JobTerrainRow = Record<string, number>;

/** Rows of `$map_terrain`. */
export interface TerrainRow {
  mapid: number;
  name: string;
  /** Types of skills that can be used on it. */
  effect: Amp;
  music: number;
  /** Terrain group, from 971 to 976. */
  type: number;
  seid: Amp;
}

/** Rows of `$dic_atk_se` and `$dic_mp_se`: areas around a unit, as a JSON text of points. */
export interface AreaRow {
  atk_id?: number;
  name?: string;
  json: string;
}

/** Rows of `$dic_weather`: sun, cloudy, rain, storm, snow, eclipse. */
export interface WeatherRow {
  weatherid: number;
  name: string;
  imgid: number;
  seid: Amp;
}

/** Rows of `$dic_time`. */
export interface TimeRow {
  timeid: number;
  imgid: number;
  /** 1 day, 2 night. */
  type: number;
  name: string;
  seid: Amp;
}

/** Rows of `$dic_suiteffect`. */
export interface SetRow {
  seid: number;
  seid_num: number;
  effect_seid: Amp;
}

/** Rows of `$dic_kill_txt`: texts before a fatal attack. */
export interface KillRow {
  killid: number;
  '1': string;
  '2': string;
  '3': string;
}

/**
 * Rows of `$dic_buff`: duration in rounds, and chance of ending. -1 stands for the chance that the calling rule has.
 */
export interface OldBuffRow {
  id: number;
  round: number;
  probability: number;
  name: string;
}

/** Rows of `$mSeidType`. */
export interface EffectTypeRow {
  type: number;
  add_pos: number;
  class: number;
  power_five: number;
  add_type: Amp;
}

/** Rows of `$mDataBuff`. */
export interface BuffRow {
  buff_id: number;
  img: number;
  seid: number;
  prop_per: number;
  reset: Flag;
  /** 0 for a harmful effect. */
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

/** Rows of `$dic_gk`: a war. */
export interface StageRow {
  warid: number;
  name: string;
  /** File name of the script, without its ending. */
  scenes: string;
  /** Number of the battlefield. */
  map: number;
  number_limit: number;
  /**
   * Level of the enemies: 0 always 0, 1 the first value of `enemy_lv`, 2 that of the player's three best heroes within
   * `enemy_lv`, 3 that of his best hero.
   */
  gk_lv: 0 | 1 | 2 | 3;
  /** "lowest&highest" level. */
  enemy_lv: Amp;
  star_limit: Amp;
  weather: Amp;
  week: Amp;
  reward: string;
  /** Heroes that must take part, and heroes that must not. */
  fix_hid: Amp;
  avoid_hid: Amp;
  wartype: number;
  is_sweep: number;
  number_battle: number;
  war_name: string;
  describe: string;
  /** Hints on the battlefield for players who have never led a battle. */
  lessons?: FieldLesson[];
}

/** A hint for one unit: to go somewhere, to use a skill or to attack the nearest enemy. */
export interface FieldLesson {
  title: string;
  words: string;
  /** Flag of the battle that starts the hint. If several have started, the last one is shown. */
  flag?: number;
  /** Id of the hero to whom the hint applies. After his action it applies to the others. */
  hero: number;
  tile?: [x: number, y: number];
  skill?: number;
  /** True: he should first move next to the enemy, so that he ends up in the right position. */
  walks?: true;
}

/** Content of "terrainJson/terrainMap_N.json": the terrain of a battlefield, row by row from the top. */
export interface TerrainMap {
  map_width: number;
  map_height: number;
  map_value: number[][];
}
