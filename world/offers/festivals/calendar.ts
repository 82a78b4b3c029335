/**
 * Calendar of the activities. It repeats after 14 days, which begin on a Monday, so that every activity runs once in
 * two weeks. New players see only the lasting activities at first, and the others some days later.
 */
import type { ActivityType } from '../../../src/net/routes/activities';

export interface Festival {
  type: ActivityType;
  /** Name in the menu. */
  name: string;
  /** First day within the fortnight, from 0 on, and the number of days. Without them, the activity never ends. */
  from?: number;
  days?: number;
  /** Days after its end on which rewards can still be claimed. They must lie within the fortnight. */
  claimDays?: number;
  /** True if new players see it from their first day on. */
  early?: boolean;
}

/** Activities in the order of the menu. The index is part of an activity's id, so new activities go to the end. */
export const festivals: readonly Festival[] = [
  { type: 'vipReward', name: 'VIP特权' },
  { type: 'yuekaActivity', name: '月卡' },
  { type: 'growGift', name: '成长礼包' },
  { type: 'sevenDays', name: '七曜活动', from: 0, days: 12, claimDays: 2 },
  { type: 'consumeYuanbaoActivity', name: '消耗元宝', from: 0, days: 5, claimDays: 2 },
  { type: 'consumeFoodActivity', name: '消耗粮草', from: 7, days: 5, claimDays: 2 },
  { type: 'luckyTurnTableYuanbao', name: '元宝转盘', from: 4, days: 3 },
  { type: 'luckyTurnTableGold', name: '铜钱转盘', from: 7, days: 4 },
  { type: 'luckyTurnTableItem', name: '兽魂转盘', from: 11, days: 3 },
  { type: 'favorRMB', name: '每日优惠', from: 0, days: 14 },
  // The page of the first recharge leads on to this activity.
  { type: 'payRMB', name: '累充奖励', from: 0, days: 13, claimDays: 1, early: true },
  { type: 'everyDayRMBRewards', name: '连充奖励', from: 6, days: 7, claimDays: 1 },
  { type: 'danchong', name: '单充返利', from: 3, days: 5, claimDays: 1 },
  { type: 'xiaoHaoRanking', name: '元宝消耗榜', from: 0, days: 5, claimDays: 2 },
  { type: 'consumeFoodRank', name: '粮草消耗榜', from: 7, days: 5, claimDays: 2 },
  { type: 'payRMBRank', name: '充值排行榜', from: 3, days: 5, claimDays: 2 },
  { type: 'zhekouShop', name: '折扣商店', from: 4, days: 3 },
  { type: 'shopActivity', name: '活动商店', from: 11, days: 3 },
  { type: 'holidayExchange', name: '假期兑换', from: 9, days: 5 },
  { type: 'giftCount', name: '抽奖活动', from: 7, days: 5, claimDays: 2 },
  { type: 'huiguiVipActivity', name: '老用户福利', from: 0, days: 4 },
  { type: 'huiguiDayActivity', name: '活跃活动', from: 0, days: 5, claimDays: 2 },
  { type: 'giftCode', name: '兑换码' },
  { type: 'tehuilibao', name: '特惠礼包' },
  { type: 'tehuilibao', name: '粮票' },
];

/**
 * Days after their arrival from which players see activities that come and go. Before that, enough other things are
 * new. All of these activities run longer than that, so that nobody misses one.
 */
export const quietDays = 2;
