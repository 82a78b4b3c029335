/** Numbers that say what skills and items do to their target. */

/** `type` of their damage. */
export const DamageType = {
  NONE: 0,
  HEALTH: 1,
  MANA: 2,
  HEALS: 3,
  RESTORES_MANA: 4,
  DRAINS_HEALTH: 5,
  DRAINS_MANA: 6,
} as const;

/** `hitType`: nobody evades a certain hit. */
export const HitKind = { CERTAIN: 0, PHYSICAL: 1, MAGICAL: 2 } as const;

/** Codes of their further effects. */
export const EffectCode = {
  HEALTH: 11,
  MANA: 12,
  TECHNIQUE: 13,
  ADD_STATE: 21,
  REMOVE_STATE: 22,
  // Steps by which an attribute is raised or lowered for some rounds.
  ADD_BUFF: 31,
  ADD_DEBUFF: 32,
  REMOVE_BUFF: 33,
  REMOVE_DEBUFF: 34,
  ESCAPE: 41,
  /** Raises an attribute for good. */
  GROW: 42,
  LEARN_SKILL: 43,
  COMMON_EVENT: 44,
  FURTHER_DAMAGE: 128,
} as const;
