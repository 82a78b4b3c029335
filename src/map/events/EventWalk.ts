/** Moves an event that walks by itself: at random, towards the player, or along a route. */
import { randomBelow } from '../../engine/base/random';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Event } from './Game_Event';

/** Distance within which an event notices the player, in tiles. */
const NEAR = 20;

export const EventWalk = {
  stopCountThreshold(): number {
    return 30 * (5 - this.moveFrequency());
  },

  updateSelfMovement(): void {
    if (this._locked || !this.isNearTheScreen() || !this.checkStop(this.stopCountThreshold())) return;
    if (this._moveType === 1) this.moveTypeRandom();
    else if (this._moveType === 2) this.moveTypeTowardPlayer();
    else if (this._moveType === 3) this.updateRoutineMove();
  },

  moveTypeRandom(): void {
    const chance = randomBelow(6);
    if (chance < 2) this.moveRandom();
    else if (chance < 5) this.moveForward();
    else this.resetStopCount();
  },

  moveTypeTowardPlayer(): void {
    const chance = this.isNearThePlayer() ? randomBelow(6) : 4;
    if (chance < 4) this.moveTowardPlayer();
    else if (chance < 5) this.moveRandom();
    else this.moveForward();
  },

  isNearThePlayer(): boolean {
    const { x, y } = ObjectManager.$gamePlayer;
    return ObjectManager.$gameMap.distance(this.x, this.y, x, y) < NEAR;
  },
} satisfies ThisType<Game_Event>;
