/** Wares of the activity window's two shops. They cost yuanbao. */
import { gearIdByName } from '../../tables/equipment/gear';
import { heroId } from '../../tables/heroes/roster';
import { itemIds, offeredIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, gradeScroll, recastToken, wheelTicket } = itemIds;
const { dragonCoin, expFruit, fruitBox, meritScroll, suitStone, sweepOrder } = itemIds;

export interface Ware {
  id: number;
  type: 'item' | 'weapon' | 'armor' | 'soul';
  itemID: number;
  count: number;
  price: number;
  originalPrice: number;
  /** Text on the ware's tag. */
  discount: string;
  maxCount: number;
}

type Line = readonly [
  type: Ware['type'],
  itemID: number,
  count: number,
  usual: number,
  maxCount: number,
  /** Price in tenths of the usual one. */
  tenths?: number,
];

const wares = (...lines: readonly Line[]): Ware[] =>
  lines.map(([type, itemID, count, usual, maxCount, tenths = 10], index) => ({
    id: index + 1,
    type,
    itemID,
    count,
    price: Math.ceil((usual * tenths) / 10),
    originalPrice: usual,
    discount: tenths < 10 ? `${tenths}折` : '',
    maxCount,
  }));

export const festivalShops = {
  zhekouShop: wares(
    ['item', wheelTicket, 1, 100, 10, 8],
    ['item', silverOrder, 5, 80, 5, 6],
    ['item', goldOrder, 1, 60, 5, 7],
    ['item', gradeScroll, 2, 80, 5, 6],
    ['soul', heroId('张辽'), 5, 600, 2, 7],
    ['weapon', gearIdByName('天罡枪'), 1, 200, 1, 5],
    ['item', strengthenStone, 50, 40, 5, 5],
    ['item', recastToken, 10, 30, 5, 5],
    ['soul', heroId('郭嘉'), 5, 300, 2, 7],
    ['armor', gearIdByName('的卢'), 1, 1200, 1, 8],
    ['item', dragonCoin, 5, 40, 5, 7],
    ['item', fruitBox, 5, 30, 5, 6],
  ),
  shopActivity: wares(
    ['item', offeredIds.heroBox, 1, 980, 1],
    ['item', offeredIds.weaponBox, 1, 990, 1],
    ['item', wheelTicket, 1, 90, 20],
    ['item', suitStone, 5, 40, 5],
    ['soul', heroId('甄姬'), 5, 280, 4],
    ['soul', heroId('陆逊'), 5, 560, 4],
    ['item', meritScroll, 4, 8, 10],
    ['item', sweepOrder, 8, 8, 10],
    ['armor', gearIdByName('绝影'), 1, 1080, 1],
    ['item', expFruit, 20, 25, 10],
    ['item', bronzeOrder, 20, 50, 5],
  ),
};
