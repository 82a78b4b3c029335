/** The ground of 行侠驿: a post station with gates to every road of the country, and stables. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { Land } from '../../../land/Land';

export const land = new Land('town', 32, 23);

land
  .way('road', 2, [0, 13], [31, 13])
  .way('road', 2, [16, 13], [16, 22])
  .pave('plaza', [11, 9, 11, 6])
  .put('courtHall', 13, 8)
  .put('stable', 3, 10)
  .put('stable', 3, 17)
  .put('trough', 7, 11)
  .put('trough', 7, 18)
  .put('haystack', 8, 10)
  .put('haystack', 2, 13)
  .put('cart', 8, 17)
  .put('inn', 24, 10)
  .put('teahouse', 24, 18)
  .put('log', 10, 18)
  .put('log', 12, 18)
  .put('log', 10, 19)
  .put('boulder', 18, 18)
  .put('rock', 21, 18)
  .put('millstone', 21, 19)
  .put('noticeBoard', 11, 10)
  // Letters are sorted in the middle. Riders and horses are fed on both sides.
  .put('plazaRing', 15, 12)
  .put('signpost', 20, 11)
  .put('grainStall', 11, 12)
  .put('jarStall', 18, 13)
  .put('sacks', 14, 12)
  .put('baskets', 21, 12)
  .put('crates', 18, 11)
  .put('trough', 17, 14)
  .put('crates', 22, 10)
  .put('crates', 23, 10)
  .put('sacks', 22, 12)
  .put('barrel', 29, 11)
  .put('well', 29, 17)
  .put('bannerPost', 14, 20)
  .put('bannerPost', 18, 20)
  .put('watchTower', 29, 7)
  .put('flagWei', 11, 8)
  .put('flagShu', 21, 8)
  .put('flagWu', 10, 14)
  // Hens, a pond and a kitchen garden, for people who wait.
  .patch('pond', [27, 14.5], 2.6, 1.1)
  .put('lotus', 28, 15)
  .put('fenceLeft', 2, 19)
  .row('fence', 3, 19, 3)
  .put('fenceRight', 6, 19)
  .row('vegetables', 23, 20, 2)
  .put('washing', 27, 19)
  .put('bench', 22, 15)
  .put('stoneTable', 23, 15)
  .put('tentShu', 4, 6)
  .put('campfire', 7, 6)
  .put('willow', 8, 7)
  .put('willowOld', 20, 6)
  .put('lanternPost', 11, 14)
  .put('lanternPost', 21, 14)
  .thicket(['willow', 'leafTree', 'leafTreeTall', 'pine'], [0, 0, 32, 4], 0.5)
  .thicket(['willow', 'leafTree', 'bushRound'], [0, 20, 13, 3], 0.5)
  .thicket(['willow', 'leafTree', 'bushRound'], [20, 20, 12, 3], 0.5)
  .grow(['leafTree', 'bush', 'rock', 'blossom'], [1, 4, 30, 16], 0.14)
  .grow(['flowersMixed', 'flowersWhite', 'tallGrass'], [1, 4, 30, 17], 0.3, 5);
land.lit(skies.sunrise);
land.alive(
  lively('$hens', [4, 18]),
  lively('$ducks', [27, 15]),
  lively('$cat', [26, 9], { priorityType: 2 }),
  lively('$whiteHorse', [17, 13]),
);
