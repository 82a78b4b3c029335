/** Short-lived values: a requested common event, forced battle commands, the tile that was touched. */
import { JsonEx } from '../../engine/base/JsonEx';
import { services } from '../../services';
import { ObjectManager } from '../ObjectManager';
import type { CommonEventRow } from '../rows';
import { GameData } from '../store/GameData';

/** The common event that serves as the template for forced commands. */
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
  /** Returns the event with forced commands only. An event of the table is found by `commonEventId`. */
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
  /** Does nothing: actions store their settings themselves. */
  clearActionSequenceSettings(): void {}

  /**
   * Sets the destination of the player's walk. This ends the current walk, unless it is part of a journey across
   * several maps.
   */
  setDestination(x: number, y: number): void {
    this._destinationX = x;
    this._destinationY = y;
    if (!services.AStarPathFinding?.getInstance().hasPath()) {
      ObjectManager.$gamePlayer?.clearPathFindingResult();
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
