/** Works out the lowest price that goods on a stall may have. */
import { GameDataManager } from '../../../state/GameDataManager';
import { leastOnStall } from '../../../state/sharedRules';
import { type Thing, tableKind } from '../../../things/thing';

const MONEY = ['gold', 'food', 'house'];

/** Turns goods into a thing. Money and deeds have their names and pictures among the items. */
export const goodsAsThing = (type: string, itemID: number): Thing => ({
  itemID,
  type: MONEY.includes(type) ? 'item' : type,
});

export function leastPrice(thing: Thing, count: number): number {
  const { getItemData, getWeaponsData, getArmorsData, getActorsData } = GameDataManager;
  const { itemID } = thing;
  const prices: Readonly<Record<string, () => number | undefined>> = {
    item: () => getItemData(itemID)?.price,
    weapon: () => getWeaponsData(itemID)?.price,
    armor: () => getArmorsData(itemID)?.price,
    soul: () => getActorsData(itemID)?.soulsprice,
  };
  return leastOnStall(prices[tableKind(thing.type)]?.() ?? 0, count);
}
