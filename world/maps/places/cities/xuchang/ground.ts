/**
 * The ground of 许昌: one straight way from the southern gate to the emperor, dark
 * roofs beside it, and a garden of white plums where two men once spoke of heroes.
 */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity, roofs } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { townWalls } from '../../../land/walls';

const land = new Land('inkTown');
townWalls(land, '许昌', ['south']);
// The straight way from the gate to the emperor's hall.
land
  .pave('plaza', [22, 19, 6, 15])
  .way('road', 2, [25, 33], [25, 39])
  .way('road', 2, [4, 21], [46, 21])
  .put('memorialArch', 23, 20)
  .put('tripod', 24, 24)
  .put('mulberry', 28, 22)
  .row('stoneLionLeft', 22, 22, 2, 5)
  .row('stoneLantern', 22, 25, 2, 5)
  .row('stoneLantern', 22, 28, 2, 5)
  .row('stoneLantern', 22, 31, 2, 5);

// The emperor's hall, between two galleries.
land
  .pave('plaza', [15, 11, 20, 8])
  .pave('carpet', [24, 12, 2, 7])
  .wall('jadeRoof', 'palaceWall', [18, 5, 14, 3])
  .wall('jadeRoof', 'palaceWall', [13, 8, 2, 9])
  .wall('jadeRoof', 'palaceWall', [35, 8, 2, 9])
  .wall('jadeRoof', 'palaceWall', [15, 8, 20, 4], 2)
  .put('courtHall', 22, 12)
  .put('palaceTower', 13, 19)
  .put('palaceTower', 35, 19)
  .put('stoneLionLeft', 22, 14)
  .put('stoneLion', 27, 14)
  .row('flagWei', 17, 14, 2, 15)
  .row('flagWei', 17, 17, 2, 15)
  .row('tripod', 19, 17, 2, 10)
  .row('flowerTub', 15, 13, 2, 19)
  .row('flowerTub', 15, 16, 2, 19)
  .row('pineOld', 15, 18, 2, 18)
  .row('stoneLantern', 22, 18, 2, 5);

// In the west live people who work for the court, in the east its officials.
roofs(land, ['cottage', 'residence', 'townhouse'], [3, 12, 10, 4], 3);
land
  .put('tavern', 3, 17)
  .put('teahouse', 7, 17)
  .put('well', 11, 17)
  .put('flowerTub', 12, 17)
  .fill('road', [3, 18, 10, 1])
  .way('road', 1, [8, 18], [8, 20])
  .put('residence', 37, 7)
  .put('residence', 42, 7)
  .put('academy', 38, 11)
  .put('blossomWhite', 44, 10)
  .fill('water', [39, 14, 7, 3])
  .put('lotus', 41, 15)
  .put('lilyPads', 43, 16)
  .put('willow', 37, 14)
  .put('stoneTable', 41, 13)
  .put('cottage', 38, 19)
  .put('flowerTub', 41, 19)
  .put('cottage', 42, 19)
  .put('blossomWhite', 45, 19);

// The plum garden with its pavilion.
land
  .fill('gravel', [4, 27, 20, 2])
  .put('pavilion', 12, 26)
  .put('stoneTable', 12, 30)
  .put('bench', 11, 30)
  .put('bench', 14, 30)
  .put('jar', 15, 30)
  .put('censer', 16, 26)
  .put('stoneLantern', 10, 26);
for (const [x, foot] of [
  [4, 25],
  [7, 24],
  [6, 26],
  [17, 25],
  [20, 24],
  [19, 26],
  [5, 31],
  [7, 33],
  [4, 33],
  [17, 31],
  [20, 32],
  [18, 33],
  [10, 33],
] as const)
  land.put('blossomWhite', x, foot);
land.thicket(['petals', 'flowersWhite'], [4, 24, 18, 10], 0.16, 3);

// The drill ground, in view of the shops.
land
  .fill('dirt', [31, 27, 15, 2])
  .patch('dirt', [38, 27], 8, 1.8)
  .put('commandTent', 36, 26)
  .put('flagWei', 35, 26)
  .put('flagWei', 39, 26)
  .put('tentWei', 42, 25)
  .put('tentWei', 44, 26)
  .put('warDrum', 33, 26)
  .put('stele', 46, 28)
  .region(DRILL_REGION, [31, 26, 15, 4])
  .fill('road', [28, 32, 18, 2])
  .put('inn', 28, 31)
  .put('pharmacy', 33, 31)
  .put('jars', 37, 31)
  .put('smithy', 38, 31)
  .put('granary', 42, 31);

export const city = finishCity(land, {
  style: { ...styles.north, trees: ['blossomWhite', 'pine', 'leafTreeTall', 'fir'] },
  seed: 28,
  open: ['south'],
  stands: {
    courier: [28, 23],
    smith: [40, 32],
    apothecary: [35, 32],
    innkeeper: [31, 32],
    general: [37, 27],
    stele: [46, 28],
    captain: [42, 27],
    recruit1: [34, 28],
    recruit2: [44, 28],
    holding1: [32, 23],
    holding2: [37, 23],
    host: [13, 31],
    guest: [10, 31],
    guard: [15, 27],
    child: [7, 27],
    emperor: [24, 13],
    official: [31, 15],
    tiger: [21, 14],
    healer: [21, 16],
    poet: [6, 18],
    farmer: [10, 18],
  },
});

/** Guards along the way, who stand still and block it. */
const stands = { stepAnime: false, through: false } as const;
land.lit(skies.evening);
land.carries('plums');
land.alive(
  lively('$smoke', [24, 23], { priorityType: 2 }),
  lively('$cat', [9, 7], { priorityType: 2, faces: 8 }),
  ...[13, 15, 17].flatMap((y) => [
    lively('$guardWei', [23, y], { ...stands, faces: 6 }),
    lively('$guardWei', [26, y], { ...stands, faces: 4 }),
  ]),
);
