/** Recipes for music and effects. */
import type { Recipe } from '../Recipe';
import { effectRecipes } from './effects/recipes';
import { musicRecipes } from './music/recipes';

export const recipes: Recipe[] = [...musicRecipes, ...effectRecipes];
