import { expect, test } from 'vitest';
import { mapIds } from '../../src/state/ids';
import type { SaveContents } from '../../src/state/rows';
import { tablesOf } from '../../world/index';
import { placeIds, places } from '../../world/tables/places';
import type { Realm } from '../Realm';
import { withOpenPlace } from './comeback';

const realm = { tables: tablesOf('map') } as Realm;
const comesTo = (mapID: number, mapX: number, mapY: number) => {
  const save = withOpenPlace(realm, { mapID, mapX, mapY } as SaveContents);
  return [save.mapX, save.mapY] as const;
};

test('whoever saved before a map changed comes back beside the same city, and out of every wall', () => {
  const spotOf = (id: number) => places.find((place) => place.id === id)!.spot!;
  // Before the gates of 涿县 and 成都, on the former, larger map of the country.
  for (const [id, x, y] of [
    [placeIds.zhuoxian, 41, 3],
    [placeIds.chengdu, 5, 25],
  ] as const) {
    const [left, top] = comesTo(mapIds.country, x, y);
    const [column, row] = spotOf(id);
    expect(Math.hypot(left - column, top - row)).toBeLessThan(2.5);
  }
  const [x, y] = comesTo(placeIds.zhuoxian, 10, 3);
  expect(Math.hypot(x - 10, y - 3)).toBeLessThan(5);
  expect([x, y]).not.toEqual([10, 3]);
});
