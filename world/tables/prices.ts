/**
 * What money is worth, and what merchants ask. Each thing has a price in the row of its table: so much comes back when a
 * piece of gear is taken apart. The world check sees to it that nothing is sold for less than it can be turned into.
 */
import { RESTORE_PRICE } from '../../src/state/sharedRules';

/** One exchange at the capital's bank, in yuanbao at first, and what it brings. */
export const exchange = { price: 10, gold: 2000, food: 1500 } as const;

/** Coins that the bank gives for one yuanbao. */
export const COINS_FOR_A_YUANBAO = exchange.gold / exchange.price;

/** In shops a yuanbao pays for goods of so many coins. */
export const GOODS_FOR_A_YUANBAO = 100;

/** Whoever restores a piece gets its price and keeps it, so no piece may bring more than the bank gives for that. */
export const DEAREST_GEAR = RESTORE_PRICE * COINS_FOR_A_YUANBAO;
