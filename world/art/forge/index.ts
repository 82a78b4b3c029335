/** Places where equipment is melted down or improved: the furnace of the eight trigrams, and the smithy. */
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { furnaceGrounds, furnacePictures } from './furnace';
import { smithyGrounds, smithyPictures } from './smithy';

export const recipes: Recipe[] = [
  painted('parts of furnace and smithy', 'image/forge/*.png', { ...furnacePictures, ...smithyPictures }),
  painted('the smithy', 'image/forge/*.jpg', smithyGrounds, 1.5),
  painted('the night around the furnace', 'image/forge/*.jpg', furnaceGrounds),
];
