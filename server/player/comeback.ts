/**
 * Finds the place where a player comes back. Maps change between versions of the game. When his old place is now
 * in a wall or in a river, he starts on the nearest open ground. When the map has another size, he starts in the
 * same part of it.
 */
import { mapIds } from '../../src/state/ids';
import type { MapRecord, SaveContents } from '../../src/state/rows';
import { Ground } from '../../world/maps/Ground';
import { maps } from '../../world/maps/index';
import { transfersOf } from '../../world/maps/transfers';
import type { Realm } from '../Realm';

export type MapSize = readonly [width: number, height: number];

/** Old saves don't tell how large the map was. Only 九州 has changed its size since then. */
const FORMER_SIZES: ReadonlyMap<number, MapSize> = new Map([[mapIds.country, [60, 34]]]);

export const mapSize = (map: number): MapSize | undefined => {
  const { width, height } = maps.get(map) ?? {};
  return width && height ? [width, height] : undefined;
};

type Reached = ReturnType<Ground['reach']>;
const grounds = new Map<MapRecord, Reached>();

const entrancesOf = (id: number) =>
  [...maps.values()]
    .flatMap(({ events }) => events.flatMap((event) => (event ? transfersOf(event) : [])))
    .flatMap(({ map, x, y }) => (map === id ? [[x, y] as const] : []));

/** All tiles of a map that can be reached on foot from its entrances. */
function reachedOn(realm: Realm, id: number, map: MapRecord): Reached {
  const cached = grounds.get(map);
  if (cached) return cached;
  const reached = new Ground(map, realm.tables.$dataTilesets[map.tilesetId]!.flags).reach(entrancesOf(id));
  grounds.set(map, reached);
  return reached;
}

/**
 * Moves the save to the nearest open ground if its place is closed now. `sizeThen` is the size of the map at that time.
 */
export function withOpenPlace(realm: Realm, save: SaveContents, sizeThen?: MapSize): SaveContents {
  const map = maps.get(save.mapID);
  if (!map) return save;
  const [width, height] = sizeThen ?? FORMER_SIZES.get(save.mapID) ?? [map.width, map.height];
  const isSame = width === map.width && height === map.height;
  const [x, y] = isSame ? [save.mapX, save.mapY] : [(save.mapX * map.width) / width, (save.mapY * map.height) / height];
  const reached = reachedOn(realm, save.mapID, map);
  if (isSame && reached(Math.round(x), Math.round(y))) return save;
  let nearest: { mapX: number; mapY: number; far: number } | undefined;
  for (let mapY = 0; mapY < map.height; mapY++)
    for (let mapX = 0; mapX < map.width; mapX++) {
      const far = Math.hypot(mapX - x, mapY - y);
      if (reached(mapX, mapY) && far < (nearest?.far ?? Number.POSITIVE_INFINITY)) nearest = { mapX, mapY, far };
    }
  return nearest ? { ...save, mapX: nearest.mapX, mapY: nearest.mapY } : save;
}
