/** A unit as shown in lists of heroes: seen from the front, with its weapon raised. */
import { loadSpc } from '../app/resources/addresses';
import type { Texture } from '../engine/display/Texture';
import { loader } from '../engine/loader/loader';
import { Image } from '../engine/widgets/Image';

/**
 * Width of a small strip. Strips contain square poses one below the other. In a small strip the pose that is needed
 * here comes first.
 */
const SMALL = 48;
const READY = 7;

function poseOf(strip: Texture): Texture {
  const size = strip.width;
  return strip.part(0, size === SMALL ? 0 : size * READY, size, size);
}

export class UnitFigure extends Image {
  private strip = '';

  constructor(size: number) {
    super();
    this.setSize(size, size);
  }

  /** Shows a unit by the number of its battle picture. Nothing is shown for a hero without a unit. */
  show(picture: number | undefined): void {
    const strip = picture === undefined ? '' : loadSpc(picture);
    if (strip === this.strip) return;
    this.strip = strip;
    this.texture = null;
    if (!strip) return;
    loader.withImage(strip, (loaded) => {
      if (!loaded) console.log('没有图片资源');
      else if (!this.destroyed && strip === this.strip) this.texture = poseOf(loaded);
    });
  }
}
