/** PixiJS textures for parts of pictures, created once for each part. */
import { Texture as PixiTexture, Rectangle, type TextureSource } from 'pixi.js';
import { Texture } from '../display/Texture';

/** Results of `atPixelSize`. */
const pixelWise = new WeakMap<Texture, Texture>();

/** The same part at scale 1, for nine-slice pictures: those are scaled as a whole. */
export function atPixelSize(texture: Texture): Texture {
  if (texture.scale === 1) return texture;
  const { source, x, y, partWidth, partHeight, trim } = texture;
  const unscaled = pixelWise.get(texture) ?? new Texture(source, x, y, partWidth, partHeight, trim);
  pixelWise.set(texture, unscaled);
  return unscaled;
}

export function pixiTexture(texture: Texture): PixiTexture {
  if (!texture.native) {
    const { source, x, y, partWidth, partHeight, trim, scale } = texture;
    const created = new PixiTexture({
      source: source.native as TextureSource,
      frame: new Rectangle(x, y, partWidth, partHeight),
      orig: new Rectangle(0, 0, texture.width, texture.height),
      ...(trim && {
        trim: new Rectangle(trim.offsetX / scale, trim.offsetY / scale, partWidth / scale, partHeight / scale),
      }),
    });
    // Pictures never change their size. A listener for that would keep every part in memory as long as the whole.
    created.source.off('resize', created.update, created);
    texture.native = created;
  }
  return texture.native as PixiTexture;
}
