/**
 * The pages of the activity window by the type of their activity. Each registers itself in its own folder:
 *
 *     addUsualPage('payRMB', TotalPayRewardsController);
 *
 * A type without a page has no entry in the menu. The days on which it runs stand in `world/offers/festivals/`, what the server
 * answers in `server/routes/activities/`, its banner in `world/art/activities/`.
 */
import type { ActivityEntry, ActivityType } from '../../../net/routes/activities';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { PageController } from './PageController';

/** What the window knows of a page: whose dot it has, and how it is shown. */
export interface ActivityPage {
  readonly _activityType: string;
  readonly _activityID: number;
  show(): void;
}

type MakePage = (panel: UI_Task_Sign_ActivityUI, title: string, activity: ActivityEntry) => ActivityPage;

/** Names of the pages; the menu shows those that the server gives. */
const titles: Record<ActivityType, string> = {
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

const pages = new Map<ActivityType, MakePage>();

export function addPage(type: ActivityType, make: MakePage): void {
  pages.set(type, make);
}

type UsualPage = new (...made: ConstructorParameters<typeof PageController>) => ActivityPage;

/** One that is made with no more than all pages are. */
export function addUsualPage(type: ActivityType, Page: UsualPage): void {
  addPage(type, (panel, title, { activityID }) => new Page(panel, title, activityID, type));
}

export function makePage(panel: UI_Task_Sign_ActivityUI, activity: ActivityEntry): ActivityPage | null {
  const make = pages.get(activity.type);
  return make ? make(panel, titles[activity.type], activity) : null;
}
