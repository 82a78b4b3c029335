/**
 * Codes for entering a tile, for the types of attacks and skills within an action, and for effects over several rounds.
 */

// A tile is blocked, can be entered but not crossed, or can be crossed.
export const MAP_NO_REACH = 0;
export const MAP_CAN_REACH = 1;
export const MAP_CAN_MOVE = 2;

// Codes up to 64 are bits, because a deadly attack can also have another type.
export const ATTACK_TYPE_NORMAL = 0;
export const ATTACK_TYPE_TWICE = 2;
export const ATTACK_TYPE_THIRD = 4;
/** A counterattack, and a counterattack to a counterattack. */
export const ATTACK_TYPE_BACK = 8;
export const ATTACK_TYPE_BACK_BACK = 16;
export const ATTACK_TYPE_DEADLY = 32;
/** An attack on another target after a kill. */
export const ATTACK_TYPE_INDUCT = 64;
export const ATTACK_TYPE_PURSUIT_ATTACK = 65;
export const ATTACK_TYPE_ATTACK_FIGHTING = 67;

export const SKILL_TYPE_NORMAL = 0;
export const SKILL_TYPE_TWICE = 2;
export const SKILL_TYPE_DEALLY = 4;
/** Cast after a friend's attack, in response to an attack, or automatically by a unit in danger. */
export const SKILL_TYPE_FOLLOW = 8;
export const SKILL_TYPE_BACK = 16;
export const SKILL_TYPE_AUTO = 32;

/** Initial value of `need_siege`. Two allies can join the siege, which ends when the value is 1. */
export const SIEGE_BEGINS = 3;

/** Percentage of health that a unit regains per round, by the number of its ground. */
export const HEALING_GROUND: Readonly<Record<number, number>> = { 18: 20, 19: 20, 20: 25, 21: 16, 22: 20 };
