/**
 * The popup that explains a thing wherever its picture is tapped. There is only one: another thing
 * replaces the shown one.
 *
 *     services.EquipItemLayer.getInstance().setItem(id, 'weapon');
 */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { playChoice, playClose } from '../../app/sound/playChoice';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import type { Currency, EquipStats } from '../../state/rows';
import { isFragmentType, looksOf, tableKind } from '../../things/thing';
import { describe } from './describe';
import { UI_Equip_01UI, withNames } from './UI_Equip_01UI';

/** Above the list of rewards, but below the sheet that this popup itself opens. */
const OVER_REWARDS = 200;

export class EquipItemLayer extends BaseLayer {
  static readonly getInstance = perLogin(() => {
    const layer = new EquipItemLayer();
    return showScreen(layer, () => layer.remove());
  });
  _itemID = 0;
  _type = 'item';
  /** Index of the ware in its shop, and the money that pays for it. */
  _index = 0;
  type: Currency = 'gold';
  private readonly _node = this.addChild(new UI_Equip_01UI());

  constructor() {
    super();
    this.zOrder = OVER_REWARDS;
    this.visible = false;
    const { Button_close, Button_Buy, Buttton_info } = this._node;
    Button_close.onClick(this, this.closeLayer);
    Button_Buy.onClick(this, this.buycallback);
    Buttton_info.onClick(this, () => this.showInfoLayer(this._itemID, this._type));
  }

  /** Describes a thing, or closes when no table knows it. */
  setItem(itemID: number | string, type: string, isFragment = false, equipData: EquipStats | null = null): void {
    const kind = tableKind(type);
    const inPieces = isFragment || isFragmentType(type);
    const description = describe(Number(itemID), kind, inPieces, equipData);
    if (!description) {
      this.remove();
      return;
    }
    playChoice();
    this._itemID = Number(itemID);
    this._type = kind;
    this.visible = true;

    const ui = this._node;
    const { quality, sections } = description;
    const stage = ui.image_award_bg_1;
    stage.show({ itemID: this._itemID, type: kind }, quality, description.name, '');
    stage.image_debri.skin = looksOf({ itemID: this._itemID, type: inPieces ? `${kind}piece` : kind }).fragmentImage;
    stage.image_debri.visible = !!stage.image_debri.skin;
    stage.Text_type.text = description.kind;
    stage.Text_canSell.text = description.grade ?? '';
    stage.Text_haveNumber.text = description.owned ?? '';
    ui.Buttton_info.visible = !!description.owned;
    ui.showValues(description.values ?? []);
    ui.sections.forEach((section, index) => {
      const { heading, text } = sections[index] ?? { heading: '', text: '' };
      section.visible = !!heading;
      section.write(heading, withNames(text.trimEnd().replaceAll('\n', '<br>')), index === 0);
    });
    ui.Button_Buy.visible = false;
  }

  /** Offers the thing for sale; call it after `setItem`. */
  setbuy(index: number, paytype: Currency, isLocked: boolean): void {
    this._node.Button_Buy.visible = !isLocked;
    this._index = index;
    this.type = paytype;
  }

  buycallback(): void {
    this.closeLayer();
    services.ShopController.getInstance().returnLayer().displayAcceptSellPanel(this._index, this.type);
  }

  showInfoLayer(itemID: number, type: string): void {
    playChoice();
    services.EquipDetailsController.getInstance().showEquipDetailLayer(itemID, type);
  }

  closeLayer(): void {
    playClose();
    this.remove();
  }

  private remove(): void {
    EquipItemLayer.getInstance.forget();
    this.destroy();
  }
}

declare module '../../services' {
  interface Services {
    EquipItemLayer: typeof EquipItemLayer;
  }
}
services.EquipItemLayer = EquipItemLayer;
