/** Finds the outlines of the areas where a field lies above 0. */
import { Path2D } from '@napi-rs/canvas';
import type { Point } from '../paint/paths';
import type { Bounds } from './grain';

export type Field = (x: number, y: number) => number;

export interface Contour {
  path: Path2D;
  loops: readonly (readonly Point[])[];
}

/** Sides of a cell: top, right, bottom, left. */
type Side = 0 | 1 | 2 | 3;

/**
 * Lines through a cell, from side to side, by the sum of its corners that lie above 0: 8 is top left, 4 top right,
 * 2 bottom right, 1 bottom left.
 */
const LINES: Readonly<Record<number, readonly (readonly [Side, Side])[]>> = {
  1: [[2, 3]],
  2: [[1, 2]],
  3: [[1, 3]],
  4: [[0, 1]],
  5: [
    [0, 3],
    [2, 1],
  ],
  6: [[0, 2]],
  7: [[0, 3]],
  8: [[3, 0]],
  9: [[2, 0]],
  10: [
    [3, 2],
    [1, 0],
  ],
  11: [[1, 0]],
  12: [[3, 1]],
  13: [[2, 1]],
  14: [[3, 2]],
};

/** Outlines of the areas where `field` is above 0, measured every `step` pixels. They never leave `area`. */
export function contour(field: Field, area: Bounds, step = 8): Contour {
  const columns = Math.ceil((area.right - area.left) / step) + 3;
  const rows = Math.ceil((area.bottom - area.top) / step) + 3;
  const heights = new Float32Array(columns * rows).fill(-1);
  for (let row = 1; row < rows - 1; row++)
    for (let column = 1; column < columns - 1; column++)
      heights[row * columns + column] = field(area.left + (column - 1) * step, area.top + (row - 1) * step);

  const next = new Map<number, number>();
  const points = new Map<number, Point>();
  /** Key of the point between two neighbouring places where the field passes 0. */
  const crossing = (from: number, to: number): number => {
    const key = Math.min(from, to) * 2 + (Math.abs(from - to) === 1 ? 0 : 1);
    if (!points.has(key)) {
      const share = heights[from]! / (heights[from]! - heights[to]!);
      const place = (index: number) => [index % columns, Math.floor(index / columns)] as const;
      const [[x0, y0], [x1, y1]] = [place(from), place(to)];
      points.set(key, [
        area.left + (x0 + (x1 - x0) * share - 1) * step,
        area.top + (y0 + (y1 - y0) * share - 1) * step,
      ]);
    }
    return key;
  };
  for (let row = 0; row < rows - 1; row++)
    for (let column = 0; column < columns - 1; column++) {
      const corner = row * columns + column;
      const corners = [corner, corner + 1, corner + 1 + columns, corner + columns] as const;
      const above = corners.reduce((sum, at, index) => sum + (heights[at]! > 0 ? 8 >> index : 0), 0);
      for (const [start, end] of LINES[above] ?? []) {
        const on = (side: Side) => crossing(corners[side], corners[((side + 1) % 4) as Side]);
        next.set(on(start), on(end));
      }
    }
  return joined(next, points);
}

function joined(next: Map<number, number>, points: ReadonlyMap<number, Point>): Contour {
  const path = new Path2D();
  const loops: Point[][] = [];
  for (const first of next.keys()) {
    const loop: Point[] = [];
    for (let key: number | undefined = first; key !== undefined && next.has(key); ) {
      loop.push(points.get(key)!);
      const following: number | undefined = next.get(key);
      next.delete(key);
      key = following;
    }
    if (loop.length < 6) continue;
    loops.push(loop);
    for (const [index, point] of loop.entries()) {
      const [x, y] = halfway(point, loop[(index + 1) % loop.length]!);
      if (!index) path.moveTo(...halfway(loop.at(-1)!, point));
      path.quadraticCurveTo(point[0], point[1], x, y);
    }
    path.closePath();
  }
  return { path, loops };
}

export const halfway = (a: Point, b: Point): [number, number] => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];
