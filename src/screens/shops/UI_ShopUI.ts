/**
 * Layout of a shop: the keeper in his room, the goods, the shop's labels at the right, and the other shops of the
 * street below.
 */
import { REG } from '../../engine/base/registry';
import { stageSize } from '../../engine/display/stageSize';
import {
  area,
  Button,
  closeButton,
  column,
  darkPanel,
  fadeAtEnd,
  grid,
  ground,
  header,
  Image,
  Layout,
  label,
  list,
  onPage,
  row,
  sideTab,
  slip,
  smallButton,
  theme,
  wings,
} from '../../engine/index';
import { CELL, GoodsCell } from './GoodsCell';
import { PointsBox } from './PointsBox';
import { purse } from './purse';
import { Room } from './Room';

const SHEET = { width: 1152, top: 132, bottom: 180 };
const GAP = 12;
const COLUMNS = 4;
/** Number of whole rows in view, free places included: two on the usual screen, more on higher ones. */
const rowsInView = () => Math.floor((stageSize.height - SHEET.top - SHEET.bottom) / (CELL.height + GAP));

const BOARD = { width: 530, height: 128, padding: 0 };
const TABS = ['equip', 'soul', 'item', 'redequip'];
const TAB = { width: 116, height: 168, gap: 16 };
const HOUSE = { width: 312, height: 174, gap: 14 };

/** Tab for a label of the shop, with its name from top to bottom. */
function labelTab(kind: string): Button {
  const tab = sideTab('');
  tab.setSize(TAB.width, TAB.height);
  tab.labelLook = { ...tab.labelLook, fontSize: 32 };
  tab.labelNode.leading = 8;
  return tab.at({ name: `Button_${kind}_mingjiang` });
}

/** Button for another shop of the street, with its name on the board. */
function house(index: number): Button {
  const front = new Button('image/shops/house.png', 2);
  front.setSize(HOUSE.width, HOUSE.height);
  front.labelLook = {
    colors: [theme.color.paperLine, theme.color.goldLight, theme.color.goldLight],
    font: theme.font.title,
    fontSize: 40,
    lift: -7,
    margin: 80,
  };
  return front.at({ name: `shop_bottom_btn${index}` });
}

const factText = (text = '') => label(text, { size: 28, color: 'paperLine' });
const figureText = () => label({ size: 38, color: 'goldLight' });

export class UI_ShopUI extends Layout {
  readonly room = new Room();
  readonly image_name = new Image();
  readonly Text_describe = factText('刷新时间:');
  readonly Text_timer = figureText();
  readonly Text_timestitle = factText('次数:');
  readonly Text_times = figureText();
  readonly Button_refresh = smallButton('刷 新', { width: 150, height: 84 });
  readonly Panel_refresh = darkPanel(
    BOARD,
    column(
      { gap: 0, align: 'start' },
      row({ gap: 10 }, this.Text_describe, this.Text_timer),
      row({ gap: 10 }, this.Text_timestitle, this.Text_times),
    ).at({ left: 28, centerY: 0 }),
    this.Button_refresh.at({ right: 20, centerY: 2 }),
  );
  readonly Text_jifen = factText('当前积分:');
  readonly Text_jifen_num = label({ size: 60, color: 'goldLight' });
  readonly points = darkPanel(
    BOARD,
    row({ gap: 12 }, this.Text_jifen, this.Text_jifen_num).at({ centerX: 0, centerY: 0 }),
  );

  readonly purses = ['image_dangpiao_bg', 'image_gold_bg', 'image_coin_bg'].map((name) => purse(name));
  readonly Panel_assets = row({ gap: 52 }, ...this.purses);

  readonly List_item = list(GoodsCell, { columns: COLUMNS, rows: 2, gap: GAP, scroll: 'hidden' });
  readonly shade = fadeAtEnd(this.List_item, theme.color.paper, { width: SHEET.width - 24, height: 84 });
  readonly places = grid(
    { columns: COLUMNS, gap: GAP },
    ...Array.from({ length: COLUMNS * rowsInView() }, () => area(CELL, ground('row')).at({ alpha: 0.4 })),
  );
  readonly Panel_JiFenBox = new PointsBox();

  readonly tabs = TABS.map(labelTab);
  readonly Image_tail = new Image('image/shops/tail.png');
  readonly Panel_btn_mingjiang = column({ gap: TAB.gap }, ...this.tabs, this.Image_tail);

  readonly others = [0, 1, 2, 3].map(house);
  readonly panel_buttom = area(
    { width: 1568, height: HOUSE.height },
    new Image('image/shops/street.jpg'),
    row({ gap: HOUSE.gap }, ...this.others).at({ left: 8, top: 0 }),
  );
  /** Shown in place of the street when there are no other shops. */
  private readonly shelf = new Image();
  /** Shown on the wall in place of the tabs when the shop has only one label. */
  private readonly saying = new Image();
  readonly Button_close = closeButton();

  readonly sheet = slip(
    { width: SHEET.width, padding: 0 },
    this.places.at({ left: 22, top: 20 }),
    this.List_item.at({ left: 22, top: 20, bottom: 12, width: SHEET.width - 44 }),
    this.shade.at({ left: 12, bottom: 12 }),
  );
  readonly Panel_shop = area(
    { width: SHEET.width, height: stageSize.height - SHEET.top - SHEET.bottom },
    this.sheet.at({ left: 0, top: 0, bottom: 0 }),
    this.Panel_JiFenBox.at({ left: 0, centerY: 0 }),
  );

  constructor() {
    super();
    // A press on the scenery must not reach the map and its menu below.
    this.solid = true;
    const across = (x: number) => onPage(x, 0).left;
    this.compose(
      this.room.image_bg_left,
      this.room.Skeleton,
      new Image('image/shops/wall.jpg').at({ left: across(578), bottom: 0 }),
      this.shelf.at({ left: across(598), bottom: 0 }),
      this.panel_buttom.at({ left: across(598), bottom: 0 }),
      ...wings(),
      this.saying.at({ left: across(1778), top: 156 }),
      column({ gap: GAP }, this.Panel_refresh, this.points).at({ left: across(24), top: SHEET.top }),
      this.Panel_btn_mingjiang.at({ left: across(1740), top: 168 }),
      this.Panel_shop.at({ left: across(600), top: SHEET.top }),
      header(
        '',
        this.image_name.at({ left: 60, centerY: 2 }),
        this.Panel_assets.at({ right: 180, centerY: 0 }),
        this.Button_close,
      ),
    );
  }

  /** Shows pictures in place of the street and of the tabs, for a shop that has none. */
  fillWalls(shop: number, { hasStreet, hasTabs }: { hasStreet: boolean; hasTabs: boolean }): void {
    this.shelf.skin = hasStreet ? '' : `image/shops/shelf${shop}.jpg`;
    this.saying.skin = hasTabs ? '' : `image/shops/saying${shop}.png`;
  }
}

REG('ui.UI_ShopUI', UI_ShopUI);
