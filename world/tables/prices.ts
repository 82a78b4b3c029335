/**
 * Values of the currencies. Each item and piece has a price in the row of its table, and that many coins come back
 * when a piece is taken apart. The world check makes sure that nothing is sold for less than it can be turned into.
 */
import { RESTORE_PRICE } from '../../src/state/sharedRules';

/** One exchange at the capital's bank: its first price in yuanbao, and the coins or food that it brings. */
export const exchange = { price: 10, gold: 2000, food: 1500 } as const;

/** Coins that the bank gives for one yuanbao. */
export const COINS_FOR_A_YUANBAO = exchange.gold / exchange.price;

/** Value in coins of the goods that one yuanbao buys in shops. */
export const GOODS_FOR_A_YUANBAO = 100;

/**
 * Highest price of a piece. A player who takes back its strengthening pays yuanbao, gets the piece's price in coins
 * and keeps the piece. If that were more than the bank gives for the yuanbao, he could make money with it.
 */
export const DEAREST_GEAR = RESTORE_PRICE * COINS_FOR_A_YUANBAO;
