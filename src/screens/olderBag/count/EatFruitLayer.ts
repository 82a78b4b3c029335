/** The dialog that asks how many of an item are to be used, and explains why none can be. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import { clamp } from '../../../engine/base/num';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import type { Limit } from './fruitLimit';
import { UI_Public_UseWithCountUI } from './UI_Public_UseWithCountUI';

const text = (index: number, usual: string) => Functions.getMultilingualString(64, index, usual);

export class EatFruitLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Public_UseWithCountUI());
  private owned = 0;
  private most = 0;
  private count = 0;

  constructor(close: () => void) {
    super();
    const { ui } = this;
    const { Image_input } = ui;
    const steps = [
      [ui.Button_min, Number.NEGATIVE_INFINITY],
      [ui.Button_ten, -10],
      [ui.Button_reduce, -1],
      [ui.Button_add, 1],
      [ui.Button_ten_1, 10],
      [ui.Button_max, Number.POSITIVE_INFINITY],
    ] as const;
    for (const [button, step] of steps) {
      button.onClick(null, () => {
        playChoice();
        this.setNum(this.count + step);
      });
    }
    ui.Button_input.onClick(null, () => {
      playChoice();
      Image_input.TextInput_num.text = '';
      Image_input.visible = true;
    });
    Image_input.Button_confirm_1.onClick(null, () => this.saveTextInput());
    Image_input.Button_cancel_1.onClick(null, () => {
      Image_input.visible = false;
    });
    for (const button of [ui.Button_close, ui.Button_cancel]) button.onClick(null, close);
  }

  show({ id, name }: ItemRow): void {
    const { ui } = this;
    this.owned = ObjectManager.$gameParty.GetItemNumberById(id);
    ui.image_item_bg.show({ itemID: id, type: 'item' });
    ui.Text_Item_Name.text = text(1, '物品名称:') + name;
    ui.Text_Item_Count.text = text(2, '当前拥有:') + this.owned;
  }

  /** Asks for a number, which can't be more than the player has. */
  ask({ most, refusal }: Limit, confirmed: (count: number) => void): void {
    this.most = Math.max(0, Math.min(most, this.owned));
    this.setNum(1);
    this.ui.Button_confirm.onClick(null, () => {
      playChoice();
      if (this.count > 0) confirmed(this.count);
      else toast(refusal);
    });
  }

  private setNum(count: number): void {
    this.count = clamp(count, Math.min(1, this.most), this.most);
    this.ui.Text_num.text = String(this.count);
  }
  private saveTextInput(): void {
    const { Image_input } = this.ui;
    const count = Math.trunc(Number(Image_input.TextInput_num.text));
    if (!count) return toast(text(5, '请输入使用数量!'));
    this.setNum(count);
    Image_input.visible = false;
  }
}
