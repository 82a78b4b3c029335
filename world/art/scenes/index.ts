/** Recipes for the scenes on pages and popups. */
import { FIRST_STEPS, SKILL_PLAIN, WAR_CAMP } from '../../../src/plans/scenes';
import { painted } from '../painted';
import { azure, seal } from '../places/paint/colors';
import type { Recipe } from '../Recipe';
import { drawStudy, STUDY } from './annals';
import { drawFront, FRONT } from './facing';
import { drawFree, FREE, fields } from './fields';
import { drawSteps } from './firstSteps';
import { lessons } from './lessons';
import { drawCamp } from './muster';
import { drawWoods, WOODS } from './scouting';
import { drawSkillPlain } from './spell';
import { CHOSEN, drawChosen, drawYard, YARD } from './training';
import { triumphs } from './triumph';

const scenes = {
  training: { ...YARD, draw: drawYard },
  facing: { ...FRONT, draw: drawFront },
  annals: { ...STUDY, draw: drawStudy },
  muster: { ...WAR_CAMP, draw: drawCamp },
  scouting: { ...WOODS, draw: drawWoods },
  spell: { ...SKILL_PLAIN, draw: drawSkillPlain(azure) },
  strike: { ...SKILL_PLAIN, draw: drawSkillPlain(seal) },
};

/** Pixels drawn for each pixel shown, for scenes with small figures. */
const SHARP = 1.5;

export const recipes: Recipe[] = [
  painted('pieces of advice', 'image/scenes/*.jpg', lessons, SHARP),
  painted('the best heroes before their armies', 'image/scenes/*.jpg', triumphs, SHARP),
  painted(
    'fields with their guards',
    'image/scenes/*.jpg',
    { ...fields, firstSteps: { ...FIRST_STEPS, draw: drawSteps } },
    SHARP,
  ),
  painted('scenes of pages', 'image/scenes/*.jpg', scenes),
  painted('places to stand on', 'image/scenes/*.png', {
    chosenMat: { ...CHOSEN, draw: drawChosen },
    freePlace: { ...FREE, draw: drawFree },
  }),
];
