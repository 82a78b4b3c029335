/** The wall around a town, with its gates where the ways to the neighbours leave. */
import type { Land, Spot } from './Land';

export type Side = 'north' | 'south' | 'west' | 'east';

const [LEFT, RIGHT, TOP, BOTTOM] = [2, 47, 2, 36];
const FACE = 2;
/** Gate towers span four tiles and open the two in their middle. */
const TOWER = 23;
const OPENING = { x: 24, y: 19, length: 3 };

/** Steps on which one leaves through an open side. */
export const exits: Readonly<Record<Side, readonly Spot[]>> = {
  north: [
    [24, 0],
    [25, 0],
  ],
  south: [
    [24, 38],
    [25, 38],
  ],
  west: [19, 20, 21].map((y) => [1, y] as const),
  east: [19, 20, 21].map((y) => [48, y] as const),
};

/** Where one stands after coming in from a side, and looks. */
export const entrances: Readonly<Record<Side, { at: Spot; faces: 2 | 4 | 6 | 8 }>> = {
  north: { at: [25, 6], faces: 2 },
  south: { at: [25, 32], faces: 8 },
  west: { at: [4, 20], faces: 6 },
  east: { at: [45, 20], faces: 4 },
};

/** All around the town; the towers of the long sides stand in any case. */
export function townWalls(land: Land, open: readonly Side[]): Land {
  const width = RIGHT - LEFT + 1;
  const build = (area: readonly [number, number, number, number], face = FACE) =>
    land.wall('rampart', 'townWall', area, face);
  build([LEFT, TOP, width, 1 + FACE]);
  build([LEFT, BOTTOM - FACE, width, 1 + FACE]);
  for (const [side, x] of [
    ['west', LEFT],
    ['east', RIGHT],
  ] as const) {
    const gap = OPENING.y - TOP;
    if (open.includes(side)) {
      build([x, TOP, 1, gap]);
      build([x, OPENING.y + OPENING.length, 1, BOTTOM - FACE - OPENING.y - OPENING.length + 1], 0);
    } else build([x, TOP, 1, BOTTOM - FACE - TOP + 1], 0);
  }
  for (const foot of [TOP + FACE, BOTTOM]) {
    land.breach([OPENING.x, foot - FACE, 2, 1 + FACE]).put('cityGate', TOWER, foot);
  }
  return land;
}
