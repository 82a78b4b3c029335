/** Runs the stories of the map one after another, and lets them wait for tasks. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { CommonTrigger, Trigger } from '../triggers';
import type { Game_Map } from './Game_Map';

/** Task that stands for the page opened by a story. A story opens only one page at a time, so any page may end it. */
const PAGE = {};

export const MapStories = {
  getInterpreter(): Game_Interpreter {
    return this._interpreter;
  },
  getCurrentEventId(): number {
    return this._interpreter.eventId();
  },

  /** Runs the current story. When it ends, the next one starts in the same step. */
  updateInterpreter(): void {
    const interpreter = this._interpreter;
    for (;;) {
      interpreter.update();
      if (interpreter.isRunning()) return;
      if (interpreter.eventId() > 0) {
        this.unlockEvent(interpreter.eventId());
        interpreter.clear();
      }
      if (!this.setupStartingEvent()) return;
    }
  },

  setupStartingEvent(): boolean {
    this.refreshIfNeeded();
    return this._interpreter.setupReservedCommonEvent() || setupStartingMapEvent(this) || setupAutorunCommonEvent(this);
  },

  isEventRunning(): boolean {
    return this._interpreter.isRunning() || this.isAnyEventStarting();
  },
  isAnyEventStarting(): boolean {
    return this._events.some((event) => event?.isStarting());
  },

  /** Tells whether an event runs in parallel with the game. */
  isAnyEventRunning(): boolean {
    return this._events.some((event) => event?.isRunning());
  },

  // -------------------------------------------------------------- waiting

  /**
   * Makes a story wait until the returned function is called. Functions returned by other calls don't end this wait.
   */
  holdFor(interpreter: Game_Interpreter): () => void {
    const task = {};
    this._works.add(task);
    interpreter.setWaitMode('executeTask');
    return () => void this._works.delete(task);
  },

  /** Makes the running story wait for a task. It also continues if the task fails. */
  async whileEventWaits(task: () => Promise<unknown>): Promise<void> {
    const letGo = this.holdFor(this._interpreter);
    try {
      await task();
    } finally {
      letGo();
    }
  },

  setMapTaskExcute(flag: boolean): void {
    if (flag) this._works.add(PAGE);
    else this._works.delete(PAGE);
  },

  /**
   * Whether the waiting story has to wait on: for its tasks, which is all that `_isMapTaskExecute` tells, or for the
   * player, who is still reading.
   */
  isMapTaskExecute(): boolean {
    return this._isMapTaskExecute || TipsLayer.getInstance().isBusy() || this.isNewsOpen();
  },

  /** Tells whether the player is being shown rewards or a new hero. */
  isNewsOpen(): boolean {
    return !!services.RewardsListLayer?.getInstance().isBusy() || !!services.GetHeroController?.getInstance().isBusy();
  },
} satisfies ThisType<Game_Map>;

function setupStartingMapEvent(map: Game_Map): boolean {
  const event = map.events().find((candidate) => candidate.isStarting());
  if (!event) return false;
  event.clearStartingFlag();
  // The farm type belongs to the event that opened a picker. If the picker was closed, the type may still be set.
  const formations = services.FormationsData;
  if (!formations?.isTmp()) formations?.forgetFarm();
  map._interpreter.setup(event.list(), event.eventId(), !event.isTriggerIn([Trigger.ACTION, Trigger.PLAYER_TOUCH]));
  const menu = services.MainMenuController?.getInstance();
  menu?.MoveFadeIn();
  // The event may have come to a player who stands still. Restart the delay after which the menu returns; otherwise it
  // would stay hidden.
  menu?.setEndMoving(null);
  return true;
}

function setupAutorunCommonEvent(map: Game_Map): boolean {
  const row = GameDataManager.$dataCommonEvents?.find(
    (event) => event?.trigger === CommonTrigger.BY_ITSELF && GameDataManager.gameSwitches.value(event.switchId),
  );
  if (row) map._interpreter.setup(row.list);
  return !!row;
}
