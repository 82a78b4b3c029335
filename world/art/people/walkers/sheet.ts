/** Walking sheets: three steps in a row, one row for each direction. */
import type { Canvas } from '@napi-rs/canvas';
import { drawing, type Pen } from '../../canvas';
import type { Looks } from '../looks/Looks';
import { drawWalker } from './figure';
import { type View, type WalkStep, walkerOf } from './Walker';

export interface CellSize {
  width: number;
  height: number;
}

/** Draws a figure with its feet at 0, 0; from the side it looks to the right. */
export type Draw = (pen: Pen, view: View, step: WalkStep) => void;

export const PERSON: CellSize = { width: 112, height: 152 };
/** Height left free below the feet, for the shadow. */
const GROUND = 9;

/** Views by the rows of a sheet: the figure faces down, left, right, up. */
const ROWS: readonly (readonly [view: View, mirrored: boolean])[] = [
  ['front', false],
  ['side', true],
  ['side', false],
  ['back', false],
];
/** Steps by the columns of a sheet. In the middle one, the figure stands. */
const STEPS: readonly WalkStep[] = [1, 0, -1];
const IN_A_ROW = 4;

/** Draws with the origin at the foot of a cell, and cuts off what reaches beyond its edges. */
export function inCell(
  pen: Pen,
  left: number,
  top: number,
  { width, height }: CellSize,
  ground: number,
  draw: () => void,
) {
  pen.save();
  pen.beginPath();
  pen.rect(left, top, width, height);
  pen.clip();
  pen.translate(left + width / 2, top + height - ground);
  draw();
  pen.restore();
}

/** One figure fills a sheet of 3 x 4 cells; up to eight lie on one of 12 x 8, in two rows. */
export function walkingSheet(figures: readonly Draw[], single: boolean, cell = PERSON, ground = GROUND): Canvas {
  const block = { width: cell.width * STEPS.length, height: cell.height * ROWS.length };
  const [columns, rows] = single ? [1, 1] : [IN_A_ROW, 2];
  return drawing(block.width * columns, block.height * rows, (pen) => {
    for (const [index, draw] of figures.slice(0, columns * rows).entries())
      for (const [row, [view, mirrored]] of ROWS.entries())
        for (const [column, step] of STEPS.entries()) {
          const left = (index % IN_A_ROW) * block.width + column * cell.width;
          const top = Math.floor(index / IN_A_ROW) * block.height + row * cell.height;
          inCell(pen, left, top, cell, ground, () => {
            pen.scale(mirrored ? -1 : 1, 1);
            draw(pen, view, step);
          });
        }
  });
}

export function personDraw(looks: Looks): Draw {
  const walker = walkerOf(looks);
  return (pen, view, step) => drawWalker(pen, walker, view, step);
}
