/** Slowly turning rays of light behind a popup that shows something precious. */
import { type DisplayNode, ease, Image, tween } from '../engine/index';

/** Speed in degrees per second. */
const TURN = 3;
/** Animation of a card that appears in the rays. */
const GROWS = { from: 0.5, ms: 420 };

export class Rays extends Image {
  constructor() {
    super('image/activities/rays.png');
    this.at({ width: 1700, height: 1700, anchorX: 0.5, anchorY: 0.5, alpha: 0.3, mouseEnabled: false });
  }

  override onUpdate(): void {
    this.rotation = ((performance.now() / 1000) * TURN) % 360;
  }
}

/** Enlarges a card from half its size. */
export function growFromLight(card: DisplayNode): void {
  card.scale(GROWS.from);
  tween(card, { scaleX: 1, scaleY: 1 }, GROWS.ms, ease.backOut, { replace: true });
}
