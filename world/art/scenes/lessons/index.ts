/** Pictures of the pieces of advice, in the order of their table. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { drawEdge } from '../../menu/edge';
import { drawArms } from './arms';
import { drawDuel } from './duel';
import { drawFruit } from './fruit';
import { drawGuards } from './guards';
import { drawMuster } from './muster';
import { drawNight } from './night';
import { drawPay } from './pay';
import { drawPool } from './pool';
import { drawRanks } from './ranks';
import { drawSouls } from './souls';
import { drawSupplies } from './supplies';
import { drawTalk } from './talk';
import { drawWay } from './way';

const drawn = [
  drawTalk,
  drawRanks,
  drawArms,
  drawSouls,
  drawSupplies,
  drawWay,
  drawFruit,
  drawNight,
  drawPay,
  drawGuards,
  drawDuel,
  drawMuster,
  drawPool,
];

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
