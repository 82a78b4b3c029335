/** The renderer's form of a part of a picture, made once for each part. */
import { Texture as PixiTexture, Rectangle, type TextureSource } from 'pixi.js';
import { Texture } from '../display/Texture';

/** A part whose borders keep their size, for each part that is finer than it is shown. */
const pixelWise = new WeakMap<Texture, Texture>();

/** The same part with one pixel for one that is shown: pictures of nine slices are scaled as a whole. */
export function inPixels(texture: Texture): Texture {
  if (texture.scale === 1) return texture;
  const { source, x, y, partWidth, partHeight, trim } = texture;
  const known = pixelWise.get(texture) ?? new Texture(source, x, y, partWidth, partHeight, trim);
  pixelWise.set(texture, known);
  return known;
}

export function pixiTexture(texture: Texture): PixiTexture {
  if (!texture.native) {
    const { source, x, y, partWidth, partHeight, trim, scale } = texture;
    const made = new PixiTexture({
      source: source.native as TextureSource,
      frame: new Rectangle(x, y, partWidth, partHeight),
      orig: new Rectangle(0, 0, texture.width, texture.height),
      ...(trim && {
        trim: new Rectangle(trim.offsetX / scale, trim.offsetY / scale, partWidth / scale, partHeight / scale),
      }),
    });
    // Pictures never change their size; listening for that would keep every part as long as the whole.
    made.source.off('resize', made.update, made);
    texture.native = made;
  }
  return texture.native as PixiTexture;
}
