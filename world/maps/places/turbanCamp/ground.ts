/** The ground of 黄巾大营: rows of tents behind stakes, and a straight way to the commanders' tent. */
import { skies } from '../../../art/places/daylight';
import { Land } from '../../land/Land';
import { woods } from '../../land/wilds';

export const land = new Land('camp');

land
  .way('road', 2, [25, 39], [25, 21])
  .way('road', 3, [25, 21], [25, 10])
  .way('road', 2, [8, 20], [49, 20])
  .patch('road', [25, 9.4], 6, 2.2)
  .patch('wasteland', [12, 25], 5, 3)
  .patch('dirt', [37, 13], 6, 3.5)
  .patch('dirt', [20, 25], 3.4, 3)
  .patch('dirt', [30, 22.6], 3, 1.6);

// The stakes around the camp, open to the south and to the east.
land.row('palisade', 6, 5, 38).row('palisade', 6, 30, 17).row('palisade', 27, 30, 17);
for (let foot = 6; foot < 30; foot++) {
  land.put('stakes', 5, foot);
  if (foot < 18 || foot > 21) land.put('stakes', 44, foot);
}
land
  .put('campGate', 23, 30)
  .put('watchTower', 21, 29)
  .put('watchTower', 27, 29)
  .put('watchTower', 42, 16)
  .put('watchTower', 42, 24)
  .put('watchTower', 7, 8);

// The commanders' yard at the end of the way: everything stands in pairs on both sides of column 25.
land
  .put('grandTent', 23, 8)
  .put('streamerLeft', 22, 9)
  .put('streamerRight', 28, 9)
  .put('watchTower', 18, 8)
  .put('watchTower', 31, 8)
  .put('warDrum', 20, 10)
  .put('warDrum', 30, 10)
  .put('fireBasket', 22, 11)
  .put('fireBasket', 28, 11)
  .keepFree([22, 10, 7, 8]);
for (const [x, foot] of [
  [18, 10],
  [32, 10],
  [21, 14],
  [29, 14],
] as const)
  land.put('flagTurban', x, foot);

// Fires, banners and guards line the way from the gate to the tent.
for (const [x, side] of [
  [23, -1],
  [27, 1],
] as const)
  land
    .put('fireBasket', x, 28)
    .put('flagTurban', x + side, 27)
    .put('stakes', x + side * 2, 28)
    .put('fireBasket', x, 24)
    .put('flagTurban', x + side, 23);
land
  .put('streamerLeft', 21, 24)
  .put('streamerRight', 29, 24)
  .put('charms', 19, 22)
  .put('windAltar', 18, 24)
  .put('cauldron', 19, 28)
  .put('log', 17, 28)
  .put('mat', 20, 25)
  .put('mat', 20, 26);

// Rows of tents, and the stores of the army.
for (const [x, foot] of [
  [9, 12],
  [12, 12],
  [9, 16],
  [12, 16],
  [16, 11],
  [19, 12],
  [17, 16],
  [20, 15],
  [30, 12],
  [33, 11],
  [29, 15],
  [32, 16],
  [33, 24],
  [36, 24],
  [30, 28],
  [33, 28],
  [36, 28],
] as const)
  land.put('tentTurban', x, foot);
land
  .put('campfire', 18, 14)
  .put('campfire', 32, 14)
  .put('campfire', 39, 26)
  .put('log', 15, 14)
  .put('rock', 19, 13)
  .row('sacks', 9, 23, 4)
  .row('sacks', 10, 24, 3)
  .put('cart', 14, 23)
  .put('haystack', 8, 24)
  .put('haystack', 8, 26)
  .put('jars', 14, 26)
  .put('barrel', 16, 24)
  .put('weaponRack', 34, 9)
  .put('weaponRack', 16, 9)
  .put('sacks', 15, 12)
  .put('sacks', 16, 12)
  .put('jars', 20, 13)
  .put('barrel', 30, 13)
  .put('weaponRack', 36, 11)
  .put('catapult', 39, 12)
  .put('catapult', 39, 15)
  .put('crates', 35, 14)
  .put('crates', 36, 14)
  .put('ropeCoil', 34, 14)
  .put('bareTree', 40, 8)
  .put('noticeBoard', 27, 33)
  .put('stele', 22, 34);

// The hollow before the gate, where 刘备's men wait behind reeds.
land
  .put('tentShu', 12, 34)
  .put('tentShu', 15, 35)
  .put('flagShu', 17, 34)
  .put('campfire', 18, 35)
  .tall('reeds', [7.6, 33.6], 4.6, 2)
  .tall('reeds', [15, 32.2], 4, 0.9)
  .tall('reeds', [39.6, 34], 5, 2);

woods(land, ['south', 'east'], ['fir', 'bareTree', 'firDark', 'rock', 'boulder', 'stump']);
land
  .grow(['bareTree', 'rock', 'rockFlat', 'stump', 'bush', 'log'], [2, 31, 46, 7], 0.16)
  .grow(['rock', 'rockFlat', 'stump', 'tallGrass', 'bush'], [6, 6, 38, 24], 0.1, 4)
  .grow(['tallGrass', 'fallenLeaves'], [2, 2, 46, 35], 0.2, 5);

land.lit(skies.dusk);
land.carries('embers');
