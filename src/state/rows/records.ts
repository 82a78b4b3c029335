/** Records of the server's replies that every area of play uses. */
import type { EquipRow } from './heroes';
import type { Amp, InstEffect, Store } from './shared';

/** `$playerInfo`. */
export interface PlayerRecord {
  uid: number;
  nickname: string;
  /** Milliseconds. */
  create_time: number;
  isGuest: boolean;
  /** Exists only where real names are checked. */
  isVerifyAccount?: boolean;
  gold: number;
  food: number;
  /** Premium currency and its points. */
  yuanbao: number;
  yuanbaojifen: number;
  wood: number;
  stone: number;
  stoneComposeEquip: number;
  vip_lv: number;
  vip_EXP: number;
  civilianPostId: number;
  militaryPostId: number;
  /** Combat power of all heroes, and the highest so far. */
  allCE: number;
  mostCE: number;
  /** Shards of heroes. */
  soulitems: { actorid: number; count: number }[];
  equipfragmentitems: { itemid: string; itemtype: 'weapon' | 'armor'; count: number }[];
  /** Progress against the generals of the maps. */
  tiantiData: { mapID: number; eventID: number; count: number; resetCount?: number; nextRefreshTime?: number }[];
  farmers: FarmServerRecord[];
  kelmoIconUrl: string;
  kelmoNickName: string;
  userIcon: number | string;
  kelmoOpenID: string;
  kelmoGameToken: string;
}

export interface FarmServerRecord {
  mapid: number;
  eventID: number;
  farmType: number;
  actorsid: number[];
  /** Milliseconds. */
  receivetime: number;
  addFarmTimeCount?: number;
  begintime?: number;
  actors?: HeroRecord[];
  /** True for a farm that was raided while the player was away; `message` names the raider. */
  beAttacked?: boolean;
  message?: string;
}

export interface HeroRecord {
  actorID: number;
  classID: number;
  lv: number;
  exp: number;
  hp: number;
  mp: number;
  qualityLV: number;
  gradeLV: number;
  plusAttribute: number[];
  plusAttributeStandard?: number[];
  plusAttributeGrade?: number[];
  fruitObj?: Record<string, { count: number }>;
  equips: (EquipInstance | null)[];
  /** The kind of farm it works on. */
  isFarmer: number;
  resetClassTimes: number;
  escrowSkillId: number;
  isHealthy?: boolean;
  actorSkin: { skinID: number }[];
  dressedSkin: number;
  dressedSkinType: 1 | 2;
  grailAddAttr?: { growAttr: number[]; fixAddAttr: number[]; baseAttrAdd: number[]; skillAdd: number[] };
}

/** One piece of equipment; the client joins it with a copy of its table row. */
export interface EquipInstance {
  selfID: number;
  itemID: number;
  type: 'weapon' | 'armor';
  /** 1 is not yet strengthened. */
  lv: number;
  /** Eight values, -1 for that of the table; or empty. */
  baseAttribute: number[];
  /** Place in the table of special effects. */
  specialEffectID: number;
  fixEffect: InstEffect[];
  randomEffects: InstEffect[];
  suitEffect?: 0 | 1;
}

/** A piece as the bag keeps it; its statistics lie under this very object. */
export interface BagEquipEntry extends Omit<EquipInstance, 'itemID' | 'type' | 'suitEffect'> {
  itemid: number;
  itemtype: EquipInstance['type'];
}

/** A piece as rules and screens see it: a copy of its table row with the piece's own values. */
export interface EquipStats extends EquipRow, Partial<Omit<EquipInstance, 'itemID' | 'type'>> {
  itemtype?: EquipInstance['type'];
}

export interface FormationRecord {
  /** 0 is the current one. */
  formationID: number;
  formationType: number;
  formationName: string;
  /** Three rows of three hero ids. */
  formation: number[][];
}

export interface EnemySide {
  heroformationtype: number;
  heroformation: number[][];
  enemies: HeroRecord[];
  civilianPostId: number;
  militaryPostId: number;
}

/** A bond that the player has opened. */
export interface BondRecord {
  actorID: number | string;
  seid: Amp | number;
}

export interface InvasionRoster {
  typeName: string;
  actors: { actorID: number; hp: number; mp: number }[];
  /** Six pairs of addition and rate, from attack to fortune. */
  attrChangeList: number[];
  attrChangeAll: number;
}

export interface HouseRecord {
  mapID: number;
  eventID: number;
  uid: number;
  houseOwnerName: string;
  lv: number;
  count: number;
  isSell: 0 | 1;
}

/** Affinity of two heroes. */
export interface MilkRecord {
  /** "5_1". */
  id1_id2: string;
  value: number;
}

export interface ServerEntry {
  serverId: number;
  serverName: string;
  /** Maintenance, new, full, not open yet; any other is busy. */
  serverStatus: number;
  isEnable: boolean;
  /** Ends with "/". */
  serverAddress: string;
  socketAddress: string;
  gameResourcePath: string;
  groupId: number;
  /** The highest stands first. */
  orderId: number;
  lastLoginTime?: number;
}

export interface ServerGroup {
  id: number;
  name: string;
  des: string;
  covUrl: string;
  /** 2 plays the tactics mode. */
  gameType: number;
  /** The lowest stands first. */
  orderId: number;
}

/** The save of the map mode, as the server keeps it. */
export interface SaveContents {
  switches: Store<unknown[]>;
  variables: Store<unknown[]>;
  /** Keys are map, event and letter, joined by commas. */
  selfSwitches: Store<Record<string, true>>;
  mapID: number;
  mapX: number;
  mapY: number;
}

/** One thing in a list of rewards, ready to be shown. */
export interface RewardEntry {
  itemID: number;
  type: string;
  count: number;
  image: string;
  name: string;
  headBGImage: string;
  quality: number;
  selfID?: number;
  fragmentImage?: string;
  flagData?: object;
}
