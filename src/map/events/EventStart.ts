/** Starts the story of an event: when the player meets it, by itself, or in parallel with the game. */

import { MEETINGS, Trigger } from '../triggers';
import type { Game_Event } from './Game_Event';

export const EventStart = {
  isStarting(): boolean {
    return this._starting;
  },
  clearStartingFlag(): void {
    this._starting = false;
  },
  isTriggerIn(triggers: readonly number[]): boolean {
    return this._trigger !== null && triggers.includes(this._trigger);
  },

  /**
   * Marks the event's story as the next one to run. Every list ends with an end command, so a list with one command is
   * empty.
   */
  start(): void {
    if (this.list().length <= 1) return;
    this._starting = true;
    // An event that the player has met stops and turns to him.
    if (this.isTriggerIn(MEETINGS)) this.lock();
  },

  checkEventTriggerAuto(): void {
    if (this._trigger === Trigger.BY_ITSELF) this.start();
  },

  /** Turns the event to the player and keeps it in place until the conversation is over. */
  lock(): void {
    if (this._locked) return;
    this._prelockDirection = this.direction();
    this.turnTowardPlayer();
    this._locked = true;
  },

  unlock(): void {
    if (!this._locked) return;
    this._locked = false;
    this.setDirection(this._prelockDirection);
  },

  // -------------------------------------------------------------- parallel events

  isRunning(): boolean {
    return !!this._interpreter?.isRunning();
  },

  updateParallel(): void {
    if (!this._interpreter) return;
    if (!this._interpreter.isRunning()) this._interpreter.setup(this.list(), this._eventId, true);
    this._interpreter.update();
  },
} satisfies ThisType<Game_Event>;
