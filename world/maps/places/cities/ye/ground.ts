/**
 * The ground of 邺城: three terraces in the snow with bridges between
 * them, and below the frozen river a town around its fire.
 */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { terrace, townWalls, wallCloths } from '../../../land/walls';

const land = new Land('snowland');
townWalls(land, '邺城', ['south']);
terrace(land, [5, 5, 11, 12]);
terrace(land, [18, 5, 14, 12], 24);
terrace(land, [34, 5, 11, 12]);
wallCloths(land, 'clothQun', 15, [8, 12, 20, 22, 27, 29, 37, 41]);

// Buildings on the terraces.
land
  .row('plankBridge', 14, 11, 3)
  .row('plankBridge', 30, 11, 3)
  .put('pagoda', 9, 9)
  .put('pagoda', 38, 9)
  .put('courtHall', 22, 8)
  .put('flagQun', 20, 8)
  .put('flagQun', 29, 8)
  .put('tripod', 20, 11)
  .put('tripod', 28, 11)
  .put('stoneLantern', 13, 8)
  .put('stoneLantern', 6, 8)
  .put('stoneLantern', 35, 8)
  .put('stoneLantern', 42, 8)
  .put('censer', 8, 11)
  .put('stoneTable', 37, 12);

// The frozen river below the stairs.
land
  .flow('ice', 4, [3, 20], [14, 19], [26, 20], [36, 19], [46, 21])
  .patch('ice', [12, 20], 6, 2.4)
  .way('road', 2, [25, 17], [25, 18])
  .put('boat', 37, 20)
  .put('plankBridgeWide', 24, 21)
  .put('pineOld', 16, 17)
  .put('pine', 32, 17)
  .put('fir', 3, 17)
  .put('firDark', 45, 18)
  .put('bareTree', 28, 23);

// The town, built around a great fire.
land
  .way('road', 2, [25, 22], [25, 39])
  .flow('road', 2, [4, 30], [13, 29], [25, 27], [36, 29], [45, 30])
  .patch('dirt', [25, 26], 4.4, 3)
  .put('campfire', 24, 26)
  .put('bench', 22, 27)
  .put('bench', 27, 26)
  .put('bareTree', 28, 27)
  .put('log', 24, 28);
roofs(land, ['residence', 'cottage', 'fir'], [4, 25, 17, 1], 1);
roofs(land, ['cottage', 'residence', 'firDark'], [30, 25, 16, 2], 2);
roofs(land, ['residence', 'cottage', 'pine'], [4, 33, 11, 1], 3);
land
  .put('inn', 16, 27)
  .put('pharmacy', 11, 27)
  .put('tavern', 6, 27)
  .put('smithy', 30, 27)
  .put('granary', 35, 27)
  .put('cottage', 40, 27)
  .put('lanternPost', 21, 25)
  .put('lanternPost', 28, 25)
  .put('lanternPost', 23, 30);

// The drill ground.
land
  .patch('dirt', [38, 32], 6, 1.8)
  .put('tentQun', 44, 33)
  .put('fireBasket', 32, 32)
  .put('weaponRack', 30, 33)
  .put('stele', 42, 31)
  .region(DRILL_REGION, [32, 30, 12, 4]);

export const city = finishCity(land, {
  style: { ...styles.north, trees: ['pine', 'fir', 'firDark', 'bareTree'] },
  seed: 27,
  open: ['south'],
  stands: {
    courier: [28, 28],
    smith: [32, 28],
    apothecary: [13, 28],
    innkeeper: [19, 28],
    general: [36, 31],
    stele: [42, 31],
    captain: [40, 31],
    recruit1: [35, 33],
    recruit2: [39, 33],
    holding1: [18, 32],
    holding2: [21, 32],
    official: [27, 10],
    rival: [22, 10],
    guard: [22, 12],
    lady: [36, 10],
    poet: [11, 11],
    child: [12, 20],
    chest: [42, 12],
    furrier: [36, 28],
    grandmother: [24, 25],
    sweets: [21, 28],
  },
});
land.lit(skies.snowfall);
land.carries('snow');
land.alive(lively('$bronzeBird', [39, 5], { priorityType: 2 }), lively('$smoke', [24, 24], { priorityType: 2 }));
