/** The drill: soldiers, camps, technologies, tasks, legion flags and the ladder. */
import type { Amp, Flag, IdCount, ItemCounts } from './shared';

/** `$solider`: the kinds of soldiers. */
export interface SoldierRow {
  id: number;
  /** Archers, infantry, cavalry, siege engines; 5 for those without technologies. */
  typeId: 1 | 2 | 3 | 4 | 5;
  typeIdname: string;
  name: string;
  quality: 1 | 2 | 3 | 4;
  /** Picture, as "ARC_1", "INF_1", "CAV_1", "APP_1", "SOL_1". */
  faceName: string;
  force: number;
  morale: number;
  organizing: number;
  /** A fraction. */
  discipline: number;
  /** Seconds of training for one. */
  timecost: number;
  itemcost: ItemCounts;
  healitemcost: ItemCounts;
  healtimecost: number;
  /** Row of `$soldierskill`. */
  seid: number;
}

/** `$soldierskill`. */
export interface SoldierSkillRow {
  id: number;
  name: string;
  iconIndex: number;
  description: string;
}

/** `$soldierbuilding`: a camp with its steady output and its chests. */
export interface CampRow {
  id: number;
  name: string;
  background: string;
  explain: string;
  Mainresourcesid: number;
  Secondaryresourcesid: number;
  /** Seconds. */
  Mainresourcestime: number;
  Secondaryresourcestime: number;
  Mainresourcesnumber: number;
  Mainresourcesnumberup: number;
  Mainresourcesnumberlimit: number;
  Mainresourcesnumberlimitup: number;
  Secondaryresourcesnumber: number;
  Secondaryresourcesnumberup: number;
  Secondaryresourcesnumberlimit: number;
  Secondaryresourcesnumberlimitup: number;
  /** Gold, food and military orders. */
  levelupcost: IdCount[];
}

/** `$tech01archer` to `$tech05interior`. */
export interface TechRow {
  id: number;
  name: string;
  explain: string;
  rank: number;
  pos: { x: number; y: number };
  techface: string;
  techbackground: string;
  techframe?: string;
  /** 1 is not drawn. */
  hidetype: Flag;
  /** Technologies that must be known before, under the key of the own tree. */
  ahead?: {
    techarcherid?: number[];
    techinfantryid?: number[];
    techcavalryid?: number[];
    techapparatusid?: number[];
    techinteriorid?: number[];
  };
  cost: IdCount[];
  costup: IdCount[];
}

/** `$mission03Soldier`: hunts of a day, a week, a month. */
export interface SoldierTaskRow {
  missionid: number;
  name: string;
  type: 1 | 2 | 3;
  limit: {
    solidertypeid: Amp;
    soliderquality: string;
    /** "1" least count and strength, "2" most count, "3" most strength, "4" count alone, "5" strength alone. */
    misstype: string;
    solidernumber: number;
    soliderstrength: number;
  };
  itemtask: IdCount[];
}

/** `$matchgift`: rewards of the season and of each day, by rank. */
export interface LadderGiftRow {
  id: number;
  gifttype: 1 | 2;
  range: [from: number, to: number];
  yuanbao?: number;
  gold?: number;
  food?: number;
  items: IdCount[];
  armors: IdCount[];
  weapons: IdCount[];
  flag: IdCount[];
  souls: IdCount[];
}

/** `$matchcost`. */
export interface LadderCostRow {
  id: number;
  yuanbaocost: number;
  goldcost: number;
  foodcost: number;
  itemscost: IdCount[];
}

/** `$matchitemcost`: the price of the day's next fight and next search for opponents. */
export interface LadderItemCostRow {
  id: number;
  buytime: number;
  buycost: { itemid: number; costnumber: number }[];
  refreshtime: number;
  refreshcost: { itemid: number; costnumber: number }[];
}

/** `$soldiersundry`: row 5 begins with the free fights of a day. */
export interface SundryRow {
  id: number;
  sundry: { value: number }[];
}

/** `$techquicken`: items that speed up research, training and healing, each by so many seconds. */
export interface QuickenRow {
  id: 1 | 2 | 3;
  itemcost: ItemCounts & { timequicken: number[] };
}

/** `$flag`. */
export interface FlagRow {
  id: number;
  name: string;
  imageid: string | number;
  description: string;
  getway: string;
  /** The quality, as a text. */
  effects: { qualityrange: string };
  /** Set by the screen that shows it. */
  quality?: number;
}

/** `$flageffect`. */
export interface FlagEffectRow {
  id: number;
  name: string;
  description: string;
}

/** `$flagbegin`: making flags starts with coins or with premium currency. */
export interface FlagStartRow {
  id: 1 | 2;
  name: string;
  coincost: number;
  goldingotcost: number;
  itemcost: { itemid: number; costnumber: number }[];
  Initialquality: 1 | 2 | 3 | 4 | 5 | 6;
  Initialflagnumber: number;
}
