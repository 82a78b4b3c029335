/**
 * Card for a ware: what it is, how often it may be bought, and a button with its price, or with the old and the new
 * one.
 */
import { loadSystem } from '../../../../app/resources/addresses';
import { UtilsFunction } from '../../../../app/util/UtilsFunction';
import { Box, button, caption, ground, Image, Layout, label, row, theme } from '../../../../engine/index';
import { ThingCell } from '../../../../things/ThingCell';

export const CARD = { width: 296, height: 262 };
const NAME = { width: CARD.width - 24, height: 40 };
const BUTTON = { width: 268, height: 76, plain: true };

/** Line through an old price. */
function cross(): Box {
  const line = new Box().at({ left: -6, right: -6, centerY: 0, height: 3 });
  line.fill = theme.color.sealLight;
  return line;
}

export class WareCard extends Layout {
  readonly Text_task_name = label({ align: 'center' });
  readonly thing = new ThingCell({
    size: 110,
    name: false,
    glow: true,
    names: { frame: 'Image_icon_bg_1', picture: 'image_item_01', count: 'Text_number_02', sign: 'Image_debris_1' },
  });
  readonly Text_number_01 = caption({ color: 'paper' });
  private readonly limit = row({ height: 32, padding: [0, 12] }, ground('plate'), this.Text_number_01);

  readonly Text_discount_1 = label({ size: 28, color: 'paper' });
  readonly image_discount = new Image('image/activities/ribbon.png').at({ width: 86, height: 44 });
  readonly image_sold = new Image('image/activities/shops/sold.png').at({ width: 168, height: 92 });

  readonly Text_goldNumber = label({ size: 34, color: 'goldLight' });
  readonly image_chacha = cross();
  readonly Text_discount = label({ size: 34, color: 'goldLight' });
  readonly Button_buy_1 = button('', BUTTON);

  constructor() {
    super(CARD);
    this.Text_task_name.setSize(NAME.width, NAME.height);
    this.Text_task_name.overflow = 'scroll';
    this.Text_task_name.on('mousedown', UtilsFunction, UtilsFunction.startScrollText, this.Text_task_name);
    this.Text_goldNumber.addChild(this.image_chacha);
    this.image_discount.addChild(this.Text_discount_1.at({ centerX: -4, centerY: -1 }));
    this.Button_buy_1.addChild(
      row(
        { gap: 16 },
        new Image(loadSystem('icon_gold')).at({ width: 46, height: 46 }),
        this.Text_goldNumber,
        this.Text_discount,
      ).at({ centerX: 0, centerY: -3 }),
    );
    this.compose(
      ground('row'),
      this.Text_task_name.at({ centerX: 0, top: 8 }),
      this.thing.at({ centerX: 0, top: 56 }),
      this.limit.at({ right: 12, top: 62 }),
      this.Button_buy_1.at({ centerX: 0, bottom: 8 }),
      this.image_discount.at({ left: 2, top: 56 }),
      this.image_sold.at({ centerX: 0, top: 72 }),
    );
  }
}
