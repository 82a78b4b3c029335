/** 建业 as it lies: lanterns over every step of the avenue, a pagoda full of light, boats that come by night. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, harbour, palace, shopsAround } from '../../../land/wards';

export const city = town({
  name: '建业',
  tiles: 'tealTown',
  style: styles.east,
  seed: 30,
  air: 'lanterns',
  avenue: { over: 'lanternString' },
  open: ['south'],
  wards: { northWest: palace, northEast: drill, southWest: shopsAround, southEast: harbour },
  centre: (land) => land.put('pagoda', 23, 21).put('censer', 22, 23).put('censer', 27, 23).put('stoneLantern', 27, 19),
});

/** Lotus lamps that somebody has set on the water, each for a name. */
const afloat = [
  [32, 30],
  [33, 32],
  [38, 30],
  [39, 32],
  [31, 33],
  [40, 33],
  [44, 31],
] as const;
for (const [x, y] of afloat) city.land.put('lotus', x, y);
city.land.lit(
  skies.festival,
  ...afloat.map(([x, y]) => ({ x: x + 0.5, y: y + 0.6, reach: 1.3, tone: '#ffb0a0', lamp: '#fff0e4' })),
);
city.land.alive(lively('$junk', [36, 33]), lively('$cat', [30, 12], { priorityType: 2, faces: 8 }));
