/** Changes items into energy for a weapon: one kind at a time, as many as the player likes. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { fillList } from '../../engine/index';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { ownedOf } from '../../things/thing';
import { GrailDataManage, type GrailItemData } from './data/GrailDataManage';
import { GrailpointCfg } from './data/grailTables';
import { costOfNext } from './energyText';
import { energyPicture, GRAIL_PACKAGE, weaponPicture } from './MagicWeaponUI';
import type { MagicWeaponUseItemUI } from './popups';

const ROUTE = NetMessageConst.MESSAGE_GRAIL_GRAILPOWERGET;

const text = (key: string, parameters?: readonly unknown[]) =>
  LanguageManager.getlocal(`MagicWeaponUseItemView${key}`, parameters);

interface Energy {
  itemID: number;
  /** Number of items in a portion, and the energy that it gives. */
  count: number;
  point: number;
}

export class MagicWeaponUseItemView extends BaseView<{ grailType: number }> {
  private ui!: MagicWeaponUseItemUI;
  private chosen: Energy | null = null;

  override getResourceList(): string[] {
    return [...super.getResourceList(), GRAIL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<MagicWeaponUseItemUI>(GRAIL_PACKAGE, 'MagicWeaponUseItemView'));
    this.ui = ui;
    MessageHelper.on(ROUTE, this, this.onReply);
    ui.heading.text = text('Title');
    ui.weapon.skin = weaponPicture(this.viewData.grailType);
    ui.stone.skin = energyPicture(this.viewData.grailType);
    ui.weaponName.text = LanguageManager.getlocal(`MagicWeaponViewTabBtn${this.viewData.grailType}`);
    ui.cancelBtn.label = LanguageManager.getlocal('common_cancelBtn');
    ui.confirmBtn.label = LanguageManager.getlocal('common_confirmBtn');
    for (const button of [ui.closeBtn, ui.cancelBtn]) button.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.confirm);
    ui.count.changeHandler = () => this.checkCount();
    ui.list.selectEnable = true;
    ui.list.selectHandler = (index) => this.choose(this.goods[index] ?? null);
    const { grail } = this;
    ui.nowLevel.text = text('NowLevel', [grail?.allLevel ?? 0]);
    const cost = grail && costOfNext(grail);
    ui.nextItemCount.visible = cost !== undefined;
    ui.nextItemCount.text = text('NextItemCount', [cost]);
    ui.count.most = 0;
    this.showGoods();
    this.showGain();
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.onReply);
    this.chosen = null;
    super.dispose();
  }

  private get grail(): GrailItemData | undefined {
    return GrailDataManage.getInstance().getGrailCommonData(this.viewData.grailType);
  }
  private get goods(): Energy[] {
    const row = GrailpointCfg.getInstance().getItemCfgByGrailType(this.viewData.grailType);
    if (!row) return [];
    const { itemid, count, getgrailpoint } = row.itemcost;
    return itemid.map((itemID, index) => ({ itemID, count: count[index]!, point: getgrailpoint[index]! }));
  }

  private showGoods(): void {
    this.ui.itemCount.text = text('ItemCount', [this.grail?.powerNumNow ?? 0]);
    fillList(this.ui.list, this.goods, (cell, { itemID }) => {
      const thing = { itemID, type: 'item' } as const;
      cell.item.show(thing, { count: String(ownedOf(thing)), selected: itemID === this.chosen?.itemID });
    });
  }

  private choose(energy: Energy | null): void {
    if (!energy) return;
    const { count } = this.ui;
    const chosenCount = count.value;
    this.chosen = energy;
    count.most = ownedOf({ itemID: energy.itemID, type: 'item' });
    count.value = chosenCount;
    this.checkCount();
  }

  private checkCount(): void {
    if (!this.chosen) toast(text('Tips'));
    this.showGain();
  }
  private showGain(): void {
    const { count, point } = this.chosen ?? { count: 1, point: 0 };
    const gain = Math.floor((this.ui.count.value / count) * point);
    const { grail } = this;
    const cost = grail && costOfNext(grail);
    this.ui.addItem.text = text('AddItem', [gain]);
    this.ui.fill(cost ? grail.powerNumNow / cost : 1, cost ? gain / cost : 0);
  }

  private confirm(): void {
    const number = this.ui.count.value;
    if (!this.chosen || !number || this.isAsking) return;
    this.isAsking = true;
    const { itemID } = this.chosen;
    services.HttpManager.requst(ROUTE, { grailType: this.viewData.grailType, itemList: [{ itemID, number }] });
  }

  private onReply(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.showGoods();
    this.ui.count.most = this.chosen ? ownedOf({ itemID: this.chosen.itemID, type: 'item' }) : 0;
    this.showGain();
  }
}

declare module '../../services' {
  interface Views {
    MagicWeaponUseItemView: MagicWeaponUseItemView;
  }
}
registerView(ViewConst.Popup.MAGICWEAPONUSEITEMVIEW, MagicWeaponUseItemView);
