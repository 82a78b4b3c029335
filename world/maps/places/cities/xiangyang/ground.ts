/** 襄阳 as it lies: a drum tower over the crossing, violet roofs, and in its western corner a thatched cottage behind bamboo, where somebody sleeps. */
import { lively } from '../../../events/scenery';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { court, drill, shops } from '../../../land/wards';

const { upper, lane, lower } = ROWS;

/** A thatched cottage behind bamboo, with a brook before it. */
const longzhong = (ward: Ward) => {
  ward
    .fill('road', [9, lane, 11, 1])
    .fill('water', [2, 8, 17, 2])
    .put('plankBridgeDown', 9, 10)
    .put('farmhouse', 8, upper)
    .put('hut', 4, upper)
    .put('stoneTable', 12, upper)
    .put('bench', 11, upper)
    .put('blossomWhite', 14, upper)
    .put('stoneLantern', 7, upper)
    .put('fence', 5, lane + 2)
    .put('fence', 6, lane + 2)
    .put('fence', 7, lane + 2)
    .put('fence', 11, lane + 2)
    .put('fence', 12, lane + 2)
    .put('fence', 13, lane + 2)
    .row('vegetables', 12, lower + 1, 2)
    .put('pineOld', 6, lower + 1)
    .put('lotus', 14, 9)
    .put('reeds', 3, 8)
    .put('willow', 2, lower + 1)
    .spot('gate', 10, lane)
    .spot('door', 9, lane)
    .spot('hut', 6, lane)
    .spot('table', 13, lane)
    .spot('brook', 8, lower + 1);
  ward.land
    .keepFree(ward.area([4, 2, 13, 6]))
    .dense('bambooGrove', ['bamboo', 'bambooThick'], ward.area([0, 1, 4, 7]), 4);
};

export const city = town({
  name: '襄阳',
  tiles: 'violetTown',
  style: styles.middle,
  seed: 21,
  air: 'fluff',
  avenue: { beside: ['flowersMixed', 'willow'] },
  open: ['north', 'south', 'east'],
  wards: { northWest: court, northEast: shops, southWest: longzhong, southEast: drill },
  centre: (land) => land.put('drumTower', 23, 19).put('plazaRing', 24, 22),
});

city.land.alive(
  lively('crane', [8, 31], { faces: 6 }),
  lively('$kite', [18, 32], { priorityType: 2 }),
  lively('$cat', [33, 7], { priorityType: 2, faces: 4 }),
);
