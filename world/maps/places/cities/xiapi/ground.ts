/** 下邳 as it lies: half of it under water since the siege, below a white tower and a rain that does not end. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { court, drill, shopsAround } from '../../../land/wards';

/** A quarter that has been under water since the siege. */
const flooded = (ward: Ward) =>
  ward
    .fill('water', [0, 1, 18, 11])
    .fill('swamp', [7, 0, 3, 12])
    .fill('swamp', [2, ROWS.lane, 17, 2])
    .put('cottage', 1, ROWS.upper)
    .put('hut', 11, ROWS.upper)
    .put('residence', 11, ROWS.lower)
    .put('hut', 2, ROWS.lower)
    .put('boat', 15, ROWS.upper)
    .put('raft', 4, ROWS.lane)
    .put('raft', 15, ROWS.lane + 3)
    .put('lilyPads', 5, 3)
    .put('reeds', 6, 9)
    .put('barrel', 10, 9)
    .spot('boatman', 8, ROWS.lane)
    .spot('guest', 13, ROWS.lane + 1)
    .spot('child', 9, 9)
    .spot('chest', 2, ROWS.lane + 1);

export const city = town({
  name: '下邳',
  tiles: 'paleTown',
  style: { ...styles.north, flag: 'flagQun', tent: 'tentQun' },
  seed: 24,
  sky: skies.rain,
  air: 'drizzle',
  avenue: { beside: ['barrel', 'reeds', 'crates'] },
  open: ['south'],
  wards: { northWest: court, northEast: drill, southWest: shopsAround, southEast: flooded },
  centre: (land) => land.put('whiteTower', 23, 20).put('warDrum', 27, 22),
});

city.land.alive(lively('$ducks', [30, 30]), lively('$ducks', [41, 28], { faces: 4 }));
