/**
 * Values that hold for a moment: a common event that waits, commands that a battle is forced to run, a touched tile.
 */
import { JsonEx } from '../../engine/base/JsonEx';
import { services } from '../../services';
import { ObjectManager } from '../ObjectManager';
import type { CommonEventRow } from '../rows';
import { GameData } from '../store/GameData';

/** The common event whose row the forced commands borrow. */
const FORCED = 1;

export class Game_Temp {
  _isPlaytest = false;
  _commonEventId = 0;
  _forceActionQueue: CommonEventRow | undefined;
  _destinationX: number | null = null;
  _destinationY: number | null = null;

  isPlaytest(): boolean {
    return this._isPlaytest;
  }

  reserveCommonEvent(id: number): void {
    this._commonEventId = id;
  }
  clearCommonEvent(): void {
    this._commonEventId = 0;
    this._forceActionQueue = undefined;
  }
  isCommonEventReserved(): boolean {
    return this.forceActionQueueDefined() || this._commonEventId > 0;
  }
  commonEventId(): number {
    return this._commonEventId;
  }
  /** Gives forced commands only; an event of the table is found by its id. */
  reservedCommonEvent(): CommonEventRow | undefined {
    return this._forceActionQueue;
  }

  forceActionQueueDefined(): boolean {
    return this._forceActionQueue !== undefined;
  }
  forceActionQueue(command: CommonEventRow['list'][number]): void {
    this._forceActionQueue ??= JsonEx.makeDeepCopy({ ...GameData.$dataCommonEvents[FORCED]!, list: [] });
    this._forceActionQueue.list.push(command);
  }
  /** Does nothing: an action keeps its settings itself. */
  clearActionSequenceSettings(): void {}

  /**
   * Sets the goal of the player's walk. It ends the way to the last one, except on a trip that leads through other maps.
   */
  setDestination(x: number, y: number): void {
    this._destinationX = x;
    this._destinationY = y;
    if (!services.AStarPathFinding?.getInstance().hasPath()) {
      ObjectManager.getGame_Player()?.clearPathFindingResult();
    }
  }
  clearDestination(): void {
    this._destinationX = this._destinationY = null;
  }
  isDestinationValid(): boolean {
    return this._destinationX !== null;
  }
  destinationX(): number | null {
    return this._destinationX;
  }
  destinationY(): number | null {
    return this._destinationY;
  }
}

declare module '../../services' {
  interface Services {
    Game_Temp: typeof Game_Temp;
  }
}
services.Game_Temp = Game_Temp;
