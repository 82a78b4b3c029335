/**
 * What traits of heroes, gear and states can be about, as `trait(about.evasion, 0.1)` says it. `BattlerCodes` has the
 * codes behind these names, and others that nothing here uses yet. Values are shares and chances, except for points.
 */
import { Certainty, BattlerCodes as Code, TurnGain, TurnLoss } from '../../../src/state/battlerCodes';
import type { Trait } from '../../../src/state/rows';

type Subject = Pick<Trait, 'code' | 'dataId'>;
const subject = (code: number, dataId = 0): Subject => ({ code, dataId });

export const trait = ({ code, dataId }: Subject, value: Trait['value']): Trait => ({ code, dataId, value });

/** The eight statistics, as traits count them. */
export const [HP, MP, ATK, DEF, INTS, INTSDEF, BURST, FORTUNE] = [0, 1, 2, 3, 4, 5, 6, 7] as const;

export const about = {
  statistic: (place: number) => subject(Code.TRAIT_PARAM, place),
  /** A statistic of everybody in the line-up. */
  statisticOfAll: (place: number) => subject(Code.TRAIT_ALL_ADDITION, place),
  /** More of a statistic with each round, and with each fallen friend. */
  statisticByRound: (place: number) => subject(Code.TRAIT_TURNSTATEADD, place),
  statisticByLoss: (place: number) => subject(Code.TRAIT_REVENGE, place),
  /** More attack, the less health is left. */
  attackOfWounded: subject(Code.TRAIT_BLOOD_LOSS),

  // Attacks. "Any" are skills and plain attacks.
  attackDamage: subject(Code.TRAIT_ATTACKHURTADD, 0),
  anyDamage: subject(Code.TRAIT_ATTACKHURTADD, 1),
  attackPoints: subject(Code.TRIAT_SUNDER),
  doubleDamage: subject(Code.TRIAT_DOUBLE_ATTACK),
  criticalHit: subject(Code.TRAIT_SKILLS_CRIT),
  healthFromAttacks: subject(Code.TRAIT_ABSORB),
  attacksNeverMiss: subject(Code.TRIAT_RE_HIT, Certainty.ATTACKS_HIT),
  anyNeverMiss: subject(Code.TRIAT_RE_HIT, Certainty.SKILLS_HIT),
  /** Element of his attacks, which also tells what kind of soldier he is. */
  attackElement: (element: number) => subject(Code.TRAIT_ATTACK_ELEMENT, element),
  /** What remains of the defence of a kind of soldiers that he beats. */
  defenceOfKind: (kind: number) => subject(Code.TRIAT_RESTRAIN, kind),

  // Protection.
  evasion: subject(Code.TRAIT_XPARAM, 1),
  counterattack: subject(Code.TRAIT_XPARAM, 6),
  physicalDamageTaken: subject(Code.TRAIT_SPARAM, 6),
  magicDamageTaken: subject(Code.TRAIT_SPARAM, 7),
  /** Most damage of one hit, as a part of all health. */
  worstHit: subject(Code.TRAIT_YUANLIHUDUN),
  returnedDamage: subject(Code.TRIAT_REBOUND),
  guard: subject(Code.TRAIT_SPECIAL_FLAG, Code.FLAG_ID_GUARD),
  immunity: (state: number) => subject(Code.TRAIT_STATE_RESIST, state),
  /** Health with which he stands up again, once. */
  secondLife: subject(Code.TRAIT_REVIVE),

  // Each round: parts of all health and mana, points of them, and a formula for lost health.
  healthByRound: subject(Code.TRAIT_XPARAM, 7),
  manaByRound: subject(Code.TRAIT_XPARAM, 8),
  healthPointsByRound: subject(Code.TRAIT_EVERY_TURN_REC, TurnGain.HEALTH),
  manaPointsByRound: subject(Code.TRAIT_EVERY_TURN_REC, TurnGain.MANA),
  lostHealthByRound: subject(Code.TRAIT_DEBUFF_HP_MP, TurnLoss.HEALTH),

  // What he has or can't use. The value is always 1.
  skill: (skill: number) => subject(Code.TRAIT_SKILL_ADD, skill),
  sealedSkills: (type: number) => subject(Code.TRAIT_STYPE_SEAL, type),
  weapon: (type: number) => subject(Code.TRAIT_EQUIP_WTYPE, type),
  armour: (type: number) => subject(Code.TRAIT_EQUIP_ATYPE, type),
};
