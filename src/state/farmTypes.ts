/** Types of farms and mines that players hold on the maps. */

/** The carts of the mine at the manor. */
export const MINE_CART = 120;

/** Fields, orchards and mines of which each player has his own. */
export const isOwnFarm = (farmType: number): boolean => farmType >= 1 && farmType <= 14;

/** Mines for which all players of a realm compete. */
export const isPublicMine = (farmType: number): boolean => farmType >= 100 && farmType <= 119;
