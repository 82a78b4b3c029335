/** 江陵 as it lies. */
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, harbour, homes, shopsAround } from '../../../land/wards';

export const city = town({
  name: '江陵',
  style: styles.middle,
  seed: 22,
  avenue: { beside: ['jars', 'baskets', 'crates'] },
  open: ['north', 'south', 'east'],
  wards: { northWest: drill, northEast: shopsAround, southWest: harbour, southEast: homes },
  centre: (land) => land.put('signpost', 23, 19).put('well', 27, 19).put('plazaRing', 24, 22),
});
