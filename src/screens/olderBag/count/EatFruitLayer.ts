/** The dialog that asks how many of an item are to be used, and explains why none can be. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import type { Limit } from './fruitLimit';
import { UI_Public_UseWithCountUI } from './UI_Public_UseWithCountUI';

const text = (index: number, usual: string) => Functions.getMultilingualString(64, index, usual);

export class EatFruitLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Public_UseWithCountUI());
  private owned = 0;

  constructor(close: () => void) {
    super();
    for (const button of [this.ui.Button_close, this.ui.Button_cancel]) button.onClick(null, close);
  }

  show({ id, name }: ItemRow): void {
    const { ui } = this;
    this.owned = ObjectManager.getGame_Party().GetItemNumberById(id);
    ui.image_item_bg.show({ itemID: id, type: 'item' });
    ui.Text_Item_Name.text = text(1, '物品名称:') + name;
    ui.Text_Item_Count.text = text(2, '当前拥有:') + this.owned;
  }

  /** Asks for a number, which can't be more than the player has. */
  ask({ most, refusal }: Limit, confirmed: (count: number) => void): void {
    const { amount, reason, Button_confirm } = this.ui;
    amount.most = Math.min(most, this.owned);
    reason.text = refusal;
    reason.visible = amount.most <= 0;
    Button_confirm.onClick(null, () => {
      playChoice();
      if (amount.value > 0) confirmed(amount.value);
      else toast(refusal);
    });
  }
}
