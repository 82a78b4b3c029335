/** Layout of the form in which a player offers goods: the thing at the left, its number and its price at the right. */
import { REG } from '../../../engine/base/registry';
import {
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  Image,
  input,
  Layout,
  label,
  note,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { besideWare } from '../PurchasePanel';
import { WareStage } from '../WareStage';

const PANEL = 960;
const TEXTS = 550;
const FIELD = { type: 'number', maxChars: 9 } as const;
const yuanbao = (size: number) =>
  new Image('image/UI_Public_PList.Dir/icon_gold.png').at({ width: size, height: size });

export class UI_Main_TradeUI extends Layout {
  readonly stage = new WareStage({ picture: 'image_item' });
  readonly Text_itemname = label({ size: 50, fit: TEXTS });
  readonly TextInput_number = input('请输入数量', { ...FIELD, width: 448 });
  readonly TextInput_price = input('请输入价格', { ...FIELD, width: 380 });
  readonly Text_cost = label({ size: 30, color: 'seal' });
  readonly Button_get = primaryButton('开始寄售', { width: 280, height: 96 });
  readonly Text_tips = note('*商人每日0点清空货架，未卖出商品将自动退回', { size: 24, fit: TEXTS });
  readonly Button_close = closeButton();

  constructor() {
    super();
    for (const field of [this.TextInput_number, this.TextInput_price]) {
      field.height = 76;
      field.textNode.fontSize = field.promptNode.fontSize = 38;
    }
    const line = (name: string, ...parts: DisplayNode[]) =>
      row({ gap: 20, width: TEXTS }, label(name, { size: 38 }), ...parts);
    this.compose(
      dimmed(),
      besideWare(
        PANEL,
        this.stage,
        column(
          { gap: 20 },
          title('寄 售', { color: 'seal' }),
          this.Text_itemname,
          line('数量', this.TextInput_number),
          line('总价', this.TextInput_price, yuanbao(52)),
          row({ width: TEXTS, justify: 'between' }, row({ gap: 8 }, this.Text_cost, yuanbao(42)), this.Button_get),
          this.Text_tips,
        ).at({ left: 374, centerY: 0 }),
        this.Button_close,
      ),
    );
  }
}

REG('ui.UI_Main_TradeUI', UI_Main_TradeUI);
