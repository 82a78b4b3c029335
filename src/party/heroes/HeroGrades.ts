/** The next grade and quality of a hero: names, requirements, and the changes that they bring. */
import { number } from '../../engine/expr';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { type ValueField, valueName } from '../../state/valueNames';
import { gradeRow } from '../battlers/BattlerGrowth';
import type { Game_Actor } from './Game_Actor';
import { heroText } from './heroText';

export type GradeLine = [label: string, now: number, next: number, bonus: number];
export type QualityLine = [label: string, now: number, next: number];

const GRADES = ['零阶', '一阶', '二阶', '三阶', '四阶', '五阶', '六阶', '七阶', '八阶', '九阶'];
const QUALITIES = ['绿色', '蓝色', '紫色', '橙色', '金色', '红色'];
const FIRST_QUALITY_TEXT = 27;

/**
 * Values that grades and qualities change, with the formula for each. The index of an entry is also that of its bonus.
 */
const GROWTH_LINES: readonly (readonly [field: ValueField, formula: number])[] = [
  ['hp', formulaIds.hpGrowth],
  ['mp', formulaIds.mpGrowth],
  ['atk', formulaIds.atkGrowth],
  ['def', formulaIds.defGrowth],
  ['ints', formulaIds.intsGrowth],
  ['intsdef', formulaIds.intsdefGrowth],
  ['burst', formulaIds.burstGrowth],
  ['fortune', formulaIds.fortuneGrowth],
];

export const gradeNames = () => GRADES.map((name, index) => heroText(index + 1, name));

export const qualityNames = () => QUALITIES.map((name, index) => heroText(FIRST_QUALITY_TEXT + index, name));

export const HeroGrades = {
  getPinjie(): string | undefined {
    return this._pinjieArray[this.getGradeLV()];
  },
  getNextPinjie(): string | undefined {
    return this._pinjieArray[this.getGradeLV() + 1];
  },
  getSpecialPinjie(pinjie: number): string | undefined {
    return this._pinjieArray[pinjie];
  },
  getQualityColor(): string | undefined {
    return this._qualityColorArray[this.getQuality() - 1];
  },
  getNextQualityColor(): string | undefined {
    return this._qualityColorArray[this.getQuality()];
  },
  getMaxGrade(): number {
    return GameDataManager.$pinjie.findLast((row) => row?.quality === this.getQuality())?.order ?? 0;
  },

  getEatFruitCount(): number {
    return this.getAttributeFruitNumber();
  },
  getNeedFruitCount(): number {
    return gradeRow(this.getQuality(), this.getGradeLV())?.fruit ?? 0;
  },
  canShengJie(): boolean {
    return !!this.getNextPinjie() && this.getEatFruitCount() >= this.getNeedFruitCount();
  },

  getHeroGrowthUp(): number {
    return this.getPinjieGrowthUp();
  },
  getHeroNextGrowthUp(): number {
    return gradeRow(this.getQuality(), this.getGradeLV() + 1)?.growthUP ?? 0;
  },
  getHeroNextQualityGrowthUp(): number {
    return gradeRow(this.getQuality() + 1, this.getGradeLV())?.growthUP ?? 0;
  },

  /** Changes by the next grade. */
  getAttrArray(): GradeLine[] {
    const pinjie = this.getPinjieGrowth();
    const nextPinjie = this.getPinjieNextLvGrowth();
    const nextGrowthUP = this.getHeroNextGrowthUp();
    const lines = compareGrades(this, { pinjie, nextPinjie, nextGrowthUP }, nextPinjie, !!this.getNextPinjie());
    return lines.map(({ label, now, next, place: index }) => [label, now, next, this.plusAttributeGrade[index] ?? 0]);
  },
  /** Changes by the next quality. */
  getShengpinAttr(): QualityLine[] {
    const curGrowth = this.getPinjieGrowth();
    const nextGrowth = this.getPinjieNextQualityGrowth();
    const nextGrowthUP = this.getHeroNextQualityGrowthUp();
    const lines = compareGrades(
      this,
      { curGrowth, nextGrowth, nextGrowthUP },
      nextGrowth,
      !!this.getNextQualityColor(),
    );
    return lines.map(({ label, now, next }) => [label, now, next]);
  },
} satisfies ThisType<Game_Actor>;

function compareGrades(
  hero: Game_Actor,
  names: { nextGrowthUP: number; [name: string]: number },
  nextGrowth: number,
  hasNext: boolean,
) {
  const variables = { ...names, level: hero._level, classData: hero.getCurrentClass(), actorData: hero };
  const value = (formula: number, growth: number, growthUP: number) =>
    number(Functions.getFormula(formula), { ...variables, growth, growthUP }, 0);
  return GROWTH_LINES.flatMap(([field, formula], index) => {
    // Magic defence exists only under the rules of the map mode.
    if (field === 'intsdef' && !Functions.isRPG()) return [];
    const now = value(formula, hero.getPinjieGrowth(), hero.getPinjieGrowthUp());
    const next = hasNext ? value(formula, nextGrowth, names.nextGrowthUP) : 0;
    return [{ label: valueName('grade', field), now, next, place: index }];
  });
}
