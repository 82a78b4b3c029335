/** A wheel of fortune: it is turned once or ten times, for yuanbao or tickets, for coins, or for a certain item. */
import { services } from '../../../../services';
import { GameDataManager } from '../../../../state/GameDataManager';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageController } from '../PageController';
import { addPage } from '../pageTable';
import { type LuckyDraw, LuckyTableLayer } from './LuckyTableLayer';
import { type Count, type WheelKind, wheelPrice } from './prices';

/** Number that the statistics get for a draw without money. */
const NO_MONEY = 1000;

export class LuckyTableController extends PageController {
  private readonly layer: LuckyTableLayer;

  constructor(parent: UI_Task_Sign_ActivityUI, title: string, kind: WheelKind, activityID: number, type: string) {
    super(parent, title, activityID, type);
    this.layer = new LuckyTableLayer(parent, type, kind, (...draw) => this.getLuckyTurnTableRewards(...draw));
  }

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getLuckyTurnTableActivityData(this._activityID),
      (reply) => this.layer.setActivityData(reply),
    );
  }

  private getLuckyTurnTableRewards(kind: WheelKind, count: Count, isCostYuanbao = false): void {
    this.layer.setTimesButtonDisable(count, true);
    this.claim(
      () => services.HttpManager.getLuckyTurnTableRewards(this._activityID, count),
      (reply) => {
        this.report(kind, count, isCostYuanbao, reply);
        this.layer.starAnimation(reply, count);
      },
      () => this.layer.rest(),
    );
  }

  private report(kind: WheelKind, count: Count, isCostYuanbao: boolean, { data }: LuckyDraw): void {
    const { TADataManager } = services;
    const { gold, yuanbao } = GameDataManager.$playerInfo;
    const money = kind === 'gold' ? (['铜币', gold] as const) : isCostYuanbao ? (['元宝', yuanbao] as const) : null;
    const cost = money ? wheelPrice(kind, count, false).count : count * NO_MONEY;
    if (money) {
      const [itemName, beforeNum] = money;
      const behindNum = beforeNum - cost;
      const change = { changeType: '消耗', changeNum: cost, beforeNum, behindNum };
      TADataManager.trackDeal('coin_change', { itemName, ...change, reason: '转盘消耗' });
    }
    TADataManager.trackDeal('draw_hero', {
      activityType: this._activityName,
      activityCount: count,
      coinType: this._activityType,
      coinNum: cost,
      tableResult: data.taskInfo?.items,
    });
  }
}

for (const [type, kind] of [
  ['luckyTurnTableYuanbao', 'yuanbao'],
  ['luckyTurnTableGold', 'gold'],
  ['luckyTurnTableItem', 'item'],
] as const)
  addPage(type, (panel, title, { activityID }) => new LuckyTableController(panel, title, kind, activityID, type));
