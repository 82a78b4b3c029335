/** The ground of 矿山: one track for five carts, past the mouth of the great gallery, with heaps of ore beside it. */
import { skies } from '../../../../art/places/daylight';
import { Land, type Spot } from '../../../land/Land';
import { massif } from '../../../land/wilds';

export const land = new Land('quarry', 28, 15);

massif(land, [0, 0, 23, 3]);
massif(land, [26, 0, 2, 3]);
land
  .pave('cliff', [0, 3, 24, 2])
  .pave('cliff', [26, 3, 2, 2])
  .fill('meadow', [23, 0, 3, 3])
  .fill('water', [24, 0, 2, 3])
  .fill('waterfall', [24, 3, 2, 2])
  .patch('wasteland', [13, 7], 8.6, 2.6)
  .patch('wasteland', [13, 9.4], 6, 1.8)
  .way('wasteland', 2, [0, 9], [9, 9])
  .put('ironSeam', 9, 4)
  .put('ironSeam', 16, 4)
  .put('ironSeam', 1, 4)
  .put('mineMouth', 13, 5)
  .put('caveMouth', 6, 5)
  .put('watchTower', 20, 5)
  .row('rails', 5, 6, 18)
  .put('turntable', 14, 6)
  .put('pineOld', 1, 6)
  .put('signpost', 3, 7)
  .put('crates', 9, 5)
  .put('barrel', 10, 5)
  .put('sacks', 18, 5);
for (const y of [7, 8, 9]) land.put('railsDown', 14, y);

// The brook beside the gallery washes the ore.
land
  .patch('water', [24.5, 6], 2, 1.4)
  .flow('water', 2, [25, 6], [25, 9], [24, 11], [25, 14])
  .put('spray', 24, 5)
  .put('rock', 26, 7)
  .put('baskets', 22, 8)
  .put('ironStones', 22, 10)
  .put('pineOld', 26, 10);

// Fresh ore from the galleries, and props that will go in.
land
  .put('timbers', 13, 9)
  .put('oreCart', 14, 10)
  .put('ironRocks', 16, 9)
  .put('ironStones', 11, 8)
  .put('ironStones', 4, 5)
  .put('oreCart', 19, 8)
  .put('sacks', 8, 8)
  .put('log', 6, 8)
  .put('log', 5, 7)
  .put('crates', 20, 8)
  .put('campfire', 17, 11);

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
  .put('weaponRack', 21, 12);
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
