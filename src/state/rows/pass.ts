/** Tables of the season pass and of the two magic weapons. */
import type { Bundle, ItemCounts } from './shared';

/** Rows of `$warlord`: levels of the season pass in ascending order. */
export interface PassRow {
  id: number;
  level: number;
  exp: number;
  basetask: Bundle;
  advtask: Bundle;
}

/** Rows of `$warlordcost`: 1 and 2 for the paid tiers, 3 for buying experience with premium currency. */
export interface PassCostRow {
  id: 1 | 2 | 3;
  money?: number;
  items?: { id: number; count: number }[];
  yuanbaoget?: number;
  getexp?: number;
}

/** Rows of `$grail`: skills of both magic weapons. */
export interface GrailRow {
  id: number;
  grailtype: 1 | 2;
  name: string;
  colorface: string;
  pos: { x: number; y: number };
  stage: { stageid: number; levelmax: number; explan: string }[];
  /** One value per level. Effects 21 and 22 contain ids of special effects, 0 for none. */
  leveleffect: { stageid: number; effectid: number; effectnumber: string }[];
  unlock?: { grailid: number[] };
}

/** Rows of `$graileffect`. */
export interface GrailEffectRow {
  id: number;
  name: string;
}

/** Rows of `$grailcost`: energy needed to reach a level. */
export interface GrailCostRow {
  id: number;
  level: number;
  levelupcost: number;
}

/** Rows of `$grailbreakthroughcost`: price of each breakthrough. */
export interface GrailBreakRow {
  id: number;
  level: number;
  breakthroughcost: ItemCounts;
  goldcost: number;
  breakthrougheffect: { effectid: number; effectnumber: number }[];
}

/** Rows of `$grailpoint`: items that give energy. */
export interface GrailPointRow {
  id: number;
  grailtype: 1 | 2;
  itemcost: ItemCounts & { getgrailpoint: number[] };
}
