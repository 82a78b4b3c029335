/** For whoever presses without the means: what is missing of a price, and where it is found. */
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { isHero, looksOf, ownedOf, type Thing } from './thing';

/** The place nearest at hand. */
function placeOf({ itemID, type }: Thing): string {
  const places = isHero(type) ? Functions.findSoulMapInfo(itemID).split(' ') : placesOf(itemID, type);
  return places[0] ? `（${places[0]}）` : '';
}
const placesOf = (itemID: number, type: string) =>
  type === 'item' ? (GameDataManager.getItemData(itemID)?.source?.split('、') ?? []) : [];

type Prices = readonly { itemID: number; type?: Thing['type']; count: number }[];

/** "还缺军令5（营寨军令台）、铜钱300"; empty when there is enough of everything. Prices are items unless they say otherwise. */
export function lacksOf(prices: Prices): string {
  const lacks = prices.flatMap(({ itemID, type = 'item', count }) => {
    const thing = { itemID, type };
    const missing = Math.ceil(count) - ownedOf(thing);
    const kind = type === 'soul' ? '将魂' : '';
    return missing > 0 ? [looksOf(thing).name + kind + missing + placeOf(thing)] : [];
  });
  return lacks.length ? `还缺${lacks.join('、')}` : '';
}

/** A page's own words for it, and then what they mean this time. */
export function lacking(words: string, prices: Prices): string {
  const lacks = lacksOf(prices);
  return words + (!lacks || /[!！。]$/.test(words) ? '' : '，') + lacks;
}
