/** What a hero can become: the next classes and their price, the next grade and quality, and what each would change. */
import { number } from '../../engine/expr';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ClassRow, Eight, SkillRow, SpecialEffectRow } from '../../state/rows';
import { shardSign } from '../../state/store/pictures';
import { shownEffectsOf } from '../battlers/BattlerBonds';
import { gradeRow } from '../battlers/BattlerGrowth';
import { HeroGear } from './HeroGear';

/** A price with what the player has of it. */
export type Cost = ClassRow['advance'][number] & { hasCount?: number; image?: string };
export type GrowthLine = [label: string, now: number, next: number | undefined];
export type GradeLine = [label: string, now: number, next: number, bonus: number];
export type QualityLine = [label: string, now: number, next: number];
type Shown = SkillRow | SpecialEffectRow;

const TEXTS = 109;
const text = (index: number, standard: string) => Functions.getMultilingualString(TEXTS, index, standard);

const GRADES = ['零阶', '一阶', '二阶', '三阶', '四阶', '五阶', '六阶', '七阶', '八阶', '九阶'];
const QUALITIES = ['绿色', '蓝色', '紫色', '橙色', '金色', '红色'];
const FIRST_QUALITY_TEXT = 27;

/** What a class adds for each level: place of the label among the texts, the label, the column. */
const CLASS_LINES: readonly (readonly [index: number, label: string, column: keyof Eight])[] = [
  [11, '血量成长:', 'hp'],
  [12, '法力成长:', 'mp'],
  [13, '物攻成长:', 'atk'],
  [14, '物防成长:', 'def'],
  [15, '法攻成长:', 'ints'],
  [16, '法防成长:', 'intsdef'],
  [17, '速度成长:', 'burst'],
  [18, '幸运成长:', 'fortune'],
];
const PLAIN_CLASS_LINES: readonly (readonly [label: string, column: keyof Eight | 'levelcap'])[] = [
  ['血量成长:', 'hp'],
  ['法力成长:', 'mp'],
  ['攻击成长:', 'atk'],
  ['防御成长:', 'def'],
  ['精神成长:', 'ints'],
  ['士气成长:', 'fortune'],
  ['爆发成长:', 'burst'],
  ['等级上限:', 'levelcap'],
];

/** What grades and qualities change: labels under both rule sets, and the formula. The place is that of the bonus. */
const GROWTH_LINES: readonly (readonly [index: number, label: string, plain: string | null, formula: number])[] = [
  [19, '血量成长:', '血量成长:', 82],
  [20, '蓝量成长:', '蓝量成长:', 83],
  [21, '物攻成长:', '攻击成长:', 84],
  [22, '物防成长:', '防御成长:', 87],
  [23, '法攻成长:', '精神成长:', 85],
  [24, '法防成长:', null, 86],
  [25, '速度成长:', '爆发成长:', 88],
  [26, '幸运成长:', '士气成长:', 89],
];

export abstract class HeroAdvance extends HeroGear {
  _pinjieArray = GRADES.map((name, index) => text(index + 1, name));
  _qualityColorArray = QUALITIES.map((name, index) => text(FIRST_QUALITY_TEXT + index, name));

  // ---------------------------------------------------------------- classes

  getCurrentClass(): ClassRow {
    return GameDataManager.getClassesData(this._classId)!;
  }
  /** The one that follows, or the choice at the end of a line. */
  getNextClass(): ClassRow[] {
    const { nextClass, changeClass } = this.getCurrentClass();
    return (nextClass ? [nextClass] : changeClass).flatMap((id) => {
      const row = GameDataManager.getClassesData(id);
      return row && this.nextClassCanLevelUp(row) ? [row] : [];
    });
  }
  nextClassCanLevelUp({ actorlLimit }: ClassRow): boolean {
    return actorlLimit.length === 0 || actorlLimit.includes(this._actorId);
  }
  canTransfer(): boolean {
    return this.getCurrentClass().changeClass.length > 0;
  }
  /** Not from the first class of all. */
  canResetClass(classId: number): boolean {
    const row = GameDataManager.getClassesData(classId);
    return row?.grade !== 1 || row.classlevel !== 1;
  }

  getUpGradeConsume(classId: number): Cost[] {
    return GameDataManager.getClassesData(classId)?.advance ?? [];
  }
  /** Only the first line is counted. */
  getSoulConsume(classId: number): Cost[] {
    const costs = this.getUpGradeConsume(classId).filter(({ type }) => type === 'soul');
    if (costs[0]) {
      costs[0].hasCount = this.getSoulCountByActorId(this._actorId);
      costs[0].image = shardSign(this.getQuality());
    }
    return costs;
  }
  getOtherConsume(classId: number): Cost[] {
    const costs = this.getUpGradeConsume(classId).filter(({ type }) => type !== 'soul');
    for (const cost of costs) {
      cost.hasCount = this.getItemRemainCount(cost);
      cost.image = this.getConumeItemImage(cost);
    }
    return costs;
  }
  getSoulCountByActorId(actorId: number): number {
    return Functions.getSoulRemain(actorId);
  }
  getItemRemainCount(item?: Cost | null): number | undefined {
    return item ? ObjectManager.$gameParty.numItemsUseType(item.id, item.type) : 0;
  }
  getConumeItemImage(item?: Cost | null): string | undefined {
    return item ? Functions.getItemImage(item.id, item.type) : undefined;
  }
  canLevelOrTransfer(): boolean {
    const costs = [...this.getSoulConsume(this._classId), ...this.getOtherConsume(this._classId)];
    return (
      this.getNextClass().some(({ levellLimit }) => levellLimit <= this._level) &&
      !costs.some(({ count, hasCount }) => hasCount !== undefined && count > hasCount)
    );
  }

  getGrowthArray(curClass: ClassRow, nextClasses: readonly ClassRow[]): GrowthLine[][] {
    const next: (ClassRow | undefined)[] = nextClasses.length ? [...nextClasses] : [undefined];
    return next.map((row) => this.getGrowthValue(curClass, row));
  }
  getGrowthValue(curClass: ClassRow, nextClass?: ClassRow): GrowthLine[] {
    const lines = Functions.isRPG()
      ? CLASS_LINES.map(([index, label, column]) => [text(index, label), column] as const)
      : PLAIN_CLASS_LINES;
    return lines.map(([label, column]) => [label, curClass[column], nextClass?.[column]]);
  }

  getSkillData(classId: number): Shown[] {
    const learnings = GameDataManager.getClassesData(classId)?.learnings ?? [];
    const skills = learnings.flatMap(({ skillId }) => GameDataManager.getSkillsData(skillId) ?? []);
    return [...skills, ...this.getSeidData(classId)];
  }
  getSeidData(classId: number): SpecialEffectRow[] {
    return shownEffectsOf(GameDataManager.getClassesData(classId)?.seid);
  }
  getSkillDataArray(nextClasses: readonly ClassRow[]): Shown[][] {
    return nextClasses.map(({ id }) => this.getSkillData(id));
  }
  getSeidDataArray(nextClasses: readonly ClassRow[]): SpecialEffectRow[][] {
    return nextClasses.map(({ id }) => this.getSeidData(id));
  }

  // ---------------------------------------------------------------- grade, quality and fruits

  getPinjie(): string | undefined {
    return this._pinjieArray[this.getGradeLV()];
  }
  getNextPinjie(): string | undefined {
    return this._pinjieArray[this.getGradeLV() + 1];
  }
  getSpecialPinjie(pinjie: number): string | undefined {
    return this._pinjieArray[pinjie];
  }
  getQualityColor(): string | undefined {
    return this._qualityColorArray[this.getQuality() - 1];
  }
  getNextQualityColor(): string | undefined {
    return this._qualityColorArray[this.getQuality()];
  }
  getEatFruitCount(): number {
    return this.getAttributeFruitNumber();
  }
  getNeedFruitCount(): number {
    return gradeRow(this.getQuality(), this.getGradeLV())?.fruit ?? 0;
  }
  getHeroGrowthUp(): number {
    return this.getPinjieGrowthUp();
  }
  getHeroNextGrowthUp(): number {
    return gradeRow(this.getQuality(), this.getGradeLV() + 1)?.growthUP ?? 0;
  }
  getHeroNextQualityGrowthUp(): number {
    return gradeRow(this.getQuality() + 1, this.getGradeLV())?.growthUP ?? 0;
  }
  getMaxGrade(): number {
    return GameDataManager.$pinjie.findLast((row) => row?.quality === this.getQuality())?.order ?? 0;
  }
  canShengJie(): boolean {
    return !!this.getNextPinjie() && this.getEatFruitCount() >= this.getNeedFruitCount();
  }

  /** What the next grade changes. */
  getAttrArray(): GradeLine[] {
    const pinjie = this.getPinjieGrowth();
    const nextPinjie = this.getPinjieNextLvGrowth();
    const nextGrowthUP = this.getHeroNextGrowthUp();
    const lines = this.compared({ pinjie, nextPinjie, nextGrowthUP }, nextPinjie, !!this.getNextPinjie());
    return lines.map(({ label, now, next, place }) => [label, now, next, this.plusAttributeGrade[place] ?? 0]);
  }
  /** What the next quality changes. */
  getShengpinAttr(): QualityLine[] {
    const curGrowth = this.getPinjieGrowth();
    const nextGrowth = this.getPinjieNextQualityGrowth();
    const nextGrowthUP = this.getHeroNextQualityGrowthUp();
    const lines = this.compared({ curGrowth, nextGrowth, nextGrowthUP }, nextGrowth, !!this.getNextQualityColor());
    return lines.map(({ label, now, next }) => [label, now, next]);
  }

  private compared(names: { nextGrowthUP: number; [name: string]: number }, nextGrowth: number, hasNext: boolean) {
    const own = { ...names, level: this._level, classData: this.getCurrentClass(), actorData: this };
    const value = (formula: number, growth: number, growthUP: number) =>
      number(Functions.getFormula(formula), { ...own, growth, growthUP }, 0);
    const rpg = Functions.isRPG();
    return GROWTH_LINES.flatMap(([index, label, plain, formula], place) => {
      const shown = rpg ? text(index, label) : plain;
      if (!shown) return [];
      const now = value(formula, this.getPinjieGrowth(), this.getPinjieGrowthUp());
      const next = hasNext ? value(formula, nextGrowth, names.nextGrowthUP) : 0;
      return [{ label: shown, now, next, place }];
    });
  }
}
