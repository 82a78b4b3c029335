/**
 * The ground of 洛阳: one avenue from gate to gate, with the burnt old palace on one side and the new town on the other.
 */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { townWalls } from '../../../land/walls';

const land = new Land('goldTown');
townWalls(land, '洛阳', ['south', 'east', 'north']);

// The avenue, wide enough for an emperor.
land
  .pave('plaza', [21, 5, 8, 29])
  .way('road', 2, [25, 0], [25, 4])
  .way('road', 2, [25, 34], [25, 39])
  .way('road', 2, [29, 21], [49, 21])
  .put('memorialArch', 23, 29)
  .put('memorialArch', 23, 19)
  .put('memorialArch', 23, 10);
for (const foot of [8, 15, 24, 32]) land.put('stoneLantern', 21, foot).put('stoneLantern', 28, foot);
for (const foot of [12, 21, 27]) land.put('tripod', 21, foot).put('tripod', 27, foot);

// The old palace. Some of its walls still stand, but no roof.
land
  .patch('ash', [11, 11], 9, 6.4)
  .patch('ash', [11, 24], 9.4, 9)
  .patch('ash', [17, 17], 4, 3)
  // Traces of its streets.
  .flow('wasteland', 1, [20, 18], [12, 18], [4, 19])
  .flow('wasteland', 1, [11, 10], [12, 18], [11, 26], [13, 30], [20, 30])
  .wall('jadeRoof', 'palaceWall', [4, 6, 5, 4], 2)
  .wall('jadeRoof', 'palaceWall', [14, 7, 4, 3], 2)
  .put('burntHouse', 13, 13)
  // A gate without a wall, and a bell that nobody strikes any more.
  .put('memorialArch', 4, 25)
  .put('tripod', 16, 15)
  .put('stoneLion', 8, 25)
  .put('arrows', 10, 15)
  .put('stump', 5, 19)
  .put('burntHouse', 4, 13)
  .put('burntHouse', 7, 16)
  .put('burntHouse', 13, 28)
  .put('burntHouse', 4, 28)
  .put('rubble', 8, 12)
  .put('rubble', 14, 16)
  .put('rubble', 8, 21)
  .put('rubble', 17, 27)
  .put('bareTree', 18, 12)
  .put('bareTree', 8, 32)
  .put('log', 9, 27)
  .put('well', 12, 31)
  .put('campfire', 9, 28)
  .put('grave', 4, 31)
  .put('grave', 7, 32)
  .put('rock', 6, 32)
  .put('grave', 4, 33)
  .put('burntHouse', 17, 32);
// The floor of the throne hall, between black columns. Its bronze statue was too heavy for robbers.
land
  .pave('plaza', [14, 19, 6, 6])
  .row('burntColumns', 14, 19, 3)
  .put('dewStatue', 16, 23)
  .put('burntColumns', 14, 24)
  .put('burntColumns', 18, 24)
  .put('burntColumns', 18, 16)
  .put('burntColumns', 18, 9)
  .put('burntColumns', 8, 24)
  .put('fallenBanner', 14, 22)
  .put('rubble', 18, 22);
// Grass between the ruins.
land.weeds(['tallGrass', 'tallGrassFew', 'flowersWhiteFew', 'flowersMixedFew'], [4, 6, 17, 27], 0.2, 32);

// Peonies that have grown again by themselves.
for (const [x, y] of [
  [7, 18],
  [11, 13],
  [12, 13],
  [9, 26],
  [16, 12],
  [6, 23],
  [14, 31],
  [10, 17],
] as const)
  land.put('flowersRed', x, y);

// The new palace, and the new town below it.
land
  .pave('plaza', [29, 12, 17, 6])
  .wall('jadeRoof', 'palaceWall', [31, 5, 14, 5], 2)
  .put('courtHall', 35, 11)
  .put('palaceTower', 29, 12)
  .put('palaceTower', 45, 12)
  .put('stoneLionLeft', 33, 13)
  .put('stoneLion', 42, 13)
  .row('flowerTub', 31, 17, 3, 2)
  .row('flowerTub', 39, 17, 3, 2);
roofs(land, ['residence', 'cottage', 'blossom', 'townhouse'], [30, 26, 16, 1], 1);
land
  .put('inn', 30, 28)
  .put('pharmacy', 35, 28)
  .put('smithy', 39, 28)
  .put('tavern', 43, 28)
  .way('road', 1, [29, 29], [46, 29])
  .patch('dirt', [38, 32], 6, 1.6)
  .put('weaponRack', 44, 33)
  .put('stele', 31, 32)
  .region(DRILL_REGION, [32, 31, 12, 3]);

export const city = finishCity(land, {
  style: { ...styles.north, trees: ['mulberry', 'blossom', 'leafTreeTall', 'pine'] },
  seed: 32,
  open: ['south', 'east', 'north'],
  stands: {
    courier: [30, 29],
    smith: [41, 29],
    apothecary: [37, 29],
    innkeeper: [33, 29],
    general: [37, 31],
    stele: [31, 32],
    captain: [41, 32],
    recruit1: [35, 33],
    recruit2: [39, 33],
    holding1: [31, 19],
    holding2: [34, 19],
    lord: [37, 12],
    official: [43, 15],
    guard: [34, 14],
    guest: [38, 16],
    elder: [8, 28],
    mourner: [6, 33],
    child: [13, 25],
    well: [12, 32],
    surveyor: [30, 23],
    scholar: [36, 22],
    paper: [41, 22],
  },
});
land.lit(skies.gold);
land.carries('butterflies');
land.alive(lively('$smoke', [6, 13]), lively('$smoke', [14, 27], { faces: 8 }));
