/** A battler's next actions, the chances of additional ones, and the result of the last action for it. */
import { random } from '../../engine/base/random';
import { ObjectManager } from '../../state/ObjectManager';
import { Game_Action } from '../actions/Game_Action';
import type { Game_ActionResult } from '../actions/Game_ActionResult';
import type { Game_Battler } from './Game_Battler';

export type ActionState = '' | 'undecided' | 'inputting' | 'waiting' | 'acting' | 'done';

const LAST_TARGET = -2;
const ANY_TARGET = -1;

export const BattlerActions = {
  makeActions(): void {
    this.clearActions();
    if (!this.canMove()) return;
    this._actions = Array.from({ length: this.makeActionTimes() }, () => new Game_Action(this));
  },
  makeActionTimes(): number {
    return this.actionPlusSet().reduce((times, chance) => (random() < chance ? times + 1 : times), 1);
  },

  numActions(): number {
    return this._actions.length;
  },
  action(index: number): Game_Action | undefined {
    return this._actions[index];
  },
  setAction(index: number, action: Game_Action): void {
    this._actions[index] = action;
  },
  currentAction(): Game_Action | undefined {
    return this._actions[0];
  },
  removeCurrentAction(): void {
    this._actions.shift();
  },
  clearActions(): void {
    this._actions = [];
  },

  /** Forces a battler to use a skill. `targetIndex` -2 is the last target, -1 a random one. */
  forceAction(skillId: number, targetIndex: number): void {
    this.clearActions();
    const action = new Game_Action(this, true);
    action.setSkill(skillId);
    if (targetIndex === LAST_TARGET) action.setTarget(this._lastTargetIndex);
    else if (targetIndex === ANY_TARGET) action.decideRandomTarget();
    else action.setTarget(targetIndex);
    this._actions.push(action);
  },
  setLastTarget(target?: Game_Battler | null): void {
    this._lastTargetIndex = target ? ObjectManager.$gameTroop.placeOf(target) : 0;
  },

  makeSpeed(): number {
    this._speed = this._actions.length ? Math.min(...this._actions.map((action) => action.speed())) : 0;
    return this._speed;
  },
  speed(): number {
    return this._speed;
  },

  // ---------------------------------------------------------------- state of the action

  setActionState(actionState: ActionState): void {
    this._actionState = actionState;
    this.requestMotionRefresh();
  },
  isUndecided(): boolean {
    return this._actionState === 'undecided';
  },
  isInputting(): boolean {
    return this._actionState === 'inputting';
  },
  isWaiting(): boolean {
    return this._actionState === 'waiting';
  },
  isActing(): boolean {
    return this._actionState === 'acting';
  },
  isChanting(): boolean {
    return this.isWaiting() && this._actions.some((action) => action.isMagicSkill());
  },
  isGuardWaiting(): boolean {
    return this.isWaiting() && this._actions.some((action) => action.isGuard());
  },

  // ---------------------------------------------------------------- additional attacks and actions

  setReAttack(flag: boolean): void {
    this._isReAttack = flag;
  },
  getReAttack(): boolean {
    return this._isReAttack;
  },
  setAlreadyReAttack(flag: boolean): void {
    this._alreadyReAttack = flag;
  },
  isAlreadyReAttack(): boolean {
    return this._alreadyReAttack;
  },

  setReAction(flag: boolean): void {
    this._isReAction = flag;
  },
  getReAction(): boolean {
    return this._isReAction;
  },
  setAlreadyReAction(flag: boolean): void {
    this._alreadyReAction = flag;
  },
  isAlreadyReAction(): boolean {
    return this._alreadyReAction;
  },

  /**
   * 0 if there is no chance of an additional action, else 2 if it happens and 1 if not. Only the last chance counts.
   */
  makeActionTimesNew(): number {
    return this.actionPlusSet().reduce((_, chance) => (random() < chance ? 2 : 1), 0);
  },
  /** True if the battler gets an additional action now. There are never two in a row. */
  dealReAction(): boolean {
    if (this._isReAction && this._alreadyReAction) {
      this._alreadyReAction = false;
      return false;
    }
    const outcome = this.makeActionTimesNew();
    if (outcome > 0 || !this._isReAction) {
      this._isReAction = outcome > 0;
      this._alreadyReAction = outcome !== 1;
    }
    return outcome === 2;
  },

  // ---------------------------------------------------------------- results

  result(): Game_ActionResult {
    return this._result;
  },
  clearResult(): void {
    this._result.clear();
  },

  setDamageRate(damageRate: number): void {
    this._damageRate = damageRate;
  },
  getDamageRate(): number {
    return this._damageRate;
  },
  clearDamageRate(): void {
    this._damageRate = 1;
  },
} satisfies ThisType<Game_Battler>;
