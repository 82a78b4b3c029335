/**
 * Where a player comes back to. Maps change from one edition to the next: whoever left where a wall or a river is now
 * finds himself on the nearest open ground, and on a map that has another size where the same part of it lies.
 */
import { mapIds } from '../../src/state/ids';
import type { MapRecord, SaveContents } from '../../src/state/rows';
import { Ground } from '../../world/maps/Ground';
import { maps } from '../../world/maps/index';
import { transfersOf } from '../../world/maps/transfers';
import type { Realm } from '../Realm';

export type Size = readonly [width: number, height: number];

/** Saves from before 九州 drew together do not tell how large it was. */
const FORMER_SIZES: ReadonlyMap<number, Size> = new Map([[mapIds.realm, [60, 34]]]);

export const sizeOf = (map: number): Size | undefined => {
  const { width, height } = maps.get(map) ?? {};
  return width && height ? [width, height] : undefined;
};

type Reached = ReturnType<Ground['reach']>;
const grounds = new Map<MapRecord, Reached>();

const entrancesOf = (id: number) =>
  [...maps.values()]
    .flatMap(({ events }) => events.flatMap((event) => (event ? transfersOf(event) : [])))
    .flatMap(({ map, x, y }) => (map === id ? [[x, y] as const] : []));

/** Every tile of a map to which one can walk from where ways lead into it. */
function reachedOn(realm: Realm, id: number, map: MapRecord): Reached {
  const known = grounds.get(map);
  if (known) return known;
  const reached = new Ground(map, realm.tables.$dataTilesets[map.tilesetId]!.flags).reach(entrancesOf(id));
  grounds.set(map, reached);
  return reached;
}

/** `drawn` is how large the map was when the save was made. */
export function comesBack(realm: Realm, save: SaveContents, drawn?: Size): SaveContents {
  const map = maps.get(save.mapID);
  if (!map) return save;
  const [width, height] = drawn ?? FORMER_SIZES.get(save.mapID) ?? [map.width, map.height];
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
