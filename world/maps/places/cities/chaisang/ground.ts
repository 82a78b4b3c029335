/** The ground of 柴桑: red roofs on the shore, the fleet before it, and the council hall on a cape in the river. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { ship } from '../../../land/ship';
import { styles } from '../../../land/styles';
import { townWalls } from '../../../land/walls';

const land = new Land('redTown');
// There is no wall towards the river: the fleet guards that side.
townWalls(land, '柴桑', ['south'], { top: 20 });
land
  .breach([0, 0, 50, 23])
  .wall('rampart', 'townWall', [47, 18, 1, 5], 0)
  .put('arrowTower', 46, 19)
  .put('arrowTower', 1, 25)
  .fill('water', [0, 0, 50, 15])
  .patch('water', [12, 14], 9, 2.4)
  .patch(null, [35, 10], 6, 6)
  .patch(null, [28, 15], 8, 1.6)
  .patch(null, [45, 15], 5, 1.4)
  .patch('sand', [28, 15.4], 7, 1.6)
  .patch('sand', [43, 15.4], 5, 1.6)
  .patch('sand', [8, 16.6], 4, 1.2)
  .patch('sand', [28, 20.5], 3, 2);

// The quay runs into the western road, the street from the gate to the quay.
land
  .flow('road', 2, [0, 21], [6, 20], [13, 18], [25, 17], [34, 17], [46, 19])
  .way('road', 2, [25, 17], [25, 39])
  .flow('road', 2, [4, 29], [14, 28], [25, 28], [36, 28], [45, 30])
  .way('road', 2, [35, 14], [35, 17]);

// The council hall, with water on three sides.
land
  .pave('plaza', [31, 9, 9, 5])
  .put('courtHall', 32, 8)
  .put('pavilion', 38, 7)
  .put('stoneLionLeft', 31, 10)
  .put('stoneLion', 39, 11)
  .put('flagWu', 31, 13)
  .put('willow', 27, 29)
  .put('flagWu', 39, 13)
  .put('willowOld', 30, 8)
  .put('willow', 41, 11)
  .put('blossom', 29, 12);

// Fishermen draw their boats ashore on both sides of the council hall, and spread their nets beside them.
land
  .put('boat', 30, 15)
  .put('fishNet', 31, 14)
  .put('fishNet', 25, 14)
  .put('boat', 42, 15)
  .put('fishNet', 44, 16)
  .put('fishRack', 40, 15)
  .put('boat', 9, 16)
  .put('fishNet', 6, 17);

// The fleet at its piers.
ship(land, 1, 6, 4);
ship(land, 8, 11, 6);
land
  .put('shipMastWu', 5, 5)
  .put('shipMastWu', 12, 10)
  .put('shipTower', 16, 9)
  .put('warDrum', 11, 9)
  .put('pier', 20, 10)
  .put('pier', 20, 12)
  .put('pier', 20, 14)
  .put('pier', 20, 16)
  .put('pier', 27, 13)
  .put('boat', 22, 12)
  .put('boat', 29, 13)
  .put('boat', 5, 14)
  .put('ropeCoil', 27, 13)
  .put('stele', 22, 16)
  .put('crates', 19, 17)
  .put('sacks', 19, 16)
  .put('willow', 3, 17)
  .put('lanternPost', 23, 16)
  .put('lanternPost', 14, 16)
  .put('lanternPost', 32, 16)
  .put('lotus', 43, 13)
  .region(DRILL_REGION, [9, 8, 11, 3]);

roofs(land, ['residence', 'willow', 'cottage', 'blossom', 'townhouse'], [4, 24, 18, 2], 9);
roofs(land, ['residence', 'cottage', 'willow'], [28, 23, 8, 2], 2);
roofs(land, ['cottage', 'townhouse', 'blossom'], [40, 24, 6, 2], 3);
roofs(land, ['residence', 'cottage', 'blossom'], [4, 33, 17, 1], 6);
// The next ship of the fleet is built here on the sand, and half the town smells of tar.
land.patch('sand', [38, 32], 8, 3);
ship(land, 34, 33, 3);
land
  .put('log', 31, 31)
  .put('log', 43, 31)
  .put('cauldron', 43, 33)
  .put('ropeCoil', 33, 33)
  .put('sacks', 45, 32)
  // The square around the well.
  .pave('plaza', [36, 20, 4, 5])
  .put('well', 38, 21)
  .put('fruitStall', 36, 23)
  .put('bench', 39, 21)
  // Whoever mends nets and boats has his yard behind the beach.
  .put('boat', 28, 19)
  .put('fishNet', 26, 20)
  .put('ropeCoil', 27, 21)
  .put('fishRack', 26, 22)
  .put('boat', 28, 32)
  // What the boats bring is sold here, as long as it still moves.
  .pave('plaza', [18, 18, 6, 4])
  .put('jarStall', 18, 19)
  .put('fruitStall', 21, 19)
  .put('fishRack', 22, 21)
  .put('baskets', 20, 20)
  .put('barrel', 18, 20)
  // Tea grows by the gate.
  .patch('dirt', [21.5, 30.5], 2.6, 1.4)
  .row('bushRound', 20, 30, 4)
  .row('bush', 20, 31, 4)
  .put('washing', 5, 31)
  .put('vegetables', 9, 31)
  .put('vegetables', 12, 31)
  .put('inn', 17, 26)
  .put('pharmacy', 12, 26)
  .put('tavern', 7, 26)
  .put('smithy', 27, 26)
  .put('tavern', 32, 26)
  .put('granary', 37, 26)
  .put('cottage', 42, 26);

export const city = finishCity(land, {
  style: { ...styles.east, trees: ['blossom', 'willow', 'willowOld', 'bambooEdge'] },
  seed: 25,
  open: ['south', 'west'],
  stands: {
    courier: [27, 30],
    smith: [29, 27],
    apothecary: [14, 27],
    innkeeper: [20, 27],
    general: [39, 8],
    stele: [22, 16],
    captain: [17, 10],
    recruit1: [10, 9],
    recruit2: [15, 10],
    holding1: [33, 32],
    holding2: [30, 32],
    lord: [34, 9],
    guest: [36, 11],
    left: [32, 11],
    right: [38, 10],
    official: [37, 12],
    lady: [10, 19],
    boatman: [18, 17],
    fisher: [28, 13],
    picker: [12, 27],
    child: [24, 16],
  },
});
land.lit(skies.sunrise);
land.carries('gulls');
land.alive(
  lively('$junk', [45, 6], { faces: 4 }),
  lively('$junk', [25, 5]),
  lively('$cat', [30, 25], { priorityType: 2 }),
);
