import { expect, it } from 'vitest';
import type { CampRow } from '../../../state/rows';
import type { CampItemData } from '../data/records';
import { accrue } from './accrue';

const building = { Mainresourcestime: 3600, Secondaryresourcestime: 7200 } as CampRow;
const camp = (remindTime: [number, number], campItem: [number, number]) =>
  ({ remindTime, campItem, campAdd: [50, 1], campItemMax: [500, 5] }) as CampItemData;

it('a portion comes with each full period, and none beyond the limit', () => {
  const fresh = camp([3601, 7201], [0, 0]);
  accrue(fresh, building);
  expect(fresh.campItem).toEqual([50, 1]);
  accrue(fresh, building);
  expect(fresh.campItem).toEqual([50, 1]);
  const full = camp([1, 0.4], [480, 5]);
  accrue(full, building);
  expect(full.campItem).toEqual([500, 5]);
  const left = camp([3601, 7201], [0, 0]);
  accrue(left, building, 4 * 3600);
  expect(left.campItem).toEqual([200, 2]);
  // An amount beyond the limit, as the server may tell it, stays.
  const over = camp([3000, 3000], [800, 9]);
  accrue(over, building);
  expect(over.campItem).toEqual([800, 9]);
  accrue(full, undefined);
  expect(full.campItem).toEqual([500, 5]);
});
