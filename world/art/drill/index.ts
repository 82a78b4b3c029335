/** What the drill's screens are drawn with. Each screen's pictures stand in a file of their own. */
import { drawing } from '../canvas';
import { toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { campPictures, campRecipe } from './camps';
import { clashPictures } from './clash';
import { fieldRecipe } from './fields';
import { hubPictures } from './hub';
import { huntPictures, huntRecipe } from './hunt';
import { ladderPictures } from './ladder';
import { clothRecipe, generalRecipe, legionPictures } from './legion';
import { modelRecipe, musterPictures } from './muster';
import type { Pictures } from './picture';
import { postPictures } from './posts';
import { skyRecipe, studyPictures } from './study';
import { technologyRecipe } from './technologies';
import { troopRecipe } from './troops';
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
};

/** Pixels drawn for one that is shown. */
const SCALE = 1.5;

const matches = /^image\/drill\/(.+)\.png$/;

export const recipes: Recipe[] = [
  {
    kind: 'pictures of the drill',
    matches: new RegExp(`^image/drill/(${Object.keys(pictures).join('|')})\\.png$`),
    addresses: () => Object.keys(pictures).map((name) => `image/drill/${name}.png`),
    make(address) {
      const { size, draw } = pictures[matches.exec(address)![1]!]!;
      return toPng(drawing(...size, draw, SCALE), SCALE);
    },
  },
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
