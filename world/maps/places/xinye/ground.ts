/** The ground of 新野: the market below the northern gate, fields in the west, the camp beyond the river. */

import { skies } from '../../../art/places/daylight';
import { lively } from '../../events/scenery';
import { Land } from '../../land/Land';
import { townWalls } from '../../land/walls';

export const land = new Land('town');
townWalls(land, '新野', ['north', 'south', 'west']);

land.way('water', 3, [31, 0], [31, 13], [33, 17], [33, 39]).put('waterGate', 30, 4).put('waterGate', 32, 36);

// Streets.
land
  .way('road', 2, [25, 0], [25, 39])
  .way('road', 2, [4, 10], [46, 10])
  .way('road', 2, [0, 21], [46, 21])
  .way('road', 1, [6, 10], [6, 21])
  .way('road', 2, [41, 10], [41, 21])
  .pave('plaza', [20, 8, 9, 5])
  .put('stoneBridge', 30, 11)
  .put('stoneBridge', 32, 22);

// The market below the northern gate, with the tavern to its left and herbs to its right.
land
  .put('tavern', 19, 7)
  .put('pharmacy', 26, 7)
  .put('rock', 23, 7)
  .put('fruitStall', 20, 10)
  .put('rock', 23, 13)
  .put('well', 28, 12)
  .put('plazaRing', 25, 12)
  .put('pine', 17, 6)
  .put('willow', 33, 9)
  .put('cottage', 34, 7)
  .put('willowOld', 28, 14)
  .put('willow', 33, 14)
  .put('blossom', 36, 13)
  .put('blossom', 20, 14)
  .put('boat', 30, 14)
  .put('lotus', 31, 6)
  .put('residence', 38, 8)
  .put('lanternPost', 20, 12)
  .put('lanternPost', 27, 9);

// Fields.
land
  .fill('paddy', [8, 13, 5, 3])
  .fill('paddy', [8, 17, 5, 2])
  .put('farmhouse', 4, 8)
  .put('farmhouse', 9, 8)
  .put('granary', 13, 8)
  .put('haystack', 8, 8)
  .put('sacks', 12, 8)
  .row('vegetables', 14, 13, 2)
  .row('vegetables', 14, 14, 2)
  .row('vegetables', 14, 15, 2)
  .row('fence', 14, 16, 5)
  .put('fenceRight', 19, 16)
  .put('scarecrow', 13, 18)
  .put('millstone', 4, 12)
  .put('cart', 4, 15)
  .put('mulberry', 3, 18)
  .put('mulberry', 15, 18)
  .row('riceYoung', 8, 13, 5)
  .row('riceYoung', 8, 15, 5)
  .row('riceYoung', 8, 18, 5);

// 刘备's court, the inn and the smithy along the main street.
land
  .pave('plaza', [27, 27, 5, 4])
  .put('courtHall', 26, 26)
  .put('inn', 18, 19)
  .put('smithy', 19, 26)
  .put('weaponRack', 17, 26)
  .put('noticeBoard', 27, 19)
  .put('grainStall', 21, 23)
  .put('clothStall', 16, 23)
  .put('pine', 29, 19);

// Homely things: supper before the hall, a gate and lanterns over the street, washing, a footbridge.
land
  .put('homeGate', 23, 28)
  .put('lanternString', 23, 31)
  .put('supper', 27, 28)
  .put('peachOld', 30, 30)
  .put('stoneBridge', 32, 33)
  .way('road', 1, [26, 32], [31, 32])
  .way('road', 1, [35, 32], [40, 32])
  .put('washing', 20, 33)
  .put('cabbages', 22, 31)
  .put('radishes', 22, 30)
  .put('blossomWhite', 22, 28)
  .put('willowOld', 35, 28)
  .put('stoneLantern', 27, 30)
  .put('flowerTub', 26, 31)
  .put('lotus', 33, 30)
  .put('lilyPads', 32, 26)
  .put('reeds', 34, 25)
  .keepFree([26, 28, 1, 4])
  .put('flowersMixed', 27, 31)
  .put('flowersGold', 29, 31)
  .put('flowersMixed', 30, 33)
  .put('bush', 28, 33)
  .put('boat', 33, 28);

// The camp of people without a home, west of the southern gate.
land
  .patch('wasteland', [11, 28], 6, 3.4)
  .put('tentQun', 6, 27)
  .put('tentQun', 9, 26)
  .put('tentQun', 14, 27)
  .put('tentQun', 7, 31)
  .put('campfire', 11, 28)
  .put('cart', 14, 31)
  .put('log', 11, 29)
  .put('baskets', 9, 31)
  .put('jar', 16, 27)
  .put('sacks', 5, 29)
  .put('farmhouse', 19, 31)
  .put('trough', 4, 25);

// The camp beyond the river.
land
  .patch('dirt', [41, 27], 5, 3.5)
  .put('barracks', 36, 19)
  .put('stable', 42, 19)
  .put('tentShu', 37, 25)
  .put('tentShu', 44, 25)
  .put('tentShu', 37, 32)
  .put('tentShu', 44, 32)
  .put('commandTent', 40, 25)
  .put('flagShu', 39, 25)
  .put('flagShu', 43, 25)
  .put('weaponRack', 36, 28)
  .put('weaponRack', 45, 28)
  .put('warDrum', 39, 31)
  .put('stakes', 42, 31)
  .put('stakes', 43, 31)
  .put('watchTower', 45, 14)
  .put('campfire', 41, 32)
  .put('stele', 36, 30);

land
  .thicket(['leafTree', 'pine', 'leafTreeTall', 'fir', 'grove'], [0, 0, 50, 2], 0.8)
  .thicket(['leafTree', 'pine', 'leafTreeTall', 'fir', 'grove'], [0, 37, 50, 3], 0.6)
  .thicket(['leafTree', 'firDark', 'bushRound'], [0, 2, 2, 36], 0.6)
  .thicket(['leafTree', 'firDark', 'bushRound'], [48, 2, 2, 36], 0.6)
  .grow(['reeds', 'reedsThin', 'willow', 'bushRound'], [28, 5, 8, 29], 0.2, 3)
  .grow(['pine', 'blossom', 'leafTree', 'leafTreeTall', 'bush', 'bushRound', 'bamboo', 'rock'], [4, 6, 43, 28], 0.16)
  .grow(['flowersMixed', 'flowersWhite', 'flowersGold', 'flowersRed', 'tallGrass'], [3, 5, 44, 29], 0.18, 5);

land.lit(skies.evening);
land.alive(lively('$ducks', [34, 19]), lively('$cat', [40, 6], { priorityType: 2, faces: 4 }));

export const scenery = [
  lively('$hens', [22, 32]),
  lively('$smoke', [20, 29], { priorityType: 2 }),
  lively('$smoke', [21, 24], { priorityType: 2 }),
  lively('$smoke', [28, 27], { faces: 8 }),
];
