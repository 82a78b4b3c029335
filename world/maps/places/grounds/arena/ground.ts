/** 演武场 as it lies. */
import { skies } from '../../../land/daylight';
import { Land } from '../../../land/Land';

export const land = new Land('camp', 30, 22);

land
  .pave('plaza', [7, 6, 16, 9])
  .put('plazaRing', 14, 11)
  .put('courtHall', 12, 5)
  .put('warDrum', 8, 7)
  .put('warDrum', 21, 7)
  .put('flagWei', 7, 9)
  .put('flagShu', 7, 12)
  .put('flagWu', 22, 9)
  .put('flagQun', 22, 12)
  .put('stoneLantern', 7, 14)
  .put('stoneLantern', 22, 14)
  .put('weaponRack', 10, 6)
  .put('weaponRack', 18, 6)
  .way('road', 2, [15, 15], [15, 21])
  .put('memorialArch', 13, 16)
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
