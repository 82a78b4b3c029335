/** Finds the reward of a rank. */
import type { RewardTier } from '../../../state/rows';

export const covers = ({ range: [from, to = from] }: RewardTier, rank: number): boolean => rank >= from && rank <= to;

export const tierOf = (tiers: readonly RewardTier[], rank: number): RewardTier | undefined =>
  tiers.find((tier) => covers(tier, rank));
