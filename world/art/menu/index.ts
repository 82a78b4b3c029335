/** Grounds of the pages that the menu opens. */

import { itemIds } from '../../tables/items/ids';
import { items } from '../../tables/items/items';
import { drawing, type Pen } from '../canvas';
import { toJpeg } from '../encode';
import type { Recipe } from '../Recipe';
import { drawRoad, ROAD } from './road';
import { drawScales, SCALES } from './scales';

const pictureOf = (item: number) => String(items[item]!.imageid);
const scales = (goods: number) => (pen: Pen) => drawScales(pen, pictureOf(itemIds.yuanbao), pictureOf(goods));

const pictures: Readonly<Record<string, { width: number; height: number; draw(pen: Pen): void }>> = {
  road: { ...ROAD, draw: drawRoad },
  coins: { ...SCALES, draw: scales(itemIds.coins) },
  food: { ...SCALES, draw: scales(itemIds.food) },
};

const matches = new RegExp(`^image/menu/(${Object.keys(pictures).join('|')})\\.jpg$`);

export const recipes: Recipe[] = [
  {
    kind: 'grounds of the menu pages',
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/menu/${name}.jpg`),
    make(address) {
      const { width, height, draw } = pictures[matches.exec(address)![1]!]!;
      return toJpeg(drawing(width, height, draw));
    },
  },
];
