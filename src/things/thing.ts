/**
 * Anything that can be won, owned or paid, as lists and costs name it: its looks, and how much the player has of it.
 */
import { loadSystem } from '../app/resources/addresses';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { itemIds, PURSES } from '../state/ids';
import { ObjectManager } from '../state/ObjectManager';
import type { RewardEntry } from '../state/rows';

/** A thing by its id and type. The tables know its other values; `getRewardItems` brings them along. */
export type Thing = Pick<RewardEntry, 'itemID' | 'type'> & Partial<RewardEntry>;

const FRAGMENT_SIGN = 'icon_hero_debris05';
/** Fragments of equipment, by the two names that each type has, and the type of the whole. */
const WHOLE: Readonly<Record<string, 'weapon' | 'armor'>> = {
  weaponpiece: 'weapon',
  armorpiece: 'armor',
  weapon_p: 'weapon',
  armor_p: 'armor',
};
const HEROES = ['soul', 'actor', 'milk', 'exp'];

/** Type under which the tables know a thing: the fragment of a weapon is a weapon there. */
export const tableKind = (type: string): string => WHOLE[type] ?? type.replace(/s$/, '');
export const isFragmentType = (type: string): boolean => type in WHOLE;
export const isHero = (type: string): boolean => HEROES.includes(tableKind(type));

function qualityOf(id: number, kind: string): number {
  const { getActorsData, getWeaponsData, getArmorsData, getItemData } = GameDataManager;
  if (isHero(kind)) return getActorsData(id)?.quality ?? 0;
  const row = { weapon: getWeaponsData, armor: getArmorsData }[kind] ?? getItemData;
  return row(id)?.quality ?? 0;
}

/** Small sign on the picture of fragments and shards. */
function signOf(id: number, type: string): string {
  if (isFragmentType(type)) return loadSystem(FRAGMENT_SIGN);
  return type === 'soul' ? Functions.getDebriImage(id) : '';
}

/** Turns money, as shops and stalls name it, into the item that stands for it and has its picture. */
const asItem = (thing: Thing): Thing =>
  thing.type === 'gold' || thing.type === 'food'
    ? { ...thing, itemID: thing.type === 'gold' ? itemIds.coins : itemIds.food, type: 'item' }
    : thing;

/** Picture, name and quality of a thing. Values that it brings along come before those of the tables. */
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

/** Number that the player has of a thing. Money, shards and fragments are kept in his record, the rest in the bag. */
export function ownedOf(thing: Thing): number {
  const { itemID, type } = asItem(thing);
  const player = GameDataManager.$playerInfo;
  const kind = tableKind(type);
  const money = kind === 'item' && PURSES[itemID];
  if (money) return player?.[money] ?? 0;
  if (isFragmentType(type)) {
    const own = player?.equipfragmentitems?.find((entry) => Number(entry.itemid) === itemID && entry.itemtype === kind);
    return own?.count ?? 0;
  }
  const party = ObjectManager.getGame_Party();
  return isHero(kind) ? party.soulCount(itemID) : (party.numItemsUseType(itemID, kind) ?? 0);
}

/** Sets the number of an item, or the amount of money, that the player has now. */
export const setOwned = (itemID: number, count: number): void =>
  ObjectManager.getGame_Party().resetOwned(itemID, count);

export const canPay = (cost: Thing): boolean => ownedOf(cost) >= (cost.count ?? 1);
