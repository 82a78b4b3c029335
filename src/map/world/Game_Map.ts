/** The current map, as stories know it: the ground, everybody on it, and requests to the server. */
import { withParts } from '../../engine/base/withParts';
import type { Errand } from '../../net/routes/activities';
import type { StallOffer } from '../../net/routes/trade';
import { services } from '../../services';
import { Facing } from '../../state/directions';
import { GameDataManager } from '../../state/GameDataManager';
import type { HouseRecord } from '../../state/rows';
import type { Live } from '../../state/store/live';
import { Game_Vehicle } from '../characters/Game_Vehicle';
import type { Game_CommonEvent } from '../events/Game_CommonEvent';
import type { Game_Event } from '../events/Game_Event';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { MapActivities } from '../requests/MapActivities';
import { MapDownloads } from '../requests/MapDownloads';
import { MapErrands } from '../requests/MapErrands';
import { MapGenerals } from '../requests/MapGenerals';
import { MapHouses } from '../requests/MapHouses';
import { MapRewards } from '../requests/MapRewards';
import { MapStalls } from '../requests/MapStalls';
import { emptyFormation, type Formation, MapFormation } from './MapFormation';
import { MapPassage } from './MapPassage';
import { MapPeople, VEHICLES } from './MapPeople';
import { MapPlaces } from './MapPlaces';
import { MapScenery } from './MapScenery';
import { MapStories } from './MapStories';
import { MapTiles } from './MapTiles';
import { MapView } from './MapView';

export class Game_Map extends withParts(
  Object,
  // The ground and everybody on it.
  MapTiles,
  MapPlaces,
  MapPassage,
  MapView,
  MapScenery,
  MapPeople,
  MapStories,
  MapFormation,
  // Requests that stories send to the server.
  MapDownloads,
  MapRewards,
  MapErrands,
  MapActivities,
  MapGenerals,
  MapHouses,
  MapStalls,
) {
  _mapId = 0;
  _tilesetId = 0;
  _needsRefresh = false;

  // -------------------------------------------------------------- events, vehicles and the running story

  /** Events by id. Index 0 and the ids of removed events are empty. */
  _events: (Game_Event | null | undefined)[] = [];
  /** Events that are drawn as part of the ground. */
  tileEvents: Game_Event[] = [];
  _commonEvents: Game_CommonEvent[] = [];
  readonly _vehicles = VEHICLES.map((type) => new Game_Vehicle(type));

  readonly _interpreter = new Game_Interpreter();
  /** Tasks for whose end the running story waits. */
  readonly _works = new Set<object>();
  /** True while a story waits for a task. Stories read this name. `isMapTaskExecute()` also counts what is shown. */
  get _isMapTaskExecute(): boolean {
    return this._works.size > 0;
  }

  // -------------------------------------------------------------- display

  /** Position of the view's corner on the map, in tiles. */
  _displayX = 0;
  _displayY = 0;
  _scrollDirection: number = Facing.DOWN;
  _scrollRest = 0;
  _scrollSpeed = 4;
  /** Name of the picture behind the map. */
  _parallaxName = '';
  _parallaxZero = false;
  _parallaxLoopX = false;
  _parallaxLoopY = false;
  _parallaxSx = 0;
  _parallaxSy = 0;
  _parallaxX = 0;
  _parallaxY = 0;
  _nameDisplay = true;
  _battleback1Name = '';
  _battleback2Name = '';

  // -------------------------------------------------------------- the line-up of a story's battle

  /** Hero ids by cell. */
  tempFormation = emptyFormation();
  _istempFormation = false;
  originalFormation: Formation | null = null;
  /** Set and read by scripts of the map. */
  __tempBattleEnd = false;
  /** Heroes who keep their own equipment in such a battle instead of the equipment that the story provides. */
  _tempActorNotUseEnemyEquip = [1];

  // -------------------------------------------------------------- data from the server

  /** Number of levels that the player has added to the generals of ladder cities. */
  _tiantiType = 1;
  _activityTaskId: string | null = null;
  /** The current errand. */
  _data: Errand | null = null;
  _currentMapShopData: StallOffer[] = [];
  _fastPlantLayer: Live<'FastPlantLayer'> | null = null;
  _currentHouseData: HouseRecord | null = null;
  _allHouseData: HouseRecord[] | null = null;

  /** Opens a map. Its record must have been loaded. */
  setup(mapId: number): void {
    if (!this.record) throw new Error('The map data is not available');
    this._mapId = mapId;
    this._tilesetId = this.record.tilesetId;
    this._displayX = 0;
    this._displayY = 0;
    this.refreshVehicles();
    this.setupEvents();
    this.startScroll(Facing.DOWN, 0, 4);
    this.setupParallax();
    this.setupBattleback();
    this._needsRefresh = false;
    this.resetFormation();
    GameDataManager.processRegionNotetags();
  }
  mapId(): number {
    return this._mapId;
  }
  tilesetId(): number {
    return this._tilesetId;
  }

  /** One step of time. */
  update(sceneActive: boolean): void {
    this.refreshIfNeeded();
    if (sceneActive) this.updateInterpreter();
    this.updateScroll();
    for (const event of this._events) event?.update();
    for (const event of this._commonEvents) event.update();
    for (const vehicle of this._vehicles) vehicle.update();
    this.updateParallax();
  }

  /** Makes all events choose their active page again. The choice depends on switches, variables, items and heroes. */
  requestRefresh(): void {
    this._needsRefresh = true;
  }
  refreshIfNeeded(): void {
    if (this._needsRefresh) this.refresh();
  }
  refresh(): void {
    for (const event of this.events()) event.refresh();
    for (const event of this._commonEvents) event.refresh();
    this.refreshTileEvents();
    this._needsRefresh = false;
  }
}

declare module '../../services' {
  interface Services {
    Game_Map: typeof Game_Map;
  }
}
services.Game_Map = Game_Map;
