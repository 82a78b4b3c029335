import { expect, test } from 'vitest';
import type { MapRecord } from '../../../src/state/rows';
import { tileFlags } from '../../art/places/tiles/tileCatalogue';
import { Ground } from '../Ground';
import { Land } from './Land';

test('whatever grows leaves every way open, however narrow', () => {
  const [width, height] = [24, 13];
  const land = new Land('country', width, height);
  // Two meadows between rivers, and a passage of one tile.
  land.fill('water', [11, 0, 2, 6]).fill('water', [11, 7, 2, 6]);
  for (let seed = 1; seed < 6; seed++)
    land.grow(['pine', 'leafTree', 'bush', 'rock'], [0, 0, width, height], 0.3, seed);
  const data = land.data();
  const ground = new Ground({ width, height, data, events: [] } as unknown as MapRecord, tileFlags('country'));
  const free = Array.from({ length: width * height }, (_, at) => [at % width, Math.floor(at / width)] as const).filter(
    ([x, y]) => ground.isFree(x, y),
  );
  const reached = ground.reach([free[0]!]);
  expect(free.length).toBeLessThan(width * height * 0.8);
  expect(free.filter(([x, y]) => !reached(x, y))).toEqual([]);
});
