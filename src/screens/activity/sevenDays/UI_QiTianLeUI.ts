/** Layout of the first seven days: a beacon for each day, and below them the tasks and the pack of the chosen one. */
import { REG } from '../../../engine/base/registry';
import {
  area,
  Button,
  button,
  closeButton,
  dimmed,
  frame,
  ground,
  header,
  Image,
  Layout,
  label,
  list,
  note,
  onPage,
  paper,
  part,
  primaryButton,
  row,
  scenery,
  theme,
  title,
} from '../../../engine/index';
import { thingCells } from '../../../things/ThingCell';
import { withPrice } from '../../../things/withPrice';
import { RewardRow, rewardStrip } from '../layouts/RewardRow';
import { DayBeacon } from './DayBeacon';

const picture = (name: string) => `image/openingDays/${name}`;

const PANEL = { width: 1524, height: 504 };
const ROW = { width: 1484, height: 109 };
const BUY = { width: 326, height: 116 };

/** Entry of a day's menu, for a group of its tasks. */
export class DayEntry extends Layout {
  readonly Button_left = new Button(picture('entry.png'), 2);
  readonly Text_btnname = this.Button_left.labelNode.at({ name: 'Text_btnname' });
  readonly Image_hint_1 = part('dot').at({ left: 244, top: -8, visible: false });

  constructor() {
    super({ width: 312, height: 104 });
    const { paper: chosen, goldLight } = theme.color;
    this.Button_left.labelLook = {
      colors: [goldLight, goldLight, chosen],
      font: theme.font.title,
      fontSize: 46,
      shift: -24,
    };
    this.Button_left.addChild(this.Image_hint_1);
    this.compose(this.Button_left);
  }
}

/** A task with its rewards. */
export class DayTask extends RewardRow {
  readonly Text_Title = label({ size: 34, fit: 760 });
  readonly Text_Title_1 = note({ size: 27, width: 760 });
  readonly List_award_8 = rewardStrip(
    { frame: 'image_border', picture: 'image_item_7', count: 'Text_award_number_1', sign: 'image_debri_5' },
    // Width of three rewards side by side.
    3 * 94 + 2 * 10,
    10,
    94,
  );
  readonly Button_growthFund_get = primaryButton('', { width: 216, height: 80 });
  readonly Text_growthFund_get = this.Button_growthFund_get.labelNode.at({ name: 'Text_growthFund_get' });
  protected readonly rewards = this.List_award_8;

  constructor() {
    super(ROW.height, ROW.width);
    this.compose(
      this.back,
      this.Text_Title.at({ left: 36, top: 12 }),
      this.Text_Title_1.at({ left: 36, top: 60 }),
      this.List_award_8.at({ left: 868, centerY: 0 }),
      this.Button_growthFund_get.at({ right: 18, centerY: 0 }),
    );
  }
}

/** Rewards for a task of a day that is still to come. */
export class PreviewRow extends Layout {
  readonly Text_name1 = label({ size: 32, color: 'paper' });
  readonly List_item = rewardStrip(
    { frame: 'Image_icon_bg2', picture: 'image_item', count: 'Text_number_0', sign: 'Image_debris' },
    4 * 160 + 3 * 15,
    15,
    160,
  );

  constructor() {
    super({ width: 840, height: 256 });
    this.compose(
      ground('row'),
      new Image(picture('caption.png')).at({ left: -2, top: -2, width: 404, height: 64 }),
      this.Text_name1.at({ left: 28, top: 8 }),
      this.List_item.at({ left: 80, top: 78 }),
    );
  }
}

export class UI_QiTianLeUI extends Layout {
  readonly List_btn = list(DayBeacon, { columns: 7, gap: -15, sideways: true, scroll: 'hidden', select: true });
  readonly Text_time = label({ size: 36, color: 'goldLight' });
  readonly Text_daojishi = label('活动倒计时:', { size: 32, color: 'paper' });
  readonly button_panelClose = closeButton();

  readonly List_leftbtn = list(DayEntry, { rows: 4, gap: 25, scroll: 'hidden', select: true });

  readonly List_Content = list(DayTask, { ...ROW, height: 4 * ROW.height + 30, rowGap: 10, scroll: 'hidden' });

  readonly List_goods = list(
    thingCells({
      size: 150,
      glow: true,
      names: {
        frame: 'image_award_bg_1',
        picture: 'image_item_1',
        count: 'Text_award_number_2',
        sign: 'image_debri_1',
        words: 'Text_award_name',
      },
    }),
    { columns: 3, gap: 0, sideways: true, scroll: 'hidden', fit: true },
  );
  readonly Panel_goods = area({ width: 624, height: 200 }, this.List_goods.at({ centerX: 0, top: 0 }));
  /** Price of the pack on other days. */
  readonly before = note({ size: 28, color: 'paperDeep' });
  /** Item with which the pack can also be bought. */
  readonly otherCoin = note({ size: 28, color: 'paperDeep' });
  readonly image_yuanbao = new Image();
  readonly Text_Current = label({ size: 34, color: 'paper' });
  readonly Button_buy = primaryButton('', BUY);
  readonly Text_buy = this.Button_buy.labelNode.at({ name: 'Text_buy' });
  readonly image_yuanbao_daibi = new Image();
  readonly Text_Current_daibi = label({ size: 34, color: 'goldLight' });
  readonly Button_buy_daibi = button('', BUY);
  readonly Text_buy_daibi = this.Button_buy_daibi.labelNode.at({ name: 'Text_buy_daibi' });
  readonly image_HalfDiscountBg = area(
    PANEL,
    new Image(picture('pack.jpg')).at(PANEL),
    this.Panel_goods.at({ left: 448, top: 154 }),
    ...[
      [this.image_yuanbao, this.Text_Current, this.Button_buy, 0, this.before] as const,
      [this.image_yuanbao_daibi, this.Text_Current_daibi, this.Button_buy_daibi, 222, this.otherCoin] as const,
    ].flatMap(([icon, price, buy, down, words]) => [
      area({ width: 374, height: 36 }, words.at({ centerX: 0, top: 0 })).at({ left: 1102, top: 54 + down }),
      withPrice(buy, icon.at({ width: 48, height: 48 }), price).at({ left: 1126, top: 106 + down }),
    ]),
  );
  readonly Panel_right = paper(
    { ...PANEL, padding: 0 },
    this.List_Content.at({ left: 20, top: 19 }),
    this.image_HalfDiscountBg.at({ left: 0, top: 0 }),
  );

  readonly Button_close_1 = closeButton();
  readonly List_award = list(PreviewRow, { width: 840, height: 2 * 256 + 15, rowGap: 15, scroll: 'hidden' });
  readonly Text_tips = note('*完成指定任务越多，奖励越丰厚', { size: 30 });
  readonly Box_AwardReview = area(
    {},
    dimmed(0.7),
    frame(
      title('天天好礼').at({ name: 'Text_name_1' }),
      { width: 936, height: 790, padding: [124, 48, 30, 48], gap: 26 },
      this.List_award,
      this.Text_tips,
      this.Button_close_1,
    ).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    const clock = new Image(picture('clock.png')).at({ left: 0, right: 0, top: 0, bottom: 0 });
    clock.sizeGrid = [0, 32, 0, 32];
    const countDown = row({ height: 60, padding: [0, 32] }, clock);
    countDown.addChildren(this.Text_daojishi, this.Text_time);
    this.compose(
      scenery(picture('scene.jpg'), '#272a2f', '#342625'),
      this.List_btn.at(onPage(42, 118)),
      this.List_leftbtn.at(onPage(48, 552)),
      this.Panel_right.at(onPage(348, 546)),
      header('七天乐', countDown.at({ right: 168, centerY: 0 }), this.button_panelClose),
      this.Box_AwardReview.at({ left: 0, right: 0, top: 0, bottom: 0 }),
    );
  }
}

REG('ui.UI_QiTianLeUI', UI_QiTianLeUI);
