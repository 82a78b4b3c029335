/** Interfaces of the stage, for the rules of a battle. */
import type { Game_Battler } from '../party/battlers/Game_Battler';

export type WaitMode = '' | 'effect' | 'movement' | 'animation' | 'popups';

export interface BattleField {
  isBusy(): boolean;
  /** Pauses all figures for some steps. */
  stop(steps: number): void;
}

/** Delays between the events of a battle, and their animations. */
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
