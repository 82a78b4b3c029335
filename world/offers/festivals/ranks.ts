/** The gift pack of each VIP level. It can be bought once, for about a third of its worth. */
import type { RewardObject } from '../../../src/state/rows';
import { goods, rounded } from '../../tables/build';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, expFruit, gradeScroll, recastToken } = itemIds;
const { dragonCoin, fruitBox } = itemIds;

/** Coins that one yuanbao is worth. */
const COINS = 100;

/** Rounds a number of things: small ones up, others to a multiple of five. */
const neat = (count: number) => (count < 8 ? Math.ceil(count) : 5 * Math.round(count / 5));

/** Useful things for each stage of the game, with their worth in yuanbao. */
const supplies = {
  early: [
    [bronzeOrder, 3],
    [strengthenStone, 0.8],
    [expFruit, 1.5],
  ],
  later: [
    [silverOrder, 15],
    [fruitBox, 4],
    [recastToken, 3],
  ],
  late: [
    [goldOrder, 60],
    [gradeScroll, 40],
    [dragonCoin, 8],
  ],
} as const;

/** Packs by VIP level, from 0 on. */
const ranks: readonly (readonly [price: number, stage: keyof typeof supplies, hero: string, shards: number])[] = [
  [10, 'early', '廖化', 1],
  [20, 'early', '廖化', 2],
  [30, 'early', '周仓', 3],
  [50, 'early', '王平', 5],
  [80, 'early', '马岱', 3],
  [120, 'early', '黄月英', 4],
  [180, 'later', '张苞', 6],
  [280, 'later', '姜维', 5],
  [380, 'later', '庞统', 6],
  [480, 'later', '黄忠', 8],
  [580, 'later', '太史慈', 10],
  [680, 'later', '张辽', 6],
  [880, 'late', '周瑜', 8],
  [1080, 'late', '马超', 10],
  [1280, 'late', '诸葛亮', 12],
  [1580, 'late', '赵云', 14],
  [1880, 'late', '关羽', 16],
  [2280, 'late', '吕布', 20],
];

export const rankPacks: readonly (RewardObject & { id: number; viplevel: number; yuanbao: number })[] = ranks.map(
  ([price, stage, hero, shards], viplevel) => ({
    id: viplevel + 1,
    viplevel,
    yuanbao: price,
    souls: goods([heroId(hero), shards]),
    items: supplies[stage].map(([id, worth]) => ({ id, count: neat((price * 0.45) / worth) })),
    addGold: rounded((price * COINS) / 2),
    addFood: rounded((price * COINS) / 2),
  }),
);
