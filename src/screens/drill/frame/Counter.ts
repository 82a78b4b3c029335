/** The player's amount of an item, in the bar at the top of the drill's screens. A tap tells what the item is. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { loadItem } from '../../../app/resources/addresses';
import { ViewController } from '../../../app/screens/ViewController';
import { Component } from '../../../engine/component/Component';
import { type Button, Image, label, type PressEvent, theme } from '../../../engine/index';
import { itemIds } from '../../../state/ids';
import { looksOf, ownedOf } from '../../../things/thing';
import { roundButton } from './parts';

/** Pictures that replace the items' own. */
const PICTURES: Readonly<Record<number, string>> = {
  [itemIds.food]: '5000',
  [itemIds.coins]: '5001',
  [itemIds.militaryOrder]: '50001',
  [itemIds.brokenFlag]: '50002',
  [itemIds.manpower]: '50003',
};
export const pictureOf = (item: number): string =>
  PICTURES[item] ? loadItem(PICTURES[item]) : looksOf({ itemID: item, type: 'item' }).image;

const HEIGHT = 60;
const ICON = 72;

/** Counters stand side by side. Their places, from 1, are part of their controls' names. */
export class Counter extends Component {
  readonly loader: Image;
  readonly count: ReturnType<typeof label>;
  readonly more: Button;
  private item = 0;

  constructor(number: number, { width = 192, canBuy = false } = {}) {
    super({ width, height: HEIGHT });
    this.loader = new Image().at({ name: `topItemLoader${number}`, left: -18, centerY: 0, width: ICON, height: ICON });
    const right = canBuy ? 84 : 30;
    this.count = label({ size: 30, color: 'paper', align: 'right', fit: width - ICON - right }).at({
      name: `topItemCount${number}`,
      right,
      centerY: 0,
    });
    this.more = roundButton('more').at({ name: `addTopItenBtn${number}`, right: -6, centerY: 0 });
    this.more.visible = canBuy;
    this.at({ solid: true, handCursor: true }).onClick(this, this.tell);
    this.compose(this.loader, this.count, this.more);
  }

  /** Shows the player's amount of an item. */
  show(item: number): void {
    this.item = item;
    this.loader.skin = pictureOf(item);
    this.refresh();
  }
  private tell(event: PressEvent): void {
    if (event.target === this.more) return;
    ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId: this.item, itemType: 'item' });
  }
  refresh(): void {
    this.count.text = String(ownedOf({ itemID: this.item, type: 'item' }));
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    const { ink, gold } = theme.color;
    this.graphics.clear().drawRoundRect(0, 0, this.layoutWidth, HEIGHT, HEIGHT / 2, ink, gold, 2);
  }
}
