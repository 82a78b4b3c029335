/** The ground of 汉中: a town on steps. A brook falls from one to the next, and the temple stands at the top. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { DRILL_REGION, finishCity } from '../../../land/city';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { cityGate, wallCloths } from '../../../land/walls';
import { massif } from '../../../land/wilds';

const land = new Land('mossTown');
// Mountains take the place of walls, except in the south.
massif(land, [0, 0, 9, 11]);
massif(land, [17, 0, 10, 11]);
massif(land, [27, 0, 23, 5]);
massif(land, [0, 11, 4, 23]);
massif(land, [46, 5, 4, 29]);
land.wall('rampart', 'townWall', [0, 34, 50, 3], 2).breach([24, 34, 2, 3]);
cityGate(land, '汉中', 23, 36);
wallCloths(land, 'clothQun', 36);

// Two steps in the ground: one through the whole town, one below
// the temple. The brook comes down from the mountains in two falls and
// goes on over the lower step; stairs lead up.
land
  .fill('meadow', [9, 0, 8, 11])
  .pave('cliff', [9, 1, 4, 3])
  .pave('cliff', [15, 1, 2, 2])
  .fill('water', [13, 0, 2, 1])
  .fill('waterfall', [13, 1, 2, 3])
  .put('brink', 13, 1)
  .patch('water', [12.5, 5.4], 3.6, 1.6)
  .fill('water', [11, 7, 4, 1])
  .put('spray', 13, 4)
  .put('rock', 11, 5)
  .put('rockFlat', 15, 6)
  .pave('cliff', [8, 8, 3, 4])
  .pave('cliff', [15, 8, 3, 3])
  .fill('waterfall', [11, 8, 4, 4])
  .put('brinkWide', 11, 8)
  // Rocks part the fall.
  .put('boulder', 12, 10)
  .put('rock', 14, 9)
  .put('rockFlat', 11, 11)
  .put('fir', 9, 7)
  .put('pineOld', 15, 8)
  .put('firDark', 16, 4)
  .put('fir', 10, 1)
  .put('boulder', 15, 12)
  .put('rock', 10, 12)
  .pave('cliff', [4, 19, 8, 2])
  .pave('cliff', [14, 19, 32, 2])
  .pave('cliff', [28, 14, 18, 2])
  .pave('cliff', [28, 27, 18, 2])
  .fill('waterfall', [12, 19, 2, 2])
  .put('brink', 12, 19)
  .fill('water', [4, 21, 10, 2])
  .patch('water', [8, 22.4], 4, 1.6)
  .way('road', 2, [25, 39], [25, 23])
  .way('road', 2, [20, 23], [33, 23])
  .way('road', 2, [20, 21], [20, 23])
  .way('road', 2, [33, 21], [33, 23])
  .way('road', 2, [19, 18], [37, 18])
  .way('road', 2, [37, 16], [37, 18])
  .fill('road', [26, 26, 20, 1])
  .fill('road', [26, 32, 20, 1]);
for (const [x, top] of [
  [19, 19],
  [32, 19],
  [36, 14],
  [33, 27],
  [42, 27],
] as const)
  land.put('steps', x, top).put('steps', x, top + 1);

// The spring of the brook: a pool, and planks from rock to rock.
land
  .fill('water', [10, 12, 6, 3])
  .fill('water', [12, 15, 2, 4])
  .put('caveMouth', 20, 13)
  .put('spray', 11, 12)
  .put('spray', 13, 12)
  .put('spray', 12, 12)
  .put('spray', 12, 21)
  .row('plankBridge', 10, 14, 3)
  .put('pineOld', 5, 13)
  .put('boulder', 8, 17)
  .put('pineOld', 17, 18)
  .put('bambooEdge', 19, 17)
  .put('hut', 4, 16)
  .put('signpost', 9, 13);

// A stall with free rice for travellers.
land
  .put('grainStall', 23, 21)
  .put('sacks', 22, 21)
  .put('sacks', 27, 21)
  .put('granary', 23, 16)
  .put('jars', 22, 16)
  .put('crates', 30, 21)
  .put('willow', 16, 22)
  .put('lotus', 7, 22)
  .put('pine', 29, 17)
  .put('stoneLantern', 35, 17)
  .put('stoneLantern', 38, 17)
  .put('pineOld', 41, 18)
  .put('cottage', 43, 18)
  .put('firGrove', 39, 22)
  .put('boulder', 43, 22)
  .put('pineOld', 30, 16)
  .put('bambooGrove', 5, 18);

// The temple with its tower.
land
  .pave('plaza', [32, 7, 9, 6])
  .put('shrine', 35, 6)
  .put('pagoda', 42, 8)
  .put('censer', 35, 8)
  .put('censer', 37, 8)
  .put('stoneLantern', 32, 8)
  .put('stoneLantern', 40, 8)
  .put('stoneLantern', 32, 12)
  .put('stoneLantern', 40, 12)
  .put('memorialArch', 35, 13)
  .put('pineOld', 29, 8)
  .put('pineOld', 28, 12)
  .put('firGrove', 41, 12)
  .put('bambooGrove', 28, 6);

// Two lanes, one above the other.
land
  .put('tavern', 28, 25)
  .put('jars', 32, 25)
  .put('smithy', 34, 25)
  .put('weaponRack', 38, 25)
  .put('granary', 41, 25)
  .put('inn', 28, 31)
  .put('pharmacy', 36, 31)
  .put('baskets', 40, 31)
  .put('cottage', 44, 31)
  .put('lanternPost', 35, 30)
  .put('bannerPost', 33, 31);

// The camp of riders from the west.
land
  .patch('dirt', [12, 29], 7.4, 2.6)
  .put('stable', 4, 26)
  .put('stable', 9, 26)
  .put('haystack', 13, 26)
  .put('trough', 14, 26)
  .put('barracks', 17, 26)
  .put('fence', 4, 32)
  .row('fence', 6, 32, 5)
  .put('fenceRight', 11, 32)
  .put('campfire', 17, 32)
  .put('stele', 21, 31)
  .region(DRILL_REGION, [5, 27, 15, 5]);

land.grow(['firGrove', 'pineOld', 'bambooEdge', 'bush'], [4, 6, 42, 27], 0.24, 7);

export const city = finishCity(land, {
  style: { ...styles.west, trees: ['bambooEdge', 'pineOld', 'fir', 'blossom'] },
  seed: 26,
  open: ['south'],
  stands: {
    courier: [29, 21],
    smith: [35, 26],
    apothecary: [38, 32],
    innkeeper: [31, 32],
    general: [12, 28],
    stele: [21, 31],
    captain: [8, 28],
    recruit1: [10, 30],
    recruit2: [14, 30],
    holding1: [23, 25],
    holding2: [24, 12],
    priest: [36, 7],
    patient: [38, 10],
    elder: [30, 9],
    builder: [8, 14],
    gatherer: [17, 14],
    chest: [21, 13],
    rider: [39, 26],
    tea: [43, 26],
    girl: [41, 32],
  },
});

land.lit(skies.mist);
land.carries('mist');
land.alive(lively('$smoke', [24, 20], { priorityType: 2 }), lively('$crane', [10, 16], { faces: 6 }));
