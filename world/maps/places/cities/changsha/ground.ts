/**
 * The ground of 长沙: a quay instead of a wall towards the river, and in the river a long island full of orange trees.
 */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { townWalls } from '../../../land/walls';

const land = new Land('orangeTown');
townWalls(land, '长沙', ['south'], { right: 28 }, true);
// The river Xiang, slow and wide, comes from the south.
land
  .fill('water', [29, 0, 21, 40])
  .patch(null, [39.5, 19], 6.6, 15)
  .way('road', 2, [25, 33], [25, 39])
  .way('road', 2, [4, 21], [28, 21])
  .way('road', 1, [4, 32], [24, 32])
  .way('road', 2, [39, 14], [39, 30])
  .fill('water', [32, 18, 3, 6])
  .way('road', 2, [36, 21], [39, 21])
  .row('plankBridge', 29, 21, 3)
  .pave('plaza', [24, 6, 5, 28]);

// Crowded houses behind the quay.
roofs(land, ['cottage', 'orangeTree', 'residence', 'townhouse', 'willow'], [3, 28, 20, 1], 2);
roofs(land, ['cottage', 'residence', 'townhouse'], [12, 19, 8, 2], 4);
land
  // The school of an exile, and the well that he dug.
  .put('academy', 4, 18)
  .put('well', 10, 19)
  .put('stoneTable', 9, 17)
  .put('orangeTree', 3, 15)
  .put('pineOld', 7, 15)
  // Orange peel dries in the sun.
  .put('dryingMat', 4, 24)
  .put('dryingMat', 7, 24)
  .put('dryingMat', 10, 24)
  .put('dryingMat', 6, 26)
  .put('dryingMat', 9, 26)
  .put('baskets', 12, 24)
  .put('baskets', 8, 25)
  .put('cart', 12, 26)
  .put('inn', 18, 31)
  .put('pharmacy', 13, 31)
  .put('smithy', 8, 31)
  .put('tavern', 3, 31)
  .put('shrine', 20, 19)
  .put('censer', 23, 20)
  .put('flowerTub', 22, 31)
  .put('clothStall', 19, 23)
  .put('baskets', 18, 23);

// The old general's shooting range. The wall behind it has suffered.
land
  .patch('dirt', [11, 11], 7.6, 3)
  .put('barracks', 4, 8)
  .put('stakes', 17, 8)
  .put('stakes', 18, 10)
  .put('stakes', 17, 12)
  .put('weaponRack', 10, 8)
  .put('arrows', 16, 10)
  .put('arrows', 15, 12)
  .put('orangeTree', 20, 9)
  .put('flagQun', 9, 8)
  .put('stele', 3, 12)
  .region(DRILL_REGION, [4, 9, 14, 5]);

// Stalls, piers and boats along the quay.
land
  .put('fruitStall', 24, 11)
  .put('jarStall', 24, 26)
  .put('plazaRing', 25, 23)
  .put('willow', 27, 12)
  .put('willowOld', 27, 28)
  .put('fishRack', 26, 7)
  .put('orangeTree', 25, 16)
  .put('barrel', 27, 16)
  .put('sacks', 28, 29)
  .put('pier', 29, 10)
  .put('pier', 29, 15)
  .put('pier', 29, 28)
  .put('boat', 31, 11)
  .put('boat', 31, 27)
  .put('raft', 31, 15);
for (const foot of [9, 14, 19, 24, 31]) land.put('lanternPost', 28, foot);

// The prefect's hall at the upper end of the island, from where he sees every boat.
land
  .pave('plaza', [35, 11, 10, 4])
  .put('courtHall', 37, 10)
  .put('stoneLionLeft', 36, 12)
  .put('stoneLion', 43, 12)
  .put('flagQun', 35, 14)
  .put('flagQun', 44, 14)
  .put('willow', 34, 10)
  .put('willowOld', 44, 10)
  .put('pineOld', 38, 7);

// Orange trees cover the rest of the island, down to the pavilion at its tip.
for (const [x, foot] of [
  [35, 17],
  [36, 19],
  [41, 17],
  [43, 18],
  [43, 20],
  [40, 21],
  [35, 23],
  [44, 23],
  [37, 25],
  [34, 25],
  [42, 25],
  [41, 28],
  [35, 27],
  [43, 27],
  [37, 29],
  [43, 30],
] as const)
  land.put('orangeTree', x, foot);
land
  .put('stoneLantern', 35, 19)
  .put('stoneLantern', 35, 22)
  .put('hut', 40, 23)
  .put('baskets', 39, 28)
  .put('cart', 41, 31)
  .put('pavilion', 38, 33)
  .put('wishTree', 35, 32)
  .put('lotus', 33, 31)
  .put('reeds', 46, 12)
  .put('lilyPads', 45, 31);

export const city = finishCity(land, {
  style: { ...styles.middle, trees: ['orangeTree', 'leafTree', 'willow', 'autumnTree'] },
  seed: 23,
  open: ['south'],
  stands: {
    courier: [26, 17],
    smith: [10, 32],
    apothecary: [15, 32],
    innkeeper: [21, 32],
    general: [11, 9],
    stele: [3, 12],
    captain: [7, 9],
    recruit1: [8, 12],
    recruit2: [12, 12],
    holding1: [15, 24],
    holding2: [22, 13],
    healer: [39, 11],
    patient: [41, 12],
    clerk: [42, 14],
    farmer: [40, 24],
    thief: [39, 26],
    jar: [42, 32],
    scholar: [22, 22],
    merchant: [20, 24],
  },
});

land.lit(skies.gold);
land.carries('leaves');
land.alive(
  lively('$ducks', [32, 30]),
  lively('$cat', [13, 15], { priorityType: 2, faces: 8 }),
  lively('$junk', [47, 17]),
  lively('$junk', [31, 6], { faces: 4 }),
);
