/** Cell for a pack of the recharge shop: what it holds, what it costs, and what its first purchase adds. */
import { Image, Layout, label, part } from '../../../engine/index';
import type { RechargeGoods } from '../../../net/routes/players';

export const PACK = { width: 426, height: 280 };
const FRAME = 8;
const BASE = 74;
const INGOT = 'image/UI_Public_PList.Dir/icon_gold.png';
/** Quality whose colour the first pack's frame has. The next packs have the next colours. */
const FIRST_QUALITY = 1;

export class PackCell extends Layout {
  readonly image_icon_1 = new Image();
  readonly image_icon_1_bg = part('qualityFrame');
  readonly Text_price_yuanbao = label({ size: 40, color: 'goldLight' });
  readonly Text_price = label({ size: 34, color: 'paper' });
  readonly image_recharge = new Image('image/pay/gift.png');
  readonly Text_number = label({ size: 30, color: 'paper' });
  readonly Image_icon = new Image(INGOT);

  constructor() {
    super(PACK);
    const base = part('plate').at({ left: 4, right: 4, bottom: 4, height: BASE });
    const price = part('primaryPlain').at({ right: 28, bottom: 17, width: 148, height: 52 });
    this.image_recharge.sizeGrid = [4, 24, 4, 52];
    this.compose(
      this.image_icon_1.at({ left: FRAME + 1, top: FRAME, width: 408, height: 196 }),
      base,
      new Image(INGOT).at({ left: 28, bottom: 18, width: 52, height: 52 }),
      this.Text_price_yuanbao.at({ left: 92, bottom: 20 }),
      price,
      this.image_icon_1_bg.at({ left: 0, right: 0, top: 0, bottom: 0 }),
      this.image_recharge.at({ left: FRAME + 1, top: 20, height: 58 }),
      this.Text_number.at({ left: 60, top: 32 }),
      this.Image_icon.at({ top: 26, width: 40, height: 40 }),
    );
    price.addChild(this.Text_price.at({ centerX: 0, centerY: -3 }));
  }

  show({ price, gold, isFirstBuy, extra }: RechargeGoods, index: number): void {
    this.image_icon_1.skin = `image/UI_Public_PList.Dir/Public_recharge_icon0${index + 1}.png`;
    this.image_icon_1_bg.state = index + FIRST_QUALITY;
    this.Text_price.text = `${price}元`;
    this.Text_price_yuanbao.text = String(gold);
    for (const mark of [this.image_recharge, this.Text_number, this.Image_icon]) mark.visible = isFirstBuy;
    this.Text_number.text = String(extra);
    const end = 60 + this.Text_number.textWidth;
    this.Image_icon.left = end + 2;
    this.image_recharge.width = end + 62;
  }
}
