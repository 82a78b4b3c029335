/** Everybody on the map: the events, and the vehicles that stand there. */
import { toast } from '../../app/popups/toast';
import { requestCharacter } from '../../app/resources/preload';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Vehicle, VehicleType } from '../characters/Game_Vehicle';
import { Game_CommonEvent } from '../events/Game_CommonEvent';
import { Game_Event } from '../events/Game_Event';
import { CommonTrigger } from '../triggers';
import type { Game_Map } from './Game_Map';

export const VEHICLES: readonly VehicleType[] = ['boat', 'ship', 'airship'];

export const MapPeople = {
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
      row?.trigger === CommonTrigger.BESIDE_THE_GAME ? [new Game_CommonEvent(row.id)] : [],
    );
    this.refreshTileEvents();
  },

  events(): Game_Event[] {
    return this._events.filter((event) => !!event);
  },
  event(eventId: number): Game_Event | null {
    return this._events[eventId] ?? null;
  },
  eraseEvent(eventId: number): void {
    this._events[eventId]?.erase();
  },
  unlockEvent(eventId: number): void {
    this._events[eventId]?.unlock();
  },
  eventsXy(x: number, y: number): Game_Event[] {
    return this._events.filter((event) => !!event?.pos(x, y)) as Game_Event[];
  },
  eventsXyNt(x: number, y: number): Game_Event[] {
    return this._events.filter((event) => !!event?.posNt(x, y)) as Game_Event[];
  },
  eventIdXy(x: number, y: number): number {
    return this.eventsXy(x, y)[0]?.eventId() ?? 0;
  },
  refreshTileEvents(): void {
    this.tileEvents = this.events().filter((event) => event.isTile());
  },

  // -------------------------------------------------------------- names above events

  /** Sets the name above an event. The leading spaces leave room for a picture. */
  setEventName(eventId: number, nickname: string): void {
    const event = this.event(eventId);
    const record = event?.event();
    if (!record) return;
    record.name = ' '.repeat(8) + nickname;
    event!.updateEventNameData();
  },

  /** Shows the owner's name above each mine. */
  async getAllEventName(): Promise<void> {
    const mapId = this.mapId();
    const ids = this.events().map((event) => event.eventId());
    const reply = await services.HttpManager.getallpublicfarmdetail(mapId, ids);
    if (reply.state !== 0) return toast(reply.data);
    // The player may have changed the map meanwhile, and events of other maps have the same ids.
    if (mapId !== this.mapId()) return;
    for (const { obj } of reply.data) if (obj.nickname) this.setEventName(obj.eventID, obj.nickname);
  },

  // -------------------------------------------------------------- vehicles

  refreshVehicles(): void {
    for (const vehicle of this._vehicles) vehicle.refresh();
  },
  vehicles(): readonly Game_Vehicle[] {
    return this._vehicles;
  },
  vehicle(type: number | string): Game_Vehicle | null {
    const index = typeof type === 'string' ? VEHICLES.indexOf(type as VehicleType) : type;
    return this._vehicles[index] ?? null;
  },
  boat(): Game_Vehicle {
    return this._vehicles[0]!;
  },
  ship(): Game_Vehicle {
    return this._vehicles[1]!;
  },
  airship(): Game_Vehicle {
    return this._vehicles[2]!;
  },
} satisfies ThisType<Game_Map>;
