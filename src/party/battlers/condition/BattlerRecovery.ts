/** Health, mana and technique that a battler gains or loses by itself, turn by turn. */
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Battler } from '../Game_Battler';
import { BattlerCodes } from '../strength/BattlerCodes';
import { isActive } from '../strength/traitValues';

const MANA = 0;
const EXPERIENCE = 1;
const HEALTH = 2;
const HEALTH_LOSS = 1;

export const BattlerRecovery = {
  /** Applies all gains and losses. In battle, states and strengthened statistics count down on the way. */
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
  },
  regenerateHp(): void {
    const value = Math.max(Math.floor(this.mhp * this.hrg), -this.maxSlipDamage());
    if (value !== 0) this.gainHp(value);
  },
  regenerateMp(): void {
    const value = Math.floor(this.mmp * this.mrg);
    if (value !== 0) this.gainMp(value);
  },
  regenerateTp(): void {
    this.gainSilentTp(Math.floor(this.maxTp() * this.trg));
  },

  /** The most health that it may lose by itself in one turn. */
  maxSlipDamage(): number {
    return GameDataManager.$dataSystem.optSlipDeath ? this.hp : Math.max(this.hp - 1, 0);
  },

  // ---------------------------------------------------------------- gains and losses that traits of the game's own
  // cause

  recoverMpOnTurnEnd(): void {
    const value = this.everyTurnRecovery(MANA);
    if (value === 0 || this.hp <= 0) return;
    this.gainMp(value);
    this.showResult();
  },
  gainExpOnTurnEnd(): void {
    if (this.isActor()) this._addedExp += this.everyTurnRecovery(EXPERIENCE);
  },
  recoverHpOnTurnEnd(): void {
    const value = this.everyTurnRecovery(HEALTH);
    if (value === 0 || this.hp <= 0 || this._stopRecoverMark) return;
    this.gainHp(value);
    this.showResult();
  },
  lossMpOnTurnEnd(): void {
    const value = this.everyTurnLoss(MANA);
    if (value === 0 || this.hp <= 0 || this.mp <= 0) return;
    this.gainMp(-value);
    this.showResult();
  },
  lossHpOnTurnEnd(): void {
    const value = this.everyTurnLoss(HEALTH_LOSS);
    if (value === 0 || this.hp <= 0) return;
    const bearer: Game_Battler = this.protectObj?.isAlive() ? this.protectObj : this;
    bearer.gainHp(-value);
    bearer.showResult();
  },
  showResult(): void {
    this.startDamagePopup();
    this.performResultEffects();
  },

  setMPReduce(value: number): void {
    this._reduceMp = value;
  },
  getMPReduce(): number {
    return this._reduceMp;
  },
  setHPReduce(value: number): void {
    this._reduceHp = value;
  },
  getHPReduce(): number {
    return this._reduceHp;
  },
  /** Loss of each turn, by a formula. It counts only while a state that causes it is there. */
  everyTurnLoss(paramId: number): number {
    if (!this.traitsWithId(BattlerCodes.TRAIT_DEBUFF_HP_MP, paramId).some(isActive)) return 0;
    return paramId === HEALTH_LOSS ? this._reduceHp : this._reduceMp;
  },
} satisfies ThisType<Game_Battler>;
