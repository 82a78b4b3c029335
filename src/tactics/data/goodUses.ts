/** Power of goods that restore all health or mana. */
export const TO_THE_BRIM = 65_535;

/** Uses of goods, by the number in the column `ueid`. */
export const GoodUse = {
  LOWERS_LEVEL: 0,
  RAISES_LEVEL: 13,
  PROMOTES: 14,

  HEALS: 1,
  GIVES_MANA: 2,

  CURES_PUZZLE: 3,
  CURES_POISON: 4,
  CURES_PALSY: 5,
  CURES_STUN: 6,
  CURES_OBFUSCATION: 15,
  CURES_BLINDNESS: 16,
  CURES_ALL: 7,

  STEPS_UP: 17,
  MORE_SPEED: 76,

  CHANGES_PICTURE: 37,
  MORE_ROUNDS: 43,

  TEACHES_EFFECT: 54,
  TEACHES_SKILL: 55,

  /** Consumed by a skill. */
  FOR_SKILL: 34,

  /** Change the campaign's `extend_value`. */
  EXTENDS: 52,
  SHORTENS: 53,

  /** Goods from here to `ENDS_ALL_CHANGES` are thrown at opponents. They have their own area. */
  HARMS: 60,
  BURNS_MANA: 66,
  POWER_DOWN: 61,
  DEFENCE_DOWN: 62,
  SPIRIT_DOWN: 63,
  BURST_DOWN: 64,
  MORALE_DOWN: 65,
  STEPS_DOWN: 73,
  OBFUSCATES: 67,
  POISONS: 68,
  PALSIES: 69,
  STUNS: 70,
  PUZZLES: 71,
  BLINDS: 72,
  ENDS_HELP: 74,
  ENDS_ALL_CHANGES: 75,
} as const;

export const isThrown = ({ ueid }: { ueid: number }): boolean =>
  ueid >= GoodUse.HARMS && ueid <= GoodUse.ENDS_ALL_CHANGES;
