/** Codes for a unit's directions and states, and the slots for its effects. */

export const DIRECTION_NORTH = 0;
export const DIRECTION_EAST = 1;
export const DIRECTION_SOUTH = 2;
export const DIRECTION_WEST = 3;

/**
 * Sets of battle pictures from this number on belong to particular heroes. Those below belong to jobs, and exist in the
 * colours of the sides.
 */
export const OWN_PICTURES = 400;

/** A chance of 100 percent. */
export const CERTAIN = 100;

/** Used instead of the size of an area. Stands for the whole field, or for all units of a side at once. */
export const EVERYWHERE = -1;

/**
 * Codes of abilities in effects: the first one, which is power, and the code for all abilities. Effects that raise an
 * ability say `ACTOR_BATTLE_ALL` instead.
 */
export const FIRST_ABILITY = 951;
export const ALL_ABILITIES = 959;

/** Classes by type of attack, as used in `job_type` and some effects. */
export const ClassKind = { AT_HAND: 921, FROM_AFAR: 922, BY_SPELLS: 923, BOTH_WAYS: 924, ANY: 929 } as const;

/** Rows in the table of durations, for changed abilities and ailments. */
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

/** The first three pieces that a unit wears. */
export const GearSlot = { WEAPON: 0, COAT: 1, ASSISTING: 2 } as const;

/** Ailments in the order of their codes, which start at `FIRST_AILMENT`. `ALL_AILMENTS` stands for all of them. */
export const AILMENT_NAMES = ['blind', 'puzzle', 'poison', 'palsy', 'stun', 'obfuscation'] as const;
export const FIRST_AILMENT = 931;
export const ALL_AILMENTS = 939;

/**
 * Slots of `good_effects`. They contain effects of gear, job and ground, which are written in `unit/effects/` and read
 * by the rules. A new effect gets the number after the highest one.
 */
export const EffectSlot = {
  /**
   * Start of each round: the unit heals itself and its neighbours, gains mana, or consumes certain goods to become
   * stronger.
   */
  HEALS_ALL: 0,
  MANA_EACH_ROUND: 30,
  POWER_GOODS: 37,
  /** Ground that costs fewer steps, and ground on which the unit fights better. */
  EASIER_GROUND: 23,
  AT_HOME: 25,
  /**
   * Attacks: chance to lower the first ability (the next five slots are for the others), number of random abilities to
   * lower, and chances of unconsciousness and blindness.
   */
  LOWERS: 2,
  LOWERS_AT_RANDOM: 21,
  OBFUSCATES: 14,
  BLINDS: 29,
  /** Attacks use spirit instead of power. */
  FIGHTS_BY_SPIRIT: 1,
  /**
   * Additional damage against a type of classes, against some jobs, and after attacks on the unit. `RESISTS_KIND`
   * reduces the first of these.
   */
  BEATS_KIND: 15,
  BEATS_JOBS: 34,
  HATES: 42,
  RESISTS_KIND: 16,
  /** Percentage of the damage that is turned into money. */
  EARNS: 10,
  KILLS: 35,
  /** The target keeps one point of health and is poisoned. */
  LEAVES_ONE: 49,
  PUSHES: 13,
  /** The unit attacks all opponents in reach. */
  SWEEPS: 46,
  /** Attacks wear out the target's weapon and coat, or those of a unit that attacks this one. */
  WEARS_OUT: 44,
  WEARS_BACK: 45,
  /** Abilities that can't be lowered, and ailments that the unit can't get. */
  KEEPS_ABILITIES: 11,
  KEEPS_HEALTHY: 12,
  /** Percentage of the damage that is absorbed by mana. */
  MANA_SHIELD: 20,
  /** States that are reflected: 1 ailments, 2 lowered abilities, 3 both. */
  BOUNCES: 39,
  /** Goods that the unit uses automatically after any damage. */
  FILLS_UP: 47,
  /**
   * Skills: better chance to hit, better chance to evade, stronger, weaker, additional skills, certain hits, and
   * immunity against some skills.
   */
  SKILLS_HIT: 8,
  EVADES_SKILLS: 9,
  STRENGTHENS_SKILLS: 17,
  WEAKENS_SKILLS: 18,
  LENDS_SKILLS: 19,
  SKILLS_NEVER_MISS: 32,
  KEEPS_OFF_SKILLS: 38,
  /** The unit casts a skill after a friend's attack. */
  FOLLOWS: 22,
  /** The unit can act without limit, or once more after some kills. */
  NEVER_DONE: 36,
  MORE_AFTER_KILLS: 41,
  /** Distance within which the unit watches the tiles around it. */
  WATCHES: 31,
  /** Minimum growth of abilities per level, and abilities that are higher while the unit is alone or injured. */
  GROWTH: 24,
  APART: 26,
  WOUNDED: 27,
  /** Normal attacks cost mana if they do little damage, and restore some if they do much. */
  LIFE_RIGHTEOUSNESS: 50,
  CHANGE_OCCO_ATTRIBUTE: 51,
  /** Better chance to hit without a walk, and a higher chance of a second attack after one. */
  NOTMOVE_ATTACK: 52,
  MOVE_ADDTWICE: 53,
  /** Additional damage against slow targets, and for each unit nearby. */
  SPEED_ATTACK: 54,
  FIGHT_ATTACK: 55,
  /** Percentage of the opponent's attack or defence that is ignored. */
  LGNORE_ABILITY: 56,
  /** Upper limit for the suitability of the target's ground, in percent. */
  REDUCE_LAND: 57,
  ATTACK_AFTER_MOVE: 58,
  /** Weather caused by the unit. Numbers start at 1. */
  CHANGE_WEATHER: 59,
  /** Additional damage, absolute and as a percentage of the target's health. */
  REAL_HURT_NUM: 60,
  REAL_HURT_PRO: 61,
  /** Maximum damage by a single attack, as a percentage of health. */
  FORCE_ARMOR: 62,
  STRONG_ATK: 63,
  /** Mana that the unit loses together with health. */
  MP_ATK: 64,
  SELF_SKILL_PURSUIT: 65,
  ANNIHILATION_PENETRATE: 66,
  BACK_THRUST: 67,
  REALABILITY_POWER: 68,
  REALABILITY_INTELLIGENCE: 69,
  REALABILITY_EXPLOSION: 70,
  /** Additional damage as a percentage of the unit's own health. */
  REAL_HURT_PER_CUR: 71,
  /** Area in which the unit can use goods. */
  GOOD_HIT_AREA: 72,
  DISABLE_FORCE_ARMOR: 73,
  /** Written, but not used by any rule. */
  UNREAD_BY_GROUND: 33,
  UNREAD_AMOUNT: 40,
  UNREAD_CERTAINTY: 43,
  UNREAD_VALUE: 48,
} as const;

/** Changes of a unit's state that are shown on the field. */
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
