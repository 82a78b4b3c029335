/** What changes for a battler when battles, turns and actions begin and end. */
import { SoundManager } from '../../../app/sound/SoundManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { battle } from '../../battle';
import type { Game_Battler } from '../Game_Battler';

const ACTION_END = 1;
const TURN_END = 2;

export const BattlerTurns = {
  onBattleStart(): void {
    this.setActionState('undecided');
    this.clearMotion();
    if (!this.isPreserveTp()) this.initTp();
    if (this.isOverWeening()) this.OverWeening();
    this.resetMarks();
    this._freeStateTurn = [];
    this._immortalState = false;
    this._selfTurnCount = 0;
    this.clearDamagePopup();
    this.clearDamageRate();
    this._waitingSelect = false;
    this._isReAttack = this._alreadyReAttack = this._isReAction = this._alreadyReAction = false;
  },
  /** Raises all attributes to the highest of them. */
  OverWeening(): void {
    const best = Math.max(0, this.atk, this.def, this.ints, this.intsdef, this.burst, this.fortune);
    this.atk = this.def = this.ints = this.intsdef = this.burst = this.fortune = best;
  },
  onBattleEnd(): void {
    this.clearResult();
    this.removeBattleStates();
    this.removeAllBuffs();
    this.clearActions();
    if (!this.isPreserveTp()) this.clearTp();
    this.appear();
    this._freeStateTurn = [];
    this._immortalState = false;
    this.clearOverrides();
    this.getActorCE(true);
  },
  escape(): void {
    if (ObjectManager.$gameParty.inBattle()) this.hide();
    this.clearActions();
    this.clearStates();
    SoundManager.playEscape();
  },

  onTurnStart(): void {
    this.updateStateTurnStart();
  },
  /** Ends the turn. States and strengthened attributes are counted down twice: also in `regenerateAll`. */
  onTurnEnd(): void {
    this.clearResult();
    this.regenerateAll();
    this.updateStateTurns();
    this.updateBuffTurns();
    this.removeStatesAuto(TURN_END);
    this.updateDeathMarkValue();
    this.updatePurityMarkValue();
    this.updateRecoverMarkValue();
  },
  onAllActionsEnd(): void {
    this.clearResult();
    this.removeStatesAuto(ACTION_END);
    this.removeBuffsAuto();
    if (!battle()._processTurn) this.updateStateActionEnd();
  },

  increaseSelfTurnCount(): void {
    this._selfTurnCount += 1;
  },
  turnCount(): number {
    return ObjectManager.$gameTroop.turnCount();
  },
} satisfies ThisType<Game_Battler>;
