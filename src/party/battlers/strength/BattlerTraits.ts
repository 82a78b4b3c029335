/** Gathers the traits of a battler from its row, class, equipment and states, and counts them. */
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { SpecialEffectRow, Trait } from '../../../state/rows';
import type { Game_Battler } from '../Game_Battler';
import { amountOf } from './traitValues';

export interface TraitSource {
  traits?: readonly Trait[] | null;
}

type Bundle = Pick<Trait, 'special_effe'>;

/** A bound that the table writes as a plain number. */
export const bound = (formula: number, standard: string) => Number(Functions.getFormula(formula, standard));

/** Value of a trait; 0 without one. */
export const plainValue = ({ value }: Pick<Trait, 'value'>) => amountOf(value);

/** Value of an effect; the lower end of its range where none was drawn. */
const amount = ({ value, valuemin }: Trait) => amountOf(value || valuemin);

export const BattlerTraits = {
  traitObjects(): (TraitSource | null | undefined)[] {
    return this.states();
  },

  allTraits(): Trait[] {
    return this.isRankActor ? this.RankActorAllTraits : gathered(this);
  },
  traits(code: number): Trait[] {
    return this.isRankActor
      ? this.RankActorAllTraits.filter((trait) => trait.code === code)
      : gathered(this, (trait) => trait.code === code);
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
  /** Value of the first trait with the code, as it is written; 0 without one. */
  firstTrait(code: number): number | string {
    return this.traits(code)[0]?.value ?? 0;
  },

  // ---------------------------------------------------------------- traits that name special effects

  getSpecialEffectBySeid(seid: number): Partial<SpecialEffectRow> {
    return GameDataManager.$dataSpecialEffect?.find((row) => row?.seid === seid) ?? {};
  },
  isHasSameCode(list: readonly Bundle[], text?: string): boolean {
    return list.some(({ special_effe }) => special_effe === text);
  },
  /** Traits that name the same special effects count once, and so do all that name none. */
  distinct(code: number): Trait[] {
    const taken: Trait[] = [];
    for (const trait of this.traits(code)) if (!this.isHasSameCode(taken, trait.special_effe)) taken.push(trait);
    return taken;
  },
  attackSpeedJudge(codeId: number, paramId: number): number {
    const speeds = this.distinct(codeId).filter(({ dataId }) => dataId === paramId);
    return speeds.reduce((sum, trait) => sum + plainValue(trait), 0);
  },
} satisfies ThisType<Game_Battler>;

/** The traits that are wanted. Rules ask all the time, so the test for a trait's owner comes last. */
function gathered(battler: Game_Battler, wanted: (trait: Trait) => boolean = () => true): Trait[] {
  const found: Trait[] = [];
  const take = (traits?: readonly Trait[] | null) => {
    for (const trait of traits ?? []) {
      if (wanted(trait)) for (let times = battler.isSkillOwner(trait); times > 0; times--) found.push(trait);
    }
  };
  for (const source of battler.traitObjects()) take(source?.traits);
  if (battler._grailData) take(GameDataManager.getGrailTraits(battler._grailData.skillAdd));
  take(GameDataManager.getJCData());
  return found;
}
