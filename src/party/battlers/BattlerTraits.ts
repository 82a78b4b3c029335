/** Gathers the traits of a battler from everything that it is, wears and suffers, and answers questions about them. */
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { SpecialEffectRow, StateRow, Trait } from '../../state/rows';
import { BattlerCodes } from './BattlerCodes';
import { BattlerData } from './BattlerData';

export interface TraitSource {
  traits?: readonly Trait[] | null;
}

type Bundle = Pick<Trait, 'special_effe'>;

/** A bound that the table writes as a plain number. */
export const bound = (formula: number, standard: string) => Number(Functions.getFormula(formula, standard));

/** The range of an effect counts from its lower end where no value was drawn. */
const amount = ({ value, valuemin }: Trait) => Number(value || valuemin || 0);

export abstract class BattlerTraits extends BattlerData {
  /** How many times a trait counts for this battler. */
  abstract isSkillOwner(trait: Trait): number;
  abstract canMove(): boolean;
  abstract states(): StateRow[];

  traitObjects(): (TraitSource | null | undefined)[] {
    return this.states();
  }

  allTraits(): Trait[] {
    return this.isRankActor ? this.RankActorAllTraits : this.gathered();
  }
  traits(code: number): Trait[] {
    return this.isRankActor
      ? this.RankActorAllTraits.filter((trait) => trait.code === code)
      : this.gathered((trait) => trait.code === code);
  }

  /** Asked all the time, so only traits that are wanted are tested for their owner. */
  private gathered(wanted: (trait: Trait) => boolean = () => true): Trait[] {
    const found: Trait[] = [];
    const take = (traits?: readonly Trait[] | null) => {
      for (const trait of traits ?? []) {
        if (wanted(trait)) for (let times = this.isSkillOwner(trait); times > 0; times--) found.push(trait);
      }
    };
    for (const source of this.traitObjects()) take(source?.traits);
    if (this._grailData) take(GameDataManager.getGrailTraits(this._grailData.skillAdd));
    take(GameDataManager.getJCData());
    return found;
  }
  traitsWithId(code: number, id: number): Trait[] {
    return this.traits(code).filter(({ dataId }) => dataId === id);
  }
  traitsSum(code: number, id: number): number {
    return this.traitsWithId(code, id).reduce((sum, trait) => sum + amount(trait), 0);
  }
  traitsSumAll(code: number): number {
    return this.traits(code).reduce((sum, { value }) => sum + Number(value || 0), 0);
  }
  traitsSet(code: number): number[] {
    return this.traits(code).map(({ dataId }) => dataId);
  }
  traitsPi(code: number, id: number): number {
    return this.traitsWithId(code, id).reduce((product, { value }) => product * Number(value), 1);
  }
  protected hasTrait(code: number, id?: number): boolean {
    return this.traits(code).some(({ dataId }) => id === undefined || dataId === id);
  }
  /** As it is written; 0 without one. */
  protected firstTrait(code: number): number | string {
    return this.traits(code)[0]?.value ?? 0;
  }

  getSpecialEffectBySeid(seid: number): Partial<SpecialEffectRow> {
    return GameDataManager.$dataSpecialEffect?.find((row) => row?.seid === seid) ?? {};
  }
  isHasSameCode(list: readonly Bundle[], text?: string): boolean {
    return list.some(({ special_effe }) => special_effe === text);
  }
  /** Traits that name the same special effects count once, and so do all that name none. */
  protected distinct(code: number): Trait[] {
    const taken: Trait[] = [];
    for (const trait of this.traits(code)) if (!this.isHasSameCode(taken, trait.special_effe)) taken.push(trait);
    return taken;
  }
  attackSpeedJudge(codeId: number, paramId: number): number {
    const speeds = this.distinct(codeId).filter(({ dataId }) => dataId === paramId);
    return speeds.reduce((sum, { value }) => sum + Number(value), 0);
  }

  // ---------------------------------------------------------------- what the codes mean

  elementRate(elementId: number): number {
    const rate = this.traitsSum(BattlerCodes.TRAIT_ELEMENT_RATE, elementId);
    return Math.min(Math.max(rate, bound(116, '-0.75')), bound(117, '1'));
  }
  /** The base chance of weakening the statistic. */
  debuffRate(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_DEBUFF_RATE, paramId);
  }
  stateRate(stateId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_STATE_RATE, stateId);
  }
  stateResistSet(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_STATE_RESIST);
  }
  attackElements(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_ATTACK_ELEMENT);
  }
  attackStates(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_ATTACK_STATE);
  }
  attackStatesRate(stateId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ATTACK_STATE, stateId);
  }
  attackSpeed(): number {
    return this.traitsSumAll(BattlerCodes.TRAIT_ATTACK_SPEED);
  }
  attackTimesAdd(): number {
    return Math.max(this.traitsSumAll(BattlerCodes.TRAIT_ATTACK_TIMES), 0);
  }
  addedSkillTypes(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_STYPE_ADD);
  }
  isSkillTypeSealed(stypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_STYPE_SEAL, stypeId);
  }
  addedSkills(): number[] {
    return this.traitsSet(BattlerCodes.TRAIT_SKILL_ADD);
  }
  isSkillSealed(skillId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_SKILL_SEAL, skillId);
  }
  isEquipWtypeOk(wtypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_WTYPE, wtypeId);
  }
  isEquipAtypeOk(atypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_ATYPE, atypeId);
  }
  isEquipTypeLocked(etypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_LOCK, etypeId);
  }
  isEquipTypeSealed(etypeId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_EQUIP_SEAL, etypeId);
  }
  slotType(): number {
    return Math.max(0, ...this.traitsSet(BattlerCodes.TRAIT_SLOT_TYPE));
  }
  isDualWield(): boolean {
    return this.slotType() === 1;
  }
  /** Chances of one more action each. */
  actionPlusSet(): number[] {
    return this.traits(BattlerCodes.TRAIT_ACTION_PLUS).map(({ value }) => Number(value));
  }
  /** 0 normal, 1 as a boss, 2 at once. */
  collapseType(): number {
    return Math.max(0, ...this.traitsSet(BattlerCodes.TRAIT_COLLAPSE_TYPE));
  }
  partyAbility(abilityId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_PARTY_ABILITY, abilityId);
  }

  specialFlag(flagId: number): boolean {
    return this.hasTrait(BattlerCodes.TRAIT_SPECIAL_FLAG, flagId);
  }
  isAutoBattle(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_AUTO_BATTLE);
  }
  isGuard(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_GUARD) && this.canMove();
  }
  isSubstitute(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_SUBSTITUTE) && this.canMove();
  }
  isPreserveTp(): boolean {
    return this.specialFlag(BattlerCodes.FLAG_ID_PRESERVE_TP);
  }
}
