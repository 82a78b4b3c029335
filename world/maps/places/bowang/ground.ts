/** The ground of 博望坡: one narrow road, with dry reeds on both sides. */

import { skies } from '../../../art/places/daylight';
import { lively } from '../../events/scenery';
import { Land } from '../../land/Land';
import { hiddenPath, mountains, woods } from '../../land/wilds';

export const land = new Land('country');

land
  .flow('meadow', 9, [25, 34], [22, 26], [26, 20], [24, 13])
  .flow('road', 2, [25, 40], [25, 32], [22, 26], [26, 20], [24, 14], [25, 8])
  .flow('road', 2, [26, 20], [36, 21], [49, 20])
  .flow('road', 1, [21, 25], [17, 24], [14, 23.6])
  .flow('road', 1, [9, 23.6], [7, 25], [5, 28])
  .patch('dirt', [25, 7], 7, 3)
  .flow('water', 3, [-2, 12], [6, 14], [12, 22], [10, 30], [14, 41])
  .put('plankBridge', 10, 24)
  .put('plankBridge', 12, 24);

// Mountains to the left of the road, a wood to its right.
mountains(land, [0, 4, 8], [2, 9, 2], [11, 10, 2], [33, 5, 6]);
land
  .keepFree([36, 30, 3, 2])
  .dense('firGrove', ['fir', 'leafTreeTall', 'firDark', 'leafTree'], [32, 26, 12, 9])
  .put('firGrove', 34, 11)
  .put('firGrove', 35, 14)
  .put('grove', 38, 11)
  .put('grove', 41, 14)
  .put('grove', 44, 11);
hiddenPath(land, [37, 25, 30]);

// The enemy's camp stands at the upper end.
land
  .put('commandTent', 24, 5)
  .put('pine', 23, 33)
  .put('tentWei', 19, 7)
  .put('tentWei', 30, 7)
  .put('tentWei', 21, 5)
  .put('tentWei', 28, 5)
  .put('flagWei', 24, 13)
  .put('flagWei', 25, 20)
  .put('flagWei', 23, 25)
  .put('flagWei', 23, 6)
  .put('flagWei', 27, 6)
  .put('weaponRack', 31, 9)
  .put('campfire', 20, 9)
  .put('warDrum', 18, 9)
  .put('stele', 29, 23)
  .put('signpost', 27, 33)
  .put('pavilion', 40, 18);

// Beyond the river lives a reed cutter, with sheaves, mats and a boat.
land
  .put('hut', 3, 27)
  .put('haystack', 2, 30)
  .put('haystack', 3, 31)
  .put('haystack', 6, 30)
  .put('dryingMat', 4, 32)
  .put('fishRack', 7, 28)
  .put('cart', 6, 33)
  .put('boat', 8, 26)
  .put('raft', 10, 33)
  .put('willowOld', 5, 23)
  .put('willow', 4, 20)
  .put('willow', 15, 34)
  .put('willowOld', 14, 18)
  .put('grove', 2, 18)
  .put('grove', 3, 37)
  .put('boulder', 13, 27)
  .put('rock', 15, 27)
  .put('lotus', 11, 29)
  .keepFree([3, 28, 5, 2])
  .keepFree([7, 20, 3, 4]);

// Reeds as high as a man. The road runs through them, and one path of the people who cut them.
land
  .tall('reeds', [19.6, 14.4], 4.6, 4.2)
  .tall('reeds', [18.6, 19.4], 4.6, 4.4)
  .tall('reeds', [17.4, 29], 4.4, 4.2)
  .tall('reeds', [29.6, 14.2], 4, 4)
  .tall('reeds', [28.4, 27], 4.4, 3.8)
  .tall('reeds', [19.6, 34], 3, 2)
  .tall('reeds', [31, 32], 2, 2.6)
  .tall('reeds', [4.6, 16.6], 2.4, 1.4);

woods(land, ['north', 'south', 'east'], ['grove', 'fir', 'firGrove', 'leafTreeTall', 'bushRound']);
land
  .grow(['reeds', 'reedsThin', 'bushRound'], [5, 12, 11, 26], 0.16, 8)
  .grow(['pine', 'leafTree', 'bush', 'rock', 'boulder'], [3, 10, 44, 26], 0.14)
  .grow(['tallGrass', 'flowersWhite', 'fallenLeaves'], [3, 3, 44, 34], 0.24, 5);
land.lit(skies.evening);
land.carries('leaves');

land.alive(lively('$smoke', [5, 26], { priorityType: 2 }));
