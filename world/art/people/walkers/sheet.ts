/** Walking sheets: three steps in a row, one row for each direction. */
import type { Canvas } from '@napi-rs/canvas';
import { drawing, type Pen } from '../../canvas';
import type { Looks } from '../looks/Looks';
import { drawWalker } from './figure';
import { type Step, type View, walkerOf } from './Walker';

export const CELL = { width: 112, height: 152 };
/** Room for the shadow below the feet. */
const GROUND = 9;

/** Down, left, right, up. */
const ROWS: readonly (readonly [view: View, mirrored: boolean])[] = [
  ['front', false],
  ['side', true],
  ['side', false],
  ['back', false],
];
/** The middle one stands. */
const STEPS: readonly Step[] = [1, 0, -1];

function drawBlock(pen: Pen, looks: Looks, left: number, top: number): void {
  const walker = walkerOf(looks);
  for (const [row, [view, mirrored]] of ROWS.entries())
    for (const [column, step] of STEPS.entries()) {
      pen.save();
      pen.beginPath();
      pen.rect(left + column * CELL.width, top + row * CELL.height, CELL.width, CELL.height);
      pen.clip();
      pen.translate(left + (column + 0.5) * CELL.width, top + (row + 1) * CELL.height - GROUND);
      pen.scale(mirrored ? -1 : 1, 1);
      drawWalker(pen, walker, view, step);
      pen.restore();
    }
}

const BLOCK = { width: CELL.width * STEPS.length, height: CELL.height * ROWS.length };

/** One person: 3 x 4 cells. */
export const personSheet = (looks: Looks): Canvas =>
  drawing(BLOCK.width, BLOCK.height, (pen) => drawBlock(pen, looks, 0, 0));

const IN_A_ROW = 4;

/** Eight people in two rows: 12 x 8 cells. */
export const crowdSheet = (people: readonly Looks[]): Canvas =>
  drawing(BLOCK.width * IN_A_ROW, BLOCK.height * 2, (pen) => {
    for (const [index, looks] of people.entries())
      drawBlock(pen, looks, (index % IN_A_ROW) * BLOCK.width, Math.floor(index / IN_A_ROW) * BLOCK.height);
  });
