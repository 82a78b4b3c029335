/** The battle, as heroes, enemies and their sides use it: the current one, or the last one if none is running. */
import type { DisplayNode } from '../engine/display/DisplayNode';
import { services } from '../services';
import type { Game_Action } from './actions/Game_Action';
import type { Game_Battler } from './battlers/Game_Battler';

/** The figure of a battler on the screen. */
export interface BattleFigure extends DisplayNode {
  startMove(x: number, y: number, duration: number): void;
  stepForward(): void;
  /** Moves close to an opponent for a melee attack. */
  closeIn(opponent: BattleFigure): void;
  stepBack(): void;
  stepFlinch(): void;
  refreshMotion(): void;
}

interface Battle {
  getIsInBattle(): boolean;
  getBattleType(): number;
  getEnemyTroopId(): number;
  /** Level of the enemies as set by the server; 0 for that of the map. */
  getTempLevel(): number;
  heroFormation(): number[][];
  canEscape(): boolean;
  isInputting(): boolean;
  isInTurn(): boolean;
  isTurnEnd(): boolean;
  /** The opponents that a battler can attack directly. */
  getDefaultTargets(subject: Game_Battler): Game_Battler[];
  inputtingAction(): Game_Action | null;
  /** The current action. */
  _action: Game_Action | null;
  /** True while the next battler's turn is being started. */
  _processTurn: boolean;
  getBattleTurnCount(): number;
  /** Number of fallen heroes. */
  getDeathNum(): number;
  deathNumRefresh(): void;
  /** True while changes of attributes by an invasion apply. */
  getManzuAttr(): boolean;
  setManzuAttr(flag: boolean): void;
  setSpeedType(speed?: number): void;
  getSprite(battler: Game_Battler): BattleFigure | undefined;
  registerSprite(battler: Game_Battler, sprite: BattleFigure): void;
}

export const battle = (): Battle => services.BattleManager;
