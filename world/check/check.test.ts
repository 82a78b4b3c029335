import { describe, expect, it } from 'vitest';
import { type Tables, tablesOf } from '../index';
import { problemsIn } from './index';
import { tell } from './Problem';

/** The world with one thing broken. */
function broken(harm: (tables: Tables) => void): string[] {
  const tables = structuredClone(tablesOf('map'));
  harm(tables);
  return problemsIn(tables).map(tell);
}

describe('the check of the sample world', () => {
  it.each<[string, (tables: Tables) => void, string]>([
    ['a row at a wrong place', (t) => t.$dataItems.splice(5, 1), '$dataItems, row 5, id: is 6, but must be its place'],
    ['a missing row', (t) => t.$dataStates.splice(194, 1), '$dataStates, row 194: is missing'],
    [
      'an id that leads nowhere',
      (t) => {
        t.$dataTroops[2].enemyId1 = 9999;
      },
      '$dataTroops, row 2, enemyId1: there is no 9999 in $dataEnemies',
    ],
    [
      'a reward that does not exist',
      (t) => {
        t.$warlord[1].basetask.items = [{ id: 8888, count: 1 }];
      },
      '$warlord, row 1, basetask.items: there is no 8888 in $dataItems',
    ],
    [
      'a formula with an unknown name',
      (t) => {
        t.$gongshi[30].gongshi = 'hp + courage';
      },
      '$gongshi, row 30, gongshi: "hp + courage" gives no number',
    ],
    [
      'a suit that nobody made',
      (t) => {
        t.$dataWeapons[3].suitid = '77&';
      },
      '$dataWeapons, row 3, suitid: there is no 77',
    ],
  ])('names %s', (_, harm, expected) => {
    expect(broken(harm)).toContain(expected);
  });
});
