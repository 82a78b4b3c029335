/** How a battler has grown: quality and grade, level and experience, fruit, equipment, combat power and its own skill. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { number } from '../../engine/expr';
import { roundHalfUp } from '../../engine/num';
import { HttpManager } from '../../net/HttpManager';
import { service } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { EquipInstance, HeroRecord, PinjieRow } from '../../state/rows';
import { Game_Item } from '../actions/Game_Item';
import type { Grail } from './BattlerData';
import { BattlerSkills } from './BattlerSkills';

export const WEAPON_SLOT = 1;

/** Enemies without a quality rise with their level, up to the fifth. */
const LEVELS_PER_QUALITY = 50;
const BEST_OF_ENEMIES = 5;

/** From here on each level asks for a growing multiple of the curve's step. */
const STEEP = 200;
const LEVEL_EXP = 'floor(pow(actorLevel-1,4)+10*pow(actorLevel-1,3)+30*pow(actorLevel-1,2)+60*(actorLevel-1))';

export function gradeRow(quality: number, grade: number): PinjieRow | undefined {
  return GameDataManager.$pinjie?.find((row) => row?.quality == quality && row.order == grade) ?? undefined;
}

export abstract class BattlerGrowth extends BattlerSkills {
  _quality = 0;
  /** 0 until it is worked out. */
  _battlerCE = 0;
  _resetTimes = 0;
  /** The skill with which it fights when the battle decides for it. */
  _escrowSkillId = 1;

  // ---------------------------------------------------------------- quality and grade

  getQuality(): number {
    return this._quality || (this.isActor() ? this.actor() : this.enemy())?.quality || 0;
  }
  /** 0 stands for that of the table. */
  setQuality(quality?: number | null): void {
    this._quality = quality || 0;
  }
  getGradeLV(): number {
    return this._gradeLv ?? 0;
  }
  setGradeLv(grade?: number | null): void {
    this._gradeLv = grade || 0;
  }

  private grade(): PinjieRow | undefined {
    const byLevel = Math.min(Math.ceil(this._level / LEVELS_PER_QUALITY), BEST_OF_ENEMIES);
    return gradeRow(this.getQuality() || (this.isEnemy() ? byLevel : 0), this.getGradeLV());
  }
  getPinjieGrowth(): number {
    return this.grade()?.growth ?? 0;
  }
  getPinjieGrowthUp(): number {
    return this.grade()?.growthUP ?? 0;
  }
  getPinjieNextLvGrowth(): number {
    return gradeRow(this.getQuality(), this.getGradeLV() + 1)?.growth ?? 0;
  }
  getPinjieNextQualityGrowth(): number {
    return gradeRow(this.getQuality() + 1, this.getGradeLV())?.growth ?? 0;
  }

  // ---------------------------------------------------------------- class, level and experience

  /** Not a number while nothing is known for the class. */
  currentExp(): number {
    return Math.floor(this.getExp());
  }
  getExp(): number {
    return this._exp[this._classId] ?? Number.NaN;
  }
  resetEXP(exp: number): void {
    this._exp[this._classId] = exp;
  }
  initExp(): void {
    this.resetEXP(this.currentLevelExp());
  }
  /** Experience comes from the server alone. */
  changeExp(_exp: number, _show?: boolean): void {}

  expForLevel(level: number): number {
    const [basis, extra, a, b] = this.currentClass()?.expParams ?? [];
    if (!basis || extra === undefined || a === undefined || !b) return 0;
    const curve = (basis * (level - 1) ** (0.9 + a / 250) * level * (level + 1)) / (6 + level ** 2 / 50 / b);
    return roundHalfUp(curve + (level - 1) * extra);
  }
  /** All experience with which a level begins. */
  actorExpForLevel(level: number): number {
    if (!Functions.isRPG()) {
      const steps = (GameDataManager.$dic_level_exp ?? []).filter((row) => row !== null).slice(0, level);
      return steps.reduce((sum, { exp }) => sum + exp, 0);
    }
    if (number(Functions.getFormula(120, 'false'), { level }, 0)) {
      return number(Functions.getFormula(109, LEVEL_EXP), { actorLevel: level, level }, 0);
    }
    let total = this.expForLevel(Math.min(level, STEEP));
    for (let at = STEEP + 1; at <= level; at++) {
      total += (this.expForLevel(at) - this.expForLevel(at - 1)) * (at - STEEP);
    }
    return total;
  }
  currentLevelExp(): number {
    return this.actorExpForLevel(this._level);
  }
  nextLevelExp(): number {
    return this.actorExpForLevel(this._level + 1);
  }

  currentLevel(): number {
    return this._level;
  }
  /** Learns what the class teaches at this very level. */
  setLevel(level: number): void {
    this._level = level;
    for (const learning of this.currentClass()?.learnings ?? []) {
      if (learning.level === level) this.learnSkill(learning.skillId);
    }
  }
  changeClass(classId: number, keepExp: boolean): void {
    if (keepExp) this._exp[classId] = this.currentExp();
    this._classId = classId;
    this.refresh();
  }
  setResetTimes(times: number): void {
    this._resetTimes = times;
  }
  getResetTimes(): number {
    return this._resetTimes;
  }

  // ---------------------------------------------------------------- what the server reports besides

  /** The hero's unit of the tactics mode eats with it. */
  resetPluseAttribute(values: number[]): void {
    this.plusAttribute = values;
    if (this.isActor() && GameDataManager.getIsSRPG()) {
      service('SRPGApp').history.resetPluseAttribute(this.actorId(), values);
    }
  }
  resetPluseAttributeStandard(values?: number[]): void {
    this.plusAttributeStandard = values;
  }
  resetPluseAttributeGrade(values: number[]): void {
    this.plusAttributeGrade = values;
  }
  resetFruitObj(eaten: HeroRecord['fruitObj']): void {
    this.fruitObj = eaten;
  }
  getFruitObj(): HeroRecord['fruitObj'] {
    return this.fruitObj;
  }
  getAttributeFruitNumber(): number {
    return (this.plusAttribute ?? []).reduce((sum, count) => sum + count, 0);
  }

  setHealthy(isHealthy: boolean): void {
    this._isHealthy = isHealthy;
  }
  isHealthy(): boolean {
    return this._isHealthy;
  }
  setActorSkin(owned: HeroRecord['actorSkin']): void {
    this._actorskin = owned;
  }
  getActorSkin(): HeroRecord['actorSkin'] | null {
    return this._actorskin;
  }
  setDressSkin(skinId: number): void {
    this._dressskin = skinId;
  }
  getDressSkin(): number | null {
    return this._dressskin;
  }
  setDressSkinType(type: number): void {
    this._dressSkinType = type;
  }
  getDressSkinType(): number | null {
    return this._dressSkinType;
  }
  setGrailData(grail?: Grail | null): void {
    this._grailData = grail;
  }
  getGrailData(): Grail | null | undefined {
    return this._grailData;
  }

  // ---------------------------------------------------------------- equipment

  /** The type of each slot; 1 is the weapon. */
  equipSlots(): number[] {
    return GameDataManager.$dataSystem.equipTypes.slice(1).map((_, index) => index + 1);
  }
  protected emptySlots(): void {
    this._equips = this.equipSlots().map(() => new Game_Item());
  }
  resetEquips(equips: readonly (EquipInstance | null)[]): void {
    this.emptySlots();
    this.equipSlots().forEach((type, slot) => this._equips[slot]!.setEquip(type === WEAPON_SLOT, equips[slot]));
    this.refresh();
  }

  // ---------------------------------------------------------------- combat power

  calcCE(): number {
    const { hp, mp, atk, def, ints, intsdef, burst, fortune } = this;
    return number(Functions.getCEFormula(), { hp, mp, atk, def, ints, intsdef, burst, fortune }, 0);
  }
  getActorCE(update = false): number {
    if (update || !this._battlerCE) this._battlerCE = this.calcCE();
    return this._battlerCE;
  }
  setActorCE(value: number): void {
    this._battlerCE = value;
  }
  getActorCEinBattle(): number {
    return this._battlerCE;
  }

  // ---------------------------------------------------------------- its own skill

  getEscrowSkillId(): number {
    return this._escrowSkillId;
  }
  setEscrowSkillId(id: number): void {
    this._escrowSkillId = id;
  }
  getDefaultEscrowSkillId(): number {
    return Math.max(0, ...this.getActiveSkill().map(({ id }) => id));
  }
  /** One that it can no longer use gives way to the default, once the server agrees. */
  refreshEscrowSkillId(): void {
    if (this.getActiveSkill().some(({ id }) => id === this._escrowSkillId)) return;
    HttpManager.setEscrowSkillId(this.actorId(), this.getDefaultEscrowSkillId(), ({ state, data }) => {
      if (state === 0) this.setEscrowSkillId(this.getDefaultEscrowSkillId());
      else TipsLayer.getInstance().displayTips(String(data));
    });
  }
}
