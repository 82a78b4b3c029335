/**
 * Routes of the pages in the activity window: rewards for spending and recharging, shops, wheels, rankings, gifts,
 * codes.
 */
import type { RewardObject } from '../../state/rows';
import { act, ask } from './call';
import type { ClaimableReward, RewardReply, TypedCount } from './records';

/** Texts at the top of every page. */
interface PageTexts {
  des: string;
  timeString: string;
}

type Rows<Row> = PageTexts & { activityData: Row[] };

interface NamedRow extends ClaimableReward {
  name: string;
  note?: string;
  number?: number;
}

export interface RechargeTier {
  state: number;
  reward: RewardObject & { id: number; name?: string; number?: number };
}

interface RankPage {
  beginTime: number;
  endTime: number;
  rewardTime?: string | number;
  des: string;
  rankData: { nickname: string; total: number }[];
  mineData: { num: number; rankNum: number };
  rewardsData: (RewardObject & { id: number; scope: [from: number, to: number] })[];
  extraRewardsData: (RewardObject & { id: number })[];
}

interface SpendingPage extends Rows<NamedRow> {
  total: number;
  receiveTimeString: string;
}

export const activityPages = {
  getconsumefoodactivity: ask('activity/getconsumefoodactivity', 'activityID').promise<SpendingPage>(),
  getconsumefoodrewards: act('activity/getconsumefoodrewards', 'id activityID', 'activityID id').promise<RewardReply>(),
  getconsumeyuanbaoactivity: ask('activity/getconsumeyuanbaoactivity', 'activityID').promise<SpendingPage>(),
  getconsumeyuanbaorewards: act(
    'activity/getconsumeyuanbaorewards',
    'id activityID',
    'activityID id',
  ).promise<RewardReply>(),
  getsevendaysactivity: ask('activity/getsevendaysactivity', 'activityID').promise<
    Rows<NamedRow & { yuanbao?: number }> & { total: number }
  >(),
  getsevendaysrewards: act('activity/getsevendaysrewards', 'id activityID', 'activityID id').callback<RewardReply>(),
  getsevendaysactivitysecond: ask('activity/getsevendaysactivitysecond').promise(),
  getsevendaysrewardssecond: ask('activity/getsevendaysrewardssecond', 'id').callback<RewardReply>(),

  getfirstPayRMBActivity: ask('activity/getfirstpayrmbactivity').promise<{ rewards: RechargeTier[] }>(),
  getfirstPayRMBRewards: act('activity/getfirstpayrmbrewards', 'id').promise<RewardReply>(),
  /** The id is negative when there is no such activity. */
  getPayRMBActivityId: ask('activity/getpayrmbactivityid').promise<{ activityID: number }>(),
  getPayRMBActivity: ask('activity/getpayrmbactivity', 'activityID').promise<{
    rewards: RechargeTier[];
    total: number;
    des: string;
    beginTime: number;
    endTime: number;
  }>(),
  getPayRMBRewards: act('activity/getpayrmbrewards', 'activityID id').callback<RewardReply>(),
  getPayRMBActivitySecond: ask('activity/getpayrmbactivitysecond').promise(),
  getPayRMBRewardsSecond: ask('activity/getpayrmbrewardssecond', 'id').callback<RewardReply>(),
  geteverydaydata: ask('activity/geteverydaydata', 'activityID').promise<
    Rows<{ state: number; data: RewardObject & { id: number; title: string } }>
  >(),
  geteverydayrewards: act('activity/geteverydayrewards', 'id activityID', 'activityID id').promise<RewardReply>(),
  getdanchongdata: ask('activity/getdanchongdata', 'activityID').promise<
    Rows<ClaimableReward & { note: string; useCount: number; countmax: number }>
  >(),
  getdanchongrewards: act('activity/getdanchongrewards', 'activityID id').callback<RewardReply>(),
  getTeHuiLiBao: ask('activity/gettehuilibao', 'activityID').callback<{
    timeString: string;
    acitvityData: (RewardObject & {
      title: string;
      note: string;
      image: string;
      RMB: number;
      productID: string;
      state: number;
    })[];
  }>(),
  getrmbshop: ask('rmbshop/getshopdata', 'activityID').promise<
    Rows<RewardObject & { title: string; RMB: number; productID: string; state: number }>
  >(),
  getGrowGiftData: ask('activity/getgrowgiftactivity').promise<{
    isBuy: boolean;
    price: number;
    productID: string;
    /** `number` is the required level. */
    rewardsData: (RewardObject & { id: number; number: number })[];
    rewardRecords: Record<string, boolean>;
  }>(),
  getGrowGiftRewardData: act('activity/getgrowgiftrewards', 'id').callback<RewardReply>(),

  getActivityShopData: ask('shopactivity/getshopdata', 'activityID').promise<{
    shopData: (TypedCount & {
      id: number;
      price: number;
      originalPrice: number;
      /** Shown unchanged. */
      discount: number | string;
      buyCount: number;
      maxCount: number;
    })[];
    beginTime: number;
    endTime: number;
  }>(),
  buyitemActivityShop: act('shopactivity/buyitem', 'activityID id').callback<RewardReply>(),
  getLuckyTurnTableActivityData: ask('activity/getluckyturntableactivitydata', 'activityID').promise<
    unknown,
    {
      rewardsData: RewardObject[];
      des: string;
      beginTime: number;
      endTime: number;
      maxCount: number;
      count: number;
    }
  >(),
  getLuckyTurnTableRewards: act('activity/getluckyturntablerewards', 'activityID count').promise<
    RewardReply & { productIDs: number[]; yuanBaoReward?: number }
  >(),
  getHolidayExchangeData: ask('activity/getsugarexchangedata', 'activityID').promise<
    {
      buyCount: number;
      /** Without a type, the price is an item. */
      data: RewardObject & {
        id: number;
        maxcount: number;
        price: { type?: 'item' | 'armor' | 'weapon' | 'soul'; id: number; count: number }[];
        yuanbao?: number;
      };
    }[],
    PageTexts
  >(),
  exchangHolidayExchangeReward: act(
    'activity/exchangerewards',
    'id activityID',
    'activityID id',
  ).promise<RewardReply>(),
  getDuanWuExchangeData: ask('activity/getsugarexchangedatasecond').promise(),
  getGroupBuyingData: ask('activity/getgrouppurchasedata').promise(),
  groupBuyingBuyCallBack: ask('activity/buygrouppurchaserewards', 'id').callback<RewardReply>(),
  groupBuyingRuturnYbCallBack: ask('activity/returngrouppurchaseyuanbao').callback(),
  getGiftCountActivityId: ask('activity/getgiftcountactivityid').promise(),
  getGiftCountActivity: ask('activity/getgiftcountactivity', 'activityID').promise<
    Rows<NamedRow & { level: number }> & { total: number; name: string }
  >(),
  getGiftCountRewards: act('activity/getgiftcountrewards', 'id activityID', 'activityID id').promise<RewardReply>(),

  getConsumeRankData: ask('activity/getrankconsumeyuanbaoactivity', 'activityID').promise<RankPage>(),
  getConsumeRankRewardData: ask('activity/getrankconsumeyuanbaorewards').callback<RewardReply>(),
  getLiangcaoConsumeRankData: ask('activity/getrankconsumefoodactivity', 'activityID').promise<RankPage>(),
  getRechargeRankData: ask('activity/getpayrmbrankactivity', 'activityID').promise<RankPage>(),

  getviprewardsdata: ask('activity/getviprewardsdata').promise<{
    vipRewardsData: {
      /** `yuanbao` is the price of the gift. */
      vipRewards: RewardObject & { id: number; viplevel: number; yuanbao: number };
      vipDes: { title: string; message: string }[];
      /** 0 not available yet, 1 for sale, 2 bought. */
      isBuy: 0 | 1 | 2;
    }[];
  }>(),
  buyviprewards: act('activity/buyviprewards', 'id').promise<RewardReply>(),
  duihuangiftcode: act('giftcode/duihuangiftcode', 'giftCode:text').promise<RewardReply>(),
  getvipactivitydata: ask('vipactivity/getvipactivitydata', 'activityID').promise<Rows<NamedRow>>(),
  getvipactivityrewards: act('vipactivity/getvipactivityrewards', 'activityID id').callback<RewardReply>(),
  getregisteractivitydata: ask('registeractivity/getregisteractivitydata', 'activityID').promise<Rows<NamedRow>>(),
  getregisteractivityrewards: act(
    'registeractivity/getregisteractivityrewards',
    'id activityID',
    'activityID id',
  ).callback<RewardReply>(),
};
