/** Values that posts add to every hero, and the price of rising into a post. */
import { itemIds } from '../../../state/ids';
import type { PostRow } from '../../../state/rows';
import { STATISTICS } from '../../../state/statistics';
import { valueText } from '../../../state/valueNames';

/** Lines for all values that the posts raise, added up. */
export const increases = (...posts: readonly (PostRow | undefined)[]): string[] =>
  STATISTICS.flatMap((name) => {
    const sum = posts.reduce((total, post) => total + (post?.[name] ?? 0), 0);
    return sum ? [valueText('post', name) + sum] : [];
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
