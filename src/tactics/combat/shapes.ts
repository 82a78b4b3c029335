/** The tiles that an area covers: points around a tile, or a line that runs on from it. */
import type { HitType, Point } from '../data/records';

/** Tiles of a line by the number that stands in place of an area's size. */
export const SKILL_LINES: Readonly<Record<number, number>> = { [-4]: 2, [-3]: 5 };
export const ATTACK_LINES: Readonly<Record<number, number>> = { [-4]: 3, [-3]: 6, [-6]: 2, [-8]: 4 };

export function* tilesAround({ length, pointlist }: HitType, x: number, y: number): Generator<Point> {
  for (let place = 0; place < length; place++) {
    const offset = pointlist[place];
    if (offset) yield { x: x + offset.x, y: y + offset.y };
  }
}

/** From the aimed tile on, away from where one stands. */
export function lineFrom(from: Point, { x, y }: Point, count: number): Point[] {
  const [right, down] = [Math.sign(x - from.x), Math.sign(y - from.y)];
  return Array.from({ length: count }, (_, step) => ({ x: x + right * step, y: y + down * step }));
}
