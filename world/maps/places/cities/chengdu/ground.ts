/** The ground of 成都: a slow stream winds through a sea of bamboo, and weavers wash their cloth in it. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { cityGate, wallCloths } from '../../../land/walls';

const land = new Land('jadeTown');
// The only wall stands in the south, towards the road.
land.wall('rampart', 'townWall', [0, 34, 50, 3], 2).breach([24, 34, 2, 3]);
cityGate(land, '成都', 23, 36);
wallCloths(land, 'clothShu', 36);

land
  .flow('road', 2, [25, 39], [25, 27], [25, 22], [28, 18], [25, 14], [24, 12], [24, 8])
  .flow('road', 1, [27, 19], [34, 19], [42, 20])
  .flow('road', 1, [24, 30], [17, 31], [11, 30])
  .flow('road', 1, [26, 30], [33, 31], [37, 30])
  .flow('water', 3, [38, -3], [37, 5], [29, 10], [15, 10], [9, 16], [14, 24], [25, 25], [35, 25], [40, 31], [40, 42])
  .put('plankBridgeWide', 24, 26)
  .put('plankBridgeWide', 23, 11)
  .put('plankBridgeWide', 23, 12);

// The weavers' quarter.
roofs(land, ['clothShop', 'cottage', 'clothShop'], [30, 16, 13, 2], 2);
roofs(land, ['cottage', 'residence'], [31, 23, 9, 1], 4);
land
  .put('inn', 13, 30)
  .put('tavern', 9, 30)
  .put('pharmacy', 31, 30)
  .put('smithy', 35, 31)
  .put('mulberry', 29, 14)
  // The teahouse, whose guests are never in a hurry.
  .put('teahouse', 38, 10)
  .put('stoneTable', 37, 11)
  .put('stoneTable', 41, 11)
  .put('bench', 39, 11)
  .put('mulberry', 41, 23)
  .put('baskets', 30, 17)
  .put('bambooEdge', 18, 33)
  .put('bambooEdge', 32, 33)
  .put('lanternPost', 23, 28)
  .put('crates', 29, 27)
  .put('willow', 31, 27)
  .put('willowOld', 21, 23)
  .put('lilyPads', 17, 25)
  .put('lotus', 32, 25)
  .put('boat', 36, 26)
  .put('reeds', 9, 19);

// The hall of 刘备, who once wove sandals.
land
  .pave('plaza', [16, 7, 12, 2])
  .put('courtHall', 18, 6)
  .put('stoneLionLeft', 17, 7)
  .put('stoneLion', 25, 7)
  .put('flagShu', 16, 6)
  .put('flagShu', 25, 6)
  .put('pavilion', 29, 6)
  .put('blossom', 13, 6);

/** The maze of eight gates: rings of stones around the strategist. */
const GATES = [
  '..#.###.#..',
  '.#.......#.',
  '...#.#.#..#',
  '..#.....#..',
  '#.........#',
  '..#.....#..',
  '#..#.#.#..#',
  '.#.......#.',
  '..#.###.#..',
];
const MAZE = { left: 12, top: 13 };
land
  .patch('gravel', [MAZE.left + 5, MAZE.top + 4], 6, 5)
  .put('plazaRing', MAZE.left + 4, MAZE.top + 5)
  // The stone with the names of heroes takes a place in the outer ring.
  .put('stele', MAZE.left, MAZE.top + 2)
  .region(DRILL_REGION, [MAZE.left, MAZE.top, 11, 9]);
GATES.forEach((row, down) => {
  [...row].forEach((sign, right) => {
    if (sign === '#') land.put('cairn', MAZE.left + right, MAZE.top + down);
  });
});

// Bamboo around the town, with an edge like waves.
const bamboo = ['bambooEdge', 'bamboo', 'bambooThick'] as const;
for (const [left, top, width, height] of [
  [0, 0, 8, 9],
  [0, 9, 6, 6],
  [0, 15, 7, 8],
  [0, 23, 10, 5],
  [0, 28, 7, 6],
  [8, 0, 26, 3],
  [39, 0, 11, 7],
  [45, 7, 5, 6],
  [43, 13, 7, 6],
  [46, 19, 4, 6],
  [44, 25, 6, 9],
] as const)
  land.dense('bambooGrove', bamboo, [left, top, width, height], left + top);

export const city = finishCity(land, {
  style: { ...styles.west, trees: ['blossom', 'pineOld', 'bambooEdge'] },
  seed: 29,
  open: ['south'],
  stands: {
    courier: [28, 27],
    smith: [37, 32],
    apothecary: [33, 31],
    innkeeper: [16, 31],
    general: [17, 17],
    stele: [12, 15],
    captain: [23, 15],
    recruit1: [13, 16],
    recruit2: [21, 18],
    holding1: [36, 20],
    holding2: [12, 8],
    lord: [20, 7],
    official: [23, 8],
    guard: [18, 8],
    heir: [27, 7],
    rider: [22, 27],
    cook: [12, 31],
    weaver: [33, 17],
    buyer: [38, 17],
    washer: [29, 23],
    child: [28, 20],
    envoy: [27, 15],
  },
});
land.lit(skies.mist);
land.carries('butterflies');
land.alive(
  lively('$brocade', [34, 19]),
  lively('$brocade', [39, 20]),
  lively('$brocade', [21, 33], { faces: 4 }),
  lively('$brocade', [29, 33]),
  lively('$panda', [12, 5]),
  lively('$panda', [42, 12], { faces: 4 }),
);
