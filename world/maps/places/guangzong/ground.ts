/** 广宗 as it lies: besieged for months. Ladders lean on its walls, and within there are more charms than bread. */
import { lively } from '../../events/scenery';
import { skies } from '../../land/daylight';
import { Land } from '../../land/Land';
import { townWalls } from '../../land/walls';

export const land = new Land('camp');
townWalls(land, '广宗', ['west', 'south']);

// The square of the altar, with mats in rows for those who listen.
land
  .pave('plaza', [17, 7, 16, 11])
  .way('road', 2, [25, 17], [25, 39])
  .way('road', 2, [0, 21], [42, 21])
  .way('road', 2, [9, 21], [9, 31])
  .way('road', 2, [9, 31], [42, 31])
  .way('road', 2, [42, 12], [42, 31])
  .put('shrine', 23, 8)
  .put('flagTurban', 20, 9)
  .put('flagTurban', 29, 9)
  .put('flagTurban', 18, 9)
  .put('flagTurban', 31, 9)
  .put('censer', 22, 10)
  .put('censer', 27, 10)
  .put('warDrum', 17, 10)
  .put('warDrum', 32, 10)
  .put('plazaRing', 24, 12)
  .put('charms', 18, 12)
  .put('charms', 30, 12)
  .put('fireBasket', 17, 17)
  .put('fireBasket', 32, 17);
for (const y of [13, 15]) for (const x of [19, 21, 28, 30]) land.put('mat', x, y);

// North of the western gate: where stones have fallen, and where ashes of charms are drunk against every pain.
land
  .patch('ash', [14.6, 9], 3, 2.4)
  .patch('ash', [5.4, 15], 2.6, 1.8)
  .patch('wasteland', [10, 17], 4, 2)
  .put('pagoda', 5, 12)
  .put('cottage', 9, 10)
  .put('burntHouse', 13, 9)
  .put('rubble', 12, 6)
  .put('rubble', 5, 6)
  .put('boulder', 8, 7)
  .put('windAltar', 13, 12)
  .put('charms', 9, 13)
  .put('burntHouse', 4, 17)
  .put('rubble', 7, 16)
  .put('tentQun', 9, 17)
  .put('refugeeCart', 11, 18)
  .put('well', 14, 19)
  .put('jar', 15, 19)
  .put('baskets', 13, 15)
  .put('fallenBanner', 4, 19)
  .put('stakes', 3, 18)
  .put('stakes', 3, 23)
  .put('arrows', 6, 20)
  .put('arrows', 5, 23)
  .keepFree([3, 19, 3, 3]);

// South of it: those who fled from the villages, and the soup for which they stand in line.
land
  .patch('wasteland', [14, 28], 4.6, 1.8)
  .put('hut', 4, 26)
  .put('refugeeCart', 6, 29)
  .put('tentQun', 4, 30)
  .put('granary', 12, 25)
  .put('cauldron', 11, 28)
  .put('sacks', 16, 25)
  .put('crates', 11, 25)
  .put('cottage', 19, 26)
  .put('rubble', 22, 25)
  .put('grainStall', 18, 30)
  .put('farmhouse', 4, 33)
  .fill('dirt', [12, 33, 9, 1])
  .put('scarecrow', 21, 33)
  .put('refugeeCart', 22, 30)
  .put('bareTree', 7, 33)
  .keepFree([11, 29, 7, 1]);

// The eastern half belongs to those who fight.
land
  .patch('dirt', [45, 16], 2.6, 6)
  .put('courtHall', 35, 11)
  .put('barracks', 35, 18)
  .put('tentTurban', 44, 12)
  .put('tentTurban', 44, 16)
  .put('tentTurban', 44, 20)
  .put('weaponRack', 40, 19)
  .put('tavern', 28, 26)
  .put('stable', 34, 26)
  .put('burntHouse', 33, 34)
  .put('cottage', 37, 34)
  .put('rubble', 36, 6)
  .put('rubble', 43, 7)
  .put('arrows', 40, 7)
  .put('catapult', 45, 26)
  .put('catapult', 45, 30)
  .put('crates', 44, 27)
  .put('boulder', 45, 33)
  .put('noticeBoard', 27, 23)
  .put('stele', 40, 24)
  .put('campfire', 31, 29)
  .put('log', 29, 29)
  .put('fallenBanner', 28, 33);

// Before the wall, what the last assault has left.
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

/** They do not speak any more; they wait. */
const waits = { stepAnime: false, through: false } as const;
land.alive(
  lively('$elder', [13, 29], { ...waits, faces: 4 }),
  lively('$matron', [14, 29], { ...waits, faces: 4 }),
  lively('$girl', [15, 29], { ...waits, faces: 4 }),
  lively('$farmhand', [16, 29], { ...waits, faces: 4 }),
  lively('$smoke', [14, 7], { priorityType: 2, faces: 4 }),
  lively('$smoke', [5, 15], { priorityType: 2, faces: 4 }),
  lively('$smoke', [34, 32], { priorityType: 2, faces: 4 }),
);
