/** A shop: the keeper before his shelves, the goods on a sheet, its labels at the side and other shops below. */
import {
  area,
  Box,
  backdrop,
  button,
  closeButton,
  column,
  header,
  Layout,
  label,
  list,
  note,
  onPage,
  paper,
  primaryButton,
  progress,
  row,
  sideTab,
  smallButton,
  theme,
  title,
} from '../../engine/index';
import { REG } from '../../engine/registry';
import { PriceLine } from '../things/PriceLine';
import { ThingCell } from '../things/ThingCell';
import { CELL, GoodsCell } from './GoodsCell';
import { ROOM, Room, SHEET } from './Room';

export const GOODS = { columns: 4, gap: 8, rowGap: 16 };
export const SHELF = { width: GOODS.columns * CELL.width + 3 * GOODS.gap, height: 2 * CELL.height + GOODS.rowGap };
const TABS = ['equip', 'soul', 'item', 'redequip'];
const POINTS =
  '积分宝箱必出极品及以上装备。每在当铺消费1元宝便可获得1积分，积分达到当铺掌柜的要求便可打开对应商店的宝箱，不同商店要求的积分不同。';

function shade(): Box {
  const made = new Box().at({ left: 0, right: 0, top: 0, bottom: 0, alpha: 0.85 });
  made.fill = theme.color.lacquer;
  return made;
}

export class UI_ShopUI extends Layout {
  readonly room = new Room();
  readonly Text_describe = label('刷新时间:', { size: 26, color: 'paper' });
  readonly Text_timer = label({ size: 26, color: 'goldLight' });
  readonly Text_timestitle = label('次数:', { size: 26, color: 'paper' });
  readonly Text_times = label({ size: 26, color: 'goldLight' });
  readonly Button_refresh = smallButton('刷 新');
  readonly Panel_refresh = row(
    { gap: 10, width: ROOM.width - 24, height: 84, justify: 'center' },
    shade(),
    this.Text_describe,
    this.Text_timer,
    this.Text_timestitle,
    this.Text_times,
    this.Button_refresh,
  );

  readonly Text_jifen = label('当前积分:', { size: 30, color: 'seal' });
  readonly Text_jifen_num = label({ size: 30, color: 'seal' });
  readonly points = row({ gap: 8 }, this.Text_jifen, this.Text_jifen_num);
  readonly Panel_assets = [new PriceLine(), new PriceLine(), new PriceLine()];
  readonly List_item = list(GoodsCell, { ...GOODS, rows: 2 });

  readonly box = new ThingCell({ size: 220, name: false, glow: true });
  readonly ProgressBar_ep = progress('gold', { width: 620, height: 44 });
  readonly Button_opne = primaryButton('打 开', { width: 260 });
  readonly Panel_JiFenBox = column(
    { ...SHELF, gap: 36, justify: 'center' },
    title('积分宝箱', { color: 'seal' }),
    this.box,
    row({ gap: 20 }, label('积分进度', { size: 32 }), this.ProgressBar_ep),
    note(POINTS, { width: 780, align: 'center', leading: 10 }),
    this.Button_opne,
  );

  readonly tabs = TABS.map((kind) => sideTab('').at({ name: `Button_${kind}_mingjiang` }));
  readonly others = [0, 1, 2, 3].map((place) => button('', { width: 220 }).at({ name: `shop_bottom_btn${place}` }));
  readonly panel_buttom = row({ gap: 20, width: SHELF.width }, ...this.others);
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.room.node.addChild(this.Panel_refresh.at({ centerX: 0, bottom: 12 }));
    const sheet = paper(
      { ...SHEET, gap: 16 },
      row({ width: SHELF.width, height: 50, justify: 'between' }, this.points, row({ gap: 40 }, ...this.Panel_assets)),
      area(SHELF, this.List_item.at({ left: 0, top: 0 }), this.Panel_JiFenBox.at({ left: 0, top: 0 })),
      this.panel_buttom,
      column({ gap: 12 }, ...this.tabs).at({ right: -168, top: 60 }),
    );
    this.compose(
      backdrop(),
      row({ gap: 44, align: 'start' }, this.room.node, sheet).at(onPage(60, 160)),
      header('商 铺', this.Button_close.at({ right: 40, top: 24 })),
    );
  }
}

REG('ui.UI_ShopUI', UI_ShopUI);
