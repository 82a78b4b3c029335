/** Everything of a player that is only counted: money, items, shards, fragments, and affection between heroes. */
import { PURSES } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { itemIds } from '../../../world/tables/items/ids';
import { type Player, perPlayer } from '../../Realm';

const { gold, food, yuanbao, wood, stone, stoneComposeEquip } = offers.startPurse;

/** The player's money. `yuanbaojifen` are points for spent ingots. */
export const purse = perPlayer('purse', () => ({ gold, food, yuanbao, yuanbaojifen: 0 }));

/** Counts by id. Nothing is kept for a count of 0. */
export type Counts = Record<number, number>;

export const items = perPlayer<Counts>('items', () => ({
  ...Object.fromEntries(offers.startItems.map(({ id, count }) => [id, count])),
  [itemIds.composeStone]: stoneComposeEquip,
  [itemIds.wood]: wood,
  [itemIds.stone]: stone,
}));

/** Shards of each hero. */
export const souls = perPlayer<Counts>('souls', () => ({}));

export const fragments = perPlayer<Record<'weapon' | 'armor', Counts>>('fragments', () => ({ weapon: {}, armor: {} }));

/** The name "5_1" holds what hero 5 feels for hero 1. */
export const affection = perPlayer<Record<string, number>>('affection', () => ({}));

/** Changes a count, and returns the new one. */
export function changeCount(counts: Counts, id: number, change: number): number {
  const count = (counts[id] ?? 0) + change;
  if (count) counts[id] = count;
  else delete counts[id];
  return count;
}

/** The items that stand for money in lists of goods. */
export const moneyItems: readonly number[] = Object.keys(PURSES).map(Number);

export const currencyOf = (item: number | string) => PURSES[Number(item)];

export const itemCount = (player: Player, id: number): number => {
  const currency = currencyOf(id);
  return currency ? purse(player)[currency] : (items(player)[id] ?? 0);
};
