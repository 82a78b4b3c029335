/**
 * Possessions that are counted: items, shards of heroes, fragments of equipment, deeds of houses, coins and food.
 * Shards, fragments, coins and food are stored in the player's record, which all screens use.
 */
import type { TypedCount } from '../../net/routes/records';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds, PURSES } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipRow, HouseRecord, ItemRow, PlayerRecord } from '../../state/rows';
import type { Nameable } from '../actions/Game_Item';
import { resetRedPoint } from '../heroes/redPoint';
import type { Game_Party } from './Game_Party';

const SAPLING = 5;

/** Items whose number is also in the player's record. */
const MIRRORED: readonly (readonly [item: number, field: 'wood' | 'stone' | 'stoneComposeEquip'])[] = [
  [itemIds.wood, 'wood'],
  [itemIds.stone, 'stone'],
  [itemIds.composeStone, 'stoneComposeEquip'],
];

interface ItemTotal {
  itemID?: number;
  count: number;
}
/** A deed as sent by the server. The position identifies the house. */
export type HouseDeed = Pick<HouseRecord, 'mapID' | 'eventID'> & Partial<HouseRecord>;
type Fragment = PlayerRecord['equipfragmentitems'][number];

export const PartyGoods = {
  // ---------------------------------------------------------------- items

  GetItemNumberById(itemId: number): number {
    return this._items[itemId] || 0;
  },

  gainUserItem(item: ItemRow | null | undefined, amount: number): void {
    if (item) this.resetOneItem(item.id, this.numItems(item) + amount);
    GameDataManager.setJCData();
  },
  loseUserItem(item: ItemRow | null | undefined, amount: number): void {
    this.gainUserItem(item, -amount);
  },
  /** Stores the total of an item as reported by the server. */
  resetOneItem(itemID: number, count: number): void {
    const row = GameDataManager.$dataItems[itemID];
    this._items[itemID] = count;
    if (count === 0) this._itemsList.delete(itemID);
    else if (row && !this._itemsList.has(itemID)) this._itemsList.set(itemID, row);
    // A story on the map may be waiting for this item.
    ObjectManager.$gameMap?.requestRefresh();
  },
  /** Stores the total of an item or of money. */
  resetOwned(itemID: number, count: number): void {
    const purse = PURSES[itemID];
    if (!purse) this.resetOneItem(itemID, count);
    else if (GameDataManager.$playerInfo) GameDataManager.$playerInfo[purse] = count;
  },
  /** Stores the totals after a request: shards, items and money. */
  takeTotals(totals: readonly TypedCount[] = []): void {
    for (const { type, itemID, count } of totals) {
      if (type === 'soul') this.resetSoul({ actorid: itemID, count });
      if (type === 'item') this.resetOwned(itemID, count);
    }
  },
  restoreUserItemsFromServer(totals: readonly ItemTotal[]): void {
    this._items = [];
    this._itemsList.clear();
    this.addUserItemsFromServer(totals);
  },
  addUserItemsFromServer(totals: readonly ItemTotal[]): void {
    for (const { itemID, count } of totals) if (itemID && itemID !== itemIds.food) this.resetOneItem(itemID, count);
    for (const [itemID, field] of MIRRORED) {
      const count = GameDataManager.$playerInfo?.[field];
      if (count) this.resetOneItem(itemID, count);
    }
    GameDataManager.setJCData();
  },

  items(): ItemRow[] {
    return [...this._itemsList.values()];
  },
  saplingItems(): ItemRow[] {
    return this.items().filter(({ itypeId }) => itypeId === SAPLING);
  },
  treasureItems(): ItemRow[] {
    return this.items().filter(({ ToGeneral }) => ToGeneral === 1);
  },
  /** Table rows of those listed items that the player owns, by id. */
  JCTraitsItems(itemList: readonly number[]): Record<number, ItemRow> {
    return Object.fromEntries(
      itemList.flatMap((id) => (this._itemsList.has(id) ? [[id, this._itemsList.get(id)!]] : [])),
    );
  },
  /** Does nothing: the screen that uses an item handles it with the server. */
  consumeItem(_item: unknown): void {},
  lastItem(): Nameable | null {
    return this._lastItem.object();
  },

  // ---------------------------------------------------------------- shards of heroes

  getSoulNum(actorId: number): number | undefined {
    return soulOf(actorId)?.count;
  },
  soulCount(actorId: number): number {
    return this.getSoulNum(actorId) ?? 0;
  },
  gainSoul({ id, itemID }: { id?: number; itemID?: number }, amount: number): void {
    const actorId = (id || itemID)!;
    const owned = soulOf(actorId);
    if (owned) owned.count += amount;
    else addSoul({ actorid: actorId, count: amount });
    if (owned?.count === 0) dropSoul(actorId);
    resetRedPoint(actorId);
  },
  reduceSoul({ id, itemID }: { id?: number; itemID?: number }, amount: number): void {
    const owned = soulOf((id || itemID)!);
    if (!owned) return;
    owned.count -= amount;
    if (owned.count === 0) dropSoul(owned.actorid);
  },
  /** Stores the total of a hero's shards as reported by the server. */
  resetSoul(total: PlayerRecord['soulitems'][number]): void {
    const owned = soulOf(total.actorid);
    if (total.count >= 0) {
      if (owned) owned.count = total.count;
      else addSoul(total);
    }
    resetRedPoint(total.actorid);
  },

  // ---------------------------------------------------------------- fragments of equipment

  gainEquipFragment(item: EquipRow, amount: number): void {
    const itemtype = GameDataManager.itemClass(item) as Fragment['itemtype'];
    const owned = fragmentOf(item.id, itemtype);
    const player = GameDataManager.$playerInfo;
    if (owned) owned.count += amount;
    else {
      player.equipfragmentitems ??= [];
      player.equipfragmentitems.push({ itemid: String(item.id), itemtype, count: amount });
    }
  },
  reduceEquipFragment({ itemid, itemtype, count }: { itemid: number | string; itemtype: string; count: number }): void {
    const record = GameDataManager.$playerInfo;
    const owned = fragmentOf(itemid, itemtype);
    if (!owned) return;
    owned.count -= count;
    if (owned.count === 0) record.equipfragmentitems = record.equipfragmentitems.filter((entry) => entry !== owned);
  },

  // ---------------------------------------------------------------- deeds, coins and food

  gainHouseItem(mapID: number, eventID: number, amount: number, house?: HouseDeed): void {
    const index = this._houseItems.findIndex((deed) => deed.mapID === mapID && deed.eventID === eventID);
    if (amount > 0 && index < 0 && house) this._houseItems.push(house);
    if (amount < 0 && index >= 0) this._houseItems.splice(index, 1);
  },

  gold(): number {
    return GameDataManager.$playerInfo.gold;
  },
  food(): number {
    return GameDataManager.$playerInfo.food;
  },
  gainGold(amount: number): void {
    GameDataManager.$playerInfo.gold += amount;
  },
  loseGold(amount: number): void {
    this.gainGold(-amount);
  },
  gainFood(amount: number): void {
    GameDataManager.$playerInfo.food += amount;
  },
} satisfies ThisType<Game_Party>;

function soulOf(actorId: number) {
  return GameDataManager.$playerInfo?.soulitems?.find(({ actorid }) => actorid == actorId);
}

function addSoul(soul: PlayerRecord['soulitems'][number]): void {
  const player = GameDataManager.$playerInfo;
  player.soulitems ??= [];
  player.soulitems.push(soul);
}

function dropSoul(actorId: number): void {
  const record = GameDataManager.$playerInfo;
  record.soulitems = record.soulitems.filter(({ actorid }) => actorid != actorId);
}

function fragmentOf(itemid: unknown, itemtype: string): Fragment | undefined {
  return GameDataManager.$playerInfo?.equipfragmentitems?.find(
    (entry) => entry.itemid == itemid && entry.itemtype === itemtype,
  );
}
