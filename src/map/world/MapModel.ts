/** The current map with everybody on it: its events and vehicles, and the interpreter that runs its stories. */

import { TipsLayer } from '../../app/popups/TipsLayer';
import { requestBattleback1, requestCharacter } from '../../app/resources/preload';
import { AudioManager } from '../../app/sound/AudioManager';
import { service } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Game_Vehicle, type VehicleType } from '../characters/Game_Vehicle';
import { Game_CommonEvent } from '../events/Game_CommonEvent';
import { Game_Event } from '../events/Game_Event';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { MapFormation } from './MapFormation';

const ACTION = 0;
const PLAYER_TOUCH = 1;
const AUTORUN = 1;
const PARALLEL = 2;
const VEHICLES: readonly VehicleType[] = ['boat', 'ship', 'airship'];

export class MapModel extends MapFormation {
  /** By id; index 0 and the ids of removed events are empty. */
  _events: (Game_Event | null | undefined)[] = [];
  _commonEvents: Game_CommonEvent[] = [];
  readonly _interpreter = new Game_Interpreter();
  readonly _vehicles = VEHICLES.map((type) => new Game_Vehicle(type));
  _nameDisplay = true;
  _needsRefresh = false;
  /** Something works for the running event, which waits for it. */
  _isMapTaskExecute = false;
  _battleback1Name = '';
  _battleback2Name = '';

  /** Needs the record of the map. */
  setup(mapId: number): void {
    if (!this.record) throw new Error('The map data is not available');
    this._mapId = mapId;
    this._tilesetId = this.record.tilesetId;
    this._displayX = 0;
    this._displayY = 0;
    this.refreshVehicles();
    this.setupEvents();
    this.startScroll(2, 0, 4);
    this.setupParallax();
    this.setupBattleback();
    this._needsRefresh = false;
    this.resetFormation();
    GameDataManager.processRegionNotetags();
  }

  setupEvents(): void {
    this._events = [];
    this.record.events ??= [];
    this.record.events.forEach((record, id) => {
      if (!record || Functions.isEventHide(this._mapId, id)) return;
      this._events[id] = new Game_Event(this._mapId, id);
      for (const { image } of record.pages) {
        if (image?.characterName) requestCharacter(image.characterName);
      }
    });
    this._commonEvents = (GameDataManager.$dataCommonEvents ?? []).flatMap((row) =>
      row?.trigger === PARALLEL ? [new Game_CommonEvent(row.id)] : [],
    );
    this.refreshTileEvents();
  }

  // -------------------------------------------------------------- events and vehicles

  events(): Game_Event[] {
    return this._events.filter((event) => !!event);
  }
  event(eventId: number): Game_Event | null {
    return this._events[eventId] ?? null;
  }
  eraseEvent(eventId: number): void {
    this._events[eventId]?.erase();
  }
  eventsXy(x: number, y: number): Game_Event[] {
    return this._events.filter((event) => !!event?.pos(x, y)) as Game_Event[];
  }
  eventsXyNt(x: number, y: number): Game_Event[] {
    return this._events.filter((event) => !!event?.posNt(x, y)) as Game_Event[];
  }
  eventIdXy(x: number, y: number): number {
    return this.eventsXy(x, y)[0]?.eventId() ?? 0;
  }
  refreshTileEvents(): void {
    this.tileEvents = this.events().filter((event) => event.isTile());
  }

  refreshVehicles(): void {
    for (const vehicle of this._vehicles) vehicle.refresh();
  }
  vehicles(): readonly Game_Vehicle[] {
    return this._vehicles;
  }
  vehicle(type: number | string): Game_Vehicle | null {
    const index = typeof type === 'string' ? VEHICLES.indexOf(type as VehicleType) : type;
    return this._vehicles[index] ?? null;
  }
  boat(): Game_Vehicle {
    return this._vehicles[0]!;
  }
  ship(): Game_Vehicle {
    return this._vehicles[1]!;
  }
  airship(): Game_Vehicle {
    return this._vehicles[2]!;
  }

  // -------------------------------------------------------------- what an event can change

  changeTileset(tilesetId: number): void {
    this._tilesetId = tilesetId;
    this.refresh();
  }

  setupBattleback(): void {
    const { specifyBattleback, battleback1Name, battleback2Name } = this.record;
    if (specifyBattleback) this.changeBattleback(battleback1Name, battleback2Name);
    else this.changeBattleback('', '');
    if (this._battleback1Name) requestBattleback1(this._battleback1Name);
  }
  battleback1Name(): string {
    return this._battleback1Name;
  }
  battleback2Name(): string {
    return this._battleback2Name;
  }
  changeBattleback(battleback1Name: string, battleback2Name: string): void {
    this._battleback1Name = battleback1Name;
    this._battleback2Name = battleback2Name;
  }

  isNameDisplayEnabled(): boolean {
    return this._nameDisplay;
  }
  enableNameDisplay(): void {
    this._nameDisplay = true;
  }
  disableNameDisplay(): void {
    this._nameDisplay = false;
  }

  /** Who rides hears the map's music after getting off. */
  autoplay(): void {
    const { autoplayBgm, bgm, autoplayBgs, bgs } = this.record;
    if (autoplayBgm && bgm?.name) {
      if (ObjectManager.$gamePlayer.isInVehicle()) GameDataManager.saveWalkingBgm2();
      else AudioManager.playBgm(bgm);
    }
    if (autoplayBgs && bgs?.name) AudioManager.playBgs(bgs);
  }

  // -------------------------------------------------------------- one step of time

  update(sceneActive: boolean): void {
    this.refreshIfNeeded();
    if (sceneActive) this.updateInterpreter();
    this.updateScroll();
    for (const event of this._events) event?.update();
    for (const event of this._commonEvents) event.update();
    for (const vehicle of this._vehicles) vehicle.update();
    this.updateParallax();
  }

  /** Pages of events depend on switches, variables, items and heroes. */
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

  /** A list that ends makes room for the next one in the same step. */
  private updateInterpreter(): void {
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
  }

  getInterpreter(): Game_Interpreter {
    return this._interpreter;
  }
  getCurrentEventId(): number {
    return this._interpreter.eventId();
  }
  unlockEvent(eventId: number): void {
    this._events[eventId]?.unlock();
  }

  setupStartingEvent(): boolean {
    this.refreshIfNeeded();
    return (
      this._interpreter.setupReservedCommonEvent() || this.setupStartingMapEvent() || this.setupAutorunCommonEvent()
    );
  }

  private setupStartingMapEvent(): boolean {
    const event = this.events().find((candidate) => candidate.isStarting());
    if (!event) return false;
    event.clearStartingFlag();
    this._interpreter.setup(event.list(), event.eventId(), !event.isTriggerIn([ACTION, PLAYER_TOUCH]));
    service('MainMenuController')?.getInstance().MoveFadeIn();
    return true;
  }

  private setupAutorunCommonEvent(): boolean {
    const row = GameDataManager.$dataCommonEvents?.find(
      (event) => event?.trigger === AUTORUN && GameDataManager.getGameSwitches().value(event.switchId),
    );
    if (row) this._interpreter.setup(row.list);
    return !!row;
  }

  isEventRunning(): boolean {
    return this._interpreter.isRunning() || this.isAnyEventStarting();
  }
  isAnyEventStarting(): boolean {
    return this._events.some((event) => event?.isStarting());
  }
  /** Events that run beside the game. */
  isAnyEventRunning(): boolean {
    return this._events.some((event) => event?.isRunning());
  }

  setMapTaskExcute(flag: boolean): void {
    this._isMapTaskExecute = flag;
  }

  isMapTaskExecute(): boolean {
    return (
      this._isMapTaskExecute ||
      TipsLayer.getInstance().isBusy() ||
      !!service('RewardsListLayer')?.getInstance().isBusy() ||
      !!service('GetHeroController')?.getInstance().isBusy()
    );
  }
}
