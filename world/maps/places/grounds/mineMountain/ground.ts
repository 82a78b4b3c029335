/** 矿山 as it lies: one track for five carts, past the mouth of the great gallery. */
import { skies } from '../../../land/daylight';
import { Land, type Spot } from '../../../land/Land';
import { massif } from '../../../land/wilds';

export const land = new Land('town', 28, 15);

massif(land, [0, 0, 28, 3]);
land
  .pave('cliff', [0, 3, 28, 2])
  .patch('wasteland', [14, 7.4], 11.6, 3.4)
  .patch('wasteland', [11, 9], 6, 2.4)
  .way('wasteland', 2, [0, 9], [6, 9])
  .put('mineMouth', 13, 5)
  .put('caveMouth', 6, 5)
  .put('caveMouth', 20, 5)
  .row('rails', 5, 6, 19)
  .put('turntable', 14, 6)
  .put('pineOld', 3, 5)
  .put('firGrove', 24, 5)
  .put('signpost', 2, 7)
  .put('barrel', 9, 5)
  .put('crates', 11, 5)
  .put('sacks', 17, 5)
  .put('rock', 23, 5)
  // Props for the galleries, and what has just come out of them.
  .put('log', 18, 8)
  .put('log', 19, 9)
  .put('boulder', 21, 9)
  .put('rock', 23, 8)
  .put('rockFlat', 20, 8)
  .put('crates', 16, 8)
  .put('sacks', 7, 8)
  .put('sacks', 8, 8)
  .put('oreCart', 5, 8);
for (const y of [7, 8, 9]) land.put('railsDown', 14, y);
land.put('oreCart', 14, 10);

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

land.lit(skies.gold, { x: 14.5, y: 5.4, reach: 3, tone: '#ffb562' });
