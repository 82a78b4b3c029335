/** The popup for one kind of exchange, which stays the same while it is open. */
import { loadSystem } from '../../../app/resources/addresses';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { sound } from '../../../engine/sound';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { ExchangeController } from './ExchangeController';
import { GOODS, type Kind } from './goods';
import { UI_ExchangeUI } from './UI_ExchangeUI';

export class ExchangeLayer extends BaseLayer {
  /** Yuanbao for one exchange; 0 until the server has named its price. */
  private _buyCount = 0;
  private readonly _exchangeLayer = this.addChild(new UI_ExchangeUI());

  constructor(
    private readonly _contorller: ExchangeController,
    private readonly _type: Kind,
  ) {
    super();
    const ui = this._exchangeLayer;
    for (const button of [ui.Button_close, ui.Button_cancel]) button.onClick(this, this.removeExchangeLayer);
    ui.Button_confirm_1.onClick(this, this.buyResource, 1);
    ui.Button_confirm_50.onClick(this, this.buyResource, 50);
    ui.Button_confirm_100.onClick(this, this.buyResource, 100);
  }

  override onAwake(): void {
    const ui = this._exchangeLayer;
    const { item, icon, name, description, scales } = GOODS[this._type];
    this.buyCallBack();
    ui.scales.skin = scales;
    ui.Text_name.text = Functions.getMultilingualString(68, ...name);
    ui.Text_type.text = Functions.getMultilingualString(68, ...description);
    ui.Image_equip.skin = ui.exchangeIcon.skin = loadSystem(icon);
    const { quality = 0 } = GameDataManager.$dataItems[item] ?? {};
    ui.Image_equip_bg.quality = quality;
    Functions.setQualitySK(ui.Image_equip_bg, { quality });
  }

  isGoldType(): boolean {
    return this._type === 1;
  }
  isFoodType(): boolean {
    return this._type === 2;
  }
  isVisible(): boolean {
    return this._exchangeLayer.visible;
  }

  setRateData(rate: number, baseValue: number): void {
    if (this.destroyed) return;
    const ui = this._exchangeLayer;
    this._buyCount = baseValue;
    ui.Text_coin_number.text = ui.Text_Polygeneral_coin_number.text = String(baseValue);
    ui.Text_coin_number_0.text = String(rate);
    for (const { times, price } of ui.prices) price.text = String(baseValue * times);
  }

  /** Buys, as soon as the price is known. The server decides whether the player can pay. */
  buyResource(times = 1): void {
    if (!this._buyCount) return;
    sound.playSound(GameDataManager.$SND_FILE_COMPOSE);
    const again = () => this.buyCallBack();
    if (this.isGoldType()) this._contorller.buyGold(this._buyCount * times, again, times);
    else this._contorller.buyFood(this._buyCount * times, again, times);
  }

  /** Asks for the price again, since each purchase may change it. */
  buyCallBack(): void {
    const show = (rate: number, price: number) => this.setRateData(rate, price);
    if (this.isGoldType()) this._contorller.exchangeGoldRate(show);
    else this._contorller.exchangeFoodRate(show);
  }

  removeExchangeLayer(): void {
    this._contorller.removeExchangeLayer();
  }
}
