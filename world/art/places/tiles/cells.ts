/**
 * Places of tiles on their sheets. Whoever draws a tile from a sheet leaves out a rim of it, so that neighbours do not
 * bleed in; each picture is therefore drawn a little smaller, and what is shown goes on from tile to tile.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Pen } from '../paint/paths';

/** Points of a tile on its sheet; on the map it is shown twice as large. */
export const CELL = 48;
/** Pixels for one point of a sheet, so that tiles are sharp on the map. */
export const DENSITY = 2;

/** Points that are left out of each picture taken from a sheet. */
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
 * Puts a square of `source`, whose pixels are counted by `scale` for one of the map, to a place on the sheet. `size` is
 * a share of a tile: 1, or 1/2 for the quarters of autotiles. Places are counted in pieces of that size.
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
  // On a scaled stage a little of the rim shows, so each edge goes on into it; neighbours in a row share theirs.
  const [last, shared] = [taken - 1, (LOST.right * DENSITY) / 2];
  pen.drawImage(piece, 0, 0, taken, 1, left, top, width, LOST.top * DENSITY);
  pen.drawImage(piece, 0, last, taken, 1, left, middle + height, width, LOST.bottom * DENSITY);
  pen.drawImage(piece, last, 0, 1, taken, left + width, top, shared, points * DENSITY);
  pen.drawImage(piece, 0, 0, 1, taken, left - shared, top, shared, points * DENSITY);
}
