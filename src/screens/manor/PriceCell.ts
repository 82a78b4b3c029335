/**
 * Cell for a part of the next level's price: the thing, the amount that it takes, and the amount that the player has.
 */
import { StringUtil } from '../../app/util/StringUtil';
import { caption, column, Layout, label, theme } from '../../engine/index';
import { ThingCell } from '../../things/ThingCell';
import { ownedOf, type Thing } from '../../things/thing';

const SIZE = { width: 200, height: 84 };
const WORDS = SIZE.width - SIZE.height - 10;
const short = StringUtil.getNumberFourByWan;
/** Colour of an amount that the player doesn't have. */
const LACKING = '#cf1010';

export class PriceCell extends Layout {
  private readonly thing = new ThingCell({ size: SIZE.height, name: false });
  private readonly Text_Price = label({ size: 36, fit: WORDS });
  private readonly owned = caption({ fit: WORDS });

  constructor() {
    super(SIZE);
    const words = column({ gap: 2, align: 'start' }, this.Text_Price, this.owned);
    this.compose(this.thing.at({ left: 0, top: 0 }), words.at({ left: SIZE.height + 8, centerY: 0 }));
  }

  show(price: Thing): void {
    const [owned, needed] = [ownedOf(price), price.count ?? 1];
    this.thing.show(price, { count: '' });
    this.Text_Price.text = short(needed);
    this.Text_Price.color = owned < needed ? LACKING : theme.color.ink;
    this.owned.text = `有${short(owned)}`;
  }
}
