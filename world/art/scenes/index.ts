/** What pages and popups are about, as one picture each. */
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { drawStudy, STUDY } from './annals';
import { drawFront, FRONT } from './facing';
import { CAMP, drawCamp } from './muster';
import { drawWoods, WOODS } from './scouting';
import { drawPlain, PLAIN } from './spell';
import { CHOSEN, drawChosen, drawYard, YARD } from './training';

const scenes: Readonly<Record<string, { width: number; height: number; draw(pen: Pen): void }>> = {
  training: { ...YARD, draw: drawYard },
  facing: { ...FRONT, draw: drawFront },
  annals: { ...STUDY, draw: drawStudy },
  muster: { ...CAMP, draw: drawCamp },
  scouting: { ...WOODS, draw: drawWoods },
  spell: { ...PLAIN, draw: drawPlain },
};
const matches = new RegExp(`^image/scenes/(${Object.keys(scenes).join('|')})\\.jpg$`);

const CHOSEN_MAT = 'image/scenes/chosenMat.png';

export const recipes: Recipe[] = [
  {
    kind: 'scenes of pages',
    matches,
    addresses: () => Object.keys(scenes).map((name) => `image/scenes/${name}.jpg`),
    make(address) {
      const { width, height, draw } = scenes[matches.exec(address)![1]!]!;
      return toJpeg(drawing(width, height, draw));
    },
  },
  {
    kind: 'the chosen mat',
    matches: /^image\/scenes\/chosenMat\.png$/,
    addresses: () => [CHOSEN_MAT],
    make: () => toPng(drawing(CHOSEN.width, CHOSEN.height, drawChosen, 1.5), 1.5),
  },
];
