/** Kinds of places that players hold on the maps, by the numbers of their types. */

/** Fields, orchards and mines that each player has for himself. */
export const isOwnFarm = (farmType: number): boolean => farmType >= 1 && farmType <= 14;

/** Mines that all players of a realm fight for. */
export const isPublicMine = (farmType: number): boolean => farmType >= 100 && farmType <= 119;
