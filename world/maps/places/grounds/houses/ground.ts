/** The ground of 宅院: a lane in the moonlight, with light in every window. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { Land } from '../../../land/Land';

export const land = new Land('town', 30, 22);

/** Houses for sale from small to large, in the order of their event numbers. */
export const homes = [
  ['cottage', 3, 8],
  ['cottage', 8, 8],
  ['farmhouse', 3, 17],
  ['farmhouse', 8, 17],
  ['residence', 13, 8],
  ['residence', 20, 8],
  ['academy', 13, 17],
  ['courtHall', 20, 17],
] as const;

land
  .way('road', 2, [0, 11], [29, 11])
  .way('road', 1, [4, 9], [4, 18])
  .way('road', 1, [9, 9], [9, 18])
  .way('road', 2, [15, 9], [15, 19])
  .way('road', 2, [23, 9], [23, 19]);
for (const [house, x, foot] of homes) land.put(house, x, foot);
land
  .put('well', 12, 13)
  .put('stoneLionLeft', 20, 18)
  .put('stoneLion', 25, 18)
  .put('blossom', 6, 8)
  .put('blossomWhite', 11, 17)
  .put('willow', 18, 8)
  .put('bamboo', 18, 17)
  .put('bamboo', 12, 8)
  .put('stoneTable', 6, 14)
  .put('bench', 8, 14)
  .put('lanternPost', 13, 10)
  .put('lanternPost', 21, 10)
  .put('lanternPost', 6, 10)
  .put('flowerTub', 17, 18)
  .put('flowerTub', 13, 18)
  .put('noticeBoard', 26, 13)
  .thicket(['leafTree', 'blossom', 'leafTreeTall', 'bamboo'], [0, 0, 30, 5], 0.5)
  .thicket(['leafTree', 'bushRound', 'bamboo'], [0, 20, 30, 2], 0.5)
  .grow(['leafTree', 'bush', 'blossom', 'rock'], [1, 5, 28, 15], 0.14)
  .grow(['flowersMixed', 'flowersRed', 'flowersGold', 'tallGrass'], [1, 5, 28, 15], 0.3, 5);
land.lit(skies.festival).carries('fireflies');
land.alive(
  lively('$cat', [9, 6], { priorityType: 2, faces: 8 }),
  lively('$smoke', [4, 15], { priorityType: 2, faces: 4 }),
);
