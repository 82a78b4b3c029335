/**
 * Layout of the exchange: a pair of scales with yuanbao on one side and copper coins or food on the other, and a button
 * for each amount.
 */
import { REG } from '../../../engine/base/registry';
import {
  area,
  button,
  closeButton,
  column,
  dimmed,
  frame,
  Image,
  itemFrame,
  Layout,
  label,
  note,
  primaryButton,
  row,
} from '../../../engine/index';
import { addGlow } from '../../../things/addGlow';

const SCALES = { width: 1104, height: 392 };
const COIN = { width: 54, height: 54 };
const yuanbao = (size = COIN) => new Image('image/UI_Public_PList.Dir/icon_gold.png').at(size);
/** Number below a dish of the scales. */
const number = () => label({ size: 64, color: 'goldLight' });
const amountLine = (icon: Image, amount: ReturnType<typeof number>) =>
  area({ width: 300, height: 84 }, row({ gap: 12 }, icon, amount).at({ centerX: 0, centerY: 0 }));

export class UI_ExchangeUI extends Layout {
  readonly scales = new Image().at(SCALES);
  readonly Image_equip = new Image();
  readonly Image_equip_bg = itemFrame({ icon: this.Image_equip, size: 132 });
  readonly Text_name = label({ size: 44 });
  readonly Text_type = note({ size: 30 });
  readonly Text_coin_number = number();
  readonly exchangeIcon = new Image().at(COIN);
  readonly Text_coin_number_0 = number();
  readonly Image_gold_0 = yuanbao({ width: 64, height: 64 });
  readonly Text_Polygeneral_coin_number = label({ size: 44 });
  readonly Button_confirm_1 = primaryButton('1 次', { width: 412, height: 104 });
  readonly Button_confirm_50 = button('50次', { width: 240, height: 84 });
  readonly Button_confirm_100 = button('100次', { width: 240, height: 84 });
  /** Prices below the three buttons. */
  readonly prices = [1, 50, 100].map((times) => ({ times, price: label({ size: 28 }) }));
  readonly Button_cancel = button('取 消').at({ visible: false });
  readonly Button_close = closeButton();
  readonly image_exchange = frame(
    '兑 换',
    { width: 1120, height: 860, padding: 0 },
    this.scales.at({ left: 8, top: 78 }),
    amountLine(yuanbao(), this.Text_coin_number).at({ left: 88, top: 382 }),
    amountLine(this.exchangeIcon, this.Text_coin_number_0).at({ left: 732, top: 382 }),
    this.Image_equip_bg.at({ left: 48, top: 500 }),
    column({ gap: 8, align: 'start' }, this.Text_name, this.Text_type).at({ left: 204, top: 508 }),
    row(
      { gap: 10 },
      label('花费：', { size: 34, color: 'inkSoft' }),
      this.Image_gold_0,
      this.Text_Polygeneral_coin_number,
    ).at({
      left: 720,
      top: 560,
    }),
    ...[[this.Button_confirm_100, 2, 48, 684] as const, [this.Button_confirm_50, 1, 312, 684] as const].flatMap(
      ([confirm, price, left, top]) => [
        confirm.at({ left, top }),
        row({ gap: 6 }, yuanbao({ width: 40, height: 40 }), this.prices[price]!.price).at({
          left: left + 60,
          top: top + 90,
        }),
      ],
    ),
    this.Button_confirm_1.at({ left: 660, top: 674 }),
    this.Button_cancel,
    this.Button_close,
  );

  constructor() {
    super();
    addGlow(this.Image_equip_bg);
    this.compose(dimmed(), this.image_exchange);
  }
}

REG('ui.UI_ExchangeUI', UI_ExchangeUI);
