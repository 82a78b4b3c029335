/**
 * Routes of the activity window, daily tasks, sign-in, the first seven days, the carnival, referrals, errands and
 * missions.
 */
import type { DailyBox, DailyTask, RewardObject, SignInReward, StoryTask } from '../../state/rows';
import { act, ask } from './call';
import type { ClaimableReward, ItemCount, Keeps, RewardReply } from './records';

/** Types of activities. Each has its own page. */
export type ActivityType =
  | 'vipReward'
  | 'favorRMB'
  | 'giftCode'
  | 'growGift'
  | 'consumeYuanbaoActivity'
  | 'consumeFoodActivity'
  | 'payRMB'
  | 'everyDayRMBRewards'
  | 'luckyTurnTableYuanbao'
  | 'luckyTurnTableGold'
  | 'luckyTurnTableItem'
  | 'sevenDays'
  | 'holidayExchange'
  | 'consumeFoodRank'
  | 'xiaoHaoRanking'
  | 'payRMBRank'
  | 'zhekouShop'
  | 'danchong'
  | 'yuekaActivity'
  | 'shopActivity'
  | 'huiguiVipActivity'
  | 'huiguiDayActivity'
  | 'tehuilibao'
  | 'giftCount';

export type ActivityGroup = 'luckyTurnTableState' | 'RMBState' | 'RankState';
/** Activities that share an entry in the menu. Each active one has a tab. */
export const activityGroups: Readonly<Record<ActivityGroup, readonly ActivityType[]>> = {
  luckyTurnTableState: ['luckyTurnTableYuanbao', 'luckyTurnTableGold', 'luckyTurnTableItem'],
  RMBState: ['payRMB', 'everyDayRMBRewards', 'danchong', 'favorRMB'],
  RankState: ['payRMBRank', 'xiaoHaoRanking', 'consumeFoodRank'],
};

export interface ActivityEntry {
  type: ActivityType;
  name: string;
  activityID: number;
  isOver: boolean;
}

/** A red dot. The content of `data` depends on `type`. */
export interface RedPoint {
  type: string;
  activityID?: number;
  data: unknown;
}

export interface OpeningRow {
  state: number;
  value: number;
  reward: RewardObject & {
    id: number;
    /** Day from 0 to 6. */
    day: number;
    index: number;
    /** 15 for the main gift, 2 for a reward that has to be paid. */
    type: number;
    indexname: string;
    name: string;
    note: string;
    number: number;
    number2?: number;
    number2item?: number;
    recommend: { id: number; type: string }[];
  };
}

export interface Carnival {
  carnivalNum: number;
  stageList: number[];
  stageListAll: number[];
  beginTime: number;
  endTime: number;
}

export interface ServerCarnival {
  carnivalNum: number;
  voteList: { ticketNum: number }[][];
  itemList: { items: { id: number }[] }[];
  rewardBeginTime: number;
  rewardEndTime: number;
}

export interface Errand {
  /** Number of the errand, from 1. */
  currentIndex: number;
  maxCount: number;
  isOver: boolean;
  data: {
    itemID: number;
    type: 'item' | 'armor' | 'weapon';
    count: number;
    mapData: { id: number; eventName: string; mapName: string };
  }[];
}

export interface CircleMission {
  currentIndex: number;
  maxCount: number;
  data: {
    /** 0 a letter, 1 a rescue, 2 a delivery. */
    missionType: 0 | 1 | 2;
    taskInfo: RewardObject & { title1: string; title2: string; title3: string };
    mapData: { mapId: number; mapName: string; eventName: string; coordinates: string };
    itemID?: number;
    type?: 'item' | 'armor' | 'weapon';
    count?: number;
  }[];
}

type MissionDone = RewardReply & {
  newCircleMission: CircleMission | null;
  dropItem?: ItemCount;
  dropEquips?: number[];
};

export const activities = {
  allactivitystate: ask('activity/allactivitystate').promise<ActivityEntry[]>(),
  allactivitystateNew:
    ask('activity/allactivitystatenew').promise<Record<'normalState' | ActivityGroup, ActivityEntry[]>>(),
  /** With an empty list, all types are returned. */
  getredpointdata: ask('activity/getredpointdata', 'types:texts').callback<{ redPointData: RedPoint[] }>(),
  removeredpoint: ask('activity/removeredpoint', 'activityID').callback(),

  getdailyactivitydata: ask('activity/getdailyactivitydata').promise<{
    dailyValue: number;
    dailyData: (DailyTask & { currentCount: number; state: number })[];
    dailyBoxArray: (DailyBox & { state: number })[];
  }>(),
  receivedailyactivit: act('activity/receivedailyactivity', 'id').promise<RewardReply>(),
  receivedailyactivitybox: act('activity/receivedailyactivitybox', 'id').promise<RewardReply>(),
  getsigndata: ask('activity/getsigndata').promise<{
    dayIndex: number;
    signInIndex: number;
    price: number;
    rewardsData: (SignInReward & { signOn: boolean })[];
  }>(),
  signon: act('activity/signon', 'isBuy:bool').callback<RewardReply & { consumeItemData?: ItemCount }>(),

  getQiTianLeActivityData: ask('activity/getkaifusevendaysactivity').promise<
    OpeningRow[],
    { dayIndex: number; beginTime: number; endTime: number; localDateStamp: number }
  >(),
  getQiTianLeReward: act('activity/getkaifusevendaysrewards', 'id day type').promise<RewardReply>(),
  /** `payType` is 0 for yuanbao, 1 for an item. */
  buyQiTianLeSaleItems: act('activity/buykaifusevendaysrewards', 'id day type payType').promise<RewardReply>(),

  getcarnivalactivity: ask('activity/getcarnivalactivity').bus<Keeps<'carnivalData' | 'carnivalDataServer'>>(),
  getCarnivalRewards: act('activity/getCarnivalRewards', 'rewardType positionID').bus<
    RewardReply & Keeps<'carnivalData'>
  >(),
  voteCarnival: act('activity/voteCarnival', 'groupIndex groupID voteNum').bus<
    { changeItems: ItemCount[] } & Keeps<'carnivalData' | 'carnivalDataServer'>
  >(),

  getCpsState: ask('cpsacivity/playerstate').callback<{ uid: number; rewards: RewardObject[] }>(),
  expensionGiftCode: act('cpsacivity/sendcpscode', 'code:text').promise<RewardReply>(),
  getCpsCode: ask('cpsacivity/getcpscode').callback<{ count: number; code: string; serverName: string }>(),
  getOldPlayerRewardsData: ask('cpsacivity/getactivitydata', 'type').callback<{
    rewards: (ClaimableReward & { type: number; note: string; receiveCount: number; count: number })[];
  }>(),
  getcpsactivityrewards: act('cpsacivity/getcpsactivityrewards', 'id type').callback<RewardReply>(),

  getcircleactivitydata: ask('activity/getcircleactibitydata', 'isFirst:bool').promise<Errand | null>(),
  completecircleactivity: ask('activity/completecircleactibity', 'mapID eventID').callback<{
    addFood: number;
    addItems: ItemCount[];
    dropEquips: number[];
    dropItem: ItemCount;
    runCircleData: Errand;
  }>(),
  cancelCircleactivity: ask('activity/cancelcircleactibity').promise(),
  getCircleMission: ask('activity/getCircleMission', 'isFirst:bool').callback<CircleMission | null>(),
  completeCircleMission: ask('activity/completeCircleMission', 'mapID').callback<MissionDone>(),
  clearCircleMission: ask('activity/clearCircleMission', 'mapID').callback<MissionDone>(),
  canGetCircleMission: ask('activity/canGetCircleMission').callback<boolean>(),
  getResetState: ask('activity/getactivityresetstate', 'resetID').callback<boolean>(),
  setResetState: ask('activity/resetactivity', 'resetID').callback(),
  getCurrentActivityInfo: ask('activity/getcurrenttask', 'platformType=platformName').data<{
    task?: { taskID: string; title: string; message: string; time: string };
  }>(),

  getstorytasklist: ask('storytask/getstorytasklist', 'stage:stages').callback<StoryTask[]>(),
  getstorytasklistold: ask('storytask/getstorytasklistold', 'stage:stages').callback(),
};
