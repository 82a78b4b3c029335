/** Computer players, who fill the arena and the rankings of a new server. */
import type { RewardTier } from '../../src/state/rows';
import { goods } from '../tables/build';
import { itemIds } from '../tables/items/ids';
import { nickname } from '../tables/nicknames';

export interface Rival {
  name: string;
  level: number;
}

const COUNT = 60;
const HIGHEST_LEVEL = 60;
/** Number of the first name. The computer players of the legions' ladder have the names before it. */
const FIRST_NAME = 5001;

/** Computer players, the strongest first. */
export const rivals: readonly Rival[] = Array.from({ length: COUNT }, (_, index) => ({
  name: nickname(FIRST_NAME + index),
  level: Math.max(3, Math.round(HIGHEST_LEVEL * (1 - index / COUNT) ** 1.5)),
}));

const tier = (title: string, range: RewardTier['range'], addyuanbao: number, scrolls: number): RewardTier => ({
  title,
  range,
  addyuanbao,
  items: goods([itemIds.meritScroll, scrolls]),
});

/** Daily rewards of the arena by rank. */
export const arenaTiers: readonly RewardTier[] = [
  tier('榜首', [1], 100, 20),
  tier('三甲', [2, 3], 80, 15),
  tier('前十名', [4, 10], 60, 10),
  tier('前三十名', [11, 30], 40, 6),
  tier('榜上有名', [31, 200], 20, 3),
];
