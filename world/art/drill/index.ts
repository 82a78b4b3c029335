/** Recipes for the pictures of the drill. Each screen's pictures stand in a file of their own. */
import { type Pictures, painted } from '../painted';
import type { Recipe } from '../Recipe';
import { campPictures, campRecipe } from './camps';
import { clashPictures } from './clash';
import { fieldRecipe } from './fields';
import { hubPictures } from './hub';
import { huntPictures, huntRecipe } from './hunt';
import { ladderPictures } from './ladder';
import { clothRecipe, generalRecipe, legionPictures } from './legion';
import { modelRecipe, musterPictures } from './muster';
import { nightPictures } from './night';
import { postPictures } from './posts';
import { skyRecipe, studyPictures } from './study';
import { technologyRecipe } from './technologies';
import { shadowPictures, troopRecipe } from './troops';
import { wardPictures } from './ward';
import { workshopPictures } from './workshop';
import { yardPictures } from './yard';

const pictures: Pictures = {
  ...workshopPictures,
  ...campPictures,
  ...hubPictures,
  ...ladderPictures,
  ...clashPictures,
  ...studyPictures,
  ...huntPictures,
  ...yardPictures,
  ...musterPictures,
  ...wardPictures,
  ...legionPictures,
  ...postPictures,
  ...nightPictures,
  ...shadowPictures,
};

export const recipes: Recipe[] = [
  painted('pictures of the drill', 'image/drill/*.png', pictures),
  campRecipe,
  fieldRecipe,
  troopRecipe,
  modelRecipe,
  generalRecipe,
  clothRecipe,
  skyRecipe,
  technologyRecipe,
  huntRecipe,
];
