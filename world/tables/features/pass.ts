/** The season pass. */
import type { PassCostRow, PassRow, Table } from '../../../src/state/rows';
import { goods, numbered, series, table } from '../build';
import { itemIds } from '../items/ids';

const PASS_LEVELS = 50;
/** Distance between the levels that the screen announces ahead. */
const GOAL_EVERY = 5;
const FREE = [itemIds.strengthenStone, itemIds.expFruit, itemIds.sweepOrder, itemIds.bronzeOrder, itemIds.meritScroll];
const PAID = [itemIds.silverOrder, itemIds.recastToken, itemIds.gradeScroll, itemIds.dragonCoin, itemIds.suitStone];

export const passLevels: Table<PassRow> = numbered(
  series(PASS_LEVELS, (level) => ({
    level,
    exp: 80 + level * 16,
    basetask: { items: goods([FREE[level % FREE.length]!, 2 + Math.floor(level / 5)]) },
    // The screen has room for two rewards here.
    advtask: {
      items: goods(
        [PAID[level % PAID.length]!, 1 + Math.floor(level / 10)],
        ...(level % GOAL_EVERY ? [[itemIds.coins, 2000 * level] as const] : []),
      ),
      yuanbao: level % GOAL_EVERY ? 0 : 100,
    },
  })),
);

export const passCosts: Table<PassCostRow> = table([
  { id: 1, money: 68, items: goods([itemIds.gradeScroll, 5]) },
  { id: 2, money: 98, items: goods([itemIds.gradeScroll, 10], [itemIds.suitStone, 5]), yuanbaoget: 300, getexp: 1500 },
  { id: 3, yuanbaoget: 1, getexp: 4 },
]);
