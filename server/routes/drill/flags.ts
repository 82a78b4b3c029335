/** The workshop for flags. */
import { rowsOf } from '../../../world/tables/build';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { batchOf, beginBatch, drawAgain, endBatch, RAGS } from '../../player/drill/flagMaking';
import { flagRecord, flagRecords } from '../../player/drill/records';
import { Ledger } from '../../player/goods/Ledger';
import { demand, refuse } from '../../refuse';

/** The player can mark flags of these grades, which then stay as they are. */
const MAY_BE_SPARED = [2, 3, 4];

export const answers: Answers = {
  'solider/getFlagState': (player) => ({ flagState: batchOf(player), soliderFlag: flagRecords(player) }),

  'solider/startFlagMake': (player, { flagType }) => {
    const row = rowsOf(player.realm.tables.$flagbegin).find(({ id }) => id === flagType) ?? refuse('没有这种炼制');
    const ledger = new Ledger(player);
    ledger.money('gold', -row.coincost);
    ledger.money('yuanbao', -row.goldingotcost);
    for (const { itemid, costnumber } of row.itemcost) ledger.item(itemid, -costnumber);
    beginBatch(player, row.Initialquality, row.Initialflagnumber);
    return { flagState: batchOf(player), changeItems: ledger.allTotals, ...ledger.moneyTotals };
  },

  'solider/continueFlagMake': (player, { ignoreList }) => {
    const batch = batchOf(player);
    demand(batch.flagMakeTimes, '请先开始炼制');
    const ledger = new Ledger(player);
    ledger.item(itemIds.brokenFlag, -batch.flagItemNeed);
    drawAgain(
      player,
      ignoreList.filter((quality) => MAY_BE_SPARED.includes(quality)),
    );
    return { flagState: batchOf(player), changeItems: ledger.itemTotals };
  },

  'solider/finishFlagMake': (player) => {
    demand(batchOf(player).flagMakeTimes, '请先开始炼制');
    const { rags, flags } = endBatch(player);
    const ledger = new Ledger(player);
    if (rags) ledger.item(itemIds.brokenFlag, rags * RAGS);
    return {
      flagState: batchOf(player),
      changeItems: ledger.itemTotals,
      newFlagArr: flags.map((flag) => flagRecord(player, flag)),
    };
  },
};
