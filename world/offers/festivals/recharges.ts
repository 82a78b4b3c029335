/** Rewards for recharges while the activity runs: for several days with a recharge, and for single sums. */
import type { RewardObject } from '../../../src/state/rows';
import { chineseNumber, goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, expFruit, gradeScroll, recastToken } = itemIds;
const { dragonCoin, fruitBox } = itemIds;

const days: readonly (readonly [days: number, reward: RewardObject])[] = [
  [1, { addGold: 10_000, items: goods([expFruit, 5]) }],
  [2, { addGold: 20_000, items: goods([strengthenStone, 20]) }],
  [3, { addyuanbao: 50, items: goods([bronzeOrder, 20], [expFruit, 10]) }],
  [4, { addGold: 30_000, items: goods([silverOrder, 5], [recastToken, 2]) }],
  [5, { addyuanbao: 100, items: goods([gradeScroll, 3], [fruitBox, 1]) }],
  [7, { addyuanbao: 200, items: goods([goldOrder, 5], [gradeScroll, 5], [fruitBox, 2]) }],
];

/** Rewards by number of days on which the player has recharged. */
export const rechargeDays: readonly (RewardObject & { id: number; title: string; number: number })[] = days.map(
  ([number, reward], index) => ({ id: index + 1, title: `充值满${chineseNumber(number)}日`, number, ...reward }),
);

const sums: readonly (readonly [yuan: number, times: number, reward: RewardObject])[] = [
  [6, 5, { addGold: 5000, items: goods([expFruit, 2]) }],
  [30, 3, { addyuanbao: 30, items: goods([strengthenStone, 10], [expFruit, 5]) }],
  [98, 3, { addyuanbao: 100, items: goods([silverOrder, 3], [strengthenStone, 20]) }],
  [198, 2, { addyuanbao: 200, items: goods([silverOrder, 8], [recastToken, 3]) }],
  [328, 2, { addyuanbao: 350, items: goods([goldOrder, 3], [gradeScroll, 3], [fruitBox, 1]) }],
  [648, 1, { addyuanbao: 700, items: goods([goldOrder, 8], [gradeScroll, 8], [dragonCoin, 5], [fruitBox, 3]) }],
];

/** Rewards for a single recharge of at least `number` yuan, up to `countmax` times. */
export const singleRecharges: readonly (RewardObject & {
  id: number;
  note: string;
  number: number;
  countmax: number;
})[] = sums.map(([number, countmax, reward], index) => ({
  id: index + 1,
  note: `单笔充值满${number}元`,
  number,
  countmax,
  ...reward,
}));
