/**
 * Puts a new legion together, or changes one. Everything chosen stays here until the server has taken it: the stored
 * legions change by its replies alone.
 */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { toast } from '../../../../app/popups/toast';
import { loadItem } from '../../../../app/resources/addresses';
import { BaseView } from '../../../../app/screens/BaseView';
import { registerView } from '../../../../app/screens/RegClassController';
import { ViewController } from '../../../../app/screens/ViewController';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { fillList } from '../../../../engine/index';
import { ShieldManager } from '../../../../login/player/ShieldManager';
import type { Game_Actor } from '../../../../party/heroes/Game_Actor';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { FlagCfg } from '../../../../state/readers/FlagCfg';
import { bonusOfFlag, CustomLegionSoliderData } from '../../data/legions/CustomLegionSoliderData';
import type { FlagItemData } from '../../data/legions/FlagItemData';
import type { LegionItemData } from '../../data/legions/LegionItemData';
import { ManoeuvreDataBranchManage } from '../../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import type { Reply } from '../../frame/DrillPage';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import type { LegionChange, LegionChoice } from '../choice/ManoeuvreLegionChangeView';
import { flagGains } from '../flagGains';
import type { CreateLegionUI } from './CreateLegionUI';
import './CreateLegionUI'; // registers the layout

const {
  NETMESSAGEEVENT,
  MESSAGE_SOLIDER_GETFLAGSTATE: FLAGS,
  MESSAGE_SOLIDER_CREATELEGION: CREATE,
  MESSAGE_SOLIDER_UPDATELEGION: UPDATE,
} = NetMessageConst;
const [NEW, KNOWN] = [0, 1];

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreCreateLegionView${key}`);
const drill = () => ManoeuvreDataBranchManage.getInstance();

export class ManoeuvreCreateLegionView extends BaseView<{ legionData?: LegionItemData | null }> {
  private ui!: CreateLegionUI;
  /** True while this screen waits for the flags. Other screens ask for them, too. */
  private _isLegionFlag = false;
  private _legionActorId = 0;
  private _legionFlagSelfId: number | null = null;
  private _legionSoliderData: CustomLegionSoliderData[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  private get _legionData(): LegionItemData | null {
    return this.viewData?.legionData ?? null;
  }

  override initView(): void {
    const legion = this._legionData;
    const ui = this.showInMiddle(this.createComponent<CreateLegionUI>(DRILL_PACKAGE, 'ManoeuvreCreateLegionView'));
    this.ui = ui;
    const hears = {
      [NETMESSAGEEVENT]: this.refreshTopItemCount,
      [FLAGS]: this.getFlagStateHandle,
      [MessageConst.MASSAGE_MANOEUVRE_LEGION_CHANGE]: this.onLegionChangeHandle,
      [CREATE]: this.createLegionHandle,
      [UPDATE]: this.updateLegionHandle,
    };
    for (const [name, handler] of Object.entries(hears)) MessageHelper.on(name, this, handler);
    if (legion) {
      this._legionActorId = legion.actorID;
      this._legionFlagSelfId = legion.flagID;
      this._legionSoliderData = legion.getSoliderData();
    }
    ui.isCreate.selectedIndex = legion ? KNOWN : NEW;
    ui.supplies.show();
    ui.legions.refresh();
    ui.heading.text = text('Title');
    ui.createTips.text = legion?.legionName ?? text('CreateTips');
    ui.input.prompt = text('InputPromptText');
    ui.confirmBtn.title = LanguageManager.getlocal('common_confirmBtn');
    ui.cancelBtn.title = LanguageManager.getlocal('common_cancelBtn');
    ui.closeBtn.onClick(this, this.closeView);
    ui.cancelBtn.onClick(this, this.closeView);
    ui.explainBtn.onClick(this, this.onExplainBtnClick);
    ui.actorItem.onClick(this, this.onActorItemClick);
    ui.flagItem.onClick(this, this.onFlagItemClick);
    ui.list.itemClick = () => this.onListItemClick();
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    this.refreshView();
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    this._isLegionFlag = false;
    this._legionActorId = 0;
    this._legionFlagSelfId = null;
    this._legionSoliderData = [];
    super.dispose();
  }

  refreshTopItemCount(): void {
    this.ui.supplies.refresh();
  }

  /** Largest number of kinds of soldiers in a legion. */
  getSoliderMaxCount(): number {
    return ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['legionpositionlimit'] ?? 0;
  }

  // ---------------------------------------------------------------- showing the legion

  private get general(): Game_Actor | null {
    return this._legionActorId ? ObjectManager.$gameParty.getActorById(this._legionActorId) : null;
  }
  private get flag(): FlagItemData | undefined {
    return this._legionFlagSelfId ? drill().getFlagDataBySelfId(this._legionFlagSelfId) : undefined;
  }

  refreshView(): void {
    const { ui, general, flag } = this;
    if (general) {
      const strength = LanguageManager.getlocal('ManoeuvreLegionActorItemFight', [general.getActorCE(true)]);
      ui.actorItem.show(general.name, general.FaceName(), general.getQuality(), strength);
    } else ui.actorItem.showNone(text('ActorItemTitle'));
    const row = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID);
    if (flag && row) ui.flagItem.show(row.name, loadItem(row.imageid), flag.quality, flagGains(flag).join(' '));
    else ui.flagItem.showNone(text('FlagItemTitle'));
    this.dismissExtraSoldiers();
    this.showSoldiers();
    ui.field.show(general?.battlerImgName() ?? '', row ? String(row.imageid) : '', this._legionSoliderData);
  }

  /** Removes soldiers who came only because of a flag that the legion no longer has. */
  private dismissExtraSoldiers(): void {
    const flagSelfId = this._legionFlagSelfId || null;
    let hasChanged = false;
    for (const soldiers of this._legionSoliderData) {
      if ((soldiers.flagSelfId || null) == flagSelfId) continue;
      hasChanged ||= soldiers.flagCount > 0;
      soldiers.count = Math.max(0, soldiers.count - soldiers.flagCount);
      soldiers.flagCount = 0;
      soldiers.flagSelfId = flagSelfId;
    }
    if (hasChanged) toast(text('ChangeFlagTips'));
  }

  private showSoldiers(): void {
    const { _legionData: legion, _legionFlagSelfId: flag, _legionSoliderData: soldiers } = this;
    const stored = legion && drill().getLegionDataById(legion.legionID);
    const free = drill().getLegionSoldierData(soldiers, legion, flag, stored);
    const places = soldiers.length < this.getSoliderMaxCount() ? [...soldiers, null] : soldiers;
    const waiting = free.filter(({ id }) => !soldiers.some((entry) => entry.id === id));
    fillList(this.ui.list, places, (cell, entry) => {
      if (!entry) return cell.showNone(waiting.reduce((sum, { count }) => sum + count, 0));
      const arm = SoliderCfg.getInstance().getSoldierCfgById(entry.id)?.typeId ?? 0;
      cell.show(entry, free.find(({ id }) => id === entry.id)?.count ?? 0, bonusOfFlag(flag, arm));
    });
  }

  // ---------------------------------------------------------------- choosing

  private choose(choice: LegionChoice): void {
    ViewController.getInstance().openView(ViewConst.Common.MANOEUVRELEGIONCHANGEVIEW, choice);
  }

  onActorItemClick(): void {
    const { general, _legionData: legionData } = this;
    this.choose({ type: 'actor', selectLeginData: general ? [general] : [], legionData });
  }

  /** Asks the server for the flags, which may have changed. The choice opens with its reply. */
  onFlagItemClick(): void {
    this._isLegionFlag = true;
    services.HttpManager.requst(FLAGS, {});
  }
  private getFlagStateHandle({ state, data }: Reply): void {
    if (!this._isLegionFlag) return;
    this._isLegionFlag = false;
    if (state !== 0) return toast(data);
    const { flag, _legionData: legionData } = this;
    this.choose({ type: 'flag', selectLeginData: flag ? [flag] : [], legionData });
  }

  onListItemClick(): void {
    const { _legionSoliderData: soldiers, _legionFlagSelfId: flagSelfId, _legionData: legionData } = this;
    const selectLeginData = soldiers.map((entry) => new CustomLegionSoliderData({ ...entry }));
    this.choose({ type: 'soldier', selectLeginData, legionData, flagSelfId });
  }

  private onLegionChangeHandle(change: LegionChange): void {
    if (change.selectType === 'soldier') this._legionSoliderData = change.selectLegionData;
    else if (change.selectType === 'actor') this._legionActorId = change.selectLegionData[0]?.actorId() ?? 0;
    else this._legionFlagSelfId = change.selectLegionData[0]?.selfID ?? null;
    this.refreshView();
  }

  // ---------------------------------------------------------------- sending

  onConfirmBtnClick(): void {
    const { _legionSoliderData: soldiers, _legionData: legion } = this;
    if (!soldiers.length) return toast(text('SoliderTips'));
    const legionName = this.ui.input.text;
    if (!legion) {
      if (!legionName) return toast(text('NameEmptyTips'));
      if (!ShieldManager.checkNickNameShield(legionName)) return;
    }
    if (soldiers.some(({ count }) => count <= 0)) return toast(text('SoldierEmptyTips'));
    const members = {
      actorID: this._legionActorId,
      flagID: this._legionFlagSelfId,
      soliderID: soldiers.map(({ id }) => id),
      soliderNum: soldiers.map(({ count }) => count),
    };
    if (legion) services.HttpManager.requst(UPDATE, { ...members, legionID: legion.legionID });
    else services.HttpManager.requst(CREATE, { ...members, legionName });
  }

  private createLegionHandle(reply: Reply): void {
    this.end(reply, 'CreateSuccessTips');
  }
  private updateLegionHandle(reply: Reply): void {
    this.end(reply, 'CreateUpdateTips');
  }
  private end({ state, data }: Reply, success: string): void {
    if (state !== 0) return toast(data);
    toast(text(success));
    this.closeView();
  }

  onExplainBtnClick(): void {
    ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, {
      title: text('ExplainTitle'),
      explain: text('ExplainDesc'),
    });
  }
}

declare module '../../../../services' {
  interface Views {
    ManoeuvreCreateLegionView: ManoeuvreCreateLegionView;
  }
}
registerView(ViewConst.Common.MANOEUVRECREATELEGIONVIEW, ManoeuvreCreateLegionView);
