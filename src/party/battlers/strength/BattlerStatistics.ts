/** Attributes of a battler. They are not stored, but calculated from a formula and all current bonuses. */
import { roundHalfUp } from '../../../engine/base/num';
import { number } from '../../../engine/expr';
import { services } from '../../../services';
import { BattlerCodes } from '../../../state/battlerCodes';
import { BattleType } from '../../../state/battleTypes';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Eight, InvasionRoster } from '../../../state/rows';
import { eightZeros } from '../../../state/statistics';
import { battle } from '../../battle';
import type { Grail } from '../BattlerGrowth';
import type { Game_Battler } from '../Game_Battler';
import { formulaOf } from './statisticFormulas';
import { formulaValue } from './traitValues';

const HP = 0;
const MP = 1;
const INTS = 4;
const BURST = 6;
/** Index of the first attribute that also depends on fruits, the formation and the course of the battle. */
const FIGHTING = 2;
const MOST = 99_999_999_999;

export const BattlerStatistics = {
  get hp(): number {
    return roundHalfUp(this._hp);
  },
  get mp(): number {
    return roundHalfUp(this._mp);
  },
  get tp(): number {
    return this._tp;
  },

  get mhp(): number {
    if (isWorldBoss(this)) return services.PveController.getInstance().bossMaxHP();
    return keepInLimits(this, HP, workOut(this, HP));
  },
  get mmp(): number {
    return keepInLimits(this, MP, workOut(this, MP));
  },
  get atk(): number {
    return statistic(this, 2, this._atkValue);
  },
  set atk(value: number) {
    this._atkValue = value;
  },
  get def(): number {
    return statistic(this, 3, this._defValue);
  },
  set def(value: number) {
    this._defValue = value;
  },
  get ints(): number {
    return statistic(this, INTS, this._intsValue);
  },
  set ints(value: number) {
    this._intsValue = value;
  },
  get intsdef(): number {
    return statistic(this, 5, this._intsdefValue);
  },
  set intsdef(value: number) {
    this._intsdefValue = value;
  },
  get burst(): number {
    return statistic(this, BURST, this._burstValue);
  },
  set burst(value: number) {
    this._burstValue = value;
  },
  get fortune(): number {
    return statistic(this, 7, this._fortuneValue);
  },
  set fortune(value: number) {
    this._fortuneValue = value;
  },

  /** Speed including the weapon, which determines the order of turns. */
  get burstFight(): number {
    return statistic(this, BURST, this._burstFightValue, true);
  },
  set burstFight(value: number) {
    this._burstFightValue = value;
  },

  clearOverrides(): void {
    this.atk = this.def = this.ints = this.intsdef = this.burst = this.burstFight = this.fortune = 0;
  },

  // ---------------------------------------------------------------- base values from tables and fruits

  takeBaseValues({ hp, mp, atk, def, ints, intsdef, burst, fortune }: Eight): void {
    this._mhp = hp;
    this._mmp = mp;
    this._atk = atk;
    this._def = def;
    this._ints = ints;
    this._intsdef = intsdef;
    this._burst = burst;
    this._fortune = fortune;
  },

  get mhpBase(): number {
    return this._mhp;
  },
  get mmpBase(): number {
    return this._mmp;
  },
  get atkBase(): number {
    return this._atk + bonusOfFruit(this, 0);
  },
  get defBase(): number {
    return this._def + bonusOfFruit(this, 1);
  },
  get intsBase(): number {
    return this._ints + bonusOfFruit(this, 2);
  },
  get intsdefBase(): number {
    return this._intsdef + bonusOfFruit(this, 3);
  },
  get burstBase(): number {
    return this._burst + bonusOfFruit(this, 4);
  },
  get fortuneBase(): number {
    return this._fortune + bonusOfFruit(this, 5);
  },

  // ---------------------------------------------------------------- at the start of a battle

  /** Restores all health. It can exceed the maximum until the next `refresh`. */
  resetHp(): void {
    this._hp = isWorldBoss(this) ? this.mhp : roundHalfUp(workOut(this, HP, { full: true }));
    const invasionHp = keptByInvasion(this)?.hp;
    if (invasionHp === undefined) return;
    // For unhurt heroes, the roster contains a number above any maximum.
    this._hp = Math.min(invasionHp, this._hp);
    if (invasionHp <= 0) this._revivedTimes = 1;
  },
  resetMp(): void {
    const full = roundHalfUp(workOut(this, MP, { full: true }));
    this._mp = Math.min(keptByInvasion(this)?.mp ?? full, full);
  },

  // ---------------------------------------------------------------- attributes without formulas, for stories

  param(paramId: number): number {
    const rate = 1 + this.paramRate(paramId) + this.paramBuffRate(paramId);
    return keepInLimits(this, paramId, (this.paramBase(paramId) + this.paramPlus(paramId)) * rate);
  },
  paramBase(_paramId: number): number {
    return 0;
  },
  paramPlus(paramId: number): number {
    return this.equips().reduce((sum, piece) => sum + (piece?.params[paramId] ?? 0), this._paramPlus[paramId]!);
  },
  paramMin(paramId: number): number {
    return paramId === MP ? 0 : 1;
  },
  paramMax(_paramId: number): number {
    return MOST;
  },
  addParam(paramId: number, value: number): void {
    this._paramPlus[paramId]! += value;
    this.refresh();
  },
  clearParamPlus(): void {
    this._paramPlus = eightZeros();
  },

  // ---------------------------------------------------------------- combat power

  calcCE(): number {
    const { hp, mp, atk, def, ints, intsdef, burst, fortune } = this;
    return number(Functions.getCEFormula(), { hp, mp, atk, def, ints, intsdef, burst, fortune }, 0);
  },
  getActorCE(update = false): number {
    if (update || !this._battlerCE) this._battlerCE = this.calcCE();
    return this._battlerCE;
  },
  setActorCE(value: number): void {
    this._battlerCE = value;
  },
  getActorCEinBattle(): number {
    return this._battlerCE;
  },
} satisfies ThisType<Game_Battler>;

function statistic(battler: Game_Battler, paramId: number, override: number, fighting = false): number {
  if (override && isInBattle() && !battle().isInputting()) return override;
  return keepInLimits(battler, paramId, workOut(battler, paramId, { fighting }));
}

function keepInLimits(battler: Game_Battler, paramId: number, value: number): number {
  return roundHalfUp(Math.min(Math.max(value, battler.paramMin(paramId)), battler.paramMax(paramId)));
}

/**
 * Calculates an attribute in steps: growth, additions, factors for the sum, and values that are added afterwards. With
 * `full`, the result is the health or mana at the start of a battle.
 */
function workOut(battler: Game_Battler, paramId: number, { full = false, fighting = false } = {}): number {
  const index = paramId - FIGHTING;
  const inFight = index >= 0;
  const grail = battler._actorId === LEADER ? battler._grailData : null;
  const level = battler._level;

  let value = formulaValue(formulaOf(battler, paramId), battler.formulaNames());
  if (inFight || full) value += (battler.plusAttributeGrade[paramId] || 0) * level;
  if (grail) value += grailGrowth(battler, grail, paramId);
  if (inFight) value += battler.growth * bonusOfFruit(battler, index) * level;

  const bundles = !Functions.isRPG();
  value += battler.paramPlus(paramId) + battler.assistAttr(paramId);
  if (bundles) value += battler.paramRateFrom9999(BattlerCodes.TRAIT_ASSIST_ATTR, paramId);
  value *= 1 + rateOf(battler, paramId, bundles);

  if (full || isInBattle()) value += battler.getGuanZhiBuff(paramId);
  if (!inFight) return value;
  const grailBase = grail?.baseAttrAdd[index] || 0;
  if (paramId !== INTS) value += grailBase;
  if (fighting) {
    const speedOf = (kind: number) => battler.attackSpeedJudge(BattlerCodes.TRAIT_ATTACK_SPEED, kind);
    const [points, share] = [speedOf(0), speedOf(1)];
    value = value * (1 + share) + points;
  }
  value = changedByInvasion(battler, value, index);
  return paramId === INTS ? value + grailBase : value;
}

function grailGrowth(battler: Game_Battler, { growAttr, fixAddAttr }: Grail, paramId: number): number {
  const fixed = fixAddAttr[paramId - FIGHTING] || 0;
  return (battler.growth * fixed + (growAttr[paramId] || 0)) * battler._level + fixed;
}

function rateOf(battler: Game_Battler, paramId: number, bundles: boolean): number {
  const rate =
    battler.paramRate(paramId) +
    (bundles ? battler.paramRateFrom9999(BattlerCodes.TRAIT_PARAM, paramId) : 0) +
    battler.paramBuffRate(paramId) +
    battler.getMembersAddition(paramId);
  if (paramId < FIGHTING) return rate;
  return (
    rate +
    battler.formationBuff(paramId) +
    battler.lossBloodAddAttr(paramId - FIGHTING) +
    battler.attrRevenge(paramId) +
    battler.attrTurnAdd(paramId)
  );
}

/** Applies the changes of an invasion to the heroes who take part in it. */
function changedByInvasion(battler: Game_Battler, value: number, index: number): number {
  const roster = runningRoster();
  if (battler.isEnemy() || !roster?.attrChangeList || !(roster.attrChangeAll > 0) || !battle().getManzuAttr())
    return value;
  const [added = 0, rate = 0] = roster.attrChangeList.slice(2 * index);
  return (value + added) * (1 + rate);
}

function runningRoster(): InvasionRoster | null {
  const { isManZuRuQin, manZuRuQinActorsHPMP } = GameDataManager;
  return isManZuRuQin && manZuRuQinActorsHPMP?.typeName === isManZuRuQin ? manZuRuQinActorsHPMP : null;
}

function isWorldBoss(battler: Game_Battler): boolean {
  return battler.isEnemy() && battle().getBattleType() === BattleType.BOSS;
}

function isInBattle(): boolean {
  return !!ObjectManager.$gameParty?.inBattle();
}

function bonusOfFruit(battler: Game_Battler, index: number): number {
  return battler.plusAttributeStandard?.[index] || 0;
}

function keptByInvasion(battler: Game_Battler) {
  if (!battler.isActor()) return undefined;
  return runningRoster()?.actors?.find(({ actorID }) => actorID === battler._actorId);
}
