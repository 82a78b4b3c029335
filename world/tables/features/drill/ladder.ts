/** The ladder of legions: rewards by rank, and the costs of taking part. */
import type { LadderCostRow, LadderGiftRow, LadderItemCostRow, SundryRow, Table } from '../../../../src/state/rows';
import { goods, numbered, series } from '../../build';
import { itemIds } from '../../items/ids';
import { flags } from './flags';

/** Last rank of each group that gets the same reward. The last group is everybody else. */
const LADDER = [1, 2, 3, 10, 50, 200, 1000, 5000, 99_999];

/**
 * A group begins right after the last rank of the one before: the fifth covers 11 to 50. The flags
 * are counted back from the length of the flags table, one lower for each place, so adding a flag
 * there changes which ones are given.
 */
const ladderGifts = (gifttype: 1 | 2): Omit<LadderGiftRow, 'id'>[] =>
  LADDER.map((to, index) => {
    // The first group of type 1 gets 9 * 6 = 54, which makes 540 yuanbao; the last group of type 2
    // gets 1.
    const size = (LADDER.length - index) * (gifttype === 1 ? 6 : 1);
    return {
      gifttype,
      range: [index ? LADDER[index - 1]! + 1 : 1, to],
      yuanbao: size * 10,
      gold: size * 2000,
      food: size * 1000,
      items: goods([itemIds.militaryOrder, size], [itemIds.brokenFlag, size]),
      armors: [],
      weapons: [],
      flag: gifttype === 1 && index < 3 ? goods([flags.length - 1 - index, 1]) : [],
      souls: [],
    };
  });

export const matchGifts: Table<LadderGiftRow> = numbered([...ladderGifts(1), ...ladderGifts(2)]);

export const matchCosts: Table<LadderCostRow> = numbered([
  { yuanbaocost: 0, goldcost: 2000, foodcost: 1000, itemscost: [] },
]);

const BUYS = 5;
/**
 * Prices rise evenly: a third purchase costs 60 yuanbao, a third refresh 3000 coins.
 */
export const matchItemCosts: Table<LadderItemCostRow> = numbered(
  series(BUYS, (time) => ({
    buytime: time,
    buycost: [{ itemid: itemIds.yuanbao, costnumber: 20 * time }],
    refreshtime: time,
    refreshcost: [{ itemid: itemIds.coins, costnumber: 1000 * time }],
  })),
);

const FREE_FIGHTS = 5;
export const sundries: Table<SundryRow> = numbered(
  [10, 20, 3600, 50, FREE_FIGHTS].map((value) => ({ sundry: [{ value }] })),
);
