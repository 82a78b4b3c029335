/** Attributes that are strengthened or weakened for some turns. Each has a level. */
import { BattlerCodes } from '../../../state/battlerCodes';
import { eightZeros } from '../../../state/statistics';
import type { Game_Battler } from '../Game_Battler';

/** Change of an attribute per level. */
const BUFF_STEP = 0.25;
const MOST_BUFF = 2;
const ICONS_PER_LEVEL = 8;

export const BattlerBuffs = {
  buff(paramId: number): number {
    return this._buffs[paramId]!;
  },
  buffLength(): number {
    return this._buffs.length;
  },
  isBuffAffected(paramId: number): boolean {
    return this.buff(paramId) > 0;
  },
  isDebuffAffected(paramId: number): boolean {
    return this.buff(paramId) < 0;
  },
  isBuffOrDebuffAffected(paramId: number): boolean {
    return this.buff(paramId) !== 0;
  },
  isMaxBuffAffected(paramId: number): boolean {
    return this.buff(paramId) === MOST_BUFF;
  },
  isMaxDebuffAffected(paramId: number): boolean {
    return this.buff(paramId) === -MOST_BUFF;
  },
  isBuffExpired(paramId: number): boolean {
    return this._buffTurns[paramId] === 0;
  },

  paramBuffRate(paramId: number): number {
    return this._buffs[paramId]! * BUFF_STEP;
  },

  // ---------------------------------------------------------------- adding and removing

  addBuff(paramId: number, turns: number): void {
    if (!this.isAlive()) return;
    this.increaseBuff(paramId);
    if (this.isBuffAffected(paramId)) this.overwriteBuffTurns(paramId, turns);
    this._result.pushAddedBuff(paramId);
    this.refresh();
  },
  addDebuff(paramId: number, turns: number): void {
    if (!this.isAlive()) return;
    this.decreaseBuff(paramId);
    if (this.isDebuffAffected(paramId)) this.overwriteBuffTurns(paramId, turns);
    this._result.pushAddedDebuff(paramId);
    this.refresh();
  },
  increaseBuff(paramId: number): void {
    if (!this.isMaxBuffAffected(paramId)) this._buffs[paramId]! += 1;
  },
  decreaseBuff(paramId: number): void {
    if (!this.isMaxDebuffAffected(paramId)) this._buffs[paramId]! -= 1;
  },
  overwriteBuffTurns(paramId: number, turns: number): void {
    this._buffTurns[paramId] = Math.max(this._buffTurns[paramId]!, turns);
  },

  removeBuff(paramId: number): void {
    if (!this.isAlive() || !this.isBuffOrDebuffAffected(paramId)) return;
    this.eraseBuff(paramId);
    this._result.pushRemovedBuff(paramId);
    this.refresh();
  },
  eraseBuff(paramId: number): void {
    this._buffs[paramId] = 0;
    this._buffTurns[paramId] = 0;
  },
  clearBuffs(): void {
    this._buffs = eightZeros();
    this._buffTurns = eightZeros();
  },
  updateBuffTurns(): void {
    this._buffTurns = this._buffTurns.map((turns) => Math.max(turns - 1, 0));
  },
  removeBuffsAuto(): void {
    for (let id = 0; id < this.buffLength(); id++) if (this.isBuffExpired(id)) this.removeBuff(id);
  },
  removeAllBuffs(): void {
    for (let id = 0; id < this.buffLength(); id++) this.removeBuff(id);
  },

  // ---------------------------------------------------------------- icons

  buffIcons(): number[] {
    return this._buffs.map((level, id) => this.buffIconIndex(level, id)).filter(Boolean);
  },
  allIcons(): number[] {
    return [...this.stateIcons(), ...this.buffIcons()];
  },
  buffIconIndex(buffLevel: number, paramId: number): number {
    if (!buffLevel) return 0;
    const first = buffLevel > 0 ? BattlerCodes.ICON_BUFF_START : BattlerCodes.ICON_DEBUFF_START;
    return first + (Math.abs(buffLevel) - 1) * ICONS_PER_LEVEL + paramId;
  },
} satisfies ThisType<Game_Battler>;
