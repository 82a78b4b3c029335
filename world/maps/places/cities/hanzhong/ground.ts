/** 汉中 as it lies: a town on steps. Water falls from one to the next, and whoever wants to pray has to climb. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { quarters } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { cityGate } from '../../../land/walls';
import { drill, temple } from '../../../land/wards';
import { massif } from '../../../land/wilds';

/** Where the brook comes out of the mountain: a pool, and planks from rock to rock. */
const gorge = (ward: Ward) =>
  ward
    .fill('water', [6, 5, 6, 3])
    .fill('water', [8, 8, 3, 4])
    .put('caveMouth', 16, 6)
    .row('plankBridge', 6, 7, 3)
    .put('pineOld', 1, 6)
    .put('boulder', 4, 10)
    .put('pineOld', 13, 11)
    .put('bambooThick', 15, 10)
    .put('bamboo', 16, 9)
    .put('hut', 0, ROWS.lower)
    .put('signpost', 5, 6)
    .spot('guest', 4, 7)
    .spot('elder', 13, 7)
    .spot('chest', 17, 6);

/** Two lanes, one above the other, and steps between them. */
const lanes = (ward: Ward) => {
  ward.land.pave('cliff', ward.area([0, 5, 19, 2]));
  return ward
    .fill('road', [-2, 4, 20, 1])
    .fill('road', [0, 10, 18, 1])
    .put('steps', 5, 5)
    .put('steps', 5, 6)
    .put('steps', 14, 5)
    .put('steps', 14, 6)
    .put('tavern', 0, 3)
    .put('jars', 4, 3)
    .put('smithy', 6, 3)
    .put('weaponRack', 10, 3)
    .put('granary', 13, 3)
    .put('bamboo', 17, 3)
    .put('inn', 0, 9)
    .put('pharmacy', 8, 9)
    .put('baskets', 12, 9)
    .put('cottage', 16, 9)
    .put('lanternPost', 7, 8)
    .put('bannerPost', 5, 9)
    .spot('smith', 7, 4)
    .spot('innkeeper', 3, 10)
    .spot('apothecary', 10, 10)
    .spot('merchant', 15, 4)
    .spot('guest', 11, 4)
    .spot('stroller', 13, 10);
};

const land = new Land('mossTown');
// Mountains do for walls, but for the one in the south.
massif(land, [0, 0, 12, 11]);
massif(land, [14, 0, 13, 11]);
massif(land, [27, 0, 23, 5]);
massif(land, [0, 11, 4, 23]);
massif(land, [46, 5, 4, 29]);
land.wall('rampart', 'townWall', [0, 34, 50, 3], 2).breach([24, 34, 2, 3]);
cityGate(land, '汉中', 23, 36);

// A step runs through the whole town, and a second one below its temple. The brook falls down, people take the stairs.
land
  .fill('waterfall', [12, 2, 2, 10])
  .pave('cliff', [4, 19, 8, 2])
  .pave('cliff', [15, 19, 31, 2])
  .pave('cliff', [28, 14, 18, 2])
  .fill('waterfall', [12, 19, 3, 2])
  .fill('water', [4, 21, 11, 2])
  .way('road', 2, [25, 39], [25, 23])
  .way('road', 2, [20, 23], [33, 23])
  .way('road', 2, [20, 21], [20, 23])
  .way('road', 2, [33, 21], [33, 23])
  .way('road', 2, [19, 18], [37, 18])
  .way('road', 2, [37, 16], [37, 18]);
for (const [x, y] of [
  [19, 19],
  [32, 19],
  [36, 14],
] as const)
  land.put('steps', x, y).put('steps', x, y + 1);
// Free rice for whoever has come this far.
land
  .put('grainStall', 23, 21)
  .put('sacks', 22, 21)
  .put('sacks', 27, 21)
  .put('granary', 23, 16)
  .put('jars', 22, 16)
  .put('pineOld', 20, 15)
  .put('crates', 30, 21)
  .put('willow', 16, 22)
  .put('lotus', 7, 22)
  .put('pine', 29, 17)
  .put('stoneLantern', 35, 17)
  .put('stoneLantern', 38, 17)
  .put('pineOld', 41, 18)
  .put('cottage', 43, 18)
  .put('firGrove', 41, 8)
  .put('bambooGrove', 28, 7)
  .put('bamboo', 40, 18);

land.grow(['firGrove', 'pineOld', 'bambooThick', 'bush'], [4, 6, 42, 27], 0.24, 7);

export const city = quarters(land, {
  style: { ...styles.west, flag: 'flagQun', tent: 'tentQun' },
  seed: 26,
  open: ['south'],
  wards: {
    gorge: [gorge, 4, 7],
    temple: [temple, 27, 2, true],
    drill: [drill, 4, 22],
    lanes: [lanes, 28, 22],
  },
  posts: {
    courier: [29, 21],
    holdings: [
      [23, 25],
      [24, 12],
    ],
  },
});

land.lit(skies.mist);
land.carries('mist');
land.alive(lively('$smoke', [24, 20], { priorityType: 2 }), lively('crane', [10, 16], { faces: 6 }));
