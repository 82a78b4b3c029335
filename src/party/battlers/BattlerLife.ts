/** Health, mana and technique: how they are gained and lost, and what comes back by itself. */
import { randomBelow } from '../../engine/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { BattlerDisplay } from './BattlerDisplay';

const MOST_TP = 100;
/** Technique at the start of a battle lies below this. */
const START_TP = 25;
const TP_FOR_ALL_HEALTH = 50;

export abstract class BattlerLife extends BattlerDisplay {
  /** It gains no health. */
  _stopRecoverMark = false;

  getHp(): number {
    return this._hp;
  }
  setHp(hp: number): void {
    this._hp = hp;
    this.refresh();
  }
  setMp(mp: number): void {
    this._mp = mp;
    this.refresh();
  }
  setTp(tp: number): void {
    this._tp = tp;
    this.refresh();
  }
  maxTp(): number {
    return MOST_TP;
  }
  hpRate(): number {
    return this.hp / this.mhp;
  }
  mpRate(): number {
    const { mmp } = this;
    return mmp > 0 ? this.mp / mmp : 0;
  }
  tpRate(): number {
    return this.tp / MOST_TP;
  }

  gainHp(value: number): void {
    if (value > 0 && this._stopRecoverMark) return;
    this._result.hpDamage = -value;
    this._result.hpAffected = true;
    this.setHp(this.hp + value);
  }
  gainMp(value: number): void {
    this._result.mpDamage = -value;
    this.setMp(this.mp + value);
  }
  gainTp(value: number): void {
    this._result.tpDamage = -value;
    this.setTp(this.tp + value);
  }
  gainSilentTp(value: number): void {
    this.setTp(this.tp + value);
  }
  initTp(): void {
    this.setTp(randomBelow(START_TP));
  }
  clearTp(): void {
    this.setTp(0);
  }
  chargeTpByDamage(damageRate: number): void {
    this.gainSilentTp(Math.floor(TP_FOR_ALL_HEALTH * damageRate * this.tcr));
  }

  onDamage(value: number): void {
    this.removeStatesByDamage();
    this.chargeTpByDamage(value / this.mhp);
  }

  /** What it may lose by itself in one turn. */
  maxSlipDamage(): number {
    return GameDataManager.$dataSystem.optSlipDeath ? this.hp : Math.max(this.hp - 1, 0);
  }
  regenerateHp(): void {
    const value = Math.max(Math.floor(this.mhp * this.hrg), -this.maxSlipDamage());
    if (value !== 0) this.gainHp(value);
  }
  regenerateMp(): void {
    const value = Math.floor(this.mmp * this.mrg);
    if (value !== 0) this.gainMp(value);
  }
  regenerateTp(): void {
    this.gainSilentTp(Math.floor(MOST_TP * this.trg));
  }

  /** In battle states and strengthened statistics count down on the way. */
  regenerateAll(): void {
    this.clearResult();
    const wasAlive = this.isAlive();
    if (wasAlive && this.hp > 0) {
      this.regenerateHp();
      this.regenerateMp();
      this.regenerateTp();
    }
    if (!ObjectManager.$gameParty.inBattle()) return;
    this.updateStateTurns();
    this.updateBuffTurns();
    this.removeBuffsAuto();
    if (wasAlive && this.isDead()) this.performCollapse();
    this.startDamagePopup();
  }
}
