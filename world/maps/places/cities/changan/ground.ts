/** 长安 as it lies: sand in the air, an immortal of bronze who waits for dew, and a market at which the road from the west ends. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { drill, market, palace, shops } from '../../../land/wards';

export const city = town({
  name: '长安',
  tiles: 'desert',
  style: styles.frontier,
  seed: 31,
  sky: skies.sand,
  air: 'dust',
  avenue: { beside: ['flagQun', 'jar'] },
  open: ['south'],
  wards: { northWest: drill, northEast: palace, southWest: market, southEast: shops },
  centre: (land) => land.put('dewStatue', 24, 21).put('plazaRing', 24, 23).put('cart', 26, 19).put('barrel', 22, 23),
});

/** A caravan that has come all the way. */
export const scenery = [
  lively('$camel', [9, 25], { faces: 6 }),
  lively('$camel', [13, 29], { faces: 4 }),
  lively('$camel', [20, 26], { faces: 6 }),
  lively('$camel', [28, 31], { faces: 4 }),
];
