/** Shows what players offer on a stall. The map has the same list, so what is sold leaves both. */
import { onMoneyChange } from '../../../app/bus/hearPurse';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import type { StallOffer } from '../../../net/routes/trade';
import { statsOf } from '../../../party/actions/Game_Item';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { looksOf, type Thing } from '../../../things/thing';
import type { GoodsCell } from '../GoodsCell';
import { PurchasePanel } from '../PurchasePanel';
import { goodsAsThing } from './prices';
import { UI_ConsignShopUI } from './UI_ConsignShopUI';

const text = (index: number, usual: string) => Functions.getMultilingualString(105, index, usual);

export class UserTradeShopLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_ConsignShopUI());
  private readonly question = new PurchasePanel('Panel_AccepSell');
  private offers: StallOffer[] = [];

  constructor(
    close: () => void,
    private readonly buy: (offer: StallOffer) => void,
  ) {
    super();
    this.ui.Button_close.onClick(null, close);
    this.ui.List_item.renderHandler = (cell, index) => this.onRender(cell, index);
    this.refreshReources();
    onMoneyChange(this, () => this.refreshReources());
  }
  override onDestroy(): void {
    this.question.destroy();
  }

  setData(offers: StallOffer[]): void {
    this.offers = offers;
    this.ui.List_item.array = offers;
    this.ui.Panel_empty.visible = !offers.length;
  }
  removeItem({ orderID }: StallOffer): void {
    const index = this.offers.findIndex((offer) => offer.orderID === orderID);
    if (index >= 0) this.offers.splice(index, 1);
    this.setData(this.offers);
  }
  refreshReources(): void {
    const { gold, yuanbao } = GameDataManager.$playerInfo!;
    this.ui.coins.show({ itemID: itemIds.coins, type: 'item', count: gold });
    this.ui.yuanbao.show({ itemID: itemIds.yuanbao, type: 'item', count: yuanbao });
  }

  private onRender(cell: GoodsCell, index: number): void {
    const offer = this.offers[index]!;
    const isOwn = offer.uid === GameDataManager.$playerInfo!.uid;
    const thing = offeredThing(offer);
    cell.price.show({ itemID: itemIds.yuanbao, type: 'item', count: offer.price });
    cell.show(looksOf(thing).name, { canBuy: !isOwn });
    cell.thing.show(thing, { mark: isOwn ? text(1, '我') : '' });
    cell.thing.onClick(null, () => this.showItemDetail(offer));
    cell.Button_buy_1.onClick(null, () => this.clickBuy(offer));
  }

  private clickBuy(offer: StallOffer): void {
    const thing = offeredThing(offer);
    const { name } = looksOf(thing);
    // On the shelf a sign marks shards; here the name has to tell them from a hero.
    const whole = thing.type === 'soul' ? name + Functions.getMultilingualString(101, 4, '碎片') : name;
    this.question.offer({ ...thing, name: whole }, offer.price + text(2, '元宝购买'), () => this.buy(offer));
  }
  closeTipsView(): void {
    this.question.removeSelf();
  }

  /** Describes an offer. A piece shows the values, the level and the effects that the buyer will have. */
  showItemDetail({ type, itemID, equips }: StallOffer): void {
    const instance = equips?.[0];
    const piece = instance && (type === 'weapon' || type === 'armor') ? statsOf(type, itemID, instance) : null;
    services.EquipItemLayer.getInstance().setItem(itemID, goodsAsThing(type, itemID).type, false, piece);
  }
}

const offeredThing = ({ type, itemID, count }: StallOffer): Thing => ({ ...goodsAsThing(type, itemID), count });
