/** 许昌 as it lies: dark roofs, white plums in blossom, the bronze of the empire at the crossing; and a garden where two men once spoke of heroes. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { drill, palace, shopsAround } from '../../../land/wards';

/** Where plums are green and the wine is warm. */
const plums = (ward: Ward) => {
  ward
    .lane('gravel')
    .put('pavilion', 8, ROWS.upper)
    .put('stoneTable', 8, 8)
    .put('bench', 7, 8)
    .put('bench', 10, 8)
    .put('jar', 11, 8)
    .put('censer', 12, ROWS.upper)
    .put('stoneLantern', 6, ROWS.upper)
    .spot('host', 9, 9)
    .spot('guest', 6, 9)
    .spot('guard', 12, ROWS.lane)
    .spot('child', 3, ROWS.lane);
  for (const foot of [2, 4, 9, 11]) ward.row('blossomWhite', 1, foot, 2).row('blossomWhite', 14, foot, 2);
};

export const city = town({
  name: '许昌',
  tiles: 'inkTown',
  style: { ...styles.north, trees: ['blossomWhite', 'pine', 'leafTreeTall', 'fir'] },
  seed: 28,
  sky: skies.evening,
  air: 'plums',
  avenue: { beside: ['stoneLantern', 'petals'] },
  open: ['south'],
  wards: { northWest: shopsAround, northEast: palace, southWest: plums, southEast: drill },
  centre: (land) =>
    land.put('stoneLionLeft', 23, 19).put('stoneLion', 27, 19).put('tripod', 24, 21).put('flagWei', 27, 23),
});

city.land.alive(
  lively('$smoke', [24, 20], { priorityType: 2 }),
  lively('$cat', [9, 11], { priorityType: 2, faces: 8 }),
);
