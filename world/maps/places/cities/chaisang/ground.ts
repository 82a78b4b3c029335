/** 柴桑 as it lies: the sun comes up behind the harbour. */
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { court, drill, harbour, shopsAround } from '../../../land/wards';

export const city = town({
  name: '柴桑',
  style: styles.east,
  seed: 25,
  sky: skies.sunrise,
  avenue: { beside: ['flagWu', 'flowersWhite'] },
  open: ['south', 'west'],
  wards: { northWest: shopsAround, northEast: court, southWest: drill, southEast: harbour },
  centre: (land) => land.put('pavilion', 23, 20).put('flowerTub', 22, 22).put('flowerTub', 27, 22),
});
