/** Pictures of the pieces of advice, in the order of their table. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { drawEdge } from '../../menu/edge';
import { drawArms } from './arms';
import { drawRanks } from './ranks';
import { drawSouls } from './souls';
import { drawSupplies } from './supplies';
import { drawTalk } from './talk';

const drawn = [drawTalk, drawRanks, drawArms, drawSouls, drawSupplies];

export const lessons = Object.fromEntries(
  drawn.map((draw, index) => [
    `lesson${index + 1}`,
    {
      ...LESSON,
      draw(pen: Pen) {
        draw(pen);
        drawEdge(pen, LESSON, 'sheet');
      },
    },
  ]),
);
