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

/** In the order of their codes, from the first one on; one more code stands for all of them. */
export const AILMENT_NAMES = ['blind', 'puzzle', 'poison', 'palsy', 'stun', 'obfuscation'] as const;
export const FIRST_AILMENT = 931;
export const ALL_AILMENTS = 939;

/**
 * Every place of a unit's `good_effects`: what its gear, job and ground do for it, as `UnitEffectTypes` writes it down and the
 * rules read it. 33, 40, 43 and 48 are written too, though nothing reads them; a new effect takes the next place behind the last.
 */
export const EffectSlot = {
  /** At each round's start: heals itself and its neighbours; gains mana; takes goods of this kind and grows stronger. */
  HEALS_ALL: 0,
  MANA_EACH_ROUND: 30,
  POWER_GOODS: 37,
  /** Ground that is easier to walk on, and ground on which it fights better. */
  EASIER_GROUND: 23,
  AT_HOME: 25,
  /** Chances that a blow lowers an ability: here the first one, behind it the other five; one by chance; ailments. */
  LOWERS: 2,
  LOWERS_AT_RANDOM: 21,
  OBFUSCATES: 14,
  BLINDS: 29,
  /** Blows go by spirit in place of power. */
  FIGHTS_BY_SPIRIT: 1,
  /** Harder against a kind of classes, against some jobs, and the more often it was struck; and what resists the first. */
  BEATS_KIND: 15,
  BEATS_JOBS: 34,
  HATES: 42,
  RESISTS_KIND: 16,
  /** Its damage becomes money. */
  EARNS: 10,
  KILLS: 35,
  /** The target keeps a last bit of health, and is poisoned. */
  LEAVES_ONE: 49,
  PUSHES: 13,
  /** Through all opponents in reach. */
  SWEEPS: 46,
  /** Its blows wear out weapon and coat of the target, and those on it wear out the striker's. */
  WEARS_OUT: 44,
  WEARS_BACK: 45,
  /** No lowered abilities, no ailments: which ones. */
  KEEPS_ABILITIES: 11,
  KEEPS_HEALTHY: 12,
  /** Mana bears a part of the damage. */
  MANA_SHIELD: 20,
  /** Sends marks back: 1 ailments, 2 lowered abilities, 3 both. */
  BOUNCES: 39,
  /** Uses these goods by itself, however little is missing. */
  FILLS_UP: 47,
  /** Of skills: they hit, are evaded, are stronger, are weaker, are lent, can't miss, can't touch it. */
  SKILLS_HIT: 8,
  EVADES_SKILLS: 9,
  STRENGTHENS_SKILLS: 17,
  WEAKENS_SKILLS: 18,
  LENDS_SKILLS: 19,
  SKILLS_NEVER_MISS: 32,
  KEEPS_OFF_SKILLS: 38,
  /** Joins a friend's blow with a skill. */
  FOLLOWS: 22,
  /** Acts without end; once more after so many kills. */
  NEVER_DONE: 36,
  MORE_AFTER_KILLS: 41,
  /** Half the side of the square that it watches. */
  WATCHES: 31,
  /** Least growth of its abilities; abilities that rise while it stands alone, and while it is wounded. */
  GROWTH: 24,
  APART: 26,
  WOUNDED: 27,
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
