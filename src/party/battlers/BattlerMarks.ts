/** What lasts for some turns and is no state: marks, the protector who takes the blows, gains and losses of each turn. */
import { BattlerCodes } from './BattlerCodes';
import { BattlerLife } from './BattlerLife';
import type { Game_Battler } from './Game_Battler';

const DEATH_MARK_TURNS = 3;
/** States that show the marks. */
const MARKED = 186;
const CANNOT_RECOVER = 187;
const PROTECTS = 194;

const MANA = 0;
const EXPERIENCE = 1;
const HEALTH = 2;
const HEALTH_LOSS = 1;

export abstract class BattlerMarks extends BattlerLife {
  static readonly EFFECT_PROTECT = PROTECTS;

  _deathMark = false;
  _deathMarkTurn = 0;
  _deathMarkValue = 1;
  _stopRecoverMarkTurn = 0;
  /** Below 0 a new cycle begins. */
  _purityMarkTurn = -1;
  /** Takes its hits and losses while it lives. */
  protectObj: Game_Battler | null = null;
  _reduceMp = 0;
  _reduceHp = 0;
  /** Experience of this battle that the server is told of. */
  _addedExp = 0;

  /** Each hit does `value` times its damage more. */
  setDeathMark(isDeathMark: boolean, value = 0): void {
    this._deathMark = isDeathMark;
    this._deathMarkTurn = isDeathMark ? DEATH_MARK_TURNS : 0;
    this._deathMarkValue = isDeathMark ? value : 1;
    if (!isDeathMark) this.removeState(MARKED);
  }
  getDeathMark(): boolean {
    return this._deathMark;
  }
  getDeathValue(): number {
    return this._deathMarkValue;
  }
  updateDeathMarkValue(): void {
    this._deathMarkTurn -= 1;
    if (this._deathMarkTurn === 0) this.setDeathMark(false);
  }

  setRecoverMark(isRecoverMark: boolean, value = 0): void {
    this._stopRecoverMark = isRecoverMark;
    this._stopRecoverMarkTurn = isRecoverMark ? value : 0;
    if (isRecoverMark) this.addState(CANNOT_RECOVER);
    else this.removeState(CANNOT_RECOVER);
  }
  getRecoverMark(): boolean {
    return this._stopRecoverMark;
  }
  getRecoverValue(): number {
    return this._stopRecoverMarkTurn;
  }
  updateRecoverMarkValue(): void {
    this._stopRecoverMarkTurn -= 1;
    if (this._stopRecoverMarkTurn === 0) this.setRecoverMark(false);
  }

  getPurityValue(): number {
    return this._purityMarkTurn;
  }
  /** Every so many turns it sheds all states and marks. */
  updatePurityMarkValue(): void {
    if (this._purityMarkTurn < 0) this._purityMarkTurn = this.getPurityCount();
    this._purityMarkTurn -= 1;
    if (this._purityMarkTurn !== 0 || this.isDead()) return;
    this.clearStates();
    this.setRecoverMark(false);
    this.setDeathMark(false);
    this._purityMarkTurn = this.getPurityCount();
  }

  setDEFObj(target: Game_Battler): void {
    this.protectObj = target;
  }
  clearDEFObj(): void {
    this.protectObj?.removeState(PROTECTS);
    this.protectObj = null;
  }

  setMPReduce(value: number): void {
    this._reduceMp = value;
  }
  getMPReduce(): number {
    return this._reduceMp;
  }
  setHPReduce(value: number): void {
    this._reduceHp = value;
  }
  getHPReduce(): number {
    return this._reduceHp;
  }
  /** Counts only while a state that causes it is there; its amount is a formula. */
  everyTurnLoss(paramId: number): number {
    if (this.traitsSum(BattlerCodes.TRAIT_DEBUFF_HP_MP, paramId) === 0) return 0;
    return paramId === HEALTH_LOSS ? this._reduceHp : this._reduceMp;
  }

  recoverMpOnTurnEnd(): void {
    const value = this.everyTurnRecovery(MANA);
    if (value === 0 || this.hp <= 0) return;
    this.gainMp(value);
    this.showResult();
  }
  gainExpOnTurnEnd(): void {
    if (this.isActor()) this._addedExp += this.everyTurnRecovery(EXPERIENCE);
  }
  recoverHpOnTurnEnd(): void {
    const value = this.everyTurnRecovery(HEALTH);
    if (value === 0 || this.hp <= 0 || this._stopRecoverMark) return;
    this.gainHp(value);
    this.showResult();
  }
  lossMpOnTurnEnd(): void {
    const value = this.everyTurnLoss(MANA);
    if (value === 0 || this.hp <= 0 || this.mp <= 0) return;
    this.gainMp(-value);
    this.showResult();
  }
  lossHpOnTurnEnd(): void {
    const value = this.everyTurnLoss(HEALTH_LOSS);
    if (value === 0 || this.hp <= 0) return;
    const bearer: BattlerMarks = this.protectObj?.isAlive() ? this.protectObj : this;
    bearer.gainHp(-value);
    bearer.showResult();
  }

  protected showResult(): void {
    this.startDamagePopup();
    this.performResultEffects();
  }

  protected resetMarks(): void {
    this._deathMark = this._stopRecoverMark = false;
    this._deathMarkTurn = this._stopRecoverMarkTurn = 0;
    this._deathMarkValue = 1;
    this._purityMarkTurn = -1;
    this.protectObj = null;
    this._addedExp = 0;
  }
}
