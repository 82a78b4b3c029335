/** Packs that the activity window and the gift window sell for money, and the payments of the growth fund. */
import type { PayItem, RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { heroId } from '../../tables/heroes/roster';
import { itemIds, offeredIds } from '../../tables/items/ids';
import { foodTicket } from '../purchases';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, expFruit, gradeScroll, recastToken } = itemIds;
const { sweepOrder, fruitBox } = itemIds;

export interface Pack extends PayItem {
  reward: RewardObject;
}

const offers: readonly (readonly [price: number, title: string, reward: RewardObject])[] = [
  [6, '行军小礼', { addyuanbao: 60, items: goods([expFruit, 10], [strengthenStone, 20]) }],
  [12, '操练小礼', { addyuanbao: 120, items: goods([bronzeOrder, 20], [sweepOrder, 10]) }],
  [30, '强兵之礼', { addyuanbao: 300, addGold: 30_000, items: goods([silverOrder, 10], [expFruit, 20]) }],
  [198, '将相之礼', { addyuanbao: 1980, items: goods([goldOrder, 10], [gradeScroll, 15], [fruitBox, 5]) }],
  [328, '神兵之礼', { addyuanbao: 3280, items: goods([offeredIds.weaponBox, 1], [goldOrder, 15], [recastToken, 30]) }],
  [648, '王侯之礼', { addyuanbao: 6480, items: goods([offeredIds.weaponBox, 2], [goldOrder, 30], [gradeScroll, 30]) }],
];

/** Packs that can be bought once a day. */
export const dailyPacks: readonly Pack[] = offers.map(([price, message, reward]) => ({
  productID: `meiri${price}`,
  price,
  message: `${price}元 ${message}`,
  reward,
}));

export const growthFund: PayItem = { productID: 'chengzhang', price: 68, message: '成长礼包' };

const levels: readonly (readonly [level: number, reward: RewardObject])[] = [
  [5, { addyuanbao: 100, items: goods([expFruit, 5]) }],
  [10, { addyuanbao: 150, items: goods([strengthenStone, 20]) }],
  [15, { addyuanbao: 200, items: goods([bronzeOrder, 20]) }],
  [20, { addyuanbao: 200, items: goods([expFruit, 10], [strengthenStone, 30]) }],
  [25, { addyuanbao: 250, items: goods([silverOrder, 5]) }],
  [30, { addyuanbao: 300, items: goods([silverOrder, 8], [recastToken, 3]) }],
  [40, { addyuanbao: 400, items: goods([gradeScroll, 3], [fruitBox, 1]) }],
  [50, { addyuanbao: 500, items: goods([goldOrder, 3], [fruitBox, 2]) }],
  [60, { addyuanbao: 600, items: goods([goldOrder, 5], [gradeScroll, 5]) }],
  [80, { addyuanbao: 800, items: goods([goldOrder, 10], [gradeScroll, 10], [fruitBox, 3]) }],
];

/** Payments of the growth fund. `number` is the level that the leader needs. */
export const fundRewards: readonly (RewardObject & { id: number; number: number })[] = levels.map(
  ([number, reward], index) => ({ id: index + 1, number, ...reward }),
);

/** A pack with a page of its own. */
export interface SpecialPack extends Pack {
  note: string;
  /** Name of its picture, which `world/art/packs` draws. */
  image: string;
}

/** Packs by entry of the gift window. Each pack of an entry opens the next one. */
export const specialPacks: Readonly<Record<string, readonly SpecialPack[]>> = {
  特惠礼包: [
    {
      productID: 'tehui1',
      price: 6,
      message: '启程礼包',
      image: 'pack_journey',
      note: '千里之行，始于足下。乡亲们备下干粮盘缠，送少侠上路。',
      reward: { addyuanbao: 100, addGold: 20_000, items: goods([expFruit, 15], [strengthenStone, 30]) },
    },
    {
      productID: 'tehui2',
      price: 30,
      message: '练兵礼包',
      image: 'pack_drill',
      note: '兵不在多，而在精。张三爷亲自督练，三军脱胎换骨。',
      reward: { addyuanbao: 400, items: goods([bronzeOrder, 40], [silverOrder, 10], [expFruit, 30]) },
    },
    {
      productID: 'tehui3',
      price: 68,
      message: '求贤礼包',
      image: 'pack_sage',
      note: '水镜先生荐一贤士：颍川徐庶，字元直。得此将魂，即可请他出山相助。',
      reward: { addyuanbao: 800, souls: goods([heroId('徐庶'), 80]), items: goods([gradeScroll, 5]) },
    },
    {
      productID: 'tehui4',
      price: 128,
      message: '神兵礼包',
      image: 'pack_arms',
      note: '炉火彻夜不熄，只为铸一柄神兵。六件神兵，任选其一。',
      reward: { addyuanbao: 1500, items: goods([offeredIds.weaponBox, 1], [goldOrder, 10], [recastToken, 10]) },
    },
  ],
  粮票: [
    {
      productID: foodTicket.productID,
      price: foodTicket.price,
      message: foodTicket.message,
      image: 'pack_food',
      note: `${foodTicket.days}日之内，每日首次登录得粮草${foodTicket.food}，合计如下。`,
      reward: { addFood: foodTicket.food * foodTicket.days },
    },
  ],
};
