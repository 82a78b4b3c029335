/** 广宗 as it lies. */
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
  .put('flagQun', 20, 9)
  .put('flagQun', 29, 9)
  .put('flagQun', 18, 9)
  .put('flagQun', 31, 9)
  .put('censer', 22, 10)
  .put('censer', 27, 10)
  .put('warDrum', 17, 10)
  .put('warDrum', 32, 10)
  .put('plazaRing', 24, 12)
  .put('stoneLantern', 17, 17)
  .put('stoneLantern', 32, 17);
for (const y of [13, 15]) for (const x of [19, 21, 28, 30]) land.put('mat', x, y);

// Houses, and fields on which nothing grows.
land
  .put('pagoda', 5, 12)
  .put('cottage', 10, 10)
  .put('hut', 13, 15)
  .put('cottage', 5, 18)
  .put('hut', 10, 18)
  .put('well', 14, 19)
  .put('courtHall', 35, 11)
  .put('barracks', 35, 18)
  .put('tentQun', 44, 12)
  .put('tentQun', 44, 16)
  .put('tentQun', 44, 20)
  .put('weaponRack', 40, 19)
  .put('granary', 12, 26)
  .put('hut', 5, 26)
  .put('farmhouse', 5, 33)
  .put('cottage', 19, 26)
  .put('tavern', 28, 26)
  .put('stable', 34, 26)
  .put('hut', 33, 33)
  .put('cottage', 37, 33)
  .put('catapult', 45, 26)
  .put('catapult', 45, 30)
  .put('crates', 44, 27)
  .put('noticeBoard', 27, 23)
  .put('grainStall', 18, 30)
  .put('cart', 13, 29)
  .put('stele', 40, 24)
  .fill('dirt', [12, 33, 9, 1])
  .put('scarecrow', 21, 33)
  .put('campfire', 31, 29)
  .put('log', 29, 29);

land
  .thicket(['bareTree', 'fir', 'rock', 'stump', 'boulder'], [0, 0, 50, 2], 0.6)
  .thicket(['bareTree', 'fir', 'rock', 'stump', 'boulder'], [0, 37, 50, 3], 0.5)
  .thicket(['bareTree', 'rock', 'stump'], [0, 2, 2, 36], 0.5)
  .thicket(['bareTree', 'rock', 'stump'], [48, 2, 2, 36], 0.5)
  .grow(['bareTree', 'stump', 'rock', 'rockFlat', 'jar', 'bush', 'baskets'], [4, 6, 43, 28], 0.14)
  .grow(['tallGrass', 'fallenLeaves'], [3, 5, 44, 29], 0.22, 5);
land.lit(skies.smoke);
land.carries('dust');
