/** Builds the wall around a town, with gates where the ways to the neighbours leave. */
import type { GatedTown, ThingName } from '../../art/places/tiles/things';
import type { Side } from '../../tables/places';
import type { Land, Rectangle } from './Land';

/** Outermost tiles of the wall. */
const AROUND = { left: 2, right: 47, top: 2, bottom: 36 };
const FACE = 2;
/** First column of the gate towers. A tower is four tiles wide, and its two middle tiles are the gate. */
const TOWER = 23;
const OPENING = { x: 24, y: 19, length: 3 };

/** The cloths of its lord on a town's wall. 广宗 is besieged, and has none. */
const cloths: Partial<Record<GatedTown, ThingName>> = {
  涿县: 'clothQun',
  新野: 'clothShu',
  襄阳: 'clothQun',
  长沙: 'clothQun',
  柴桑: 'clothWu',
  下邳: 'clothQun',
  邺城: 'clothQun',
  许昌: 'clothWei',
  建业: 'clothWu',
  洛阳: 'clothWei',
};
/** Columns of the cloths, on both sides of the gates. */
const CLOTHS = [5, 13, 21, 28, 36, 44];

/** Hangs cloths on the face of a wall whose foot is in this row. */
export const wallCloths = (land: Land, cloth: ThingName, foot: number, columns: readonly number[] = CLOTHS): Land =>
  land.hang(cloth, ...columns.map((x) => [x, foot] as const));

/** Builds walls all around a town, with a gate in each open side. `isRiverside` leaves out the eastern wall. */
export function townWalls(
  land: Land,
  town: GatedTown,
  open: readonly Side[],
  around: Partial<typeof AROUND> = {},
  isRiverside = false,
): Land {
  const { left, right, top, bottom } = { ...AROUND, ...around };
  const width = right - left + 1;
  const build = (area: readonly [number, number, number, number], face = FACE) =>
    land.wall('rampart', 'townWall', area, face);
  build([left, top, width, 1 + FACE]);
  build([left, bottom - FACE, width, 1 + FACE]);
  for (const [side, x] of [
    ['west', left],
    ['east', right],
  ] as const) {
    if (side === 'east' && isRiverside) continue;
    const gap = OPENING.y - top;
    if (open.includes(side)) {
      build([x, top, 1, gap]);
      build([x, OPENING.y + OPENING.length, 1, bottom - FACE - OPENING.y - OPENING.length + 1], 0);
    } else build([x, top, 1, bottom - FACE - top + 1], 0);
  }
  for (const [side, foot] of [
    ['north', top + FACE],
    ['south', bottom],
  ] as const) {
    if (open.includes(side)) {
      land.breach([OPENING.x, foot - FACE, 2, 1 + FACE]);
      cityGate(land, town, TOWER, foot);
    }
    const cloth = cloths[town];
    if (cloth) wallCloths(land, cloth, foot);
  }
  return land;
}

export const cityGate = (land: Land, town: GatedTown, x: number, foot: number): Land =>
  land.put('cityGate', x, foot).put(`gate${town}`, x + 1, foot);

/**
 * Builds a platform of stone as high as a house. It has a parapet on three sides;
 * behind it stands a wall or a hill. `steps` is the left column of the stairs.
 */
export function terrace(land: Land, [left, top, width, height]: Rectangle, steps?: number, face = 3): Land {
  const floor = height - face - 1;
  land
    .pave('plaza', [left + 1, top, width - 2, floor])
    .wall('rampart', 'townWall', [left, top, 1, floor], 0)
    .wall('rampart', 'townWall', [left + width - 1, top, 1, floor], 0)
    .wall('rampart', 'townWall', [left, top + floor, width, 1 + face], face);
  if (steps) for (let row = 0; row <= face; row++) land.put('steps', steps, top + floor + row);
  return land;
}
