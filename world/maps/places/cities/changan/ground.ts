/** 长安 as it lies. */
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, market, palace, shops } from '../../../land/wards';

export const city = town({
  tiles: 'desert',
  style: styles.frontier,
  seed: 31,
  open: ['south'],
  wards: { northWest: drill, northEast: palace, southWest: market, southEast: shops },
  centre: (land) => land.put('stele', 24, 21).put('plazaRing', 24, 23).put('cart', 26, 19).put('barrel', 22, 23),
});
