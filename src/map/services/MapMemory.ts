/** What the map keeps for its stories from one visit to the next, and how a story waits for the server. */
import { Common } from '../../app/util/Common';
import type { Errand } from '../../net/routes/activities';
import type { StallOffer } from '../../net/routes/trade';
import { service, services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { HouseRecord } from '../../state/rows';
import { MapModel } from '../world/MapModel';

/** Offers that one stall takes. */
const STALL_ROOM = 8;
/** Game variable: the map whose houses are shown here. */
const HOUSE_AREA = 401;

export const variable = (id: number): number => GameDataManager.getGameVariables().value(id);
export const setVariable = (id: number, value: unknown): void => service('DataController').setVariablesValue(id, value);

/** Ids come as numbers and as texts of the same numbers. */
export const same = (a: unknown, b: unknown): boolean => String(a) === String(b);

/** The reply of a call that takes a callback. */
export const answerOf = <Reply>(ask: (answered: (reply: Reply) => void) => void): Promise<Reply> => new Promise(ask);

export abstract class MapMemory extends MapModel {
  /** Levels that the player adds to the generals of ladder cities. */
  _tiantiType = 1;
  _activityTaskId: string | null = null;
  _data: Errand | null = null;
  _currentMapShopData: StallOffer[] = [];
  // biome-ignore lint/suspicious/noExplicitAny: a screen of the farms
  _fastPlantLayer: any = null;
  _currentHouseData: HouseRecord | null = null;
  _allHouseData: HouseRecord[] | null = null;

  abstract executeTask(taskId?: string): Promise<void>;
  abstract getMission(isFirst: boolean): Promise<void>;
  abstract getMyHouseNum(mapID: number): number;
  abstract getNpcLevel(mapID: number, eventID: number): number;
  abstract refereshOneEvent(mapID: number, eventID: number, level: number): void;

  /** The running event goes on when the work is done, however it ends. */
  protected async whileEventWaits(work: () => Promise<unknown>): Promise<void> {
    this.setMapTaskExcute(true);
    this._interpreter.setWaitMode('executeTask');
    try {
      await work();
    } finally {
      this.setMapTaskExcute(false);
    }
  }

  tiantiType(): number {
    return this._tiantiType;
  }
  setTiantiType(tiantiType = 1): void {
    this._tiantiType = tiantiType;
  }

  getCurrentActivityAward(): void {
    if (this._activityTaskId) void this.executeTask(this._activityTaskId);
  }

  CircleMissionGenerate(): void {
    void this.getMission(true);
  }
  hasTask(): boolean {
    return !!this._data?.data?.length && !this._data.isOver;
  }

  /** Room for the picture before the name. */
  setEventName(eventId: number, nickname: string): void {
    const event = this.event(eventId);
    const record = event?.event();
    if (!record) return;
    record.name = ' '.repeat(8) + nickname;
    event!.updateEventNameData();
  }

  alreadyFull(): boolean {
    return this._currentMapShopData.length >= STALL_ROOM;
  }
  setUserShopData(data: StallOffer[]): void {
    this._currentMapShopData = data;
  }
  showTradeShop(): void {
    const shop = service('UserTradeShopLayerController')?.getInstance();
    shop?.init();
    shop?.showTradeShopLayer(this.mapId(), this.getCurrentEventId(), this._currentMapShopData);
  }
  closefastPlantLayer(): void {
    this._fastPlantLayer?.destroy();
    this._fastPlantLayer = null;
  }

  getLeaderLevel(): number {
    return ObjectManager.$gameActors.getLeaderLevel();
  }
  getActorMaxLevel(): number {
    return ObjectManager.$gameActors.getActorMaxLevel();
  }

  setHouseData(data: HouseRecord | null): void {
    this._currentHouseData = data;
  }
  setAllHouseData(data: HouseRecord[]): void {
    this._allHouseData = data;
  }
  getHouseNum(mapID: number): number {
    return this._allHouseData?.filter((house) => same(house.mapID, mapID)).length ?? 0;
  }
  canEnterHouse(level: number): boolean {
    return this.getMyHouseNum(variable(HOUSE_AREA)) > 0 || this.getLeaderLevel() >= level;
  }

  async statistic(point: unknown, addValue: number): Promise<void> {
    Common.log('statistic', await services.HttpManager.addPointStatistics(point, addValue));
  }

  refreshTianTiEventName(mapid: number, eventID: number): void {
    this.refereshOneEvent(mapid, eventID, this.getNpcLevel(mapid, eventID));
  }
}
