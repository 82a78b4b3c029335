/** Rays of light that turn slowly behind a popup about something precious. */
import { Image } from '../engine/index';

/** Speed of the turn, in degrees a second. */
const TURN = 3;

export class Rays extends Image {
  constructor() {
    super('image/activities/rays.png');
    this.at({ width: 1700, height: 1700, anchorX: 0.5, anchorY: 0.5, alpha: 0.3, mouseEnabled: false });
  }

  override onUpdate(): void {
    this.rotation = ((performance.now() / 1000) * TURN) % 360;
  }
}
