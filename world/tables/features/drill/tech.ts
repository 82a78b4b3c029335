/** Shared parts of the technologies in all five trees: looks, places and prices. */
import type { TechRow } from '../../../../src/state/rows';
import { goods } from '../../build';
import { itemIds } from '../../items/ids';

/** Effect and research time of each level of a technology. */
export interface TechPlan {
  /** Name of the bonus that it raises. "soldier" opens a kind of soldier instead, whose number is the value. */
  member: string;
  value: number;
  /** Research time of each level. */
  minutes: readonly number[];
}

export type Tech = TechRow & { plan: TechPlan };

export const HOUR = 60;

const LEVELS = 5;
/** Research times that grow by the first one with each level. */
export const rising = (first: number): number[] => Array.from({ length: LEVELS }, (_, level) => first * (level + 1));

/** Grid of the tree's nodes, in pixels. The main technology of a row stands in the middle column. */
const GRID = { left: 106, top: 24, width: 234, height: 222 };
const MIDDLE = 2;

/** Place and look of a node: in the middle column a framed diamond, elsewhere a round medal. */
export function standsAt(column: number, row: number, rank: number): Pick<TechRow, 'pos' | 'techbackground'> {
  const isMain = column === MIDDLE;
  return {
    pos: { x: GRID.left + column * GRID.width, y: GRID.top + row * GRID.height },
    techbackground: `${isMain ? 'diamond' : 'medal'}_${rank}`,
    ...(isMain && { techframe: `frame_${rank}` }),
  };
}

/**
 * Prices by rank. The first rank costs coins and food, which
 * every player has; later ones cost orders from the camp, too.
 */
const COINS = [200, 300, 600, 1500];
const ORDERS = [0, 6, 16, 40];
const FOOD = 200;

/** Price of a technology. The main one of a row costs twice as much. */
export function costs(rank: number, isMain: boolean): Pick<TechRow, 'cost' | 'costup'> {
  const weight = isMain ? 2 : 1;
  const orders = ORDERS[rank - 1];
  const price = (share: number) =>
    goods(
      [itemIds.coins, COINS[rank - 1]! * weight * share],
      orders ? [itemIds.militaryOrder, orders * weight * share] : [itemIds.food, FOOD * weight * share],
    );
  return { cost: price(1), costup: price(0.5) };
}
