/** 襄阳 as it lies: walls between the river and a moat, violet roofs around a drum tower; and outside, behind bamboo, a thatched cottage where somebody sleeps. */
import { lively } from '../../../events/scenery';
import { Land } from '../../../land/Land';
import { styles } from '../../../land/styles';
import { quarters } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { townWalls } from '../../../land/walls';
import { court, drill, shops } from '../../../land/wards';

const { upper, lane, lower } = ROWS;

/** A thatched cottage behind bamboo, with a brook before it. */
const longzhong = (ward: Ward) => {
  ward.land.flow('water', 2, ward.at(-5, 9), ward.at(3, 9), ward.at(8, 9), ward.at(14, 9));
  ward
    .fill('road', [9, lane, 11, 1])
    .put('plankBridgeDown', 9, 10)
    .put('farmhouse', 8, upper)
    .put('hut', 4, upper)
    .put('stoneTable', 12, upper)
    .put('bench', 11, upper)
    .put('blossomWhite', 14, upper)
    .put('bambooGrove', 16, upper)
    .put('haystack', 18, lane + 2)
    .put('stoneLantern', 7, upper)
    .row('fence', 5, lane + 2, 3)
    .row('fence', 11, lane + 2, 3)
    .row('vegetables', 12, lower, 2)
    .put('pineOld', 6, lower + 1)
    .put('lotus', 14, 9)
    .put('willow', 2, lower + 1)
    .spot('gate', 10, lane)
    .spot('door', 9, lane)
    .spot('hut', 6, lane)
    .spot('table', 13, lane)
    .spot('brook', 8, lower);
  ward.land
    .keepFree(ward.area([4, lane, 16, 2]))
    .keepFree(ward.area([5, lower + 1, 13, 2]))
    .tall('grain', ward.at(16.5, 7), 2.8, 1.4)
    .dense('bambooGrove', ['bamboo', 'bambooThick'], ward.area([-4, 2, 7, 6]), 7);
};

const land = new Land('violetTown');
townWalls(land, '襄阳', ['north', 'south', 'east'], { top: 8, bottom: 25 });
land
  // The Han comes from the west; the moat is its little sister.
  .flow('water', 5, [-3, 4], [12, 4], [24, 4], [38, 4], [52, 4])
  .fill('water', [0, 2, 50, 5])
  .fill('water', [0, 26, 50, 2])
  .way('road', 2, [25, 0], [25, 1])
  .way('road', 2, [25, 7], [25, 39])
  .way('road', 2, [4, 21], [49, 21])
  .put('longBridge', 24, 6)
  .put('plankBridgeWide', 24, 28)
  .pave('plaza', [22, 15, 6, 8])
  .put('crates', 27, 17)
  .put('drumTower', 23, 19)
  .put('pier', 10, 6)
  .put('pier', 36, 6)
  .put('boat', 12, 5)
  .put('boat', 33, 4)
  .put('raft', 5, 4)
  .put('fishRack', 8, 7)
  .put('crates', 38, 7)
  .put('barrel', 39, 7);

export const city = quarters(land, {
  style: styles.middle,
  seed: 21,
  open: ['north', 'south', 'east'],
  wards: {
    court: [court, 4, 9],
    shops: [shops, 27, 9, true],
    longzhong: [longzhong, 4, 26],
    drill: [drill, 27, 26, true],
  },
  posts: {
    courier: [27, 18],
    guards: {
      north: [
        [23, 11],
        [26, 11],
      ],
      south: [
        [23, 29],
        [26, 29],
      ],
      east: [
        [46, 18],
        [46, 22],
      ],
    },
    field: [22, 32],
    holdings: [
      [23, 34],
      [26, 14],
    ],
  },
});

land.carries('fluff');
land.alive(
  lively('crane', [8, 35], { faces: 6 }),
  lively('$kite', [18, 36], { priorityType: 2 }),
  lively('$cat', [33, 11], { priorityType: 2, faces: 4 }),
  lively('$junk', [17, 5]),
  lively('$junk', [42, 5], { faces: 4 }),
);
