/** What the technologies of all five trees have in common: their looks, their places and their prices. */
import type { TechRow } from '../../../../src/state/rows';
import { goods } from '../../build';
import { itemIds } from '../../items/ids';

/** What each level of a technology brings, and how long each takes. */
export interface TechPlan {
  /** The member of the bonus record; "soldier" opens the kind whose number is the value. */
  member: string;
  value: number;
  /** One entry for each level. */
  minutes: readonly number[];
}

export type Tech = TechRow & { plan: TechPlan };

export const HOUR = 60;

const LEVELS = 5;
/** Each level takes as much longer than the one before as the first one takes. */
export const rising = (first: number): number[] => Array.from({ length: LEVELS }, (_, level) => first * (level + 1));

/** Columns and rows of nodes; what a tier is about stands in the middle column. */
const GRID = { left: 106, top: 24, width: 234, height: 222 };
const MIDDLE = 2;

/** In the middle column a frame on a diamond, elsewhere a round medal. */
export function standsAt(column: number, row: number, rank: number): Pick<TechRow, 'pos' | 'techbackground'> {
  const isMain = column === MIDDLE;
  return {
    pos: { x: GRID.left + column * GRID.width, y: GRID.top + row * GRID.height },
    techbackground: `${isMain ? 'diamond' : 'medal'}_${rank}`,
    ...(isMain && { techframe: `frame_${rank}` }),
  };
}

/** By rank: the first steps cost what every traveller has, later ones also the orders that the camp writes. */
const COINS = [200, 300, 600, 1500];
const ORDERS = [0, 6, 16, 40];
const FOOD = 200;

/** What a tier is about costs twice as much. */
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
