/** The bosses that all players of a server wear down together, and what the harm done to them earns. */
import type { RewardTier } from '../../src/state/rows';
import { goods } from '../tables/build';
import { itemIds } from '../tables/items/ids';

/** How often they rise again, fallen or not. */
export const BOSSES_RETURN = 2 * 3_600_000;

export interface BossPlan {
  /** Whose spirit it is. */
  hero: string;
  name: string;
  /** Where he rises, in words. */
  place: string;
  health: number;
  /** Of the teams that he suits. */
  level: number;
}

/** A spirit strikes as somebody so far below the teams that he suits: they hold out against him to the last round. */
export const SPIRITS_BELOW = 20;

/**
 * In the order of the table of bosses. Fights of many teams have shown what health is right (`trials/fights/`): at his
 * level a fight takes about an eighth of it, and a few stronger players bring him down together before he returns.
 */
export const bossPlans: readonly BossPlan[] = [
  { hero: '张角', name: '潭底战魂·张角', place: '青龙潭', health: 700_000, level: 25 },
  { hero: '吕布', name: '关前战魂·吕布', place: '虎牢关前', health: 1_200_000, level: 35 },
  { hero: '董卓', name: '宫阙战魂·董卓', place: '洛阳北门外的旧宫', health: 1_800_000, level: 45 },
];

const tier = (title: string, range: RewardTier['range'], addyuanbao: number, stones: number): RewardTier => ({
  title,
  range,
  addyuanbao,
  addGold: stones * 500,
  items: goods([itemIds.strengthenStone, stones]),
});

/** By the place in the order of harm. They return several times in an evening, so that each time brings a little. */
export const bossTiers: readonly RewardTier[] = [
  tier('第一名', [1], 15, 10),
  tier('第二至三名', [2, 3], 12, 8),
  tier('第四至十名', [4, 10], 9, 6),
  tier('第十一至五十名', [11, 50], 6, 4),
  tier('参战有功', [51, 9999], 3, 2),
];
