/** Effects that last for some turns but are no states: marks, and the protection by another battler. */
import type { Game_Battler } from '../Game_Battler';

const DEATH_MARK_TURNS = 3;
/** Ids of the states that show the marks. */
const MARKED = 186;
const CANNOT_RECOVER = 187;

export const BattlerMarks = {
  /** Id of the state that shows that a battler is protected. */
  EFFECT_PROTECT: 194,

  /** Sets a mark that increases the damage of each hit by the factor `value`. */
  setDeathMark(isDeathMark: boolean, value = 0): void {
    this._deathMark = isDeathMark;
    this._deathMarkTurn = isDeathMark ? DEATH_MARK_TURNS : 0;
    this._deathMarkValue = isDeathMark ? value : 1;
    if (!isDeathMark) this.removeState(MARKED);
  },
  getDeathMark(): boolean {
    return this._deathMark;
  },
  getDeathValue(): number {
    return this._deathMarkValue;
  },
  updateDeathMarkValue(): void {
    this._deathMarkTurn -= 1;
    if (this._deathMarkTurn === 0) this.setDeathMark(false);
  },

  setRecoverMark(isRecoverMark: boolean, value = 0): void {
    this._stopRecoverMark = isRecoverMark;
    this._stopRecoverMarkTurn = isRecoverMark ? value : 0;
    if (isRecoverMark) this.addState(CANNOT_RECOVER);
    else this.removeState(CANNOT_RECOVER);
  },
  getRecoverMark(): boolean {
    return this._stopRecoverMark;
  },
  getRecoverValue(): number {
    return this._stopRecoverMarkTurn;
  },
  updateRecoverMarkValue(): void {
    this._stopRecoverMarkTurn -= 1;
    if (this._stopRecoverMarkTurn === 0) this.setRecoverMark(false);
  },

  getPurityValue(): number {
    return this._purityMarkTurn;
  },
  /** Counts down to the turn in which the battler loses all states and marks. */
  updatePurityMarkValue(): void {
    if (this._purityMarkTurn < 0) this._purityMarkTurn = this.getPurityCount();
    this._purityMarkTurn -= 1;
    if (this._purityMarkTurn !== 0 || this.isDead()) return;
    this.clearStates();
    this.setRecoverMark(false);
    this.setDeathMark(false);
    this._purityMarkTurn = this.getPurityCount();
  },

  setDEFObj(target: Game_Battler): void {
    this.protectObj = target;
  },
  clearDEFObj(): void {
    this.protectObj?.removeState(BattlerMarks.EFFECT_PROTECT);
    this.protectObj = null;
  },

  resetMarks(): void {
    this._deathMark = this._stopRecoverMark = false;
    this._deathMarkTurn = this._stopRecoverMarkTurn = 0;
    this._deathMarkValue = 1;
    this._purityMarkTurn = -1;
    this.protectObj = null;
    this._addedExp = 0;
  },
} satisfies ThisType<Game_Battler>;
