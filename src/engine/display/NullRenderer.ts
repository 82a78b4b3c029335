/**
 * Renderer that draws nothing. Tests in Node use it for its fixed text metrics, destroyed nodes as a harmless
 * replacement.
 */

import type { Drawn, Font, Placed, Renderer } from './Renderer';
import { Texture, TextureSource } from './Texture';

/** Ignores all changes except those of the position. */
export class NotDrawn implements Drawn {
  constructor(owner: Placed, x = 0, y = 0) {
    owner.position = {
      x,
      y,
      set(nextX, nextY) {
        this.x = nextX;
        this.y = nextY;
      },
    };
  }

  shape(): void {}
  fade(): void {}
  show(): void {}
  insert(): void {}
  remove(): void {}
  picture(): void {}
  vector(): void {}
  text(): void {}
  clip(): void {}
  mask(): void {}
  look(): void {}
  cache(): void {}
  destroy(): void {}
}

const FULL_WIDTH =
  /[\u1100-\u115f\u2014\u2018-\u201d\u2026\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe6f\uff00-\uff60\uffe0-\uffe6]/;

export class NullRenderer implements Renderer {
  create(owner: Placed): Drawn {
    return new NotDrawn(owner);
  }

  texture(image: { width: number; height: number }): Texture {
    return new Texture(new TextureSource(image, image.width, image.height));
  }

  emptyTop(): number {
    return 0;
  }

  /** Full-width characters are one em wide, all others half an em. */
  charWidth(char: string, font: Font): number {
    return FULL_WIDTH.test(char) ? font.size : font.size / 2;
  }

  fontsChanged(): void {}
}
