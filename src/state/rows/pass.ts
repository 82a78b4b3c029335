/** The warlord pass and the two magic weapons. */
import type { Bundle, ItemCounts } from './shared';

/** `$warlord`: levels of the season pass, rising. */
export interface PassRow {
  id: number;
  level: number;
  exp: number;
  basetask: Bundle;
  advtask: Bundle;
}

/** `$warlordcost`: 1 and 2 are the paid tiers, 3 the experience for premium currency. */
export interface PassCostRow {
  id: 1 | 2 | 3;
  money?: number;
  items?: { id: number; count: number }[];
  yuanbaoget?: number;
  getexp?: number;
}

/** `$grail`: the skills of both magic weapons. */
export interface GrailRow {
  id: number;
  grailtype: 1 | 2;
  name: string;
  colorface: string;
  pos: { x: number; y: number };
  stage: { stageid: number; levelmax: number; explan: string }[];
  /** One value for each level; effects 21 and 22 list special effects, 0 for none. */
  leveleffect: { stageid: number; effectid: number; effectnumber: string }[];
  unlock?: { grailid: number[] };
}

/** `$graileffect`. */
export interface GrailEffectRow {
  id: number;
  name: string;
}

/** `$grailcost`: energy for reaching the level. */
export interface GrailCostRow {
  id: number;
  level: number;
  levelupcost: number;
}

/** `$grailbreakthroughcost`: the price of the n-th breakthrough. */
export interface GrailBreakRow {
  id: number;
  level: number;
  breakthroughcost: ItemCounts;
  goldcost: number;
  breakthrougheffect: { effectid: number; effectnumber: number }[];
}

/** `$grailpoint`: what gives energy. */
export interface GrailPointRow {
  id: number;
  grailtype: 1 | 2;
  itemcost: ItemCounts & { getgrailpoint: number[] };
}
