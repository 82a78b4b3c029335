/** 庄园 as it lies: the hall before its court, fields to both sides of the way, a mountain with a mine behind them. */
import { lively } from '../../../events/scenery';
import { Land, type Spot } from '../../../land/Land';

export const land = new Land('town', 36, 27);

/** Three in a row, two rows on each side, by the numbers of their events: there is room for beds and for trees. */
const [LEFT, RIGHT] = [9, 22];
export const fields: readonly Spot[] = [13, 15].flatMap((y) =>
  [LEFT, LEFT + 3, LEFT + 6, RIGHT, RIGHT + 3, RIGHT + 6].map((x): Spot => [x, y]),
);
/** Into the mountain. */
export const mineMouth: readonly Spot[] = [
  [25, 9],
  [26, 9],
];

// A brook with a pond, the mine's yard, and the ways.
land
  .flow('water', 3, [19.6, 29], [20.6, 21], [22.4, 18.2], [25, 18], [29, 17.4], [38, 18])
  .patch('gravel', [25, 9.6], 3.4, 1.1)
  .way('road', 1, [0, 11], [35, 11])
  .way('road', 2, [19, 11], [19, 15])
  .way('road', 2, [18, 15], [18, 26])
  .pave('plaza', [16, 10, 5, 3]);

// The hall with its court; herbs and quiet to the west.
land
  .put('manorHall', 16, 9)
  .put('stoneLantern', 16, 10)
  .put('stoneLantern', 20, 10)
  .put('stoneTable', 19, 12)
  .put('well', 15, 11)
  .put('farmhouse', 11, 9)
  .put('bambooGrove', 8, 9)
  .put('bambooGrove', 6, 8)
  .put('bambooGrove', 5, 10)
  .put('bamboo', 10, 10)
  .put('blossom', 14, 9)
  .put('blossomWhite', 15, 7)
  .put('blossom', 22, 9)
  .put('mulberry', 21, 7)
  .put('petals', 14, 10)
  .put('petals', 15, 10)
  .put('petals', 22, 10);
for (const [name, x, foot] of [
  ['peak', 28, 8],
  ['peak', 24, 9],
  ['peak', 27, 9],
  ['peak', 30, 9],
  ['caveMouth', 25, 9],
] as const)
  land.put(name, x, foot);

// Around the fields.
land
  .put('scarecrow', 11, 16)
  .put('haystack', 7, 16)
  .put('baskets', 20, 13)
  .put('crates', 23, 10)
  .row('fence', 8, 17, 3)
  .row('fence', 12, 17, 5)
  .row('fence', 21, 16, 8)
  .put('lotus', 23, 18)
  .put('lilyPads', 27, 18)
  .put('reeds', 21, 20)
  .put('willowOld', 14, 21)
  .put('boat', 25, 19)
  .put('trough', 12, 20)
  .put('stable', 8, 20)
  .put('dryingMat', 14, 24)
  .put('cart', 16, 21)
  .put('signpost', 3, 10)
  .put('signpost', 20, 25)
  .put('peachOld', 10, 25)
  .put('pavilion', 5, 24)
  .keepFree([16, 17, 5, 10]);
for (const [x, y] of fields) land.keepFree([x - 1, y - 1, 3, 2]);
land
  .thicket(['leafTree', 'leafTreeTall', 'mulberry'], [0, 0, 36, 6], 0.5)
  .thicket(['leafTree', 'mulberry', 'bushRound'], [0, 12, 7, 6], 0.4)
  .thicket(['leafTree', 'mulberry', 'bushRound'], [31, 12, 5, 5], 0.4)
  .grow(['leafTree', 'bush', 'berryBush', 'blossom'], [1, 18, 34, 8], 0.16)
  .grow(['flowersMixed', 'flowersWhite', 'flowersGold', 'tallGrass'], [1, 5, 34, 21], 0.3, 5);

export const scenery = [lively('$hens', [13, 19]), lively('$smoke', [12, 7], { priorityType: 2 })];
land.alive(lively('$ducks', [30, 18]), lively('$cat', [17, 7], { priorityType: 2, faces: 4 }));
