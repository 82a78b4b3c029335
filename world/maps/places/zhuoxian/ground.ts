/** The ground of 涿县: the square with the notice, the streets around it, and the river in the east. */
import { lively } from '../../events/scenery';
import { Land } from '../../land/Land';
import { townWalls } from '../../land/walls';

export const land = new Land('town');
townWalls(land, '涿县', ['north', 'east', 'south']);

// The river comes through the northern wall and leaves under the southern one.
land
  .way('water', 3, [39, 0], [39, 9], [40, 13], [40, 23], [38, 28], [38, 39])
  .put('waterGate', 38, 4)
  .put('waterGate', 37, 36);

land
  .way('road', 2, [25, 0], [25, 39])
  .way('road', 2, [5, 14], [37, 14])
  .way('road', 2, [5, 21], [49, 21])
  .way('road', 2, [5, 27], [36, 27])
  .way('road', 2, [6, 14], [6, 27])
  .way('road', 2, [36, 14], [36, 27])
  .way('road', 1, [44, 20], [44, 14])
  .way('road', 1, [44, 21], [44, 27])
  .pave('plaza', [18, 16, 15, 9])
  .fill('water', [39, 20, 3, 3])
  .put('stoneBridge', 39, 22);

// The square, and the street to the north of it.
land
  .put('fruitStall', 19, 18)
  .put('clothStall', 19, 23)
  .put('jarStall', 29, 18)
  .put('blossom', 34, 18)
  .put('plazaRing', 24, 21)
  .put('well', 31, 23)
  .put('cart', 28, 23)
  .put('bannerPost', 22, 18)
  .put('lanternPost', 18, 16)
  .put('lanternPost', 32, 16)
  .put('lanternPost', 18, 24)
  .put('lanternPost', 32, 24)
  .put('flowerTub', 22, 16)
  .put('flowerTub', 27, 16)
  .put('noticeBoard', 27, 8)
  .put('lanternPost', 26, 8)
  .put('lanternPost', 29, 8)
  .put('stakes', 24, 5)
  .put('stakes', 25, 5)
  .put('stoneLionLeft', 22, 6)
  .put('stoneLion', 27, 6)
  .put('courtHall', 4, 12)
  .put('academy', 11, 12)
  .put('tavern', 19, 12)
  .put('smithy', 28, 12)
  .put('granary', 34, 12)
  .put('jars', 18, 12)
  .put('barrel', 23, 12)
  .put('weaponRack', 27, 13)
  .put('warDrum', 3, 12)
  .put('stoneLantern', 10, 12)
  .put('stoneLantern', 16, 12)
  .put('residence', 5, 8)
  .put('shrine', 12, 8)
  .put('cottage', 18, 8)
  .put('pavilion', 30, 7)
  .put('blossom', 33, 7)
  .put('blossomWhite', 28, 6);

// A court before the notice, with trees around the crossing.
land
  .pave('plaza', [26, 9, 6, 2])
  .put('pine', 35, 10)
  .put('blossomWhite', 20, 7)
  .put('blossom', 18, 10)
  .put('bench', 19, 9)
  .put('jars', 32, 12)
  .put('flowersMixed', 27, 11)
  .put('flowersGold', 33, 8);
for (const [x, y] of [
  [32, 9],
  [18, 11],
  [19, 11],
  [31, 8],
] as const)
  land.put('petals', x, y);

// Herbs west of the square. South of it, an inn, a stable, and 张飞's estate.
land
  .put('pharmacy', 12, 19)
  .put('flowerTub', 11, 19)
  .put('baskets', 16, 19)
  .put('cottage', 8, 19)
  .put('clothShop', 12, 25)
  .put('teahouse', 8, 25)
  .put('inn', 18, 31)
  .put('stable', 12, 31)
  .put('trough', 16, 32)
  .put('residence', 28, 31)
  .put('peachOld', 33, 32)
  .put('blossomWhite', 27, 31)
  .put('petals', 32, 33)
  .put('petals', 33, 33)
  .put('jar', 29, 32)
  .put('jars', 31, 32)
  .keepFree([26, 32, 8, 2])
  .put('farmhouse', 4, 30)
  .put('haystack', 7, 30)
  .row('vegetables', 4, 32, 2)
  .row('vegetables', 4, 33, 2)
  .put('scarecrow', 10, 33);

// The other bank of the river.
land
  .put('cottage', 43, 13)
  .put('hut', 43, 30)
  .put('fishRack', 42, 26)
  .put('willow', 42, 19)
  .put('willowOld', 42, 24)
  .put('willow', 37, 18)
  .put('willowOld', 37, 11)
  .put('willow', 42, 9)
  .put('willowOld', 35, 31)
  .put('pavilion', 43, 8)
  .put('reeds', 42, 14)
  .put('reeds', 36, 29)
  .put('lilyPads', 39, 12)
  .put('lotus', 38, 30)
  .put('boat', 39, 25);

land
  .grow(['leafTree', 'pine', 'leafTreeTall', 'fir', 'grove'], [0, 0, 50, 2], 0.8)
  .grow(['leafTree', 'pine', 'leafTreeTall', 'fir', 'grove'], [0, 37, 50, 3], 0.6)
  .grow(['leafTree', 'firDark', 'bushRound'], [0, 2, 2, 36], 0.6)
  .grow(['leafTree', 'firDark', 'bushRound'], [48, 2, 2, 36], 0.6)
  .grow(['pine', 'blossom', 'leafTree', 'leafTreeTall', 'bush', 'bushRound', 'bamboo', 'rock'], [4, 6, 43, 28], 0.16)
  .grow(['flowersMixed', 'flowersWhite', 'flowersGold', 'flowersRed', 'tallGrass'], [3, 5, 44, 29], 0.16, 5);
land.alive(
  lively('$ducks', [40, 16]),
  lively('$hens', [8, 32]),
  lively('$kite', [23, 24], { priorityType: 2 }),
  lively('$cat', [20, 10], { priorityType: 2 }),
  lively('$cat', [10, 23], { priorityType: 2, faces: 4 }),
  lively('$smoke', [19, 29], { priorityType: 2, faces: 8 }),
  lively('$smoke', [5, 28], { priorityType: 2 }),
);
