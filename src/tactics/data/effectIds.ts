/** Numbers of special effects in tables and rules. */
import { NO_EFFECT } from '../../state/ids';

/** The number with which skills and goods refer to a special effect. */
export const effectCase = (seid: number): number => seid - NO_EFFECT;

/**
 * Types of the effects that rules look up by type, with `getSpecialEffectFromType`. Other effects are stored in fields
 * of the unit or in the slots of `EffectSlot`.
 */
export const EffectType = {
  /** Chances in attacks: the target evades, or the attacker hits more often. */
  EVADES_BLOWS: 500,
  HITS: 502,
  /** The target evades attacks and skills. `EVADES_WOUNDED` applies to attacks on a badly injured unit. */
  EVADES_ALL: 504,
  EVADES_WOUNDED: 517,
  /**
   * Damage by the class of the other unit: more damage to it, less damage from it, and less from a class with slow
   * attacks.
   */
  BEATS_CLASS: 505,
  RESISTS_CLASS: 507,
  RESISTS_SLOW_CLASS: 503,
  /** More damage after a long walk, less damage from weak attacks, less damage from counterattacks. */
  CHARGES: 514,
  SOFTENS_WEAK_BLOWS: 518,
  SOFTENS_ANSWERS: 521,
  /** The unit's skills heal more. */
  HEALS_MORE: 506,
  /** Skills of one type of magic: stronger, weaker against the unit, more likely to hit, and easier to evade. */
  STRENGTHENS_SKILLS: 303,
  WEAKENS_SKILLS: 304,
  SKILLS_HIT: 311,
  EVADES_SKILLS: 312,
  /** All skills are easier to evade at this time of day. */
  EVADES_BY_HOUR: 223,
  /** The unit has additional skills, or can summon. */
  LENDS_SKILLS: 306,
  SUMMONS: 33,
  /** Chances of a second attack and of casting a skill twice. */
  STRIKES_TWICE: 515,
  CASTS_TWICE: 516,
  /** Chances of a deadly attack, as a percentage of the chance and in points, and of a deadly skill. */
  DEADLIER: 511,
  DEADLY_BLOWS: 519,
  DEADLY_SKILLS: 520,
  /** States caused by deadly attacks and deadly skills. */
  DEADLY_BLOWS_LEAVE: 522,
  DEADLY_SKILLS_LEAVE: 523,
  /**
   * A number with two meanings: an attacker with more spirit causes these states, and a target is saved from death
   * once.
   */
  OUTWITS: 524,
  SAVED_FROM_DEATH: 524,
  /** Start of each round, by ground or gear: restores a percentage of health and mana, and ends ailments. */
  ROUND_HEALS: 240,
  ROUND_GIVES_MANA: 241,
  ROUND_CURES: 242,
  /** Start of each round: the unit heals, loses its ailments, and raises or lowers abilities around it. */
  RECOVERS: 508,
  CLEANSES: 510,
  SPREADS_STEPS: 512,
} as const;
