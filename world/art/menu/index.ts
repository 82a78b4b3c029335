/** Recipes for the pictures of the pages that the menu opens. */

import { PLATE } from '../../../src/plans/page';
import { bossPlans } from '../../offers/bosses';
import { itemIds } from '../../tables/items/ids';
import { items } from '../../tables/items/items';
import type { Pen } from '../canvas';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { AUDIENCE, CLIMBER, climbers, drawArrow, drawAudience } from './audience';
import { ARENA, drawArena, drawSpirit, SPIRIT } from './camps';
import { drawMerit, MERIT, paintings } from './merit';
import { postParts } from './posts';
import { drawRoad, ROAD } from './road';
import { drawScales, SCALES } from './scales';
import { drawPlates, drawSigns, drawSlips, SIGN, SLIP, signs } from './signs';

interface Picture {
  width: number;
  height: number;
  draw(pen: Pen): void;
}

const pictureOf = (item: number) => String(items[item]!.imageid);
const scales = (goods: number) => (pen: Pen) => drawScales(pen, pictureOf(itemIds.yuanbao), pictureOf(goods));

const grounds: Readonly<Record<string, Picture>> = {
  road: { ...ROAD, draw: drawRoad },
  coins: { ...SCALES, draw: scales(itemIds.coins) },
  food: { ...SCALES, draw: scales(itemIds.food) },
  merit: { ...MERIT, draw: drawMerit },
  arena: { ...ARENA, draw: drawArena },
  // One picture for each boss, by its number.
  ...Object.fromEntries(
    bossPlans.map(({ hero }, index) => [
      `spirit${index + 1}`,
      { ...SPIRIT, draw: (pen: Pen) => drawSpirit(pen, hero) },
    ]),
  ),
  audience: { ...AUDIENCE, draw: drawAudience },
};

const parts: Readonly<Record<string, Picture>> = {
  ...Object.fromEntries(paintings.map((painting, index) => [`painting${index + 1}`, painting])),
  ...Object.fromEntries(climbers.map(({ name, draw }) => [name, { ...CLIMBER, draw }])),
  ...postParts,
  arrow: { width: 168, height: 96, draw: drawArrow },
  plate: { width: PLATE.width, height: 2 * PLATE.height, draw: drawPlates },
  slip: { width: SLIP.width, height: 2 * SLIP.height, draw: drawSlips },
  signs: { width: SIGN, height: 2 * SIGN * signs.length, draw: drawSigns },
};

export const recipes: Recipe[] = [
  painted('grounds of the menu pages', 'image/menu/*.jpg', grounds),
  painted('parts of the menu pages', 'image/menu/*.png', parts),
];
