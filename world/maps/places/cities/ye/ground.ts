/** 邺城 as it lies: blue snow, and three towers full of light over the ice, and a bird of bronze on the highest. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { drill, palace, shops } from '../../../land/wards';

/** Three towers in a row over the ice. */
const terrace = (ward: Ward) =>
  ward
    .pave([1, 3, 17, 3])
    .put('pagoda', 2, ROWS.upper)
    .put('pagoda', 8, ROWS.upper)
    .put('pagoda', 14, ROWS.upper)
    .patch('ice', 9, 9, 7, 2.6)
    .put('stoneLantern', 7, ROWS.lane)
    .put('stoneLantern', 13, ROWS.lane)
    .put('pine', 0, ROWS.lower + 1)
    .put('pineOld', 17, ROWS.lower + 1)
    .put('bareTree', 1, 8)
    .spot('guest', 6, ROWS.upper)
    .spot('lady', 12, ROWS.upper)
    .spot('child', 9, 9)
    .spot('chest', 17, ROWS.upper + 1);

export const city = town({
  name: '邺城',
  tiles: 'snowland',
  style: { ...styles.north, flag: 'flagQun', tent: 'tentQun', trees: ['pine', 'fir', 'firDark', 'bareTree'] },
  seed: 27,
  sky: skies.snowfall,
  air: 'snow',
  avenue: { beside: ['stoneLantern', 'fir'] },
  open: ['south'],
  wards: { northWest: palace, northEast: shops, southWest: drill, southEast: terrace },
  centre: (land) => land.put('campfire', 24, 21).put('bench', 23, 22).put('bench', 26, 22).put('lanternPost', 27, 19),
});

city.land.alive(lively('$bronzeBird', [36, 22], { priorityType: 2 }), lively('$smoke', [24, 19], { priorityType: 2 }));
