/** Values of a battler's traits, one function for each code. */
import { random } from '../../../engine/base/random';
import { BattlerCodes } from '../../../state/battlerCodes';
import { formulaIds } from '../../../state/formulaIds';
import type { Trait, UsableEffect } from '../../../state/rows';
import type { Game_Battler } from '../Game_Battler';
import { plainBound } from './BattlerTraits';
import { amountOf, formulaValue } from './traitValues';

type Loss = Pick<Trait, 'dataId' | 'value'>;

/** Additional damage, first to health, then to mana: as a number, by a formula, or as a share of the maximum. */
const LOSSES: readonly ((value: number | string, a: Game_Battler, b: Game_Battler) => number)[] = [
  amountOf,
  (value, a, b) => formulaValue(value, { a, b }),
  (value, _, b) => amountOf(value) * b.mhp,
  amountOf,
  (value, a, b) => formulaValue(value, { a, b }),
  (value, _, b) => amountOf(value) * b.mmp,
];

const FIRST_OF_MANA = 3;
const SHARES = [2, 5];

export const BattlerPowers = {
  // ---------------------------------------------------------------- attack and defence

  attackElements(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_ATTACK_ELEMENT);
  },
  elementRate(elementId: number): number {
    const rate = this.traitsSum(BattlerCodes.TRAIT_ELEMENT_RATE, elementId);
    return Math.min(
      Math.max(rate, plainBound(formulaIds.leastElementRate, '-0.75')),
      plainBound(formulaIds.mostElementRate, '1'),
    );
  },
  attackStates(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_ATTACK_STATE);
  },
  attackStatesRate(stateId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ATTACK_STATE, stateId);
  },
  attackSpeed(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_ATTACK_SPEED);
  },
  attackTimesAdd(): number {
    return Math.max(this.traitsSumAll(BattlerCodes.TRAIT_ATTACK_TIMES), 0);
  },
  /** Chances for additional actions, one for each. */
  actionPlusSet(): number[] {
    return this.traits(BattlerCodes.TRAIT_ACTION_PLUS).map(({ value }) => amountOf(value));
  },
  /** Base chance that the attribute is weakened. */
  debuffRate(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_DEBUFF_RATE, paramId);
  },
  stateRate(stateId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_STATE_RATE, stateId);
  },
  stateResistSet(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_STATE_RESIST);
  },

  // ---------------------------------------------------------------- skills and equipment

  addedSkills(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_SKILL_ADD);
  },
  addedSkillTypes(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_STYPE_ADD);
  },
  isSkillSealed(skillId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_SKILL_SEAL, skillId);
  },
  isSkillTypeSealed(stypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_STYPE_SEAL, stypeId);
  },

  isEquipWtypeOk(wtypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_WTYPE, wtypeId);
  },
  isEquipAtypeOk(atypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_ATYPE, atypeId);
  },
  isEquipTypeLocked(etypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_LOCK, etypeId);
  },
  isEquipTypeSealed(etypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_SEAL, etypeId);
  },
  slotType(): number {
    return Math.max(0, ...this.traitsSet(BattlerCodes.TRAIT_SLOT_TYPE));
  },
  isDualWield(): boolean {
    return this.slotType() === 1;
  },

  // ---------------------------------------------------------------- flags

  specialFlag(flagId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_SPECIAL_FLAG, flagId);
  },
  isAutoBattle(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_AUTO_BATTLE);
  },
  isGuard(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_GUARD) && this.canMove();
  },
  isSubstitute(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_SUBSTITUTE) && this.canMove();
  },
  isPreserveTp(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_PRESERVE_TP);
  },
  partyAbility(abilityId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_PARTY_ABILITY, abilityId);
  },
  /** How the battler falls: 0 normally, 1 like a boss, 2 at once. */
  collapseType(): number {
    return Math.max(0, ...this.traitsSet(BattlerCodes.TRAIT_COLLAPSE_TYPE));
  },

  // ---------------------------------------------------------------- attacks

  /** The trait with the widest range of penetration. */
  chuantouType(): Trait | undefined {
    return this.traits(BattlerCodes.TRAIT_PENETRATE).sort((a, b) => b.dataId - a.dataId)[0];
  },
  isSaintAttack(): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_SAINT_ATTACK);
  },
  isDoubleAtk(): boolean {
    return happens(this, BattlerCodes.TRIAT_DOUBLE_ATTACK);
  },
  isReHit(paramId: number): boolean {
    return this.hasTrait(BattlerCodes.TRIAT_RE_HIT, paramId);
  },
  isGuideAttack(): boolean {
    return this.hasTrait(BattlerCodes.TRIAT_GUIDE_ATTACK);
  },
  /** Number of attacks that can follow one another. */
  getAttackCount(): number {
    return this.traits(BattlerCodes.TRIAT_GUIDE_ATTACK).length;
  },
  getRestrain(): Trait[] {
    return this.traits(BattlerCodes.TRIAT_RESTRAIN);
  },
  getSpell(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRIAT_SPELL_OUTPUT, paramId);
  },
  sunder(): number {
    return this.traitsSumAll(BattlerCodes.TRIAT_SUNDER);
  },
  deathMark(): number {
    return this.traitsSum(BattlerCodes.TRAIT_DEATH_MAKR, 0);
  },
  isMpHit(): number {
    return amountOf(this.firstTrait(BattlerCodes.TRAIT_MP_HIT));
  },
  attackHurtAddition(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ATTACKHURTADD, paramId);
  },
  /** Mana that a hit takes from its target, as a formula. */
  consumeTargetMP(): number | string {
    return this.firstTrait(BattlerCodes.TRAIT_CONSUMEMP);
  },
  stateHurtAddtion(paramId: number): Trait[] {
    return this.traitsWithId(BattlerCodes.TRAIT_STATE_HURT, paramId);
  },
  skillTimesAdd(): number {
    return Number(happens(this, BattlerCodes.TRAIT_SKILLS_TIMES));
  },
  skillCritAdd(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_SKILLS_CRIT);
  },
  critDemage(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_CRIT_DAMAGE, paramId);
  },

  /** A number other than 0 if there may be additional damage. Formulas count as 1. */
  otherDemageJudge(): number {
    const read = Number(this.firstTrait(BattlerCodes.TRAIT_REDUCE_HP_MP));
    return Number.isNaN(read) ? 1 : read;
  },
  /** Additional damage: to health, to mana, and 1 if it contains a share of the maximum. */
  otherDemageNumDeal(
    subject: Game_Battler,
    target: Game_Battler,
    list: readonly UsableEffect[],
  ): [health: number, mana: number, hasShare: number] {
    const losses = [...this.traits(BattlerCodes.TRAIT_REDUCE_HP_MP), ...(list as readonly Loss[])];
    const total: [number, number, number] = [0, 0, 0];
    for (const { dataId, value } of losses) {
      const loss = LOSSES[dataId];
      if (!loss) continue;
      total[dataId < FIRST_OF_MANA ? 0 : 1] += Math.floor(loss(value, subject, target));
      if (SHARES.includes(dataId)) total[2] = 1;
    }
    return total;
  },

  // ---------------------------------------------------------------- damage taken, and recovery

  absorbRate(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ABSORB, paramId);
  },
  gotHurtUseItemId(): number {
    return amountOf(this.firstTrait(BattlerCodes.TRAIT_GOT_HURT));
  },
  /** Maximum damage of a single hit as a share of maximum health; 0 for no limit. */
  yuanlihudunValue(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_YUANLIHUDUN);
  },
  isMentalDefense(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_MENTAL_DEFENSE, paramId);
  },
  isEvadedDemage(paramId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EVADED, paramId);
  },
  rebound(): number {
    return this.traitsSum(BattlerCodes.TRIAT_REBOUND, 0);
  },
  reboundPhysical(): number {
    return this.traitsSum(BattlerCodes.TRIAT_REBOUND, 1);
  },
  reboundPhysicalAll(): number {
    return this.traitsSum(BattlerCodes.TRIAT_REBOUND, 2);
  },

  everyTurnRecovery(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_EVERY_TURN_REC, paramId);
  },
  getStopRecoverCount(): number {
    return amountOf(this.firstTrait(BattlerCodes.TRAIT_STOPRECOVER));
  },
  getPurityCount(): number {
    return amountOf(this.firstTrait(BattlerCodes.TRAIT_PURITY));
  },
  /** Share of its health with which the battler can revive once. */
  reviveValue(): number {
    return amountOf(this.firstTrait(BattlerCodes.TRAIT_REVIVE));
  },
  /** Number of times that the battler revives with full health. */
  reviveValueNew(): number {
    return amountOf(this.firstTrait(BattlerCodes.TRAIT_REVIVENEW));
  },

  isOverWeening(): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_OVERWEENING);
  },
  moveEffectValue(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_ADD_MOVE);
  },
  /** Factor for the steps between random encounters; null without such a trait. */
  EncounterTrait(): number | null {
    const value = this.traits(BattlerCodes.TRAIT_ENCOUNTER)[0]?.value;
    return value === undefined ? null : amountOf(value);
  },
} satisfies ThisType<Game_Battler>;

/** Random decision whether a trait takes effect. The chances of all traits with this code are added. */
function happens(battler: Game_Battler, code: number): boolean {
  const chance = battler.traitsSumAll(code);
  return chance !== 0 && random() < chance;
}
