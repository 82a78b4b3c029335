/** 柴桑 as it lies: red roofs, red sails, and the sun comes up behind them. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { court, drill, harbour, shopsAround } from '../../../land/wards';

export const city = town({
  name: '柴桑',
  tiles: 'redTown',
  style: { ...styles.east, trees: ['blossom', 'willow', 'willowOld', 'bamboo'] },
  seed: 25,
  sky: skies.sunrise,
  air: 'gulls',
  avenue: { beside: ['flagWu', 'flowersWhite'] },
  open: ['south', 'west'],
  wards: { northWest: shopsAround, northEast: court, southWest: drill, southEast: harbour },
  centre: (land) => land.put('pavilion', 23, 20).put('flowerTub', 22, 22).put('flowerTub', 27, 22),
});

city.land.alive(
  lively('$junk', [33, 32], { faces: 4 }),
  lively('$junk', [42, 33]),
  lively('$cat', [30, 25], { priorityType: 2 }),
);
