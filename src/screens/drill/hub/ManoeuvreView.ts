/**
 * The hub of the drill. Its three pages look after themselves. The hub turns to them, counts the seconds for them, and
 * fetches the data of the soldiers' screen and the flag workshop before it opens them.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { GameManagerController } from '../../../app/screens/GameManagerController';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { timer } from '../../../engine/time/frames';
import { SECOND } from '../../../engine/time/units';
import { services } from '../../../services';
import { itemIds } from '../../../state/ids';
import { ownedOf } from '../../../things/thing';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { openingTechnologies } from '../data/openers';
import type { Hub, Reply } from './HubPage';
import { DRILL_PACKAGE, type ManoeuvreUI } from './ManoeuvreUI';

const [LADDER, RESEARCH] = [0, 1];
const COINS = 1;
/** Items that the camp makes. Training and research begin with them. */
const MADE_THERE = [itemIds.manpower, itemIds.militaryOrder];

const {
  NETMESSAGEEVENT,
  MESSAGE_SOLIDER_GETSOLIDERTRAININGDATA: SOLDIERS,
  MESSAGE_SOLIDER_GETSOLIDERTASKDATA: TASKS,
  MESSAGE_SOLIDER_GETFLAGSTATE: FLAGS,
  MESSAGE_SOLIDER_GETLEGION: LEGIONS,
  MESSAGE_SOLIDERFIGHT_GETSOLIDERMEDICALDATA: HOSPITAL,
} = NetMessageConst;

const ask = (route: string) => services.HttpManager.requst(route, {});
const open: ViewController['openView'] = (viewId, ...opening) =>
  ViewController.getInstance().openView(viewId, ...opening);

/** Tells whether soldiers wait for the player: trained recruits, the healed, or the wounded while a bed is free. */
function soldiersWait(): boolean {
  const drill = ManoeuvreDataBranchManage.getInstance();
  const beds = drill.getMedicalPositionData();
  return (
    ManoeuvreDataManage.getInstance()
      .getTrainingSoldierData()
      .some(({ remindTime }) => remindTime <= 0) ||
    beds.some(({ treatNow, RemindTime }) => treatNow && RemindTime <= 0) ||
    (drill.getMedicalSoliderData().length > 0 && beds.some(({ treatNow }) => !treatNow))
  );
}

export class ManoeuvreView extends BaseView implements Hub {
  private ui!: ManoeuvreUI;
  /**
   * True while this screen waits for a reply. Other screens ask for the same data, and their replies open nothing here.
   */
  private _isSoldier = false;
  private _isTask = false;
  private _isFlag = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    // The hub may be opened again while it shows. Its old pages must not hear replies any more.
    this.stopListening();
    const ui = this.showInMiddle(this.createComponent<ManoeuvreUI>(DRILL_PACKAGE, 'ManoeuvreView'));
    this.ui = ui;
    const hears = {
      [NETMESSAGEEVENT]: this.refreshTopItemCount,
      [SOLDIERS]: this.getSoliderTrainingDataHandle,
      [FLAGS]: this.getFlagStateHandle,
      [LEGIONS]: this.getLegionHandle,
      [HOSPITAL]: this.getSoliderMedicalData,
    };
    for (const [name, handler] of Object.entries(hears)) MessageHelper.on(name, this, handler);
    ui.closeBtn.onClick(this, this.closeView);
    ui.dbBtn.onClick(this, this.onChangeTypeClick);
    ui.kyBtn.onClick(this, this.onChangeTypeClick);
    ui.yyBtn.onClick(this, this.onYyBtnClick);
    ui.bkBtn.onClick(this, this.onBkBtnClick);
    ui.flagBtn.onClick(this, this.onFlagBtnClick);
    ui.jzBtn.onClick(this, this.onJzBtnClick);
    ui.coins.more.onClick(this, this.onAddTopItemBtn2Click);
    ui.orders.show(itemIds.militaryOrder);
    ui.coins.show(itemIds.coins);
    for (const page of ui.pages) {
      page.hub = this;
      for (const [name, handler] of Object.entries(page.hears)) MessageHelper.on(name, page, handler);
      page.opened();
    }
    const fights = services.GameSwitch.getInstance().checkOpenManoeuvreFight();
    ui.dbBtn.visible = fights;
    this.showPage(fights ? LADDER : RESEARCH);
    timer.eachSecond(this, this.tick);
  }

  override dispose(): void {
    this.stopListening();
    super.dispose();
  }

  private stopListening(): void {
    timer.clear(this, this.tick);
    for (const listener of [this, ...(this.ui?.pages ?? [])]) MessageHelper.offAllCaller(listener);
    this._isSoldier = this._isTask = this._isFlag = false;
  }

  showPage(page: number): void {
    this.ui.page.selectedIndex = page;
    this.onChangeTypeClick();
  }

  openTasks(): void {
    this.ui.research.leadTo(openingTechnologies.tasks);
  }

  onChangeTypeClick(): void {
    this.ui.heading.text = LanguageManager.getlocal(`ManoeuvreViewTitle${this.ui.page.selectedIndex}`);
  }

  refreshTopItemCount(): void {
    this.ui.orders.refresh();
    this.ui.coins.refresh();
    this.ui.needsCamp = MADE_THERE.some((itemID) => !ownedOf({ itemID, type: 'item' }));
  }

  tick(seconds: number): void {
    ManoeuvreDataBranchManage.getInstance().gameServerTime += seconds * SECOND;
    for (const page of this.ui.pages) page.tick(seconds);
    const soldiers = ViewController.getInstance().viewList.get(ViewConst.Common.MANOEUVRESOLDIERVIEW);
    // The soldiers' screen counts for them while it is open.
    if (!soldiers?.isShow()) {
      ManoeuvreDataManage.getInstance().trainFor(seconds);
      ManoeuvreDataBranchManage.getInstance().healFor(seconds);
    }
    // An exchange of coins sends no event on the bus.
    this.refreshTopItemCount();
    this.ui.soldiersDot.visible = soldiersWait();
  }

  onAddTopItemBtn2Click(): void {
    console.log('增加铜钱');
    services.ExchangeController.getInstance().showExchangeLayer(COINS);
  }

  // ---------------------------------------------------------------- ways to other screens

  /** Fetches the data for the soldiers' screen one after the other: training, flags, legions, hospital. */
  onBkBtnClick(): void {
    console.log('兵库');
    this._isSoldier = true;
    this._isTask = false;
    ask(SOLDIERS);
  }
  onFlagBtnClick(): void {
    this._isFlag = true;
    ask(FLAGS);
  }
  onJzBtnClick(): void {
    GameManagerController.getInstance().showCamp();
  }
  private onYyBtnClick(): void {
    this.onChangeTypeClick();
    this._isSoldier = false;
    this._isTask = true;
    ask(SOLDIERS);
  }

  private getSoliderTrainingDataHandle(reply: Reply): void {
    if (this._isSoldier) this.goOn(reply, () => ask(FLAGS));
    else if (this._isTask) this.goOn(reply, () => ask(TASKS));
    this._isTask = false;
  }
  private getFlagStateHandle({ state, data }: Reply): void {
    if (this._isFlag) {
      this._isFlag = false;
      if (state === 0) open(ViewConst.Common.MANOEUVREFLAGMAKEVIEW);
      else toast(data);
    }
    if (this._isSoldier) ask(LEGIONS);
  }
  private getLegionHandle(reply: Reply): void {
    if (this._isSoldier) this.goOn(reply, () => ask(HOSPITAL));
  }
  private getSoliderMedicalData(reply: Reply): void {
    if (!this._isSoldier) return;
    // State 1: the hospital is closed, the rest of the screen is not.
    this.goOn(reply, () => open(ViewConst.Common.MANOEUVRESOLDIERVIEW), [0, 1]);
    this._isSoldier = false;
  }

  /** Goes on when the server has agreed. A refusal is shown, and the soldiers' screen stays closed. */
  private goOn({ state, data }: Reply, next: () => void, accepted = [0]): void {
    if (accepted.includes(state)) return next();
    this._isSoldier = false;
    toast(data);
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreView: ManoeuvreView;
  }
}
registerView(ViewConst.Common.MANOEUVREVIEW, ManoeuvreView);
