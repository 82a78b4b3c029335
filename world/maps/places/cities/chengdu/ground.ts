/** 成都 as it lies: cloth of every colour, bamboo along the avenue, and a maze of stones. */
import { lively } from '../../../events/scenery';
import { skies } from '../../../land/daylight';
import { styles } from '../../../land/styles';
import { town } from '../../../land/town';
import { ROWS, type Ward } from '../../../land/Ward';
import { DRILL_REGION, palace, shops } from '../../../land/wards';

/** Looms, and cloth in every colour. */
const brocade = (ward: Ward) =>
  ward
    .lane()
    .put('clothShop', 0, ROWS.upper)
    .put('mulberry', 4, ROWS.upper)
    .put('clothShop', 7, ROWS.upper)
    .put('mulberry', 11, ROWS.upper)
    .put('clothShop', 14, ROWS.upper)
    .put('clothStall', 1, 8)
    .put('clothStall', 6, 8)
    .put('clothStall', 11, 8)
    .put('baskets', 15, 8)
    .fill('water', [0, 10, 19, 2])
    .put('willow', 16, 9)
    .put('boat', 6, 10)
    .spot('weaver', 3, ROWS.lane)
    .spot('merchant', 9, ROWS.lane)
    .spot('washer', 13, 9)
    .spot('child', 6, ROWS.lane + 1);

const MAZE = [
  '..#..#..#..#..#..#.',
  '.#.................',
  '...#.##.###.##.#.#.',
  '.#.#.#.......#.#...',
  '...#...#####...#.#.',
  '.#...#.#...#.#...#.',
  '...#.#.......#.#...',
  '.#.#.##.###.##.#.#.',
  '...................',
  '.#..#..#..#..#..#..',
];
/** The maze of eight gates. Its master waits in the middle. */
const eightGates = (ward: Ward) => {
  ward.fill('gravel', [0, 1, 19, 10]).land.region(DRILL_REGION, ward.area([0, 1, 19, 10]));
  MAZE.forEach((row, dy) => {
    [...row].forEach((sign, dx) => {
      if (sign === '#') ward.put(ward.chance() < 0.45 ? 'stele' : 'rock', dx, dy + 1);
    });
  });
  return ward
    .put('stele', 18, 11)
    .spot('general', 9, 6)
    .spot('stele', 18, 11)
    .spot('captain', 5, 2)
    .spot('recruit1', 3, 9)
    .spot('recruit2', 14, 9);
};

export const city = town({
  name: '成都',
  tiles: 'jadeTown',
  style: { ...styles.west, trees: ['bamboo', 'blossom', 'bambooThick', 'pineOld'] },
  seed: 29,
  sky: skies.mist,
  air: 'butterflies',
  avenue: { beside: ['bamboo', 'bambooThick', 'bamboo', 'flowersWhite'] },
  open: ['south'],
  wards: { northWest: palace, northEast: shops, southWest: eightGates, southEast: brocade },
  centre: (land) => land.put('well', 22, 23).put('plazaRing', 24, 22).put('flowerTub', 27, 19).put('flowerTub', 27, 23),
});

city.land.alive(
  lively('$brocade', [30, 19]),
  lively('$brocade', [19, 19]),
  lively('$brocade', [41, 31], { faces: 4 }),
  lively('$panda', [33, 19]),
  lively('$panda', [16, 19], { faces: 4 }),
);
city.land.keepFree([14, 18, 8, 2]).keepFree([28, 18, 7, 2]);
