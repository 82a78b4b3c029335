/** Layout of a shop of the activity window: its name in the picture of a market, and its goods below. */
import { REG } from '../../../../engine/base/registry';
import {
  area,
  fadeAtEnd,
  Image,
  Layout,
  label,
  list,
  row,
  slip,
  smallButton,
  theme,
  title,
} from '../../../../engine/index';
import { BANNER, PAGE } from '../../../../plans/activity';
import { PriceLine } from '../../../../things/PriceLine';
import { bannerPicture } from '../../layouts/Banner';
import { CARD, WareCard } from './WareCard';

const SHELF = { width: PAGE.width, height: PAGE.height - BANNER.height - 8 };
const AWNING = { width: PAGE.width, height: 70 };
const COLUMNS = 4;
const GAP = 10;
const GOODS = { width: COLUMNS * CARD.width + (COLUMNS - 1) * GAP, height: SHELF.height - AWNING.height - 22 };

export class activity_banner_zhekouUI extends Layout {
  readonly Text_shopbanner = title({ size: 66, outline: 5 });
  readonly Text_shopBannerTime = label({ size: 28, color: 'goldLight', outline: 3 });
  readonly purse = new PriceLine({ size: 36, color: 'paper' });
  readonly Text_yuanbao_number = this.purse.Text_price;
  readonly Button_1 = smallButton('充值', { width: 108, height: 52 });
  readonly image_yuanbao_bg = row({ gap: 20, height: 52 }, this.purse, this.Button_1);
  readonly image_banner_shop = new Image();

  readonly awning = new Image();
  readonly List_shop = list(WareCard, { columns: COLUMNS, gap: GAP, ...GOODS, scroll: 'hidden' });
  readonly Panel_shop_list = slip(
    { ...SHELF, padding: 0 },
    area(
      SHELF,
      this.List_shop.at({ centerX: 0, bottom: 12 }),
      fadeAtEnd(this.List_shop, theme.color.paper, { width: GOODS.width, height: 90 }).at({ centerX: 0, bottom: 12 }),
      this.awning.at({ left: 0, top: 0, ...AWNING }),
    ),
  );

  constructor(activityType: string) {
    super(PAGE);
    this.image_banner_shop.skin = bannerPicture(activityType);
    this.awning.skin = `image/activities/shops/${activityType}.png`;
    this.image_banner_shop.addChildren(
      this.Text_shopbanner.at({ left: 40, top: 8 }),
      this.Text_shopBannerTime.at({ left: 44, top: 84 }),
      this.image_yuanbao_bg.at({ left: 40, bottom: 14 }),
    );
    this.compose(
      this.image_banner_shop.at({ left: 0, top: 0, ...BANNER }),
      this.Panel_shop_list.at({ left: 0, bottom: 0 }),
    );
  }
}

REG('ui.activity_banner_zhekouUI', activity_banner_zhekouUI);
