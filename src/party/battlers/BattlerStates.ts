/** States and strengthened or weakened statistics: how they come, count down and go. Death is a state like the others. */
import { randomBelow } from '../../engine/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { StateRow } from '../../state/rows';
import { battle } from '../battle';
import { BattlerBonuses } from './BattlerBonuses';
import { BattlerCodes } from './BattlerCodes';
import { eight } from './BattlerData';

const DEATH = 1;
/** Shown where no state has an animation of its own for what is thrown back. */
const REFLECTION = 42;
const MOST_BUFF = 2;
const ICONS_PER_LEVEL = 8;
/** Below this part of its health a battler is dying. */
const DYING = 0.25;
const MOST_TP = 100;

/** When a state counts down. */
const MOMENT = { actionEnd: 1, turnEnd: 2, actionStart: 3, turnStart: 4 } as const;
type Moment = (typeof MOMENT)[keyof typeof MOMENT];

const rowOf = (stateId: number): StateRow | undefined => GameDataManager.getDataState(stateId);

/** 0 stays 0, also where it is written as -0. */
const within = (value: number, most: number) => Math.min(Math.max(value, 0), most);

export abstract class BattlerStates extends BattlerBonuses {
  /** Ids in order of importance. */
  _states: number[] = [];
  _stateTurns: Record<number, number> = {};
  /** One entry for each time that a state was given: so many of its steps are free. */
  _freeStateTurn: number[] = [];
  _buffTurns = eight();
  /** Takes no part in anything. */
  _hidden = false;
  /** Cannot die, also without health. */
  _immortalState = false;

  abstract get hp(): number;
  abstract get mmp(): number;
  abstract clearActions(): void;
  abstract performCollapse(): void;
  abstract requestMotionRefresh(): void;

  // ---------------------------------------------------------------- what it suffers

  isStateAffected(stateId: number): boolean {
    return this._states.includes(stateId);
  }
  deathStateId(): number {
    return DEATH;
  }
  isDeathStateAffected(): boolean {
    return this.isStateAffected(DEATH);
  }
  states(): StateRow[] {
    return this._states.map((id) => rowOf(id)!);
  }
  isStateExpired(stateId: number): boolean {
    return this._stateTurns[stateId] === 0;
  }
  isImmortal(): boolean {
    return this._immortalState;
  }
  isStateResist(stateId: number): boolean {
    return (stateId === DEATH && this.isImmortal()) || this.stateResistSet().includes(stateId);
  }
  isStateRestrict(stateId: number): boolean {
    return !!rowOf(stateId)?.removeByRestriction && this.isRestricted();
  }
  isStateAddable(stateId: number): boolean {
    return (
      this.isAlive() &&
      !!rowOf(stateId) &&
      !this.isStateResist(stateId) &&
      !this._result.isStateRemoved(stateId) &&
      !this.isStateRestrict(stateId)
    );
  }

  restriction(): number {
    return Math.max(0, ...this.states().map(({ restriction }) => restriction));
  }
  isRestricted(): boolean {
    return this.isAppeared() && this.restriction() > 0;
  }
  canMove(): boolean {
    return this.isAppeared() && this.restriction() < 4;
  }
  canInput(): boolean {
    return this.isAppeared() && !this.isRestricted() && !this.isAutoBattle();
  }
  isConfused(): boolean {
    return this.isAppeared() && this.restriction() > 0 && this.restriction() < 4;
  }
  confusionLevel(): number {
    return this.isConfused() ? this.restriction() : 0;
  }

  isHidden(): boolean {
    return this._hidden;
  }
  isAppeared(): boolean {
    return !this._hidden;
  }
  hide(): void {
    this._hidden = true;
  }
  appear(): void {
    this._hidden = false;
  }
  isDead(): boolean {
    return this.isAppeared() && this.isDeathStateAffected();
  }
  isAlive(): boolean {
    return this.isAppeared() && !this.isDeathStateAffected();
  }
  isDying(): boolean {
    return this.isAlive() && this._hp < this.mhp * DYING;
  }

  mostImportantStateText(): string {
    return this.states().find(({ message3 }) => message3)?.message3 ?? '';
  }
  stateMotionIndex(): number {
    return this.states()[0]?.motion ?? 0;
  }
  stateOverlayIndex(): number {
    return this.states()[0]?.overlay ?? 0;
  }
  reflectAnimationId(): number {
    return this.states().find(({ reflectAnimationId = 0 }) => reflectAnimationId > 0)?.reflectAnimationId ?? REFLECTION;
  }

  // ---------------------------------------------------------------- states come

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
  }
  canAddStateFreeTurn(_stateId: number): boolean {
    return true;
  }
  setStateFreeTurn(stateId: number): void {
    this._freeStateTurn.push(stateId);
  }

  addNewState(stateId: number): void {
    if (stateId === DEATH) this.die();
    const wasRestricted = this.isRestricted();
    this._states.push(stateId);
    this.sortStates();
    if (!wasRestricted && this.isRestricted()) this.onRestrict();
  }
  sortStates(): void {
    this._states.sort((a, b) => (rowOf(b)?.priority ?? 0) - (rowOf(a)?.priority ?? 0) || a - b);
  }
  resetStateCounts(stateId: number): void {
    const { minTurns, maxTurns } = rowOf(stateId)!;
    this._stateTurns[stateId] = minTurns + randomBelow(1 + Math.max(maxTurns - minTurns, 0));
  }

  die(): void {
    this._hp = 0;
    this.clearStates();
    this.clearBuffs();
  }
  onRestrict(): void {
    this.clearActions();
    for (const { id, removeByRestriction } of this.states()) if (removeByRestriction) this.removeState(id);
  }

  // ---------------------------------------------------------------- states go

  removeState(stateId: number): void {
    if (!this.isStateAffected(stateId)) return;
    if (stateId === DEATH) this.revive();
    this.eraseState(stateId);
    this.refresh();
    this._result.pushRemovedState(stateId);
  }
  revive(): void {
    if (this._hp === 0) this._hp = 1;
  }
  /** Without a word in the result. */
  eraseState(stateId: number): void {
    this._states = this._states.filter((id) => id !== stateId);
    delete this._stateTurns[stateId];
  }
  clearStates(): void {
    this._states = [];
    this._stateTurns = {};
  }
  removeStatesAuto(moment: number): void {
    for (const { id, autoRemovalTiming } of this.states()) {
      if (autoRemovalTiming === moment && this.isStateExpired(id)) this.removeState(id);
    }
  }
  removeStatesByDamage(): void {
    for (const { id, removeByDamage, chanceByDamage } of this.states()) {
      if (removeByDamage && randomBelow(100) < chanceByDamage) this.removeState(id);
    }
  }
  removeBattleStates(): void {
    for (const { id, removeAtBattleEnd } of this.states()) if (removeAtBattleEnd) this.removeState(id);
  }

  /** While an action is shown its targets stay, whatever becomes of them. */
  addImmortal(): void {
    this._immortalState = true;
  }
  removeImmortal(): void {
    const wasDead = this.isDead();
    this._immortalState = false;
    this.refresh();
    if (this.isDead() && !wasDead) this.performCollapse();
  }

  /** Limits what it has to what it can have, and settles life and death. */
  refresh(): void {
    for (const stateId of this.stateResistSet()) this.eraseState(stateId);
    this._hp = within(this._hp, this.mhp);
    this._mp = within(this._mp, this.mmp);
    this._tp = within(this._tp, MOST_TP);
    if (this.hp === 0) {
      this.addState(DEATH);
      battle().deathNumRefresh();
    } else this.removeState(DEATH);
  }
  recoverAll(): void {
    this.clearStates();
    this._hp = this.mhp;
    this._mp = this.mmp;
    this.refresh();
    if (ObjectManager.$gameParty?.inBattle()) this.requestMotionRefresh();
  }

  // ---------------------------------------------------------------- states count down

  /** An event of the enemies holds all counters. */
  isBypassUpdateTurns(): boolean {
    return ObjectManager.$gameTroop.isEventRunning();
  }

  updateStateTurnTiming(moment: Moment): void {
    if (this.isBypassUpdateTurns()) return;
    const over: number[] = [];
    for (const { id, autoRemovalTiming } of this.states()) {
      if (autoRemovalTiming !== moment || this.isStateExpired(id)) continue;
      const free = this._freeStateTurn.indexOf(id);
      if (free >= 0) this._freeStateTurn.splice(free, 1);
      else this._stateTurns[id]! -= 1;
      if (this._stateTurns[id]! <= 0) over.push(id);
    }
    for (const id of over) this.removeState(id);
  }
  updateStateTurns(): void {
    this.updateStateTurnTiming(MOMENT.turnEnd);
  }
  updateStateTurnEnd(): void {
    this.updateStateTurnTiming(MOMENT.turnEnd);
  }
  updateStateActionEnd(): void {
    this.updateStateTurnTiming(MOMENT.actionEnd);
  }
  updateStateActionStart(): void {
    this.updateStateTurnTiming(MOMENT.actionStart);
  }
  updateStateTurnStart(): void {
    this.updateStateTurnTiming(MOMENT.turnStart);
  }
  /** Battles count in turns, never in time. */
  updateTick(): void {}

  // ---------------------------------------------------------------- strengthened and weakened statistics

  buff(paramId: number): number {
    return this._buffs[paramId]!;
  }
  buffLength(): number {
    return this._buffs.length;
  }
  isBuffAffected(paramId: number): boolean {
    return this.buff(paramId) > 0;
  }
  isDebuffAffected(paramId: number): boolean {
    return this.buff(paramId) < 0;
  }
  isBuffOrDebuffAffected(paramId: number): boolean {
    return this.buff(paramId) !== 0;
  }
  isMaxBuffAffected(paramId: number): boolean {
    return this.buff(paramId) === MOST_BUFF;
  }
  isMaxDebuffAffected(paramId: number): boolean {
    return this.buff(paramId) === -MOST_BUFF;
  }
  isBuffExpired(paramId: number): boolean {
    return this._buffTurns[paramId] === 0;
  }
  increaseBuff(paramId: number): void {
    if (!this.isMaxBuffAffected(paramId)) this._buffs[paramId]! += 1;
  }
  decreaseBuff(paramId: number): void {
    if (!this.isMaxDebuffAffected(paramId)) this._buffs[paramId]! -= 1;
  }
  overwriteBuffTurns(paramId: number, turns: number): void {
    this._buffTurns[paramId] = Math.max(this._buffTurns[paramId]!, turns);
  }

  addBuff(paramId: number, turns: number): void {
    if (!this.isAlive()) return;
    this.increaseBuff(paramId);
    if (this.isBuffAffected(paramId)) this.overwriteBuffTurns(paramId, turns);
    this._result.pushAddedBuff(paramId);
    this.refresh();
  }
  addDebuff(paramId: number, turns: number): void {
    if (!this.isAlive()) return;
    this.decreaseBuff(paramId);
    if (this.isDebuffAffected(paramId)) this.overwriteBuffTurns(paramId, turns);
    this._result.pushAddedDebuff(paramId);
    this.refresh();
  }
  removeBuff(paramId: number): void {
    if (!this.isAlive() || !this.isBuffOrDebuffAffected(paramId)) return;
    this.eraseBuff(paramId);
    this._result.pushRemovedBuff(paramId);
    this.refresh();
  }
  eraseBuff(paramId: number): void {
    this._buffs[paramId] = 0;
    this._buffTurns[paramId] = 0;
  }
  clearBuffs(): void {
    this._buffs = eight();
    this._buffTurns = eight();
  }
  updateBuffTurns(): void {
    this._buffTurns = this._buffTurns.map((turns) => Math.max(turns - 1, 0));
  }
  removeBuffsAuto(): void {
    for (let id = 0; id < this.buffLength(); id++) if (this.isBuffExpired(id)) this.removeBuff(id);
  }
  removeAllBuffs(): void {
    for (let id = 0; id < this.buffLength(); id++) this.removeBuff(id);
  }

  // ---------------------------------------------------------------- icons

  stateIcons(): number[] {
    return this.states()
      .map(({ iconIndex }) => iconIndex)
      .filter((icon) => icon > 0);
  }
  buffIcons(): number[] {
    return this._buffs.map((level, id) => this.buffIconIndex(level, id)).filter(Boolean);
  }
  allIcons(): number[] {
    return [...this.stateIcons(), ...this.buffIcons()];
  }
  buffIconIndex(buffLevel: number, paramId: number): number {
    if (!buffLevel) return 0;
    const first = buffLevel > 0 ? BattlerCodes.ICON_BUFF_START : BattlerCodes.ICON_DEBUFF_START;
    return first + (Math.abs(buffLevel) - 1) * ICONS_PER_LEVEL + paramId;
  }
}
