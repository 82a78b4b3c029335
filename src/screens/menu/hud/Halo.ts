/** Light that turns around a button with something special behind it. The button's picture lies over the light. */
import { Image } from '../../../engine/index';

/** Speed in degrees a second. */
const SPEED = 40;
/** Size of the light in widths of the button, so that its rays come out at the edge. */
const REACH = 1.35;

export class Halo extends Image {
  constructor(size: number) {
    super('image/UI_Public2_PList.Dir/texiao.png');
    this.at({ width: size * REACH, height: size * REACH, x: size / 2, y: size / 2, anchorX: 0.5, anchorY: 0.5 });
    this.at({ blendMode: 'add', mouseEnabled: false });
  }

  override onUpdate(): void {
    this.rotation = ((performance.now() / 1000) * SPEED) % 360;
  }
}
