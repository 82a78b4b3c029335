/** What a shop or a stall offers: the thing, how much of it, and a button that names the price. */
import { button, caption, ground, Layout, label } from '../../engine/index';
import { REG } from '../../engine/registry';
import { PriceLine } from '../things/PriceLine';
import { ThingCell } from '../things/ThingCell';

export const CELL = { width: 226, height: 314 };
/** Sizes by the length of a name; longer ones shrink to the cell. */
const NAME = { sizes: [42, 42, 42, 42, 42, 36, 30], usual: 28, width: 210 };

export class GoodsCell extends Layout {
  readonly Text_task_name = label({ width: CELL.width, align: 'center' });
  readonly thing = new ThingCell({ size: 136, name: false, tap: false, glow: true });
  readonly Text_number_01 = caption();
  readonly Button_buy_1 = button('', { width: 196, height: 66 });
  readonly price = new PriceLine({ size: 30, color: 'paper' });
  readonly Text_locked = caption({ width: CELL.width - 20, align: 'center' });

  constructor() {
    super(CELL);
    this.price.mouseEnabled = false;
    this.compose(
      ground('row'),
      this.Text_task_name.at({ left: 0, top: 10 }),
      this.thing.at({ centerX: 0, top: 62 }),
      this.Text_number_01.at({ centerX: 0, top: 203 }),
      this.Button_buy_1.at({ centerX: 0, bottom: 12 }),
      this.price.at({ centerX: 0, bottom: 25 }),
      this.Text_locked.at({ left: 10, bottom: 34 }),
    );
  }

  write(name: string): void {
    const size = NAME.sizes[name.length] ?? NAME.usual;
    this.Text_task_name.fontSize = Math.min(size, Math.floor(NAME.width / Math.max(name.length, 1)));
    this.Text_task_name.text = name;
  }
}

REG('ui.UI_ShopListItemUI', GoodsCell);
