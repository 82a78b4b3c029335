/** The tiles of an area: points around a tile, or a line that starts there. */
import type { HitType, Point } from '../data/records';

/** Lengths of lines. Instead of a size, these areas have a negative number. */
export const SKILL_LINES: Readonly<Record<number, number>> = { [-4]: 2, [-3]: 5 };
export const ATTACK_LINES: Readonly<Record<number, number>> = { [-4]: 3, [-3]: 6, [-6]: 2, [-8]: 4 };

export function* tilesAround({ length, pointlist }: HitType, x: number, y: number): Generator<Point> {
  for (let index = 0; index < length; index++) {
    const offset = pointlist[index];
    if (offset) yield { x: x + offset.x, y: y + offset.y };
  }
}

/** Tiles of a line that starts at the target tile and leads away from `from`. */
export function lineFrom(from: Point, { x, y }: Point, count: number): Point[] {
  const [right, down] = [Math.sign(x - from.x), Math.sign(y - from.y)];
  return Array.from({ length: count }, (_, step) => ({ x: x + right * step, y: y + down * step }));
}
