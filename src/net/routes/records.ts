/** Records that requests and replies of several features have in common. */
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

/** An item with its new total, or with the number that was added. */
export interface ItemCount {
  itemID: number;
  count: number;
}

export interface TypedCount extends ItemCount {
  type: string;
}

/** New amounts of the player's money. Missing amounts and 0 change nothing. */
export interface Totals {
  gold?: number;
  food?: number;
  yuanbao?: number;
}

/** Changes by a reward. Without this record, no rewards are shown and no items are added. */
export interface ChangeRecord {
  id: string;
  mapid?: number;
  eventname?: string;
  /** What the player is rewarded for, where he hasn't just done it. The list of rewards shows it. */
  merit?: string;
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

/** Reply of every route that gives rewards. */
export interface RewardReply extends Totals {
  taskInfo?: ChangeRecord;
  /** New heroes are added only if all three lists are present. */
  addActors?: HeroRecord[];
  milkActors?: HeroRecord[];
  composeActors?: HeroRecord[];
  reduceSoulItems?: { actorID: number; count: number }[];
  changeActors?: HeroRecord[];
  addEquips?: EquipInstance[];
  addEquipPiece?: Fragments[];
  reduceEquipFragmentItems?: Fragments[];
  changeFlag?: DrillFlag[];
  /** New totals of the changed items. */
  playerItems?: TypedCount[];
}

export interface Fragments {
  itemtype: 'weapon' | 'armor';
  itemid: number | string;
  count: number;
}

/** A hero's result in a battle. The values after `mmp` exist only after a victory. */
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

/**
 * A piece for a hero's slot: from the bag by its number, or from a shop, with number 0, by the shop's tab and the id of
 * the goods.
 */
export interface FittingOrder {
  actorID: number;
  changeIndex: number;
  wearEquipID: number;
  labelIndex: number;
  id: number;
}

/** A training position and the hero who takes it. */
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

/** The last war or won formation battle of a player whose story has not continued since. */
export interface LastWar {
  /** 0 for a formation battle. */
  gkId: number;
  /** The client's own note about the position in its story. */
  from?: string;
  /** Slot of the saved campaign from which the war was started. */
  slot?: number;
  heroes?: readonly number[];
  /** `broken`: the page was closed during the war, which counts as a retreat. */
  end?: 'won' | 'lost' | 'broken';
  /** Food that the retreat has cost. */
  cost?: number;
}

/** Gains and losses of a battle or a sweep. All numbers are changes. */
export interface Settlement {
  addGold: number;
  addFood: number;
  reduceFood: number;
  vipEffect: { addExpRate: number; addGoldRate: number; reduceFoodRate: number; dropEquipItemRate: number };
  actorAddExpData: { actorID: number; addExp: number }[];
  addItems: ItemCount[];
  /** Shards of heroes, by hero id. */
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
  /** Remaining stamina for automatic walking. */
  autoBattleCount?: number;
  addFarms?: FarmServerRecord[];
  localDateStamp?: number;
  tiantiData?: GeneralRecord;
  /** The player's rank after a victory in the arena. */
  arenaRank?: number;
  /** Damage to the world boss. */
  bossHarm?: number;
  allData?: TypedCount[];
  gold?: number;
}

/** Another player in a list. */
export interface PlayerCard {
  nickname: string;
  lv: number;
  kelmoIconUrl: string;
  /** Address of a picture, or "". */
  userIcon: string;
}

export type { EnemySide };

/** Rewards with their state: 0 not reached, 1 can be claimed, 2 claimed. */
export interface ClaimableReward extends RewardObject {
  id: number;
  state: number;
}

/**
 * Values that any reply can contain, in `data` or next to it. `formatReceive` stores them before the caller gets the
 * reply.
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

/** Values that a reply always contains. */
export type Keeps<Member extends keyof Stored> = Pick<Stored, Member>;
/** Values that it can contain. */
export type MayKeep<Member extends keyof Stored> = Partial<Pick<Stored, Member>>;
