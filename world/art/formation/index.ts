/** The line-up: the field with its boards, the heroes to choose from, saved teams and bonds. */
import { FIELD } from '../../../src/plans/formation';
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { BOARDS, drawBoards, drawPointer, POINTER } from './boards';
import { drawField } from './field';
import * as heads from './heads';
import * as teams from './teams';

interface Picture {
  width: number;
  height: number;
  draw(pen: Pen): void;
}

const pictures: Readonly<Record<string, Picture>> = {
  boards: { ...BOARDS, draw: drawBoards },
  pointer: { ...POINTER, draw: drawPointer },
  rings: { ...heads.RINGS, draw: heads.drawRings },
  chosen: { ...heads.CHOSEN, draw: heads.drawChosen },
  vacant: { ...heads.VACANT, draw: heads.drawVacant },
  choices: { ...heads.CHOICE, draw: heads.drawChoices },
  next: { ...heads.NEXT, draw: heads.drawNext },
  pencil: { ...heads.PENCIL, draw: heads.drawPencil },
  chevron: { ...heads.CHEVRON, draw: heads.drawChevron },
  teams: { ...teams.TEAMS, draw: teams.drawTeams },
  pennants: { ...teams.PENNANTS, draw: teams.drawPennants },
  bond: { ...teams.BOND, draw: teams.drawBond },
  knot: { ...teams.KNOT, draw: teams.drawKnot },
};

/** Pixels drawn for one that is shown. */
const SCALE = 1.5;
const matches = new RegExp(`^image/formation/(${Object.keys(pictures).join('|')})\\.png$`);

export const recipes: Recipe[] = [
  {
    kind: 'parts of the line-up',
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/formation/${name}.png`),
    make(address) {
      const { width, height, draw } = pictures[matches.exec(address)![1]!]!;
      return toPng(drawing(width, height, draw, SCALE), SCALE);
    },
  },
  {
    kind: 'the field of the line-up',
    matches: /^image\/formation\/field\.jpg$/,
    addresses: () => ['image/formation/field.jpg'],
    make: () => toJpeg(drawing(FIELD.width, FIELD.height, drawField)),
  },
];
