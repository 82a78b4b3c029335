/** The wall around a town, with its gates where the ways to the neighbours leave. */
import type { GatedTown } from '../../art/places/tiles/things';
import type { Side } from '../../tables/places';
import type { Land } from './Land';

const [LEFT, RIGHT, TOP, BOTTOM] = [2, 47, 2, 36];
const FACE = 2;
/** Gate towers span four tiles and open the two in their middle. */
const TOWER = 23;
const OPENING = { x: 24, y: 19, length: 3 };

/** All around the town, with a gate in each open side. */
export function townWalls(land: Land, town: GatedTown, open: readonly Side[]): Land {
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
  for (const [side, foot] of [
    ['north', TOP + FACE],
    ['south', BOTTOM],
  ] as const) {
    if (open.includes(side)) {
      land.breach([OPENING.x, foot - FACE, 2, 1 + FACE]);
      cityGate(land, town, TOWER, foot);
    }
  }
  return land;
}

export const cityGate = (land: Land, town: GatedTown, x: number, foot: number): Land =>
  land.put('cityGate', x, foot).put(`gate${town}`, x + 1, foot);
