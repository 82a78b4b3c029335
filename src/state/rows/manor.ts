/** Tables of the manor: fields, trees and levels. */
import type { IdCount } from './shared';

/** Rows of `$zhuangYuanFiled`: a field and its conditions. The first one above 0 is shown to the player. */
export interface FieldRow {
  id: number;
  mapid: number;
  eventid: number;
  levellimited: number;
  needzhuangyuanlevel: number;
  costgold: number;
  costyuanbao: number;
  /** Required level of the leader. */
  needroduvedlvl: number;
}

/** Rows of `$zhuangYuanFiledData`: levels of a field in ascending order, with the total experience. */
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
 * Rows of `$zhuangYuanTree`. `treetype` is 1 for farmland, 3 to 9 for the trees of experience, force, endurance,
 * intellect, spirit, agility and luck.
 */
export interface TreeRow {
  treetype: number;
  level: number;
  name: string;
  itemIcon: string;
  quality: number;
  characterName: string;
  /** Direction of the character on the sheet. */
  characterPosition: number;
}

/** Rows of `$zhuangYuanLevelUpControl`: one for each level of the manor, with the price of reaching it. */
export interface ManorLevelRow {
  level: number;
  items: IdCount[];
  gold: number;
  yuanbao: number;
  /** Event ids of the mine carts that the level unlocks. */
  OpendedMineCarriersEventID: number[];
  /** Teaching, which passes on experience: whether it is unlocked, how often it is possible, and the amount. */
  chuandaoOpened: boolean;
  chuandaoCountFormula: string;
  chuandaoExpFormula: string;
}

/** Rows of `$zhuangYuanChaYi`: the benefits of a level, one per row. */
export interface ManorNoteRow {
  level: number;
  note: string;
}
