/** 许昌 as it lies: one straight way from the southern gate to the emperor, dark roofs beside it, and a garden of white plums where two men once spoke of heroes. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { quarters } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { townWalls } from '../../../land/walls';
import { drill } from '../../../land/wards';

/** Where plums are green and the wine is warm. */
const plums = (ward: Ward) => {
  ward
    .lane('gravel')
    .put('pavilion', 8, ROWS.upper)
    .put('stoneTable', 8, 8)
    .put('bench', 7, 8)
    .put('bench', 10, 8)
    .put('jar', 11, 8)
    .put('censer', 12, ROWS.upper)
    .put('stoneLantern', 6, ROWS.upper)
    .spot('host', 9, 9)
    .spot('guest', 6, 9)
    .spot('guard', 12, ROWS.lane)
    .spot('child', 3, ROWS.lane);
  for (const [dx, foot] of [
    [0, 3],
    [3, 2],
    [2, 4],
    [13, 3],
    [16, 2],
    [15, 4],
    [1, 9],
    [3, 11],
    [0, 11],
    [13, 9],
    [16, 10],
    [14, 11],
    [6, 11],
  ] as const)
    ward.put('blossomWhite', dx, foot);
  ward.land.thicket(['petals', 'flowersWhite'], ward.area([0, 2, 18, 10]), 0.16, 3);
};

/** The emperor's hall between two galleries, which hold his court as in two hands. */
const palace = (ward: Ward) => {
  ward.land
    .pave('plaza', ward.area([2, 6, 20, 8]))
    .pave('carpet', ward.area([11, 7, 2, 7]))
    .wall('jadeRoof', 'palaceWall', ward.area([5, 0, 14, 3]))
    .wall('jadeRoof', 'palaceWall', ward.area([0, 3, 2, 9]))
    .wall('jadeRoof', 'palaceWall', ward.area([22, 3, 2, 9]))
    .wall('jadeRoof', 'palaceWall', ward.area([2, 3, 20, 4]), 2);
  ward.land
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
  return ward
    .spot('lord', 11, 8)
    .spot('guard', 8, 9)
    .spot('guard2', 15, 9)
    .spot('official', 18, 10)
    .spot('guest', 8, 11);
};

/** What the court needs, wall to wall in the narrow streets below the palace. */
const market = (ward: Ward) =>
  ward
    .fill('road', [0, 4, 10, 1])
    .fill('road', [0, 8, 10, 1])
    .fill('road', [4, 4, 1, 11])
    .put('tavern', 0, 3)
    .put('teahouse', 5, 3)
    .put('jars', 9, 3)
    .put('smithy', 0, 7)
    .put('pharmacy', 5, 7)
    .put('baskets', 9, 7)
    .put('inn', 5, 12)
    .put('well', 1, 11)
    .put('clothStall', 0, 13)
    .put('lanternPost', 3, 12)
    .keepFree([0, 13, 10, 2])
    .spot('smith', 2, 8)
    .spot('innkeeper', 8, 13)
    .spot('apothecary', 6, 8)
    .spot('merchant', 1, 14)
    .spot('guest', 6, 4)
    .spot('stroller', 3, 4);

const land = new Land('inkTown');
townWalls(land, '许昌', ['south']);
// From the gate to the emperor one only has to walk straight on.
land
  .pave('plaza', [22, 19, 6, 15])
  .way('road', 2, [25, 33], [25, 39])
  .way('road', 2, [4, 21], [46, 21])
  .put('memorialArch', 23, 20)
  .put('tripod', 24, 24)
  .put('crates', 28, 22)
  .row('stoneLionLeft', 22, 22, 2, 5)
  .row('stoneLantern', 22, 25, 2, 5)
  .row('stoneLantern', 22, 28, 2, 5)
  .row('stoneLantern', 22, 31, 2, 5);

// East of the palace its officials live around a pond.
land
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

export const city = quarters(land, {
  style: { ...styles.north, trees: ['blossomWhite', 'pine', 'leafTreeTall', 'fir'] },
  seed: 28,
  open: ['south'],
  wards: {
    market: [market, 3, 5],
    palace: [palace, 13, 5],
    plums: [plums, 4, 22],
    drill: [drill, 27, 22, true],
  },
  posts: {
    courier: [28, 23],
    field: [32, 23],
    holdings: [
      [20, 22],
      [37, 23],
    ],
  },
});

/** The emperor's guards, or the chancellor's: they look the same. */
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
