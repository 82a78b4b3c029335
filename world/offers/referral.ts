/** Rewards of referral codes: a gift for the new player, and rewards for the friend when the new player rises. */
import type { RewardObject } from '../../src/state/rows';
import { goods } from '../tables/build';
import { gearIdByName } from '../tables/equipment/gear';
import { heroId } from '../tables/heroes/roster';
import { itemIds } from '../tables/items/ids';

/** Level of the leader from which a player has a code to give away. Below it, players may enter one. */
export const promoterLevel = 40;

export const newcomerGift: RewardObject = {
  addyuanbao: 100,
  addGold: 20_000,
  weapons: goods([gearIdByName('百炼弓'), 1]),
  souls: goods([heroId('孙尚香'), 10]),
  items: goods([itemIds.expFruit, 10]),
};

interface Milestone extends RewardObject {
  id: number;
  note: string;
  count: number;
}

const { bronzeOrder, silverOrder, goldOrder, expFruit, fruitBox, gradeScroll, recastToken, strengthenStone } = itemIds;

const levels: readonly (readonly [friends: number, level: number, reward: RewardObject])[] = [
  [1, 20, { addGold: 10_000, items: goods([expFruit, 5]) }],
  [1, 40, { addyuanbao: 50, items: goods([bronzeOrder, 10], [strengthenStone, 20]) }],
  [3, 40, { addyuanbao: 100, items: goods([silverOrder, 5], [expFruit, 10], [fruitBox, 1]) }],
  [5, 40, { addyuanbao: 150, items: goods([silverOrder, 10], [recastToken, 2], [fruitBox, 1]) }],
  [5, 60, { addyuanbao: 200, items: goods([goldOrder, 3], [gradeScroll, 3], [fruitBox, 2]) }],
  [10, 60, { addyuanbao: 300, items: goods([goldOrder, 5], [gradeScroll, 5], [fruitBox, 3]) }],
];

/** Rewards for friends who have reached a level. */
export const friendLevels: readonly (Milestone & { level: number })[] = levels.map(([count, level, reward], index) => ({
  id: index + 1,
  level,
  note: `${count}位小伙伴达到${level}级`,
  count,
  ...reward,
}));

const sums: readonly (readonly [yuan: number, reward: RewardObject])[] = [
  [30, { addGold: 10_000, items: goods([strengthenStone, 20]) }],
  [100, { addyuanbao: 50, items: goods([bronzeOrder, 20], [expFruit, 5]) }],
  [500, { addyuanbao: 100, items: goods([silverOrder, 10], [recastToken, 3]) }],
  [2000, { addyuanbao: 200, items: goods([goldOrder, 3], [gradeScroll, 5], [fruitBox, 1]) }],
  [5000, { addyuanbao: 300, items: goods([goldOrder, 8], [gradeScroll, 10], [fruitBox, 3]) }],
];

/** Rewards for the yuan that all friends together have paid. */
export const friendRecharges: readonly Milestone[] = sums.map(([count, reward], index) => ({
  id: index + 1,
  note: '小伙伴累计充值（元）',
  count,
  ...reward,
}));
