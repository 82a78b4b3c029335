/** Collects the traits of a battler from its table row, class, equipment and states, and adds up their values. */
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { SpecialEffectRow, Trait } from '../../../state/rows';
import type { Game_Battler } from '../Game_Battler';
import { amountOf } from './traitValues';

export interface TraitSource {
  traits?: readonly Trait[] | null;
}

type Bundle = Pick<Trait, 'special_effe'>;

/** A limit, which the table contains as a number. */
export const plainBound = (formula: number, standard: string) => Number(Functions.getFormula(formula, standard));

/** Value of a trait as a number. */
export const plainValue = ({ value }: Pick<Trait, 'value'>) => amountOf(value);

/** Value of an effect, or the minimum if it has none. */
const amount = ({ value, valuemin }: Trait) => amountOf(value || valuemin);

export const BattlerTraits = {
  traitObjects(): (TraitSource | null | undefined)[] {
    return this.states();
  },

  allTraits(): Trait[] {
    return this.isRankActor ? this.RankActorAllTraits : findTraits(this);
  },
  traits(code: number): Trait[] {
    return this.isRankActor
      ? this.RankActorAllTraits.filter((trait) => trait.code === code)
      : findTraits(this, (trait) => trait.code === code);
  },

  traitsWithId(code: number, id: number): Trait[] {
    return this.traits(code).filter(({ dataId }) => dataId === id);
  },
  traitsSum(code: number, id: number): number {
    return this.traitsWithId(code, id).reduce((sum, trait) => sum + amount(trait), 0);
  },
  traitsSumAll(code: number): number {
    return this.traits(code).reduce((sum, trait) => sum + plainValue(trait), 0);
  },
  traitsSet(code: number): number[] {
    return this.traits(code).map(({ dataId }) => dataId);
  },
  traitsPi(code: number, id: number): number {
    return this.traitsWithId(code, id).reduce((product, { value }) => product * amountOf(value), 1);
  },
  hasTrait(code: number, id?: number): boolean {
    return this.traits(code).some(({ dataId }) => id === undefined || dataId === id);
  },
  /** Unchanged value of the first trait with this code; 0 without one. */
  firstTrait(code: number): number | string {
    return this.traits(code)[0]?.value ?? 0;
  },

  // ---------------------------------------------------------------- traits with special effects

  getSpecialEffectBySeid(seid: number): Partial<SpecialEffectRow> {
    return GameDataManager.$dataSpecialEffect?.find((row) => row?.seid === seid) ?? {};
  },
  isHasSameCode(list: readonly Bundle[], text?: string): boolean {
    return list.some(({ special_effe }) => special_effe === text);
  },
  /** Traits with the same special effects count only once, and so do all traits without any. */
  distinct(code: number): Trait[] {
    const distinctTraits: Trait[] = [];
    for (const trait of this.traits(code))
      if (!this.isHasSameCode(distinctTraits, trait.special_effe)) distinctTraits.push(trait);
    return distinctTraits;
  },
  attackSpeedJudge(codeId: number, paramId: number): number {
    const speeds = this.distinct(codeId).filter(({ dataId }) => dataId === paramId);
    return speeds.reduce((sum, trait) => sum + plainValue(trait), 0);
  },
} satisfies ThisType<Game_Battler>;

/** The matching traits of a battler. Rules call this constantly, so the expensive test `isSkillOwner` comes last. */
function findTraits(battler: Game_Battler, matches: (trait: Trait) => boolean = () => true): Trait[] {
  const result: Trait[] = [];
  const collect = (traits?: readonly Trait[] | null) => {
    for (const trait of traits ?? []) {
      if (matches(trait)) for (let times = battler.isSkillOwner(trait); times > 0; times--) result.push(trait);
    }
  };
  for (const source of battler.traitObjects()) collect(source?.traits);
  if (battler._grailData) collect(GameDataManager.getGrailTraits(battler._grailData.skillAdd));
  collect(GameDataManager.getJCData());
  return result;
}
