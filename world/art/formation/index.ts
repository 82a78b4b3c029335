/** Pictures of the line-up: the field with its boards, the heroes to choose from, saved teams and bonds. */
import { FIELD } from '../../../src/plans/formation';
import type { Pen } from '../canvas';
import { painted } from '../painted';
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
  team: { ...teams.TEAM, draw: teams.drawTeam },
  ...teams.waiting,
  laterTeam: { ...teams.LATER, draw: teams.drawLater },
  padlock: { ...teams.PADLOCK, draw: teams.drawPadlock },
  pennants: { ...teams.PENNANTS, draw: teams.drawPennants },
  bond: { ...teams.BOND, draw: teams.drawBond },
  friends: { ...teams.FRIENDS, draw: teams.drawFriends },
};

export const recipes: Recipe[] = [
  painted('parts of the line-up', 'image/formation/*.png', pictures),
  painted('the field of the line-up', 'image/formation/*.jpg', { field: { ...FIELD, draw: drawField } }),
];
