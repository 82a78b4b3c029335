/** Layout of a month card or food ticket in the shop: picture, name, price, and how long it still lasts. */
import { Button, label, part, title } from '../../../engine/index';

const CARD = { width: 426, height: 184 };
const PLATE = { left: 274, top: 104, width: 132, height: 52 };

export class CardPanel extends Button {
  readonly price = label({ size: 36, color: 'paper' });
  readonly days = label({ size: 28, color: 'paper', fit: PLATE.width - 16 });

  constructor(picture: string, name: string) {
    super(`image/pay/${picture}.png`);
    this.setSize(CARD.width, CARD.height);
    this.addChildren(
      part('qualityFrame', 5).at({ left: 0, right: 0, top: 0, bottom: 0 }),
      title(name, { size: 50, outline: 6, fit: 220 }).at({ left: 176, top: 20 }),
      this.price.at({ left: 178, top: 108 }),
      part('plate')
        .at(PLATE)
        .addChildren(this.days.at({ centerX: 0, centerY: 0 })),
    );
  }
}
