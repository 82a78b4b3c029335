/** Rules never draw: a battler notes what its figure should show, and the view takes the notes once a frame. */
import { SoundManager } from '../../app/sound/SoundManager';
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Action } from '../actions/Game_Action';
import type { Game_ActionResult } from '../actions/Game_ActionResult';
import { type BattleFigure, battle } from '../battle';
import type { Game_Battler } from './Game_Battler';
import { Game_BattlerBase } from './Game_BattlerBase';

export type Effect = 'appear' | 'disappear' | 'whiten' | 'blink' | 'collapse' | 'bossCollapse' | 'instantCollapse';
export type ActionState = '' | 'undecided' | 'inputting' | 'waiting' | 'acting' | 'done';

interface AnimationRequest {
  animationId: number;
  mirror: boolean;
  delay: number;
  /** A skeleton's name; empty for the animation of the table. */
  effect: string;
}

export abstract class BattlerDisplay extends Game_BattlerBase {
  _actions: Game_Action[] = [];
  _actionState: ActionState = '';
  _animations: AnimationRequest[] = [];
  _weaponImageId = 0;
  _effectType: Effect | null = null;
  _motionType: string | null = null;
  _motionRefresh = false;
  _damagePopup: Game_ActionResult[] = [];
  /** It has stepped back since it last stood at its place. */
  _flinched = false;
  /** The player may choose it now. */
  _waitingSelect = false;
  _selected = false;

  // ---------------------------------------------------------------- notes for the view

  requestEffect(effectType: Effect): void {
    this._effectType = effectType;
  }
  isEffectRequested(): boolean {
    return this._effectType !== null;
  }
  effectType(): Effect | null {
    return this._effectType;
  }
  clearEffect(): void {
    this._effectType = null;
  }

  requestMotion(motionType: string): void {
    this._motionType = motionType;
  }
  requestMotionRefresh(): void {
    this._motionRefresh = true;
  }
  isMotionRequested(): boolean {
    return this._motionType !== null;
  }
  isMotionRefreshRequested(): boolean {
    return this._motionRefresh;
  }
  motionType(): string | null {
    return this._motionType;
  }
  clearMotion(): void {
    this._motionType = null;
    this._motionRefresh = false;
  }
  forceMotionRefresh(): void {
    this.battler()?.refreshMotion();
  }

  startAnimation(animationId: number, mirror: boolean, delay: number, effect = ''): void {
    this._animations.push({ animationId, mirror, delay, effect });
  }
  isAnimationRequested(): boolean {
    return this._animations.length > 0;
  }
  shiftAnimation(): AnimationRequest | undefined {
    return this._animations.shift();
  }
  clearAnimations(): void {
    this._animations = [];
  }

  startWeaponAnimation(weaponImageId: number): void {
    this._weaponImageId = weaponImageId;
  }
  isWeaponAnimationRequested(): boolean {
    return this._weaponImageId > 0;
  }
  weaponImageId(): number {
    return this._weaponImageId;
  }
  clearWeaponAnimation(): void {
    this._weaponImageId = 0;
  }

  /** One number for each thing that has changed: a miss, health, mana. */
  startDamagePopup(): void {
    const { missed, evaded, hpAffected, mpDamage } = this._result;
    const note = (masked: Partial<Game_ActionResult>) => this._damagePopup.push(this._result.copy(masked));
    if (missed || evaded) note({ hpAffected: false, mpDamage: 0 });
    if (hpAffected) note({ mpDamage: 0 });
    if (mpDamage !== 0) note({ hpAffected: false });
  }
  isDamagePopupRequested(): boolean {
    return this._damagePopup.length > 0;
  }
  shiftDamagePopup(): Game_ActionResult | undefined {
    return this._damagePopup.shift();
  }
  clearDamagePopup(): void {
    this._damagePopup = [];
  }

  // ---------------------------------------------------------------- what it is about to do

  setActionState(actionState: ActionState): void {
    this._actionState = actionState;
    this.requestMotionRefresh();
  }
  isUndecided(): boolean {
    return this._actionState === 'undecided';
  }
  isInputting(): boolean {
    return this._actionState === 'inputting';
  }
  isWaiting(): boolean {
    return this._actionState === 'waiting';
  }
  isActing(): boolean {
    return this._actionState === 'acting';
  }
  isChanting(): boolean {
    return this.isWaiting() && this._actions.some((action) => action.isMagicSkill());
  }
  isGuardWaiting(): boolean {
    return this.isWaiting() && this._actions.some((action) => action.isGuard());
  }

  setWaitingSelect(isWaiting: boolean): void {
    this._waitingSelect = isWaiting;
  }
  waitingSelect(): boolean {
    return this._waitingSelect;
  }
  select(): void {
    this._selected = true;
  }
  deselect(): void {
    this._selected = false;
  }
  isSelected(): boolean {
    return this._selected;
  }

  // ---------------------------------------------------------------- how it takes things

  performResultEffects(): void {
    const { missed, evaded, physical, drain, hpAffected, hpDamage, mpDamage, tpDamage } = this._result;
    if (missed && physical) this.performMiss();
    if (evaded && physical) this.performEvasion();
    if (evaded && !physical) this.performMagicEvasion();
    if (hpAffected && hpDamage > 0 && !drain) this.performDamage();
    if (hpAffected && hpDamage < 0) this.performRecovery();
    if (this.isAlive() && mpDamage < 0) this.performRecovery();
    if (this.isAlive() && tpDamage < 0) this.performRecovery();
  }

  performMiss(): void {
    SoundManager.playMiss();
    this.performFlinch();
  }
  performEvasion(): void {
    SoundManager.playEvasion();
    this.performFlinch();
  }
  performMagicEvasion(): void {
    SoundManager.playMagicEvasion();
    this.performFlinch();
  }
  performRecovery(): void {
    SoundManager.playRecovery();
  }
  performCounter(): void {
    SoundManager.playEvasion();
  }
  performReflection(): void {
    SoundManager.playReflection();
  }
  performDamage(): void {}
  performCollapse(): void {}
  performFlinch(): void {
    if (!GameDataManager.isSideView() || this._flinched) return;
    this._flinched = true;
    this.spriteStepFlinch();
  }
  /** It takes the place of another one before a blow at the whole side. */
  performSubstitute(_target: Game_Battler): void {
    if (!GameDataManager.isSideView()) return;
    this._flinched = true;
    if (battle()._action?.isForAll()) this.spriteStepForward();
  }

  /** A motion by the kind of action. */
  performAction(action: Game_Action): void {
    if (action.isAttack()) this.performAttack();
    else if (action.isGuard()) this.requestMotion('guard');
    else if (action.isMagicSkill()) this.requestMotion('spell');
    else if (action.isSkill()) this.requestMotion('skill');
    else if (action.isItem()) this.requestMotion('item');
  }
  abstract performAttack(): void;
  performActionEnd(): void {
    this.setActionState('done');
    this.spriteReturnHome();
  }

  // ---------------------------------------------------------------- its figure

  private get self(): Game_Battler {
    return this as unknown as Game_Battler;
  }
  /** None outside of battle. */
  battler(): BattleFigure | undefined {
    return battle().getSprite(this.self);
  }
  setBattler(sprite: BattleFigure): void {
    battle().registerSprite(this.self, sprite);
  }
  battlerImgName(): string {
    return '';
  }

  private movingFigure(): BattleFigure | undefined {
    return GameDataManager.isSideView() ? this.battler() : undefined;
  }
  spriteStepForward(): void {
    this.movingFigure()?.stepForward();
  }
  spriteStepFlinch(): void {
    this.movingFigure()?.stepFlinch();
  }
  spriteReturnHome(): void {
    const figure = this.movingFigure();
    if (!figure) return;
    this._flinched = false;
    this.spriteFaceForward();
    figure.stepBack();
    figure.refreshMotion();
  }
  spriteCanMove(): boolean {
    return GameDataManager.isSideView() && !this.states().some((state) => state.spriteCannotMove) && this.canMove();
  }
  spritePosX(): number {
    return this.battler()?.x ?? 0;
  }

  /** Each side keeps the direction in which its figures are drawn. */
  spriteFaceForward(): void {}
  spriteFaceBackward(): void {}
}
