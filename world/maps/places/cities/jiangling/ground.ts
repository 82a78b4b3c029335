/** The ground of 江陵: a town in a bend of the river, with quays all along it, and ripe rice in its middle. */
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { cityGate, wallCloths } from '../../../land/walls';

const land = new Land('grainTown');
land.flow(
  'water',
  5,
  [9, -3],
  [7, 8],
  [7, 17],
  [11, 26],
  [18, 31],
  [25, 31],
  [32, 31],
  [38, 26],
  [39, 19],
  [42, 9],
  [41, -3],
);

// A wall from bank to bank closes the town in the north, the only side without water.
land.wall('rampart', 'townWall', [10, 2, 30, 3], 2).breach([24, 2, 2, 3]);
cityGate(land, '江陵', 23, 4).put('arrowTower', 11, 5).put('arrowTower', 36, 5);
wallCloths(land, 'clothQun', 4, [20, 29]);

// The quay follows the water. One path goes around the rice, another one through it.
land
  .flow('road', 2, [12, 9], [12, 16], [15, 23], [20, 28], [25, 28], [31, 28], [35, 22], [36, 15], [37, 12])
  .way('road', 2, [25, 0], [25, 10])
  .way('road', 2, [25, 22], [25, 39])
  .way('road', 2, [36, 21], [49, 21])
  .flow('road', 1, [25, 10], [18, 12], [17, 17], [20, 21], [25, 22], [30, 21], [32, 17], [31, 12], [25, 10])
  .way('road', 1, [25, 10], [25, 22])
  .fill('road', [24, 29, 3, 5])
  .fill('water', [24, 30, 3, 3])
  .put('longBridge', 24, 33)
  .row('plankBridge', 37, 21, 3)
  .tall('grain', [25, 16], 6.4, 4.4)
  .put('scarecrow', 21, 13)
  .put('haystack', 27, 20)
  .put('haystack', 23, 21);

// Houses between the rice and the quay, with the shops towards the water.
roofs(land, ['cottage', 'farmhouse', 'residence'], [16, 24, 8, 1], 3);
roofs(land, ['cottage', 'farmhouse'], [13, 20, 4, 5], 5);
roofs(land, ['farmhouse', 'cottage'], [32, 19, 4, 3], 8);
roofs(land, ['cottage', 'residence', 'farmhouse'], [13, 8, 6, 2], 2);
land
  .put('smithy', 16, 26)
  .put('pharmacy', 20, 26)
  .put('inn', 27, 26)
  .put('cottage', 29, 24)
  .put('tavern', 19, 8)
  .put('tavern', 42, 19)
  .put('lanternPost', 23, 26)
  .put('lanternPost', 26, 26)
  .put('signpost', 23, 24)
  .put('jars', 18, 8);

// Barges with their goods.
land
  .put('pier', 8, 13)
  .put('pier', 8, 18)
  .put('pier', 18, 30)
  .put('pier', 30, 30)
  .put('ropeCoil', 30, 29)
  .put('boat', 6, 12)
  .put('boat', 20, 31)
  .put('boat', 28, 32)
  .put('raft', 15, 30)
  .put('boat', 40, 14)
  .put('crates', 10, 10)
  .put('sacks', 10, 15)
  .put('barrel', 11, 20)
  .put('lanternPost', 10, 13)
  .put('lanternPost', 10, 18)
  .put('lanternPost', 32, 26)
  .put('fishRack', 13, 25);

// The garrison below the wall, with a view over the river.
land
  .patch('dirt', [32, 9], 4.4, 2.4)
  .put('barracks', 28, 7)
  .put('weaponRack', 33, 7)
  .put('warDrum', 35, 7)
  .put('catapult', 37, 9)
  .put('stele', 27, 9)
  .region(DRILL_REGION, [28, 8, 9, 4]);

// Fields on the other bank.
land
  .fill('paddy', [1, 21, 4, 3])
  .fill('paddy', [2, 26, 5, 3])
  .row('riceYoung', 1, 21, 4)
  .row('riceYoung', 1, 23, 4)
  .row('riceYoung', 2, 26, 5)
  .row('riceYoung', 2, 28, 5)
  .put('hut', 8, 33)
  .put('scarecrow', 6, 31)
  .tall('grain', [14, 36], 4, 1.4)
  .put('willowOld', 20, 35)
  .put('willow', 32, 36)
  .row('vegetables', 36, 33, 2)
  .row('vegetables', 36, 34, 2)
  .put('farmhouse', 42, 33)
  .put('haystack', 45, 33)
  .put('willow', 43, 25)
  .put('blossom', 44, 12)
  .tall('reeds', [3, 12], 1.6, 3.4)
  .tall('reeds', [36, 31], 2.4, 1.2);

export const city = finishCity(land, {
  style: styles.middle,
  seed: 22,
  open: ['north', 'south', 'east'],
  guards: {
    south: [
      [23, 34],
      [27, 34],
    ],
  },
  stands: {
    courier: [27, 27],
    smith: [18, 27],
    apothecary: [22, 27],
    innkeeper: [30, 27],
    general: [32, 8],
    stele: [27, 9],
    captain: [30, 8],
    recruit1: [31, 10],
    recruit2: [34, 10],
    holding1: [29, 36],
    holding2: [27, 7],
    fisher: [19, 30],
    fisherGirl: [15, 25],
    pirates: [12, 12],
    barges: [12, 18],
    steps: [20, 28],
    pier: [31, 29],
    master: [12, 15],
    soldier: [27, 12],
    child: [13, 21],
    talker: [23, 23],
    shade: [19, 21],
    singer: [35, 24],
  },
});
land.carries('dragonflies');
land.alive(
  lively('$waterWheel', [37, 27]),
  lively('$junk', [7, 22]),
  lively('$ducks', [10, 28]),
  lively('$cat', [21, 24], { priorityType: 2 }),
);
