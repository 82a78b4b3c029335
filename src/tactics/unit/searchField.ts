/** Searches the battlefield, starting at a tile and following the cheapest paths first. */
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';

interface Step extends Point {
  from: Step | null;
}

/** The path to a tile, without its start. */
export function pathTo(last: Step): Point[] {
  const path: Point[] = [];
  for (let step = last; step.from; step = step.from) path.push({ x: step.x, y: step.y });
  return path.reverse();
}

/** Result of a visit that ends the search. */
export const FOUND = -1;

/**
 * Visits each tile once, beginning with the neighbours of `start`. `visit` gets the cost of the path up to the tile. It
 * returns the cost including the tile, or null if the path doesn't continue there. Of equally cheap paths the first one
 * found is used, so the order of `sides` matters.
 */
export function searchField(
  start: Point,
  sides: readonly (readonly [right: number, down: number])[],
  visit: (step: Step, cost: number) => number | null,
): void {
  const { map_width, map_height } = SRPGApp.history;
  const visited = new Uint8Array(map_width * map_height);
  visited[start.y * map_width + start.x] = 1;
  // Tiles by the cost of the path to them. Tiles with equal cost are in the order in which they were found.
  const byCost: Step[][] = [[{ x: start.x, y: start.y, from: null }]];
  for (let cost = 0; cost < byCost.length; cost++) {
    for (const from of byCost[cost] ?? []) {
      for (const [right, down] of sides) {
        const x = from.x + right;
        const y = from.y + down;
        if (x < 0 || x >= map_width || y < 0 || y >= map_height || visited[y * map_width + x]) continue;
        visited[y * map_width + x] = 1;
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
