/** Recipes for the heroes' roster with the army behind it, the dressing room, and parts of cards and seals. */
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { cardPictures, drawMuster, MUSTER } from './muster';
import { drawWardrobe, WARDROBE } from './wardrobe';

const scenes = { muster: { ...MUSTER, draw: drawMuster }, wardrobe: { ...WARDROBE, draw: drawWardrobe } };

export const recipes: Recipe[] = [
  painted('rooms of the heroes', 'image/roster/*.jpg', scenes),
  painted('parts of hero cards', 'image/roster/*.png', cardPictures),
];
