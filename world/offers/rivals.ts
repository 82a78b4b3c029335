/** Players who are always there: they fill the arena and the rankings of a young server. */
import type { RewardTier } from '../../src/state/rows';
import { goods } from '../tables/build';
import { itemIds } from '../tables/items/ids';

const HOMES = ['常山', '河东', '陈留', '琅琊', '南阳', '天水', '会稽', '汝南', '安定', '零陵', '巨鹿', '庐江'];
const TRADES = ['剑客', '游侠', '隐士', '猎户', '书生'];

export interface Rival {
  name: string;
  level: number;
}

const HIGHEST_LEVEL = 60;

/** From the strongest to the weakest. */
export const rivals: readonly Rival[] = TRADES.flatMap((trade) => HOMES.map((home) => `${home}${trade}`)).map(
  (name, index, all) => ({ name, level: Math.max(3, Math.round(HIGHEST_LEVEL * (1 - index / all.length) ** 1.5)) }),
);

const tier = (title: string, range: RewardTier['range'], addyuanbao: number, scrolls: number): RewardTier => ({
  title,
  range,
  addyuanbao,
  items: goods([itemIds.meritScroll, scrolls]),
});

/** Rewards of the arena for each day, by rank. */
export const arenaTiers: readonly RewardTier[] = [
  tier('榜首', [1], 100, 20),
  tier('三甲', [2, 3], 80, 15),
  tier('前十名', [4, 10], 60, 10),
  tier('前三十名', [11, 30], 40, 6),
  tier('榜上有名', [31, 200], 20, 3),
];
