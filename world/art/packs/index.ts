/** Recipes for the pages that sell packs and cards for money. */

import { monthCards } from '../../offers/purchases';
import { tacticsFaces } from '../../tables/tactics/faces';
import type { Pen } from '../canvas';
import { toPng } from '../encode';
import { type Pictures, painted } from '../painted';
import { packPuppet } from '../people/skeletons/Puppet';
import type { Recipe } from '../Recipe';
import { card, cards, heroInMoon, RING, ring, SKY } from './cards';
import { PLATE, plate, SCROLL, scroll } from './sheets';
import { PICTURE, special, specials } from './specials';

/** Pixels drawn for each pixel shown. */
const SCALE = 1.5;
const QUALITIES = [0, 1, 2, 3, 4, 5, 6];

const pictures: Pictures = {
  ...Object.fromEntries(
    cards.map((_, kind) => [
      `activities/cards/sky${kind + 1}.jpg`,
      { size: SKY, draw: (pen: Pen) => card(pen, kind, SCALE) },
    ]),
  ),
  ...Object.fromEntries(
    QUALITIES.map((quality) => [
      `activities/cards/ring${quality}.png`,
      { size: RING, draw: (pen: Pen) => ring(pen, quality) },
    ]),
  ),
  ...Object.fromEntries(
    Object.keys(specials).map((name) => [
      `NewUI_Activity_GQ_PList.Dir/${name}.jpg`,
      { size: PICTURE, draw: (pen: Pen) => special(pen, name, SCALE) },
    ]),
  ),
  'activities/scroll.png': { size: SCROLL, draw: scroll },
  'activities/plate.png': { size: PLATE, draw: plate },
};

/** Files of the heroes, by the number of their face. */
const heroes = /^spine\/cards\/(\d+)\.(sk|png)$/;

export const recipes: Recipe[] = [
  {
    kind: 'heroes of the month cards',
    matches: heroes,
    addresses: () =>
      monthCards
        .flatMap(({ hero }) => [hero, tacticsFaces.first(hero)])
        .flatMap((face) => [`spine/cards/${face}.sk`, `spine/cards/${face}.png`]),
    make(address) {
      const [, face, ending] = heroes.exec(address)!;
      const [file, image] = packPuppet(heroInMoon(tacticsFaces.heroOf(Number(face)) ?? Number(face)));
      return ending === 'sk' ? new TextEncoder().encode(JSON.stringify(file)) : toPng(image);
    },
  },
  painted('pages that sell for money', 'image/*', pictures, SCALE),
];
