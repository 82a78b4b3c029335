/** The heroes' roster: the army behind it, and what its cards and seals are made of. */
import { drawing } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { cardPictures, drawMuster, MUSTER } from './muster';

/** Pixels for one that is shown. */
const SCALE = 1.5;
const SCENE = 'image/roster/muster.jpg';
const matches = new RegExp(`^image/roster/(${Object.keys(cardPictures).join('|')})\\.png$`);

export const recipes: Recipe[] = [
  {
    kind: 'army behind the roster',
    matches: /^image\/roster\/muster\.jpg$/,
    addresses: () => [SCENE],
    make: () => toJpeg(drawing(MUSTER.width, MUSTER.height, drawMuster)),
  },
  {
    kind: 'parts of hero cards',
    matches,
    addresses: () => Object.keys(cardPictures).map((name) => `image/roster/${name}.png`),
    make(address) {
      const { size, draw } = cardPictures[matches.exec(address)![1]!]!;
      return toPng(drawing(...size, draw, SCALE), SCALE);
    },
  },
];
