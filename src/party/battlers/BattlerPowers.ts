/** The game's own traits, by the questions that the rules of battle ask. */
import { number } from '../../engine/expr';
import { random } from '../../engine/random';
import type { Trait, UsableEffect } from '../../state/rows';
import { BattlerBonds } from './BattlerBonds';
import { BattlerCodes } from './BattlerCodes';
import type { Game_Battler } from './Game_Battler';

type Loss = Pick<Trait, 'dataId' | 'value'>;

/** The parts of further damage: to health or mana, as a number, by formula, or as a share of the most. */
const LOSSES: readonly ((value: number | string, a: Game_Battler, b: Game_Battler) => number)[] = [
  (value) => Number(value),
  (value, a, b) => number(value, { a, b }, 0),
  (value, _, b) => Number(value) * b.mhp,
  (value) => Number(value),
  (value, a, b) => number(value, { a, b }, 0),
  (value, _, b) => Number(value) * b.mmp,
];
const FIRST_OF_MANA = 3;
const SHARES = [2, 5];

export abstract class BattlerPowers extends BattlerBonds {
  /** True with the chance that all traits of the code have together. */
  private happens(code: number): boolean {
    const chance = this.traitsSumAll(code);
    return chance !== 0 && random() < chance;
  }

  absorbRate(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ABSORB, paramId);
  }
  /** The widest pattern of penetration. */
  chuantouType(): Trait | undefined {
    return this.traits(BattlerCodes.TRAIT_PENETRATE).sort((a, b) => b.dataId - a.dataId)[0];
  }
  gotHurtUseItemId(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_GOT_HURT));
  }
  /** The most that one hit takes, as a share of all health; 0 for no limit. */
  yuanlihudunValue(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_YUANLIHUDUN);
  }
  isOverWeening(): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_OVERWEENING);
  }
  isSaintAttack(): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_SAINT_ATTACK);
  }
  isMentalDefense(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_MENTAL_DEFENSE, paramId);
  }
  everyTurnRecovery(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_EVERY_TURN_REC, paramId);
  }
  /** Part of its health with which it rises once. */
  reviveValue(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_REVIVE));
  }
  /** How often it rises with all of it. */
  reviveValueNew(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_REVIVENEW));
  }
  isDoubleAtk(): boolean {
    return this.happens(BattlerCodes.TRIAT_DOUBLE_ATTACK);
  }
  isReHit(paramId: number): boolean {
    return this.hasTrait(BattlerCodes.TRIAT_RE_HIT, paramId);
  }
  isGuideAttack(): boolean {
    return this.hasTrait(BattlerCodes.TRIAT_GUIDE_ATTACK);
  }
  /** Attacks that may follow one another. */
  getAttackCount(): number {
    return this.traits(BattlerCodes.TRIAT_GUIDE_ATTACK).length;
  }
  getRestrain(): Trait[] {
    return this.traits(BattlerCodes.TRIAT_RESTRAIN);
  }
  getSpell(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRIAT_SPELL_OUTPUT, paramId);
  }
  rebound(): number {
    return this.traitsSum(BattlerCodes.TRIAT_REBOUND, 0);
  }
  reboundPhysical(): number {
    return this.traitsSum(BattlerCodes.TRIAT_REBOUND, 1);
  }
  reboundPhysicalAll(): number {
    return this.traitsSum(BattlerCodes.TRIAT_REBOUND, 2);
  }
  sunder(): number {
    return this.traitsSumAll(BattlerCodes.TRIAT_SUNDER);
  }
  deathMark(): number {
    return this.traitsSum(BattlerCodes.TRAIT_DEATH_MAKR, 0);
  }
  isMpHit(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_MP_HIT));
  }
  moveEffectValue(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_ADD_MOVE);
  }
  /** Factor of the steps between encounters; null without one. */
  EncounterTrait(): number | null {
    const value = this.traits(BattlerCodes.TRAIT_ENCOUNTER)[0]?.value;
    return value === undefined ? null : Number(value);
  }
  attackHurtAddition(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ATTACKHURTADD, paramId);
  }
  /** A formula. */
  consumeTargetMP(): number | string {
    return this.firstTrait(BattlerCodes.TRAIT_CONSUMEMP);
  }
  stateHurtAddtion(paramId: number): Trait[] {
    return this.traitsWithId(BattlerCodes.TRAIT_STATE_HURT, paramId);
  }
  skillTimesAdd(): number {
    return Number(this.happens(BattlerCodes.TRAIT_SKILLS_TIMES));
  }
  skillCritAdd(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_SKILLS_CRIT);
  }
  critDemage(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_CRIT_DAMAGE, paramId);
  }
  isEvadedDemage(paramId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EVADED, paramId);
  }
  getStopRecoverCount(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_STOPRECOVER));
  }
  getPurityCount(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_PURITY));
  }

  otherDemageJudge(): number {
    return Number(this.firstTrait(BattlerCodes.TRAIT_REDUCE_HP_MP));
  }

  /** Health, mana, and 1 when any of it is a share of the most. */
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
  }
}
