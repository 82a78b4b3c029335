/** States of a battler: their effects, and how they are added, counted down and removed. Death is one of the states. */
import { randomBelow } from '../../../engine/base/random';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { StateRow } from '../../../state/rows';
import type { Game_Battler } from '../Game_Battler';

export const DEATH = 1;
/** Animation for a reflected action, if no state has its own. */
const REFLECTION = 42;
/** Moments at which states are counted down. */
const MOMENT = { actionEnd: 1, turnEnd: 2, actionStart: 3, turnStart: 4 } as const;

type Moment = (typeof MOMENT)[keyof typeof MOMENT];

const rowOf = (stateId: number): StateRow | undefined => GameDataManager.getDataState(stateId);

export const BattlerStates = {
  isStateAffected(stateId: number): boolean {
    return this._states.includes(stateId);
  },
  states(): StateRow[] {
    return this._states.map((id) => rowOf(id)!);
  },
  isStateExpired(stateId: number): boolean {
    return this._stateTurns[stateId] === 0;
  },

  isStateResist(stateId: number): boolean {
    return (stateId === DEATH && this.isImmortal()) || this.stateResistSet().includes(stateId);
  },
  isStateRestrict(stateId: number): boolean {
    return !!rowOf(stateId)?.removeByRestriction && this.isRestricted();
  },
  isStateAddable(stateId: number): boolean {
    return (
      this.isAlive() &&
      !!rowOf(stateId) &&
      !this.isStateResist(stateId) &&
      !this._result.isStateRemoved(stateId) &&
      !this.isStateRestrict(stateId)
    );
  },

  // ---------------------------------------------------------------- effects

  restriction(): number {
    return Math.max(0, ...this.states().map(({ restriction }) => restriction));
  },
  isRestricted(): boolean {
    return this.isAppeared() && this.restriction() > 0;
  },
  canMove(): boolean {
    return this.isAppeared() && this.restriction() < 4;
  },
  canInput(): boolean {
    return this.isAppeared() && !this.isRestricted() && !this.isAutoBattle();
  },
  isConfused(): boolean {
    return this.isAppeared() && this.restriction() > 0 && this.restriction() < 4;
  },
  confusionLevel(): number {
    return this.isConfused() ? this.restriction() : 0;
  },

  mostImportantStateText(): string {
    return this.states().find(({ message3 }) => message3)?.message3 ?? '';
  },
  stateMotionIndex(): number {
    return this.states()[0]?.motion ?? 0;
  },
  stateOverlayIndex(): number {
    return this.states()[0]?.overlay ?? 0;
  },
  reflectAnimationId(): number {
    return this.states().find(({ reflectAnimationId = 0 }) => reflectAnimationId > 0)?.reflectAnimationId ?? REFLECTION;
  },
  stateIcons(): number[] {
    return this.states()
      .map(({ iconIndex }) => iconIndex)
      .filter((icon) => icon > 0);
  },

  // ---------------------------------------------------------------- adding states

  addState(stateId: number): void {
    if (this.isStateAddable(stateId)) {
      if (!this.isStateAffected(stateId)) {
        this.addNewState(stateId);
        this.refresh();
      }
      this.resetStateCounts(stateId);
      this._result.pushAddedState(stateId);
    }
    if (this.canAddStateFreeTurn(stateId)) this.setStateFreeTurn(stateId);
  },
  /** Always true. */
  canAddStateFreeTurn(_stateId: number): boolean {
    return true;
  },
  setStateFreeTurn(stateId: number): void {
    this._freeStateTurn.push(stateId);
  },

  addNewState(stateId: number): void {
    if (stateId === DEATH) this.die();
    const wasRestricted = this.isRestricted();
    this._states.push(stateId);
    this.sortStates();
    if (!wasRestricted && this.isRestricted()) this.onRestrict();
  },
  sortStates(): void {
    this._states.sort((a, b) => (rowOf(b)?.priority ?? 0) - (rowOf(a)?.priority ?? 0) || a - b);
  },
  resetStateCounts(stateId: number): void {
    const { minTurns, maxTurns } = rowOf(stateId)!;
    this._stateTurns[stateId] = minTurns + randomBelow(1 + Math.max(maxTurns - minTurns, 0));
  },

  onRestrict(): void {
    this.clearActions();
    for (const { id, removeByRestriction } of this.states()) if (removeByRestriction) this.removeState(id);
  },

  // ---------------------------------------------------------------- removing states

  removeState(stateId: number): void {
    if (!this.isStateAffected(stateId)) return;
    if (stateId === DEATH) this.revive();
    this.eraseState(stateId);
    this.refresh();
    this._result.pushRemovedState(stateId);
  },
  /** Removes a state without adding it to the result of the action. */
  eraseState(stateId: number): void {
    this._states = this._states.filter((id) => id !== stateId);
    delete this._stateTurns[stateId];
  },
  clearStates(): void {
    this._states = [];
    this._stateTurns = {};
  },
  removeStatesAuto(moment: number): void {
    for (const { id, autoRemovalTiming } of this.states()) {
      if (autoRemovalTiming === moment && this.isStateExpired(id)) this.removeState(id);
    }
  },
  removeStatesByDamage(): void {
    for (const { id, removeByDamage, chanceByDamage } of this.states()) {
      if (removeByDamage && randomBelow(100) < chanceByDamage) this.removeState(id);
    }
  },
  removeBattleStates(): void {
    for (const { id, removeAtBattleEnd } of this.states()) if (removeAtBattleEnd) this.removeState(id);
  },

  // ---------------------------------------------------------------- countdown

  /** True while an event of the enemies is running, which stops all countdowns. */
  isBypassUpdateTurns(): boolean {
    return ObjectManager.$gameTroop.isEventRunning();
  },

  updateStateTurnTiming(moment: Moment): void {
    if (this.isBypassUpdateTurns()) return;
    const expired: number[] = [];
    for (const { id, autoRemovalTiming } of this.states()) {
      if (autoRemovalTiming !== moment || this.isStateExpired(id)) continue;
      const skippedIndex = this._freeStateTurn.indexOf(id);
      if (skippedIndex >= 0) this._freeStateTurn.splice(skippedIndex, 1);
      else this._stateTurns[id]! -= 1;
      if (this._stateTurns[id]! <= 0) expired.push(id);
    }
    for (const id of expired) this.removeState(id);
  },
  updateStateTurns(): void {
    this.updateStateTurnTiming(MOMENT.turnEnd);
  },
  updateStateTurnEnd(): void {
    this.updateStateTurnTiming(MOMENT.turnEnd);
  },
  updateStateActionEnd(): void {
    this.updateStateTurnTiming(MOMENT.actionEnd);
  },
  updateStateActionStart(): void {
    this.updateStateTurnTiming(MOMENT.actionStart);
  },
  updateStateTurnStart(): void {
    this.updateStateTurnTiming(MOMENT.turnStart);
  },
  /** Does nothing: battles are counted in turns, not in time. */
  updateTick(): void {},
} satisfies ThisType<Game_Battler>;
