/** The ground of 矿山: one track for five carts, past the mouth of the great gallery, with heaps of ore beside it. */
import { skies } from '../../../land/daylight';
import { Land, type Spot } from '../../../land/Land';
import { massif } from '../../../land/wilds';

export const land = new Land('quarry', 28, 15);

massif(land, [0, 0, 28, 3]);
land
  .pave('cliff', [0, 3, 28, 2])
  .patch('wasteland', [14, 7], 9.6, 2.6)
  .patch('wasteland', [13, 9.4], 5, 1.8)
  .way('wasteland', 2, [0, 9], [9, 9])
  .put('ironSeam', 9, 4)
  .put('ironSeam', 16, 4)
  .put('ironSeam', 24, 4)
  .put('mineMouth', 13, 5)
  .put('caveMouth', 6, 5)
  .put('caveMouth', 20, 5)
  .row('rails', 5, 6, 19)
  .put('turntable', 14, 6)
  .put('pineOld', 1, 5)
  .put('signpost', 3, 7)
  .put('crates', 9, 5)
  .put('barrel', 10, 5)
  .put('sacks', 18, 5);
for (const y of [7, 8, 9]) land.put('railsDown', 14, y);

// Fresh ore from the galleries, and props that will go in.
land
  .put('timbers', 13, 9)
  .put('oreCart', 14, 10)
  .put('ironRocks', 24, 7)
  .put('ironStones', 22, 9)
  .put('ironStones', 25, 10)
  .put('ironStones', 10, 8)
  .put('ironStones', 3, 5)
  .put('oreCart', 12, 8)
  .put('sacks', 8, 8)
  .put('log', 17, 8)
  .put('log', 18, 9)
  .put('crates', 20, 8)
  .put('campfire', 17, 10);

// The place where the miners eat, sleep and sort their ore.
land
  .put('tentQun', 2, 12)
  .put('tentQun', 4, 13)
  .put('washing', 6, 12)
  .put('commandTent', 8, 13)
  .put('cart', 11, 12)
  .put('millstone', 13, 12)
  .put('cauldron', 14, 13)
  .put('log', 12, 13)
  .put('log', 16, 13)
  .put('crates', 18, 12)
  .put('barrel', 19, 12)
  .put('jars', 18, 13)
  .put('tentQun', 20, 13)
  .put('weaponRack', 22, 12)
  .put('trough', 24, 12)
  .put('haystack', 24, 13);
land
  .thicket(['boulder', 'rock', 'pine', 'leafTreeTall', 'fir'], [0, 13, 28, 2], 0.5)
  .grow(['rock', 'rockFlat', 'stump', 'bush', 'pine'], [1, 4, 26, 10], 0.2)
  .grow(['tallGrass', 'flowersWhite', 'fallenLeaves'], [1, 4, 26, 10], 0.25, 5);

/** Carts with their event numbers, and the variables that tell whether they work. */
export const carts: readonly (readonly [id: number, works: number, at: Spot])[] = [
  [1, 1965, [7, 6]],
  [2, 1963, [11, 6]],
  [5, 1964, [14, 6]],
  [6, 1967, [17, 6]],
  [8, 1966, [21, 6]],
];

land.lit(skies.gold, { x: 14.5, y: 5.4, reach: 3, tone: '#ffb562' });
