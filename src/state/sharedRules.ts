/** Prices and limits that client and server share. */

/** A smith's price for a piece, as a multiple of what the player gets for dismantling it. */
export const GEAR_MARKUP = 2;

/** Maximum length of the name of a player or formation. */
export const LONGEST_NAME = 8;

/** Number of slots for saved campaigns. */
export const CAMPAIGN_PLACES = 10;

/** Prices in yuanbao: another fight in the arena, and undoing the strengthening of a piece. */
export const ARENA_FIGHT_PRICE = 20;
export const RESTORE_PRICE = 100;
/** Lowest level of a piece that can be restored. It was strengthened twelve times, which is the number shown on it. */
export const LEAST_RESTORED = 13;

/** Prices of one and of ten turns of the yuanbao wheel, and of one turn of the coin wheel. */
export const WHEEL_YUANBAO = { 1: 100, 10: 900 } as const;
export const WHEEL_COINS = 10_000;

/** Number of pieces that can be smelted together. */
export const FEWEST_SMELTED = 4;
export const MOST_SMELTED = 8;

/** Share of its price that the player gets for returning a seedling. */
const SEEDLING_SHARE = 0.5;
export const seedlingValue = (price: number, count = 1): number => Math.floor(price * SEEDLING_SHARE * count);

/** Number of offers that fit on one stall of the market, and the merchant's share of the price. */
export const STALL_ROOM = 8;
const STALL_FEE = 0.2;
export const stallFee = (price: number): number => Math.ceil(price * STALL_FEE);

/** Lowest price of goods in the market, in yuanbao: half the shop price. `price` is the one in the item's table row. */
export const leastOnStall = (price: number, count: number): number => Math.ceil((price / 100 / 2) * count);

/** Maximum number of heroes against one world boss, of heroes in an invasion, and of legions in a ladder fight. */
export const MOST_AGAINST_BOSS = 24;
export const MOST_IN_INVASION = 10;
export const MOST_LEGIONS = 5;

/** Maximum number of rounds for battles without a limit of their own. */
export const MOST_ROUNDS = 20;

/** Number of the player's best heroes that determine the level of enemies. */
const LEADING_HEROES = 3;

/**
 * Level of the enemies in a war: the average of the player's best heroes, within the limits of the war. Not rounded.
 */
export function enemyLevelFor(heroLevels: readonly number[], lowest: number, highest: number): number {
  const best = heroLevels.toSorted((one, other) => other - one).slice(0, LEADING_HEROES);
  const own = best.reduce((sum, level) => sum + level, 0) / (best.length || 1);
  return own > highest ? highest : Math.max(own, lowest);
}

/** Shortest time for healing soldiers, in seconds. */
export const LEAST_HEALING = 5;
