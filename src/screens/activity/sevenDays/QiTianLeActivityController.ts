/** The activity of a player's first seven days: opens its window, and claims and buys what it offers. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { playClose } from '../../../app/sound/playChoice';
import { reportError } from '../../../engine/host/report';
import type { ReplyOf } from '../../../net/routes';
import type { OpeningRow } from '../../../net/routes/activities';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { HALF_PRICE } from '../../../state/rewardStates';
import { applyItems } from '../../rewards/replies/applyItems';
import { QiTianLeLayer } from './QiTianLeLayer';
import { QiTianLeMenu } from './QiTianLeMenu';
import { QiTianLeRedPoint } from './QiTianLeRedPoint';
import { QiTianLeRewardsDialog } from './QiTianLeRewardsDialog';

type Reply = ReplyOf<'activity/getkaifusevendaysactivity'>;

const NAME = '七天乐活动';
const PAGE = [20, NAME] as const;
const PAID_TASK = 2;

interface Told {
  event: string;
  text: string;
  button: string;
}

/** Words for a claim in the statistics. */
const claimRecord = (type: number, id: number): Told =>
  ({
    [HALF_PRICE]: { event: 'seven_day', text: '超值礼包 领取成功', button: '七天乐半价产品购买' },
    [PAID_TASK]: { event: 'seven_day', text: '付费活动 领取成功', button: '七天乐付费活动领取' },
  })[type] ?? { event: 'task_completed', text: `任务${id} 领取成功`, button: '七天乐任务奖励领取' };

export class QiTianLeActivityController {
  static readonly getInstance = perLogin(() => new QiTianLeActivityController());
  private readonly _dayMax = 7;
  private _qiTianLeMenu: QiTianLeMenu | null = null;
  private _qiTianLeLayer: QiTianLeLayer | null = null;
  private _qiTianRewardsDialog: QiTianLeRewardsDialog | null = null;
  private isClaiming = false;

  // ---------------------------------------------------------------- opening and closing

  show(): void {
    this.getQiTianLeData((reply) => {
      // When the seven days are over, their buttons leave the main menu.
      if (reply.state !== 0) return services.MainMenuController.getInstance().setQiTianLeState();
      this.init();
      const days = this.sortActivityData(reply.data);
      const { beginTime, endTime, localDateStamp } = reply;
      // The server goes on counting, but the window knows only seven days.
      const dayIndex = Math.min(reply.dayIndex, this._dayMax - 1);
      this._qiTianLeMenu!.setActivityData(days, dayIndex, beginTime, endTime, localDateStamp);
      this._qiTianLeLayer!.setActivityData(days, dayIndex);
      this._qiTianRewardsDialog!.setActivityData(days);
    });
    services.TADataManager.trackPage(1, ...PAGE);
  }

  getQiTianLeData(callback: (reply: Reply) => void): void {
    services.HttpManager.getQiTianLeActivityData().then(callback).catch(reportError);
  }

  init(): void {
    if (this._qiTianLeMenu) return;
    const menu = new QiTianLeMenu(
      () => this.close(),
      (index, isOpen) => this.clickMenu(index, isOpen),
    );
    this._qiTianLeMenu = showScreen(menu, () => this.close());
    const refreshDots = () => this.refreshRedPoint();
    this._qiTianLeLayer = new QiTianLeLayer(menu.getNode(), refreshDots, (...claim) =>
      this.getQiTianLeRewards(...claim),
    );
    this._qiTianRewardsDialog = new QiTianLeRewardsDialog(() => this.closeDialog(), menu.getNode());
  }

  /** Sorts the rows by their day. */
  sortActivityData(data: readonly OpeningRow[]): OpeningRow[][] {
    return Array.from({ length: this._dayMax }, (_, day) => data.filter(({ reward }) => reward.day === day));
  }

  clickMenu(index: number, isOpen: boolean): void {
    if (isOpen) this._qiTianLeLayer?.setDay(index);
    else this._qiTianRewardsDialog?.showRewards(index);
  }
  closeDialog(): void {
    this._qiTianLeMenu?.resetSelectedMenu();
  }

  close(): void {
    if (QiTianLeActivityController.getInstance.now() !== this) return;
    playClose();
    this._qiTianLeMenu?.destroy();
    this._qiTianLeMenu = this._qiTianLeLayer = this._qiTianRewardsDialog = null;
    QiTianLeActivityController.getInstance.forget();
    services.MainMenuController.getInstance().showQiTianLeRedPoint();
    services.TADataManager.trackPage(0, ...PAGE);
    services.TADataManager.trackButtonJump(`${NAME}关闭`, NAME, NAME);
  }

  isVisible(): boolean {
    return !!this._qiTianLeLayer?.isVisible();
  }

  refreshRedPoint(): void {
    this._qiTianLeLayer?.refreshRedPoint();
    this._qiTianLeMenu?.refreshBtnRedPoint();
  }

  // ---------------------------------------------------------------- claims

  getQiTianLeRewards(
    id: number,
    day: number,
    index: number,
    type: number,
    payType: number,
    receiveCallback: (isReceive: boolean) => void,
  ): void {
    if (this.isClaiming) return;
    this.isClaiming = true;
    const { HttpManager } = services;
    const isPack = type === HALF_PRICE;
    const request = isPack
      ? HttpManager.buyQiTianLeSaleItems(id, day, type, payType)
      : HttpManager.getQiTianLeReward(id, day, type);
    request
      .finally(() => {
        this.isClaiming = false;
      })
      .then((reply) => {
        if (reply.state !== 0) return toast(reply.data);
        QiTianLeRedPoint.getInstance().reduceRedPoint(day, index, () => this.refreshRedPoint());
        ObjectManager.$gameMap.finishTask(reply, isPack ? '七天乐半价产品购买' : '领取七天乐奖励');
        // The reply tells of spent money among the items.
        applyItems(reply.data.playerItems);
        // The window may have been closed while the server was away.
        if (this.isVisible()) receiveCallback(true);
        if (isPack) this.readAgain();
        services.MainMenuController.getInstance().setQiTianLeState();
        this.tell(id, day, type);
      })
      .catch(reportError);
  }

  /** Loads the tasks anew after a purchase: other tasks of the seven days count what it has cost. */
  private readAgain(): void {
    this.getQiTianLeData((reply) => {
      if (reply.state !== 0 || !this.isVisible()) return;
      const days = this.sortActivityData(reply.data);
      this._qiTianLeLayer!.renewActivityData(days);
      this._qiTianRewardsDialog!.setActivityData(days);
    });
  }

  private tell(id: number, day: number, type: number): void {
    const { event, text: reason, button } = claimRecord(type, id);
    const { TADataManager } = services;
    services.Command.eventTD('开服七天乐', `第${day}天`, reason);
    TADataManager.trackDeal(event, { dayNum: day, ...(event === 'task_completed' && { taskID: id }), reason });
    TADataManager.trackButtonJump(`${button}${day}`, NAME, NAME);
  }
}

declare module '../../../services' {
  interface Services {
    QiTianLeActivityController: typeof QiTianLeActivityController;
  }
}
services.QiTianLeActivityController = QiTianLeActivityController;
