/** Recipes of all pictures of places and the things in them. */
import type { Recipe } from '../Recipe';
import { animationRecipes } from './effects';
import { natureRecipe } from './nature';
import { cityRecipe } from './overland';
import { sceneryRecipes } from './scenery';
import { signRecipes } from './signs';
import { startRecipes } from './start';
import { tilesetRecipe } from './tiles';

export const recipes: Recipe[] = [
  tilesetRecipe,
  cityRecipe,
  natureRecipe,
  ...sceneryRecipes,
  ...animationRecipes,
  ...signRecipes,
  ...startRecipes,
];
