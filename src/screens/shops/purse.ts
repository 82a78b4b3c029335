/** How much money the player has, on the bar above a shop. */
import { Image } from '../../engine/index';
import { PriceLine } from '../../things/PriceLine';

const ICON = 62;
const ROUND = 29;

/** `amount` is the name of the number. */
export function purse(name: string, amount?: string): PriceLine {
  const line = new PriceLine({ size: 32, color: 'paper' });
  const plate = new Image('image/shops/purse.png').at({ left: ICON / 4, right: -24, top: 1, bottom: 1 });
  plate.sizeGrid = [ROUND, ROUND, ROUND, ROUND];
  line.addChildAt(plate, 0);
  line.image_price.setSize(ICON, ICON);
  if (amount) line.Text_price.name = amount;
  return line.at({ name });
}
