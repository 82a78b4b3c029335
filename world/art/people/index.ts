/** Recipes of all pictures of people and animals. */
import type { Recipe } from '../Recipe';
import { battlerRecipes } from './battlers';
import { portraitRecipes } from './portraits/recipes';
import { skeletonRecipes } from './skeletons';
import { actorRecipe } from './skeletons/actors';
import { walkerRecipes } from './walkers/recipes';

export const recipes: Recipe[] = [
  ...portraitRecipes,
  ...walkerRecipes,
  ...battlerRecipes,
  ...skeletonRecipes,
  actorRecipe,
];
