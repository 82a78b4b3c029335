/** The ground of 广宗, besieged for months: ladders lean on its walls, and its people have more charms than bread. */

import { skies } from '../../../art/places/daylight';
import { lively } from '../../events/scenery';
import { Land } from '../../land/Land';
import { townWalls } from '../../land/walls';

export const land = new Land('town');
townWalls(land, '广宗', ['west', 'south']);

// The square of the altar, with rows of mats for the listeners.
land
  .pave('plaza', [17, 7, 16, 11])
  .way('road', 2, [25, 17], [25, 39])
  .way('road', 2, [0, 21], [42, 21])
  .way('road', 2, [9, 21], [9, 31])
  .way('road', 2, [9, 31], [42, 31])
  .way('road', 2, [42, 12], [42, 31])
  .put('shrine', 23, 8)
  .put('streamerLeft', 21, 10)
  .put('streamerRight', 28, 10)
  .put('flagTurban', 18, 9)
  .put('flagTurban', 31, 9)
  .put('censer', 22, 9)
  .put('censer', 27, 9)
  .put('warDrum', 17, 10)
  .put('warDrum', 32, 10)
  .put('plazaRing', 24, 12)
  .put('charms', 18, 12)
  .put('charms', 30, 12)
  // The blind woman's pot. She doesn't know that it is empty.
  .put('jar', 32, 14)
  .put('rock', 31, 14)
  .put('rock', 26, 18)
  .put('fireBasket', 17, 18)
  .put('fireBasket', 32, 18);
/** Listeners on the mats who have nothing to say. */
const listeners = [
  ['$matron', 18, 13],
  ['$elder', 22, 13],
  ['$farmer', 27, 13],
  ['$girl', 31, 13],
  ['$grandmother', 20, 15],
  ['$farmhand', 18, 15],
  ['$boy', 27, 15],
  ['$peddler', 29, 15],
  ['$farmer', 19, 17],
  ['$maid', 21, 17],
  ['$farmhand', 28, 17],
  ['$elder', 30, 17],
] as const;
for (const [, x, y] of listeners) land.put('mat', x, y);

// North of the western gate: fallen stones, and the place where people drink the ashes of charms against pain.
land
  .patch('ash', [14.6, 9], 3, 2.4)
  .patch('ash', [5.4, 15], 2.6, 1.8)
  .patch('wasteland', [10, 17], 4, 2)
  .put('pagoda', 5, 12)
  .put('cottage', 9, 10)
  .put('burntHouse', 13, 9)
  .put('rubble', 12, 6)
  .put('windAltar', 13, 12)
  .put('charms', 9, 13)
  .put('burntHouse', 4, 17)
  .put('rubble', 7, 16)
  .put('tentQun', 9, 17)
  .put('refugeeCart', 11, 18)
  .put('washing', 10, 15)
  .put('hut', 9, 7)
  .put('cottage', 3, 7)
  .put('bareTree', 3, 11)
  .put('grave', 15, 16)
  .put('grave', 16, 17)
  .put('tentQun', 13, 18)
  .put('well', 14, 19)
  .put('jar', 15, 19)
  .put('baskets', 13, 15)
  .put('fallenBanner', 4, 19)
  .put('stakes', 3, 18)
  .put('stakes', 3, 23)
  .put('arrows', 6, 20)
  .put('arrows', 5, 23)
  .keepFree([3, 19, 3, 3]);

// South of the western gate: people who fled from the villages and wait for soup.
land
  .patch('wasteland', [14, 28], 4.6, 1.8)
  .put('hut', 4, 26)
  .put('refugeeCart', 6, 29)
  .put('tentQun', 4, 30)
  .put('granary', 12, 25)
  .put('cauldron', 11, 28)
  .put('hut', 16, 26)
  .put('sacks', 15, 26)
  .put('tentQun', 20, 29)
  .put('millstone', 17, 23)
  .put('crates', 11, 25)
  .put('cottage', 19, 26)
  .put('rubble', 22, 25)
  .put('grainStall', 18, 30)
  .put('farmhouse', 4, 33)
  .fill('dirt', [11, 33, 10, 1])
  .row('radishes', 12, 33, 2, 3)
  .row('beans', 13, 33, 3, 3)
  .put('scarecrow', 21, 33)
  .put('refugeeCart', 22, 30)
  .put('bareTree', 7, 33)
  .keepFree([11, 29, 7, 1]);

// The eastern half, which belongs to the soldiers.
land
  .patch('dirt', [45, 16], 2.6, 6)
  .fill('wasteland', [35, 12, 6, 3])
  .put('courtHall', 35, 11)
  .put('stoneLionLeft', 35, 13)
  .put('stoneLion', 40, 13)
  .put('flagTurban', 34, 14)
  .put('flagTurban', 41, 14)
  .row('tentTurban', 34, 7, 4, 3)
  .put('campfire', 36, 14)
  .put('barracks', 35, 18)
  .put('tentTurban', 44, 12)
  .put('tentTurban', 44, 16)
  .put('tentTurban', 44, 20)
  .put('weaponRack', 40, 19)
  .put('tavern', 28, 26)
  .put('jars', 32, 26)
  .put('stable', 34, 26)
  .put('haystack', 39, 23)
  .row('tentTurban', 35, 29, 3, 2)
  .put('hut', 38, 26)
  .put('well', 33, 24)
  .put('burntHouse', 31, 33)
  .put('cottage', 35, 33)
  .put('hut', 40, 33)
  .put('bareTree', 38, 33)
  .put('rubble', 28, 33)
  .put('catapult', 45, 26)
  .put('catapult', 45, 30)
  .put('crates', 44, 27)
  .put('boulder', 45, 33)
  .put('noticeBoard', 27, 23)
  .put('stele', 40, 24)
  .put('campfire', 31, 29)
  .put('log', 29, 29)
  .put('weaponRack', 36, 23)
  .put('flagTurban', 34, 29)
  .put('cart', 42, 33);

// Remains of the last assault, before the wall.
for (const x of [7, 9, 14, 35, 40, 42]) land.put('siegeLadder', x, 37);
land
  .put('fallenBanner', 20, 37)
  .put('arrows', 17, 37)
  .put('arrows', 28, 37)
  .put('rubble', 11, 37)
  .put('catapult', 30, 38);

land
  .thicket(['bareTree', 'fir', 'rock', 'stump', 'boulder'], [0, 0, 50, 2], 0.6)
  .thicket(['bareTree', 'fir', 'rock', 'stump', 'boulder'], [0, 38, 50, 2], 0.5)
  .thicket(['bareTree', 'rock', 'stump'], [0, 2, 2, 36], 0.5)
  .thicket(['bareTree', 'rock', 'stump'], [48, 2, 2, 36], 0.5)
  .grow(['bareTree', 'stump', 'rock', 'rockFlat', 'bush'], [4, 6, 43, 28], 0.1)
  .grow(['tallGrass', 'fallenLeaves'], [3, 5, 44, 29], 0.12, 5);
land.lit(skies.smoke).carries('dust');

/** Look of people who stand still and block their tiles. */
const waits = { stepAnime: false, through: false } as const;
land.alive(
  lively('$elder', [13, 29], { ...waits, faces: 4 }),
  lively('$matron', [14, 29], { ...waits, faces: 4 }),
  lively('$girl', [15, 29], { ...waits, faces: 4 }),
  lively('$farmhand', [16, 29], { ...waits, faces: 4 }),
  lively('$smoke', [14, 7], { priorityType: 2, faces: 4 }),
  lively('$smoke', [5, 15], { priorityType: 2, faces: 4 }),
  lively('$smoke', [32, 31], { priorityType: 2, faces: 4 }),
  ...listeners.map(([sheet, x, y]) => lively(sheet, [x, y], { ...waits, faces: 8 })),
);
