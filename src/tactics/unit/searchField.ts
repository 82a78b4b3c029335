/** Searches the battlefield from one tile on, over the cheapest ways first. */
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';

export interface Step extends Point {
  from: Step | null;
}

/** The way to a tile, without its start. */
export function pathTo(last: Step): Point[] {
  const path: Point[] = [];
  for (let step = last; step.from; step = step.from) path.push({ x: step.x, y: step.y });
  return path.reverse();
}

/** Result of a visit that ends the whole search. */
export const FOUND = -1;

/**
 * Visits each tile once, and begins at the neighbours of `start`. `visit` gets the cost of the way up to the tile. It
 * returns the cost with the tile, or null when no way leads on from there. Of equally cheap ways the first one counts, so
 * the order of `sides` matters.
 */
export function searchField(
  start: Point,
  sides: readonly (readonly [right: number, down: number])[],
  visit: (step: Step, cost: number) => number | null,
): void {
  const { map_width, map_height } = SRPGApp.history;
  const seen = new Uint8Array(map_width * map_height);
  seen[start.y * map_width + start.x] = 1;
  // Tiles by the cost of the way to them. Tiles of equal cost stay in the order in which they were found.
  const byCost: Step[][] = [[{ x: start.x, y: start.y, from: null }]];
  for (let cost = 0; cost < byCost.length; cost++) {
    for (const from of byCost[cost] ?? []) {
      for (const [right, down] of sides) {
        const x = from.x + right;
        const y = from.y + down;
        if (x < 0 || x >= map_width || y < 0 || y >= map_height || seen[y * map_width + x]) continue;
        seen[y * map_width + x] = 1;
        const step: Step = { x, y, from };
        const total = visit(step, cost);
        if (total === FOUND) return;
        if (total === null) continue;
        byCost[total] ??= [];
        byCost[total]!.push(step);
      }
    }
  }
}
