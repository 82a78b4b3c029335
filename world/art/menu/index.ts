/** Grounds of the pages that the menu opens, and what stands on them. */

import { bossPlans } from '../../offers/bosses';
import { itemIds } from '../../tables/items/ids';
import { items } from '../../tables/items/items';
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { AUDIENCE, CLIMBER, climbers, drawArrow, drawAudience } from './audience';
import { ARENA, drawArena, drawSpirit, SPIRIT } from './camps';
import { drawMerit, MERIT, paintings } from './merit';
import { postParts } from './posts';
import { drawRoad, ROAD } from './road';
import { drawScales, SCALES } from './scales';
import { drawPlates, drawSigns, drawSlips, PLATE, SIGN, SLIP, signs } from './signs';

/** Pixels for one that is shown, of what is small. */
const SCALE = 1.5;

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
  // One for each boss, by its number.
  ...Object.fromEntries(
    bossPlans.map(({ hero }, place) => [
      `spirit${place + 1}`,
      { ...SPIRIT, draw: (pen: Pen) => drawSpirit(pen, hero) },
    ]),
  ),
  audience: { ...AUDIENCE, draw: drawAudience },
};

const parts: Readonly<Record<string, Picture>> = {
  ...Object.fromEntries(paintings.map((painting, place) => [`painting${place + 1}`, painting])),
  ...Object.fromEntries(climbers.map(({ name, draw }) => [name, { ...CLIMBER, draw }])),
  ...postParts,
  arrow: { width: 168, height: 96, draw: drawArrow },
  plate: { width: PLATE.width, height: 2 * PLATE.height, draw: drawPlates },
  slip: { width: SLIP.width, height: 2 * SLIP.height, draw: drawSlips },
  signs: { width: SIGN, height: 2 * SIGN * signs.length, draw: drawSigns },
};

const recipe = (
  kind: string,
  pictures: Readonly<Record<string, Picture>>,
  ending: 'jpg' | 'png',
  encode: typeof toJpeg | typeof toPng,
  scale: number,
): Recipe => {
  const matches = new RegExp(`^image/menu/(${Object.keys(pictures).join('|')})\\.${ending}$`);
  return {
    kind,
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/menu/${name}.${ending}`),
    make(address) {
      const { width, height, draw } = pictures[matches.exec(address)![1]!]!;
      return encode(drawing(width, height, draw, scale), scale);
    },
  };
};

export const recipes: Recipe[] = [
  recipe('grounds of the menu pages', grounds, 'jpg', toJpeg, 1),
  recipe('parts of the menu pages', parts, 'png', toPng, SCALE),
];
