/** 矿山 as it lies: five mouths in a wall of peaks. */
import { skies } from '../../../land/daylight';
import { Land, type Spot } from '../../../land/Land';
import { mountains } from '../../../land/wilds';

export const land = new Land('camp', 28, 18);

land
  .way('road', 2, [0, 9], [26, 9])
  .patch('gravel', [14, 8], 11, 5)
  .way('road', 2, [0, 9], [26, 9])
  .put('cart', 10, 13)
  .put('crates', 16, 13)
  .put('crates', 17, 13)
  .put('barrel', 18, 13)
  .put('campfire', 14, 14)
  .put('log', 12, 15)
  .put('hut', 22, 14)
  .put('weaponRack', 4, 13)
  .put('signpost', 3, 7)
  .put('ropeCoil', 9, 7);
mountains(land, [0, 4, 14], [24, 13, 2]);
land
  .thicket(['boulder', 'rock', 'pine', 'bareTree', 'fir'], [0, 15, 28, 3], 0.4)
  .thicket(['boulder', 'pine', 'fir'], [0, 0, 28, 3], 0.3)
  .grow(['rock', 'rockFlat', 'stump', 'bush', 'pine'], [1, 4, 26, 12], 0.16)
  .grow(['tallGrass', 'fallenLeaves'], [1, 4, 26, 12], 0.14, 5);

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
