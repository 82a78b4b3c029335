/** 建业 as it lies. */
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, harbour, palace, shopsAround } from '../../../land/wards';

export const city = town({
  style: styles.east,
  seed: 30,
  open: ['south'],
  wards: { northWest: palace, northEast: drill, southWest: shopsAround, southEast: harbour },
  centre: (land) => land.put('pagoda', 23, 21).put('censer', 22, 23).put('censer', 27, 23).put('stoneLantern', 27, 19),
});
