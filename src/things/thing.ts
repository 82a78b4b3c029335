/** Anything that can be won, owned or paid: its picture, name and quality, and the number that the player has. */
import { loadSystem } from '../app/resources/addresses';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { itemIds, PURSES } from '../state/ids';
import { ObjectManager } from '../state/ObjectManager';
import type { RewardEntry } from '../state/rows';

/** An item by its id and type. Its other values come from the tables, or from `getRewardItems`. */
export type Thing = Pick<RewardEntry, 'itemID' | 'type'> & Partial<RewardEntry>;

const FRAGMENT_SIGN = 'icon_hero_debris05';
/** Types of fragments of equipment with the type of the complete piece. Each has two names. */
const WHOLE: Readonly<Record<string, 'weapon' | 'armor'>> = {
  weaponpiece: 'weapon',
  armorpiece: 'armor',
  weapon_p: 'weapon',
  armor_p: 'armor',
};
const HEROES = ['soul', 'actor', 'milk', 'exp'];

/** Type in the tables: there, the fragment of a weapon is a weapon. */
export const tableKind = (type: string): string => WHOLE[type] ?? type.replace(/s$/, '');
export const isFragmentType = (type: string): boolean => type in WHOLE;
export const isHero = (type: string): boolean => HEROES.includes(tableKind(type));

function qualityOf(id: number, kind: string): number {
  const { getActorsData, getWeaponsData, getArmorsData, getItemData } = GameDataManager;
  if (isHero(kind)) return getActorsData(id)?.quality ?? 0;
  const row = { weapon: getWeaponsData, armor: getArmorsData }[kind] ?? getItemData;
  return row(id)?.quality ?? 0;
}

/** Small symbol on the picture of fragments and shards. */
function signOf(id: number, type: string): string {
  if (isFragmentType(type)) return loadSystem(FRAGMENT_SIGN);
  return type === 'soul' ? Functions.getDebriImage(id) : '';
}

/** Converts money, as named by shops and stalls, into the item that represents it and has its picture. */
const asItem = (thing: Thing): Thing =>
  thing.type === 'gold' || thing.type === 'food'
    ? { ...thing, itemID: thing.type === 'gold' ? itemIds.coins : itemIds.food, type: 'item' }
    : thing;

/** Picture, name and quality of an item. Values contained in the entry have priority over those of the tables. */
export function looksOf(entry: Thing): Required<Pick<RewardEntry, 'image' | 'name' | 'quality' | 'fragmentImage'>> {
  const thing = asItem(entry);
  const { itemID, type } = thing;
  const kind = tableKind(type);
  return {
    image: thing.image ?? Functions.getItemImage(itemID, kind),
    name: thing.name ?? Functions.getItemName(itemID, kind),
    quality: thing.quality ?? qualityOf(itemID, kind),
    fragmentImage: thing.fragmentImage ?? signOf(itemID, type),
  };
}

/** Number of an item that the player has. Money, shards and fragments are in his record, the rest in the bag. */
export function ownedOf(thing: Thing): number {
  const { itemID, type } = asItem(thing);
  const player = GameDataManager.$playerInfo;
  const kind = tableKind(type);
  const money = kind === 'item' && PURSES[itemID];
  if (money) return player?.[money] ?? 0;
  if (isFragmentType(type)) {
    const fragments = player?.equipfragmentitems?.find(
      (entry) => Number(entry.itemid) === itemID && entry.itemtype === kind,
    );
    return fragments?.count ?? 0;
  }
  const party = ObjectManager.$gameParty;
  return isHero(kind) ? party.soulCount(itemID) : (party.numItemsUseType(itemID, kind) ?? 0);
}

/** Stores the player's current number of an item, or amount of money. */
export const setOwned = (itemID: number, count: number): void => ObjectManager.$gameParty.resetOwned(itemID, count);

export const canPay = (cost: Thing): boolean => ownedOf(cost) >= (cost.count ?? 1);
