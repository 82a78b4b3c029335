/** 长沙 as it lies: no wall towards the river, but a quay; and in the river a long island full of orange trees. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { quarters } from '../../../land/town';
import type { Ward } from '../../../land/Ward';
import { townWalls } from '../../../land/walls';
import { drill, shops } from '../../../land/wards';

/** The prefect's hall at the upper end of the island, from where he sees every boat. */
const hall = (ward: Ward) =>
  ward
    .pave([2, 5, 10, 4])
    .put('courtHall', 4, 4)
    .put('stoneLionLeft', 3, 6)
    .put('stoneLion', 10, 6)
    .put('flagQun', 2, 8)
    .put('flagQun', 11, 8)
    .put('willow', 1, 4)
    .put('willowOld', 11, 4)
    .spot('lord', 6, 5)
    .spot('guest', 8, 6)
    .spot('official', 9, 8);

/** Orange trees wherever one looks, down to the pavilion at the tip. */
const oranges = (ward: Ward) => {
  for (const [dx, foot] of [
    [2, 4],
    [4, 6],
    [2, 8],
    [4, 10],
    [1, 6],
    [7, 2],
    [10, 1],
    [9, 6],
    [8, 9],
    [10, 8],
    [10, 11],
    [11, 4],
  ] as const)
    ward.put('orangeTree', dx, foot);
  return ward
    .put('hut', 7, 4)
    .put('baskets', 6, 9)
    .put('cart', 8, 12)
    .put('pavilion', 5, 14)
    .put('wishTree', 2, 13)
    .spot('farmer', 7, 5)
    .spot('child', 6, 7)
    .spot('jar', 9, 13);
};

const land = new Land('orangeTown');
townWalls(land, '长沙', ['south'], { right: 28 }, true);
// The Xiang comes from the south and has all the time in the world.
land
  .fill('water', [29, 0, 21, 40])
  .patch(null, [39.5, 19], 6.6, 15)
  .way('road', 2, [25, 33], [25, 39])
  .way('road', 2, [4, 21], [28, 21])
  .way('road', 2, [39, 14], [39, 30])
  .way('road', 2, [34, 21], [39, 21])
  .row('plankBridge', 29, 21, 3)
  .pave('plaza', [24, 6, 5, 28])
  .put('shrine', 20, 19)
  .put('censer', 23, 20)
  .put('clothStall', 5, 23)
  .put('baskets', 8, 23)
  .put('autumnTree', 11, 24)
  .put('willow', 13, 23)
  .put('orangeTree', 18, 24)
  .put('autumnTree', 16, 23);

// Along the quay.
land
  .put('fruitStall', 24, 11)
  .put('jarStall', 24, 27)
  .put('plazaRing', 25, 23)
  .put('willow', 27, 12)
  .put('willowOld', 27, 28)
  .put('fishRack', 26, 7)
  .put('crates', 26, 16)
  .put('barrel', 27, 16)
  .put('sacks', 28, 29)
  .put('pier', 29, 10)
  .put('pier', 29, 15)
  .put('pier', 29, 28)
  .put('boat', 31, 11)
  .put('boat', 31, 27)
  .put('raft', 31, 15);

for (const foot of [9, 14, 19, 24, 31]) land.put('lanternPost', 28, foot);

// On the island, above its groves.
land
  .put('pineOld', 38, 7)
  .put('orangeTree', 35, 17)
  .put('orangeTree', 36, 19)
  .put('orangeTree', 41, 17)
  .put('orangeTree', 43, 18)
  .put('lotus', 33, 31)
  .put('reeds', 46, 12)
  .put('lilyPads', 45, 30);

export const city = quarters(land, {
  style: { ...styles.middle, trees: ['orangeTree', 'leafTree', 'willow', 'autumnTree'] },
  seed: 23,
  open: ['south'],
  wards: {
    shops: [shops, 3, 7],
    hall: [hall, 33, 6],
    drill: [drill, 3, 22],
    oranges: [oranges, 33, 19],
  },
  posts: {
    courier: [26, 17],
    holdings: [
      [22, 26],
      [22, 14],
    ],
  },
});

land.lit(skies.gold);
land.carries('leaves');
land.alive(
  lively('$ducks', [32, 30]),
  lively('$cat', [11, 7], { priorityType: 2, faces: 8 }),
  lively('$junk', [47, 17]),
  lively('$junk', [31, 6], { faces: 4 }),
);
