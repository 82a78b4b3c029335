/** 建业 as it lies: lanterns over every step of the avenue, a pagoda full of light, boats that come by night. */
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, harbour, palace, shopsAround } from '../../../land/wards';

export const city = town({
  style: styles.east,
  seed: 30,
  sky: skies.festival,
  air: 'fireflies',
  avenue: { over: 'lanternString' },
  open: ['south'],
  wards: { northWest: palace, northEast: drill, southWest: shopsAround, southEast: harbour },
  centre: (land) => land.put('pagoda', 23, 21).put('censer', 22, 23).put('censer', 27, 23).put('stoneLantern', 27, 19),
});
