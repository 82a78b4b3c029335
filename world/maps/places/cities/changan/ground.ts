/** 长安 as it lies: sand in the air, and a market at which the road from the west ends. */
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, market, palace, shops } from '../../../land/wards';

export const city = town({
  tiles: 'desert',
  style: styles.frontier,
  seed: 31,
  sky: skies.sand,
  air: 'dust',
  avenue: { beside: ['flagQun', 'jar'] },
  open: ['south'],
  wards: { northWest: drill, northEast: palace, southWest: market, southEast: shops },
  centre: (land) => land.put('stele', 24, 21).put('plazaRing', 24, 23).put('cart', 26, 19).put('barrel', 22, 23),
});
