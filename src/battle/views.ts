/** The stage as the rules of a battle use it. */
import type { Game_Battler } from '../party/battlers/Game_Battler';

export type WaitMode = '' | 'effect' | 'movement' | 'animation' | 'popups';

export interface BattleField {
  isBusy(): boolean;
  /** Lets all figures stand still for some steps. */
  stop(steps: number): void;
}

/** Spaces the battle out and shows its events. */
export interface BattleLog {
  _waitCount: number;
  isBusy(): boolean;
  setWaitMode(mode: WaitMode): void;
  waitForNewLine(): void;
  clear(): void;
  startTurn(): void;

  showAnimation(subject: Game_Battler, targets: readonly Game_Battler[], animationId: number): void;
  showNormalAnimation(targets: readonly Game_Battler[], animationId: number, mirror: boolean, effect?: string): void;
  showAttackAnimation(subject: Game_Battler, targets: readonly Game_Battler[]): void;
  showActorAtkAniMirror(subject: Game_Battler, targets: readonly Game_Battler[]): void;

  displayReflection(): void;
  displayCounter(target: Game_Battler): void;
  displaySubstitute(substitute: Game_Battler, target: Game_Battler): void;
  displayAutoAffectedStatus(battler: Game_Battler): void;
  displayCurrentState(battler: Game_Battler): void;
  displayRegeneration(battler: Game_Battler): void;
}
