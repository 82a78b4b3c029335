/** Fields, trees and levels of the manor. */
import type { IdCount } from './shared';

/** `$zhuangYuanFiled`: a spot of the manor and what opens it; the first condition above 0 is the one shown. */
export interface FieldRow {
  id: number;
  mapid: number;
  eventid: number;
  levellimited: number;
  needzhuangyuanlevel: number;
  costgold: number;
  costyuanbao: number;
  /** Level of the leader. */
  needroduvedlvl: number;
}

/** `$zhuangYuanFiledData`: levels of a field, rising; the experience is the total. */
export interface FieldLevelRow {
  level: number;
  needexp: number;
  outputincreased: number;
  itemdroprateincreased: number;
  itemIcon: string;
  quality: number;
  characterName: string;
  characterPosition: number;
}

/**
 * `$zhuangYuanTree`: 1 farmland; 3 to 9 the trees of experience, force, endurance, intellect, spirit, agility, luck.
 */
export interface TreeRow {
  treetype: number;
  level: number;
  name: string;
  itemIcon: string;
  quality: number;
  characterName: string;
  /** Character on the sheet, and its direction. */
  characterPosition: number;
}

/** `$zhuangYuanLevelUpControl`: level n at place n, with the price of reaching it. */
export interface ManorLevelRow {
  level: number;
  items: IdCount[];
  gold: number;
  yuanbao: number;
  /** Mine carts that it opens, by event id. */
  OpendedMineCarriersEventID: number[];
  /** Passing on experience: whether it is open, how often and how much. */
  chuandaoOpened: boolean;
  chuandaoCountFormula: string;
  chuandaoExpFormula: string;
}

/** `$zhuangYuanChaYi`: what a level brings, one line a row. */
export interface ManorNoteRow {
  level: number;
  note: string;
}
