/** Recipes for the pictures of screens, windows and battles, except the theme's parts and the icons of things. */
import type { Recipe } from '../Recipe';
import { duelistRecipe } from './duelists';
import { largeRecipe } from './large';
import { screenRecipes } from './screens';
import { systemRecipes } from './system';

export const recipes: Recipe[] = [...screenRecipes, largeRecipe, duelistRecipe, ...systemRecipes];
