/**
 * The level of the manor and what depends on it: the screen that raises it, and the carts of the mine mountain. This
 * class also knows whether the daily guest is still to come. Scripts of the maps call it.
 */
import { toast } from '../../app/popups/toast';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { IdCount, ManorLevelRow } from '../../state/rows';
import { canPay } from '../../things/thing';
import { cartEvents, setCartWorking } from '../farms/carts/mineCarts';
import { ManorLayer } from './ManorLayer';

const rowOf = (level: number): ManorLevelRow | undefined =>
  GameDataManager.$zhuangYuanLevelUpControl.find((row) => row?.level === level) ?? undefined;

/** Price of a level: items first, then money, which also counts as items here. */
function costOf(level: number): IdCount[] {
  const { items = [], gold = 0, yuanbao = 0 } = rowOf(level) ?? {};
  const money = [
    { id: itemIds.coins, count: gold },
    { id: itemIds.yuanbao, count: yuanbao },
  ];
  return [...items, ...money.filter(({ count }) => count)];
}

export class ManorController {
  static readonly getInstance = perLogin(() => new ManorController());
  private _manorLayer: ManorLayer | null = null;
  /** Level of the manor; 0 until the server has been asked. */
  private _manorLevel = 0;
  private _consumeData: IdCount[] = [];
  private _isVisit = true;

  // -------------------------------------------------------------- the level

  getManorLevel(): number {
    return this._manorLevel;
  }
  /** Asks for the level, unless the screen is open, which knows it already. */
  getDataFromUserManor(callback?: (level: number) => void): void {
    if (this._manorLayer) return;
    services.HttpManager.getzhuangyuandetail((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      this._manorLevel = reply.data.level;
      callback?.(reply.data.level);
    });
  }
  showFarmEvent(): void {
    this.getDataFromUserManor();
  }

  showManorUI(): void {
    this.getDataFromUserManor((level) => this.showUI(level));
  }
  showUI(level: number): void {
    this._manorLayer ??= new ManorLayer(
      () => this.ManorLevelUp(),
      () => this.closeLayer(),
    );
    this._manorLevel = level;
    this._consumeData = costOf(level + 1);
    this._manorLayer.setData(this._consumeData, level);
  }
  closeLayer(): void {
    this._manorLayer?.destroy();
    this._manorLayer = null;
    this._consumeData = [];
  }

  ManorLevelUp(): void {
    const isAffordable = this._consumeData.every(({ id, count }) => canPay({ itemID: id, type: 'item', count }));
    if (!isAffordable) return toast(Functions.getMultilingualString(43, 1, '材料不足'));
    const before = GameDataManager.$playerInfo.gold;
    const next = this._manorLevel + 1;
    services.HttpManager.zhuangyuanlevelup((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      for (const { type, itemID, count } of reply.data.playerItems) {
        if (type === 'item') ObjectManager.$gameParty.resetOneItem(itemID, count);
        if (type !== 'gold') continue;
        trackCoins('铜币', before, count, '农场升级');
        setMoney({ gold: count });
      }
      this._manorLevel = next;
      // The player may have closed the page before a late reply.
      if (this._manorLayer) this.showUI(next);
      services.TADataManager.trackDeal('army_level_up', { manorLevel: next });
      void this.learnNewSpots();
    });
  }
  /** Learns which places the new level has opened, so that its mine carts are ready at once. */
  private async learnNewSpots(): Promise<void> {
    const reply = await services.HttpManager.getUserManorData();
    if (reply.state !== 0) return;
    const farms = GameDataManager.$gameFarms;
    farms.addManor(reply.data.farmlandData.filter(({ mapID, eventID }) => !farms.getManorById(mapID, eventID)));
  }

  // -------------------------------------------------------------- mine carts

  /** Lets the carts roll at which heroes work, and takes those that the level has not opened off the mountain. */
  showMine(): void {
    const map = ObjectManager.$gameMap;
    const farms = GameDataManager.$gameFarms;
    // The save may not know of work that began or ended right before the game was closed.
    for (const eventId of cartEvents) setCartWorking(eventId, !!farms.getFarmById(map.mapId(), eventId));
    this.getDataFromUserManor((level) => {
      const open = rowOf(level)?.OpendedMineCarriersEventID;
      if (!open) return;
      for (const eventId of cartEvents) if (!open.includes(eventId)) map.eraseEvent(eventId);
    });
  }
  /** Index of a cart among the open ones; -1 for any other. */
  getManorMineID(eventId: number): number {
    return rowOf(this._manorLevel)?.OpendedMineCarriersEventID.indexOf(eventId) ?? -1;
  }

  // -------------------------------------------------------------- the daily guest

  isVisit(): boolean {
    return this._isVisit;
  }
  hasManorVisit(): void {
    const letGo = pauseRunningEvent();
    services.HttpManager.hasManorVisit((reply) => {
      if (reply.state === 0) this._isVisit = reply.data;
      letGo();
    });
  }
  /**
   * Ends the guest's visit. The event goes on at once; the server tells a little later whether the guest comes again.
   */
  manorVisitFinish(): void {
    const letGo = pauseRunningEvent();
    services.HttpManager.manorVisitFinish(() => {
      this.hasManorVisit();
      letGo();
    });
  }
}

/** Pauses the running event, and returns the function that lets it go on. At log-in no event is running. */
const pauseRunningEvent = (): (() => void) =>
  ObjectManager.$gameMap?.getCurrentEventId() ? Functions.pauseEvent() : () => {};

declare module '../../services' {
  interface Services {
    ManorController: typeof ManorController;
  }
}
services.ManorController = ManorController;
