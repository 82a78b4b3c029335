/** The ground of 建业: a lake full of lights, with a pagoda in its middle and the town all around it. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { terrace, townWalls, wallCloths } from '../../../land/walls';

const land = new Land('tealTown');
townWalls(land, '建业', ['south']);
land
  .patch('water', [25, 21.5], 11.4, 7.2)
  .patch(null, [25, 20], 3.4, 2.6)
  .flow('road', 2, [25, 14], [14, 15], [11, 21], [15, 29], [25, 31], [35, 29], [39, 21], [36, 15], [25, 14])
  .way('road', 2, [25, 31], [25, 39])
  .put('pagoda', 24, 20)
  .put('plankBridgeWide', 24, 24)
  .put('plankBridgeWide', 24, 26)
  .put('plankBridgeWide', 24, 28)
  .put('plankBridgeWide', 24, 30);

// The palace on its rock, above the whole town.
terrace(land, [13, 5, 24, 9], 24);
wallCloths(land, 'clothWu', 12, [16, 20, 29, 33]);
land
  .put('courtHall', 22, 7)
  .put('flagWu', 19, 7)
  .put('flagWu', 30, 7)
  .put('stoneLionLeft', 21, 7)
  .put('stoneLion', 28, 7)
  .put('pineOld', 15, 7)
  .put('pineOld', 33, 7)
  .put('stoneLantern', 17, 7)
  .put('stoneLantern', 32, 7);

// Houses on the shore, with their windows towards the water.
roofs(land, ['residence', 'cottage', 'blossom', 'townhouse'], [3, 18, 8, 2], 1);
roofs(land, ['cottage', 'townhouse', 'willow', 'clothShop'], [3, 28, 8, 2], 4);
roofs(land, ['residence', 'blossom', 'cottage'], [40, 16, 7, 2], 2);
roofs(land, ['cottage', 'willow', 'townhouse'], [40, 28, 7, 2], 5);
land
  // The night market.
  .pave('plaza', [3, 20, 8, 4])
  .put('lanternString', 5, 21)
  .put('fruitStall', 3, 21)
  .put('clothStall', 8, 21)
  .put('grainStall', 3, 24)
  .put('jarStall', 8, 24)
  .put('lanternPost', 7, 24)
  // A garden behind bamboo, with poems cut into its stones.
  .put('pavilion', 42, 21)
  .put('pineOld', 45, 20)
  .put('stoneTable', 42, 23)
  .put('stoneLantern', 41, 21)
  .put('stele', 45, 23)
  .put('bambooEdge', 40, 24)
  .put('bambooGrove', 44, 12)
  .put('bambooGrove', 41, 11)
  .put('bambooEdge', 39, 12)
  .put('blossomWhite', 37, 7)
  .put('tavern', 4, 32)
  .put('inn', 9, 32)
  .put('pharmacy', 34, 32)
  .put('smithy', 38, 32)
  .put('tavern', 43, 32)
  .put('willowOld', 17, 33)
  .put('willow', 31, 33)
  .put('blossom', 20, 33)
  .put('willowOld', 28, 32)
  .put('lanternString', 23, 31);

// The shipyard, and the drill ground behind the houses.
land
  .put('pier', 14, 21)
  .put('pier', 35, 23)
  .put('boat', 32, 24)
  .put('log', 12, 24)
  .put('crates', 37, 24)
  .patch('dirt', [7, 10], 4, 2.4)
  .put('weaponRack', 3, 8)
  .put('warDrum', 6, 8)
  .put('tentWu', 9, 7)
  .put('stele', 11, 9)
  .region(DRILL_REGION, [3, 9, 9, 4]);

/** Lanterns along the shore. By night they show the lake as a ring. */
for (const [x, foot] of [
  [17, 16],
  [13, 19],
  [13, 24],
  [17, 28],
  [21, 30],
  [28, 30],
  [32, 28],
  [36, 25],
  [37, 20],
  [33, 16],
  [29, 16],
  [20, 16],
] as const)
  land.put('lanternPost', x, foot);

/** Lotus lamps on the water. People have written a name on each. */
const afloat = [
  [18, 19],
  [19, 23],
  [16, 22],
  [21, 17],
  [29, 17],
  [32, 20],
  [30, 24],
  [21, 26],
  [28, 27],
  [33, 22],
  [22, 28],
] as const;
for (const [x, y] of afloat) land.put('lotus', x, y);

export const city = finishCity(land, {
  style: styles.east,
  seed: 30,
  open: ['south'],
  stands: {
    courier: [28, 33],
    smith: [40, 33],
    apothecary: [36, 33],
    innkeeper: [12, 33],
    general: [7, 9],
    stele: [11, 9],
    captain: [4, 10],
    recruit1: [6, 12],
    recruit2: [9, 11],
    holding1: [40, 7],
    holding2: [43, 7],
    lord: [24, 8],
    guard: [22, 9],
    guard2: [27, 9],
    official: [31, 9],
    widow: [26, 21],
    sailor: [15, 21],
    builder: [13, 22],
    trader: [36, 22],
    child: [29, 31],
    scholar: [20, 31],
    dancer: [33, 30],
    silk: [17, 30],
  },
});
land.lit(
  skies.festival,
  ...afloat.map(([x, y]) => ({ x: x + 0.5, y: y + 0.6, reach: 1.3, tone: '#ffb0a0', lamp: '#fff0e4' })),
);
land.carries('lanterns');
land.alive(lively('$junk', [18, 21]), lively('$cat', [22, 31], { priorityType: 2, faces: 8 }));
