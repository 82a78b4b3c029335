/** Finds the way from a technology to one that needs it: along a row, then along a column, with one bend at most. */
import type { Point } from '../../../engine/index';

export const NODE = { width: 180, height: 180 };
/** Thickness of a bar. */
export const THICK = 17;

/** A bar's upper left corner and size. `bend` is the end at which the other bar joins it. */
export interface Bar extends Point {
  width: number;
  height: number;
  bend?: 'first' | 'last';
}

/** Joins the middles of two nodes. Both nodes are given by their upper left corners. */
export function linkBars(needed: Point, node: Point): { across?: Bar; down?: Bar } {
  const [dx, dy] = [node.x - needed.x, node.y - needed.y];
  const [halfX, halfY] = [NODE.width / 2, NODE.height / 2];
  // The way to a node at the left and below goes down first, in the column of the needed one.
  const bendsAtNeeded = dx < 0 && dy > 0;
  const row = (bendsAtNeeded ? node.y : needed.y) + halfY;
  const column = (bendsAtNeeded ? needed.x : node.x) + halfX;
  // A bar that goes up, or that ends in the bend, reaches over the thickness of the other one.
  const rises = dx !== 0 && (dy < 0 || bendsAtNeeded);
  return {
    ...(dx && {
      across: {
        x: Math.min(needed.x, node.x) + halfX,
        y: row,
        width: Math.abs(dx),
        height: THICK,
        ...(dy && { bend: dx < 0 && dy < 0 ? 'first' : 'last' }),
      },
    }),
    ...(dy && {
      down: {
        x: column,
        y: Math.min(needed.y, node.y) + halfY + (rises ? THICK : 0),
        width: THICK,
        height: Math.abs(dy),
        ...(dx && { bend: rises ? 'last' : 'first' }),
      },
    }),
  };
}
