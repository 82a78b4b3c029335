/** 庄园 as it lies. */
import { Land, type Spot } from '../../../land/Land';

export const land = new Land('town', 36, 27);

/** Fields by the numbers of their events. */
export const fields: readonly Spot[] = [13, 15].flatMap((y) => [6, 9, 12, 21, 24, 27].map((x): Spot => [x, y]));

land
  .flow('water', 3, [-2, 19], [8, 19], [16, 21], [26, 19], [38, 20])
  .fill(null, [16, 17, 4, 7])
  .fill('water', [16, 19, 4, 3])
  .way('road', 2, [18, 9], [18, 26])
  .way('road', 2, [0, 9], [35, 9])
  .put('plankBridgeWide', 17, 21)
  .put('residence', 15, 7)
  .put('granary', 21, 7)
  .put('stable', 26, 7)
  .put('farmhouse', 10, 7)
  .put('cottage', 6, 7)
  .put('haystack', 13, 7)
  .put('jars', 20, 7)
  .put('trough', 30, 7)
  .put('well', 31, 11)
  .put('stoneLantern', 15, 10)
  .put('stoneLantern', 20, 10)
  .put('scarecrow', 15, 15)
  .put('scarecrow', 30, 16)
  .put('signpost', 33, 8)
  .put('signpost', 2, 8)
  .put('pavilion', 5, 24)
  .put('willow', 9, 17)
  .put('willowOld', 22, 17)
  .put('willow', 28, 23)
  .put('blossom', 12, 24)
  .put('blossomWhite', 24, 24)
  .put('boat', 11, 20)
  .put('lotus', 24, 19)
  .put('millstone', 30, 12)
  .put('stoneTable', 9, 24)
  .put('bench', 11, 24);
for (const [x, y] of fields) land.keepFree([x - 1, y - 1, 3, 2]);
land
  .row('fence', 5, 11, 9)
  .row('fence', 20, 11, 9)
  .thicket(['leafTree', 'mulberry', 'leafTreeTall', 'bamboo'], [0, 0, 36, 4], 0.6)
  .thicket(['leafTree', 'mulberry', 'bushRound'], [0, 10, 4, 8], 0.4)
  .thicket(['leafTree', 'mulberry', 'bushRound'], [32, 12, 4, 6], 0.4)
  .grow(['leafTree', 'bush', 'reeds', 'berryBush'], [1, 16, 34, 10], 0.14)
  .grow(['flowersMixed', 'flowersWhite', 'flowersGold', 'tallGrass'], [1, 4, 34, 22], 0.24, 5);
