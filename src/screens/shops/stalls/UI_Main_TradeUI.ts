/** The form in which a player offers goods: how many, and for how much. */
import {
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  frame,
  Image,
  input,
  Layout,
  label,
  note,
  primaryButton,
  row,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { ThingCell } from '../../things/ThingCell';

const FIELD = { width: 360, type: 'number', maxChars: 9 } as const;
const yuanbao = () => new Image('image/UI_Public_PList.Dir/icon_gold.png').at({ width: 48, height: 48 });

export class UI_Main_TradeUI extends Layout {
  readonly image_item_bg = new ThingCell({ size: 150, name: false, glow: true });
  readonly Text_itemname = label({ size: 38 });
  readonly TextInput_number = input('请输入数量', FIELD);
  readonly TextInput_price = input('请输入价格', FIELD);
  readonly Text_cost = label({ size: 28, color: 'seal' });
  readonly Button_get = primaryButton('开始寄售', { width: 280 });
  readonly Text_tips = note('*商人每日0点清空货架，未卖出商品将自动退回', { size: 24 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const line = (name: string, ...parts: DisplayNode[]) =>
      row({ gap: 20, width: 620 }, label(name, { size: 34 }), ...parts);
    this.compose(
      dimmed(),
      frame(
        '寄 售',
        { width: 800, gap: 26, padding: [120, 60, 46, 60] },
        column({ gap: 10 }, this.image_item_bg, this.Text_itemname),
        line('数量', this.TextInput_number),
        line('总价', this.TextInput_price, yuanbao()),
        row({ gap: 8 }, this.Text_cost, yuanbao()),
        this.Button_get,
        this.Text_tips,
        this.Button_close,
      ),
    );
  }
}

REG('ui.UI_Main_TradeUI', UI_Main_TradeUI);
