/** Records that requests and replies of several features share. */
import type {
  EnemySide,
  EquipInstance,
  FarmServerRecord,
  HeroRecord,
  IdCount,
  MilkGain,
  MilkRecord,
  PlayerRecord,
  RewardObject,
} from '../../state/rows';
import type { Carnival, ServerCarnival } from './activities';
import type {
  CampState,
  DefenceRecord,
  DrillFlag,
  DrillTask,
  FlagMaking,
  HospitalPlace,
  LadderEntry,
  Legion,
  SoldierState,
  SoldierStates,
  TaskPlace,
  TechBonus,
  TechState,
} from './drill';
import type { WeaponState } from './heroes';
import type { PassState } from './pass';

/** An item with its new total, or with the number that came. */
export interface ItemCount {
  itemID: number;
  count: number;
}

export interface TypedCount extends ItemCount {
  type: string;
}

/** New totals of the player's money. A total that is left out, or 0, changes nothing. */
export interface Totals {
  gold?: number;
  food?: number;
  yuanbao?: number;
}

/** Changes that a reward has made. Without this record nothing is listed and no item is counted. */
export interface ChangeRecord {
  id: string;
  mapid?: number;
  eventname?: string;
  gold?: number;
  food?: number;
  items: IdCount[];
  armors: IdCount[];
  weapons: IdCount[];
  milks: MilkGain[];
  souls?: IdCount[];
  armorpiece?: IdCount[];
  weaponpiece?: IdCount[];
  exp?: IdCount[];
  flag?: IdCount[];
  addyuanbao?: number;
  addGold?: number;
  addFood?: number;
  addItems?: ItemCount[];
}

/** The answer of every route that gives goods. */
export interface RewardReply extends Totals {
  taskInfo?: ChangeRecord;
  /** New heroes join only where all three lists stand. */
  addActors?: HeroRecord[];
  milkActors?: HeroRecord[];
  composeActors?: HeroRecord[];
  reduceSoulItems?: { actorID: number; count: number }[];
  changeActors?: HeroRecord[];
  addEquips?: EquipInstance[];
  addEquipPiece?: Fragments[];
  reduceEquipFragmentItems?: Fragments[];
  changeFlag?: DrillFlag[];
  /** New totals of the things that have changed. */
  playerItems?: TypedCount[];
}

export interface Fragments {
  itemtype: 'weapon' | 'armor';
  itemid: number | string;
  count: number;
}

/** Gains of a hero in a battle; the values after `mmp` come only after a victory. */
export interface HeroResult {
  actorID: number;
  lv: number;
  exp: number;
  hp: number;
  mhp: number;
  mp: number;
  mmp: number;
  addedExp?: number;
  addExp?: number;
  classID?: number;
  atk?: number;
  def?: number;
  ints?: number;
  intsdef?: number;
  burst?: number;
  fortune?: number;
  otherDemage?: number;
  isOverWeening?: boolean;
  isSaintAttack?: boolean;
  isMentalDefense?: number;
  addedExpRate?: number;
}

/** A piece for one place of a hero: from the bag by its number, or with 0 a ware by the shop's label and its id. */
export interface FittingOrder {
  actorID: number;
  changeIndex: number;
  wearEquipID: number;
  labelIndex: number;
  id: number;
}

/** A place for training and the hero who takes it. */
export interface SlotClaim {
  mapID: number;
  eventID: number;
  actorID: number;
}

export interface StageAsked {
  missionId: number;
  stageId: number;
  /** 1 for the main story, 2 for a side story. */
  type: 1 | 2;
}

/** Progress against a famous general. */
export type GeneralRecord = PlayerRecord['tiantiData'][number];

/** The last war of a player whose story has not gone on from there. */
export interface LastWar {
  gkId: number;
  /** The client's own note of where its story stands. */
  from?: string;
  /** Place of the kept campaign from which the war was begun. */
  slot?: number;
  heroes?: readonly number[];
  /** `broken`: the page was lost during the war, which counts as a retreat. */
  end?: 'won' | 'lost' | 'broken';
  /** Food that the retreat has cost. */
  cost?: number;
}

/** Gains and losses of a battle or a sweep. All amounts are changes. */
export interface Settlement {
  addGold: number;
  addFood: number;
  reduceFood: number;
  vipEffect: { addExpRate: number; addGoldRate: number; reduceFoodRate: number; dropEquipItemRate: number };
  actorAddExpData: { actorID: number; addExp: number }[];
  addItems: ItemCount[];
  /** Shards; each entry's id is that of the hero. */
  addSoulItems: ItemCount[];
  addEquipSuitItems: EquipInstance[];
  addEquipFragmentItems?: { type: 'weapon' | 'armor'; itemID: number }[];
  composeActors: HeroRecord[];
  composeEquips?: EquipInstance[];
  reduceSoulItems: ItemCount[];
  reduceEquipFragmentItems?: Fragments[];
  equipfragmentitems?: PlayerRecord['equipfragmentitems'];
  milkData: MilkRecord[];
  actors: HeroRecord[];
  /** Strength left for walking by itself. */
  autoBattleCount?: number;
  addFarms?: FarmServerRecord[];
  localDateStamp?: number;
  tiantiData?: GeneralRecord;
  /** The place in the arena after a victory there. */
  arenaRank?: number;
  /** Harm that a battle has done to the world boss. */
  bossHarm?: number;
  allData?: TypedCount[];
  gold?: number;
}

/** Another player, as lists show him. */
export interface PlayerCard {
  nickname: string;
  lv: number;
  kelmoIconUrl: string;
  /** Address of a picture, or "". */
  userIcon: string;
}

export type { EnemySide };

/** A row of rewards with its state: 0 not reached, 1 ready to claim, 2 claimed. */
export interface RewardRow extends RewardObject {
  id: number;
  state: number;
}

/**
 * Values that any reply may carry in `data` or beside it: the reply filter stores it before the caller sees the reply.
 */
export interface Stored {
  campData: CampState[];
  playinfo: PlayerRecord;
  food: number;
  gold: number;
  yuanbao: number;
  smeltNum: number;
  redUpNum: number;
  attrAdd: TechBonus[];
  techData: TechState[];
  unlockSolider: unknown[];
  canLevelUPSolider: { canLevelUpArray: number[] }[];
  grailData: WeaponState[];
  rankData: LadderEntry[];
  rankMe: LadderEntry;
  newRankData: LadderEntry;
  legionChangeData: Partial<Legion>[];
  legionChangeDataNew: Partial<Legion>[];
  soliderChangeData: SoldierState | SoldierState[];
  attackChangeFlag: Partial<DrillFlag>[];
  attackDeleteFlag: { selfID: number }[];
  medicalPositionData: HospitalPlace[];
  medicalSoliderData: SoldierState[];
  recordData: DefenceRecord[];
  warlordData: Partial<PassState>;
  carnivalData: Partial<Carnival>;
  carnivalDataServer: Partial<ServerCarnival>;
  soliderStateData: SoldierStates[];
  soliderTraningData: SoldierState[];
  soliderTraningDataAll: SoldierState[];
  taskPositionData: TaskPlace[][];
  unlockPos: number[][];
  positionDataNew: TaskPlace;
  soliderDataNew: SoldierState | SoldierState[];
  missionData: DrillTask[];
  soliderFlagState: Partial<FlagMaking>;
  flagState: Partial<FlagMaking>;
  soliderFlag: DrillFlag[];
  newFlagArr: DrillFlag[];
  soliderLegionData: Legion[];
}

/** Members that a route's reply is there for. */
export type Keeps<Member extends keyof Stored> = Pick<Stored, Member>;
/** Members that it may also carry. */
export type MayKeep<Member extends keyof Stored> = Partial<Pick<Stored, Member>>;
