/**
 * Draws a wheel, and turns its pointer to what the server has drawn. The reward is handed over when it comes to rest.
 */
import { onMoneyChange } from '../../../../app/bus/hearPurse';
import { Common } from '../../../../app/util/Common';
import { ease, theme, tween } from '../../../../engine/index';
import { setMoney } from '../../../../net/bookPurse';
import type { ReplyOf } from '../../../../net/routes';
import { Functions } from '../../../../state/Functions';
import { GameDataManager } from '../../../../state/GameDataManager';
import { itemIds } from '../../../../state/ids';
import { sameLogin } from '../../../../state/login';
import { ObjectManager } from '../../../../state/ObjectManager';
import type { RewardObject } from '../../../../state/rows';
import { openDetails } from '../../../../things/openDetails';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import { activity_cell_zhuanpanUI } from './activity_cell_zhuanpanUI';
import { balanceOf, type Count, tickets, type WheelKind, wheelPrice } from './prices';

type Page = Extract<ReplyOf<'activity/getluckyturntableactivitydata'>, { state: 0 }>;
export type LuckyDraw = Extract<ReplyOf<'activity/getluckyturntablerewards'>, { state: 0 }>;

const BACKGROUNDS: Record<WheelKind, string> = { yuanbao: 'yuanbaobg', gold: 'goldbg', item: 'shouHunbg' };
const COUNTS: readonly Count[] = [1, 10];
const CELLS = 12;
const WHOLE_TURNS = 4;
const SPIN = 3000;

const text = (index: number, usual: string) => Functions.getMultilingualString(20, index, usual);

export class LuckyTableLayer extends PageLayer {
  private _activityData: Page | null = null;
  private _detailView: activity_cell_zhuanpanUI | null = null;
  /** True from a press until the pointer rests, also while another page is shown. */
  private _isWaiting = false;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly kind: WheelKind,
    private readonly draw: (kind: WheelKind, count: Count, isCostYuanbao: boolean) => void,
  ) {
    super(node, activityType);
  }

  setActivityData(reply: Page): void {
    this._activityData = reply;
    this._detailView = this.showView(new activity_cell_zhuanpanUI(), 'page');
    this.getRewardsUI(reply.rewardsData);
    this.updateDetailView(this.kind);
    onMoneyChange(this._detailView, () => this.updateDetailView(this.kind));
    for (const count of COUNTS) this.setTimesButtonDisable(count, this._isWaiting);
  }

  /** Fills the cells; each shows the first thing of its reward. */
  private getRewardsUI(rewards: readonly RewardObject[]): void {
    this._detailView?.cells.forEach((cell, index) => {
      const [prize] = Functions.getRewardItems(rewards[index]);
      if (!prize) return;
      cell.show(prize, Common.getNumberFourByWan(prize.count));
      cell.onClick(null, () => openDetails(prize));
    });
  }

  private updateDetailView(kind: WheelKind): void {
    const { _detailView: ui, _activityData: page } = this;
    if (!ui || !page) return;
    const { des, beginTime, endTime, maxCount, count } = page;
    ui.image_yuanBaoZhuanPan_bg.skin = `image/NewUI_Activity_GQ_PList.Dir/${BACKGROUNDS[kind]}.png`;
    ui.Text_time_ybzp.text = text(1, '活动时间:') + Common.getActivityTimeStr(beginTime, endTime);
    ui.Text_playCount.text = maxCount ? text(2, '剩余次数:') + (maxCount - count) : '';
    ui.Text_illustration.text = des;
    ui.Text_illustration.visible = ui.Text_jiangquan_ybzp.visible = kind === 'yuanbao';
    ui.Text_yb_ybzp.show(balanceOf(kind));
    ui.Text_jiangquan_ybzp.show(tickets());
    for (const [times, button, line] of [
      [1, ui.Button_turnOne, ui.Text_spend_turnOne],
      [10, ui.Button_turnTen, ui.Text_spend_turnTen],
    ] as const) {
      const price = wheelPrice(kind, times);
      line.show(price);
      // The number is red when the player has too little, which nobody could read on the red button.
      if (times === 10) line.Text_price.color = theme.color.paper;
      button.onClick(null, () => this.clickPlay(times, kind === 'yuanbao' && price.itemID === itemIds.yuanbao));
    }
  }

  private clickPlay(count: Count, isCostYuanbao: boolean): void {
    if (this._isWaiting) return;
    this._isWaiting = true;
    this.draw(this.kind, count, isCostYuanbao);
  }

  setTimesButtonDisable(count: Count, disabled: boolean): void {
    const { _detailView: ui } = this;
    if (ui) (count === 1 ? ui.Button_turnOne : ui.Button_turnTen).disabled = disabled;
  }

  /** Makes the wheel ready for the next draw. */
  rest(): void {
    this._isWaiting = false;
    for (const count of COUNTS) this.setTimesButtonDisable(count, false);
  }

  /** Books the price at once and turns the pointer. The prize is shown when the pointer rests. */
  starAnimation(reply: LuckyDraw, count: Count): void {
    const { productIDs, yuanBaoReward, taskInfo, yuanbao, gold, playerItems = [] } = reply.data;
    for (const prize of taskInfo?.items ?? [])
      if (yuanBaoReward && Number(prize.id) === itemIds.wheelChest) prize.count = yuanBaoReward;
    setMoney({ yuanbao, gold });
    for (const { itemID, count: total } of playerItems) ObjectManager.$gameParty.resetOneItem(itemID, total);
    if (this._activityData) this._activityData.count += count;
    this.lightCells([]);
    // The pointer itself ends with the window, but the reward must come even then. So the angle is counted here.
    const turn = { degrees: 0 };
    const isSame = sameLogin();
    const goal = WHOLE_TURNS * 360 + this.getAngleValue(productIDs[0] ?? 1);
    tween(turn, { degrees: goal }, SPIN, ease.quintOut, {
      onUpdate: () => {
        if (this._detailView) this._detailView.image_zhiZhen.rotation = turn.degrees;
      },
      onDone: () => {
        // After a log-out there is nothing to do: the next log-in loads what was won.
        if (!isSame()) return;
        this.lightCells(productIDs);
        this.rest();
        this.stopAnimation(reply);
      },
    });
    this.updateDetailView(this.kind);
  }

  private stopAnimation(reply: LuckyDraw): void {
    // The reply's totals are as old as the turn, and the player may have bought something else meanwhile.
    const { gold, food, yuanbao } = GameDataManager.$playerInfo;
    Object.assign(reply.data, { gold, food, yuanbao });
    const party = ObjectManager.$gameParty;
    const chests = party.GetItemNumberById(itemIds.wheelChest);
    ObjectManager.$gameMap.finishTask(reply, '转盘');
    // The yuanbao of a chest are in the purse already: the list of rewards shows the chest, but the bag doesn't get it.
    if (reply.data.yuanBaoReward) party.resetOneItem(itemIds.wheelChest, chests);
  }

  private getAngleValue(cell: number): number {
    return (360 / CELLS) * (cell - 1);
  }

  /** Lights the cells of all draws, since the pointer tells only the first. */
  private lightCells(drawn: readonly number[]): void {
    this._detailView?.cells.forEach((cell, index) => {
      cell.light.visible = drawn.includes(index + 1);
    });
  }
}
