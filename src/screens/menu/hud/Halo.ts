/** Light that turns around a button with something special behind it; the button's picture goes before it. */
import { Image } from '../../../engine/index';

/** Degrees a second. */
const SPEED = 40;
/** As wide as this many buttons, so that its rays come out at the edge. */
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
