/** 矿山 as it lies: five mouths in a wall of peaks. */
import { skies } from '../../../land/daylight';
import { Land, type Spot } from '../../../land/Land';
import { massif } from '../../../land/wilds';

export const land = new Land('town', 28, 15);

massif(land, [0, 0, 28, 5]);
land
  .fill('gravel', [2, 5, 24, 3])
  .patch('gravel', [14, 9], 11, 3)
  .way('road', 2, [0, 9], [26, 9])
  .put('signpost', 2, 7)
  .put('lanternPost', 9, 6)
  .put('lanternPost', 19, 6)
  .put('barrel', 5, 5)
  .put('crates', 18, 5)
  .put('sacks', 23, 6)
  .put('rock', 24, 5)
  .put('ropeCoil', 9, 7);

// Where the miners eat, sleep and sort their ore.
land
  .put('tentQun', 3, 12)
  .put('washing', 5, 12)
  .put('hut', 7, 13)
  .put('cart', 10, 12)
  .put('millstone', 12, 11)
  .put('cauldron', 14, 12)
  .put('log', 12, 13)
  .put('log', 16, 13)
  .put('crates', 17, 12)
  .put('crates', 18, 12)
  .put('barrel', 18, 11)
  .put('stable', 20, 13)
  .put('trough', 24, 12)
  .put('haystack', 24, 13);
land
  .thicket(['boulder', 'rock', 'pine', 'leafTreeTall', 'fir'], [0, 13, 28, 2], 0.5)
  .grow(['rock', 'rockFlat', 'stump', 'bush', 'pine'], [1, 4, 26, 10], 0.2)
  .grow(['tallGrass', 'flowersWhite', 'fallenLeaves'], [1, 4, 26, 10], 0.25, 5);

/** Carts by the numbers of their events, with the variable that tells whether they work. */
export const carts: readonly (readonly [id: number, works: number, at: Spot])[] = [
  [1, 1965, [7, 6]],
  [2, 1963, [11, 6]],
  [5, 1964, [14, 6]],
  [6, 1967, [17, 6]],
  [8, 1966, [21, 6]],
];

for (const [, , [x]] of carts) land.put('caveMouth', x - 1, 5);
land.lit(skies.gold);
