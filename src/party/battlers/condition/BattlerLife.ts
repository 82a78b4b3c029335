/** Health, mana, technique points, death and revival. */
import { randomBelow } from '../../../engine/base/random';
import { ObjectManager } from '../../../state/ObjectManager';
import { battle } from '../../battle';
import type { Game_Battler } from '../Game_Battler';
import { DEATH } from './BattlerStates';

/** Share of its health below which a battler counts as dying. */
const DYING = 0.25;
const MOST_TP = 100;

/** Limits a value to the range from 0 to a maximum. */
const within = (value: number, most: number) => Math.min(Math.max(value, 0), most);

/** Limit for the random technique points at the start of a battle. */
const START_TP = 25;
const TP_FOR_ALL_HEALTH = 50;

export const BattlerLife = {
  getHp(): number {
    return this._hp;
  },
  setHp(hp: number): void {
    this._hp = hp;
    this.refresh();
  },
  setMp(mp: number): void {
    this._mp = mp;
    this.refresh();
  },
  setTp(tp: number): void {
    this._tp = tp;
    this.refresh();
  },
  maxTp(): number {
    return MOST_TP;
  },
  hpRate(): number {
    return this.hp / this.mhp;
  },
  mpRate(): number {
    const { mmp } = this;
    return mmp > 0 ? this.mp / mmp : 0;
  },
  tpRate(): number {
    return this.tp / MOST_TP;
  },

  gainHp(value: number): void {
    if (value > 0 && this._stopRecoverMark) return;
    this._result.hpDamage = -value;
    this._result.hpAffected = true;
    this.setHp(this.hp + value);
  },
  gainMp(value: number): void {
    this._result.mpDamage = -value;
    this.setMp(this.mp + value);
  },
  gainTp(value: number): void {
    this._result.tpDamage = -value;
    this.setTp(this.tp + value);
  },
  gainSilentTp(value: number): void {
    this.setTp(this.tp + value);
  },
  initTp(): void {
    this.setTp(randomBelow(START_TP));
  },
  clearTp(): void {
    this.setTp(0);
  },
  chargeTpByDamage(damageRate: number): void {
    this.gainSilentTp(Math.floor(TP_FOR_ALL_HEALTH * damageRate * this.tcr));
  },
  onDamage(value: number): void {
    this.removeStatesByDamage();
    this.chargeTpByDamage(value / this.mhp);
  },

  /** Limits health and mana to their maximum, and adds or removes the death state. */
  refresh(): void {
    for (const stateId of this.stateResistSet()) this.eraseState(stateId);
    this._hp = within(this._hp, this.mhp);
    this._mp = within(this._mp, this.mmp);
    this._tp = within(this._tp, MOST_TP);
    if (this.hp === 0) {
      this.addState(DEATH);
      battle().deathNumRefresh();
    } else this.removeState(DEATH);
  },
  recoverAll(): void {
    this.clearStates();
    this._hp = this.mhp;
    this._mp = this.mmp;
    this.refresh();
    if (ObjectManager.$gameParty?.inBattle()) this.requestMotionRefresh();
  },

  setHealthy(isHealthy: boolean): void {
    this._isHealthy = isHealthy;
  },
  isHealthy(): boolean {
    return this._isHealthy;
  },

  // ---------------------------------------------------------------- life and death

  isDead(): boolean {
    return this.isAppeared() && this.isDeathStateAffected();
  },
  isAlive(): boolean {
    return this.isAppeared() && !this.isDeathStateAffected();
  },
  isDying(): boolean {
    return this.isAlive() && this._hp < this.mhp * DYING;
  },
  deathStateId(): number {
    return DEATH;
  },
  isDeathStateAffected(): boolean {
    return this.isStateAffected(DEATH);
  },

  die(): void {
    this._hp = 0;
    this.clearStates();
    this.clearBuffs();
  },
  revive(): void {
    if (this._hp === 0) this._hp = 1;
  },

  isImmortal(): boolean {
    return this._immortalState;
  },
  /** Keeps a target on the battlefield until an action has been shown, even without health. */
  addImmortal(): void {
    this._immortalState = true;
  },
  removeImmortal(): void {
    const wasDead = this.isDead();
    this._immortalState = false;
    this.refresh();
    if (this.isDead() && !wasDead) this.performCollapse();
  },

  // ---------------------------------------------------------------- presence on the battlefield

  isHidden(): boolean {
    return this._hidden;
  },
  isAppeared(): boolean {
    return !this._hidden;
  },
  hide(): void {
    this._hidden = true;
  },
  appear(): void {
    this._hidden = false;
  },
} satisfies ThisType<Game_Battler>;
