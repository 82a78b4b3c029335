/** Health, mana and technique points that a battler gains or loses at the end of each turn. */
import { BattlerCodes, TurnGain, TurnLoss } from '../../../state/battlerCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Battler } from '../Game_Battler';
import { isActive } from '../strength/traitValues';

export const BattlerRecovery = {
  /** Applies all gains and losses. In battle, it also counts down states and strengthened attributes. */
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

  /** Maximum loss of health per turn. */
  maxSlipDamage(): number {
    return GameDataManager.$dataSystem.optSlipDeath ? this.hp : Math.max(this.hp - 1, 0);
  },

  // ---------------------------------------------------------------- gains and losses by traits

  recoverMpOnTurnEnd(): void {
    const value = this.everyTurnRecovery(TurnGain.MANA);
    if (value === 0 || this.hp <= 0) return;
    this.gainMp(value);
    this.showResult();
  },
  gainExpOnTurnEnd(): void {
    if (this.isActor()) this._addedExp += this.everyTurnRecovery(TurnGain.EXPERIENCE);
  },
  recoverHpOnTurnEnd(): void {
    const value = this.everyTurnRecovery(TurnGain.HEALTH);
    if (value === 0 || this.hp <= 0 || this._stopRecoverMark) return;
    this.gainHp(value);
    this.showResult();
  },
  lossMpOnTurnEnd(): void {
    const value = this.everyTurnLoss(TurnLoss.MANA);
    if (value === 0 || this.hp <= 0 || this.mp <= 0) return;
    this.gainMp(-value);
    this.showResult();
  },
  lossHpOnTurnEnd(): void {
    const value = this.everyTurnLoss(TurnLoss.HEALTH);
    if (value === 0 || this.hp <= 0) return;
    const recipient: Game_Battler = this.protectObj?.isAlive() ? this.protectObj : this;
    recipient.gainHp(-value);
    recipient.showResult();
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
  /** Loss per turn, which was calculated by a formula. It only counts while a state causes it. */
  everyTurnLoss(paramId: number): number {
    if (!this.traitsWithId(BattlerCodes.TRAIT_DEBUFF_HP_MP, paramId).some(isActive)) return 0;
    return paramId === TurnLoss.HEALTH ? this._reduceHp : this._reduceMp;
  },
} satisfies ThisType<Game_Battler>;
