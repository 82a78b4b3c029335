/** The ground of 青龙潭: a pool in the mist, with a light deep below the water. */
import { skies } from '../../../../art/places/daylight';
import { Land } from '../../../land/Land';
import { mountains } from '../../../land/wilds';

export const land = new Land('country', 30, 23);

land
  .patch('water', [15, 9], 9, 5)
  .fill('waterfall', [14, 0, 3, 5])
  .fill('water', [13, 4, 5, 3])
  .pave('plaza', [12, 13, 7, 4])
  .way('road', 2, [16, 17], [16, 22])
  .put('pier', 14, 12)
  .put('pier', 16, 12)
  .put('shrine', 21, 15)
  .put('censer', 20, 17)
  .put('noticeBoard', 22, 18)
  .put('stoneLantern', 12, 14)
  .put('stoneLantern', 18, 14)
  .put('stoneLantern', 12, 16)
  .put('stoneLantern', 18, 16)
  .put('stele', 10, 16)
  .put('lotus', 9, 9)
  .put('lilyPads', 20, 10)
  .put('lotus', 12, 8)
  .put('boat', 7, 9)
  .put('pavilion', 4, 17)
  .put('pineOld', 8, 16);
mountains(land, [0, 3, 6], [17, 3, 6], [0, 8, 2], [26, 9, 2]);
land
  .thicket(['pine', 'pineOld', 'bambooThick', 'boulder'], [0, 10, 4, 13], 0.5)
  .thicket(['pine', 'pineOld', 'bambooThick', 'boulder'], [26, 11, 4, 12], 0.5)
  .thicket(['pine', 'bamboo', 'bushRound'], [0, 20, 13, 3], 0.5)
  .thicket(['pine', 'bamboo', 'bushRound'], [19, 20, 11, 3], 0.5)
  .grow(['pine', 'rock', 'bush', 'bamboo', 'reeds'], [3, 4, 24, 16], 0.2)
  .grow(['flowersWhite', 'flowersGold', 'tallGrass'], [3, 4, 24, 17], 0.34, 5);
land.lit(
  skies.pool,
  { x: 15, y: 9, reach: 7, tone: '#5fe0c0', lamp: '#d8fff0', power: 0.8 },
  { x: 12, y: 8, reach: 2.6, tone: '#9ff0d8', lamp: '#f0fff8' },
  { x: 18.4, y: 10, reach: 2.2, tone: '#9ff0d8', lamp: '#f0fff8' },
);
land.carries('fireflies');
