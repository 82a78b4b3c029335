/** The three wheels of fortune. Each has twelve prizes, clockwise from the top, with their chances. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { gearIdByName } from '../../tables/equipment/gear';
import { heroId } from '../../tables/heroes/roster';
import { itemIds, offeredIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, darkIron, expFruit, gradeScroll, recastToken } = itemIds;
const { atkFruit, burstFruit, dragonCoin, fruitBox, meritScroll, suitStone, sweepOrder, wheelChest } = itemIds;

export interface Prize {
  weight: number;
  reward: RewardObject;
}

export interface Wheel {
  about: string;
  /** Most draws while the activity runs; 0 for no limit. */
  most: number;
  prizes: readonly Prize[];
}

const souls = (name: string, count: number): RewardObject => ({ souls: goods([heroId(name), count]) });
const some = (item: number, count: number): RewardObject => ({ items: goods([item, count]) });
const cells = (...rows: readonly (readonly [weight: number, reward: RewardObject])[]): Prize[] =>
  rows.map(([weight, reward]) => ({ weight, reward }));

/** Sums that the chest of the yuanbao wheel may hold. The wheel shows the largest. */
export const chestSums: readonly { weight: number; yuanbao: number }[] = [
  { weight: 70, yuanbao: 300 },
  { weight: 25, yuanbao: 800 },
  { weight: 5, yuanbao: 5000 },
];

/**
 * On average, a prize is worth about the price of a draw. No wheel gives tickets: the client adds a prize only when the
 * pointer rests, so it would offer a draw for a ticket that is already used.
 */
export const wheels = {
  luckyTurnTableYuanbao: {
    about: '每转一次，必得盘上一件奖品。\n有天机签用签，无签用元宝。\n聚宝匣藏三百至五千元宝。',
    most: 100,
    prizes: cells(
      [4, { weapons: goods([gearIdByName('青龙偃月刀'), 1]) }],
      [130, some(atkFruit, 5)],
      [12, souls('关羽', 5)],
      [70, { addGold: 20_000 }],
      [130, some(offeredIds.goldChest, 1)],
      [130, some(meritScroll, 20)],
      [45, souls('貂蝉', 3)],
      [120, { addFood: 10_000 }],
      [150, some(silverOrder, 5)],
      [95, some(gradeScroll, 2)],
      [30, souls('赵云', 2)],
      [20, some(wheelChest, 5000)],
    ),
  },
  luckyTurnTableGold: {
    about: '',
    most: 50,
    prizes: cells(
      [4, { addGold: 200_000 }],
      [140, some(strengthenStone, 60)],
      [60, souls('周仓', 5)],
      [120, some(expFruit, 20)],
      [80, some(darkIron, 30)],
      [30, { addGold: 50_000 }],
      [110, some(bronzeOrder, 20)],
      [60, souls('廖化', 5)],
      [140, { addFood: 8000 }],
      [120, some(sweepOrder, 30)],
      [40, souls('黄月英', 3)],
      [96, { addGold: 5000 }],
    ),
  },
  luckyTurnTableItem: {
    about: '',
    most: 0,
    prizes: cells(
      [4, { armors: goods([gearIdByName('赤兔'), 1]) }],
      [130, some(dragonCoin, 10)],
      [60, souls('孟获', 5)],
      [130, some(burstFruit, 8)],
      [130, some(suitStone, 8)],
      [40, souls('许褚', 3)],
      [90, some(goldOrder, 1)],
      [130, some(itemIds.meteorIron, 3)],
      [60, souls('祝融', 5)],
      [130, some(recastToken, 15)],
      [25, souls('马超', 2)],
      [71, some(fruitBox, 10)],
    ),
  },
} satisfies Record<string, Wheel>;

export type WheelName = keyof typeof wheels;
