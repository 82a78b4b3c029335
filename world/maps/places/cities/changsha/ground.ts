/** 长沙 as it lies: an island of orange trees, and the oldest of them at the crossing, full of wishes. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { court, drill, shops } from '../../../land/wards';

/** Orange trees in rows on an island, and a plank to walk over. */
const oranges = (ward: Ward) => {
  ward.fill('water', [0, 1, 19, 11]).land.fill(null, ward.area([2, 3, 15, 7]));
  ward
    .put('plankBridgeDown', 9, 3)
    .put('hut', 13, ROWS.upper + 1)
    .put('baskets', 12, ROWS.upper + 1)
    .put('cart', 10, ROWS.lower - 2)
    .put('boat', 5, 11)
    .put('boat', 14, 2)
    .put('lotus', 1, 6)
    .put('reeds', 17, 9)
    .spot('farmer', 8, 6)
    .spot('child', 11, 6)
    .spot('jar', 3, 9);
  for (const foot of [5, 8]) ward.row('orangeTree', 4 - (foot % 2), foot, 3, 3);
};

export const city = town({
  name: '长沙',
  tiles: 'orangeTown',
  style: { ...styles.middle, trees: ['orangeTree', 'leafTree', 'willow', 'autumnTree'] },
  seed: 23,
  sky: skies.gold,
  air: 'leaves',
  avenue: { beside: ['autumnTree', 'baskets'] },
  open: ['south'],
  wards: { northWest: shops, northEast: court, southWest: drill, southEast: oranges },
  centre: (land) => land.put('shrine', 23, 19).put('censer', 23, 21).put('wishTree', 26, 23),
});

city.land.alive(lively('$ducks', [41, 32]), lively('$cat', [11, 7], { priorityType: 2, faces: 8 }));
