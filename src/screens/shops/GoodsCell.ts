/** Cell for a ware in a shop or on a stall: the thing, its number, and a button with its price. */
import { REG } from '../../engine/base/registry';
import { button, caption, DisplayNode, ground, Layout, label, row, theme } from '../../engine/index';
import { PriceLine } from '../../things/PriceLine';
import { ThingCell } from '../../things/ThingCell';

/** Places of the parts: on paper in a shop; on shelves at a stall, with the price hanging below. */
const places = {
  shop: {
    size: { width: 268, height: 326 },
    name: { top: 8, color: 'ink' },
    thing: { size: 156, top: 72 },
    buy: { width: 238, height: 80, top: 238 },
    price: 36,
  },
  stall: {
    size: { width: 310, height: 400 },
    name: { top: 10, color: 'paper' },
    thing: { size: 188, top: 64 },
    buy: { width: 240, height: 88, top: 306 },
    price: 40,
  },
} as const;
export const CELL = places.shop.size;

/** Letters of a name by its length. Longer names shrink to the cell. */
const NAME = { sizes: [42, 42, 42, 42, 42, 36, 30], usual: 28, room: 20 };
const PALE = 0.5;
/** Width that the sign of the money takes from the number on the button. */
const SIGN = 96;

/** Light behind a ware on a shelf. A free place stays dark. */
function lamp(): DisplayNode {
  const light = new DisplayNode().at({ alpha: 0.07, mouseEnabled: false });
  light.graphics.drawRoundRect(15, 2, 280, 260, 26, theme.color.goldLight);
  return light;
}

export class GoodsCell extends Layout {
  readonly Text_task_name: ReturnType<typeof label>;
  readonly thing: ThingCell;
  readonly Text_number_01 = caption({ color: 'goldLight' });
  /** Number of purchases made and allowed, over the upper edge of the thing. */
  private readonly limit = row({ height: 32, padding: [0, 14] }, ground('plate'), this.Text_number_01);
  readonly Button_buy_1: ReturnType<typeof button>;
  readonly price: PriceLine;
  /** Stands on the button in place of the price while the ware can't be bought yet. */
  readonly Text_locked = caption({ size: 26, color: 'ink' });

  constructor(private readonly kind: keyof typeof places = 'shop') {
    const { size, name, thing, buy, price } = places[kind];
    super(size);
    this.Text_task_name = label({ color: name.color });
    this.thing = new ThingCell({
      size: thing.size,
      name: false,
      tap: false,
      glow: true,
      names: { frame: 'Image_icon_bg_1', picture: 'image_item_01', count: 'Text_number_02', sign: 'Image_debris_1' },
    });
    this.Button_buy_1 = button('', { width: buy.width, height: buy.height, plain: true });
    this.price = new PriceLine({ size: price, color: 'paper' });
    this.price.image_price.name = 'image_gold';
    this.price.Text_price.name = 'Text_goldNumber';
    this.price.Text_price.fit = buy.width - SIGN;
    for (const words of [this.price, this.Text_locked])
      this.Button_buy_1.addChild(words.at({ centerX: 0, centerY: -4, mouseEnabled: false }));
    this.compose(
      kind === 'shop' ? ground('row') : lamp(),
      this.Text_task_name.at({ centerX: 0, top: name.top }),
      this.thing.at({ centerX: 0, top: thing.top }),
      this.limit.at({ centerX: 0, top: thing.top - 12 }),
      this.Button_buy_1.at({ centerX: 0, top: buy.top }),
    );
    this.show('');
  }

  /**
   * Shows the ware's name and state; call it after `price.show`. `count` tells the purchases made and allowed, `locked`
   * when the ware will be sold. In a shop, a ware that is sold out turns pale.
   */
  show(name: string, { count = '', locked = '', isLocked = false, canBuy = true } = {}): void {
    const size = NAME.sizes[name.length] ?? NAME.usual;
    this.Text_task_name.fontSize = Math.min(size, Math.floor((this.width - NAME.room) / Math.max(name.length, 1)));
    this.Text_task_name.text = name;
    this.Text_number_01.text = count;
    this.limit.visible = !!count;
    this.Text_locked.text = locked;
    this.Text_locked.visible = isLocked;
    this.price.visible = !isLocked;
    this.Button_buy_1.disabled = !canBuy || isLocked;
    this.price.alpha = canBuy ? 1 : PALE;
    if (!canBuy) this.price.Text_price.color = theme.color.ink;
    this.Text_task_name.alpha = this.thing.alpha = canBuy || this.kind === 'stall' ? 1 : PALE;
  }
}

REG('ui.UI_ShopListItemUI', GoodsCell);
