/** Routes for farms and mines on the maps, the manor, wild trees, and the training of heroes. */
import type { FarmServerRecord, HeroRecord, RewardObject } from '../../state/rows';
import { act, ask } from './call';
import type { ItemCount, RewardReply, Totals, TypedCount } from './records';

export interface ManorSpot {
  mapID: number;
  eventID: number;
  createTime: number;
  exp: number;
  level: number;
  /** 0 for an empty field, else the type of the tree; 120 for a mine cart. */
  type: number;
  treeLevel: number;
  saveActorFormation?: number[][];
  saveFormationType?: number;
}

export interface PublicMine {
  /** Id of the player who holds the mine; 0 for none. */
  uid: number;
  nickname: string;
  /** Time in milliseconds. */
  beginTime: number;
  localDateStamp: number;
  enemies: { actorID: number }[];
  defendCount?: number;
  /** Remaining attempts, and the price of another one. */
  publicFarmCount: number;
  price: number;
  captureMaxCount?: number;
  capturePublicFarmCount?: number;
}

export interface FarmYield {
  farmType: number;
  mapid: number;
  eventID: number;
  formationType?: number;
  farmlandYieldValue: number;
  actors: (number | { actorID: number })[];
  addFarmTimeCount: number;
}

export interface WildTree {
  treeID: number;
  activityID: number;
  mapID: number;
  x: number;
  y: number;
  treeData: { name: string; characterName: string; characterPosition: number; treetype: number };
  /** The player who holds the field. */
  playerData1?: { uid: number; nickname: string; heroformation: number[][]; actorsData?: { actorID: number }[] };
  playerData2?: unknown;
  /** `battleTime` is in milliseconds, `getTime` in seconds. */
  battleTime?: number;
  getTime?: number;
  beAttacked?: boolean;
}

export interface TrainingSlot {
  mapID: number;
  eventID: number;
  actorID: number;
  /** Time in milliseconds. */
  beginTime: number;
}

/** Training time used today, in milliseconds. */
export type TrainingState = { exerciseState: { time: number; state: boolean } };

type GarrisonedFarm = FarmServerRecord & { begintime: number };
type SpotChange = Totals & { farmlandData: ManorSpot; itemData?: { itemID: number }[] };

export const farms = {
  addFarm: ask('game/addfarm', 'mapid actorsid:ids').callback(),
  receivefood: ask('farmland/receivefarmland', 'mapid eventID').data<
    RewardObject & {
      gold: number;
      food: number;
      addItems: ItemCount[];
      actorFindItems: (ItemCount & { actorID: number })[];
    }
  >(),
  getpublicfarmdetail: ask('game/getpublicfarmdetail', 'mapID eventID').callback<PublicMine>(),
  buypublicfarmcount: act('shop/buypublicfarmcount').callback<{
    yuanbao: number;
    publicFarmCount: number;
    consumeItemData?: ItemCount;
  }>(),
  addfarmtime: act('game/addfarmtime', 'mapID eventID').callback<{
    yuanbao: number;
    farmeData: FarmServerRecord;
    localDateStamp: number;
    itemData?: ItemCount;
  }>(),
  getallpublicfarmdetail: ask('game/getallpublicfarmdetail', 'mapID eventIDs:ids').callback<
    { obj: { eventID: number; nickname: string } }[]
  >(),
  /** Without arguments, the reply contains all farms of the player. */
  farmlandyield: ask('farmland/farmlandyield', 'mapid? eventID?').callback<FarmYield[]>(),

  getUserManorData: ask('farmland/getuserhomefarmland', 'mapID? eventID?').own<{ farmlandData: ManorSpot[] }>(),
  reclaimManor: act('farmland/openfarmland', 'mapID eventID').promise<SpotChange>(),
  manorPlant: act('farmland/planttrees', 'mapID eventID itemID').promise<SpotChange>(),
  farmFertilizer: act('farmland/useitems', 'mapID eventID count').promise<SpotChange>(),
  destorytrees: act('farmland/destorytrees', 'mapID eventID').promise<SpotChange>(),
  manorGarrison: act('farmland/protectfarmland', 'mapID eventID actorIDArray:ids actorformation').promise<{
    farmland: GarrisonedFarm;
  }>(),
  setformationtype: act(
    'farmland/setformationtype',
    'mapID eventID actorFormation:grid formationType',
  ).callback<ManorSpot>(),
  protectallfarmland: act('farmland/protectallfarmland').callback<{ plantFarmlandArray: GarrisonedFarm[] }>(),
  revoveryoumiao: act('farmland/revoveryoumiao', 'itemID count').callback<RewardReply>(),
  getzhuangyuandetail: ask('zhuangyuan/getzhuangyuandetail').callback<{ level: number }>(),
  zhuangyuanlevelup: act('zhuangyuan/zhuangyuanlevelup').callback<Totals & { playerItems: TypedCount[] }>(),
  hasManorVisit: ask('zhuangyuan/canVisitZhuangyuan').callback<boolean>(),
  manorVisitFinish: ask('zhuangyuan/visitZhuangyuan').callback(),

  gettreedata: ask('treeactivity/gettreedata', 'activityID treeID').callback<{ treeData: WildTree }>(),
  dominatetree: act('treeactivity/dominatetree', 'activityID treeID formation:grid formationType').callback(),
  gettreeactivityrewards: ask('treeactivity/gettreeactivityrewards').callback<
    Omit<RewardObject, 'addItems'> & { addItems: (ItemCount & { treeData: WildTree })[] }
  >(),

  getunlockpositiondata: ask('exercise/getunlockpositiondata').callback<
    TrainingState & { positionData: TrainingSlot[] }
  >(),
  startexercisenew: act('exercise/startexercisenew', 'data:slots').callback<
    TrainingState & { exerciseData: TrainingSlot[] }
  >(),
  stopexercisenew: ask('exercise/stopexercisenew').callback<TrainingState & { actorsData: HeroRecord[] }>(),
  actorexercise: act('exercise/actorexercise', 'mapID eventID actorID').callback<{
    actorsData: HeroRecord[];
    execiseData: TrainingSlot;
  }>(),
  startTrain: ask('exercise/startexercise', 'mapID eventID type actorID').callback(),
  queryTrain: ask('exercise/getexercisedata', 'mapID eventID').callback(),
  stopTrain: ask('exercise/stopexercise', 'mapID eventID').callback(),
  unlockposition: act('exercise/unlockposition', 'mapID eventID').callback<Totals>(),
  /** Returns how often the leader has taught today. */
  getchuandaodata: ask('exercise/getchuandaodata').callback<{ useCount: number }>(),
  chuandao: act('exercise/chuandao', 'actorIDs:ids').callback<{ useCount: number; actorsData: HeroRecord[] }>(),
};
