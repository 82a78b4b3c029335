/**
 * Puts a price on the button that causes it, for purchases without a question.
 *
 *     withPrice(this.Button_reset, new Image(ingot), this.Text_price)
 */
import { type Button, type DisplayNode, row } from '../engine/index';

/** Opacity of a price on a disabled button. */
export const FADED = 0.6;

const SHARES = { word: 0.19, price: 0.46 };

/** Moves the button's label up and puts the price below it. */
export function withPrice(button: Button, ...price: readonly DisplayNode[]): Button {
  const height = button.layoutHeight;
  button.labelLook = { ...button.labelLook, lift: height * SHARES.word };
  button.addChild(row({ gap: 8 }, ...price).at({ centerX: 0, top: height * SHARES.price, mouseEnabled: false }));
  return button;
}
