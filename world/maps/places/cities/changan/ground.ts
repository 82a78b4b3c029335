/**
 * The ground of 长安: a wall with steps like the Great Bear, clay houses, the tyrant's
 * palace, and between them the long market at the end of the road from the west.
 */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { cityGate, wallCloths } from '../../../land/walls';

const land = new Land('desert');
// Each part of the wall begins where the one before it ends, further to the north.
for (const [left, top, width, down] of [
  [2, 15, 15, 19],
  [16, 8, 16, 7],
  [31, 2, 17, 6],
] as const)
  land
    .wall('rampart', 'townWall', [left, top + 3, 1, down - 3], 0)
    .wall('rampart', 'townWall', [left, top, width, 3], 2);
land
  .wall('rampart', 'townWall', [47, 5, 1, 30], 0)
  .wall('rampart', 'townWall', [2, 34, 46, 3], 2)
  .breach([24, 34, 2, 3]);
cityGate(land, '长安', 23, 36);
wallCloths(land, 'clothQun', 36);
wallCloths(land, 'clothQun', 17, [5, 9, 13]);
wallCloths(land, 'clothQun', 10, [19, 24, 29]);
wallCloths(land, 'clothQun', 4, [34, 39, 44]);

// The last four bronze men. The tyrant has had all others melted.
land
  .pave('plaza', [33, 9, 13, 6])
  .wall('jadeRoof', 'palaceWall', [33, 5, 13, 4], 2)
  .put('courtHall', 36, 10)
  .put('palaceTower', 33, 10)
  .put('palaceTower', 44, 10)
  .put('dewStatue', 33, 14)
  .put('dewStatue', 44, 14)
  .put('chest', 43, 11)
  .put('sacks', 35, 11)
  .region(DRILL_REGION, [34, 11, 11, 4]);

// The great bazaar.
land
  .flow('wasteland', 3, [2, 30], [10, 28], [18, 24], [26, 21], [33, 17], [40, 15])
  .way('wasteland', 2, [25, 22], [25, 39])
  .way('wasteland', 1, [27, 32], [46, 32]);
for (const [stall, x, foot] of [
  ['clothStall', 5, 26],
  ['grainStall', 9, 25],
  ['jarStall', 12, 24],
  ['fruitStall', 15, 22],
  ['clothStall', 19, 21],
  ['jarStall', 22, 19],
  ['grainStall', 26, 17],
  ['fruitStall', 10, 31],
  ['clothStall', 13, 29],
  ['grainStall', 16, 28],
  ['fruitStall', 20, 26],
  ['jarStall', 28, 23],
  ['clothStall', 32, 21],
  ['fruitStall', 35, 19],
] as const)
  land.put(stall, x, foot);

// Clay houses crowd around the wells, and the tiled ones of merchants stand between them.
// Mulberries give shade, and grass grows below them.
land
  .patch('meadow', [21.6, 15], 3.6, 1.9)
  .patch('meadow', [4.4, 23], 3, 1.6)
  .patch('meadow', [36.6, 27.4], 3, 1.7)
  .patch('meadow', [6.6, 31.6], 3, 1.6)
  .put('bench', 22, 16)
  .pave('plaza', [20, 21, 7, 5])
  .patch('pond', [40, 25.4], 3, 1.5)
  .put('willowOld', 36, 25)
  .put('willow', 43, 27)
  .put('lilyPads', 39, 25)
  .put('reeds', 42, 24)
  .put('boat', 40, 26)
  .put('trough', 5, 21)
  .put('haystack', 8, 20)
  .put('haystack', 3, 20)
  .put('washing', 29, 16)
  .put('fence', 11, 21)
  .put('trough', 12, 21)
  .put('jars', 25, 12)
  .put('baskets', 21, 13)
  .put('washing', 30, 28)
  .put('cart', 30, 25)
  .put('vegetables', 36, 23);
for (const [home, x, foot] of [
  ['stable', 4, 20],
  ['mulberry', 3, 24],
  ['farmhouse', 7, 22],
  ['townhouse', 17, 13],
  ['farmhouse', 22, 12],
  ['hut', 28, 13],
  ['cottage', 25, 15],
  ['farmhouse', 18, 16],
  ['mulberry', 21, 15],
  ['stable', 10, 20],
  ['hut', 14, 19],
  ['farmhouse', 33, 23],
  ['residence', 38, 22],
  ['hut', 44, 23],
  ['townhouse', 32, 27],
  ['mulberry', 36, 28],
  ['farmhouse', 38, 29],
  ['stable', 43, 29],
  ['cottage', 3, 33],
  ['mulberry', 6, 32],
  ['stable', 8, 33],
] as const)
  land.put(home, x, foot);
land
  .put('inn', 14, 32)
  .put('smithy', 31, 31)
  .put('pharmacy', 35, 31)
  .put('tavern', 40, 31)
  .put('mulberry', 27, 28)
  .put('well', 22, 22)
  .put('cart', 27, 24)
  .put('fruitStall', 28, 33)
  .put('clothStall', 20, 30)
  .put('jarStall', 20, 33);

// Sand outside the walls, with remains of older ones.
land
  .put('stele', 9, 7)
  // Goods of the caravan, not sold yet.
  .put('sacks', 8, 26)
  .put('jars', 12, 25)
  .put('baskets', 15, 23)
  .put('crates', 18, 22)
  .put('sacks', 19, 22)
  .put('lanternString', 20, 24)
  .put('lanternString', 10, 28)
  .put('barrel', 23, 27)
  .put('crates', 32, 23)
  .put('stele', 46, 15)
  .put('rubble', 7, 12)
  .put('grave', 20, 5)
  .put('rubble', 24, 4)
  .patch('sand', [8, 8], 5, 2.4)
  // Camels drink here before they are let in.
  .patch('pond', [8, 8.6], 3.2, 1.6)
  .fill(null, [10, 10, 2, 1])
  .put('willowOld', 5, 8)
  .put('reeds', 10, 8)
  .put('reedsThin', 6, 10)
  .put('willow', 11, 10)
  .patch('sand', [24, 5], 4, 1.4);

land.grow(['mulberry', 'autumnTree', 'bush', 'bareTree'], [3, 11, 44, 23], 0.2, 12);

export const city = finishCity(land, {
  style: styles.frontier,
  seed: 31,
  open: ['south'],
  stands: {
    courier: [27, 29],
    smith: [33, 32],
    apothecary: [37, 32],
    innkeeper: [17, 33],
    general: [39, 11],
    stele: [46, 15],
    captain: [36, 13],
    recruit1: [38, 14],
    recruit2: [41, 14],
    holding1: [45, 33],
    holding2: [43, 17],
    official: [43, 13],
    guard: [35, 15],
    maid: [38, 17],
    adviser: [42, 12],
    wine: [13, 25],
    dancer: [19, 23],
    monk: [27, 19],
    child: [24, 21],
    planner: [31, 23],
    clerk: [9, 29],
    melons: [19, 28],
  },
});
land.lit(skies.sand);
land.carries('dust');

/** Camels of a caravan from the west. */
export const scenery = [
  lively('$camel', [5, 29], { faces: 6 }),
  lively('$camel', [16, 25], { faces: 6 }),
  lively('$camel', [8, 11], { faces: 4 }),
  lively('$camel', [13, 7], { faces: 4 }),
];
land.alive(lively('$camel', [12, 27], { faces: 6 }), lively('$camel', [29, 20], { faces: 4 }));
