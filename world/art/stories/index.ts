/** Recipes for the scenes of stories: places, figures, great moments, and the title between two chapters. */
import { toJpeg } from '../encode';
import { folder } from '../places/folder';
import { drawOverland } from '../places/overland/picture';
import type { Recipe } from '../Recipe';
import { drawChapter } from './chapter';
import { figureRecipe } from './figures';
import { momentRecipe } from './moments/index';
import { drawStory, onStage } from './picture';
import { indoors, outdoors } from './plans';

/** Pixels drawn for each pixel of the stage. */
const SCALE = 3;

/** Numbers of the places: outdoors from 1, indoors from 41, a second set from 101, and the map of the country. */
const INDOORS = 41;
const SECOND_SET = 100;
const REALM = 115;

const places = folder('img/Mmap', 'jpg');
const CHAPTER = 'GameResource/img/globalres/Logo/chapter.jpg';

function draw(number: number) {
  if (number === REALM) return onStage(drawOverland());
  const place = number > SECOND_SET ? number - SECOND_SET : number;
  const [first, plans] = place < INDOORS ? [1, outdoors] : [INDOORS, indoors];
  return drawStory(plans[Math.max(0, place - first) % plans.length]!);
}

export const recipes: Recipe[] = [
  {
    kind: 'places of stories',
    matches: places.matches,
    addresses: () =>
      [...outdoors.map((_, index) => index + 1), ...indoors.map((_, index) => index + INDOORS), REALM].map(
        places.address,
      ),
    make: (address) => toJpeg(draw(Number(places.name(address)) || 1), SCALE),
  },
  {
    kind: 'title between chapters',
    matches: /^GameResource\/img\/globalres\/Logo\/chapter\.jpg$/,
    addresses: () => [CHAPTER],
    make: () => toJpeg(drawChapter()),
  },
  figureRecipe,
  momentRecipe,
];
