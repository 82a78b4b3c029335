/** 洛阳 as it lies: peonies along the avenue, a palace that shines, and beside it one that still smokes. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import type { Ward } from '../../../land/Ward';
import { drill, palace, ruins, shops } from '../../../land/wards';

/** The old palace, and the well from which a light once shone. */
const ashes = (ward: Ward) => {
  ruins(ward);
  return ward.put('well', 11, 9).spot('well', 11, 10);
};

export const city = town({
  name: '洛阳',
  tiles: 'goldTown',
  style: { ...styles.north, trees: ['mulberry', 'blossom', 'leafTreeTall', 'pine'] },
  seed: 32,
  sky: skies.gold,
  air: 'butterflies',
  avenue: { beside: ['flowerTub'] },
  open: ['south', 'east', 'north'],
  wards: { northWest: palace, northEast: shops, southWest: ashes, southEast: drill },
  centre: (land) =>
    land.put('memorialArch', 23, 19).put('stoneLionLeft', 22, 22).put('stoneLion', 27, 22).put('plazaRing', 24, 22),
});

// The avenue of the capital: paved from gate to gate, between beds of peonies.
city.land
  .pave('plaza', [23, 5, 4, 29])
  .put('palaceTower', 21, 15)
  .put('palaceTower', 27, 15)
  .thicket(['flowersRed', 'flowersRed', 'flowersMixed'], [21, 7, 2, 28], 0.9)
  .thicket(['flowersRed', 'flowersRed', 'flowersMixed'], [27, 7, 2, 28], 0.9);
city.land.alive(lively('$smoke', [8, 26]), lively('$smoke', [14, 29], { faces: 8 }));
