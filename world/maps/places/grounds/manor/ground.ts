/** The ground of 庄园: the hall behind its fields, a mine in the mountain, and the river that waters the fields. */
import { lively } from '../../../events/scenery';
import { Land, type Spot } from '../../../land/Land';
import { massif } from '../../../land/wilds';

export const land = new Land('town', 36, 27);

/** First columns of the fields on each side of the way. */
const LEFT = 10;
const RIGHT = 21;

/**
 * Fields in the order of their event numbers: two rows with three fields on each side of the way. Neighbours touch. The
 * first ones, which cost nothing, lie beside the way, where the player arrives.
 */
export const fields: readonly Spot[] = [12, 14].flatMap((y) =>
  [LEFT + 6, RIGHT, LEFT + 3, RIGHT + 3, LEFT, RIGHT + 6].map((x): Spot => [x, y]),
);
/** Tiles that lead into the mine. */
export const mineMouth: readonly Spot[] = [
  [25, 9],
  [26, 9],
];

// The river, the mine's yard, the ways, and green ground below the fields.
land
  .flow('water', 3, [-2, 17], [5, 17.4], [10, 16.4], [14, 16], [24, 16], [29, 16.6], [33, 15], [38, 14.4])
  .fill('water', [15, 15, 8, 3])
  .flow('road', 1, [0, 11], [4, 11], [7, 10], [23, 10])
  .patch('gravel', [26, 10], 3.6, 0.9)
  .flow('road', 2, [19, 18], [19, 19], [18, 22], [18, 27])
  .put('plankBridgeWide', 18, 17)
  .pave('plaza', [16, 10, 6, 1])
  .pave('plaza', [18, 11, 2, 4]);
for (const x of [LEFT, RIGHT]) land.fill('meadow', [x - 1, 11, 9, 4]);
for (const [x, y] of fields) land.keepFree([x - 1, y - 1, 3, 2]);

// The hall with its court, and a quiet herb garden in the west.
land
  .put('manorHall', 16, 9)
  .put('stoneLantern', 16, 10)
  .put('stoneLantern', 21, 10)
  .put('well', 15, 10)
  .put('farmhouse', 11, 9)
  .put('bambooGrove', 8, 9)
  .put('bambooGrove', 6, 7)
  .put('bambooGrove', 9, 6)
  .put('bambooGrove', 4, 9)
  .put('blossom', 14, 9)
  .put('blossomWhite', 14, 6)
  .put('mulberry', 12, 5)
  .put('petals', 14, 10)
  .put('leafTreeTall', 17, 5)
  .put('leafTree', 18, 5)
  .put('mulberry', 19, 5)
  .put('blossom', 21, 6);

// The mountain, and trees at its foot.
land.patch('meadow', [27, 3], 6, 5).put('firGrove', 22, 2).put('firGrove', 23, 5);
massif(land, [24, 0, 12, 9])
  .put('peak', 22, 9)
  .put('caveMouth', 25, 9)
  .put('orangeTree', 22, 9)
  .row('fir', 28, 9, 3, 3)
  .row('firDark', 29, 9, 3, 3);

// Things on the river and on its other bank.
land
  .put('lotus', 16, 16)
  .put('lilyPads', 15, 17)
  .put('boat', 22, 16)
  .put('reeds', 9, 17)
  .put('lilyPads', 24, 17)
  .put('willowOld', 14, 19)
  .put('willow', 21, 19)
  .put('pavilion', 24, 21)
  .put('stoneTable', 28, 20)
  .put('stable', 8, 22)
  .put('trough', 12, 22)
  .put('haystack', 7, 22)
  .row('fence', 8, 24, 5)
  .put('dryingMat', 14, 24)
  .put('cart', 15, 22)
  .put('signpost', 3, 10)
  .put('signpost', 20, 25)
  .put('peachOld', 4, 23)
  .put('peachOldWhite', 29, 23)
  .put('peachOld', 32, 21)
  .put('orangeTree', 22, 24)
  .put('orangeTree', 25, 25)
  .put('orangeTree', 28, 26)
  .put('baskets', 24, 24)
  .keepFree([16, 18, 5, 9]);
land
  .dense('grove', ['leafTree', 'leafTreeTall'], [0, 0, 22, 3])
  .dense('grove', ['leafTree', 'leafTreeTall'], [0, 3, 3, 6])
  .dense('grove', ['leafTree', 'leafTreeTall'], [0, 25, 15, 2])
  .dense('grove', ['leafTree', 'leafTreeTall'], [31, 23, 5, 4])
  .grow(['mulberry', 'leafTree', 'bush', 'berryBush'], [1, 4, 20, 4], 0.3)
  .grow(['leafTree', 'bush', 'berryBush', 'blossom'], [1, 12, 34, 14], 0.2)
  .grow(['flowersMixed', 'flowersWhite', 'flowersGold', 'tallGrass'], [1, 3, 34, 23], 0.3, 5);

export const scenery = [lively('$hens', [13, 23]), lively('$smoke', [12, 7], { priorityType: 2 })];
land.alive(
  lively('$ducks', [14, 16]),
  lively('$cat', [17, 7], { priorityType: 2, faces: 4 }),
  lively('$waterWheel', [11, 17]),
);
