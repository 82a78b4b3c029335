/**
 * When each activity runs. The realms live by a fortnight that begins on a Monday: within two weeks every activity comes
 * round once, and a player who has just arrived finds those that always run, and a few days later the others.
 */
import type { ActivityType } from '../../../src/net/routes/activities';

export interface Festival {
  type: ActivityType;
  /** What the menu shows. */
  name: string;
  /** First day of the fortnight, from 0, and how many days it lasts; without them it never ends. */
  from?: number;
  days?: number;
  /** Days after its end, still within the fortnight, on which rewards can be claimed. */
  claimDays?: number;
  /** Also for players who have just arrived. */
  early?: boolean;
}

/** In the order of the menu. The number of a row is part of the activity's id: new ones go to the end. */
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
  // The reward for a first recharge leads on to it.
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
 * Days after his arrival from which a player sees what comes and goes; before, there is enough that is new. Whatever comes
 * and goes lasts longer than that, so that nobody misses it.
 */
export const quietDays = 2;
