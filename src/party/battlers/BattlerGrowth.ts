/** Growth of a battler: class, level, experience, quality, grade, and eaten fruits. */
import { roundHalfUp } from '../../engine/base/num';
import { number } from '../../engine/expr';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ClassRow, HeroRecord, PinjieRow } from '../../state/rows';
import type { Game_Battler } from './Game_Battler';

export type Grail = NonNullable<HeroRecord['grailAddAttr']>;

/** Enemies without a quality get one for every 50 levels, up to the fifth. */
const LEVELS_PER_QUALITY = 50;
const BEST_OF_ENEMIES = 5;
/** Above this level, each further level requires a growing multiple of the usual experience. */
const STEEP = 200;
const LEVEL_EXP = 'floor(pow(actorLevel-1,4)+10*pow(actorLevel-1,3)+30*pow(actorLevel-1,2)+60*(actorLevel-1))';

export function gradeRow(quality: number, grade: number): PinjieRow | undefined {
  return GameDataManager.$pinjie?.find((row) => row?.quality == quality && row.order == grade) ?? undefined;
}

export const BattlerGrowth = {
  currentClass(): ClassRow | undefined {
    return GameDataManager.$dataClasses[this._classId] ?? undefined;
  },
  setClassId(classId: number): void {
    this._classId = classId;
  },
  getClassId(): number {
    return this._classId;
  },
  changeClass(classId: number, keepExp: boolean): void {
    if (keepExp) this._exp[classId] = this.currentExp();
    this._classId = classId;
    this.refresh();
  },
  setResetTimes(times: number): void {
    this._resetTimes = times;
  },
  getResetTimes(): number {
    return this._resetTimes;
  },

  get classData(): ClassRow | undefined {
    return this.currentClass() ?? GameDataManager.$dataClasses[1];
  },

  // ---------------------------------------------------------------- level and experience

  get level(): number {
    return this._level;
  },
  currentLevel(): number {
    return this._level;
  },
  maxLevel(): number {
    return this.actorData!.maxLevel;
  },
  /** Sets the level and learns the skills that the class teaches at this level. */
  setLevel(level: number): void {
    this._level = level;
    for (const learning of this.currentClass()?.learnings ?? []) {
      if (learning.level === level) this.learnSkill(learning.skillId);
    }
  },

  /** Experience in the current class; NaN if it is unknown. */
  currentExp(): number {
    return Math.floor(this.getExp());
  },
  getExp(): number {
    return this._exp[this._classId] ?? Number.NaN;
  },
  resetEXP(exp: number): void {
    this._exp[this._classId] = exp;
  },
  initExp(): void {
    this.resetEXP(this.currentLevelExp());
  },
  /** Does nothing: only the server gives experience. */
  changeExp(_exp: number, _show?: boolean): void {},

  expForLevel(level: number): number {
    const [basis, extra, a, b] = this.currentClass()?.expParams ?? [];
    if (!basis || extra === undefined || a === undefined || !b) return 0;
    const curve = (basis * (level - 1) ** (0.9 + a / 250) * level * (level + 1)) / (6 + level ** 2 / 50 / b);
    return roundHalfUp(curve + (level - 1) * extra);
  },
  /** Total experience that is required for a level. */
  actorExpForLevel(level: number): number {
    if (!Functions.isRPG()) {
      const steps = (GameDataManager.$dic_level_exp ?? []).filter((row) => row !== null).slice(0, level);
      return steps.reduce((sum, { exp }) => sum + exp, 0);
    }
    if (number(Functions.getFormula(formulaIds.isHighLevel, 'false'), { level }, 0)) {
      return number(Functions.getFormula(formulaIds.highLevelExp, LEVEL_EXP), { actorLevel: level, level }, 0);
    }
    let total = this.expForLevel(Math.min(level, STEEP));
    for (let step = STEEP + 1; step <= level; step++) {
      total += (this.expForLevel(step) - this.expForLevel(step - 1)) * (step - STEEP);
    }
    return total;
  },
  currentLevelExp(): number {
    return this.actorExpForLevel(this._level);
  },
  nextLevelExp(): number {
    return this.actorExpForLevel(this._level + 1);
  },

  // ---------------------------------------------------------------- quality and grade

  getQuality(): number {
    return this._quality || this.actorData?.quality || 0;
  },
  /** Sets the quality; 0 for that of the table. */
  setQuality(quality?: number | null): void {
    this._quality = quality || 0;
  },
  getGradeLV(): number {
    return this._gradeLv ?? 0;
  },
  setGradeLv(grade?: number | null): void {
    this._gradeLv = grade || 0;
  },

  getPinjieGrowth(): number {
    return gradeOf(this)?.growth ?? 0;
  },
  getPinjieGrowthUp(): number {
    return gradeOf(this)?.growthUP ?? 0;
  },
  getPinjieNextLvGrowth(): number {
    return gradeRow(this.getQuality(), this.getGradeLV() + 1)?.growth ?? 0;
  },
  getPinjieNextQualityGrowth(): number {
    return gradeRow(this.getQuality() + 1, this.getGradeLV())?.growth ?? 0;
  },
  get growth(): number {
    return this.getPinjieGrowth();
  },
  get growthUP(): number {
    return this.getPinjieGrowthUp();
  },

  // ---------------------------------------------------------------- fruits and the magic weapon

  /**
   * Sets the bonuses from eaten fruits, also for the hero's unit in tactics mode. Heroes of other players have no unit.
   */
  resetPluseAttribute(values: number[]): void {
    this.plusAttribute = values;
    if (!GameDataManager.getIsSRPG() || ObjectManager.$gameActors?._data[this.actorId()] !== this) return;
    services.SRPGApp.history?.resetPluseAttribute(this.actorId(), values);
  },
  getPlusAttribute(): number[] {
    return this.plusAttribute;
  },
  get plusAttributeRate(): number {
    return Functions.getAtrributeAddValue();
  },
  resetPluseAttributeStandard(values?: number[]): void {
    this.plusAttributeStandard = values;
  },
  resetPluseAttributeGrade(values: number[]): void {
    this.plusAttributeGrade = values;
  },
  getAttributeFruitNumber(): number {
    return (this.plusAttribute ?? []).reduce((sum, count) => sum + count, 0);
  },
  resetFruitObj(eaten: HeroRecord['fruitObj']): void {
    this.fruitObj = eaten;
  },
  getFruitObj(): HeroRecord['fruitObj'] {
    return this.fruitObj;
  },

  setGrailData(grail?: Grail | null): void {
    this._grailData = grail;
  },
  getGrailData(): Grail | null | undefined {
    return this._grailData;
  },
} satisfies ThisType<Game_Battler>;

function gradeOf(battler: Game_Battler): PinjieRow | undefined {
  const byLevel = Math.min(Math.ceil(battler._level / LEVELS_PER_QUALITY), BEST_OF_ENEMIES);
  return gradeRow(battler.getQuality() || (battler.isEnemy() ? byLevel : 0), battler.getGradeLV());
}
