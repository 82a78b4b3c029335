/** Recipes for the pictures of the season pass. */
import type { SeasonPicture } from '../../../src/plans/pass';
import { drawing } from '../canvas';
import { toJpeg } from '../encode';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { parts } from './parts';
import { drawSeason, STAGE, seasons } from './seasons';

const named = (names: readonly string[], type: string) => ({
  matches: new RegExp(`^image/pass/(${names.join('|')})\\.${type}$`),
  addresses: () => names.map((name) => `image/pass/${name}.${type}`),
});
const nameIn = (address: string) => /([^/]+)\.\w+$/.exec(address)![1]!;

export const recipes: Recipe[] = [
  painted('parts of the season pass', 'image/pass/*.png', parts),
  {
    kind: 'seasons',
    ...named(Object.keys(seasons), 'jpg'),
    make(address) {
      const draw = (pen: Parameters<typeof drawSeason>[0]) => drawSeason(pen, nameIn(address) as SeasonPicture, 1);
      return toJpeg(drawing(STAGE.width, STAGE.height, draw));
    },
  },
];
