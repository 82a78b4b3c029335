/** Records in replies of the server that many parts of the game use. */
import type { EquipRow } from './heroes';
import type { Amp, InstEffect, Store } from './shared';

/** Data of `$playerInfo`. */
export interface PlayerRecord {
  uid: number;
  nickname: string;
  /** Milliseconds. */
  create_time: number;
  isGuest: boolean;
  /** Exists only where players must verify their real names. */
  isVerifyAccount?: boolean;
  gold: number;
  food: number;
  /** Premium currency, and points earned by spending it. */
  yuanbao: number;
  yuanbaojifen: number;
  wood: number;
  stone: number;
  stoneComposeEquip: number;
  vip_lv: number;
  vip_EXP: number;
  civilianPostId: number;
  militaryPostId: number;
  /** Combat power of all heroes, and its highest value so far. */
  allCE: number;
  mostCE: number;
  /** Shards of heroes. */
  soulitems: { actorid: number; count: number }[];
  equipfragmentitems: { itemid: string; itemtype: 'weapon' | 'armor'; count: number }[];
  /** Progress against the generals on the maps. */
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
  /** True for a farm that was lost to a raid while the player was away. `message` names the attacker. */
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
  /** Type of the farm on which the hero works. */
  isFarmer: number;
  resetClassTimes: number;
  escrowSkillId: number;
  isHealthy?: boolean;
  actorSkin: { skinID: number }[];
  dressedSkin: number;
  dressedSkinType: 1 | 2;
  grailAddAttr?: { growAttr: number[]; fixAddAttr: number[]; baseAttrAdd: number[]; skillAdd: number[] };
}

/** A piece of equipment. The client adds a copy of its table row. */
export interface EquipInstance {
  selfID: number;
  itemID: number;
  type: 'weapon' | 'armor';
  /** 1 for a piece that was never strengthened. */
  lv: number;
  /** The eight attributes, -1 for the value of the table. Can be empty. */
  baseAttribute: number[];
  /** Index in the table of special effects. */
  specialEffectID: number;
  fixEffect: InstEffect[];
  randomEffects: InstEffect[];
  suitEffect?: 0 | 1;
}

/** A piece of equipment in the bag. `EquipStats` are cached by this object. */
export interface BagEquipEntry extends Omit<EquipInstance, 'itemID' | 'type' | 'suitEffect'> {
  itemid: number;
  itemtype: EquipInstance['type'];
}

/** A piece of equipment for rules and screens: a copy of its table row, changed by the piece's own values. */
export interface EquipStats extends EquipRow, Partial<Omit<EquipInstance, 'itemID' | 'type'>> {
  itemtype?: EquipInstance['type'];
}

export interface FormationRecord {
  /** 0 for the current formation. */
  formationID: number;
  formationType: number;
  formationName: string;
  /** Hero ids in three rows of three. */
  formation: number[][];
}

export interface EnemySide {
  heroformationtype: number;
  heroformation: number[][];
  enemies: HeroRecord[];
  civilianPostId: number;
  militaryPostId: number;
}

/** A bond that the player has unlocked. */
export interface BondRecord {
  actorID: number | string;
  seid: Amp | number;
}

export interface InvasionRoster {
  typeName: string;
  actors: { actorID: number; hp: number; mp: number }[];
  /** Six pairs of an addition and a rate, from attack to fortune. */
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

/** Affection between two heroes. */
export interface MilkRecord {
  /** Ids of both heroes, such as "5_1". */
  id1_id2: string;
  value: number;
}

export interface ServerEntry {
  serverId: number;
  serverName: string;
  /** 0 maintenance, 1 new, 2 full, 3 not open yet; any other value busy. */
  serverStatus: number;
  isEnable: boolean;
  /** Ends with "/". */
  serverAddress: string;
  socketAddress: string;
  gameResourcePath: string;
  groupId: number;
  /** Servers are listed with the highest value first. */
  orderId: number;
  lastLoginTime?: number;
}

export interface ServerGroup {
  id: number;
  name: string;
  des: string;
  covUrl: string;
  /** 2 for tactics mode. */
  gameType: number;
  /** Groups are listed with the lowest value first. */
  orderId: number;
}

/** The save of the map mode on the server. */
export interface SaveContents {
  switches: Store<unknown[]>;
  variables: Store<unknown[]>;
  /** Keys consist of map id, event id and letter, joined by commas. */
  selfSwitches: Store<Record<string, true>>;
  mapID: number;
  mapX: number;
  mapY: number;
}

/** An entry in a list of rewards, ready to be shown. */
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
