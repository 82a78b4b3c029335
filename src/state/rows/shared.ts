/** Types that the rows of many tables share. */

/** 1 for yes, 0 for no. */
export type Flag = 0 | 1;

/** Ids or values joined by "&", as in "12&15". Empty pieces and "0" are skipped. */
export type Amp = string;

/** A formula text, or a plain number, that the game's own evaluator works out. */
export type Expr = string | number;

/**
 * A list whose row n has the id n. Place 0 is empty, so a loop over the table meets a null; reading by an id that exists
 * gives its row.
 */
export interface Table<Row> extends Array<Row | null> {
  [id: number]: Row;
}

/** The eight statistics, in their fixed order. */
export interface Eight {
  hp: number;
  mp: number;
  atk: number;
  def: number;
  /** Magic attack. */
  ints: number;
  /** Magic defence. */
  intsdef: number;
  /** Speed. */
  burst: number;
  /** Luck. */
  fortune: number;
}

/** Growth of the eight statistics with each level. */
export interface Growth {
  hpup: number;
  mpup: number;
  atkup: number;
  defup: number;
  intsup: number;
  intsdefup: number;
  burstup: number;
  fortuneup: number;
}

/** One effect on its bearer; the code tells its kind. */
export interface Trait {
  code: number;
  /** Target of the effect: a statistic, a state, an element ... */
  dataId: number;
  value: number | string;
  /** Range in which the value of a piece of equipment is drawn. */
  valuemin?: number;
  valuemax?: number;
  /** The one hero for whom it counts; 0 or missing for everybody. */
  user?: number;
  /** Heroes that must stand on the own side: "12&15" all of them, "12|15" any. Marks the effect as a bond. */
  friend?: string;
  /** Heroes that must stand on the other side, written in the same way. */
  enemy?: string;
  /** Special effects that a bundle (code 9999) brings. */
  special_effe?: Amp;
}

/** A sound or piece of music; an empty name is silence. */
export interface Audio {
  name: string;
  /** 0 to 100. */
  volume: number;
  /** Speed in percent. */
  pitch: number;
  /** -100 left to 100 right. */
  pan: number;
  /** Seconds from the start at which it goes on. */
  pos?: number;
}

export interface IdCount {
  id: number;
  count: number;
}

/** Two lists of the same length: each item and how many of it. */
export interface ItemCounts {
  itemid: number[];
  count: number[];
}

/** Anything that gives goods. Every member is optional; lists keep their order and nothing is merged. */
export interface RewardObject {
  /** Premium currency. A plain `yuanbao` is a price or a total and never shown as a reward. */
  addyuanbao?: number;
  /** The "add" form wins over the plain one unless it is 0. */
  addGold?: number;
  gold?: number;
  addFood?: number;
  food?: number;
  weapons?: (IdCount & { selfID?: number })[];
  armors?: (IdCount & { selfID?: number })[];
  /** Fragments of equipment. */
  weaponpiece?: IdCount[];
  armorpiece?: IdCount[];
  items?: { id?: number; itemID?: number; count: number }[];
  addItems?: { itemID: number; count: number }[];
  /** Shards of heroes, by hero id. */
  souls?: IdCount[];
  /** Affinity between two heroes. */
  milks?: MilkGain[];
  /** Experience, by hero id. */
  exp?: IdCount[];
  flag?: (IdCount & { flagData?: object })[];
}

export interface MilkGain {
  a: number;
  b: number;
  delta: number;
}

/** A reward as data tables write it: counted lists and currencies. */
export interface Bundle {
  weapons?: IdCount[];
  armors?: IdCount[];
  souls?: IdCount[];
  items?: IdCount[];
  yuanbao?: number;
  food?: number;
  gold?: number;
}

/** One step of an action in battle: its word and, for some words, their arguments. */
export type Seq = [word: string, args?: unknown[]];

/** A saved object with the name of its class. */
export interface Store<Data> {
  '@': string;
  _data: Data;
}

/** An effect on one piece of equipment, with the values drawn for it. */
export interface InstEffect {
  seid: number;
  randomType?: number;
  traits: { code: number; dataId: number; value: number }[];
}
