/** Shows one label of a shop, asks before each purchase, and counts down to the next goods. */
import { onMoneyChange } from '../../app/bus/hearPurse';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { playChoice, playClose } from '../../app/sound/playChoice';
import { DateUtil } from '../../app/util/DateUtil';
import { host } from '../../engine/host/host';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { Currency, Goods, ShopLabel } from '../../state/rows';
import { isFragmentType, looksOf, ownedOf, type Thing, tableKind } from '../../things/thing';
import type { GoodsCell } from './GoodsCell';
import { PurchasePanel } from './PurchasePanel';
import { isLocked, POINTS_BOX, type Ware } from './purchases';
import type { ShopController } from './ShopController';
import { UI_ShopUI } from './UI_ShopUI';

type Loaded = Extract<ReplyOf<'shop/getmapshopdata' | 'shop/refreshshoptime'>, { state: 0 }>;

const BOSS_SHOP = 9;
const MERGED_LEVEL = 5;
const KINDS: readonly string[] = ['item', 'weapon', 'armor', 'weaponpiece', 'armorpiece', 'soul'];

const text = (index: number, usual: string) => Functions.getMultilingualString(101, index, usual);

/** A currency as a thing, with the amount that is paid. */
const money = (currency: Currency, count?: number): Thing => ({
  itemID: currency === 'gold' ? itemIds.coins : currency === 'yuanbao' ? itemIds.yuanbao : currency,
  type: 'item',
  ...(count !== undefined && { count }),
});

/** Table row of a ware. Wares that no table knows are not shown. */
function rowOf({ type, itemID }: Goods) {
  const { getItemData, getWeaponsData, getArmorsData, getActorsData } = GameDataManager;
  const rows = { item: getItemData, weapon: getWeaponsData, armor: getArmorsData, soul: getActorsData };
  return KINDS.includes(type) ? rows[tableKind(type) as keyof typeof rows](itemID) : undefined;
}

export class ShopLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_ShopUI());
  private readonly question = new PurchasePanel('Panel_AcceptSell');
  private _labelData: ShopLabel | null = null;
  private _shopGoods: Goods[] = [];
  /** Time of the next new goods, by this device's clock: a count of seconds would stop while the device sleeps. */
  private refreshesAt = 0;
  private refreshCount = 0;
  private refreshShopPrice = 0;

  constructor(private readonly _controller: ShopController) {
    super();
    this.ui.Button_close.onClick(this, this.clickClose);
    this.ui.Button_refresh.onClick(this, this.displayRefreshPanel);
    onMoneyChange(this, () => this.setMoneyPanel());
    this.ui.List_item.renderHandler = (cell, index) => this.renderListItem(cell, index);
  }

  override onDestroy(): void {
    this.stopTimer();
    this.question.destroy();
  }
  isVisible(): boolean {
    return this.visible;
  }
  private clickClose(): void {
    playClose();
    this._controller.closeShop();
  }

  // -------------------------------------------------------------- one label

  setData(shopData: Loaded, shopid: number, labelIndex: number): void {
    const shop = GameDataManager.$MapShopControl.find((row) => row?.id === shopid);
    const label = shop?.label?.[labelIndex];
    if (!shop || !label) return;
    const { ui } = this;
    const isBox = label.shopType === POINTS_BOX;
    const isOther = label !== this._labelData;
    this._labelData = label;
    ui.sheet.visible = !isBox;
    ui.Panel_JiFenBox.visible = isBox;
    if (isBox) this.showJiFenBox(shopData);
    else {
      const { goods } = shopData.data;
      if (shopData.data.shopID === BOSS_SHOP) services.PveController.getInstance().hideTips();
      this.setItems(label.shownumber ? goods : [...goods].sort((a, b) => a.id - b.id));
      if (isOther) ui.List_item.scrollTo(0);
      this.setRefreshPanel(shopData);
    }
    this.setMoneyPanel();
    this.setJiFen();
    ui.image_name.skin = shop.titleImage;
    ui.room.show(shop.shopBG, shop.spine);
    this.setLabelButton(shop.label, labelIndex);
    const street = shop.merge?.button ?? [];
    this.setGroupShow(street, shopid);
    ui.fillWalls(shopid, { hasStreet: street.length > 0, hasTabs: shop.label.length > 1 });
  }

  private setLabelButton(labels: readonly ShopLabel[], shownIndex: number): void {
    const { tabs, Image_tail } = this.ui;
    Image_tail.visible = labels.length > 1 && labels.length <= tabs.length;
    tabs.forEach((tab, index) => {
      tab.visible = labels.length > 1 && index < labels.length;
      tab.label = [...(labels[index]?.labelName ?? '')].join('\n');
      tab.selected = index === shownIndex;
      tab.onClick(null, () => this._controller.showLabel(index));
    });
  }

  private setGroupShow(shops: readonly { shopid: number; name: string }[], shownShop: number): void {
    this.ui.panel_buttom.visible = shops.length > 0;
    this.ui.others.forEach((button, index) => {
      const shop = shops[index];
      button.visible = !!shop;
      if (!shop) return;
      button.label = shop.name;
      button.selected = shop.shopid === shownShop;
      button.onClick(null, () => {
        if (shop.shopid !== shownShop) this._controller.displayShop(shop.shopid, MERGED_LEVEL);
      });
    });
  }

  setMoneyPanel(): void {
    const currencies = this._labelData?.shopType === POINTS_BOX ? [] : (this._labelData?.payType ?? []);
    this.ui.purses.forEach((line, index) => {
      const currency = currencies[index];
      line.visible = currency !== undefined;
      if (currency !== undefined) line.show(money(currency, ownedOf(money(currency))));
    });
  }

  private setJiFen(): void {
    const points = GameDataManager.$playerInfo!.yuanbaojifen;
    const hasBoxes = !!Functions.getConfigValue('shifouyoujifenbaoxiang');
    const shopType = this._labelData?.shopType;
    // The box of a pawnshop belongs to the points beside it, so they stay in view.
    if (shopType !== POINTS_BOX) this.ui.points.visible = shopType === 'DangPu' && !!points && hasBoxes;
    this.ui.Text_jifen_num.text = String(points);
  }

  // -------------------------------------------------------------- goods

  setItems(goods: readonly Goods[]): void {
    this._shopGoods = goods.filter(rowOf);
    this.setItemView();
  }
  setItemView(): void {
    const { places, shade } = this.ui;
    places.visible = this._shopGoods.length < places.numChildren;
    this.ui.List_item.array = this._shopGoods;
    shade.visible = this._shopGoods.length > places.numChildren;
  }
  setBuyCountAdd(index: number): void {
    const goods = this._shopGoods[index];
    if (goods) goods.buyCount += 1;
  }

  private renderListItem(cell: GoodsCell, index: number): void {
    const goods = this._shopGoods[index]!;
    const { type, itemID, price, payType, buyCount, maxCount } = goods;
    const isMystery = !!goods.hideEquipImageAndName;
    const locked = isLocked(goods);
    const counts = !!this._labelData?.autoRefresh && maxCount > 0 && !(isMystery && maxCount === 1);
    const thing = this.shown(goods);
    cell.thing.show(thing);
    cell.price.show(money(payType, price));
    cell.show(thing.name, {
      count: counts ? `${buyCount}/${maxCount}` : '',
      isLocked: locked,
      locked: goods.closedMessage,
      canBuy: maxCount <= 0 || buyCount < maxCount,
    });
    cell.Button_buy_1.onClick(null, () => this.displayAcceptSellPanel(index, payType));
    cell.thing.onClick(null, () => {
      if (isMystery) return;
      const details = services.EquipItemLayer.getInstance();
      details.setItem(itemID, tableKind(type), isFragmentType(type));
      details.setbuy(index, payType, locked);
    });
  }

  /** The thing as it lies on the shelf. */
  private shown(goods: Goods): Thing & { name: string } {
    const { itemID, type, count } = goods;
    const looks = goods.hideEquipImageAndName ? this.hidden(goods) : { name: this.nameOf(goods) };
    return { itemID, type, count, ...looks };
  }
  private nameOf(goods: Goods): string {
    const isPart = goods.type === 'soul' || isFragmentType(goods.type);
    return looksOf({ itemID: goods.itemID, type: goods.type }).name + (isPart ? text(4, '碎片') : '');
  }
  /** Look of a mysterious piece, of which the player only knows the kind. */
  private hidden(goods: Goods) {
    const kind = tableKind(goods.type) === 'armor' ? text(1, '护具') : text(2, '武器');
    const { etypeId = 1 } = rowOf(goods) as { etypeId?: number };
    const image = loadSystem(`imageForUnknowEquip0${etypeId}`);
    return { name: text(3, '神秘') + kind, image, quality: 0, fragmentImage: '' };
  }

  // -------------------------------------------------------------- buying

  displayAcceptSellPanel(index: number, payType: Currency): void {
    const goods = this._shopGoods[index];
    if (!goods) return;
    const tellsOwned = !!this._labelData?.autoRefresh && !goods.hideEquipImageAndName;
    playChoice();
    this.question.offer(this.shown(goods), text(5, '是否购买'), () => this.clickBuyItem(goods, payType), {
      price: money(payType, goods.price),
      more: tellsOwned ? `${text(6, '(已拥有:')}${ownedOf(goods)})` : '',
    });
  }
  hideAcceptSellPanel(): void {
    this.question.removeSelf();
  }
  /** Buys the ware that the player was asked about, also when its place on the shelf has another one by now. */
  private clickBuyItem(goods: Goods, payType: Currency): void {
    const index = this._shopGoods.findIndex(({ id }) => id === goods.id);
    const row = rowOf(goods)!;
    const ware: Ware = { id: row.id, name: row.name, type: goods.type };
    this.hideAcceptSellPanel();
    this._controller.buyItem(goods.id, this._labelData!.shopType, payType, ware, goods.price, index);
  }

  private showJiFenBox({ data }: Loaded): void {
    const { ui } = this;
    const box = data.goods[0];
    this.stopTimer();
    ui.Panel_refresh.visible = false;
    this._shopGoods = box ? [box] : [];
    if (!box) return;
    const { itemID, type, count, price } = box;
    ui.Panel_JiFenBox.show({ itemID, type, count }, GameDataManager.$playerInfo!.yuanbaojifen ?? 0, price);
    ui.Panel_JiFenBox.Button_opne.onClick(null, () => this.clickBuyItem(box, box.payType));
  }

  // -------------------------------------------------------------- new goods

  setRefreshPanel(shopData: Loaded): void {
    const { ui } = this;
    const { refreshDate } = shopData.data;
    ui.Panel_refresh.visible = !!refreshDate;
    this.stopTimer();
    if (!refreshDate) return;
    const canPay = !!this._labelData?.needRefresh;
    this.refreshCount = shopData.refreshCount ?? this.refreshCount;
    // If the time has passed already, new goods come in a second.
    this.refreshesAt = host.now() + Math.max(SECOND, refreshDate - shopData.localDate);
    for (const part of [ui.Text_timestitle, ui.Text_times, ui.Button_refresh]) part.visible = canPay;
    if (canPay) this.refreshShopPrice = shopData.refreshShopPrice;
    ui.Text_times.text = `${this.refreshCount}/${this._labelData?.maxRefreshCount ?? 0}`;
    ui.Text_timer.text = DateUtil.getFormatBySecond(this.secondsLeft);
    timer.loop(SECOND, this, this.count);
  }
  stopTimer(): void {
    timer.clear(this, this.count);
  }
  private get secondsLeft(): number {
    return Math.max(0, Math.round((this.refreshesAt - host.now()) / SECOND));
  }
  private count(): void {
    const remaining = this.secondsLeft;
    this.ui.Text_timer.text = DateUtil.getFormatBySecond(remaining);
    if (remaining > 0) return;
    this.stopTimer();
    this._controller.refreshShop();
  }

  private displayRefreshPanel(): void {
    playChoice();
    const { refreshUseItem, refreshType } = this._labelData!;
    const token = Number(Functions.getFormula(formulaIds.refreshToken, '178'));
    const ask = (question: string, price: number, currency: Currency) =>
      TipsLayer.getInstance().showConfirmDialog(question, () => this._controller.refreshShopWithCost(price, currency));
    if (refreshUseItem && ObjectManager.$gameParty.GetItemNumberById(token) > 0) {
      return ask(text(8, '是否花费 1刷新令 刷新商店'), 1, token);
    }
    const currency = refreshType ?? 'yuanbao';
    const words = {
      gold: () => text(9, '铜币 刷新商店'),
      yuanbao: () => text(10, '元宝 刷新商店'),
    }[currency as 'gold' | 'yuanbao'];
    const questionEnd =
      words?.() ?? (GameDataManager.getItemData(Number(currency))?.name ?? '') + text(11, ' 刷新商店');
    ask(text(7, '是否花费 ') + this.refreshShopPrice + questionEnd, this.refreshShopPrice, currency);
  }
}
