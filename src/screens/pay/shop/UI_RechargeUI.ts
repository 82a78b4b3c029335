/** Layout of the recharge shop: six packs in a cabinet below the VIP scale, and the cards on the counter. */
import { REG } from '../../../engine/base/registry';
import {
  area,
  Box,
  Button,
  backdrop,
  closeButton,
  DisplayNode,
  darkPanel,
  grow,
  header,
  Image,
  Layout,
  label,
  list,
  onPage,
  progress,
  row,
  Skeleton,
  theme,
} from '../../../engine/index';
import { CardPanel } from './CardPanel';
import { PACK, PackCell } from './PackCell';

const GAP = 17;
const COLUMNS = 3;
const WIDTH = COLUMNS * PACK.width + (COLUMNS - 1) * GAP;
const CABINET = { left: 544, top: 132, width: WIDTH + 32, height: 712 };
const COUNTER = 830;
const HALL = 108;
const BADGE = { width: 144, height: 76 };

/** Badge of a level on the scale. A tap on it tells what the level brings. */
function badge(image: Image): Button {
  const button = new Button();
  button.setSize(BADGE.width, BADGE.height);
  button.addChild(image.at({ centerX: 0, centerY: 0, width: BADGE.width, height: BADGE.height }));
  return button;
}

/** Cord of a lantern in the hall. It shows when the stage is higher than the hall's picture. */
function cord(x: number): Box {
  const cordBox = new Box().at({ left: onPage(x, 0).left, top: 0, width: 3, height: onPage(0, HALL).top + 2 });
  cordBox.fill = theme.color.ink;
  return cordBox;
}

/** The counter: its edge, and its front down to the end of the stage. */
function counter(): DisplayNode {
  const strip = (top: number, height: number, fill: string) => {
    const box = new Box().at({ left: 0, right: 0, top, height });
    box.fill = fill;
    return box;
  };
  const front = new Box().at({ left: 0, right: 0, top: 0, bottom: 0, solid: true });
  front.fill = '#4b211a';
  return new DisplayNode()
    .at({ left: 0, right: 0, top: onPage(0, COUNTER).top, bottom: 0 })
    .addChildren(
      front,
      strip(0, 26, theme.color.ink),
      strip(3, 18, theme.color.lacquerLight),
      strip(36, 2, theme.color.gold),
    );
}

export class UI_RechargeUI extends Layout {
  readonly Button_close = closeButton();

  readonly image_vip = new Image();
  readonly Button_vip = badge(this.image_vip);
  readonly image_vip_1 = new Image();
  readonly Button_vip_1 = badge(this.image_vip_1);
  readonly ProgressBar_1 = progress('gold', { height: 46 });
  readonly Text_exp = this.ProgressBar_1.title;
  readonly image_manji = label('已满级', { size: 28, color: 'goldLight', outline: 4 });
  readonly image_banner = row(
    { width: WIDTH, height: BADGE.height, gap: 24 },
    this.Button_vip,
    grow(this.ProgressBar_1),
    this.Button_vip_1,
  );
  readonly List_1 = list(PackCell, { columns: COLUMNS, rows: 2, gap: GAP, rowGap: 14, scroll: 'hidden', select: true });

  readonly image_bg_YueKa = new CardPanel('yueka1', '月卡');
  readonly image_bg_ZhiZunYueKa = new CardPanel('yueka2', '至尊月卡');
  readonly image_bg_liangpiao = new CardPanel('liangpiao', '粮票');
  readonly Text_price_YueKa = this.image_bg_YueKa.price;
  readonly Text_leftdays_YueKa = this.image_bg_YueKa.days;
  readonly Text_price_ZhiZunYueKa = this.image_bg_ZhiZunYueKa.price;
  readonly Text_leftdays_ZhiZunYueKa = this.image_bg_ZhiZunYueKa.days;
  readonly Text_price_liangpiao = this.image_bg_liangpiao.price;
  readonly Text_leftdays_liangpiao = this.image_bg_liangpiao.days;
  readonly image_bg_left = row({ gap: GAP }, this.image_bg_YueKa, this.image_bg_ZhiZunYueKa, this.image_bg_liangpiao);

  /** Picture in the place of the food ticket, while the player has none. */
  readonly abacus = new Image('image/pay/abacus.png');
  readonly jieshou = new Skeleton();
  readonly Panel_shop = new DisplayNode().at({ left: 0, right: 0, top: 0, bottom: 0 });

  constructor() {
    super();
    this.Text_price_liangpiao.text = '30元';
    this.image_bg_liangpiao.mouseEnabled = false;
    this.ProgressBar_1.addChild(this.image_manji.at({ right: 24, centerY: 0 }));
    this.Text_exp.fontSize = 30;
    this.jieshou.url = 'spine/jieshou.sk';
    this.jieshou.play(0, true);
    const hostess = area({ width: 560, height: 740 }, new Image('image/pay/hall.png'), this.jieshou.place(272, 908));
    const cabinet = darkPanel(
      // The lower corners of the cabinet lie behind the counter.
      { width: CABINET.width, height: CABINET.height + 60, gap: 10, padding: [18, 16, 0, 16] },
      this.image_banner,
      this.List_1,
    );
    this.Panel_shop.addChildren(
      cord(82),
      cord(472),
      hostess.at(onPage(0, HALL)),
      cabinet.at(onPage(CABINET.left, CABINET.top)),
      counter(),
      new Image('image/pay/cloth.png').at(onPage(0, 752)),
      this.abacus.at(onPage(CABINET.left + 914, 884)),
      this.image_bg_left.at(onPage(CABINET.left + 16, 876)),
    );
    this.compose(backdrop('street'), this.Panel_shop, header('充 值', this.Button_close));
  }
}

REG('ui.UI_RechargeUI', UI_RechargeUI);
