/**
 * The rewards that wait in the activities, as the server last told it. All dots of the activity window and both badges
 * of the main menu follow it, so no page has to be asked.
 */
import { toast } from '../../../app/popups/toast';
import type { RedPoint } from '../../../net/routes/activities';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { perLogin } from '../../../state/login';

interface DotData {
  /** One entry for each reward that can be claimed; only their number counts. */
  rewards?: unknown[];
  show?: boolean;
}

/** Types whose dot goes when the page opens. The server is told so. */
const SEEN_WHEN_OPENED = [
  'danchong',
  'payRMB',
  'consumeYuanbaoActivity',
  'consumeFoodActivity',
  'xiaoHaoRanking',
  'consumeFoodRank',
  'shopActivity',
  'zhekouShop',
  'luckyTurnTableYuanbao',
  'luckyTurnTableItem',
  'luckyTurnTableGold',
  'tehuilibao',
  'giftCount',
];
const GIFTS = 'tehuilibao';
const DAILY = 'dailyActivity_-1';
const SIGN = 'sign_-1';

const typeOf = (key: string) => key.slice(0, key.indexOf('_'));
const isOpen = () => Functions.getConfigValue('redpointkaiqi');

export class ActivityRedPoint {
  static readonly getInstance = perLogin(() => new ActivityRedPoint());
  private readonly _activityRedPoint = new Map<string, DotData>();
  /** Types whose dot counts their rewards; all others only have a dot or none. */
  private readonly _arrayActivity = ['sevenDays', 'growGift', 'dailyActivity', 'everyDayRMBRewards', 'yuekaActivity'];

  setData({ type, activityID = -1, data }: RedPoint): void {
    if (isOpen()) this._activityRedPoint.set(`${type}_${activityID}`, (data ?? {}) as DotData);
  }

  getRedPoint(type: string, activityID: number): boolean {
    return this.isLit(`${type}_${activityID}`);
  }

  /** Takes one reward off the count, or the whole dot away. Calls back when no dot is left. */
  clearRedPoint(type: string, activityID: number, callback?: () => void): void {
    if (!isOpen()) return;
    const key = `${type}_${activityID}`;
    if (this._arrayActivity.includes(type)) this._activityRedPoint.get(key)?.rewards?.pop();
    else this._activityRedPoint.set(key, { show: false });
    if (!this.isLit(key)) callback?.();
  }

  /** Takes the dot away after the player's look. The server has to know first, or it would send the dot again. */
  clickAndCancelRedPoint(activityID: number, type: string, callback?: () => void): void {
    if (!SEEN_WHEN_OPENED.includes(type)) return;
    services.HttpManager.removeredpoint(activityID, (reply) => {
      if (reply.state === 0) this.clearRedPoint(type, activityID, callback);
      else toast(reply.data);
    });
  }

  // ---------------------------------------------------------------- tabs and badges

  getActivityRedPoint(): boolean {
    return this.litKeys.some((key) => key !== DAILY && key !== SIGN);
  }
  getEveryDayRedPoint(): boolean {
    return this.isLit(DAILY);
  }
  getSignRedPoint(): boolean {
    return this.isLit(SIGN);
  }
  getLibaoButtonRedPoint(): boolean {
    return this.getLibaoRedPointCount() > 0;
  }
  getRedPointCount(): number {
    return this.litKeys.length - this.getLibaoRedPointCount();
  }
  getLibaoRedPointCount(): number {
    return this.litKeys.filter((key) => typeOf(key) === GIFTS).length;
  }

  private get litKeys(): string[] {
    return [...this._activityRedPoint.keys()].filter((key) => this.isLit(key));
  }

  private isLit(key: string): boolean {
    const { rewards, show } = this._activityRedPoint.get(key) ?? {};
    return this._arrayActivity.includes(typeOf(key)) ? !!rewards?.length : !!show;
  }
}

declare module '../../../services' {
  interface Services {
    ActivityRedPoint: typeof ActivityRedPoint;
  }
}
services.ActivityRedPoint = ActivityRedPoint;
