/** Offers goods of the player on a stall: proposes the lowest price, names the fee, and sells. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showScreen } from '../../../app/screens/openScreens';
import { qualityInk } from '../../../engine/index';
import { timer } from '../../../engine/time/frames';
import type { Consignment, ConsignmentKind } from '../../../net/routes/trade';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { stallFee } from '../../../state/sharedRules';
import { looksOf, ownedOf, type Thing } from '../../../things/thing';
import { goodsAsThing, leastPrice } from './prices';
import { UI_Main_TradeUI } from './UI_Main_TradeUI';

const LOOK = 200;
/** Kinds that are sold as single pieces, so that the number can't be changed. */
const SINGLE: readonly ConsignmentKind[] = ['weapon', 'armor', 'house'];
/** Number of the text that tells the player that he has too few, by kind. */
const SHORT: Partial<Record<ConsignmentKind, number>> = { gold: 3, food: 5, item: 6, soul: 6 };
const MONEY: readonly ConsignmentKind[] = ['gold', 'food'];

const text = (index: number, usual: string) => Functions.getMultilingualString(104, index, usual);
const numberIn = (text: string) => Number.parseInt(text, 10);
const isWhole = (value: number) => /^\d+$/.test(String(value));

export class UserShopSellLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Main_TradeUI());
  private type: ConsignmentKind = 'item';
  private thing: Thing = { itemID: 0, type: 'item' };
  private stall = { mapID: 0, eventID: 0 };
  private house = { mapID: 0, eventID: 0 };
  private selfID: number | string = '';
  private least = 0;
  private lastInput = { count: 0, price: 0 };

  constructor() {
    super();
    this.ui.Button_close.onClick(this, this.clickClosed);
    this.ui.Button_get.onClick(this, this.clickSell);
    showScreen(this, () => this.destroy());
    timer.loop(LOOK, this, this.look);
  }
  override onDestroy(): void {
    timer.clear(this, this.look);
  }

  setSellItem(
    type: ConsignmentKind,
    itemID: number,
    mapID: number,
    eventID: number,
    selfID: number | string = '',
  ): void {
    const { ui } = this;
    Object.assign(this, { type, selfID, stall: { mapID, eventID }, thing: goodsAsThing(type, itemID), least: 0 });
    ui.TextInput_number.prompt = text(11, '请输入数量');
    ui.TextInput_price.prompt = text(12, '请输入价格');
    ui.TextInput_number.editable = !SINGLE.includes(type);
    ui.Text_cost.text = text(13, '*手续费 0');
    ui.stage.show(this.thing);
    const { name, quality } = looksOf(this.thing);
    ui.Text_itemname.text = name;
    ui.Text_itemname.color = qualityInk(quality);
    if (!MONEY.includes(type)) this.propose(1);
  }
  setHouseItem(mapID: number, eventID: number): void {
    this.house = { mapID, eventID };
  }

  /** Proposes the lowest price for this number. */
  private propose(count: number): void {
    this.least = leastPrice(this.thing, count);
    this.lastInput = { count, price: this.least };
    if (this.ui.TextInput_number.text !== String(count)) this.ui.TextInput_number.text = String(count);
    this.ui.TextInput_price.text = String(this.least);
    this.showFee(1, this.least);
  }
  private showFee(index: number, price: number): void {
    this.ui.Text_cost.text = text(index, '*手续费 ') + stallFee(price);
  }

  private look(): void {
    const count = numberIn(this.ui.TextInput_number.text);
    if (count >= 0 && count !== this.lastInput.count) this.propose(count);
    const price = numberIn(this.ui.TextInput_price.text);
    if (!(price >= 0) || price === this.lastInput.price) return;
    this.lastInput.price = price;
    this.showFee(2, price);
  }

  // -------------------------------------------------------------- selling

  private refusal(count: number, price: number): string {
    const short = SHORT[this.type];
    if (short && ownedOf(this.thing) < count) return text(short, '数量不够');
    if (price < this.least) return text(7, '价格不能低于') + this.least;
    if (!isWhole(count) || !isWhole(price)) return text(8, '必须是整数');
    return count < 1 ? text(9, '数量必须大于1') : '';
  }

  private async clickSell(): Promise<void> {
    // If the number was changed a moment ago, its lowest price is worked out now.
    this.look();
    const { type, stall, house, selfID, thing } = this;
    const [count, price] = [this.ui.TextInput_number, this.ui.TextInput_price].map(({ text: written }) =>
      numberIn(written),
    ) as [number, number];
    const refusal = this.refusal(count, price);
    if (refusal) return toast(refusal);
    const reply = await services.HttpManager.sellItem(
      stall.mapID,
      stall.eventID,
      type,
      count,
      price,
      selfID,
      thing.itemID,
      house.mapID,
      house.eventID,
    );
    if (reply.state !== 0) return toast(reply.data);
    toast(text(10, '寄售成功'));
    this.handOver(reply.data, count);
    if (!MONEY.includes(type)) services.EquipMenuController?.getInstance().closeMenuLayer();
    this.clickClosed();
  }

  private handOver({ type, count, equips, house }: Consignment, entered: number): void {
    const party = ObjectManager.$gameParty;
    const { itemID } = this.thing;
    const piece = equips?.[0];
    if (type === 'gold' || type === 'food') {
      GameDataManager.$playerInfo[type] -= count;
      services.MenuTopController.getInstance().refreshUserInfo();
    } else if (type === 'item') party.gainUserItem(GameDataManager.getItemData(itemID), -entered);
    else if (type === 'soul') party.gainSoul({ id: itemID }, -entered);
    else if (type === 'house') party.gainHouseItem(house!.mapID, house!.eventID, -count);
    else if (piece) {
      const row = type === 'weapon' ? GameDataManager.getWeaponsData(itemID) : GameDataManager.getArmorsData(itemID);
      party.loseItem(row, 1, piece);
    }
  }

  private clickClosed(): void {
    this.destroy();
  }
}

declare module '../../../services' {
  interface Services {
    UserShopSellLayer: typeof UserShopSellLayer;
  }
}
services.UserShopSellLayer = UserShopSellLayer;
