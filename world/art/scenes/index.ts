/** What pages and popups are about, as one picture each. */
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { drawStudy, STUDY } from './annals';
import { drawFront, FRONT } from './facing';
import { CAMP, drawCamp } from './muster';
import { drawWoods, WOODS } from './scouting';
import { drawPlain, PLAIN } from './spell';
import { CHOSEN, drawChosen, drawYard, YARD } from './training';

const scenes = {
  training: { ...YARD, draw: drawYard },
  facing: { ...FRONT, draw: drawFront },
  annals: { ...STUDY, draw: drawStudy },
  muster: { ...CAMP, draw: drawCamp },
  scouting: { ...WOODS, draw: drawWoods },
  spell: { ...PLAIN, draw: drawPlain },
};

export const recipes: Recipe[] = [
  painted('scenes of pages', 'image/scenes/*.jpg', scenes),
  painted('the chosen mat', 'image/scenes/*.png', { chosenMat: { ...CHOSEN, draw: drawChosen } }),
];
