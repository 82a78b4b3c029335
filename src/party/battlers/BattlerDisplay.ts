/** Requests of a battler to the display. The rules only store them, and the display handles them once per frame. */
import type { Game_ActionResult } from '../actions/Game_ActionResult';
import type { Game_Battler } from './Game_Battler';

export type FigureEffect =
  'appear' | 'disappear' | 'whiten' | 'blink' | 'collapse' | 'bossCollapse' | 'instantCollapse';

export interface AnimationRequest {
  animationId: number;
  mirror: boolean;
  delay: number;
  /** Name of a skeleton; empty for the animation of the table. */
  effect: string;
}

export const BattlerDisplay = {
  requestEffect(effectType: FigureEffect): void {
    this._effectType = effectType;
  },
  isEffectRequested(): boolean {
    return this._effectType !== null;
  },
  effectType(): FigureEffect | null {
    return this._effectType;
  },
  clearEffect(): void {
    this._effectType = null;
  },

  requestMotion(motionType: string): void {
    this._motionType = motionType;
  },
  requestMotionRefresh(): void {
    this._motionRefresh = true;
  },
  isMotionRequested(): boolean {
    return this._motionType !== null;
  },
  isMotionRefreshRequested(): boolean {
    return this._motionRefresh;
  },
  motionType(): string | null {
    return this._motionType;
  },
  clearMotion(): void {
    this._motionType = null;
    this._motionRefresh = false;
  },

  startAnimation(animationId: number, mirror: boolean, delay: number, effect = ''): void {
    this._animations.push({ animationId, mirror, delay, effect });
  },
  isAnimationRequested(): boolean {
    return this._animations.length > 0;
  },
  shiftAnimation(): AnimationRequest | undefined {
    return this._animations.shift();
  },
  clearAnimations(): void {
    this._animations = [];
  },

  startWeaponAnimation(weaponImageId: number): void {
    this._weaponImageId = weaponImageId;
  },
  isWeaponAnimationRequested(): boolean {
    return this._weaponImageId > 0;
  },
  weaponImageId(): number {
    return this._weaponImageId;
  },
  clearWeaponAnimation(): void {
    this._weaponImageId = 0;
  },

  /** Stores a number to show for each change in the last result: a miss, health, mana. */
  startDamagePopup(): void {
    const { missed, evaded, hpAffected, mpDamage } = this._result;
    const store = (masked: Partial<Game_ActionResult>) => this._damagePopup.push(this._result.copy(masked));
    if (missed || evaded) store({ hpAffected: false, mpDamage: 0 });
    if (hpAffected) store({ mpDamage: 0 });
    if (mpDamage !== 0) store({ hpAffected: false });
  },
  isDamagePopupRequested(): boolean {
    return this._damagePopup.length > 0;
  },
  shiftDamagePopup(): Game_ActionResult | undefined {
    return this._damagePopup.shift();
  },
  clearDamagePopup(): void {
    this._damagePopup = [];
  },

  requestStatusRefresh(): void {
    this._statusRefreshRequested = true;
  },
  isStatusRefreshRequested(): boolean {
    return this._statusRefreshRequested;
  },
  completetStatusRefreshRequest(): void {
    this._statusRefreshRequested = false;
  },

  // ---------------------------------------------------------------- the player's choice

  setWaitingSelect(isWaiting: boolean): void {
    this._waitingSelect = isWaiting;
  },
  waitingSelect(): boolean {
    return this._waitingSelect;
  },
  select(): void {
    this._selected = true;
  },
  deselect(): void {
    this._selected = false;
  },
  isSelected(): boolean {
    return this._selected;
  },
} satisfies ThisType<Game_Battler>;
