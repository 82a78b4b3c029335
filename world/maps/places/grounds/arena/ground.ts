/** The ground of 演武场: a platform for the fighters, with seats and stalls for the crowd around it. */

import { skies } from '../../../../art/places/daylight';
import { lively } from '../../../events/scenery';
import { Land } from '../../../land/Land';
import { terrace } from '../../../land/walls';

export const land = new Land('camp', 30, 22);

// The only way up comes from the south, past the arch.
land.wall('rampart', 'townWall', [7, 5, 16, 1], 0);
terrace(land, [7, 6, 16, 11], 14, 1);
land
  // Carpet, since stone would be too hard to fall on.
  .pave('carpet', [10, 8, 11, 6])
  .put('stoneLionLeft', 12, 14)
  .put('stoneLion', 17, 14)
  .put('censer', 15, 7)
  .put('courtHall', 12, 5)
  .put('warDrum', 8, 7)
  .put('warDrum', 21, 7)
  .put('flagWei', 8, 9)
  .put('flagShu', 8, 12)
  .put('flagWu', 21, 9)
  .put('flagQun', 21, 12)
  .put('stoneLantern', 8, 14)
  .put('stoneLantern', 21, 14)
  .put('weaponRack', 10, 6)
  .put('weaponRack', 18, 6)
  .way('road', 2, [15, 17], [15, 21])
  .put('memorialArch', 13, 19)
  .put('tavern', 2, 18)
  .put('jarStall', 7, 18)
  .put('barracks', 23, 18)
  .put('noticeBoard', 19, 17)
  .row('bench', 3, 8, 3, 1)
  .row('bench', 3, 11, 3, 1)
  .row('bench', 24, 8, 3, 1)
  .row('bench', 24, 11, 3, 1)
  .put('jar', 6, 18)
  .put('bannerPost', 11, 18)
  .keepFree([1, 7, 6, 6])
  .keepFree([23, 7, 6, 6])
  .thicket(['pine', 'leafTreeTall', 'fir', 'autumnTree'], [0, 0, 30, 4], 0.5)
  .thicket(['pine', 'leafTreeTall', 'fir'], [0, 19, 12, 3], 0.5)
  .thicket(['pine', 'leafTreeTall', 'fir'], [18, 19, 12, 3], 0.5)
  .grow(['bush', 'rock', 'tallGrass', 'fallenLeaves'], [1, 4, 28, 16], 0.3, 5);
land.lit(skies.gold);
land.alive(
  ...(
    [
      ['$farmhand', 3, 9, 6],
      ['$maiden', 5, 9, 6],
      ['$monk', 3, 12, 6],
      ['$peddler', 4, 14, 6],
      ['$girl', 6, 13, 6],
      ['$scholar', 26, 10, 4],
      ['$grandmother', 26, 13, 4],
      ['$farmer', 24, 14, 4],
      ['$lady', 25, 8, 4],
    ] as const
  ).map(([sheet, x, y, faces]) => lively(sheet, [x, y], { faces })),
);
