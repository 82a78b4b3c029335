/** Builds the ground below a map that is drawn as one picture. It comes from the picture's own plan, so both agree. */
import { type LandscapeName, type LandscapePlan, landscapes } from '../../art/places/landscapes/plans';
import { thingTiles } from '../../art/places/tiles/tileCatalogue';
import { Land } from './Land';

export function landOf(name: LandscapeName): Land {
  const { rows, legend, things: standing }: LandscapePlan = landscapes[name];
  const land = new Land('country', rows[0]!.length, rows.length);
  rows.forEach((row, y) => {
    [...row].forEach((sign, x) => {
      const [ground] = legend[sign] ?? [];
      if (ground) land.fill(ground, [x, y, 1, 1]);
    });
  });
  for (const [thing, column, row] of standing) land.put(thing, column, row + thingTiles[thing].rows - 1);
  return land;
}
