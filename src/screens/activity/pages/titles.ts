/** Names of the activities on their own pages; the menu shows those that the server gives. */
import type { ActivityType } from '../../../net/routes/activities';

export const titles: Record<ActivityType, string> = {
  vipReward: 'VIP特权及礼包',
  favorRMB: '每日优惠',
  giftCode: '兑换码',
  growGift: '成长礼包',
  consumeYuanbaoActivity: '消耗元宝',
  consumeFoodActivity: '消耗粮草',
  payRMB: '累充奖励',
  everyDayRMBRewards: '连充奖励',
  luckyTurnTableYuanbao: '元宝转盘',
  luckyTurnTableGold: '铜钱转盘',
  luckyTurnTableItem: '兽魂转盘',
  sevenDays: '七曜活动',
  holidayExchange: '假期兑换',
  consumeFoodRank: '粮草消耗排行榜',
  xiaoHaoRanking: '元宝消耗排行榜',
  payRMBRank: '充值排行榜',
  zhekouShop: '折扣商店',
  danchong: '单充返利',
  yuekaActivity: '月卡',
  shopActivity: '活动商店',
  huiguiVipActivity: '老用户福利',
  huiguiDayActivity: '活跃活动',
  tehuilibao: '特惠礼包',
  giftCount: '抽奖活动',
};
