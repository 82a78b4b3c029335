/** Music and effects, each behind every address that can name it. */
import type { Recipe } from '../Recipe';
import { effectRecipes } from './effects/recipes';
import { musicRecipes } from './music/recipes';

export const recipes: Recipe[] = [...musicRecipes, ...effectRecipes];
