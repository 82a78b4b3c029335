/** Layout of the special offers: a pack in its scene, and a scroll with all that is in it. */
import { REG } from '../../../../engine/base/registry';
import { area, Image, Layout, label, title } from '../../../../engine/index';
import { BANNER, PAGE } from '../../../../plans/activity';
import { bannerPicture } from '../../layouts/Banner';
import { INNER, longText, OfferScroll } from '../../layouts/OfferScroll';

const SCENE = { width: PAGE.width, height: PAGE.height - BANNER.height - 12 };

class PackScroll extends OfferScroll {
  readonly Text_tips_4 = longText(140);
  readonly Text_Price = label({ size: 60, color: 'seal' });

  constructor() {
    super(SCENE.height - 40);
    this.section(54, '说明', this.Text_tips_4);
    this.section(276, '可获得下面全部物品', this.List_award_4);
    this.Button_get.setSize(210, 84);
    this.compose(
      this.Text_Price.at({ left: INNER.left, bottom: 72 }),
      this.Button_get.at({ right: INNER.left, bottom: 62 }),
    );
  }
}

export class activity_cell_libaoUI extends Layout {
  readonly image_banner_consumeRanking = new Image(bannerPicture('tehuilibao'));
  readonly Text_tips_consumeRanking_1 = title({ size: 72, outline: 5 });
  readonly Text_time_consumeRanking_1 = label({ size: 28, color: 'goldLight', outline: 3 });
  readonly Image_item = new Image();
  readonly Panel_Hero_item = area(SCENE, this.Image_item.at({ left: 0, top: 0, ...SCENE }));
  readonly image_bg_1 = new PackScroll();
  readonly Panel_consumeRanking_1 = area(
    SCENE,
    this.Panel_Hero_item.at({ left: 0, top: 0 }),
    this.image_bg_1.at({ right: 22, top: 20 }),
  );

  constructor() {
    super(PAGE);
    this.image_banner_consumeRanking.addChildren(
      this.Text_tips_consumeRanking_1.at({ left: 40, top: 22 }),
      this.Text_time_consumeRanking_1.at({ left: 44, bottom: 26 }),
    );
    this.compose(
      this.image_banner_consumeRanking.at({ left: 0, top: 0, ...BANNER }),
      this.Panel_consumeRanking_1.at({ left: 0, bottom: 0 }),
    );
  }
}

REG('ui.activity_cell_libaoUI', activity_cell_libaoUI);
