/** The next classes of a hero, their cost, and the changes that they bring. */
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ClassRow, SkillRow, SpecialEffectRow } from '../../state/rows';
import { STATISTICS } from '../../state/statistics';
import { shardSign } from '../../state/store/pictures';
import { type ValueField, valueText } from '../../state/valueNames';
import { shownEffectsOf } from '../battlers/BattlerBonds';
import type { Game_Actor } from './Game_Actor';

/** A cost, with the amount that the player has. */
export type AdvanceCost = ClassRow['advance'][number] & { hasCount?: number; image?: string };
export type GrowthLine = [label: string, now: number, next: number | undefined];
type Shown = SkillRow | SpecialEffectRow;

/** Values of a class that the tactics mode compares. The map mode compares the growth of all attributes. */
const LINES_IN_TACTICS = [
  ['血量成长:', 'hp'],
  ['法力成长:', 'mp'],
  ['攻击成长:', 'atk'],
  ['防御成长:', 'def'],
  ['精神成长:', 'ints'],
  ['士气成长:', 'fortune'],
  ['爆发成长:', 'burst'],
  ['等级上限:', 'levelcap'],
] as const;

export const HeroClasses = {
  getCurrentClass(): ClassRow {
    return GameDataManager.getClassesData(this._classId)!;
  },
  isClass(gameClass?: ClassRow | null): boolean {
    return gameClass?.id === this._classId;
  },
  /** The next class or, after the last one, the classes to choose from. */
  getNextClass(): ClassRow[] {
    const { nextClass, changeClass } = this.getCurrentClass();
    return (nextClass ? [nextClass] : changeClass).flatMap((id) => {
      const row = GameDataManager.getClassesData(id);
      return row && this.nextClassCanLevelUp(row) ? [row] : [];
    });
  },
  nextClassCanLevelUp({ actorlLimit }: ClassRow): boolean {
    return actorlLimit.length === 0 || actorlLimit.includes(this._actorId);
  },
  canTransfer(): boolean {
    return this.getCurrentClass().changeClass.length > 0;
  },
  /** False only for the very first class. */
  canResetClass(classId: number): boolean {
    const row = GameDataManager.getClassesData(classId);
    return row?.grade !== 1 || row.classlevel !== 1;
  },
  canLevelOrTransfer(): boolean {
    const costs = [...this.getSoulConsume(this._classId), ...this.getOtherConsume(this._classId)];
    return (
      this.getNextClass().some(({ levellLimit }) => levellLimit <= this._level) &&
      !costs.some(({ count, hasCount }) => hasCount !== undefined && count > hasCount)
    );
  },
  /** Only logs the level. Levels are set by the server. */
  changeLevel(level: number, _show?: boolean): void {
    console.log(`------${level}`);
  },

  // ---------------------------------------------------------------- the cost

  /** The cost, as copies: the player's amounts are added to them, while the table row is shared. */
  getUpGradeConsume(classId: number): AdvanceCost[] {
    return (GameDataManager.getClassesData(classId)?.advance ?? []).map((cost) => ({ ...cost }));
  },
  /** The cost in shards. The player's amount is set only for the first entry. */
  getSoulConsume(classId: number): AdvanceCost[] {
    const costs = this.getUpGradeConsume(classId).filter(({ type }) => type === 'soul');
    if (costs[0]) {
      costs[0].hasCount = this.getSoulCountByActorId(this._actorId);
      costs[0].image = shardSign(this.getQuality());
    }
    return costs;
  },
  getOtherConsume(classId: number): AdvanceCost[] {
    const costs = this.getUpGradeConsume(classId).filter(({ type }) => type !== 'soul');
    for (const cost of costs) {
      cost.hasCount = this.getItemRemainCount(cost);
      cost.image = this.getConumeItemImage(cost);
    }
    return costs;
  },
  getSoulCountByActorId(actorId: number): number {
    return Functions.getSoulRemain(actorId);
  },
  getItemRemainCount(item?: AdvanceCost | null): number | undefined {
    return item ? ObjectManager.$gameParty.numItemsUseType(item.id, item.type) : 0;
  },
  getConumeItemImage(item?: AdvanceCost | null): string | undefined {
    return item ? Functions.getItemImage(item.id, item.type) : undefined;
  },

  // ---------------------------------------------------------------- changes by the next class

  getGrowthArray(curClass: ClassRow, nextClasses: readonly ClassRow[]): GrowthLine[][] {
    const next: (ClassRow | undefined)[] = nextClasses.length ? [...nextClasses] : [undefined];
    return next.map((row) => this.getGrowthValue(curClass, row));
  },
  getGrowthValue(curClass: ClassRow, nextClass?: ClassRow): GrowthLine[] {
    const lines: readonly (readonly [label: string, column: ValueField | 'levelcap'])[] = Functions.isRPG()
      ? STATISTICS.map((field) => [valueText('class', field), field])
      : LINES_IN_TACTICS;
    return lines.map(([label, column]) => [label, curClass[column], nextClass?.[column]]);
  },

  getSkillData(classId: number): Shown[] {
    const learnings = GameDataManager.getClassesData(classId)?.learnings ?? [];
    const skills = learnings.flatMap(({ skillId }) => GameDataManager.getSkillsData(skillId) ?? []);
    return [...skills, ...this.getSeidData(classId)];
  },
  getSeidData(classId: number): SpecialEffectRow[] {
    return shownEffectsOf(GameDataManager.getClassesData(classId)?.seid);
  },
  getSkillDataArray(nextClasses: readonly ClassRow[]): Shown[][] {
    return nextClasses.map(({ id }) => this.getSkillData(id));
  },
  getSeidDataArray(nextClasses: readonly ClassRow[]): SpecialEffectRow[][] {
    return nextClasses.map(({ id }) => this.getSeidData(id));
  },
} satisfies ThisType<Game_Actor>;
