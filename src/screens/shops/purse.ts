/** Line on the bar above a shop with the money that the player has. */
import { Image } from '../../engine/index';
import { PriceLine } from '../../things/PriceLine';

const ICON = 62;
const ROUND = 29;

/** `name` is the name of the line, `amount` that of the number. */
export function purse(name: string, amount?: string): PriceLine {
  const line = new PriceLine({ size: 32, color: 'paper' });
  const plate = new Image('image/shops/purse.png').at({ left: ICON / 4, right: -24, top: 1, bottom: 1 });
  plate.sizeGrid = [ROUND, ROUND, ROUND, ROUND];
  line.addChildAt(plate, 0);
  line.image_price.setSize(ICON, ICON);
  if (amount) line.Text_price.name = amount;
  return line.at({ name });
}
