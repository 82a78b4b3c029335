/** Codes for entering a tile, for the kinds of attacks and skills within one action, and for what lasts over rounds. */

// A tile can't be entered, can be entered but not crossed, or can be crossed.
export const MAP_NO_REACH = 0;
export const MAP_CAN_REACH = 1;
export const MAP_CAN_MOVE = 2;

// Codes up to 64 are bits, because a deadly attack can be of another kind as well.
export const ATTACK_TYPE_NORMAL = 0;
export const ATTACK_TYPE_TWICE = 2;
export const ATTACK_TYPE_THIRD = 4;
/** The answer to an attack, and the answer to that answer. */
export const ATTACK_TYPE_BACK = 8;
export const ATTACK_TYPE_BACK_BACK = 16;
export const ATTACK_TYPE_DEADLY = 32;
/** A strike at another target after a kill. */
export const ATTACK_TYPE_INDUCT = 64;
export const ATTACK_TYPE_PURSUIT_ATTACK = 65;
export const ATTACK_TYPE_ATTACK_FIGHTING = 67;

export const SKILL_TYPE_NORMAL = 0;
export const SKILL_TYPE_TWICE = 2;
export const SKILL_TYPE_DEALLY = 4;
/** Follows another unit's strike, answers an attack, or comes by itself when the unit is in danger. */
export const SKILL_TYPE_FOLLOW = 8;
export const SKILL_TYPE_BACK = 16;
export const SKILL_TYPE_AUTO = 32;

/** Value of `need_siege` when a siege begins: two allies can join in, and the siege ends at 1. */
export const SIEGE_BEGINS = 3;

/** Percent of health that a ground gives back in a round, by the ground's number. */
export const HEALING_GROUND: Readonly<Record<number, number>> = { 18: 20, 19: 20, 20: 25, 21: 16, 22: 20 };
