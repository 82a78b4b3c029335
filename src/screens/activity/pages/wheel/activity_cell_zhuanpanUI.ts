/** Layout of a wheel of fortune: twelve cells with their prizes, a ladle as the pointer, and two buttons. */
import { REG } from '../../../../engine/base/registry';
import {
  area,
  type Button,
  button,
  Image,
  Layout,
  label,
  note,
  part,
  primaryButton,
  row,
} from '../../../../engine/index';
import { PAGE } from '../../../../plans/activity';
import type { RewardEntry } from '../../../../state/rows';
import { PriceLine } from '../../../../things/PriceLine';
import { isHero } from '../../../../things/thing';

const DIAL = 760;
/** Middle of the wheel. */
const MIDDLE = { x: 402, y: 452 };
/** Distances from the middle to the prizes, and to the counts on the rim. */
const PRIZES = 264;
const RIM = 349;
/** Size of a cell with its part of the rim, before it is turned. */
const CELL = { width: 172, height: 191 };
const PRIZE = 100;
const HERO = 88;
const COUNT = { width: 100, height: 50 };
const STEP = 30;
/** Cells in the lower half of the wheel, where a count would stand on its head. */
const isBelow = (index: number) => index > 3 && index < 9;

const RIGHT = { left: 808, width: 412 };
const DRAW = { width: 202, height: 128, plain: true };

/** One of the twelve cells. The cell turns about the middle of the wheel, its contents stay upright. */
export class PrizeCell extends Layout {
  readonly light = new Image('image/activities/wheel/light.png').at({ visible: false });
  readonly picture: Image;
  readonly badge: Image;
  readonly count = label({ size: 32, color: 'paper' });
  /** Frame around the head of a hero. */
  private readonly frame = part('qualityFrame');

  constructor(index: number) {
    super(CELL);
    this.picture = new Image().at({ name: `image_hero_${index}` });
    this.badge = new Image().at({ name: `image_debri_ybzp_${index}`, visible: false });
    this.count.name = `Text_number_ybzp_${index}`;
    const top = DIAL / 2;
    const upright = area(
      { width: PRIZE, height: PRIZE },
      this.picture,
      this.frame.at({ centerX: 0, centerY: 0, width: HERO, height: HERO, visible: false }),
      this.badge.at({ left: 0, bottom: 0, width: 36, height: 36 }),
    ).at({ anchorX: 0.5, anchorY: 0.5, rotation: -index * STEP });
    const number = area(COUNT, this.count.at({ centerX: 0, centerY: 0 })).at({
      anchorX: 0.5,
      anchorY: 0.5,
      rotation: isBelow(index) ? 180 : 0,
    });
    this.at({ name: `image_herohead_${index}`, pivotX: CELL.width / 2, pivotY: top, rotation: index * STEP });
    this.place(MIDDLE.x, MIDDLE.y);
    this.compose(
      this.light.at({ left: 0, top: 0, ...CELL }),
      upright.place(CELL.width / 2, top - PRIZES),
      number.place(CELL.width / 2, top - RIM),
    );
  }

  show({ type, image, quality, fragmentImage }: RewardEntry, count: string): void {
    const isHead = isHero(type);
    const size = isHead ? HERO - 8 : PRIZE;
    this.picture.at({ centerX: 0, centerY: 0, width: size, height: size });
    this.picture.skin = image;
    this.frame.visible = isHead;
    this.frame.state = quality;
    this.badge.visible = !!fragmentImage;
    this.badge.skin = fragmentImage ?? '';
    this.count.text = count;
  }
}

/** Writes the price of a draw on its button. */
const withPriceLine = (button: Button, words: ReturnType<typeof label>, price: PriceLine): Button => {
  button.setSize(DRAW.width, DRAW.height);
  button.addChildren(words.at({ centerX: 0, top: 14 }), price.at({ centerX: 0, bottom: 24 }));
  return button;
};

export class activity_cell_zhuanpanUI extends Layout {
  readonly image_yuanBaoZhuanPan_bg = new Image();
  readonly cells = Array.from({ length: 12 }, (_, index) => new PrizeCell(index));
  readonly image_zhiZhen = new Image('image/activities/wheel/ladle.png');

  readonly Text_turnOne = label('转1次', { size: 38, color: 'goldLight' });
  readonly Text_spend_turnOne = new PriceLine({ size: 30, color: 'paper' });
  readonly Button_turnOne = withPriceLine(button('', DRAW), this.Text_turnOne, this.Text_spend_turnOne);
  readonly Text_turnTen = label('转10次', { size: 38, color: 'paper' });
  readonly Text_spend_turnTen = new PriceLine({ size: 30, color: 'paper' });
  readonly Button_turnTen = withPriceLine(primaryButton('', DRAW), this.Text_turnTen, this.Text_spend_turnTen);

  readonly Text_yb_ybzp = new PriceLine({ size: 34, color: 'paper' });
  readonly Text_jiangquan_ybzp = new PriceLine({ size: 34, color: 'paper' });
  readonly Text_time_ybzp = label({ size: 28, color: 'goldLight', outline: 3, fit: RIGHT.width });
  readonly Text_illustration = note({ size: 26, color: 'paper', width: RIGHT.width, leading: 12, outline: 3 });
  readonly Text_playCount = label({ size: 32, color: 'paper', outline: 4 });

  readonly image_dipan = area(
    PAGE,
    new Image('image/activities/wheel/dial.png')
      .at({ width: DIAL, height: DIAL })
      .place(MIDDLE.x - DIAL / 2, MIDDLE.y - DIAL / 2),
    ...this.cells,
    this.image_zhiZhen.at({ width: 140, height: 400, anchorX: 0.5, anchorY: 0.5 }).place(MIDDLE.x, MIDDLE.y),
    this.Button_turnOne.at({ left: RIGHT.left, bottom: 28 }),
    this.Button_turnTen.at({ right: PAGE.width - RIGHT.left - RIGHT.width, bottom: 28 }),
  );

  constructor() {
    super(PAGE);
    this.compose(
      this.image_yuanBaoZhuanPan_bg.at({ left: 0, top: 0, ...PAGE }),
      this.image_dipan.at({ left: 0, top: 0 }),
      row({ gap: 28, width: RIGHT.width, height: 60, justify: 'end' }, this.Text_jiangquan_ybzp, this.Text_yb_ybzp).at({
        left: RIGHT.left,
        top: 22,
      }),
      this.Text_time_ybzp.at({ left: RIGHT.left, top: 100 }),
      this.Text_illustration.at({ left: RIGHT.left, top: 146 }),
      area({ width: RIGHT.width, height: 44 }, this.Text_playCount.at({ centerX: 0, centerY: 0 })).at({
        left: RIGHT.left,
        bottom: 168,
      }),
    );
  }
}

REG('ui.activity_cell_zhuanpanUI', activity_cell_zhuanpanUI);
