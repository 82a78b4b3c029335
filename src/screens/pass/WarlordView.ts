/**
 * The screen of the season pass: how far the season has come, what can be taken, and the next goal of
 * every five levels.
 */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { DateUtil } from '../../app/util/DateUtil';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import type { ReplyOf } from '../../net/routes';
import { seasonPicture } from '../../plans/pass';
import { services } from '../../services';
import { WarlordCfg } from './data/WarlordCfg';
import { WarlordDataManage } from './data/WarlordDataManage';
import { LEVEL_STEP, PASS_PACKAGE, type WarlordUI } from './WarlordUI';

const {
  MESSAGE_WARLORD_GETWARLORDDATA: STATE,
  MESSAGE_WARLORD_BUYWARLORDEXP: BUY,
  MESSAGE_WARLORD_GETWARLORDREWARD: REWARD,
} = NetMessageConst;

const GOAL_EVERY = 5;

export class WarlordView extends BaseView {
  private ui!: WarlordUI;
  private secondsLeft = 0;
  private isClaiming = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), PASS_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<WarlordUI>(PASS_PACKAGE, 'WarlordView'));
    this.ui = ui;
    for (const name of [STATE, BUY]) MessageHelper.on(name, this, this.onChange);
    MessageHelper.on(REWARD, this, this.onReward);
    const pass = WarlordDataManage.getInstance();
    this.secondsLeft = Math.max(0, Math.ceil((pass.endTime - pass.gameServerTime) / SECOND));
    ui.scene.skin = seasonPicture(pass.warlordName);
    ui.heading.text = pass.warlordName;
    const [begin, end] = [pass.beginTime, pass.endTime].map(DateUtil.getFormatBySecond3);
    ui.warloadTime.text = `时间:${begin}--${end}`;
    ui.closeBtn.onClick(this, this.closeView);
    ui.receiveBtn.onClick(this, this.onReceiveBtnClick);
    ui.taskBtn.onClick(this, () => ViewController.getInstance().openView(ViewConst.Popup.WARLORDTASKVIEW));
    ui.upgradeBtn.onClick(this, this.onUpgradeBtnClick);
    const levels = WarlordCfg.getInstance().getAllCfg();
    ui.list.itemRenderer = (index, item) => item.initItem(index, levels[index]!);
    ui.list.setVirtual();
    this.refreshView();
    // The list begins one level before the player's, which so stands in the second row.
    ui.list.scrollTo(Math.max(pass.warlordlevelNow - 2, 0) * LEVEL_STEP);
    ui.list.on('scroll', this, this.showGoal);
    this.showGoal();
    timer.eachSecond(this, this.countDown);
    this.showTimeLeft();
  }

  override dispose(): void {
    timer.clear(this, this.countDown);
    MessageHelper.offAllCaller(this);
    this.isClaiming = false;
    super.dispose();
  }

  private showTimeLeft(): void {
    this.ui.warloadCD.text = `剩余:${DateUtil.getFormatBySecond4(this.secondsLeft)}`;
  }
  private countDown(seconds: number): void {
    this.secondsLeft = Math.max(0, this.secondsLeft - (seconds - 1));
    this.showTimeLeft();
    if (this.secondsLeft > 0) this.secondsLeft -= 1;
  }

  /** Shows the next goal: the fifth, tenth, … level that comes after the rows in view. */
  private showGoal(): void {
    const { list } = this.ui;
    const levels = WarlordCfg.getInstance().getAllCfg();
    const last = list.getChildAt(list.numChildren - 1);
    const index = Math.max(last ? list.indexOf(last) : 0, 1);
    const goal = levels[GOAL_EVERY * Math.ceil(index / GOAL_EVERY) - 1] ?? levels.at(-1);
    if (goal) this.ui.showGoal(goal);
  }

  private refreshView(): void {
    const { ui } = this;
    const pass = WarlordDataManage.getInstance();
    const { warlordlevelNow, warlordExpNow, warlordExpMax } = pass;
    const paid = pass.isUnlockSenior();
    ui.list.numItems = WarlordCfg.getInstance().getAllCfg().length;
    ui.warloadLevel.text = `${warlordlevelNow}级`;
    ui.warloadExp.text = `战令经验:${warlordExpNow}/${warlordExpMax}`;
    ui.warloadPg.value = warlordExpMax ? Math.min(1, warlordExpNow / warlordExpMax) : 1;
    ui.islock.selectedIndex = Number(paid);
    ui.upgradeBtn.label = paid ? '购买经验' : '升级战令';
  }

  private onReceiveBtnClick(): void {
    if (this.isClaiming || !WarlordDataManage.getInstance().isShowRedPoint()) return;
    this.isClaiming = true;
    services.HttpManager.requst(REWARD, {});
  }

  private onUpgradeBtnClick(): void {
    const pass = WarlordDataManage.getInstance();
    const { WARLORDBUYVIEW, WARLORDBUYLEVELVIEW } = ViewConst.Popup;
    if (!pass.isUnlockSenior()) ViewController.getInstance().openView(WARLORDBUYVIEW);
    else if (WarlordCfg.getInstance().isBuyExp(pass.warlordlevelNow))
      ViewController.getInstance().openView(WARLORDBUYLEVELVIEW);
    else toast('战令经验已满，无法购买经验！');
  }

  private onChange({ state }: ReplyOf<typeof STATE | typeof BUY>): void {
    if (state === 0) this.refreshView();
  }

  private onReward(reply: ReplyOf<typeof REWARD>): void {
    this.isClaiming = false;
    if (reply.state !== 0) return toast(reply.data);
    this.refreshView();
  }
}

declare module '../../services' {
  interface Views {
    WarlordView: WarlordView;
  }
}
registerView(ViewConst.Common.WARLORDVIEW, WarlordView);
