/** Numbers that stand for directions, states and places of effects on a unit. */

export const DIRECTION_NORTH = 0;
export const DIRECTION_EAST = 1;
export const DIRECTION_SOUTH = 2;
export const DIRECTION_WEST = 3;

/** Sets of battle pictures from here on are somebody's own; those before it belong to jobs and come in the sides' colours. */
export const OWN_PICTURES = 400;

/** Steps of abilities and ailments, as the table of their lengths counts them. */
export const BuffKind = {
  ACTOR_BUFF_POWER_UP: 0,
  ACTOR_BUFF_DEFENCE_UP: 1,
  ACTOR_BUFF_INTELLEGENCE_UP: 2,
  ACTOR_BUFF_EXPLOSION_UP: 3,
  ACTOR_BUFF_FORTUNE_UP: 4,
  ACTOR_BUFF_SPEED_UP: 5,
  ACTOR_BUFF_POWER_DOWN: 6,
  ACTOR_BUFF_DEFENCE_DOWN: 7,
  ACTOR_BUFF_INTELLEGENCE_DOWN: 8,
  ACTOR_BUFF_EXPLOSION_DOWN: 9,
  ACTOR_BUFF_FORTUNE_DOWN: 10,
  ACTOR_BUFF_SPEED_DOWN: 11,
  ACTOR_BUFF_PUZZLE: 12,
  ACTOR_BUFF_POISON: 13,
  ACTOR_BUFF_PALSY: 14,
  ACTOR_BUFF_STUN: 15,
  ACTOR_BUFF_BLIND: 16,
  ACTOR_BUFF_OBFUSCATION: 17,
  ACTOR_BUFF_WEAK: 18,
} as const;

/** Named places of a unit's `good_effects`. */
export const EffectSlot = {
  /** Effect of a plain attack that does damage. */
  LIFE_RIGHTEOUSNESS: 50,
  CHANGE_OCCO_ATTRIBUTE: 51,
  /** Hits better without having moved; strikes twice more often after a walk. */
  NOTMOVE_ATTACK: 52,
  MOVE_ADDTWICE: 53,
  /** Damage by how slow the target is, and by how many units stand around. */
  SPEED_ATTACK: 54,
  FIGHT_ATTACK: 55,
  /** Takes a part of the other one's attack or defence away. */
  LGNORE_ABILITY: 56,
  /** Most that the ground helps the target. */
  REDUCE_LAND: 57,
  ATTACK_AFTER_MOVE: 58,
  /** Weather that it brings, from 1. */
  CHANGE_WEATHER: 59,
  /** Further damage: flat, and in percent of the target's health. */
  REAL_HURT_NUM: 60,
  REAL_HURT_PRO: 61,
  /** Most damage taken at once, in percent of health. */
  FORCE_ARMOR: 62,
  STRONG_ATK: 63,
  /** Mana lost beside health. */
  MP_ATK: 64,
  SELF_SKILL_PURSUIT: 65,
  ANNIHILATION_PENETRATE: 66,
  BACK_THRUST: 67,
  REALABILITY_POWER: 68,
  REALABILITY_INTELLIGENCE: 69,
  REALABILITY_EXPLOSION: 70,
  /** Further damage in percent of the own health. */
  REAL_HURT_PER_CUR: 71,
  /** Area in which it uses goods. */
  GOOD_HIT_AREA: 72,
  DISABLE_FORCE_ARMOR: 73,
} as const;

/** What the field tells of a unit whose state has changed. */
export const StateChange = {
  STATE_POWER_UP: 0,
  STATE_DEFENCE_UP: 1,
  STATE_EXPLOSION_UP: 2,
  STATE_FORTUNE_UP: 3,
  STATE_INTELLEGENCE_UP: 4,
  STATE_POWER_DOWN: 5,
  STATE_DEFENCE_DOWN: 6,
  STATE_EXPLOSION_DOWN: 7,
  STATE_FORTUNE_DOWN: 8,
  STATE_INTELLEGENCE_DOWN: 9,
  STATE_SPEED_UP: 11,
  STATE_SPEED_DOWN: 12,
  STATE_POISONED: 13,
  STATE_PUZZLED: 14,
  STATE_PALSIED: 15,
  STATE_STUNNED: 16,
  STATE_MISS: 17,
  STATE_OBFUSCATIONED: 18,
  STATE_BLINDNESS: 19,
} as const;
export type StateChange = (typeof StateChange)[keyof typeof StateChange];
