/** Grounds of full pages: each wing of the house has its place and its light. */
import { drawing } from '../canvas';
import type { Recipe } from '../Recipe';
import { drawView, SIZE, views } from './views';

/** Pixels drawn for each pixel shown. What lies behind a page may be a little soft. */
const SCALE = 0.8;
/** WebP, because every player loads these pictures: they are half as large as in JPEG. */
const QUALITY = 75;

const byAddress = new Map(Object.entries(views).map(([place, view]) => [`image/grounds/${place}.webp`, view]));

export const recipes: Recipe[] = [
  {
    kind: 'grounds of pages',
    matches: new RegExp(`^image/grounds/(${Object.keys(views).join('|')})\\.webp$`),
    addresses: () => [...byAddress.keys()],
    make(address) {
      const view = byAddress.get(address)!;
      return drawing(SIZE.width, SIZE.height, (pen) => drawView(pen, view), SCALE).toBuffer('image/webp', QUALITY);
    },
  },
];
