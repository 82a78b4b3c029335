/** Starts the story of an event: by the player, by itself, or beside the game. */
import type { Game_Event } from './Game_Event';
import { MEETINGS, Trigger } from './triggers';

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

  /** Marks the story to be told next. Every list ends with a command of its own, so a list of one is empty. */
  start(): void {
    if (this.list().length <= 1) return;
    this._starting = true;
    // An event that the player meets stops and turns to him.
    if (this.isTriggerIn(MEETINGS)) this.lock();
  },

  checkEventTriggerAuto(): void {
    if (this._trigger === Trigger.BY_ITSELF) this.start();
  },

  /** Turns the event to the player and holds it there until the talk is over. */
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

  // -------------------------------------------------------------- beside the game

  isRunning(): boolean {
    return !!this._interpreter?.isRunning();
  },

  updateParallel(): void {
    if (!this._interpreter) return;
    if (!this._interpreter.isRunning()) this._interpreter.setup(this.list(), this._eventId, true);
    this._interpreter.update();
  },
} satisfies ThisType<Game_Event>;
