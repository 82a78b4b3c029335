/** The shops that events of the maps open: loads their labels, buys, and brings in new goods for a price. */
import { toast } from '../../app/popups/toast';
import { showScreen } from '../../app/screens/openScreens';
import { host } from '../../engine/host/host';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { Currency } from '../../state/rows';
import { type Bought, POINTS_BOX, reportPurchase, restoreAllAfterShop, type Ware } from './purchases';
import { ShopLayer } from './ShopLayer';

type Loaded = Extract<ReplyOf<'shop/getmapshopdata'>, { state: 0 }>;

const LACKING = { yuanbao: [1, '元宝不足！'], gold: [2, '铜币不足'], item: [3, '物品不足'] } as const;
const REFRESH_REASON = '刷新当铺';
/** Pause before a toast, since the question is still open and would cover it. */
const AFTER_QUESTION = 300;

export class ShopController {
  static readonly getInstance = perLogin(() => new ShopController());
  private _shopLayer: ShopLayer | null = null;
  private _shopId = 0;
  private _eventId = 0;
  private _labelIndex = 0;
  private _shopLevel = -1;
  private _value: Loaded | null = null;

  // -------------------------------------------------------------- the screen

  displayShop(id: number, shopLevel = -1, labelIndex = 0): void {
    this.showShopLabel(ObjectManager.$gameMap.getCurrentEventId(), id, labelIndex, shopLevel);
  }
  showLabel(labelIndex: number): void {
    this.showShopLabel(this._eventId, this._shopId, labelIndex, this._shopLevel);
  }
  refreshShop(): void {
    this.showShopLabel(this._eventId, this._shopId, this._labelIndex, this._shopLevel);
  }
  /** Loads a label. If the server refuses, the old one stays, and purchases still go to it. */
  showShopLabel(eventId: number, shopId: number, labelIndex: number, shopLevel: number): void {
    const wasOpen = this.isVisible();
    services.HttpManager.getmapshopdata(eventId, shopId, labelIndex, shopLevel, (reply) => {
      // The player has left the shop meanwhile, so it must not open again.
      if (wasOpen && !this.isVisible()) return;
      if (reply.state !== 0) return toast(reply.data);
      this._eventId = eventId;
      this._shopId = shopId;
      this._labelIndex = labelIndex;
      this._shopLevel = shopLevel;
      this._value = reply;
      // Points come with all yuanbao that the player spends, also outside the shop.
      const player = GameDataManager.$playerInfo;
      player.yuanbaojifen = reply.yuanbaojifen ?? player.yuanbaojifen;
      this.openLayer().setData(reply, shopId, labelIndex);
    });
  }

  private openLayer(): ShopLayer {
    this._shopLayer ??= showScreen(new ShopLayer(this), () => this.closeShop());
    return this._shopLayer;
  }
  /** Returns the open screen, or opens the last shop again. */
  returnLayer(): ShopLayer {
    const isOpen = !!this._shopLayer;
    const layer = this.openLayer();
    if (!isOpen && this._value) layer.setData(this._value, this._shopId, this._labelIndex);
    return layer;
  }
  closeShop(): void {
    this._shopLayer?.destroy();
    this._shopLayer = null;
  }
  isVisible(): boolean {
    return !!this._shopLayer;
  }

  // -------------------------------------------------------------- buying

  buyItem(id: number, shopType: string, payType: Currency, item: Ware, price: number, itemIndex: number): void {
    const [shopId, shelf] = [this._shopId, this._value];
    services.HttpManager.buyitem(shopId, id, this._eventId, this._labelIndex, this._shopLevel, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      this.restoreAllAfterShop(reply.data);
      const isBox = shopType === POINTS_BOX;
      if (!isBox) reportPurchase(shopId, payType, price, item, reply.data);
      // The player may have left the shop, or turned to another shelf, before a lost reply came.
      if (!this._shopLayer) return;
      if (isBox || shelf !== this._value) return this.refreshShop();
      this._shopLayer.setBuyCountAdd(itemIndex);
      this._shopLayer.setItemView();
      this._shopLayer.setMoneyPanel();
    });
  }
  restoreAllAfterShop(data: Bought): void {
    restoreAllAfterShop(data);
  }

  // -------------------------------------------------------------- new goods

  refreshShopWithCost(price: number, refreshType: Currency): void {
    const player = GameDataManager.$playerInfo;
    const party = ObjectManager.$gameParty;
    const isItem = refreshType !== 'yuanbao' && refreshType !== 'gold';
    const ownAmount = isItem ? party.GetItemNumberById(refreshType) : player[refreshType];
    if (price > ownAmount) {
      const [index, usual] = LACKING[isItem ? 'item' : refreshType];
      host.after(AFTER_QUESTION, () => toast(Functions.getMultilingualString(50, index, usual)));
      return;
    }
    services.HttpManager.refreshshoptime(this._shopId, this._eventId, this._labelIndex, this._shopLevel, (reply) => {
      if (reply.state === 0) {
        const { data, gold, yuanbao, consumeItemData } = reply;
        if (!isItem) {
          const remaining = { gold, yuanbao }[refreshType];
          trackCoins(refreshType === 'gold' ? '铜币' : '元宝', remaining + price, remaining, REFRESH_REASON);
        }
        setMoney({ gold, yuanbao });
        if (consumeItemData) party.resetOneItem(consumeItemData.itemID, consumeItemData.count);
        this._shopLayer?.setRefreshPanel(reply);
        this._shopLayer?.setItems(data.goods);
        this._shopLayer?.setMoneyPanel();
      } else toast(reply.data);
      this._shopLayer?.hideAcceptSellPanel();
    });
  }
}

declare module '../../services' {
  interface Services {
    ShopController: typeof ShopController;
  }
}
services.ShopController = ShopController;
