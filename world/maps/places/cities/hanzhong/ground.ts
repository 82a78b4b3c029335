/** 汉中 as it lies: mist, peaks, and a waterfall within the walls. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { drill, shops, temple } from '../../../land/wards';

/** Peaks, a waterfall, and planks from rock to rock. */
const cliffs = (ward: Ward) =>
  ward
    .fill('waterfall', [8, 0, 2, 5])
    .fill('water', [6, 5, 6, 3])
    .fill('water', [8, 8, 3, 4])
    .row('peak', 0, 2, 3, 2)
    .row('peak', 1, 3, 3, 2)
    .put('peak', 5, 4)
    .row('peak', 10, 2, 4, 2)
    .row('peak', 10, 3, 3, 3)
    .put('peak', 10, 4)
    .put('caveMouth', 16, 6)
    .put('plankBridge', 6, 7)
    .put('plankBridge', 8, 7)
    .put('plankBridge', 10, 7)
    .put('pineOld', 1, 6)
    .put('boulder', 4, 10)
    .put('boulder', 13, 10)
    .put('pineOld', 15, 10)
    .put('hut', 0, ROWS.lower)
    .put('signpost', 5, 6)
    .spot('guest', 4, 7)
    .spot('elder', 13, 7)
    .spot('chest', 17, 6);

export const city = town({
  name: '汉中',
  tiles: 'mossTown',
  style: { ...styles.west, flag: 'flagQun', tent: 'tentQun' },
  seed: 26,
  sky: skies.mist,
  air: 'mist',
  avenue: { beside: ['pine', 'stoneLantern'] },
  open: ['south'],
  wards: { northWest: cliffs, northEast: temple, southWest: drill, southEast: shops },
  centre: (land) => land.put('grainStall', 23, 19).put('sacks', 26, 19).put('sacks', 27, 19).put('plazaRing', 24, 22),
});

city.land.alive(lively('$smoke', [24, 18], { priorityType: 2 }), lively('crane', [10, 16], { faces: 6 }));
