/**
 * Makes a recipe of pictures that have a name and a function that draws them. Most folders here use it:
 *
 *     export const recipes = [painted('parts of the line-up', 'image/formation/*.png', { ring: { size: [96, 96], draw } })];
 */
import { drawing, type Pen } from './canvas';
import { toJpeg, toPng } from './encode';
import type { Recipe } from './Recipe';

interface Drawn {
  draw(pen: Pen): void;
}
type Sized = { size: readonly [width: number, height: number] } | { width: number; height: number };

export type Picture = Drawn & { size: readonly [width: number, height: number] };
export type Pictures = Readonly<Record<string, Picture>>;

/** Pixels drawn for each pixel shown. Small things stay sharp on large screens. */
const SCALE = 1.5;

/** In `where`, the star stands for a picture's name. JPEG is for large grounds without transparent places. */
export function painted(
  kind: string,
  where: `image/${string}`,
  pictures: Readonly<Record<string, Drawn & Sized>>,
  scale = where.endsWith('.jpg') ? 1 : SCALE,
): Recipe {
  const known = new Map(Object.entries(pictures).map(([name, picture]) => [where.replace('*', name), picture]));
  const addresses = [...known.keys()];
  return {
    kind,
    matches: new RegExp(`^(${addresses.join('|').replaceAll('.', '\\.')})$`),
    addresses: () => addresses,
    make(address) {
      const picture = known.get(address)!;
      const [width, height] = 'size' in picture ? picture.size : [picture.width, picture.height];
      const canvas = drawing(width, height, (pen) => picture.draw(pen), scale);
      return address.endsWith('.jpg') ? toJpeg(canvas, scale) : toPng(canvas, scale);
    },
  };
}
