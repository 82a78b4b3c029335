/** The buildings of the camp: collecting goods, raising levels, and sending heroes to help. */
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER } from '../../../src/state/ids';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { campData, campOf, campsOf, SLOTS } from '../../player/drill/camps';
import { itemCount } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { heroOf } from '../../player/heroes/heroes';
import { formula } from '../../player/tables';
import { demand, refuse } from '../../refuse';

/** Formulas of the prices, by the item that is paid. */
const COSTS: Readonly<Record<number, number>> = {
  [itemIds.coins]: formulaIds.campCoins,
  [itemIds.food]: formulaIds.campFood,
  [itemIds.militaryOrder]: formulaIds.campOrders,
};

export const answers: Answers = {
  'camp/campOpen': (player) => ({ data: { campData: campData(player) } }),

  'camp/receiveCamp': (player, { campID, itemID }) => {
    const slot = SLOTS.find((candidate) => candidate === itemID) ?? refuse('没有这项产出');
    const camp = campOf(player, campID);
    const row = player.realm.tables.$soldierbuilding[campID]!;
    const amount = camp.stored[slot];
    demand(amount > 0, '暂无内容，请稍作等候');
    const item = slot ? row.Secondaryresourcesid : row.Mainresourcesid;
    camp.stored[slot] = 0;
    new Ledger(player).item(item, amount);
    return {
      data: {
        itemData: [{ itemID: item, addNum: amount, count: itemCount(player, item) }],
        campData: campData(player),
      },
    };
  },

  'camp/campLevelUp': (player, { campID }) => {
    const camp = campOf(player, campID);
    const row = player.realm.tables.$soldierbuilding[campID]!;
    const ledger = new Ledger(player);
    for (const { id, count } of row.levelupcost) {
      const names = { levelupcost: count, nowlevel: camp.level };
      ledger.item(id, -Math.ceil(COSTS[id] ? formula(player.realm, COSTS[id], names) : 0));
    }
    camp.level += 1;
    return { data: { items: ledger.allTotals, campData: campData(player), ...ledger.moneyTotals } };
  },

  'camp/protectCamp': (player, { campID, actorID }) => {
    const camp = campOf(player, campID);
    if (actorID > 0) {
      demand(actorID !== LEADER, '明月不能驻守建筑');
      heroOf(player, actorID);
      demand(!campsOf(player).some((other) => other !== camp && other.hero === actorID), '该武将已驻守其他建筑');
    }
    camp.hero = Math.max(0, actorID);
    return { data: { campData: campData(player) } };
  },
};
