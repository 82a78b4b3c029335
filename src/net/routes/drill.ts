/**
 * Routes of the drill: technologies, soldiers, tasks, flags, legions, the ladder, the hospital and the camps. All
 * replies go over the message bus.
 */
import { act, ask } from './call';
import type { ItemCount, Keeps, MayKeep } from './records';

export interface CampState {
  campID: number;
  level: number;
  /** Id of the hero who manages the camp, 0 for none. */
  actorsid: number;
  /** Main and secondary output of the camp. */
  campAdd: [number, number];
  campItem: [number, number];
  campItemMax: [number, number];
  /** Seconds until each store is full. */
  remindTime: [number, number];
}

export interface TechState {
  techTypeID: 1 | 2 | 3 | 4 | 5;
  /** The technology that is being researched, and the remaining seconds, negative if there is none. */
  techID: number;
  remindTime: number;
  amountTime: number;
  techState: { id: number; level: number; levelMax: number }[];
}

/** Sums of a tree's bonuses. The fifth tree determines limits for legions and the hospital. */
export interface TechBonus {
  techID: 1 | 2 | 3 | 4 | 5;
  [bonus: string]: number;
}

export interface ArmBonus {
  forceup: number;
  moraleup: number;
  organizingup: number;
}

export interface SoldierStates {
  interiorAddState: {
    trainlimit: number;
    traintimereduce?: number;
    traintimeaccelerated?: number;
    traincosrperred?: number;
  };
  techArcherAdd?: ArmBonus;
  techInfantryAdd?: ArmBonus;
  techCavalryAdd?: ArmBonus;
  techApparatusAdd?: ArmBonus;
}

export interface SoldierState {
  soliderID: number;
  soliderTypeID: 1 | 2 | 3 | 4 | 5;
  quality: number;
  soliderNum: number;
  trainingNum: number;
  isTraning: boolean;
  /** Remaining seconds. */
  remindTime: number;
  amountTime: number;
  soliderMax: number;
  soliderFightMax: number;
  soliderFightNum: number;
  soliderInHurt: number;
  soliderInHospital: number;
  soliderFightExtraNum?: number;
  soliderTaskNum?: number;
}

/** A task that is offered. */
export interface TaskPlace {
  taskTypeID: 1 | 2 | 3;
  positionID: number;
  taskID: number;
  isWaitting: boolean;
  /** Remaining seconds. */
  RemindTime: number;
  needTime: number;
}

/** A task that has been started. */
export interface DrillTask {
  taskID: number;
  taskIndex: number;
  soliderID: number[];
  soliderNumber: number[];
  remindtime: number;
  isOver: boolean;
}

export interface DrillFlag {
  selfID: number;
  flagID: number;
  quality: number;
  /** Duration of the flag: 1 unlimited, 2 a number of fights, 3 a period of time. */
  flagType: 1 | 2 | 3;
  remindFightTimes?: number;
  remindTimes?: number;
  randomeffect: { id: number; traits: { code: number; value: number; soldiertype: number }[] }[];
  isUsed: boolean;
}

export interface FlagMaking {
  /** Seconds until the flag is finished; 0 if none is being made. */
  flagMakeTimes: number;
  flagItem: (Partial<DrillFlag> & { flagID: number; flagquality: number })[];
  flagLevel: number;
  /** Chance of each quality in percent. */
  flagAllPer: number[];
  flagNewPer: number;
  flagBreakPer: number;
  flagItemNeed: number;
  flagItemNumNew: { quality: number; itemNum: number }[];
}

export interface Legion {
  legionID: number;
  legionName: string;
  /** Id of the leading hero, 0 for none. */
  actorID: number;
  flagID: number | null;
  soliderID: number[];
  soliderNumber: number[];
  isDefense: boolean;
  strengthNum: number;
}

interface SeenLegion {
  actorData: { actorID: number };
  soliderData: { soliderID: number[]; soliderNumber: number[] };
}

export interface LadderEntry {
  rankNum: number;
  strengthAll: number;
  nickname: string;
  userIcon: string;
  /** The player's own legions by id; those of others with the details that are visible to him. */
  defenseLegion: ({ legionID: number } | SeenLegion | null)[];
}

export interface Challenges {
  enemyData: LadderEntry[];
  /** Remaining fights for today. */
  freeCount: number;
  /** Number of fights bought today. */
  buyCount: number;
  buyRefreshCount: number;
}

export interface LadderFight extends Challenges {
  fightWIn: boolean;
  hurtNum: number;
  deathNum: number;
  enemyRankData: LadderEntry;
  /** One entry for each position at which a side has a legion. */
  fightData: {
    isWin: boolean;
    fightrecord: {
      attackAttrFight: { maxHp: number; hpNow: number };
      defenseAttrFight: { maxHp: number; hpNow: number };
    }[];
  }[];
}

export interface HospitalPlace {
  positionID: number;
  treatNow: boolean;
  soliderID: number;
  soliderNum: number;
  RemindTime: number;
  isOver: boolean;
}

interface Side {
  nickname: string;
  userIcon: string;
  legionList: (SeenLegion | null)[];
}

export interface DefenceRecord {
  isWin: boolean;
  attackData: Side;
  defenseData: Side;
}

type Changed = { changeItems: ItemCount[] };
type MayChange = Partial<Changed>;
type Hospital = Keeps<'medicalPositionData' | 'medicalSoliderData'> & MayKeep<'soliderChangeData'>;
type LegionChange = Keeps<'soliderLegionData'> & MayKeep<'soliderFlag' | 'soliderDataNew'>;

export const drill = {
  getTechData: ask('tech/getTechData').bus<
    Keeps<'techData' | 'canLevelUPSolider' | 'attrAdd'> & MayKeep<'rankMe'>,
    Keeps<'soliderStateData' | 'soliderLegionData'>
  >(),
  techLevelUp: act('tech/techLevelUp', 'techTypeID techID').bus<
    { itemData: ItemCount[] } & Keeps<'techData'> & MayKeep<'gold' | 'food'>
  >(),
  techSpeedUp: act('tech/techSpeedUp', 'techTypeID techID itemID count').bus<Keeps<'techData'>, Changed>(),

  getSoliderTrainingData: ask('solider/getSoliderTrainingData').bus<
    unknown,
    Keeps<'soliderStateData' | 'soliderTraningData'>
  >(),
  soliderTraining: act('solider/soliderTraining', 'soliderID solidernumber').bus<
    unknown,
    MayChange & MayKeep<'soliderDataNew' | 'gold' | 'food'>
  >(),
  soliderAdd: act('solider/soliderAdd', 'soliderID').bus<unknown, Keeps<'soliderDataNew'>>(),
  soliderTrainingSpeedUp: act('solider/soliderTrainingSpeedUp', 'soliderID itemID count').bus<
    SoldierState[],
    Changed
  >(),

  getSoliderTaskData: ask('solider/getSoliderTaskData').bus<
    unknown,
    Keeps<'taskPositionData' | 'unlockPos' | 'missionData'>
  >(),
  newSoliderTaskStart: act('solider/newSoliderTaskStart', 'taskTypeID positionID soliderID:ids soliderNum:ids').bus<
    unknown,
    Keeps<'positionDataNew' | 'missionData' | 'soliderDataNew'>
  >(),
  completeSoliderTask: act('solider/completeSoliderTask', 'taskIndex').bus<
    unknown,
    { items: ItemCount[] } & Keeps<'missionData' | 'soliderDataNew'>
  >(),

  getFlagState: ask('solider/getFlagState').bus<unknown, Keeps<'flagState' | 'soliderFlag'>>(),
  startFlagMake: act('solider/startFlagMake', 'flagType').bus<
    unknown,
    MayChange & Keeps<'flagState'> & MayKeep<'gold' | 'yuanbao'>
  >(),
  continueFlagMake: act('solider/continueFlagMake', 'ignoreList:ids').bus<unknown, Changed & Keeps<'flagState'>>(),
  finishFlagMake: act('solider/finishFlagMake').bus<unknown, Changed & Keeps<'flagState' | 'newFlagArr'>>(),

  getLegion: ask('solider/getLegion').bus<unknown, Keeps<'soliderLegionData'>>(),
  createLegion: act('solider/createLegion', 'actorID flagID? soliderID:ids soliderNum:ids legionName:text').bus<
    MayKeep<'rankMe'>,
    LegionChange
  >(),
  updateLegion: act('solider/updateLegion', 'actorID flagID? soliderID:ids soliderNum:ids legionID').bus<
    MayKeep<'rankMe'>,
    LegionChange
  >(),

  soliderFightReport: act('soliderFight/soliderFightReport').bus<Changed>(),
  RankMe: ask('soliderFight/RankMe').bus<MayKeep<'rankMe'>>(),
  soliderRank: ask('soliderFight/soliderRank').bus<Keeps<'rankData'> & MayKeep<'rankMe'>>(),
  getPVPEnemyDetail: ask('soliderFight/getPVPEnemyDetail').bus<Challenges, unknown, { state: 4; data: Challenges }>(),
  buyPVPFightTimes: act('soliderFight/buyPVPFightTimes').bus<Challenges & Changed>(),
  buyPVPRefreshTimes: act('soliderFight/buyPVPRefreshTimes', 'positionID').bus<Challenges & Changed>(),
  checkDefenseData: ask('soliderFight/checkDefenseData').bus<Keeps<'legionChangeData' | 'rankMe'>>(),
  setDefenseLegion: act('soliderFight/setDefenseLegion', 'LegionIDList:ids').bus<
    Keeps<'legionChangeData'> & MayKeep<'rankMe'>
  >(),
  soliderFightFun: act('soliderFight/soliderFightFun', 'rankNum LegionIDList:ids').bus<
    LadderFight &
      Keeps<'newRankData' | 'legionChangeData' | 'soliderChangeData' | 'medicalSoliderData'> &
      MayKeep<'attackChangeFlag' | 'attackDeleteFlag'>
  >(),
  getSoliderPVPRecords: ask('soliderFight/getSoliderPVPRecords').bus<Keeps<'recordData'> & MayKeep<'rankMe'>>(),
  getSoliderPVPRewards: ask('soliderFight/getSoliderPVPRewards').bus(),
  refreshPVPEnemyDetail: ask('soliderFight/refreshPVPEnemyDetail').bus(),

  getSoliderMedicalData: ask('soliderFight/getSoliderMedicalData').bus<
    Hospital,
    unknown,
    { state: 1; data: Hospital }
  >(),
  dealSoliderMedical: act('soliderFight/dealSoliderMedical', 'soliderID soliderNum positionID').bus<
    Changed & Hospital
  >(),
  giveUpSoliderMedical: act('soliderFight/giveUpSoliderMedical', 'soliderID soliderNum').bus<Hospital>(),
  completeSoliderMedical: act('soliderFight/completeSoliderMedical', 'positionID').bus<Hospital>(),
  soliderMedicalSpeedUp: act('soliderFight/soliderMedicalSpeedUp', 'positionID itemID count').bus<Changed & Hospital>(),

  campOpen: ask('camp/campOpen').bus<Keeps<'campData'>>(),
  getUserCamp: ask('camp/getUserCamp').bus(),
  receiveCamp: act('camp/receiveCamp', 'campID itemID').bus<
    { itemData: (ItemCount & { addNum: number })[] } & Keeps<'campData'>
  >(),
  campLevelUp: act('camp/campLevelUp', 'campID').bus<
    { items: ItemCount[] } & Keeps<'campData'> & MayKeep<'gold' | 'food'>
  >(),
  protectCamp: act('camp/protectCamp', 'campID actorID').bus<Keeps<'campData'>>(),
};
