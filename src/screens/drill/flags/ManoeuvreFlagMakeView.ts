/**
 * The workshop in which legions get their flags: a batch is begun, drawn again and again, and ended when
 * it is good enough.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { timer } from '../../../engine/time/frames';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { itemIds } from '../../../state/ids';
import type { FlagStartRow } from '../../../state/rows';
import { ownedOf } from '../../../things/thing';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { pictureOf } from '../frame/Counter';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { FlagbeginCfg } from './FlagbeginCfg';
import type { ManoeuvreFlagMakeUI } from './FlagMakeUI';
import './FlagMakeUI'; // registers the layout

const {
  NETMESSAGEEVENT,
  MESSAGE_SOLIDER_STARTFLAGMAKE: START,
  MESSAGE_SOLIDER_CONTINUEFLAGMAKE: CONTINUE,
  MESSAGE_SOLIDER_FINISHFLAGMAKE: FINISH,
} = NetMessageConst;
const COINS = 1;

const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`ManoeuvreFlagMakeView${key}`, values);

export class ManoeuvreFlagMakeView extends BaseView {
  private ui!: ManoeuvreFlagMakeUI;
  private isMaking = false;
  /** Number of flags in the batch before the last request. */
  private poolSize = 0;
  private plays = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<ManoeuvreFlagMakeUI>(DRILL_PACKAGE, 'ManoeuvreFlagMakeView'));
    this.ui = ui;
    MessageHelper.on(NETMESSAGEEVENT, this, this.refreshTopItemCount);
    MessageHelper.on(START, this, this.startFlagMakeHandle);
    MessageHelper.on(CONTINUE, this, this.continueFlagMakeHandle);
    MessageHelper.on(FINISH, this, this.finishFlagMakeHandle);
    this.isMaking = this.batch.flagMakeTimes > 0;
    this.poolSize = this.batch.flagItem.length;
    ui.heading.text = text('Title');
    ui.makeFreeTitle.text = text('MakFreeTitle');
    ui.spared.forEach(({ freeTxt }, index) => {
      freeTxt.text = text(`FreeTxt${index + 1}`);
    });
    ui.yuanbao.show(itemIds.yuanbao);
    ui.coins.show(itemIds.coins);
    ui.orders.show(itemIds.militaryOrder);
    ui.flagLoader.skin = pictureOf(itemIds.brokenFlag);
    ui.yuanbao.more.onClick(null, () => services.RechargeController.show());
    ui.coins.more.onClick(null, () => services.ExchangeController.getInstance().showExchangeLayer(COINS));
    ui.closeBtn.onClick(this, this.closeView);
    ui.explainBtn.onClick(this, this.onExplainBtnClick);
    ui.bagBtn.onClick(null, () => ViewController.getInstance().openView(ViewConst.Common.MANOEUVREFLAGVIEW));
    ui.startBtn.onClick(this, this.onStartBtnClick);
    ui.endBtn.onClick(this, this.onEndBtnClick);
    ui.list.itemRenderer = (index, item) =>
      item.initItem(index, this.batch.flagItem[index]!, this.plays, this.newIndex);
    ui.list.itemClick = (item) => item.onItemClick();
    ui.list.setVirtual();
    timer.eachSecond(this, this.tick);
    this.refreshTopItemCount();
    this.refreshView();
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    this.isMaking = this.plays = false;
    this.poolSize = 0;
    super.dispose();
  }

  private get batch() {
    return ManoeuvreDataBranchManage.getInstance().getFlagStateData();
  }
  private get newIndex(): number {
    const { length } = this.batch.flagItem;
    return length > this.poolSize ? length - 1 : -1;
  }

  private tick(seconds: number): void {
    ManoeuvreDataBranchManage.getInstance().flagDataTick(seconds);
  }

  private refreshTopItemCount(): void {
    const { yuanbao, coins, orders, flagCount } = this.ui;
    for (const counter of [yuanbao, coins, orders]) counter.refresh();
    flagCount.text = String(ownedOf({ itemID: itemIds.brokenFlag, type: 'item' }));
  }

  private refreshView(): void {
    const { ui, batch } = this;
    ui.list.numItems = batch.flagItem.length;
    ui.list.scrollBy(batch.flagItem.length);
    this.plays = false;
    ui.tipsCom.title = ManoeuvreDataBranchManage.getInstance().getFlagNumByQuality();
    ui.grades.forEach((grade, index) => {
      const isAwake = index + 1 <= (batch.flagLevel ?? 0);
      grade.action.selectedIndex = Number(isAwake);
      grade.qualityTxt.text = text(isAwake ? 'QualityTxt1' : 'QualityTxt2');
      grade.percentTxt.text = `${batch.flagAllPer?.[index] ?? 0}%`;
    });
    this.refreshMakeFlagBtnTxt();
  }

  private refreshMakeFlagBtnTxt(): void {
    const { ui, batch } = this;
    ui.isMaking.selectedIndex = Number(this.isMaking);
    ui.startBtn.label = text(this.isMaking ? 'StartBtn2' : 'StartBtn1');
    ui.endBtn.label = text(this.isMaking ? 'EndBtn2' : 'EndBtn1');
    ui.newFlagPercent.text = text('NewFlagPercent', `${Math.max(0, batch.flagNewPer ?? 0)}%`);
    ui.costFlag.text = text('CostFlag', batch.flagItemNeed ?? 0);
    ui.qualityPercent.text = text('QualityPercent', `${batch.flagBreakPer}%`);
    ui.makeCount.text = text('MakeCount', batch.flagMakeTimes);
  }

  private onExplainBtnClick(): void {
    ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, {
      title: text('ExplainTitle'),
      explain: text('ExplainDesc'),
    });
  }

  // ---------------------------------------------------------------- the batch

  private onStartBtnClick(): void {
    if (this.isMaking) this.continueMaking();
    else this.begin(1);
  }
  private onEndBtnClick(): void {
    if (!this.isMaking) return this.begin(2);
    const tips = ManoeuvreDataBranchManage.getInstance().getFlagNumByQuality() + text('FinishMakeFlagTips');
    this.confirm(tips, () => this.send(FINISH, {}));
  }

  private begin(flagType: FlagStartRow['id']): void {
    this.poolSize = this.batch.flagItem.length;
    this.confirm(FlagbeginCfg.getInstance().getItemCostDataByType(flagType), () => this.send(START, { flagType }));
  }

  private continueMaking(): void {
    this.poolSize = this.batch.flagItem.length;
    const ignoreList = this.ui.spared.flatMap(({ freeBtn }, index) => (freeBtn.selected ? [index + 2] : []));
    const warning = ManoeuvreDataBranchManage.getInstance().getFlagItemDataQuality();
    const goOn = () => this.send(CONTINUE, { ignoreList });
    if (warning) this.confirm(warning, goOn);
    else goOn();
  }

  private confirm(tips: string, callback: () => void): void {
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, { tips, callback, handle: this });
  }
  private send(route: typeof START | typeof CONTINUE | typeof FINISH, fields: object): void {
    if (this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.requst(route, fields as never);
  }

  private startFlagMakeHandle(reply: ReplyOf<typeof START>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.isMaking = this.plays = true;
    this.refreshView();
  }

  private continueFlagMakeHandle(reply: ReplyOf<typeof CONTINUE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.plays = true;
    this.refreshView();
  }

  private finishFlagMakeHandle(reply: ReplyOf<typeof FINISH>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.isMaking = false;
    this.refreshView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreFlagMakeView: ManoeuvreFlagMakeView;
  }
}
registerView(ViewConst.Common.MANOEUVREFLAGMAKEVIEW, ManoeuvreFlagMakeView);
