/** Tells a player who can't pay a price what he lacks, and where it is found. */
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { isHero, looksOf, ownedOf, type Thing } from './thing';

/** The first place where a thing is found, in brackets; empty when none is known. */
function placeOf({ itemID, type }: Thing): string {
  const places = isHero(type) ? Functions.findSoulMapInfo(itemID).split(' ') : placesOf(itemID, type);
  return places[0] ? `（${places[0]}）` : '';
}
const placesOf = (itemID: number, type: string) =>
  type === 'item' ? (GameDataManager.getItemData(itemID)?.source?.split('、') ?? []) : [];

type Prices = readonly { itemID: number; type?: Thing['type']; count: number }[];

/**
 * Names all that the player lacks: "还缺军令5（营寨军令台）、铜钱300". Empty when he has enough. Without a type, a price is an item.
 */
export function lacksOf(prices: Prices): string {
  const lacks = prices.flatMap(({ itemID, type = 'item', count }) => {
    const thing = { itemID, type };
    const missing = Math.ceil(count) - ownedOf(thing);
    const kind = type === 'soul' ? '将魂' : '';
    return missing > 0 ? [looksOf(thing).name + kind + missing + placeOf(thing)] : [];
  });
  return lacks.length ? `还缺${lacks.join('、')}` : '';
}
