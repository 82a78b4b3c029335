/** Prices and limits that the client shows and the server holds to. Changed here, they change on both sides. */

/** A smith sells a piece for this many times what it brings when it is taken apart. */
export const GEAR_MARKUP = 2;

/** Letters in the name of a player or of a formation. */
export const LONGEST_NAME = 8;

/** Places in which campaigns can be kept. */
export const CAMPAIGN_PLACES = 10;

/** In yuanbao: one more fight in the arena, and a piece of equipment as it was before it was strengthened. */
export const ARENA_FIGHT_PRICE = 20;
export const RESTORE_PRICE = 100;
/** Level of a piece that can be restored: it has been strengthened twelve times, as its badge tells. */
export const LEAST_RESTORED = 13;

/** One draw or ten of the wheel of yuanbao, and one of the wheel of coins. */
export const WHEEL_YUANBAO = { 1: 100, 10: 900 } as const;
export const WHEEL_COINS = 10_000;

/** Pieces that go into the furnace together. */
export const FEWEST_SMELTED = 4;
export const MOST_SMELTED = 8;

/** Part of its price that a seedling brings when it is given back. */
const SEEDLING_SHARE = 0.5;
export const seedlingValue = (price: number, count = 1): number => Math.floor(price * SEEDLING_SHARE * count);

/** Offers that one player can have on a stall, and the part of the price that the merchant keeps. */
export const STALL_ROOM = 8;
const STALL_FEE = 0.2;
export const stallFee = (price: number): number => Math.ceil(price * STALL_FEE);

/** Lowest price of goods on a stall, in yuanbao: half of what shops ask. `price` is that of one in its table. */
export const leastOnStall = (price: number, count: number): number => Math.ceil((price / 100 / 2) * count);

/** Heroes that a player can send against one world boss, and into an invasion; legions for one fight on the ladder. */
export const MOST_AGAINST_BOSS = 24;
export const MOST_IN_INVASION = 10;
export const MOST_LEGIONS = 5;

/** Most rounds of a battle that has no limit of its own. */
export const MOST_ROUNDS = 20;

/** Number of the player's best heroes whose level the enemies of a war take on. */
const LEADING_HEROES = 3;

/** Level of enemies who are as strong as the player's best heroes, within the limits of their war. It is not rounded. */
export function enemyLevelFor(heroLevels: readonly number[], lowest: number, highest: number): number {
  const best = heroLevels.toSorted((one, other) => other - one).slice(0, LEADING_HEROES);
  const own = best.reduce((sum, level) => sum + level, 0) / (best.length || 1);
  return own > highest ? highest : Math.max(own, lowest);
}

/** Shortest time in which soldiers heal, in seconds. */
export const LEAST_HEALING = 5;
