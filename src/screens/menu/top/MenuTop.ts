/** The bar of currencies over the map: each pill slides in from above and out again. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showBeneathScreens } from '../../../app/screens/openScreens';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { ease, tween } from '../../../engine/time/tween';
import { services } from '../../../services';
import { PlotGuide } from '../guide/PlotGuide';
import type { MenuTopController } from './MenuTopController';
import { HIDDEN, SHOWN, UI_Public_topUI } from './UI_Public_topUI';

const SLIDE = 1000;
const COINS = 1 as const;
const FOOD = 2 as const;

export class MenuTop extends BaseLayer {
  readonly TopNode = this.addChild(new UI_Public_topUI());
  private _showNow = true;

  constructor(private readonly _contorller: MenuTopController) {
    super();
    const { Button_1, Button_2, Button_3 } = this.TopNode;
    Button_1.onClick(this, this.showRechage, 1);
    Button_3.onClick(this, this.showExchangeLayer, COINS);
    Button_2.onClick(this, this.showExchangeLayer, FOOD);
    showBeneathScreens(this);
  }

  showRechage(_num: number): void {
    services.RechargeController?.show();
  }
  showExchangeLayer(type: 1 | 2): void {
    this._contorller.showExchangeLayer(type);
  }

  setYuanbaoNumber(num: string): void {
    this.TopNode.Text_yuanbao_number.text = num;
  }
  setGoldNumber(num: string): void {
    this.TopNode.Text_coin_number.text = num;
  }
  setFoodNumber(num: string): void {
    this.TopNode.Text_forage_number.text = num;
  }

  yuanbaoVisible(): void {
    this.TopNode.image_yuanbao_bg.visible = PlotGuide.getTopGoldVisible();
  }
  setYuanbaoVisible(visible: boolean): void {
    if (visible) this._showNow = true;
    this.slide(this.TopNode.image_yuanbao_bg, visible);
  }
  setCoinVisible(visible: boolean): void {
    this.slide(this.TopNode.image_coin_bg, visible);
  }
  setForageVisible(visible: boolean): void {
    this.slide(this.TopNode.image_forage_bg, visible);
  }

  /** Slides a pill in or out. A pill that is out hides, unless the bar was called back meanwhile. */
  private slide(pill: DisplayNode, visible: boolean): void {
    if (visible) {
      pill.visible = true;
      tween(pill, { y: SHOWN }, SLIDE, ease.circOut);
      return;
    }
    this._showNow = false;
    const onDone = () => {
      if (!this._showNow) pill.visible = false;
    };
    tween(pill, { y: HIDDEN }, SLIDE, ease.circOut, { onDone });
  }
}
