/** Rankings of spending and recharges: the reward of each rank, and the sums that computer players reach. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, goldOrder, expFruit, gradeScroll, recastToken, strengthenStone } = itemIds;
const { dragonCoin, fruitBox, sweepOrder, wheelTicket } = itemIds;

interface RankReward extends RewardObject {
  id: number;
  /** First and last rank. */
  scope: [from: number, to: number];
}

export interface Ranking {
  about: string;
  /** Sum that the best computer player has at the end. All sums of computer players are multiples of `step`. */
  best: number;
  step: number;
  rewards: readonly RankReward[];
  extras: readonly (RewardObject & { id: number })[];
}

const SCOPES: readonly (readonly [from: number, to: number])[] = [
  [1, 1],
  [2, 3],
  [4, 10],
  [11, 20],
  [21, 50],
];

type Prize = readonly [reward: RewardObject, extra: RewardObject];

const ranking = (about: string, best: number, step: number, ...prizes: readonly Prize[]): Ranking => ({
  about,
  best,
  step,
  rewards: prizes.map(([reward], index) => ({ id: index + 1, scope: [...SCOPES[index]!], ...reward })),
  extras: prizes.map(([, extra], index) => ({ id: index + 1, ...extra })),
});

const souls = (name: string, count: number): RewardObject => ({ souls: goods([heroId(name), count]) });
const some = (item: number, count: number): RewardObject => ({ items: goods([item, count]) });

export const rankings = {
  consumeFoodRank: ranking(
    '兵马未动，粮草先行。活动结束后依名次犒赏三军，登录即得。',
    60_000,
    1,
    [{ addFood: 30_000, items: goods([silverOrder, 15], [fruitBox, 3]) }, souls('鲁肃', 10)],
    [{ addFood: 20_000, items: goods([silverOrder, 10], [fruitBox, 2]) }, souls('鲁肃', 6)],
    [{ addFood: 10_000, items: goods([silverOrder, 5], [fruitBox, 1]) }, souls('鲁肃', 3)],
    [{ addFood: 6000, items: goods([bronzeOrder, 20]) }, some(sweepOrder, 10)],
    [{ addFood: 3000, items: goods([bronzeOrder, 10]) }, some(sweepOrder, 5)],
  ),
  xiaoHaoRanking: ranking(
    '千金散尽还复来。活动结束后依名次发放回礼，登录即得。',
    3000,
    10,
    [{ addyuanbao: 500, items: goods([goldOrder, 10], [gradeScroll, 5]) }, some(wheelTicket, 10)],
    [{ addyuanbao: 300, items: goods([goldOrder, 6], [gradeScroll, 3]) }, some(wheelTicket, 6)],
    [{ addyuanbao: 150, items: goods([goldOrder, 3], [recastToken, 5]) }, some(wheelTicket, 3)],
    [{ addyuanbao: 80, items: goods([silverOrder, 5]) }, some(strengthenStone, 40)],
    [{ addyuanbao: 40, items: goods([bronzeOrder, 10]) }, some(strengthenStone, 20)],
  ),
  payRMBRank: ranking(
    '众人拾柴火焰高。活动结束后依名次发放谢礼，登录即得。',
    648,
    6,
    [{ addyuanbao: 1000, items: goods([goldOrder, 10], [dragonCoin, 10]) }, souls('吕布', 10)],
    [{ addyuanbao: 600, items: goods([goldOrder, 6], [dragonCoin, 6]) }, souls('吕布', 6)],
    [{ addyuanbao: 300, items: goods([silverOrder, 10], [fruitBox, 3]) }, souls('吕布', 3)],
    [{ addyuanbao: 150, items: goods([silverOrder, 5]) }, some(expFruit, 20)],
    [{ addyuanbao: 80, items: goods([bronzeOrder, 10]) }, some(expFruit, 10)],
  ),
} satisfies Record<string, Ranking>;

export type RankingName = keyof typeof rankings;

/** Number of players in a ranking. */
export const LONGEST_RANKING = SCOPES.at(-1)![1];
