/**
 * The fields, trees and mines that the player holds. They are counted down here, and harvested automatically while he
 * walks.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { exposeAll } from '../../engine/expr';
import { trackCoins } from '../../net/analytics/trackCoins';
import type { ManorSpot } from '../../net/routes/farms';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { MINE_CART } from '../../state/farmTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmServerRecord } from '../../state/rows';
import { GrowthOnMap } from './growth';

/** First kind whose event on the map has no switch that tells whether it is held. */
const RIVER_CLAM = 15;
const FOUND = '#e6e6fa';
const REASON = '农场收获';
/** Pause in milliseconds after a refused harvest. A farm that is refused too often is given up. */
const LATER = 60_000;
const MOST_REFUSALS = 3;

export interface FarmRecord {
  mapId: number;
  eventId: number;
  type: number;
  actorsIds: number[];
  /** Milliseconds that were left when the farm clock last started. */
  remainTime: number;
  receivetime: number;
  addFarmTimeCount: number | undefined;
  /** Milliseconds from the beginning until the farm is ripe. */
  growsFor: number;
  /** Milliseconds that were left when the farm was last asked for. */
  currentRemainTime?: number;
  /** Number of refused harvests in a row, and the time of the next try. */
  refusals?: number;
  retryAt?: number;
}

export interface ManorSpotRecord {
  mapId: number;
  eventId: number;
  createTime: number;
  exp: number;
  level: number;
  type: number;
  treeLevel: number;
}

type Yield = Awaited<ReturnType<typeof services.HttpManager.receivefood>>;

const changingValues = (
  { farmType, actorsid, receivetime, addFarmTimeCount, begintime }: FarmServerRecord,
  baseTime: number,
) => ({
  type: farmType,
  actorsIds: actorsid,
  receivetime,
  addFarmTimeCount,
  growsFor: receivetime - (begintime ?? baseTime),
});

const spotRecord = ({ mapID, eventID, createTime, exp, level, type, treeLevel }: ManorSpot): ManorSpotRecord => ({
  mapId: mapID,
  eventId: eventID,
  createTime,
  exp,
  level,
  type: type || 0,
  treeLevel,
});

export class Game_Farms {
  _farms: FarmRecord[] = [];
  _manor: ManorSpotRecord[] = [];
  /** Time at which the farm clock started; undefined until the first farms have come. */
  _now: number | undefined = undefined;
  /** True while the answer to an automatic harvest is still to come. */
  _isWaiting = false;
  /** Farms whose harvest has been asked for. */
  private readonly harvesting = new Set<FarmRecord>();
  private readonly growth = new GrowthOnMap();

  // -------------------------------------------------------------- data from the server

  addFarms(records: readonly FarmServerRecord[] | null | undefined, baseTime: number): void {
    if (!records) return;
    this.restartClock(baseTime);
    for (const record of records) {
      this._farms.push({
        mapId: record.mapid,
        eventId: record.eventID,
        ...changingValues(record, baseTime),
        remainTime: record.receivetime - baseTime,
      });
    }
  }

  addManor(records: readonly ManorSpot[] | null | undefined): void {
    if (records) this._manor.push(...records.map(spotRecord));
  }

  updateFarms(record: FarmServerRecord, baseTime: number): void {
    const sameFarms = this._farms.filter(({ mapId, eventId }) => mapId === record.mapid && eventId === record.eventID);
    if (!sameFarms.length) return;
    for (const farm of sameFarms) Object.assign(farm, changingValues(record, baseTime));
    this.restartClock(baseTime);
  }

  upDateManor(record: ManorSpot): void {
    const spot = this.getManorById(record.mapID, record.eventID);
    if (spot) Object.assign(spot, spotRecord(record));
  }

  private restartClock(baseTime: number): void {
    for (const farm of this._farms) farm.remainTime = farm.receivetime - baseTime;
    this._now = Functions.getSystemTime();
  }

  // -------------------------------------------------------------- queries

  getFarmById(mapId: number, eventId: number): FarmRecord | undefined {
    const farm = this._farms.find((farm) => farm.mapId === mapId && farm.eventId === eventId);
    if (farm) farm.currentRemainTime = this.timeLeft(farm);
    return farm;
  }
  getFarmsByMapId(mapId: number): FarmRecord[] {
    return this._farms.filter((farm) => farm.mapId === mapId);
  }
  getManorById(mapId: number, eventId: number): ManorSpotRecord | undefined {
    return this._manor.find((spot) => spot.mapId === mapId && spot.eventId === eventId);
  }

  getCurrentEventFarm(): FarmRecord | undefined {
    const map = ObjectManager.$gameMap;
    return this.getFarmById(map.mapId(), map.getCurrentEventId());
  }
  getCurrentEventManorFarm(): ManorSpotRecord | undefined {
    const map = ObjectManager.$gameMap;
    return this.getManorById(map.mapId(), map.getCurrentEventId());
  }
  isFarmming(): number {
    return this.getCurrentEventFarm()?.type ?? 0;
  }

  private elapsed(): number {
    return Functions.getSystemTime() - (this._now ?? 0);
  }
  private timeLeft(farm: FarmRecord): number {
    return Math.max(farm.remainTime - this.elapsed(), 0);
  }

  // -------------------------------------------------------------- harvests

  /** Harvests ripe farms, one after the other: the next one follows when the last has been answered. */
  update(): void {
    if (this._now === undefined) return;
    const now = Functions.getSystemTime();
    this.growth.update(now, this._farms, (farm) => this.timeLeft(farm));
    if (this._isWaiting) return;
    if (ObjectManager.$gameMap.isEventRunning() || !ObjectManager.$gamePlayer.isStopping()) return;
    const elapsed = this.elapsed();
    const ripe = this._farms.find(
      (farm) => farm.remainTime < elapsed && now >= (farm.retryAt ?? 0) && !this.harvesting.has(farm),
    );
    if (!ripe) return;
    this._isWaiting = true;
    void this.forceGainFood(ripe);
  }

  /** Tells whether the harvest has been brought in. */
  async forceGainFood(farm: FarmRecord | null | undefined): Promise<boolean> {
    if (!farm || this.harvesting.has(farm)) return false;
    this.harvesting.add(farm);
    const outcome = await this.gainFood(farm).then(
      () => null,
      (reason: unknown) => ({ reason }),
    );
    this.harvesting.delete(farm);
    this._isWaiting = false;
    if (outcome && this.isKept(farm, outcome.reason)) return false;
    this._farms = this._farms.filter(({ mapId, eventId }) => mapId !== farm.mapId || eventId !== farm.eventId);
    if (!outcome && farm.type === MINE_CART && this.getManorById(farm.mapId, farm.eventId)) {
      services.MineController?.getInstance().setOneEventVariables(farm.eventId);
    }
    return !outcome;
  }

  /**
   * Tells whether the player still has a farm whose harvest failed. He has it when the server refused, except after too
   * many refusals. An error means that the harvest was granted, but its reply could not be booked.
   */
  private isKept(farm: FarmRecord, reason: unknown): boolean {
    if (reason instanceof Error) {
      console.error(reason);
      return false;
    }
    farm.refusals = (farm.refusals ?? 0) + 1;
    farm.retryAt = Functions.getSystemTime() + LATER;
    return farm.refusals < MOST_REFUSALS;
  }

  async gainFood(farm: FarmRecord): Promise<void> {
    const player = GameDataManager.$playerInfo;
    const before = { gold: player.gold, food: player.food };
    const data: Yield = await services.HttpManager.receivefood(farm.mapId, farm.eventId);
    this.takeItems(data);
    TipsLayer.getInstance().displayTips();
    for (const id of farm.actorsIds) ObjectManager.$gameParty.revokeFarmerWithActorid(id);
    for (const [currency, name] of [
      ['gold', '铜币'],
      ['food', '粮草'],
    ] as const) {
      trackCoins(name, before[currency], data[currency], REASON);
      player[currency] = data[currency];
    }
    // The screen lists gains, but these two fields were totals.
    Object.assign(data, { gold: 0, food: 0 });
    services.FarmHarvest.getInstance().showFarmHarvest(data, farm);
    services.MenuTopController?.getInstance().refreshUserInfo();
    if (farm.type < RIVER_CLAM) {
      const { DataController } = services;
      DataController.setSelfSwitchesValue([farm.mapId, farm.eventId, 'A'].join(), false);
      void services.HttpManager.upload(DataController.makeSaveContents());
    }
  }

  private takeItems({ addItems = [], actorFindItems = [] }: Yield): void {
    const take = ({ itemID, count }: { itemID: number; count: number }) => {
      const item = GameDataManager.$dataItems[itemID];
      ObjectManager.$gameParty.gainUserItem(item, count);
      services.TADataManager.trackDeal('item_change', {
        itemID,
        itemName: item?.name,
        changeType: '获得',
        changeNum: count,
        beforeNum: -1,
        behindNum: -1,
        reason: REASON,
      });
      return item?.name ?? '';
    };
    addItems.forEach(take);
    for (const foundItem of actorFindItems) {
      const hero = GameDataManager.getActorsData(foundItem.actorID)?.name ?? '';
      const words = Functions.getMultilingualString(58, 1, ' 发现了 ');
      TipsLayer.getInstance().pushContent(`${hero}${words}${take(foundItem)}*${foundItem.count}`, FOUND);
    }
  }
}

exposeAll(Game_Farms);

declare module '../../services' {
  interface Services {
    Game_Farms: typeof Game_Farms;
  }
}
services.Game_Farms = Game_Farms;
