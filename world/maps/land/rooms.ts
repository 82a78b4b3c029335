/** Builds rooms, halls and caves: walls all around, and a way out to the south. */
import type { TerrainName, TilesetName } from '../../art/places/tiles/tileCatalogue';
import { Land, type Spot } from './Land';

const kinds = {
  room: ['roomTop', 'roomWall', 'rooms'],
  hall: ['hallTop', 'hallWall', 'rooms'],
  cave: ['caveTop', 'caveWall', 'mine'],
} satisfies Record<string, readonly [top: TerrainName, face: TerrainName, tiles: TilesetName]>;

const FACE = 2;

/** Tiles on which the player leaves a room. Its door is two tiles wide, in the middle of the southern wall. */
export const threshold = ({ width, height }: Land): Spot[] =>
  [width / 2 - 1, width / 2].map((x) => [x, height - 1] as const);

export function room(kind: keyof typeof kinds, floor: TerrainName | null, width = 20, height = 14): Land {
  const [top, face, tiles] = kinds[kind];
  const land = new Land(tiles, width, height);
  if (floor) land.fill(floor, [0, 0, width, height]);
  return land
    .wall(top, face, [0, 0, width, 1 + FACE], FACE)
    .wall(top, face, [0, 1, 1, height], 0)
    .wall(top, face, [width - 1, 1, 1, height], 0)
    .wall(top, face, [1, height - 1, width - 2, 1], 0)
    .breach([width / 2 - 1, height - 1, 2, 1]);
}
