/** Values that posts add to every hero, and the price of rising into a post. */
import { Functions } from '../../../state/Functions';
import { itemIds } from '../../../state/ids';
import type { PostRow } from '../../../state/rows';
import { valueName } from '../../../state/valueNames';

const FIELDS = ['hp', 'mp', 'atk', 'def', 'ints', 'intsdef', 'burst', 'fortune'] as const;
/** Number of the first value's text in group 113. The other values follow it. */
const FIRST = 3;

/** Lines for all values that the posts raise, added up. */
export const increases = (...posts: readonly (PostRow | undefined)[]): string[] =>
  FIELDS.flatMap((name, index) => {
    const sum = posts.reduce((total, post) => total + (post?.[name] ?? 0), 0);
    return sum ? [Functions.getMultilingualString(113, FIRST + index, `${valueName(name)}增加`) + sum] : [];
  });

export interface Cost {
  id: number;
  type: 'item';
  count: number;
}

export const costsOf = ({ gold, food, items }: PostRow): Cost[] =>
  [{ id: itemIds.coins, count: gold }, { id: itemIds.food, count: food }, ...items.filter(Boolean)]
    .filter(({ count }) => count)
    .map(({ id, count }) => ({ id, type: 'item', count }));

export const isCoins = (id: number) => id === itemIds.coins;
export const isFood = (id: number) => id === itemIds.food;
