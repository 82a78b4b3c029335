/** A stall on which players sell to one another. */
import {
  area,
  backdrop,
  closeButton,
  header,
  Image,
  Layout,
  label,
  list,
  note,
  onPage,
  paper,
  row,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { GoodsCell } from '../GoodsCell';
import { Room, SHEET } from '../Room';
import { GOODS, SHELF } from '../UI_ShopUI';

const purse = (icon: string, amount: ReturnType<typeof label>) =>
  row({ gap: 8 }, new Image(`image/UI_Public_PList.Dir/${icon}.png`).at({ width: 44, height: 44 }), amount);

export class UI_ConsignShopUI extends Layout {
  readonly room = new Room();
  readonly Text_forage_number = label({ size: 30 });
  readonly Text_forage_number_1 = label({ size: 30 });
  readonly List_item = list(GoodsCell, { ...GOODS, rows: 2, select: true });
  readonly Text_empty = note('摊上空空如也，过会儿再来看看吧', { size: 32 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const sheet = paper(
      { ...SHEET, gap: 16 },
      row(
        { gap: 40, height: 50, width: SHELF.width },
        purse('icon_coin', this.Text_forage_number),
        purse('icon_gold', this.Text_forage_number_1),
      ),
      area(SHELF, this.List_item.at({ left: 0, top: 0 }), this.Text_empty.at({ centerX: 0, centerY: 0 })),
      note('*商人每日0点清空货架，未卖出商品将自动退回', { size: 24 }),
    );
    this.compose(
      backdrop(),
      row({ gap: 44, align: 'start' }, this.room.node, sheet).at(onPage(60, 160)),
      header('寄 售', this.Button_close.at({ right: 40, top: 24 })),
    );
  }
}

REG('ui.UI_ConsignShopUI', UI_ConsignShopUI);
