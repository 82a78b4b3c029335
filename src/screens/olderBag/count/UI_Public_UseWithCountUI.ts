/** Asks how many of an item are to be used. */
import { answers, QUESTION } from '../../../app/popups/layouts/shared';
import { REG } from '../../../engine/base/registry';
import { button, closeButton, column, dimmed, frame, Layout, label, primaryButton } from '../../../engine/index';
import { CountField } from '../../../things/CountField';
import { BagStage } from '../../../things/shelves/BagStage';

export class UI_Public_UseWithCountUI extends Layout {
  readonly Text_Item_Name = label({ size: 34, color: 'paper', outline: 4, fit: 400 });
  readonly Text_Item_Count = label({ size: 30, color: 'goldLight', outline: 3 });
  readonly image_item_bg = new BagStage(
    'piece',
    column({ gap: 10, align: 'start' }, this.Text_Item_Name, this.Text_Item_Count).at({ left: 30, top: 26 }),
  );
  readonly amount = new CountField('TextInput_num');
  /** Tells why none can be used. */
  readonly reason = label({ size: 30, color: 'seal' }).at({ visible: false });
  readonly Button_cancel = button('取 消');
  readonly Button_confirm = primaryButton('使 用');
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(),
      frame(
        '批量使用',
        { ...QUESTION, width: 940, padding: [108, 24, 36, 24] },
        this.image_item_bg,
        this.amount,
        this.reason,
        answers(this.Button_confirm, this.Button_cancel),
        this.Button_close,
      ),
    );
  }
}

REG('ui.UI_Public_UseWithCountUI', UI_Public_UseWithCountUI);
