/** Moves the player to another place or map. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { AStarPathFinding } from '../../ways/AStarPathFinding';
import type { Game_Player } from './Game_Player';
import { endTrip } from './PlayerWalk';

const trip = () => AStarPathFinding.getInstance();
const menu = () => services.MainMenuController?.getInstance();

export const PlayerTransfer = {
  reserveTransfer(mapId: number, x: number, y: number, direction = 0, fadeType = 0): void {
    this._transferring = true;
    this._newMapId = mapId;
    this._newX = x;
    this._newY = y;
    this._newDirection = direction;
    this._fadeType = fadeType;
  },

  isTransferring(): boolean {
    return this._transferring;
  },
  newMapId(): number {
    return this._newMapId;
  },
  fadeType(): number {
    return this._fadeType;
  },

  /** Carries out the reserved transfer. Called when the record of the new map has been loaded. */
  performTransfer(): void {
    if (!this._transferring) return;
    services.SaplingController?.getInstance().removeAllSaplingEvent();
    this.setDirection(this._newDirection);
    const map = ObjectManager.$gameMap;
    if (this._newMapId !== map.mapId()) map.setup(this._newMapId);
    this.locate(this._newX, this._newY);
    this.clearPathFindingResult();
    // A trip to another map finds its way from here. A trip on the old map would wait for ever.
    if (trip().hasPath() && !trip().isPathFinding()) endTrip();
    menu()?.setEndMoving(null);
    this.refresh();
    this.clearTransferInfo();
  },

  /** Clears the finished transfer, and the self switches of events that no longer exist on the map. */
  clearTransferInfo(): void {
    this._transferring = false;
    this._newMapId = 0;
    this._newX = 0;
    this._newY = 0;
    this._newDirection = 0;
    const mapId = ObjectManager.$gameMap.mapId();
    const eventIds = new Set(GameDataManager.$dataMap.events.map((event) => event?.id));
    const switches = GameDataManager.gameSelfSwitches;
    for (const key of Object.keys(switches._data)) {
      const [ofMap, eventId] = key.split(',').map(Number);
      if (ofMap === mapId && !eventIds.has(eventId)) switches.setValue(key, false);
    }
  },
} satisfies ThisType<Game_Player>;
