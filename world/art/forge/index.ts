/** Where equipment is melted down and worked on: the furnace of the eight signs, and the smithy. */
import { drawing } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { furnaceGrounds, furnacePictures } from './furnace';
import type { Pictures } from './picture';
import { smithyGrounds, smithyPictures } from './smithy';

/** Pixels drawn for one that is shown. */
const SCALE = 1.5;

function recipe(kind: string, pictures: Pictures, type: 'png' | 'jpg', scale: number): Recipe {
  const matches = new RegExp(`^image/forge/(${Object.keys(pictures).join('|')})\\.${type}$`);
  const encode = type === 'png' ? toPng : toJpeg;
  return {
    kind,
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/forge/${name}.${type}`),
    make(address) {
      const { size, draw } = pictures[matches.exec(address)![1]!]!;
      return encode(drawing(...size, draw, scale), scale);
    },
  };
}

export const recipes: Recipe[] = [
  recipe('parts of furnace and smithy', { ...furnacePictures, ...smithyPictures }, 'png', SCALE),
  recipe('the smithy', smithyGrounds, 'jpg', SCALE),
  recipe('the night around the furnace', furnaceGrounds, 'jpg', 1),
];
