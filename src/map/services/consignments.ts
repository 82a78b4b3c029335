/** What became of goods that the player has given to a stall while he was away. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import type { Consignment } from '../../net/routes/trade';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { HouseRecord } from '../../state/rows';

const DEED = 163;

const text = (index: number, usual: string) => Functions.getMultilingualString(111, index, usual);
const party = () => ObjectManager.$gameParty;

function equipOf({ type, equips }: Consignment) {
  const table = type === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors;
  return table[Number(equips?.[0]?.itemID)] ?? null;
}

function nameOf(goods: Consignment): string {
  if (goods.type === 'weapon' || goods.type === 'armor') return equipOf(goods)?.name ?? '';
  if (goods.type === 'soul') return GameDataManager.getActorsData(goods.itemID)?.name ?? '';
  return GameDataManager.$dataItems[goods.type === 'house' ? goods.itemID || DEED : goods.itemID]?.name ?? '';
}

/** Texts before and behind the amount, and behind the profit. */
const SOLD: Readonly<Record<string, readonly (readonly [index: number, usual: string])[]>> = {
  gold: [
    [33, '铜钱'],
    [34, '个，收益'],
    [35, '元宝'],
  ],
  food: [
    [36, '粮草'],
    [37, '个，收益'],
    [38, '元宝'],
  ],
  weapon: [
    [39, ', 收益'],
    [40, '元宝'],
  ],
  armor: [
    [41, ', 收益'],
    [42, '元宝'],
  ],
  item: [
    [43, '道具'],
    [44, '个, 收益'],
    [45, '元宝'],
  ],
  soul: [
    [46, '将魂'],
    [47, '个, 收益'],
    [48, '元宝'],
  ],
  house: [
    [49, '，收益'],
    [50, '元宝'],
  ],
};

export function tellSold(goods: Consignment & { profit: number }): void {
  const words = (SOLD[goods.type] ?? []).map(([index, usual]) => text(index, usual));
  const [first, second, last] = words;
  const counted = words.length === 3 ? [first, goods.count, second, goods.profit, last] : [first, goods.profit, second];
  const details = words.length ? nameOf(goods) + counted.join('') : '';
  TipsLayer.getInstance().displayTips(text(32, '成功出售') + details);
}

/** How each kind returns to its owner, and the words around the amount. */
const RETURNS: Readonly<Record<string, { give: (goods: Consignment) => void; words?: [number, string, number] }>> = {
  gold: {
    give: ({ count }) => {
      GameDataManager.$playerInfo.gold += count;
    },
    words: [52, '铜钱', 53],
  },
  food: {
    give: ({ count }) => {
      GameDataManager.$playerInfo.food += count;
    },
    words: [54, '粮草', 55],
  },
  weapon: { give: (goods) => party().gainItem(equipOf(goods), 1, goods.equips?.[0]) },
  armor: { give: (goods) => party().gainItem(equipOf(goods), 1, goods.equips?.[0]) },
  item: {
    give: ({ itemID, count }) => party().gainUserItem(GameDataManager.$dataItems[itemID], count),
    words: [56, '道具', 57],
  },
  soul: { give: ({ itemID, count }) => party().gainSoul({ itemID }, count), words: [58, '将魂', 59] },
  house: {
    give: ({ house, count }) => house && party().gainHouseItem(house.mapID, house.eventID, count, house as HouseRecord),
  },
};

export function takeBack(goods: Consignment): void {
  const kind = RETURNS[goods.type];
  kind?.give(goods);
  const [before, usual, behind] = kind?.words ?? [];
  const amount = before ? text(before, usual!) + goods.count + text(behind!, '个') : '';
  const part = kind ? nameOf(goods) + amount : '';
  TipsLayer.getInstance().displayTips(text(51, '寄售物品') + part + text(60, '到期未售出，已退回'));
}
