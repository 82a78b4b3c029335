/** Purchases for money, the benefits of VIP levels, and the rewards for the first recharge and for larger sums. */
import type { PayItem, RewardObject } from '../../src/state/rows';
import { goods, series } from '../tables/build';
import { gearIdByName } from '../tables/equipment/gear';
import { heroId } from '../tables/heroes/roster';
import { itemIds } from '../tables/items/ids';

const YUANBAO_FOR_A_YUAN = 10;

/** Packs of yuanbao. The first purchase of each pack gives `extra` in addition. */
export const packs: readonly (Required<PayItem> & { gold: number; extra: number })[] = [6, 30, 98, 198, 328, 648].map(
  (price, index) => {
    const gold = price * YUANBAO_FOR_A_YUAN;
    return {
      productID: `yuanbao${index + 1}`,
      price,
      message: `${gold}元宝`,
      gold,
      extra: gold,
      steamshopID: 1000 + index + 1,
    };
  },
);

export interface MonthCard extends PayItem {
  days: number;
  /** Hero who joins with the first card of this kind. */
  hero: number;
  /** Reward for each day of the card. */
  daily: RewardObject;
  /** True if the card includes a food ticket for the same time. */
  withFood?: boolean;
}

/** Month cards in the order of their tabs. */
export const monthCards: readonly MonthCard[] = [
  {
    productID: 'yueka1',
    price: 30,
    message: '超值月卡',
    days: 30,
    hero: heroId('貂蝉'),
    daily: { addyuanbao: 100, addGold: 5000, items: goods([itemIds.wheelTicket, 1]) },
  },
  {
    productID: 'yueka2',
    price: 68,
    message: '至尊月卡',
    days: 30,
    hero: heroId('孙策'),
    daily: { addyuanbao: 200, addGold: 10_000, items: goods([itemIds.bronzeOrder, 5], [itemIds.wheelTicket, 2]) },
    withFood: true,
  },
  {
    productID: 'yueka3',
    price: 128,
    message: '超值季卡',
    days: 90,
    hero: heroId('蔡文姬'),
    daily: { addyuanbao: 120, addGold: 8000, items: goods([itemIds.expFruit, 3], [itemIds.wheelTicket, 1]) },
  },
];

/** Ticket that gives food at the first log-in of each day. */
export const foodTicket: PayItem & { food: number; days: number } = {
  productID: 'liangpiao',
  price: 30,
  message: '粮票',
  food: 5000,
  days: 30,
};

/** Experience that each VIP level needs: one point for each yuan. It doubles with each level except the last two. */
export const vipExperience: readonly number[] = [0, ...series(15, (level) => 2 ** level), 48_888, 65_888];

/**
 * Features that open at a VIP level, with the text that tells of them. Those for fights in formation don't exist on
 * realms of wars.
 */
export const vipOpens: readonly (readonly [level: number, title: string, message: string, isForLines?: true])[] = [
  [1, '耕作加时', '已开启'],
  [2, '二倍速战斗', '已开启', true],
  [4, '第六套阵容', '已开启', true],
  [6, '三倍速战斗', '已开启', true],
  [12, '一键寻敌', '已开启', true],
];

export const firstRecharge: RewardObject & { id: number } = {
  id: 1,
  addyuanbao: 300,
  addGold: 50_000,
  // Enough shards for 孙尚香 to join.
  souls: goods([heroId('孙尚香'), 80]),
  weapons: goods([gearIdByName('天罡弓'), 1]),
  items: goods([itemIds.fruitBox, 5], [itemIds.silverOrder, 20]),
};

const tiers: readonly (readonly [yuan: number, reward: RewardObject])[] = [
  [100, { addGold: 50_000, items: goods([itemIds.fruitBox, 2], [itemIds.silverOrder, 10], [itemIds.expFruit, 20]) }],
  [
    500,
    { addGold: 100_000, items: goods([itemIds.gradeScroll, 10], [itemIds.fruitBox, 5], [itemIds.silverOrder, 20]) },
  ],
  [1000, { addGold: 200_000, souls: goods([heroId('马超'), 40]), items: goods([itemIds.gradeScroll, 30]) }],
  [2000, { addGold: 500_000, souls: goods([heroId('赵云'), 60]), items: goods([itemIds.goldOrder, 20]) }],
  [5000, { addGold: 1_000_000, souls: goods([heroId('吕布'), 80]), items: goods([itemIds.recastToken, 30]) }],
];

/** Rewards for the sum of all recharges within a month. */
export const rechargeTiers: readonly (RewardObject & { id: number; name: string; number: number })[] = tiers.map(
  ([number, reward], index) => ({ id: index + 1, name: '累计充值（元）', number, ...reward }),
);
