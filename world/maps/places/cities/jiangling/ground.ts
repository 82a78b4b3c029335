/** 江陵 as it lies: a wheel that lifts the river, and rice so ripe that it shines. */
import { lively } from '../../../events/scenery';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { drill, harbour, shopsAround } from '../../../land/wards';

const { upper, lane, lower } = ROWS;

/** Whoever lives here looks over his rice. */
const harvest = (ward: Ward) => {
  ward
    .lane()
    .houses(upper)
    .put('scarecrow', 9, lower)
    .put('haystack', 1, lower + 1)
    .put('haystack', 2, lower)
    .put('cart', 15, lower + 1)
    .put('dryingMat', 4, lane + 2)
    .put(ward.style.lamp, 9, lane + 2)
    .spot('stroller', 6, lane)
    .spot('guest', 13, lane + 1)
    .spot('child', 9, lane)
    .spot('elder', 3, lane);
  ward.land.tall('grain', ward.at(6, lower - 0.4), 4.4, 1.9).tall('grain', ward.at(13, lower - 0.4), 3.4, 1.9);
};

export const city = town({
  name: '江陵',
  tiles: 'grainTown',
  style: styles.middle,
  seed: 22,
  air: 'dragonflies',
  avenue: { beside: ['jars', 'baskets', 'crates'] },
  open: ['north', 'south', 'east'],
  wards: { northWest: drill, northEast: shopsAround, southWest: harbour, southEast: harvest },
  centre: (land) => land.put('signpost', 23, 19).put('well', 27, 19).put('plazaRing', 24, 22),
});

city.land.alive(
  lively('$waterWheel', [16, 30]),
  lively('$ducks', [9, 32]),
  lively('$cat', [29, 12], { priorityType: 2 }),
);
