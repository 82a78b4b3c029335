/** Yuanbao against copper coins or food: what one exchange costs and brings, and buttons for one, fifty and a hundred. */
import {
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
  slip,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';

const COIN = { width: 54, height: 54 };
const yuanbao = () => new Image('image/UI_Public_PList.Dir/icon_gold.png').at(COIN);

export class UI_ExchangeUI extends Layout {
  readonly Image_equip = new Image();
  readonly Image_equip_bg = itemFrame({ icon: this.Image_equip, size: 132 });
  readonly Text_name = label({ size: 40 });
  readonly Text_type = note({ size: 28 });
  readonly Text_coin_number = label({ size: 40 });
  readonly exchangeIcon = new Image().at(COIN);
  readonly Text_coin_number_0 = label({ size: 40, color: 'jade' });
  readonly Image_gold_0 = yuanbao();
  readonly Text_Polygeneral_coin_number = label({ size: 32 });
  readonly Button_confirm_1 = primaryButton('1 次', { width: 200 });
  readonly Button_confirm_50 = button('50次', { width: 200 });
  readonly Button_confirm_100 = button('100次', { width: 200 });
  /** Below each button what it takes. */
  readonly prices = [1, 50, 100].map((times) => ({ times, price: label({ size: 28 }) }));
  readonly Button_cancel = button('取 消').at({ visible: false });
  readonly Button_close = closeButton();
  readonly image_exchange = frame(
    '兑 换',
    { width: 800, gap: 30, padding: [120, 48, 48, 48] },
    row(
      { gap: 30, width: 700 },
      this.Image_equip_bg,
      column({ gap: 12, align: 'start' }, this.Text_name, this.Text_type),
    ),
    slip(
      { width: 700, padding: [24, 30], gap: 0 },
      row(
        { gap: 20 },
        yuanbao(),
        this.Text_coin_number,
        new Image('image/UI_Public2_PList.Dir/updates_arrow.png'),
        this.exchangeIcon,
        this.Text_coin_number_0,
      ),
    ),
    row({ gap: 12 }, label('花费：', { size: 32 }), this.Image_gold_0, this.Text_Polygeneral_coin_number),
    row(
      { gap: 30, align: 'start' },
      ...[this.Button_confirm_1, this.Button_confirm_50, this.Button_confirm_100].map((way, place) =>
        column({ gap: 8 }, way, row({ gap: 6 }, yuanbao(), this.prices[place]!.price)),
      ),
      this.Button_cancel,
    ),
    this.Button_close,
  );

  constructor() {
    super();
    this.compose(dimmed(), this.image_exchange);
  }
}

REG('ui.UI_ExchangeUI', UI_ExchangeUI);
