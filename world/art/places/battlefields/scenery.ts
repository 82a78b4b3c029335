/** Scenery of the battlefields: their time of day, and things that are only there to be seen. */
import type { skies } from '../daylight';
import type { ThingName } from '../tiles/things';
import { type FieldName, fieldName } from './plans';

/** A thing, the tile on which the left end of its foot stands, and its size. Most are smaller than on maps. */
export type PlacedThing = readonly [name: ThingName, column: number, row: number, size?: number];

/** Middle and reach of a mark on the ground, in tiles. */
export interface FieldMark {
  column: number;
  row: number;
  reach: number;
}

interface Scenery {
  /** Time of day; left out for a clear day. */
  sky?: keyof typeof skies;
  spots?: readonly PlacedThing[];
  /** Signs that an army has drawn on the ground so that its troops find their places. */
  chart?: FieldMark;
  /** Tiles that a heavy weapon reaches. It has cut a line around them into the ground. */
  swept?: FieldMark;
}

/** A thing at the left side of a field, and the same at the right. `columns` is the width of the field. */
const pair = (name: ThingName, column: number, row: number, columns: number, size = 0.8, width = 1): PlacedThing[] => [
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
    // 张梁 stands in the middle with his sabre.
    swept: { column: 11.5, row: 4.5, reach: 1.5 },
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
      // The cart that somebody has to push into the gap of the wall.
      ['cart', 2.8, 5.8, 0.7],
      ['lanternPost', 8, 4, 0.8],
      ['lanternPost', 11, 4, 0.8],
      ['well', 14.6, 4, 0.8],
      ['washing', 5, 3, 0.6],
    ],
  },
  火烧博望: {
    sky: 'sand',
    spots: [
      // Goods that the retreating army left on the road as a bait.
      ['flagShu', 1, 4, 0.8],
      ['sacks', 4.1, 4.1, 0.7],
      ['cart', 4.7, 4.1, 0.8],
      ['crates', 9, 4.1, 0.7],
      ['barrel', 9.8, 4.2, 0.7],
      ['cart', 9.2, 7.1, 0.8],
      ['baskets', 11, 7, 0.7],
      ['sacks', 2.1, 7.2, 0.7],
      ['signpost', 0.2, 7, 0.8],
      ['stump', 7, 4, 0.8],
      ['log', 6.1, 7.1, 0.7],
      ['bareTree', 2.2, 3.9, 0.7],
      ['bareTree', 10.5, 4, 0.76],
      ['bareTree', 15.4, 7.2, 0.7],
      ['boulder', 14.3, 4, 0.6],
      ['boulder', 3.6, 7.2, 0.5],
      ['fallenLeaves', 12.6, 4.4],
      ['fallenLeaves', 15.8, 7.6],
      // The army that follows.
      ['flagWei', 17, 4, 0.9],
      ['flagWei', 20, 4, 0.9],
      ['flagWei', 20, 7, 0.9],
      ['warDrum', 18.6, 4, 0.8],
      ['weaponRack', 18.4, 7.1, 0.66],
    ],
  },
  长坂救主: {
    sky: 'dust',
    spots: [
      ['namedStone', 17, 4.2, 0.6],
      // A hundred thousand people flee towards the bridge. What is too heavy stays behind.
      ['refugeeCart', 1, 4.1, 0.7],
      ['refugeeCart', 8, 4.1, 0.7],
      ['refugeeCart', 13, 6.1, 0.7],
      ['refugeeCart', 14.4, 4.2, 0.7],
      ['refugeeCart', 16.4, 6.1, 0.7],
      ['refugeeCart', 18.3, 4.2, 0.7],
      ['refugeeCart', 22.4, 6.2, 0.7],
      ['cart', 3, 6.1, 0.7],
      ['crates', 6, 4, 0.7],
      ['sacks', 2.8, 4.2, 0.7],
      ['barrel', 8, 6, 0.7],
      ['fallenBanner', 13.4, 7.3, 0.7],
      ['arrows', 5, 7.2, 0.8],
      ['washing', 6.4, 2.2, 0.6],
      ['well', 7.2, 3, 0.7],
      ['baskets', 7.4, 6.2, 0.7],
      ['cart', 8.4, 9.2, 0.7],
      ['chestOpen', 1.2, 6.1, 0.7],
      ['sacks', 12, 6.2, 0.6],
      ['bareTree', 13.9, 2.4, 0.8],
      ['bareTree', 0.6, 6.9, 0.8],
      ['boulder', 15.2, 2.2, 0.6],
      ['boulder', 18.2, 7.4, 0.5],
      ['grave', 16.1, 7, 0.8],
      ['grave', 16.9, 7.2, 0.8],
      ['flagWei', 0, 3, 0.8],
      ['flagWei', 15.1, 9.2, 0.8],
      ['willow', 18.4, 1.4, 0.7],
      ['reeds', 19, 7, 0.9],
      ['reeds', 19, 9, 0.9],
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
      ['warDrum', 0.2, 6, 0.8],
      ['weaponRack', 2.2, 2.2, 0.66],
      ['catapult', 3, 7.2, 0.7],
      ['willow', 9, 2, 0.7],
      ['willow', 10.4, 10, 0.7],
      ['willow', 5, 1.2, 0.7],
      ['willow', 4.7, 10, 0.7],
      ['stele', 10.2, 3, 0.7],
      ['boulder', 4.4, 5.4, 0.5],
      ['boulder', 10, 6.3, 0.5],
      ['log', 10.6, 5.2, 0.7],
      ['reeds', 6, 2, 0.9],
      ['reeds', 9, 5.8, 0.9],
      ['reeds', 6, 8.9, 0.9],
      ['bareTree', 3.2, 3, 0.7],
      ['campfire', 12.8, 6.3, 0.7],
      ['barrel', 11.3, 6.2, 0.7],
      // The horses of the false army stand at this trough.
      ['trough', 12, 2.1, 0.5],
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
      // Oil, hidden on the small ship in the east.
      ...[15, 15.3, 15.6].map((column): PlacedThing => ['barrel', column, 7.5, 0.5]),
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
      ...pair('catapult', 2, 7.2, 19, 0.7, 1.4),
      ...pair('weaponRack', 5.9, 10.2, 19, 0.66, 1.4),
      ...pair('boulder', 3.2, 4.2, 19, 0.6, 1.2),
    ],
  },
  乌巢送柴: {
    sky: 'night',
    spots: [
      ['supper', 8.1, 6, 0.7],
      ['campfire', 7, 6, 0.8],
      ['fireBasket', 4.9, 3.1, 0.8],
      ['fireBasket', 12, 3, 0.8],
      ['barrel', 11.4, 2.2, 0.7],
      ['sacks', 9.1, 2.1, 0.7],
      ['cart', 0.2, 3, 0.8],
      ['flagQun', 5.6, 2.1, 0.8],
    ],
  },
  北宫守门: {
    sky: 'ruins',
    spots: [
      ['throne', 7.1, 2, 0.9],
      ...pair('brazier', 5.8, 2.2, 16, 0.8),
      ...pair('pillar', 4, 3.4, 16, 0.7, 0.7),
      ...pair('pillar', 4, 6, 16, 0.7, 0.7),
      ...pair('screen', 1, 2, 16, 0.8, 1.7),
      ...pair('vase', 3, 2, 16, 0.7),
      ...pair('armourStand', 0.2, 4, 16, 0.7),
      ...pair('armourStand', 0.2, 6, 16, 0.7),
      // Posts of the door.
      ...pair('pillar', 6.5, 7.05, 16, 0.7, 0.7),
      ...pair('fireBasket', 5.4, 7.1, 16, 0.8, 0.8),
      ...pair('campfire', 1.6, 5.6, 16, 1),
      ...pair('burntPillar', 2, 9, 16, 0.8),
      ...pair('campfire', 1, 10, 16, 1),
      ['fallenBeam', 11.8, 11, 0.7],
      ['rubble', 1.6, 11.2, 0.7],
      ['flagQun', 4, 10, 0.8],
      ['flagQun', 11, 10, 0.8],
      // The bar of the door.
      ['log', 2, 3.9, 0.5],
    ],
  },
  八门金锁: {
    sky: 'mist',
    chart: { column: 10, row: 6.5, reach: 5.2 },
    spots: [
      ['watchTower', 8.1, 4.4, 0.6],
      ['flagWei', 7, 5, 0.8],
      ['flagWei', 12, 5, 0.8],
      ['campfire', 16, 12.6, 0.7],
      ['warDrum', 13, 5.4, 0.7],
      ['supper', 10.4, 6.4, 0.5],
      ['catapult', 5, 4.2, 0.6],
      ['catapult', 13.6, 4.2, 0.6],
      ['weaponRack', 5.2, 9.4, 0.6],
      ['weaponRack', 13.4, 9.4, 0.6],
      ...pair('boulder', 1, 8.4, 20, 0.6, 1.2),
      ['cart', 5, 12.6, 0.7],
      ['sacks', 14.6, 12.9, 0.7],
    ],
  },
};

export const sceneryOf = (number: number): Scenery => scenery[fieldName(number)];
const NIGHTS: readonly Scenery['sky'][] = ['night', 'ruins'];
export const isAtNight = (number: number): boolean => NIGHTS.includes(sceneryOf(number).sky);
