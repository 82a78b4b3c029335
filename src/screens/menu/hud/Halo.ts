/** Light that turns over a button with something special behind it. */
import { Image } from '../../../engine/index';

/** Degrees a second. */
const SPEED = 40;

export class Halo extends Image {
  constructor(size: number) {
    super('image/UI_Public2_PList.Dir/texiao.png');
    this.at({ width: size, height: size, x: size / 2, y: size / 2, anchorX: 0.5, anchorY: 0.5 });
    this.at({ alpha: 0.45, blendMode: 'add', mouseEnabled: false });
  }

  override onUpdate(): void {
    this.rotation = ((performance.now() / 1000) * SPEED) % 360;
  }
}
