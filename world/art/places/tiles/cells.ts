/**
 * Puts tiles on their sheets. The game leaves out a rim of each tile that it takes from a sheet, so that no neighbour
 * shows. Each picture is therefore drawn a little smaller, so that nothing of it is lost.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Pen } from '../paint/paths';

/** Edge of a tile on its sheet, in points. On the map it is shown twice as large. */
const CELL = 48;
/** Pixels for each point of a sheet, so that tiles are sharp on the map. */
export const DENSITY = 2;

/** Points that the game leaves out at the edges of each tile. */
const LOST = { right: 1, top: 1, bottom: 1 };

export interface Sheet {
  canvas: Canvas;
  pen: Pen;
}

export function blankSheet(columns: number, rows: number): Sheet {
  const canvas = createCanvas(columns * CELL * DENSITY, rows * CELL * DENSITY);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  return { canvas, pen };
}

/**
 * Puts a square of `source` to a place on the sheet. `scale` is the number of source pixels for each pixel of the map.
 * `size` is a share of a tile: 1, or 1/2 for the quarters of autotiles. Places are counted in pieces of that size.
 */
export function put(
  { pen }: Sheet,
  source: Canvas,
  scale: number,
  from: readonly [column: number, row: number],
  to: readonly [column: number, row: number],
  size: 1 | 0.5,
): void {
  const points = CELL * size;
  const taken = points * 2 * scale;
  const piece = createCanvas(taken, taken);
  piece.getContext('2d').drawImage(source, -from[0] * taken, -from[1] * taken);
  const [left, top] = [to[0] * points * DENSITY, to[1] * points * DENSITY];
  const width = (points - LOST.right) * DENSITY;
  const height = (points - LOST.top - LOST.bottom) * DENSITY;
  const middle = top + LOST.top * DENSITY;
  pen.drawImage(piece, left, middle, width, height);
  // On a scaled stage a little of the rim shows, so it repeats the picture's edge. Neighbours in a row share a rim.
  const [last, shared] = [taken - 1, (LOST.right * DENSITY) / 2];
  pen.drawImage(piece, 0, 0, taken, 1, left, top, width, LOST.top * DENSITY);
  pen.drawImage(piece, 0, last, taken, 1, left, middle + height, width, LOST.bottom * DENSITY);
  pen.drawImage(piece, last, 0, 1, taken, left + width, top, shared, points * DENSITY);
  pen.drawImage(piece, 0, 0, 1, taken, left - shared, top, shared, points * DENSITY);
}
