/** Runs the stories of the map, one at a time, and holds them while they have to wait. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { CommonTrigger, Trigger } from '../events/triggers';
import type { Game_Interpreter } from '../interpreter/Game_Interpreter';
import type { Game_Map } from './Game_Map';

/** Stands for the page that a story has opened. Only one is open for a story at a time, so any page lets it go. */
const PAGE = {};

export const MapStories = {
  getInterpreter(): Game_Interpreter {
    return this._interpreter;
  },
  getCurrentEventId(): number {
    return this._interpreter.eventId();
  },

  /** Runs the present story. When it ends, the next one begins in the same step. */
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

  /** Tells whether an event runs beside the game. */
  isAnyEventRunning(): boolean {
    return this._events.some((event) => event?.isRunning());
  },

  // -------------------------------------------------------------- waiting

  /** Holds a story until the returned function is called. Functions of other stories don't let this one go. */
  holdFor(interpreter: Game_Interpreter): () => void {
    const work = {};
    this._works.add(work);
    interpreter.setWaitMode('executeTask');
    return () => void this._works.delete(work);
  },

  /** Holds the running story during some work, and lets it go on also when the work fails. */
  async whileEventWaits(work: () => Promise<unknown>): Promise<void> {
    const letGo = this.holdFor(this._interpreter);
    try {
      await work();
    } finally {
      letGo();
    }
  },

  setMapTaskExcute(flag: boolean): void {
    if (flag) this._works.add(PAGE);
    else this._works.delete(PAGE);
  },

  isMapTaskExecute(): boolean {
    return this._isMapTaskExecute || TipsLayer.getInstance().isBusy() || this.isNewsOpen();
  },

  /** Tells whether the player has news before him: things that he got, or a new hero. */
  isNewsOpen(): boolean {
    return !!services.RewardsListLayer?.getInstance().isBusy() || !!services.GetHeroController?.getInstance().isBusy();
  },
} satisfies ThisType<Game_Map>;

function setupStartingMapEvent(map: Game_Map): boolean {
  const event = map.events().find((candidate) => candidate.isStarting());
  if (!event) return false;
  event.clearStartingFlag();
  // A picker that was closed may have left the kind of its farm, which belongs to the event that had opened it.
  const formations = services.FormationsData;
  if (!formations?.isTmp()) formations?.forgetFarm();
  map._interpreter.setup(event.list(), event.eventId(), !event.isTriggerIn([Trigger.ACTION, Trigger.PLAYER_TOUCH]));
  const menu = services.MainMenuController?.getInstance();
  menu?.MoveFadeIn();
  // The event may have come up to a player who stands. The menu has to count his standing anew, or it would stay away.
  menu?.setEndMoving(null);
  return true;
}

function setupAutorunCommonEvent(map: Game_Map): boolean {
  const row = GameDataManager.$dataCommonEvents?.find(
    (event) => event?.trigger === CommonTrigger.BY_ITSELF && GameDataManager.getGameSwitches().value(event.switchId),
  );
  if (row) map._interpreter.setup(row.list);
  return !!row;
}
