/** The heroes' roster with the army behind it, their dressing room, and what cards and seals are made of. */
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { cardPictures, drawMuster, MUSTER } from './muster';
import { drawWardrobe, WARDROBE } from './wardrobe';

const scenes = { muster: { ...MUSTER, draw: drawMuster }, wardrobe: { ...WARDROBE, draw: drawWardrobe } };

export const recipes: Recipe[] = [
  painted('rooms of the heroes', 'image/roster/*.jpg', scenes),
  painted('parts of hero cards', 'image/roster/*.png', cardPictures),
];
