/** The battle as heroes, enemies and their sides use it: the running one, or the last one while none runs. */
import type { DisplayNode } from '../engine/display/DisplayNode';
import { services } from '../services';
import type { Game_Action } from './actions/Game_Action';
import type { Game_Battler } from './battlers/Game_Battler';

/** The figure of a battler. */
export interface BattleFigure extends DisplayNode {
  startMove(x: number, y: number, duration: number): void;
  stepForward(): void;
  /** Runs up to an opponent who is struck by hand. */
  closeIn(on: BattleFigure): void;
  stepBack(): void;
  stepFlinch(): void;
  refreshMotion(): void;
}

interface Battle {
  getIsInBattle(): boolean;
  getBattleType(): number;
  getEnemyTroopId(): number;
  /** Level that the server gave the enemies; 0 for the map's own. */
  getTempLevel(): number;
  heroFormation(): number[][];
  canEscape(): boolean;
  isInputting(): boolean;
  isInTurn(): boolean;
  isTurnEnd(): boolean;
  /** The opponents that a battler sees first. */
  getDefaultTargets(subject: Game_Battler): Game_Battler[];
  inputtingAction(): Game_Action | null;
  /** The running action. */
  _action: Game_Action | null;
  /** True while the next battler is started. */
  _processTurn: boolean;
  getBattleTurnCount(): number;
  /** Number of fallen heroes. */
  getDeathNum(): number;
  deathNumRefresh(): void;
  /** True while an invasion's changes of the statistics count. */
  getManzuAttr(): boolean;
  setManzuAttr(flag: boolean): void;
  setSpeedType(speed?: number): void;
  getSprite(battler: Game_Battler): BattleFigure | undefined;
  registerSprite(battler: Game_Battler, sprite: BattleFigure): void;
}

export const battle = (): Battle => services.BattleManager;
