/**
 * The ground of 下邳: two rivers have flooded its streets. Islands are left, with planks between them, and a white tower.
 */

import { skies } from '../../../../art/places/daylight';
import { thingTiles } from '../../../../art/places/tiles/tileCatalogue';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { townWalls } from '../../../land/walls';

const land = new Land('paleTown');
townWalls(land, '下邳', ['south']);
land
  .fill('water', [3, 5, 44, 29])
  // The island below the gate, with all shops close together.
  .patch(null, [25, 29], 11, 4.6)
  // The island of the court and the drill yard.
  .patch(null, [12, 11], 7.4, 4.8)
  .patch(null, [38, 11], 7.6, 4.8)
  // A mound between the rivers, once the town's square.
  .patch(null, [25, 17], 5, 3.4)
  .patch(null, [7, 27], 3, 2.4)
  .patch(null, [43, 27], 3, 2.6);

// Planks from island to island.
land
  .way('road', 2, [25, 25], [25, 39])
  .put('plankBridgeWide', 24, 22)
  .put('plankBridgeWide', 24, 24)
  .row('plankBridge', 16, 16, 3)
  .row('plankBridge', 30, 17, 3)
  .row('plankBridge', 9, 28, 4)
  .row('plankBridge', 35, 29, 4);

land
  .put('whiteTower', 23, 27)
  .put('inn', 17, 28)
  .put('pharmacy', 27, 28)
  .put('smithy', 31, 28)
  .put('lanternPost', 22, 28)
  .put('pineOld', 28, 31)
  // Tents of people who have lost their houses.
  .put('tentQun', 16, 31)
  .put('tentQun', 33, 31)
  .put('cauldron', 19, 32)
  .put('washing', 17, 33)
  .put('refugeeCart', 29, 33)
  .put('jars', 21, 32)
  .put('sacks', 22, 30);

// The tavern on the mound in the middle.
land
  .put('tavern', 25, 16)
  .put('fishRack', 21, 17)
  .put('raft', 20, 21)
  .put('boat', 29, 21)
  .put('boat', 17, 23)
  .put('barrel', 24, 16);

// Houses in the water, whose people live on the roofs. They show where the streets were.
for (const [home, x, foot] of [
  ['cottage', 4, 20],
  ['teahouse', 8, 20],
  ['residence', 13, 21],
  ['bareTree', 19, 19],
  ['bareTree', 31, 22],
  ['hut', 34, 21],
  ['cottage', 38, 20],
  ['bareTree', 4, 15],
  ['cottage', 37, 32],
  ['residence', 5, 32],
  ['cottage', 21, 9],
  ['hut', 27, 8],
  ['residence', 42, 21],
] as const)
  land.put(home, x, foot).row('flood', x, foot, thingTiles[home].columns);

land
  .pave('plaza', [8, 10, 9, 4])
  .put('courtHall', 9, 9)
  .put('stoneLionLeft', 8, 11)
  .put('stoneLion', 16, 11)
  .put('flagQun', 7, 9)
  .put('flagQun', 16, 9)
  .patch('dirt', [38, 12], 5, 2.6)
  .put('barracks', 36, 9)
  .put('weaponRack', 33, 11)
  .put('warDrum', 43, 12)
  .put('stele', 34, 13)
  .region(DRILL_REGION, [33, 10, 11, 5]);

export const city = finishCity(land, {
  style: { ...styles.north, trees: ['willowOld', 'willow', 'bush'] },
  seed: 24,
  open: ['south'],
  stands: {
    courier: [28, 32],
    smith: [33, 29],
    apothecary: [29, 29],
    innkeeper: [20, 29],
    general: [38, 10],
    stele: [34, 13],
    captain: [36, 11],
    recruit1: [37, 13],
    recruit2: [40, 13],
    holding1: [31, 30],
    holding2: [22, 19],
    lord: [11, 10],
    guard: [9, 12],
    lady: [14, 12],
    boatman: [12, 28],
    child: [24, 18],
    elder: [39, 28],
    chest: [6, 27],
    merchant: [18, 30],
    guest: [30, 31],
  },
});
land.lit(skies.rain);
land.carries('drizzle');
land.alive(lively('$ducks', [30, 22]), lively('$ducks', [17, 23], { faces: 4 }));
