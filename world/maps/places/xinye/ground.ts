/** 新野 as it lies: the square below the northern gate, fields to the west, the camp beyond the river. */
import { Land } from '../../land/Land';
import { townWalls } from '../../land/walls';

export const ground = new Land('town');
townWalls(ground, ['north', 'south', 'west']);

ground.way('water', 3, [31, 0], [31, 13], [33, 17], [33, 39]).put('waterGate', 30, 4).put('waterGate', 32, 36);

// Streets.
ground
  .way('road', 2, [25, 0], [25, 39])
  .way('road', 2, [4, 10], [46, 10])
  .way('road', 2, [0, 21], [46, 21])
  .way('road', 1, [6, 10], [6, 21])
  .way('road', 2, [41, 10], [41, 21])
  .pave('plaza', [20, 8, 9, 5])
  .put('stoneBridge', 30, 11)
  .put('stoneBridge', 32, 22);

// Below the northern gate: wine to the left, herbs to the right, the market between them.
ground
  .put('tavern', 19, 7)
  .put('pharmacy', 26, 7)
  .put('jars', 23, 7)
  .put('fruitStall', 20, 10)
  .put('flowerTub', 23, 13)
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
ground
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

// Liu Bei's court, the inn and the smithy along the main street.
ground
  .pave('plaza', [26, 27, 5, 3])
  .put('courtHall', 26, 26)
  .put('stoneLionLeft', 26, 27)
  .put('stoneLion', 30, 27)
  .put('flagShu', 27, 29)
  .put('flagShu', 29, 29)
  .put('inn', 18, 19)
  .put('smithy', 19, 26)
  .put('weaponRack', 17, 26)
  .put('noticeBoard', 27, 19)
  .put('grainStall', 21, 23)
  .put('clothStall', 16, 23)
  .put('pine', 29, 19);

// People without a home, west of the southern gate.
ground
  .patch('wasteland', [11, 28], 6, 3.4)
  .put('tentQun', 6, 27)
  .put('tentQun', 9, 26)
  .put('tentQun', 14, 27)
  .put('tentQun', 7, 31)
  .put('campfire', 11, 28)
  .put('cart', 14, 31)
  .put('log', 12, 29)
  .put('baskets', 9, 31)
  .put('jar', 16, 27)
  .put('sacks', 5, 29)
  .put('hut', 18, 32)
  .put('trough', 4, 25);

// The camp beyond the river.
ground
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

ground
  .thicket(['leafTree', 'pine', 'leafTreeTall', 'fir', 'grove'], [0, 0, 50, 2], 0.8)
  .thicket(['leafTree', 'pine', 'leafTreeTall', 'fir', 'grove'], [0, 37, 50, 3], 0.6)
  .thicket(['leafTree', 'firDark', 'bushRound'], [0, 2, 2, 36], 0.6)
  .thicket(['leafTree', 'firDark', 'bushRound'], [48, 2, 2, 36], 0.6)
  .grow(['reeds', 'reedsThin', 'willow', 'bushRound'], [28, 5, 8, 29], 0.2, 3)
  .grow(['pine', 'blossom', 'leafTree', 'leafTreeTall', 'bush', 'bushRound', 'bamboo', 'rock'], [4, 6, 43, 28], 0.16)
  .grow(['flowersMixed', 'flowersWhite', 'flowersGold', 'flowersRed', 'tallGrass'], [3, 5, 44, 29], 0.18, 5);
