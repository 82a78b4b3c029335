/** PixiJS textures for parts of pictures, created once for each part. */
import { ImageSource, Texture as PixiTexture, Rectangle } from 'pixi.js';
import { Texture, TextureSource } from '../display/Texture';

/** A decoded picture, and what PixiJS draws it from. */
interface Native {
  image: ImageBitmap;
  source: ImageSource;
}

/** Takes the place of freed pictures. */
const nothing = document.createElement('canvas');

/**
 * PixiJS keeps whatever it has drawn for reuse, so it gets a picture only while somebody shows it. Otherwise those of
 * maps that the player has left would fill the memory.
 */
export function sourceOf(image: ImageBitmap): TextureSource {
  const { width, height } = image;
  const source = new ImageSource({ width, height });
  const native: Native = { image, source };
  return new TextureSource(native, width, height, () => {
    source.unload();
    source.resource = nothing;
  });
}

export const imageOf = (source: TextureSource) => (source.native as Native).image;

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
  const { image, source } = texture.source.native as Native;
  source.resource = image;
  if (!texture.native) {
    const { x, y, partWidth, partHeight, trim, scale } = texture;
    const created = new PixiTexture({
      source,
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
