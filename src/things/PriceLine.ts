/**
 * A price in one line: the picture of the money or item, and the number, which is red if the player has less.
 *
 *     readonly price = new PriceLine();                  // on paper; `new PriceLine({ color: 'paper' })` on lacquer
 *     this.price.show({ itemID: itemIds.yuanbao, type: 'item', count: 300 });
 *     if (!this.price.affordable) ...
 */
import { loadSystem } from '../app/resources/addresses';
import { colorOf, Image, label } from '../engine/index';
import { Flow } from '../engine/layout/flow';
import { itemIds } from '../state/ids';
import { looksOf, ownedOf, type Thing } from './thing';

/** Pictures of money that are still clear at this size. */
const SIGNS: Readonly<Record<number, string>> = {
  [itemIds.coins]: 'icon_coin',
  [itemIds.food]: 'icon_forage',
  [itemIds.yuanbao]: 'icon_gold',
};
const LACKING = { ink: 'seal', paper: 'sealLight' } as const;

export class PriceLine extends Flow {
  readonly image_price = new Image();
  readonly Text_price: ReturnType<typeof label>;
  affordable = true;
  private readonly color: keyof typeof LACKING;

  constructor({ size = 30, color = 'ink' as keyof typeof LACKING } = {}) {
    super('row', { gap: size / 4 }, []);
    this.color = color;
    this.Text_price = label({ size, color });
    this.image_price.setSize(size * 1.4, size * 1.4);
    this.addChildren(this.image_price, this.Text_price);
  }

  /** Shows a price with all its digits. */
  show(price: Thing): this {
    const { itemID, type, count = 1 } = price;
    const money = type === 'item' ? SIGNS[itemID] : undefined;
    this.affordable = ownedOf(price) >= count;
    this.image_price.skin = money ? loadSystem(money) : looksOf(price).image;
    this.Text_price.text = String(count);
    this.Text_price.color = colorOf(this.affordable ? this.color : LACKING[this.color]);
    return this;
  }
}
