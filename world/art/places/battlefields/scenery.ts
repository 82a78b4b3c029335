/** What makes a battlefield a place: its time of day, and things that only stand there to be seen. */
import type { skies } from '../../../maps/land/daylight';
import type { ThingName } from '../tiles/things';
import { type FieldName, fieldOf } from './plans';

/** The thing, the tile on which the left end of its foot stands, and its size; most are smaller than on maps. */
export type Spot = readonly [name: ThingName, column: number, row: number, size?: number];

interface Scenery {
  /** Nothing for a clear day. */
  sky?: keyof typeof skies;
  spots?: readonly Spot[];
}

/** One at each side of a field of so many columns. */
const pair = (name: ThingName, column: number, row: number, columns: number, size = 0.8, width = 1): Spot[] => [
  [name, column, row, size],
  [name, columns - column - width, row, size],
];

const scenery: Readonly<Record<FieldName, Scenery>> = {
  乌巢劫粮: {
    sky: 'night',
    spots: [...pair('watchTower', 2.4, 7, 19, 0.72, 1.4), ['cart', 0.4, 9, 0.8], ...pair('fireBasket', 7, 12, 19)],
  },
  桃园剿匪: {
    sky: 'evening',
    spots: [
      ['wayGate', 0, 4, 0.6],
      ['petals', 3, 4],
      ['petals', 6, 7],
      ['petals', 8, 3],
      ['cart', 16, 1, 0.8],
      ['crates', 17, 3, 0.8],
      ['chest', 16, 5, 0.8],
      ['campfire', 17, 5, 0.9],
      ['weaponRack', 16, 8, 0.7],
      ['barrel', 14, 1, 0.8],
    ],
  },
  阵前单挑: {
    sky: 'dusk',
    spots: [
      ['grandTent', 7.1, 1, 0.76],
      ['streamerLeft', 5.4, 1.3, 0.6],
      ['streamerRight', 12, 1.3, 0.6],
      ...pair('fireBasket', 1, 1, 18),
      ...pair('fireBasket', 6.8, 7, 18),
      ...pair('fireBasket', 1, 7, 18),
      ...pair('warDrum', 4, 1, 18, 0.8),
      ...pair('flagTurban', 3, 8, 18),
      ...pair('flagTurban', 6, 9, 18),
    ],
  },
  决战广宗: {
    sky: 'smoke',
    spots: [
      ['grandTent', 8.2, 0.5, 0.74],
      ['streamerLeft', 6.6, 1.4, 0.62],
      ['streamerRight', 13.4, 1.4, 0.62],
      ...pair('fireBasket', 8.6, 4.1, 21, 0.7),
      ...pair('flagTurban', 5, 4, 21, 0.7),
      ...pair('flagTurban', 2, 4, 21, 0.7),
      ...pair('catapult', 3, 12, 20, 0.7, 2),
      ['flagShu', 9, 13, 0.8],
      ['flagShu', 12, 13, 0.8],
    ],
  },
  新野守粮: {
    sky: 'evening',
    spots: [
      ['supper', 12.2, 9.2, 0.6],
      ['barrel', 7.6, 7.6, 0.7],
      ['crates', 11.5, 7.6, 0.7],
      ['cart', 2, 8, 0.7],
      ['lanternPost', 8, 4, 0.8],
      ['lanternPost', 11, 4, 0.8],
      ['well', 14.6, 4, 0.8],
      ['washing', 5, 3, 0.6],
    ],
  },
  火烧博望: {
    sky: 'sand',
    spots: [
      ['flagWei', 20, 4, 0.9],
      ['flagWei', 20, 7, 0.9],
      ['bareTree', 3, 4, 0.7],
      ['bareTree', 17, 9, 0.7],
      ['signpost', 5, 4, 0.8],
    ],
  },
  长坂救主: {
    sky: 'dust',
    spots: [
      ['namedStone', 17, 4.2, 0.6],
      ['cart', 3, 6, 0.7],
      ['crates', 6, 4, 0.7],
      ['sacks', 2, 4, 0.7],
      ['barrel', 8, 6, 0.7],
      ['flagShu', 22, 4, 0.8],
      ['flagShu', 22, 7, 0.8],
    ],
  },
  断喝当阳: {
    sky: 'dust',
    spots: [
      ['flagShu', 9, 3, 0.9],
      ['flagWei', 0, 3, 0.9],
      ['flagWei', 1, 6, 0.9],
      ['willow', 9, 2, 0.7],
      ['willow', 10.4, 10, 0.7],
    ],
  },
  火烧赤壁: {
    sky: 'night',
    spots: [
      ['redCliff', -0.4, 4.2, 0.56],
      ...pair('fireBasket', 7, 13, 20),
      ...pair('fireBasket', 5, 2, 20),
      ['flagWei', 9, 2, 0.8],
      ['flagWei', 13, 2, 0.8],
    ],
  },
  虎牢关前: {
    sky: 'war',
    spots: [
      ...pair('fireBasket', 7.4, 3, 19, 0.8),
      ...pair('flagQun', 5, 3, 19, 0.8),
      ...pair('warDrum', 4, 8, 19, 0.9),
      ...pair('flagShu', 5, 10, 19, 0.9),
      ...pair('flagWei', 1, 10, 19, 0.9),
    ],
  },
  八门金锁: {
    sky: 'mist',
    spots: [
      ['watchTower', 8.1, 4.4, 0.6],
      ['flagWei', 7, 5, 0.8],
      ['flagWei', 12, 5, 0.8],
      ['campfire', 16, 12.6, 0.7],
    ],
  },
};

export const sceneryOf = (number: number): Scenery => scenery[fieldOf(number)];
export const isAtNight = (number: number): boolean => sceneryOf(number).sky === 'night';
