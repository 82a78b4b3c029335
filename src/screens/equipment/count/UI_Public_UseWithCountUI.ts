/** Asks how many of an item are to be used. */
import { answers, QUESTION } from '../../../app/popups/layouts/shared';
import {
  button,
  closeButton,
  column,
  dimmed,
  frame,
  Layout,
  label,
  note,
  primaryButton,
  row,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { CountField } from '../../things/CountField';
import { ThingCell } from '../../things/ThingCell';

export class UI_Public_UseWithCountUI extends Layout {
  readonly image_item_bg = new ThingCell({ size: 150, name: false, tap: false, glow: true });
  readonly Text_Item_Name = label({ size: 34 });
  readonly Text_Item_Count = note({ size: 30 });
  readonly amount = new CountField('TextInput_num');
  readonly Button_cancel = button('取 消');
  readonly Button_confirm = primaryButton('使 用');
  readonly Button_close = closeButton();

  constructor() {
    super();
    const names = column({ gap: 16, align: 'start' }, this.Text_Item_Name, this.Text_Item_Count);
    this.compose(
      dimmed(),
      frame(
        '批量使用',
        { ...QUESTION, width: 940 },
        row({ gap: 30 }, this.image_item_bg, names),
        this.amount,
        answers(this.Button_confirm, this.Button_cancel),
        this.Button_close,
      ),
    );
  }
}

REG('ui.UI_Public_UseWithCountUI', UI_Public_UseWithCountUI);
