/** Tables of the drill: soldiers, camps, technologies, tasks, flags of legions, and the ladder. */
import type { Amp, Flag, IdCount, ItemCounts } from './shared';

/** Rows of `$solider`: types of soldiers. */
export interface SoldierRow {
  id: number;
  /** 1 archers, 2 infantry, 3 cavalry, 4 siege engines, 5 soldiers without technologies. */
  typeId: 1 | 2 | 3 | 4 | 5;
  typeIdname: string;
  name: string;
  quality: 1 | 2 | 3 | 4;
  /** Name of the picture: "ARC_1", "INF_1", "CAV_1", "APP_1", "SOL_1" and so on. */
  faceName: string;
  force: number;
  morale: number;
  organizing: number;
  /** A fraction. */
  discipline: number;
  /** Seconds for training one soldier. */
  timecost: number;
  itemcost: ItemCounts;
  healitemcost: ItemCounts;
  healtimecost: number;
  /** Id of the row in `$soldierskill`. */
  seid: number;
}

/** Rows of `$soldierskill`. */
export interface SoldierSkillRow {
  id: number;
  name: string;
  iconIndex: number;
  description: string;
}

/** Rows of `$soldierbuilding`: a camp, with its regular output and its chests. */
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
  /** Cost in gold, food and military orders. */
  levelupcost: IdCount[];
}

/** Rows of `$tech01archer` to `$tech05interior`. */
export interface TechRow {
  id: number;
  name: string;
  explain: string;
  rank: number;
  pos: { x: number; y: number };
  techface: string;
  techbackground: string;
  techframe?: string;
  /** 1 for a technology that is not shown. */
  hidetype: Flag;
  /** Technologies that are required, under the key of the same tree. */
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

/** Rows of `$mission03Soldier`: tasks for a day, a week or a month. */
export interface SoldierTaskRow {
  missionid: number;
  name: string;
  type: 1 | 2 | 3;
  limit: {
    solidertypeid: Amp;
    soliderquality: string;
    /**
     * What is limited: "1" minimum number and strength, "2" maximum number, "3" maximum strength, "4" only the number,
     * "5" only the strength.
     */
    misstype: string;
    solidernumber: number;
    soliderstrength: number;
  };
  itemtask: IdCount[];
}

/** Rows of `$matchgift`: rewards of a season and of a day, by rank. */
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

/** Rows of `$matchcost`. */
export interface LadderCostRow {
  id: number;
  yuanbaocost: number;
  goldcost: number;
  foodcost: number;
  itemscost: IdCount[];
}

/** Rows of `$matchitemcost`: prices of the day's next fight and next search for opponents. */
export interface LadderItemCostRow {
  id: number;
  buytime: number;
  buycost: { itemid: number; costnumber: number }[];
  refreshtime: number;
  refreshcost: { itemid: number; costnumber: number }[];
}

/** Rows of `$soldiersundry`. The first value of row 5 is the number of free fights per day. */
export interface SundryRow {
  id: number;
  sundry: { value: number }[];
}

/** Rows of `$techquicken`: items that shorten research, training or healing, with the seconds for each item. */
export interface QuickenRow {
  id: 1 | 2 | 3;
  itemcost: ItemCounts & { timequicken: number[] };
}

/** Rows of `$flag`. */
export interface FlagRow {
  id: number;
  name: string;
  imageid: string | number;
  description: string;
  getway: string;
  /** `qualityrange` is the quality, as a text. */
  effects: { qualityrange: string };
  /** Set by the screen that shows the flag. */
  quality?: number;
}

/** Rows of `$flageffect`. */
export interface FlagEffectRow {
  id: number;
  name: string;
  description: string;
}

/** Rows of `$flagbegin`: making a flag is started with coins or with premium currency. */
export interface FlagStartRow {
  id: 1 | 2;
  name: string;
  coincost: number;
  goldingotcost: number;
  itemcost: { itemid: number; costnumber: number }[];
  Initialquality: 1 | 2 | 3 | 4 | 5 | 6;
  Initialflagnumber: number;
}
