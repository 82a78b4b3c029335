/** Layout of the popup that asks how many of an item are used. The player changes the number in steps, or writes it. */
import { answerButtons, QUESTION } from '../../../app/popups/layouts/shared';
import { REG } from '../../../engine/base/registry';
import {
  area,
  button,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  input,
  Layout,
  label,
  lacquerBand,
  primaryButton,
  row,
  smallButton,
} from '../../../engine/index';
import { BagStage } from '../../../things/shelves/BagStage';

const STEP = { width: 92 };

/** The box in which the player writes the number. */
class CountInputUI extends Layout {
  readonly TextInput_num = input('', { width: 320, type: 'number', restrict: '0-9' });
  readonly Button_confirm_1 = primaryButton('确 认');
  readonly Button_cancel_1 = button('取 消');

  constructor() {
    super();
    this.TextInput_num.choosesAll = true;
    const buttons = answerButtons(this.Button_confirm_1, this.Button_cancel_1);
    this.compose(dimmed(), frame('手动输入', { ...QUESTION, width: 640 }, this.TextInput_num, buttons));
  }
}

export class UI_Public_UseWithCountUI extends Layout {
  readonly Text_Item_Name = label({ size: 34, color: 'paper', outline: 4, fit: 400 });
  readonly Text_Item_Count = label({ size: 30, color: 'goldLight', outline: 3 });
  readonly image_item_bg = new BagStage(
    'piece',
    column({ gap: 10, align: 'start' }, this.Text_Item_Name, this.Text_Item_Count).at({ left: 30, top: 26 }),
  );
  readonly Button_min = smallButton('MIN', STEP);
  readonly Button_ten = smallButton('-10', STEP);
  readonly Button_reduce = smallButton('-', STEP);
  readonly Button_add = smallButton('+', STEP);
  readonly Button_ten_1 = smallButton('+10', STEP);
  readonly Button_max = smallButton('MAX', STEP);
  readonly Text_num = label({ size: 40, fit: 130 });
  readonly Button_input = smallButton('手动输入', { width: 170 });
  readonly Button_cancel = button('取 消');
  readonly Button_confirm = primaryButton('使 用');
  readonly Button_close = closeButton();
  readonly Image_input = new CountInputUI().at({ visible: false });

  constructor() {
    super();
    const count = area({ width: 150, height: 60 }, ground('row'), this.Text_num.at({ centerX: 0, centerY: 0 }));
    const { Button_min, Button_ten, Button_reduce, Button_add, Button_ten_1, Button_max } = this;
    this.compose(
      dimmed(),
      frame(
        '批量使用',
        { ...QUESTION, width: 880, gap: 24, padding: [86, 8, 36, 8] },
        lacquerBand(864, 362, this.image_item_bg.at({ centerX: 0, centerY: 0 })),
        row({ gap: 10 }, Button_min, Button_ten, Button_reduce, count, Button_add, Button_ten_1, Button_max),
        this.Button_input,
        answerButtons(this.Button_confirm, this.Button_cancel),
        this.Button_close,
      ),
      this.Image_input,
    );
  }
}

REG('ui.UI_Public_UseWithCountUI', UI_Public_UseWithCountUI);
