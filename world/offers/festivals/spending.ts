/** Rewards for spending while the activity runs. Players get a part of it back as useful things. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';

/** A reward for reaching a number. */
export interface GoalReward extends RewardObject {
  id: number;
  name: string;
  number: number;
}

const goals = (name: string, rewards: readonly (readonly [number: number, reward: RewardObject])[]): GoalReward[] =>
  rewards.map(([number, reward], index) => ({ id: index + 1, name, number, ...reward }));

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, expFruit, gradeScroll, recastToken } = itemIds;
const { dragonCoin, meritScroll, sweepOrder, fertiliser, fruitBox } = itemIds;

export const yuanbaoSpending = goals('累计消耗元宝', [
  [100, { addGold: 10_000, items: goods([expFruit, 3]) }],
  [300, { items: goods([strengthenStone, 20], [bronzeOrder, 10]) }],
  [800, { addGold: 50_000, items: goods([silverOrder, 10], [recastToken, 2]) }],
  [1500, { addyuanbao: 100, items: goods([gradeScroll, 5], [strengthenStone, 60], [fruitBox, 1]) }],
  [3000, { addyuanbao: 200, items: goods([goldOrder, 5], [dragonCoin, 5], [recastToken, 5], [fruitBox, 2]) }],
  [6000, { addyuanbao: 500, items: goods([goldOrder, 10], [dragonCoin, 10], [gradeScroll, 15], [fruitBox, 4]) }],
]);

export const foodSpending = goals('累计消耗粮草', [
  [1000, { addGold: 3000, items: goods([fertiliser, 2]) }],
  [5000, { addGold: 10_000, items: goods([sweepOrder, 5]) }],
  [20_000, { items: goods([expFruit, 5], [meritScroll, 3]) }],
  [50_000, { addFood: 5000, items: goods([strengthenStone, 30], [bronzeOrder, 10]) }],
  [120_000, { addFood: 10_000, items: goods([silverOrder, 10], [sweepOrder, 20], [fruitBox, 1]) }],
  [300_000, { addyuanbao: 100, addFood: 30_000, items: goods([gradeScroll, 5], [goldOrder, 2], [fruitBox, 2]) }],
]);
