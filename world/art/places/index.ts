/** Everything that shows places and the things in them. */
import type { Recipe } from '../Recipe';
import { tilesetRecipe } from './tiles';

export const recipes: Recipe[] = [tilesetRecipe];
