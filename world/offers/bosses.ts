/** The bosses that all players of a server fight together, and the rewards for the damage done to them. */
import type { RewardTier } from '../../src/state/rows';
import { goods } from '../tables/build';
import { itemIds } from '../tables/items/ids';

/** Milliseconds after which all bosses return with full health, whether they were beaten or not. */
export const BOSSES_RETURN = 2 * 3_600_000;

export interface BossPlan {
  /** Name of the hero whose spirit the boss is. */
  hero: string;
  name: string;
  /** Name of the place where the boss appears. */
  place: string;
  health: number;
  /** Level of the teams for which the boss is made. */
  level: number;
}

/**
 * Levels by which a boss is weaker than the teams for which it is made. So these teams survive until the last round.
 */
export const SPIRITS_BELOW = 20;

/**
 * Bosses in the order of their table. Their health was found by trial fights (`trials/fights/`): a team of the right
 * level takes about an eighth of it in one fight, and a few stronger players beat the boss together before it returns.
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

/** Rewards by rank in damage. They are small, because bosses return several times in an evening. */
export const bossTiers: readonly RewardTier[] = [
  tier('第一名', [1], 15, 10),
  tier('第二至三名', [2, 3], 12, 8),
  tier('第四至十名', [4, 10], 9, 6),
  tier('第十一至五十名', [11, 50], 6, 4),
  tier('参战有功', [51, 9999], 3, 2),
];
