/** The statistics of a battler. None is stored: each is worked out from its formula and everything that counts now. */
import { number } from '../../engine/expr';
import { roundHalfUp } from '../../engine/num';
import { service } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, ClassRow, EnemyRow, InvasionRoster } from '../../state/rows';
import { battle, WORLD_BOSS } from '../battle';
import { STATISTICS } from './BattlerBonuses';
import { BattlerCodes } from './BattlerCodes';
import { eight, type Grail } from './BattlerData';
import { BattlerUse } from './BattlerUse';

const HP = 0;
const MP = 1;
const INTS = 4;
const BURST = 6;
/** The first that also fruits, formation and the course of battle change. */
const FIGHTING = 2;

const HERO_FORMULAS = 30;
const ENEMY_FORMULAS = 122;
/** Battles whose enemies the server takes from a table. */
const STAGED = [2, 3, 4, 6, 7, 8, 9];

const LEADER = 1;
const MOST = 99_999_999_999;

/** Whether anybody can be met where the player stands. */
function hasEncounters(): boolean {
  const { $gameMap, $gamePlayer } = ObjectManager;
  return !!$gameMap?.encounterList().some((one) => one.weight > 0 && $gamePlayer.meetsEncounterConditions(one));
}
const isStaged = () => STAGED.includes(battle().getBattleType()) && battle().getEnemyTroopId() !== 0;

/** The names that the texts of the statistics see; a name is worked out only when a text reads it. */
function formulaNames(battler: Game_BattlerBase): Readonly<Record<string, unknown>> {
  const names = {
    get growth() {
      return battler.growth;
    },
    get growthUP() {
      return battler.growthUP;
    },
    get actorData() {
      return battler.actorData;
    },
    get classData() {
      return battler.classData;
    },
    get level() {
      return battler.level;
    },
    get plusAttribute() {
      return battler.plusAttribute;
    },
    get plusAttributeRate() {
      return battler.plusAttributeRate;
    },
    get battletype() {
      return battle().getBattleType();
    },
    get enemyTroopId() {
      return battle().getEnemyTroopId();
    },
    get TroopId() {
      return isStaged() ? 1 : (ObjectManager.$gamePlayer?.makeEncounterTroopId() ?? 0);
    },
    baseValue: 0,
  };
  for (const name of STATISTICS) {
    Object.defineProperty(names, name, { get: () => battler.actorData?.[name], enumerable: true });
  }
  return names;
}

export abstract class Game_BattlerBase extends BattlerUse {
  /** They stand in for the statistics during a battle; 0 for none. */
  _atkValue = 0;
  _defValue = 0;
  _intsValue = 0;
  _intsdefValue = 0;
  _burstValue = 0;
  _burstFightValue = 0;
  _fortuneValue = 0;

  /** Out of sight of whoever walks through a battler's fields. */
  readonly #names = formulaNames(this);

  // ---------------------------------------------------------------- what formulas read

  abstract getPinjieGrowth(): number;
  abstract getPinjieGrowthUp(): number;

  get growth(): number {
    return this.getPinjieGrowth();
  }
  get growthUP(): number {
    return this.getPinjieGrowthUp();
  }
  get actorData(): ActorRow | EnemyRow | undefined {
    return this.isActor() ? this.actor() : this.enemy();
  }
  get classData(): ClassRow | undefined {
    return this.currentClass() ?? GameDataManager.$dataClasses[1];
  }
  get level(): number {
    return this._level;
  }
  get plusAttributeRate(): number {
    return Functions.getAtrributeAddValue();
  }
  getPlusAttribute(): number[] {
    return this.plusAttribute;
  }

  get mhpBase(): number {
    return this._mhp;
  }
  get mmpBase(): number {
    return this._mmp;
  }
  get atkBase(): number {
    return this._atk + this.eaten(0);
  }
  get defBase(): number {
    return this._def + this.eaten(1);
  }
  get intsBase(): number {
    return this._ints + this.eaten(2);
  }
  get intsdefBase(): number {
    return this._intsdef + this.eaten(3);
  }
  get burstBase(): number {
    return this._burst + this.eaten(4);
  }
  get fortuneBase(): number {
    return this._fortune + this.eaten(5);
  }
  private eaten(place: number): number {
    return this.plusAttributeStandard?.[place] || 0;
  }

  // ---------------------------------------------------------------- the statistics

  get hp(): number {
    return roundHalfUp(this._hp);
  }
  get mp(): number {
    return roundHalfUp(this._mp);
  }
  get tp(): number {
    return this._tp;
  }

  get mhp(): number {
    if (this.isWorldBoss()) return service('PveController').getInstance().bossMaxHP();
    return this.limited(HP, this.worked(HP));
  }
  get mmp(): number {
    return this.limited(MP, this.worked(MP));
  }
  get atk(): number {
    return this.statistic(2, this._atkValue);
  }
  set atk(value: number) {
    this._atkValue = value;
  }
  get def(): number {
    return this.statistic(3, this._defValue);
  }
  set def(value: number) {
    this._defValue = value;
  }
  get ints(): number {
    return this.statistic(INTS, this._intsValue);
  }
  set ints(value: number) {
    this._intsValue = value;
  }
  get intsdef(): number {
    return this.statistic(5, this._intsdefValue);
  }
  set intsdef(value: number) {
    this._intsdefValue = value;
  }
  get burst(): number {
    return this.statistic(BURST, this._burstValue);
  }
  set burst(value: number) {
    this._burstValue = value;
  }
  get fortune(): number {
    return this.statistic(7, this._fortuneValue);
  }
  set fortune(value: number) {
    this._fortuneValue = value;
  }

  /** Speed with the weapon, by which the turns of a battle are ordered. */
  get burstFight(): number {
    return this.statistic(BURST, this._burstFightValue, true);
  }
  set burstFight(value: number) {
    this._burstFightValue = value;
  }

  protected clearOverrides(): void {
    this.atk = this.def = this.ints = this.intsdef = this.burst = this.burstFight = this.fortune = 0;
  }

  private isWorldBoss(): boolean {
    return this.isEnemy() && battle().getBattleType() === WORLD_BOSS;
  }
  private inBattle(): boolean {
    return !!ObjectManager.$gameParty?.inBattle();
  }

  private statistic(paramId: number, override: number, fighting = false): number {
    if (override && this.inBattle() && !battle().isInputting()) return override;
    return this.limited(paramId, this.worked(paramId, { fighting }));
  }
  private limited(paramId: number, value: number): number {
    return roundHalfUp(Math.min(Math.max(value, this.paramMin(paramId)), this.paramMax(paramId)));
  }

  /** Enemies have formulas of their own wherever the player can be attacked, or where the server has staged them. */
  private formula(paramId: number): string | number {
    const ofEnemies = this.isEnemy() && (isStaged() || hasEncounters());
    return Functions.getFormula((ofEnemies ? ENEMY_FORMULAS : HERO_FORMULAS) + paramId);
  }

  /**
   * All that makes the statistic, in its order: what grows, what is added, what multiplies the sum, and what comes after.
   * `full` gives the health or mana with which a battle begins.
   */
  private worked(paramId: number, { full = false, fighting = false } = {}): number {
    const place = paramId - FIGHTING;
    const inFight = place >= 0;
    const grail = this._actorId === LEADER ? this._grailData : null;
    const level = this._level;

    let value = number(this.formula(paramId), this.#names, 0);
    if (inFight || full) value += (this.plusAttributeGrade[paramId] || 0) * level;
    if (grail) value += this.grailGrowth(grail, paramId);
    if (inFight) value += this.growth * this.eaten(place) * level;

    const bundles = !Functions.isRPG();
    value += this.paramPlus(paramId) + this.assistAttr(paramId);
    if (bundles) value += this.paramRateFrom9999(BattlerCodes.TRAIT_ASSIST_ATTR, paramId);
    value *= 1 + this.rates(paramId, bundles);

    if (full || this.inBattle()) value += this.getGuanZhiBuff(paramId);
    if (!inFight) return value;
    const grailBase = grail?.baseAttrAdd[place] || 0;
    if (paramId !== INTS) value += grailBase;
    if (fighting) value = value * (1 + this.attackSpeedJudge(33, 1)) + this.attackSpeedJudge(33, 0);
    value = this.invaded(value, place);
    return paramId === INTS ? value + grailBase : value;
  }

  private grailGrowth({ growAttr, fixAddAttr }: Grail, paramId: number): number {
    const fixed = fixAddAttr[paramId - FIGHTING] || 0;
    return (this.growth * fixed + (growAttr[paramId] || 0)) * this._level + fixed;
  }

  private rates(paramId: number, bundles: boolean): number {
    const rate =
      this.paramRate(paramId) +
      (bundles ? this.paramRateFrom9999(BattlerCodes.TRAIT_PARAM, paramId) : 0) +
      this.paramBuffRate(paramId) +
      this.getMembersAddition(paramId);
    if (paramId < FIGHTING) return rate;
    return (
      rate +
      this.formationBuff(paramId) +
      this.lossBloodAddAttr(paramId - FIGHTING) +
      this.attrRevenge(paramId) +
      this.attrTurnAdd(paramId)
    );
  }

  /** An invasion strengthens or weakens the heroes who take part. */
  private invaded(value: number, place: number): number {
    const roster = this.runningRoster();
    if (this.isEnemy() || !roster?.attrChangeList || !(roster.attrChangeAll > 0) || !battle().getManzuAttr())
      return value;
    const [added = 0, rate = 0] = roster.attrChangeList.slice(2 * place);
    return (value + added) * (1 + rate);
  }
  private runningRoster(): InvasionRoster | null {
    const { isManZuRuQin, manZuRuQinActorsHPMP } = GameDataManager;
    return isManZuRuQin && manZuRuQinActorsHPMP?.typeName === isManZuRuQin ? manZuRuQinActorsHPMP : null;
  }

  // ---------------------------------------------------------------- at the start of a battle

  /** May lie above the most that it can have, until the next `refresh`. */
  resetHp(): void {
    this._hp = this.isWorldBoss() ? this.mhp : roundHalfUp(this.worked(HP, { full: true }));
    const kept = this.keptByInvasion()?.hp;
    if (kept === undefined) return;
    this._hp = kept;
    if (kept <= 0) this._revivedTimes = 1;
  }
  resetMp(): void {
    this._mp = this.keptByInvasion()?.mp ?? roundHalfUp(this.worked(MP, { full: true }));
  }
  private keptByInvasion() {
    if (!this.isActor()) return undefined;
    return this.runningRoster()?.actors?.find(({ actorID }) => actorID === this._actorId);
  }

  // ---------------------------------------------------------------- the plain statistics of stories

  param(paramId: number): number {
    const rate = 1 + this.paramRate(paramId) + this.paramBuffRate(paramId);
    return this.limited(paramId, (this.paramBase(paramId) + this.paramPlus(paramId)) * rate);
  }
  paramBase(_paramId: number): number {
    return 0;
  }
  paramPlus(paramId: number): number {
    return this._paramPlus[paramId]!;
  }
  paramMin(paramId: number): number {
    return paramId === MP ? 0 : 1;
  }
  paramMax(_paramId: number): number {
    return MOST;
  }
  addParam(paramId: number, value: number): void {
    this._paramPlus[paramId]! += value;
    this.refresh();
  }
  clearParamPlus(): void {
    this._paramPlus = eight();
  }
}
