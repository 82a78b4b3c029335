/** The main screen of the carnival. Its points stay as they were at its opening, but votes and claims show at once. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { DateUtil } from '../../app/util/DateUtil';
import { LanguageManager } from '../../app/util/LanguageManager';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { CarnivalCfg, type CarnivalItemCfg } from './CarnivalCfg';
import { CarnivalDataManage } from './CarnivalDataManage';
import {
  CARNIVAL_PACKAGE,
  type CarnivalUI,
  LOCKED,
  OPEN,
  type OwnStep,
  PLAIN,
  type SharedStep,
  TAKEN,
} from './CarnivalUI';
import { openItemInfo } from './openItemInfo';

const { MESSAGE_ACTIVITY_GETCARNIVALREWARDS: CLAIM, MESSAGE_ACTIVITY_VOTECARNIVAL: VOTE } = NetMessageConst;
const [OWN, OF_ALL] = [1, 2];

const text = (key: string, parameters?: readonly unknown[]) =>
  LanguageManager.getlocal(`CarnivalView${key}`, parameters);

export class CarnivalView extends BaseView {
  private ui!: CarnivalUI;
  private ownPoints = 0;
  private realmPoints = 0;
  private isClaiming = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), CARNIVAL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<CarnivalUI>(CARNIVAL_PACKAGE, 'CarnivalView'));
    this.ui = ui;
    MessageHelper.on(CLAIM, this, this.getCarnivalRewardsHandle);
    MessageHelper.on(VOTE, this, this.voteCarnivalHandle);
    const data = CarnivalDataManage.getInstance();
    [this.ownPoints, this.realmPoints] = [data.getPersonalNum(), data.getServerNum()];
    ui.srNumber.text = String(this.ownPoints);
    ui.ggNumber.text = String(this.realmPoints);
    const days = [data.getBeginTime(), data.getEndTime()].map(DateUtil.getFormatBySecond3);
    ui.activityTime.text = text('ActivityTime', days);
    ui.activityDesc.text = text('ActivityDescTitle');
    ui.closeBtn.onClick(this, this.closeView);
    ui.explainBtn.onClick(this, () =>
      ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, {
        title: text('ActivityInfoTitle'),
        explain: text('ActivityDesc'),
      }),
    );
    ui.upBtn.onClick(this, () => {
      services.RechargeController.show();
      this.closeView();
    });
    this.steps((step, index) => {
      ui.own[index]!.cell.onClick(this, () => this.onSrItemClick(step, index));
      ui.all[index]!.cell.onClick(this, () => this.onggItemClick(step, index));
    });
    this.refreshView();
    timer.eachSecond(this, this.tick);
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    this.isClaiming = false;
    super.dispose();
  }

  private tick(seconds: number): void {
    CarnivalDataManage.getInstance().serverTime += seconds * SECOND;
  }

  private steps(each: (step: CarnivalItemCfg, index: number, previous?: CarnivalItemCfg) => void): void {
    const all = CarnivalCfg.getInstance().getAllCfg();
    all.forEach((step, index) => void each(step, index, all[index - 1]));
  }

  private refreshView(): void {
    const share = (points: number, from = 0, to = 0) => (to > from ? (points - from) / (to - from) : 1);
    this.steps((step, index, previous) => {
      const [own, all] = [this.ui.own[index]!, this.ui.all[index]!];
      own.bar.value = share(this.ownPoints, previous?.pgrade, step.pgrade);
      all.bar.value = share(this.realmPoints, previous?.sgrade, step.sgrade);
      this.initPRewards(own.cell, step, index);
      this.initSRewards(all.cell, step, index);
    });
  }

  private initPRewards(cell: OwnStep, step: CarnivalItemCfg, index: number): void {
    const isReached = this.ownPoints >= step.pgrade;
    const isTaken = isReached && CarnivalDataManage.getInstance().isRevicePersonalRewardByPositionID(index);
    cell.item.lock.selectedIndex = Number(isReached);
    cell.item.state.selectedIndex = isTaken ? TAKEN : PLAIN;
    cell.item.redpoint.selectedIndex = Number(isReached && !isTaken);
    cell.item.show(step.getPRewards()[0]);
    cell.reach(step.pgrade, isReached);
  }

  private initSRewards(cell: SharedStep, step: CarnivalItemCfg, index: number): void {
    const data = CarnivalDataManage.getInstance();
    const leads = data.getMaxVoteIndexByPositionId(index);
    const isReached = this.realmPoints >= step.sgrade;
    const isOpen = isReached && this.ownPoints >= step.pgrade;
    const isTaken = data.isReviceServerRewardByPositionID(index);
    cell.items.forEach((slot, choice) => {
      const shown = choice === leads ? OPEN : PLAIN;
      slot.lock.selectedIndex = Number(isOpen);
      slot.state.selectedIndex = isOpen ? (isTaken ? TAKEN : shown) : isReached ? LOCKED : PLAIN;
      slot.redpoint.selectedIndex = Number(isOpen && !isTaken && data.isReceiveRewardTime());
      slot.show(step.getSRewards()[choice]?.rewards[0]);
    });
    // While rewards are paid, recharges no longer bring points.
    cell.reach(step.sgrade, isReached, data.isReceiveRewardTime() ? 0 : step.pgrade - this.ownPoints);
  }

  private onSrItemClick(step: CarnivalItemCfg, index: number): void {
    if (this.ownPoints >= step.pgrade && !CarnivalDataManage.getInstance().isRevicePersonalRewardByPositionID(index))
      this.claim(OWN, index);
    else openItemInfo(step.getPRewards()[0]);
  }

  private onggItemClick(step: CarnivalItemCfg, index: number): void {
    const data = CarnivalDataManage.getInstance();
    if (this.ownPoints < step.pgrade) return toast(text('Tips1'));
    if (this.realmPoints < step.sgrade) return toast(text('Tips2'));
    if (data.isReceiveRewardTime()) {
      if (data.isReviceServerRewardByPositionID(index)) return toast(text('Tips4'));
      return this.claim(OF_ALL, index);
    }
    if (data.isReceiveRewardTimeout()) return toast(text('Tips3'));
    ViewController.getInstance().openView(ViewConst.Popup.CARNIVALREWARDVIEW, {
      srewards: step.getSRewards(),
      positionId: index,
    });
  }

  private claim(rewardType: number, positionID: number): void {
    if (this.isClaiming) return;
    this.isClaiming = true;
    services.HttpManager.requst(CLAIM, { rewardType, positionID });
  }

  private getCarnivalRewardsHandle(reply: ReplyOf<typeof CLAIM>): void {
    this.isClaiming = false;
    if (reply.state === 0) this.refreshView();
    else toast(reply.data);
  }
  private voteCarnivalHandle({ state }: ReplyOf<typeof VOTE>): void {
    if (state === 0) this.refreshView();
  }
}

declare module '../../services' {
  interface Views {
    CarnivalView: CarnivalView;
  }
}
registerView(ViewConst.Popup.CARNIVALVIEW, CarnivalView);
