/** Types that the rows of several tables use. */

/** 1 for yes, 0 for no. */
export type Flag = 0 | 1;

/** Ids or values joined by "&", as in "12&15". Empty parts and "0" are ignored. */
export type Amp = string;

/** A formula as a text, or a number. */
export type Expr = string | number;

/**
 * A list in which the row with id n has index n. Index 0 is empty, so loops meet a null. Access by an existing id
 * returns its row.
 */
export interface Table<Row> extends Array<Row | null> {
  [id: number]: Row;
}

/** The eight attributes, in their fixed order. */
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

/** Growth of the eight attributes per level. */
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

/** One effect on a battler. `code` is its type, as in `BattlerCodes`. */
export interface Trait {
  code: number;
  /** What the effect applies to: an attribute, a state, an element ... */
  dataId: number;
  value: number | string;
  /** Limits of the value when a piece of equipment gets it. */
  valuemin?: number;
  valuemax?: number;
  /** Id of the only hero for whom the effect counts; 0 or missing for all. */
  user?: number;
  /** Heroes that must be on the same side: "12&15" all of them, "12|15" one of them. Such an effect is a bond. */
  friend?: string;
  /** Heroes that must be on the other side, in the same format. */
  enemy?: string;
  /** Special effects in a bundle (code 9999). */
  special_effe?: Amp;
}

/** A sound or a piece of music. An empty name means silence. */
export interface Audio {
  name: string;
  /** 0 to 100. */
  volume: number;
  /** Speed in percent. */
  pitch: number;
  /** -100 left to 100 right. */
  pan: number;
  /** Start position in seconds. */
  pos?: number;
}

export interface IdCount {
  id: number;
  count: number;
}

/** Two lists of the same length: ids of items, and their numbers. */
export interface ItemCounts {
  itemid: number[];
  count: number[];
}

/** A reward. Lists keep their order, and equal entries are not combined. */
export interface RewardObject {
  /** Premium currency. `yuanbao` without "add" is a price or a total, and not shown as a reward. */
  addyuanbao?: number;
  /** `addGold` and `addFood` take precedence over `gold` and `food`, unless they are 0. */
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
  /** Affection between two heroes. */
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

/** A reward in a data table. */
export interface Bundle {
  weapons?: IdCount[];
  armors?: IdCount[];
  souls?: IdCount[];
  items?: IdCount[];
  yuanbao?: number;
  food?: number;
  gold?: number;
}

/** A step of an action in battle: a command and its arguments. */
export type Seq = [word: string, args?: unknown[]];

/** A saved object, with the name of its class under "@". */
export interface Store<Data> {
  '@': string;
  _data: Data;
}

/** An effect of a piece of equipment, with its random values. */
export interface InstEffect {
  seid: number;
  randomType?: number;
  traits: { code: number; dataId: number; value: number }[];
}
