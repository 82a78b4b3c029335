/** Items that speed up research, training and healing. */
import type { QuickenRow, Table } from '../../../../src/state/rows';
import { table } from '../../build';
import { itemIds } from '../../items/ids';

/**
 * Shortest first, matching the ascending item ids in quicken. All three rows share this one array.
 */
const QUICK_SECONDS = [900, 7200, 28_800];
const quicken = (first: number): QuickenRow['itemcost'] => ({
  itemid: QUICK_SECONDS.map((_, index) => first + index),
  count: QUICK_SECONDS.map(() => 1),
  timequicken: QUICK_SECONDS,
});

/**
 * Ids are written out here. Each names the first of three items with consecutive ids.
 */
export const quickening: Table<QuickenRow> = table([
  { id: 1, itemcost: quicken(itemIds.quickResearch) },
  { id: 2, itemcost: quicken(itemIds.quickTraining) },
  { id: 3, itemcost: quicken(itemIds.quickHealing) },
]);
