/**
 * Layout of a VIP level: a picture of a noble in the middle, the privileges at the left, and the gift pack at the
 * right.
 */
import { REG } from '../../../../engine/base/registry';
import {
  area,
  Box,
  Button,
  type DisplayNode,
  darkPanel,
  divider,
  Image,
  Layout,
  label,
  list,
  primaryButton,
  row,
  slip,
  theme,
  title,
} from '../../../../engine/index';
import type { Text } from '../../../../engine/text/Text';
import { BANNER, PAGE } from '../../../../plans/activity';
import { PriceLine } from '../../../../things/PriceLine';
import { thingCells } from '../../../../things/ThingCell';
import { withPrice } from '../../../../things/withPrice';

/** Size of the hall, which begins where the banner ends. */
const HALL = { width: PAGE.width, height: PAGE.height - BANNER.height };
const GAP = 12;
const SHEET = { width: 400, height: 596 };
const HEAD = { width: 424, height: 82 };
const LINE = { width: 344, height: 46 };
const NOBLE = { width: 408, height: 476, top: 44 };
const ICON = 108;

class PrivilegeLine extends Layout {
  readonly Text_privilege = label({ size: 28, fit: LINE.width - 36 });

  constructor() {
    super(LINE);
    const mark = new Box().at({ width: 12, height: 12, anchorX: 0.5, anchorY: 0.5, rotation: 45 });
    mark.fill = theme.color.seal;
    this.compose(
      mark.place(12, LINE.height / 2),
      this.Text_privilege.at({ left: 32, centerY: 0 }),
      divider().at({ left: 0, right: 0, bottom: 0 }),
    );
  }
}

/** Sheet of paper under a heading on lacquer, which is wider than the sheet. */
const sheet = (heading: DisplayNode, ...content: readonly DisplayNode[]): DisplayNode =>
  area(
    { width: HEAD.width, height: SHEET.height + 14 },
    slip({ ...SHEET, padding: 0 }, area(SHEET, ...content)).at({ centerX: 0, top: 14 }),
    heading,
  );
const columnHead = (words: Text) =>
  darkPanel({ ...HEAD, padding: 0, justify: 'center' }, words).at({ left: 0, top: 0 });

const ARROW = 'image/activities/ranks/arrow.png';

export class activity_cell_vipUI extends Layout {
  readonly noble = new Image();

  readonly Text_left_title = title({ size: 48, fit: HEAD.width - 50 });
  readonly image_left_title_bg = columnHead(this.Text_left_title);
  readonly List_privilege = list(PrivilegeLine, { width: LINE.width, height: 496, gap: 0, scroll: 'hidden' });
  readonly image_left = sheet(this.image_left_title_bg, this.List_privilege.at({ centerX: 0, top: 78 }));

  readonly Text_right_title = title({ size: 48, fit: HEAD.width - 50 });
  readonly image_right_title_bg = columnHead(this.Text_right_title);
  readonly List_award_1 = list(
    thingCells({
      size: ICON,
      name: false,
      glow: true,
      names: {
        frame: 'image_award_bg_right',
        picture: 'image_item_right',
        count: 'Text_number_right',
        sign: 'image_debri_1',
      },
    }),
    { columns: 3, rows: 2, gap: 10, rowGap: 10, scroll: 'hidden' },
  );
  readonly Text_price_1_1 = new PriceLine({ size: 30 });
  readonly Text_price_1 = row({ gap: 12 }, label('原价：', { size: 30, color: 'inkSoft' }), this.Text_price_1_1);
  readonly image_line = new Box().at({ height: 3 });
  readonly Text_price_2_1 = new PriceLine({ size: 32, color: 'paper' });
  readonly Text_price_2 = row({ gap: 8 }, label('现价：', { size: 30, color: 'paper' }), this.Text_price_2_1);
  readonly Button_buy = withPrice(primaryButton('', { width: 326, height: 116 }), this.Text_price_2);
  readonly Text_buy = this.Button_buy.labelNode.at({ name: 'Text_buy' });
  readonly image_right = sheet(
    this.image_right_title_bg,
    this.List_award_1.at({ centerX: 0, top: 88 }),
    this.Text_price_1.at({ centerX: 0, top: 352 }),
    this.Button_buy.at({ centerX: 0, bottom: 40 }),
  );

  /** Sign with the number of the level. */
  readonly badge = new Image();
  readonly Button_left = new Button(ARROW);
  readonly Button_right = new Button(ARROW);
  readonly Panel_vip = area(
    HALL,
    new Image('image/activities/ranks/hall.jpg').at({ left: 0, top: 0, ...HALL }),
    area(NOBLE, this.noble.at({ left: 0, right: 0, top: 0, bottom: 0 })).at({ centerX: 0, top: NOBLE.top }),
    new Image('image/activities/ranks/front.png').at({ left: 0, top: 0, ...HALL }),
    this.image_left.at({ left: 10, top: 26 }),
    this.image_right.at({ right: 10, top: 26 }),
    this.badge.at({ width: 134, height: 70, anchorX: 0.5, anchorY: 0.5 }).place(622, 612),
    this.Button_left.at({ width: 100, height: 100, anchorX: 0.5, anchorY: 0.5, rotation: 180 }).place(500, 612),
    this.Button_right.at({ width: 100, height: 100, anchorX: 0.5, anchorY: 0.5 }).place(744, 612),
  );

  constructor() {
    super(HALL);
    this.image_line.fill = theme.color.seal;
    this.Text_price_1_1.addChild(this.image_line.at({ left: 46, right: -4, centerY: 0 }));
    this.compose(this.Panel_vip.at({ left: 0, top: 0 }));
    this.at({ left: 0, top: -GAP });
  }
}

REG('ui.activity_cell_vipUI', activity_cell_vipUI);
