/**
 * A queue of calls that have to run one after another with pauses. It never shows its text lines; they only decide
 * whether a pause is needed.
 */
import { GameSprite } from '../../app/scene/GameSprite';
import { SoundManager } from '../../app/sound/SoundManager';
import { TextManager } from '../../app/windows/TextManager';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Enemy } from '../../party/enemies/Game_Enemy';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { GameDataManager } from '../../state/GameDataManager';
import { state } from '../BattleState';
import type { BattleLog, WaitMode } from '../views';
import type { Spriteset_Battle } from './Spriteset_Battle';

const MESSAGE_STEPS = 16;
const FIRST_DELAY = 8;
const NEXT_DELAY = 12;

export class Window_BattleLog extends GameSprite implements BattleLog {
  private _lines: string[] = [];
  /** The queued calls. One of them runs in each step without a wait. */
  private _methods: (() => void)[] = [];
  _waitCount = 0;
  private _waitMode: WaitMode = '';
  private _baseLineStack: number[] = [];
  private _spriteset: Spriteset_Battle | null = null;

  setSpriteset(spriteset: Spriteset_Battle): void {
    this._spriteset = spriteset;
  }
  push(...steps: (() => void)[]): void {
    this._methods.push(...steps);
  }
  isBusy(): boolean {
    return this._waitCount > 0 || this._waitMode !== '' || this._methods.length > 0;
  }

  override update(): void {
    if (this._waitCount > 0) this._waitCount -= 1;
    else if (!this.updateWaitMode()) this._methods.shift()?.();
  }
  private updateWaitMode(): boolean {
    const isWaiting =
      (this._waitMode === 'effect' && this._spriteset?.isEffecting()) ||
      (this._waitMode === 'movement' && this._spriteset?.isAnyoneMoving());
    if (!isWaiting) this._waitMode = '';
    return !!isWaiting;
  }

  setWaitMode(mode: WaitMode): void {
    this._waitMode = mode;
  }
  messageSpeed(): number {
    return Math.floor(MESSAGE_STEPS / state._speedType);
  }
  wait(): void {
    this._waitCount = this.messageSpeed();
  }
  waitForNewLine(): void {
    if (this._lines.length > (this._baseLineStack.at(-1) ?? 0)) this.wait();
  }

  // -------------------------------------------------------------- lines

  clear(): void {
    this._lines = [];
    this._baseLineStack = [];
  }
  addText(text: string): void {
    if (!GameDataManager.isSideView()) this._lines.push(text);
    this.wait();
  }
  pushBaseLine(): void {
    this._baseLineStack.push(this._lines.length);
  }
  popBaseLine(): void {
    const line = this._baseLineStack.pop();
    if (line !== undefined) this._lines.length = Math.min(this._lines.length, line);
  }
  private pushLine(text: string): void {
    this.push(
      () => this.popBaseLine(),
      () => this.pushBaseLine(),
      () => this.addText(text),
    );
  }

  // -------------------------------------------------------------- between actions

  startTurn(): void {
    this.push(() => this.wait());
  }
  displayAutoAffectedStatus(target: Game_Battler): void {
    if (!target.result().isStatusAffected()) return;
    this.displayAffectedStatus(target);
    this.push(() => this.clear());
  }
  displayAffectedStatus(target: Game_Battler): void {
    if (!target.result().isStatusAffected()) return;
    this.push(() => this.pushBaseLine());
    this.displayAddedStates(target);
    this.displayRemovedStates(target);
    this.displayChangedBuffs(target);
    this.push(
      () => this.waitForNewLine(),
      () => this.popBaseLine(),
    );
  }
  displayAddedStates(target: Game_Battler): void {
    for (const added of target.result().addedStateObjects()) {
      const message = target.isActor() ? added.message1 : added.message2;
      if (added.id === target.deathStateId()) this.push(() => target.performCollapse());
      if (!message) continue;
      this.pushLine(target.name + message);
      this.push(() => this.setWaitMode('effect'));
    }
  }
  displayRemovedStates(target: Game_Battler): void {
    for (const { message4 } of target.result().removedStateObjects())
      if (message4) this.pushLine(target.name + message4);
  }
  displayChangedBuffs(target: Game_Battler): void {
    const { addedBuffs, addedDebuffs, removedBuffs } = target.result();
    this.displayBuffs(target, addedBuffs, TextManager.buffAdd);
    this.displayBuffs(target, addedDebuffs, TextManager.debuffAdd);
    this.displayBuffs(target, removedBuffs, TextManager.buffRemove);
  }
  displayBuffs(target: Game_Battler, buffs: readonly number[], message: string): void {
    for (const id of buffs) this.pushLine(message.replace('%1', target.name).replace('%2', TextManager.param(id)));
  }
  displayCurrentState(subject: Game_Battler): void {
    const text = subject.mostImportantStateText();
    if (!text) return;
    this.addText(subject.name + text);
    this.wait();
    this.clear();
  }
  /** Only adds a pause. The figure shows the number itself. */
  displayRegeneration(_subject: Game_Battler): void {
    this.push(() => {});
  }

  // -------------------------------------------------------------- during an action

  /** Does nothing, because the figures show that the attack is reflected. */
  displayReflection(): void {}
  displayCounter(target: Game_Battler): void {
    target.performCounter();
    if (state._subject) this.showAttackAnimation(target, [state._subject]);
    this.setWaitMode('animation');
  }
  displaySubstitute(substitute: Game_Battler, target: Game_Battler): void {
    substitute.performSubstitute(target);
  }

  showAnimation(subject: Game_Battler, targets: readonly Game_Battler[], animationId: number): void {
    if (animationId < 0) this.showAttackAnimation(subject, targets);
    else this.showNormalAnimation(targets, animationId, false);
  }
  showAttackAnimation(subject: Game_Battler, targets: readonly Game_Battler[]): void {
    if (subject.isActor()) this.showActorAttackAnimation(subject as Game_Actor, targets);
    else this.showEnemyAttackAnimation(subject as Game_Enemy, targets);
  }
  showActorAttackAnimation(subject: Game_Actor, targets: readonly Game_Battler[]): void {
    this.showNormalAnimation(targets, subject.attackAnimationId1(), false);
    this.showNormalAnimation(targets, subject.attackAnimationId2(), true);
  }
  showEnemyAttackAnimation(subject: Game_Enemy, targets: readonly Game_Battler[]): void {
    this.showNormalAnimation(targets, subject.attackAnimationId(), false);
    if (!GameDataManager.isSideView()) SoundManager.playEnemyAttack();
  }
  showActorAtkAniMirror(subject: Game_Battler, targets: readonly Game_Battler[]): void {
    if (!subject.isActor()) {
      this.showNormalAnimation(targets, (subject as Game_Enemy).attackAnimationId(), true);
      return;
    }
    this.showNormalAnimation(targets, (subject as Game_Actor).attackAnimationId1(), true);
    this.showNormalAnimation(targets, (subject as Game_Actor).attackAnimationId2(), false);
  }
  /** Plays the animation on the targets, one after another. */
  showNormalAnimation(targets: readonly Game_Battler[], animationId: number, mirror: boolean, effect = ''): void {
    if (!effect && !GameDataManager.$dataAnimations[animationId]) return;
    for (const [index, target] of targets.entries()) {
      target.startAnimation(animationId, mirror, FIRST_DELAY + index * NEXT_DELAY, effect);
    }
  }
}
