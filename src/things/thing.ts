/** Anything that can be won, owned or paid, as lists and costs name it: how it looks, and how much of it is there. */
import { loadSystem } from '../app/resources/addresses';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { itemIds, PURSES } from '../state/ids';
import { ObjectManager } from '../state/ObjectManager';
import type { RewardEntry } from '../state/rows';

/** `getRewardItems` gives all of it; an id and a kind are enough, and the tables know the rest. */
export type Thing = Pick<RewardEntry, 'itemID' | 'type'> & Partial<RewardEntry>;

const PIECE_SIGN = 'icon_hero_debris05';
/** Pieces of equipment go by two names each. */
const WHOLE: Readonly<Record<string, 'weapon' | 'armor'>> = {
  weaponpiece: 'weapon',
  armorpiece: 'armor',
  weapon_p: 'weapon',
  armor_p: 'armor',
};
const HEROES = ['soul', 'actor', 'milk', 'exp'];

/** The kind under which the tables know it: a piece of a weapon is a weapon. */
export const tableKind = (type: string): string => WHOLE[type] ?? type.replace(/s$/, '');
export const isPiece = (type: string): boolean => type in WHOLE;
export const isHero = (type: string): boolean => HEROES.includes(tableKind(type));

function qualityOf(id: number, kind: string): number {
  const { getActorsData, getWeaponsData, getArmorsData, getItemData } = GameDataManager;
  if (isHero(kind)) return getActorsData(id)?.quality ?? 0;
  const row = { weapon: getWeaponsData, armor: getArmorsData }[kind] ?? getItemData;
  return row(id)?.quality ?? 0;
}

/** The small sign on pieces and shards. */
function signOf(id: number, type: string): string {
  if (isPiece(type)) return loadSystem(PIECE_SIGN);
  return type === 'soul' ? Functions.getDebriImage(id) : '';
}

/** Money as shops and stalls name it; the items that stand for it have its picture. */
const asItem = (thing: Thing): Thing =>
  thing.type === 'gold' || thing.type === 'food'
    ? { ...thing, itemID: thing.type === 'gold' ? itemIds.coins : itemIds.food, type: 'item' }
    : thing;

/** What it shows of itself; what the thing brings along comes before what the tables say. */
export function looksOf(given: Thing): Required<Pick<RewardEntry, 'image' | 'name' | 'quality' | 'fragmentImage'>> {
  const thing = asItem(given);
  const { itemID, type } = thing;
  const kind = tableKind(type);
  return {
    image: thing.image ?? Functions.getItemImage(itemID, kind),
    name: thing.name ?? Functions.getItemName(itemID, kind),
    quality: thing.quality ?? qualityOf(itemID, kind),
    fragmentImage: thing.fragmentImage ?? signOf(itemID, type),
  };
}

/** How much of it the player has: money, shards and pieces lie in his record, the rest in the bag. */
export function ownedOf(thing: Thing): number {
  const { itemID, type } = asItem(thing);
  const player = GameDataManager.$playerInfo;
  const kind = tableKind(type);
  const money = kind === 'item' && PURSES[itemID];
  if (money) return player?.[money] ?? 0;
  if (isPiece(type)) {
    const own = player?.equipfragmentitems?.find((entry) => Number(entry.itemid) === itemID && entry.itemtype === kind);
    return own?.count ?? 0;
  }
  const party = ObjectManager.getGame_Party();
  return isHero(kind) ? party.soulCount(itemID) : (party.numItemsUseType(itemID, kind) ?? 0);
}

/** Writes down how many of an item, or how much money, there is now. */
export const setOwned = (itemID: number, count: number): void =>
  ObjectManager.getGame_Party().resetOwned(itemID, count);

export const canPay = (cost: Thing, times = 1): boolean => ownedOf(cost) >= (cost.count ?? 1) * times;
