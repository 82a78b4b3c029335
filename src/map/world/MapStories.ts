/** The interpreter that runs the stories of the map, and what it waits for. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Interpreter } from '../interpreter/Game_Interpreter';
import type { Game_Map } from './Game_Map';

const ACTION = 0;
const PLAYER_TOUCH = 1;
const AUTORUN = 1;
/** Stands for the pages that a story has opened. Any of them lets it go, as only one is open for it at a time. */
const PAGE = {};

export const MapStories = {
  getInterpreter(): Game_Interpreter {
    return this._interpreter;
  },
  getCurrentEventId(): number {
    return this._interpreter.eventId();
  },

  /** A list that ends makes room for the next one in the same step. */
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

  /** Events that run beside the game. */
  isAnyEventRunning(): boolean {
    return this._events.some((event) => event?.isRunning());
  },

  // -------------------------------------------------------------- waiting

  /** Holds a story until the returned function is called. Others who let their own story go leave this one alone. */
  holdFor(interpreter: Game_Interpreter): () => void {
    const work = {};
    this._works.add(work);
    interpreter.setWaitMode('executeTask');
    return () => void this._works.delete(work);
  },

  /** The running event goes on when the work is done, however it ends. */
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
    return (
      this._isMapTaskExecute ||
      TipsLayer.getInstance().isBusy() ||
      !!services.RewardsListLayer?.getInstance().isBusy() ||
      !!services.HeroUpgradeLayer?.isBusy() ||
      !!services.GetHeroController?.getInstance().isBusy()
    );
  },
} satisfies ThisType<Game_Map>;

function setupStartingMapEvent(map: Game_Map): boolean {
  const event = map.events().find((candidate) => candidate.isStarting());
  if (!event) return false;
  event.clearStartingFlag();
  // What a picker that was closed has left belongs to the event that had opened it.
  const formations = services.FormationsData;
  if (!formations?.isTmp()) formations?.setFarmType(0);
  map._interpreter.setup(event.list(), event.eventId(), !event.isTriggerIn([ACTION, PLAYER_TOUCH]));
  const menu = services.MainMenuController?.getInstance();
  menu?.MoveFadeIn();
  // Somebody may come up to a player who stands: his standing counts anew, or the menu would stay away afterwards.
  menu?.setEndMoving(null);
  return true;
}

function setupAutorunCommonEvent(map: Game_Map): boolean {
  const row = GameDataManager.$dataCommonEvents?.find(
    (event) => event?.trigger === AUTORUN && GameDataManager.getGameSwitches().value(event.switchId),
  );
  if (row) map._interpreter.setup(row.list);
  return !!row;
}
