/** Exchanges of the holiday stall: price, reward, and how often each is possible. */
import type { IdCount, RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { heroId } from '../../tables/heroes/roster';
import { itemIds, offeredIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, expFruit, iron, strengthenStone, wheelTicket } = itemIds;
const { firecrackers, lotusLantern, mooncake } = itemIds;

interface Price extends IdCount {
  type: 'item' | 'soul';
}

export interface Swap {
  id: number;
  price: readonly Price[];
  reward: RewardObject;
  maxcount: number;
}

const things = (...pairs: readonly (readonly [id: number, count: number])[]): Price[] =>
  goods(...pairs).map((price) => ({ type: 'item', ...price }));
const souls = (name: string, count: number): Price[] => [{ type: 'soul', id: heroId(name), count }];

const offers: readonly (readonly [price: readonly Price[], reward: RewardObject, maxcount: number])[] = [
  // Prices in treats, which the seven days of log-ins give.
  [things([mooncake, 2], [firecrackers, 2], [lotusLantern, 2]), { items: goods([wheelTicket, 3]) }, 2],
  [things([mooncake, 3]), { addyuanbao: 50 }, 3],
  [things([firecrackers, 3]), { items: goods([expFruit, 10]) }, 3],
  [things([lotusLantern, 3]), { souls: goods([heroId('小乔'), 3]) }, 3],
  // Prices in things of which players have too many.
  [things([bronzeOrder, 20]), { items: goods([silverOrder, 3]) }, 3],
  [souls('廖化', 10), { souls: goods([heroId('黄月英'), 3]) }, 3],
  [things([iron, 20]), { items: goods([strengthenStone, 6]) }, 5],
  [things([offeredIds.riceWine, 10]), { items: goods([offeredIds.strongWine, 3]) }, 5],
];

export const swaps: readonly Swap[] = offers.map(([price, reward, maxcount], index) => ({
  id: index + 1,
  price,
  reward,
  maxcount,
}));
