/** Old trees in the wild: their places, and the fruit for players whose heroes wait under them. */
import type { IdCount } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { crops } from '../../tables/items/crops';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { farmPlans } from './farms';

export interface WildTreePlan {
  name: string;
  /** Kind of farm as which the tree counts while heroes wait under it. */
  treetype: number;
  reward: readonly IdCount[];
}

const FIRST_TREE = 3;
const LAST_TREE = 9;
const SIZES = 4;
const FRUITS = 5;

/** Trees by kind. Each gives its fruit and a good seedling. */
export const wildTrees: readonly WildTreePlan[] = crops.flatMap(([, kind], index) => {
  const { name, item } = farmPlans[kind]!;
  const seedling = itemIds.firstSeedling + index * SIZES + 1;
  const isTree = kind >= FIRST_TREE && kind <= LAST_TREE;
  return isTree ? [{ name: `野生${name}`, treetype: kind, reward: goods([item, FRUITS], [seedling, 1]) }] : [];
});

/** Places for trees, away from the roads. Each has room for one. */
export const clearings: readonly (readonly [map: number, x: number, y: number])[] = [
  [placeIds.orchard, 33, 6],
  [placeIds.orchard, 40, 8],
  [placeIds.turbanCamp, 11, 8],
  [placeIds.guangzong, 16, 7],
  [placeIds.bowang, 12, 5],
  [placeIds.bowang, 44, 5],
  [placeIds.bowang, 8, 22],
  [placeIds.changban, 10, 5],
  [placeIds.changban, 33, 6],
  [placeIds.changban, 12, 24],
  [placeIds.redCliffs, 10, 5],
];

/** Minutes until the fruit falls, and minutes after which a tree without heroes disappears. */
export const treeTimes = { bears: 20, withers: 180 } as const;
/** Number of trees on a realm. Below `fewest`, new ones appear at once; up to `most`, one after a while. */
export const treeCounts = { fewest: 4, most: 8 } as const;
export const MINUTES_TO_NEXT_TREE = 10;
