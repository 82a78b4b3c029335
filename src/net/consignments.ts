/** Tells the player about goods that he has offered in the market: sold, or returned after their time. */
import { toast } from '../app/popups/toast';
import { guarded } from '../engine/host/report';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import type { EquipRow } from '../state/rows';
import { HttpManager } from './HttpManager';
import type { Consignment, ConsignmentKind } from './routes/trade';

interface Kind {
  /** Table row of the goods. If it is missing, the goods are skipped: no message, and nothing is returned. */
  row?(goods: Consignment): { name: string } | null | undefined;
  /** Text between the name and the profit. */
  sold(count: number): string;
  /** Index of the text after the profit. */
  yuanbao: number;
  /** Text after the name of returned goods. */
  returned?(count: number): string;
  /** Gives the goods to the player. */
  giveBack(goods: Consignment): void;
}

const text = (index: number, defaultText: string) => Functions.getMultilingualString(111, index, defaultText);

function equipment(rowOf: (id: number) => EquipRow | undefined, comma: number): Kind {
  const row = ({ equips }: Consignment) => rowOf(equips?.[0]?.itemID ?? 0);
  return {
    row,
    sold: () => text(comma, ', 收益'),
    yuanbao: comma + 1,
    giveBack: (goods) => ObjectManager.$gameParty.gainItem(row(goods), 1, goods.equips![0]),
  };
}

const KINDS: { readonly [Name in ConsignmentKind]: Kind } = {
  gold: {
    sold: (count) => text(33, Functions.inStyle('铜钱', '銅錢')) + count + text(34, '个，收益'),
    yuanbao: 35,
    returned: (count) => text(52, '铜钱') + count + text(53, '个'),
    giveBack: ({ count }) => {
      GameDataManager.$playerInfo.gold += count;
    },
  },
  food: {
    sold: (count) => text(36, '粮草') + count + text(37, '个，收益'),
    yuanbao: 38,
    returned: (count) => text(54, '粮草') + count + text(55, '个'),
    giveBack: ({ count }) => {
      GameDataManager.$playerInfo.food += count;
    },
  },
  weapon: equipment(GameDataManager.getWeaponsData, 39),
  armor: equipment(GameDataManager.getArmorsData, 41),
  item: {
    row: ({ itemID }) => GameDataManager.getItemData(itemID),
    sold: (count) => text(43, '道具') + count + text(44, '个, 收益'),
    yuanbao: 45,
    returned: (count) => text(56, '道具') + count + text(57, '个'),
    giveBack: ({ itemID, count }) => ObjectManager.$gameParty.gainUserItem(GameDataManager.getItemData(itemID), count),
  },
  soul: {
    row: ({ itemID }) => GameDataManager.getActorsData(itemID),
    sold: (count) => text(46, '将魂') + count + text(47, '个, 收益'),
    yuanbao: 48,
    returned: (count) => text(58, '将魂') + count + text(59, '个'),
    giveBack: ({ itemID, count }) => ObjectManager.$gameParty.gainSoul({ itemID }, count),
  },
  house: {
    row: ({ itemID }) => GameDataManager.getItemData(itemID),
    sold: () => text(49, '，收益'),
    yuanbao: 50,
    giveBack: ({ house, count }) => ObjectManager.$gameParty.gainHouseItem(house!.mapID, house!.eventID, count, house),
  },
};

/** Gives the player goods that he has bought or taken back. */
export const receiveGoods = (goods: Consignment): void => KINDS[goods.type]?.giveBack(goods);

/** Calls `deal` for each of the goods that has a table row. An error in one does not affect the others. */
function forEachKnown<Goods extends Consignment>(
  list: readonly Goods[],
  deal: (goods: Goods, kind: Kind | undefined, name: string) => void,
): void {
  for (const goods of list) {
    guarded(() => {
      const kind: Kind | undefined = KINDS[goods.type];
      const row = kind?.row?.(goods);
      if (row || !kind?.row) deal(goods, kind, row?.name ?? '');
    });
  }
}

export async function tellSales(): Promise<void> {
  const { state, data } = await HttpManager.getSellData();
  if (state !== 0) return;
  forEachKnown(data, ({ count, profit }, kind, name) => {
    const details = kind ? name + kind.sold(count) + profit + text(kind.yuanbao, '元宝') : '';
    toast(text(32, '成功出售') + details);
  });
}

export async function takeExpired(): Promise<void> {
  const { state, data } = await HttpManager.getExpireData();
  if (state !== 0) return;
  forEachKnown(data, (goods, kind, name) => {
    kind?.giveBack(goods);
    toast(text(51, '寄售物品') + name + (kind?.returned?.(goods.count) ?? '') + text(60, '到期未售出，已退回'));
  });
}
