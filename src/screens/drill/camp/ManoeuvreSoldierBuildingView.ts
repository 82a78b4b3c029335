/** The buildings of the camp, one at a time. The player turns to the next, empties the stores, and raises the level. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { loadItem } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { StringUtil } from '../../../app/util/StringUtil';
import { timer } from '../../../engine/time/frames';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { itemIds } from '../../../state/ids';
import type { CampRow } from '../../../state/rows';
import { ownedOf } from '../../../things/thing';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { CampItemData, UpgradeCost } from '../data/records';
import { SoldierbuildingCfg } from '../data/tables/SoldierbuildingCfg';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { accrue } from './accrue';
import type { ManoeuvreSoldierBuildingUI } from './BuildingUI';
import type { CampItem } from './CampItem';
import './BuildingUI'; // registers the layout

const {
  MESSAGE_CAMP_RECEIVECAMP: RECEIVE,
  MESSAGE_CAMP_PROTECTCAMP: PROTECT,
  MESSAGE_CAMP_CAMPLEVELUP: LEVEL_UP,
} = NetMessageConst;

const text = (key: string, parameters?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreSoldierBuildingView${key}`, parameters);

export class ManoeuvreSoldierBuildingView extends BaseView {
  private ui!: ManoeuvreSoldierBuildingUI;
  private isCollecting = false;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(
      this.createComponent<ManoeuvreSoldierBuildingUI>(DRILL_PACKAGE, 'ManoeuvreSoldierBuildingView'),
    );
    this.ui = ui;
    MessageHelper.on(RECEIVE, this, this.receiveRewardHandle);
    MessageHelper.on(PROTECT, this, this.confirmActorHandle);
    MessageHelper.on(LEVEL_UP, this, this.upgradeCampHandle);
    ui.closeBtn.onClick(this, this.closeView);
    ui.leftBtn.onClick(this, this.onLeftBtnClick);
    ui.rightBtn.onClick(this, this.onRightBtnClick);
    ui.explainBtn.onClick(this, () =>
      ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, {
        title: '建筑玩法说明',
        explain: LanguageManager.getlocal('jianzhumiaoshu'),
      }),
    );
    ui.campList.itemRenderer = (index, entry) => this.onCampListRenderClick(index, entry);
    ui.campList.setVirtual();
    ui.campList.on('scrollEnd', this, this.onCampListScrollEndClick);
    timer.eachSecond(this, this.tick);
    this.updateView();
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    this.isCollecting = false;
    super.dispose();
  }

  /** Buildings with their state from the server, in the order of the table. */
  private get camps(): { building: CampRow; camp: CampItemData }[] {
    const data = ManoeuvreDataManage.getInstance();
    return SoldierbuildingCfg.getInstance()
      .getSoldierbuildingCfg()
      .flatMap((building) => {
        const camp = data.getCampDataById(building.id);
        return camp ? [{ building, camp }] : [];
      });
  }

  private updateView(): void {
    const { campList, leftBtn, rightBtn } = this.ui;
    campList.numItems = this.camps.length;
    for (const button of [leftBtn, rightBtn]) button.visible = this.camps.length > 1;
    this.onCampListScrollEndClick();
  }

  private onCampListScrollEndClick(): void {
    const current = this.camps[this.ui.campList.getFirstInView()];
    this.ui.heading.text = current ? `${current.camp.level}等${current.building.name}` : '';
    this.pointToFull();
  }

  /** Marks the button that leads to a building with a full store: nothing more comes into that one. */
  private pointToFull(): void {
    const { campList, leftDot, rightDot } = this.ui;
    const { camps } = this;
    const current = campList.getFirstInView();
    for (const [dot, step] of [
      [leftDot, -1],
      [rightDot, 1],
    ] as const) {
      const neighbour = camps[(current + step + camps.length) % camps.length]?.camp;
      dot.visible =
        camps.length > 1 &&
        !!neighbour &&
        neighbour.campItem.some((amount, slot) => amount >= neighbour.campItemMax[slot]!);
    }
  }

  private onCampListRenderClick(index: number, entry: CampItem): void {
    const { building, camp } = this.camps[index]!;
    entry.show(building, camp);
    for (const slot of [0, 1] as const)
      entry.stores[slot].receiveReward.onClick(this, () =>
        this.onReceiveReward({ campID: camp.campID, itemID: slot }, camp.campItem[slot]),
      );
    entry.changeActor.onClick(this, () => this.onChangeActorBtnClick(building.id));
    entry.upgradeBtn.onClick(this, () => this.onUpgradeBtnClick(camp.levelupcost, camp.campID));
  }

  private tick(seconds: number): void {
    for (const { building, camp } of this.camps) accrue(camp, building, seconds);
    const { campList } = this.ui;
    for (const entry of campList.cellsInView) {
      const current = this.camps[campList.indexOf(entry)];
      if (current) entry.count(current.camp);
    }
    this.pointToFull();
  }

  private onLeftBtnClick(): void {
    this.ui.campList.scrollBy(-1);
  }
  private onRightBtnClick(): void {
    this.ui.campList.scrollBy(1);
  }

  private onChangeActorBtnClick(campID: number): void {
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVRESOLDIERBUILDINGCHANGEACTORVIEW, { campID });
  }

  // ---------------------------------------------------------------- the stores

  private onReceiveReward(body: { campID: number; itemID: number }, stored: number): void {
    if (this.isCollecting) return;
    if (stored <= 0) return toast(text('Tips'));
    this.isCollecting = true;
    services.HttpManager.requst(RECEIVE, body);
  }

  private receiveRewardHandle(reply: ReplyOf<typeof RECEIVE>): void {
    this.isCollecting = false;
    if (reply.state !== 0) return toast(reply.data);
    this.updateView();
    const data = reply.data.itemData.map(({ itemID, addNum }) => ({ itemID, count: addNum, type: 'item' as const }));
    ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data });
  }

  // ---------------------------------------------------------------- the next level

  private onUpgradeBtnClick(costs: readonly UpgradeCost[], campID: number): void {
    const needs = costs.map(({ id, count, itemData }) => ({
      id,
      needed: Math.ceil(count),
      owned: ownedOf({ itemID: id, type: 'item' }),
      picture: itemData ? loadItem(itemData.imageid) : '',
    }));
    const isMet = needs.every(({ needed, owned }) => owned >= needed);
    const short = StringUtil.getNumberFourByWan;
    const kinds = [
      needs.findLast(({ id }) => id === itemIds.food),
      needs.findLast(({ id }) => id === itemIds.coins),
      needs.findLast(({ id }) => id !== itemIds.food && id !== itemIds.coins),
    ];
    const tips = text('Tips1', [
      ...kinds.flatMap((need) => [need?.picture ?? '', short(need?.owned ?? 0)]),
      ...kinds.map((need) => short(need?.needed ?? 0)),
    ]);
    const callback = () => {
      if (isMet) services.HttpManager.requst(LEVEL_UP, { campID });
      else toast('材料不足！');
    };
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, { tips, callback, handle: this });
  }

  private upgradeCampHandle(reply: ReplyOf<typeof LEVEL_UP>): void {
    if (reply.state !== 0) return toast(reply.data);
    this.updateView();
    toast(text('Tips2'));
  }

  private confirmActorHandle(reply: ReplyOf<typeof PROTECT>): void {
    if (reply.state === 0) this.updateView();
    else toast(reply.data);
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreSoldierBuildingView: ManoeuvreSoldierBuildingView;
  }
}
registerView(ViewConst.Common.MANOEUVRESOLDIERBUILDINGVIEW, ManoeuvreSoldierBuildingView);
