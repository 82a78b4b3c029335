/**
 * The ground of 襄阳: walls between the river and a moat, violet roofs around a
 * drum tower, and outside, behind bamboo, the cottage where 诸葛亮 sleeps.
 */
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { townWalls } from '../../../land/walls';

const land = new Land('violetTown');
townWalls(land, '襄阳', ['north', 'south', 'east'], { top: 8, bottom: 25 });
land
  // The river Han from the west, and the moat.
  .flow('water', 5, [-3, 4], [12, 4], [24, 4], [38, 4], [52, 4])
  .fill('water', [0, 2, 50, 5])
  .fill('water', [0, 26, 50, 2])
  .way('road', 2, [25, 0], [25, 1])
  .way('road', 2, [25, 7], [25, 39])
  .way('road', 2, [4, 21], [49, 21])
  .fill('road', [24, 2, 3, 5])
  .fill('water', [24, 3, 3, 3])
  .put('longBridge', 24, 6)
  .put('plankBridgeWide', 24, 28)
  .pave('plaza', [22, 15, 6, 8])
  .put('blossomWhite', 27, 17)
  .put('drumTower', 23, 19)
  .put('pier', 10, 6)
  .put('pier', 36, 6)
  .put('boat', 12, 5)
  .put('boat', 33, 4)
  .put('raft', 5, 4)
  .put('fishRack', 8, 7)
  .put('crates', 38, 7)
  .put('barrel', 39, 7);

// The town within the walls: the lord's hall, houses and barracks.
land
  .pave('plaza', [7, 14, 14, 5])
  .put('courtHall', 10, 13)
  .put('stoneLionLeft', 9, 15)
  .put('stoneLion', 17, 15)
  .put('flagQun', 8, 14)
  .put('flagQun', 18, 14)
  .put('stoneLantern', 8, 18)
  .put('stoneLantern', 19, 18)
  .put('willow', 3, 18)
  .put('willowOld', 20, 14)
  .put('pineOld', 5, 14);
roofs(land, ['residence', 'cottage', 'academy'], [27, 13, 19, 1], 2);
roofs(land, ['cottage', 'residence', 'willow'], [29, 15, 8, 1], 5);
land
  .patch('dirt', [41, 17], 5, 1.8)
  .put('barracks', 29, 18)
  .put('weaponRack', 34, 18)
  .put('warDrum', 45, 16)
  .put('stele', 36, 18)
  .region(DRILL_REGION, [37, 15, 9, 4]);

// Shops and an inn before the southern gate.
land
  .way('road', 1, [26, 32], [45, 32])
  .put('inn', 27, 31)
  .put('pharmacy', 32, 31)
  .put('smithy', 36, 31)
  .put('weaponRack', 40, 31)
  .put('tavern', 42, 31)
  .put('clothStall', 33, 34)
  .put('fruitStall', 28, 34)
  .put('cart', 37, 34)
  .put('well', 41, 34)
  .put('lanternPost', 27, 33);

// The thatched cottage of 诸葛亮, with a brook before it.
land
  .flow('water', 2, [-1, 35], [7, 35], [12, 35], [18, 35])
  .fill('road', [13, 31, 11, 1])
  .put('plankBridgeDown', 13, 36)
  .put('farmhouse', 12, 30)
  .put('hut', 8, 30)
  .put('stoneTable', 16, 30)
  .put('bench', 15, 30)
  .put('blossomWhite', 18, 30)
  .put('bambooGrove', 20, 30)
  .put('haystack', 22, 33)
  .put('stoneLantern', 11, 30)
  .row('fence', 9, 33, 3)
  .row('fence', 15, 33, 3)
  .row('vegetables', 16, 36, 2)
  .put('pineOld', 10, 37)
  .put('lotus', 18, 35)
  .put('willow', 6, 37)
  .keepFree([8, 31, 16, 2])
  .keepFree([9, 37, 13, 2])
  .tall('grain', [20.5, 33], 2.8, 1.4)
  .dense('bambooGrove', ['bambooEdge'], [0, 28, 7, 6], 7);

export const city = finishCity(land, {
  style: styles.middle,
  seed: 21,
  open: ['north', 'south', 'east'],
  guards: {
    north: [
      [23, 11],
      [26, 11],
    ],
    south: [
      [23, 29],
      [26, 29],
    ],
  },
  stands: {
    courier: [27, 18],
    smith: [38, 32],
    apothecary: [34, 32],
    innkeeper: [30, 32],
    general: [41, 16],
    stele: [36, 18],
    captain: [38, 17],
    recruit1: [40, 18],
    recruit2: [43, 18],
    holding1: [22, 36],
    holding2: [26, 14],
    lord: [12, 14],
    guard: [10, 16],
    guest: [14, 17],
    gate: [14, 31],
    door: [13, 31],
    hut: [10, 31],
    table: [17, 31],
    brook: [12, 36],
    drinker: [41, 32],
    salt: [27, 34],
    girl: [31, 35],
  },
});

land.carries('fluff');
land.alive(
  lively('$crane', [8, 35], { faces: 6 }),
  lively('$kite', [18, 36], { priorityType: 2 }),
  lively('$cat', [33, 11], { priorityType: 2, faces: 4 }),
  lively('$junk', [17, 5]),
  lively('$junk', [42, 5], { faces: 4 }),
);
