/** Draws nothing: serves the tests in Node with the same tree and fixed text metrics, and destroyed nodes everywhere. */
import { Texture, TextureSource } from '../Texture';
import type { Drawn, Font, Renderer } from './Renderer';

const nothing = () => {};

/** Takes every change and does nothing with it. */
export const NOT_DRAWN: Drawn = {
  position: { set: nothing },
  shape: nothing,
  fade: nothing,
  show: nothing,
  insert: nothing,
  remove: nothing,
  picture: nothing,
  vector: nothing,
  text: nothing,
  clip: nothing,
  mask: nothing,
  look: nothing,
  cache: nothing,
  destroy: nothing,
};

const FULL_WIDTH =
  /[\u1100-\u115f\u2014\u2018-\u201d\u2026\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe6f\uff00-\uff60\uffe0-\uffe6]/;

export class NullRenderer implements Renderer {
  create(): Drawn {
    return NOT_DRAWN;
  }

  texture(image: { width: number; height: number }): Texture {
    return new Texture(new TextureSource(image, image.width, image.height));
  }

  emptyTop(): number {
    return 0;
  }

  /** A full-width character is one em wide, any other half an em. */
  charWidth(char: string, font: Font): number {
    return FULL_WIDTH.test(char) ? font.size : font.size / 2;
  }

  fontsChanged(): void {}
}
