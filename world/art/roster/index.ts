/** The heroes' roster with the army behind it, their dressing room, and what cards and seals are made of. */
import { drawing } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { cardPictures, drawMuster, MUSTER } from './muster';
import { drawWardrobe, WARDROBE } from './wardrobe';

/** Pixels for one that is shown. */
const SCALE = 1.5;
const scenes = { muster: { ...MUSTER, draw: drawMuster }, wardrobe: { ...WARDROBE, draw: drawWardrobe } };
const sceneAddress = /^image\/roster\/(muster|wardrobe)\.jpg$/;
const matches = new RegExp(`^image/roster/(${Object.keys(cardPictures).join('|')})\\.png$`);

export const recipes: Recipe[] = [
  {
    kind: 'rooms of the heroes',
    matches: sceneAddress,
    addresses: () => Object.keys(scenes).map((name) => `image/roster/${name}.jpg`),
    make(address) {
      const { width, height, draw } = scenes[sceneAddress.exec(address)![1] as keyof typeof scenes];
      return toJpeg(drawing(width, height, draw));
    },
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
