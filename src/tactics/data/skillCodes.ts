/** Numbers in the rows of skills: what a skill does, whom it affects, and when it can be cast. */

/**
 * What a skill does, by `effectCase` of its effect. Names that end in 2 do the same as those without it. The difference
 * is that the computer also uses them to raise abilities while a unit holds its position.
 */
export const SkillEffect = {
  /** Only damage or healing. */
  HARM: 0,
  TAKES_MANA: 3,

  BURST_DOWN: 4,
  MORALE_DOWN: 5,
  STRENGTH_DOWN: 6,
  DEFENCE_DOWN: 7,
  STEPS_DOWN: 51,
  ALL_DOWN: 50,

  PUZZLES: 8,
  POISONS: 9,
  PALSIES: 10,
  STUNS: 11,
  BLINDS: 32,
  OBFUSCATES: 33,
  /** The target takes more damage for a while. */
  WEAKENS_MUCH: 69,
  WEAKENS: 70,
  CURES: 15,

  STEPS_UP: 16,
  STEPS_UP_2: 37,
  BURST_UP: 17,
  BURST_UP_2: 35,
  MORALE_UP: 18,
  MORALE_UP_2: 36,
  STRENGTH_UP: 19,
  STRENGTH_UP_2: 23,
  DEFENCE_UP: 20,
  DEFENCE_UP_2: 34,
  ALL_UP: 25,

  /** The effect of a random other skill. */
  ANY_HARM: 12,
  ANY_HARM_2: 27,
  ANY_HELP: 26,

  GIVES_MANA: 14,
  GIVES_MORE_MANA: 62,
  /** The caster pays health to get mana. */
  MANA_FOR_HEALTH: 24,
  HEALS_LITTLE: 60,
  HEALS: 61,
  HEALS_MUCH: 65,
  HEALS_FULLY: 28,
  HEALS_AND_CURES: 77,
  /** Health and mana are fully restored, and the unit can act once more. */
  RENEWS: 72,

  /** The caster gains the health that the target loses. */
  DRAINS: 59,
  FIXED_HARM: 67,
  /** The damage grows with the caster's level. `BURNS_MANA` reduces the target's mana first. */
  HARM_BY_LEVEL: 76,
  BURNS_MANA: 73,
  /** The damage grows with the target's mana. */
  HARM_BY_MANA: 78,
  HARM_OF_ALL_MANA: 79,
  STEALS_MONEY: 91,
  /** Costs money instead of mana. */
  COSTS_MONEY: 66,

  ACTS_AGAIN: 21,
  STRIKES_TWICE_MORE: 71,
  FAST_MOVE: 39,
  /** The caster moves to another tile. This doesn't count as an action. */
  JUMPS: 80,
  CHANGES_JOB: 41,
  BRINGS: 42,
  REVIVES: 89,
  CONTROLS_ENEMY: 74,
  CONTROLS_FRIEND: 82,
  /** The targets are chosen at random. */
  AT_RANDOM: 88,
  OWN_SIDE_ONLY: 92,

  RAIN: 29,
  SUN: 30,
  CLOUDS: 31,
  ECLIPSE: 75,
  CHANGES_HOUR: 90,
  MORE_ROUNDS: 68,
  BARRIER: 81,
  /** The number of a formation's skill is the formation's number plus this. */
  FIRST_FORMATION: 100,
  LAST_FORMATION: 120,
} as const;

/** Value of `hurt_num` for an attack that kills. It has no effect on the leader of the enemies. */
export const DEADLY = 1000;

/** Values of `skill_object`, the target of a skill. All other values stand for the unit's own side. */
export const SkillTarget = { OPPONENTS: 0, TILES: 3, MOVES_THERE: 4 } as const;

/** Values of `skill_limit`: the condition for casting a skill, or what it costs. */
export const SkillCondition = {
  HEALTH: 1,
  /** Weather. The first conditions also require the ability to summon. */
  SUMMONED_IN_WET: 2,
  SUMMONED_IN_SUN: 3,
  SUMMONED_IN_CLOUDS: 4,
  SUMMONED: 5,
  DRY: 6,
  WET: 7,
  NOT_DULL: 8,
  NOT_SUNNY: 9,
  PAID_IN_MONEY: 10,
  ONCE: 11,
  NO_FORMATION: 12,
  FIRST_FORMATION: 13,
  LAST_FORMATION: 29,
  PAID_IN_GOODS: 30,
  /** Cast automatically by units. It can't be selected. */
  AUTOMATIC: 31,
  DAY: 32,
  DARK: 33,
  ECLIPSE: 34,
  NIGHT: 35,
  NO_ECLIPSE: 36,
  ONCE_A_SIDE: 37,
} as const;
