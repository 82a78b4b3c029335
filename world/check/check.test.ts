import { describe, expect, it } from 'vitest';
import type { EventRecord, MapRecord } from '../../src/state/rows';
import { type Tables, tablesOf } from '../index';
import { maps } from '../maps/index';
import { itemIds } from '../tables/items/ids';
import { placeIds } from '../tables/places';
import { problemsIn } from './index';
import { tell } from './Problem';

/** Breaks something in the tables, and returns the mistakes that the check finds. */
function broken(harm: (tables: Tables) => void): string[] {
  const tables = structuredClone(tablesOf('map'));
  harm(tables);
  return problemsIn(tables).map(tell);
}

describe('the check of the sample world', () => {
  it.each<[string, (tables: Tables) => void, string]>([
    [
      'a row at a wrong place',
      (t) => {
        t.$dataItems[5] = t.$dataItems[6]!;
      },
      '$dataItems, row 5, id: is 6, but must be its place',
    ],
    ['a missing row', (t) => t.$dataStates.splice(194), '$dataStates, row 194: is missing'],
    [
      'an id that leads nowhere',
      (t) => {
        t.$dataTroops[2]!.enemyId1 = 9999;
      },
      '$dataTroops, row 2, enemyId1: there is no 9999 in $dataEnemies',
    ],
    [
      'a reward that does not exist',
      (t) => {
        t.$warlord[1]!.basetask.items = [{ id: 8888, count: 1 }];
      },
      '$warlord, row 1, basetask.items: there is no 8888 in $dataItems',
    ],
    [
      'a formula with an unknown name',
      (t) => {
        t.$gongshi[30]!.gongshi = 'hp + courage';
      },
      '$gongshi, row 30, gongshi: "hp + courage" gives no number',
    ],
    [
      'goods that can be turned into more than they cost',
      (t) => {
        t.$dataGifts.find((gift) => gift?.itemid === itemIds.pearl)!.items[0]!.count = 9000;
        t.$itemchange[1] = { id: 1, itemid: itemIds.strengthenStone, changeto: itemIds.pearl, scale: 3 };
      },
      'shop 5 杂货, row 1: costs 80 coins and brings 3000',
    ],
    [
      'a suit that nobody made',
      (t) => {
        t.$dataWeapons[3]!.suitid = '77&';
      },
      '$dataWeapons, row 3, suitid: there is no 77',
    ],
    [
      'a hero who takes the number of another one',
      (t) => {
        t.$dataActors[17]!.name = '王小二';
      },
      'heroes, row 17: was 周仓 and is 王小二 now. Players know it by its number: put new ones at the end, or correct a new name in numbers.json',
    ],
  ])('names %s', (_, harm, expected) => {
    expect(broken(harm)).toContain(expected);
  });
});

/** Breaks something in a town, and returns the mistakes that the check finds. */
function brokenTown(harm: (town: MapRecord, find: (name: string) => EventRecord) => void): string[] {
  const town = structuredClone(maps.get(placeIds.xinye)!);
  harm(town, (name) => town.events.find((event) => event?.name === name)!);
  return problemsIn(tablesOf('map'), new Map([...maps, [placeIds.xinye, town]])).map(tell);
}

describe('the check of the maps', () => {
  it.each<[string, Parameters<typeof brokenTown>[0], RegExp]>([
    [
      'a way that ends in a wall',
      (town) => town.events.push(lead(town, placeIds.zhuoxian, 3, 3)),
      /ends at 3, 3 of map 2 涿县, where nobody can stand/,
    ],
    [
      'a way that ends right before another one',
      (town) => town.events.push(lead(town, placeIds.zhuoxian, 25, 37, 2)),
      /ends at 25, 37 of map 2 涿县, where one more step leads away again/,
    ],
    [
      'a way that ends under an arch',
      (town) => town.events.push(lead(town, placeIds.arena, 15, 18)),
      /ends at 15, 18 of map 10 演武场, where nobody sees the player/,
    ],
    [
      'a way to a map that nobody has made',
      (town) => town.events.push(lead(town, 999, 3, 3)),
      /leads to map 999, which does not exist/,
    ],
    [
      'a person behind the town wall',
      (_, find) => Object.assign(find('老农'), { x: 10, y: 3 }),
      /map 7 新野, event \d+ "老农" at 10, 3: can be reached by nobody/,
    ],
    [
      'a person below a roof',
      (_, find) => Object.assign(find('老农'), { x: 27, y: 23 }),
      /"老农" at 27, 23: stands hidden below something/,
    ],
    [
      'a seller in his stall',
      (_, find) => Object.assign(find('老农'), { x: 21, y: 10 }),
      /"老农" at 21, 10: has his head hidden by something/,
    ],
    [
      'a man who seems to wear a well',
      (_, find) => Object.assign(find('老农'), { x: 28, y: 13 }),
      /"老农" at 28, 13: seems to wear the well behind him/,
    ],
    [
      'a seller behind whom one can hide',
      (_, find) => Object.assign(find('布贩'), { x: 15, y: 22 }),
      /"布贩" at 15, 22: matters, but one can stand hidden behind/,
    ],
    [
      'a name that covers another one',
      (_, find) => Object.assign(find('县学先生'), { x: 39, y: 28 }),
      /bears a name that lies on that of (队率|县学先生)/,
    ],
    [
      'somebody who speaks from out of sight',
      ({ events }) => Object.assign(events.find((event) => event?.name === '张飞' && event.x === 28)!, { x: 45 }),
      /"诸葛亮": 张飞 speaks, but is not there/,
    ],
    [
      'a sheet that nobody draws',
      (_, find) => Object.assign(find('老农').pages[0]!.image, { characterName: '$ghost' }),
      /"老农".*: has no sheet \$ghost/,
    ],
    [
      'a script that breaks off',
      (_, find) => find('老农').pages[0]!.list.unshift({ code: 355, indent: 0, parameters: ['shop.open('] }),
      /"老农".*: runs a script that can't be read: shop.open\(/,
    ],
    [
      'a value that the game looks for in the wrong place',
      (_, find) =>
        find('老农').pages[0]!.list.unshift({
          code: 122,
          indent: 0,
          parameters: [5, 5, 0, 4, 'ObjectManager.$gameMap.mapId()'],
        }),
      /"老农".*: runs a script that names an owner too many: ObjectManager/,
    ],
    [
      'a step of the story whose people have left',
      (town) => {
        town.events = town.events.filter((event) => event?.name !== '徐庶' && event?.name !== '刘备');
      },
      /mission step main3-3 "走马荐贤": can be ended by nobody/,
    ],
    [
      'a fight in line on the realm of wars',
      (_, find) => find('老农').pages[0]!.list.unshift({ code: 301, indent: 0, parameters: [0, 5, true, true] }),
      /"老农": fights troop 5 in line also on the realm of wars/,
    ],
    [
      'a button that opens without its place in the table',
      (_, find) =>
        find('老农').pages[0]!.list.unshift({
          code: 355,
          indent: 0,
          parameters: ['PlotGuide.setPengLaiVisible(true)'],
        }),
      /openings, .*PengLai: opens, but is not in the table/,
    ],
    [
      'a passage that has moved away from where the tables look for it',
      (town) => {
        for (const event of town.events) if (event?.y === 38) event.x += 2;
      },
      /no way leads from map 7, 25, 38 to map 11/,
    ],
  ])('names %s', (_, harm, expected) => {
    expect(brokenTown(harm).join('\n')).toMatch(expected);
  });
});

const lead = ({ events }: MapRecord, map: number, x: number, y: number, faces = 0): EventRecord => {
  const way = structuredClone(events.find((event) => event?.y === 38)!);
  way.pages[0]!.list[0]!.parameters = [0, map, x, y, faces, 0];
  return { ...way, id: events.length };
};
