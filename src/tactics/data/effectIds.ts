/** Numbers of special effects, as tables and rules count them. */
import { NO_EFFECT } from '../../state/ids';

/** The number by which skills and goods name what a special effect does. */
export const effectCase = (seid: number): number => seid - NO_EFFECT;

/**
 * Types of the effects that a rule looks up by their number (`getSpecialEffectFromType`). All other effects reach the
 * rules through a unit's own fields and the slots of `EffectSlot`.
 */
export const EffectType = {
  /** Chances of blows: the target evades them, the attacker hits more often. */
  EVADES_BLOWS: 500,
  HITS: 502,
  /** The target evades blows and skills; blows also when it is badly wounded. */
  EVADES_ALL: 504,
  EVADES_WOUNDED: 517,
  /** Damage by the other unit's class: more to it, less from it, and less from a class whose blows are slow. */
  BEATS_CLASS: 505,
  RESISTS_CLASS: 507,
  RESISTS_SLOW_CLASS: 503,
  /** More damage after a long way, less from weak blows, less from an answer. */
  CHARGES: 514,
  SOFTENS_WEAK_BLOWS: 518,
  SOFTENS_ANSWERS: 521,
  /** Better healing by the unit's skills. */
  HEALS_MORE: 506,
  /** Skills of one kind of magic: stronger, weaker against the unit, surer to hit, and easier to evade. */
  STRENGTHENS_SKILLS: 303,
  WEAKENS_SKILLS: 304,
  SKILLS_HIT: 311,
  EVADES_SKILLS: 312,
  /** Skills of all kinds are easier to evade at this hour. */
  EVADES_BY_HOUR: 223,
  /** The unit has further skills, or can summon. */
  LENDS_SKILLS: 306,
  SUMMONS: 33,
  /** Chances of a second blow and of a second cast. */
  STRIKES_TWICE: 515,
  CASTS_TWICE: 516,
  /** Chances of a deadly blow, in percent of the chance and in points, and of a deadly skill. */
  DEADLIER: 511,
  DEADLY_BLOWS: 519,
  DEADLY_SKILLS: 520,
  /** States that deadly blows and deadly skills leave behind. */
  DEADLY_BLOWS_LEAVE: 522,
  DEADLY_SKILLS_LEAVE: 523,
  /** One number with two meanings: an attacker with more spirit leaves these states, and a target is saved from death once. */
  OUTWITS: 524,
  SAVED_FROM_DEATH: 524,
  /** Start of each round, by ground or gear: health and mana in percent, and the end of ailments. */
  ROUND_HEALS: 240,
  ROUND_GIVES_MANA: 241,
  ROUND_CURES: 242,
  /** Start of each round: the unit heals, loses its ailments, and raises or lowers abilities around it. */
  RECOVERS: 508,
  CLEANSES: 510,
  SPREADS_STEPS: 512,
} as const;
