/** Makes one thing out of several of another, at a fixed rate. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { ItemChangeRow } from '../../../state/rows';
import { applyItems } from '../../rewards/replies/applyItems';
import { BAG_POPUPS, type BagItemExchangeUI } from './layouts';

const ROUTE = 'game/exchangeItemNew';
const text = (key: string) => LanguageManager.getlocal(`BagItemExchangeView${key}`);

/** Table of the items that can be made out of others. */
export class ItemchangeCfg extends TableReader<ItemChangeRow> {
  constructor() {
    super(() => GameDataManager.$itemchange);
  }
  getItemCfgByItmeId(itemId: number): ItemChangeRow | undefined {
    return this.find('itemid', itemId);
  }
}

export class BagItemExchangeView extends BaseView<{ itemId: number }> {
  private popup!: BagItemExchangeUI;
  private row!: ItemChangeRow;

  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  override initView(): void {
    const { itemId } = this.viewData;
    const row = ItemchangeCfg.getInstance().getItemCfgByItmeId(itemId);
    if (!row?.scale) return this.closeView();
    MessageHelper.on(ROUTE, this, this.ExchangeItemNewHandle);
    this.row = row;
    const popup = this.showInMiddle(this.createComponent<BagItemExchangeUI>(BAG_POPUPS, 'BagItemExchangeView'));
    const most = Math.floor(ObjectManager.$gameParty.GetItemNumberById(itemId) / row.scale);
    this.popup = popup;
    popup.heading.text = text('Title');
    popup.exchangeBtn.label = text('ExchangeBtn');
    popup.tips.text = text('Tips');
    popup.exchange.selectedIndex = most > 0 ? 0 : 1;
    popup.amount.most = most;
    popup.amount.changeHandler = () => this.showCounts();
    popup.exchangeBtn.onClick(this, this.onExchangeBtnClick);
    for (const button of [popup.closeBtn, this.mask!]) button.onClick(this, this.leave);
    this.showCounts();
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.ExchangeItemNewHandle);
    super.dispose();
  }

  /** Shows how many items go in, and how many come out. */
  private showCounts(): void {
    const { item, amount } = this.popup;
    const { itemid, changeto, scale } = this.row;
    item.show({ itemID: itemid, type: 'item', count: amount.value * scale });
    this.popup.shows({ itemID: changeto, type: 'item' }, amount.value);
  }

  private onExchangeBtnClick(): void {
    const count = this.popup.amount.value;
    if (this.isAsking || !count) return;
    this.isAsking = true;
    const { itemid: itemID, changeto: exchangeID } = this.row;
    services.HttpManager.requst(ROUTE, { itemID, count, exchangeID });
  }

  private ExchangeItemNewHandle(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    const { changeItems, addItems } = reply.data;
    const data = applyItems([changeItems, addItems]);
    this.closeView();
    MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
    ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data });
  }
}

declare module '../../../services' {
  interface Views {
    BagItemExchangeView: BagItemExchangeView;
  }
}
registerView(ViewConst.Popup.BAGITEMEXCHANGEVIEW, BagItemExchangeView);
