/** The carts of the manor's mine mountain: lists the working ones, stops them, and gives their heroes more time. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import type { FarmYield } from '../../../net/routes/farms';
import { services } from '../../../services';
import { MINE_CART } from '../../../state/farmTypes';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { askForMoreTime, buyMoreTime, takesMoreTime } from '../moreTime';
import { datadataMineLayer } from './datadataMineLayer';
import { cartEvents, setCartWorking } from './mineCarts';

/** Number and name of the page in the statistics. */
const PAGE = [51, '农田'] as const;

export class MineController {
  static readonly getInstance = perLogin(() => new MineController());
  private _mineLayer: datadataMineLayer | null = null;
  private _minesData: FarmYield[] = [];

  showMineDetail(): void {
    services.HttpManager.farmlandyield(null, null, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      this._minesData = reply.data.filter(({ farmType }) => farmType === MINE_CART);
      this._mineLayer ??= new datadataMineLayer(this);
      showScreen(this._mineLayer, () => this.closeMineLayer());
      this._mineLayer.setData(this._minesData);
      services.TADataManager.trackPage(1, ...PAGE);
    });
  }
  closeMineLayer(): void {
    if (!this._mineLayer) return;
    this._mineLayer.destroy();
    this._mineLayer = null;
    services.TADataManager.trackPage(0, ...PAGE);
  }

  // -------------------------------------------------------------- stopping

  /** Stops a cart. Its row goes at once, and comes back if the server refuses. */
  async gainOneMine(mapId: number, eventId: number): Promise<void> {
    const before = this._minesData;
    this.list(before.filter(({ eventID }) => eventID !== eventId));
    const farm = GameDataManager.$gameFarms.getFarmById(mapId, eventId);
    if (!farm) this.setOneEventVariables(eventId);
    else if (!(await GameDataManager.$gameFarms.forceGainFood(farm))) {
      const refused = before.filter(({ eventID }) => eventID === eventId);
      this.list([...this._minesData, ...refused]);
    }
  }
  private list(rows: FarmYield[]): void {
    this._minesData = rows;
    this._mineLayer?.setData(rows);
  }

  /** Harvests all that the player holds on this map, and saves only once, at the end. */
  async forceGainAllMine(): Promise<void> {
    this.closeMineLayer();
    const map = ObjectManager.$gameMap;
    const ownFarms = GameDataManager.$gameFarms.getFarmsByMapId(map.mapId());
    const harvested = await Promise.all(ownFarms.map((farm) => GameDataManager.$gameFarms.forceGainFood(farm)));
    const refused = ownFarms.filter((_, index) => !harvested[index]).map(({ eventId }) => eventId);
    for (const eventId of cartEvents) if (!refused.includes(eventId)) setCartWorking(eventId, false);
    await map.uploadGameData();
  }

  /** Lets the cart of an event stand still, and saves that. */
  setOneEventVariables(eventId: number): void {
    setCartWorking(eventId, false);
    void ObjectManager.$gameMap.uploadGameData();
  }

  // -------------------------------------------------------------- more time

  addMineTime(data: FarmYield, index: number): void {
    askForMoreTime([44, 4, 1, 2, 3], data.addFarmTimeCount, () => this.addfarmtime(data, index));
  }
  addfarmtime(data: FarmYield, index: number): void {
    buyMoreTime(data.mapid, data.eventID, () => {
      data.addFarmTimeCount += 1;
      if (!takesMoreTime(data.addFarmTimeCount)) this._mineLayer?.setAddTimeDisable(index);
    });
  }
}

declare module '../../../services' {
  interface Services {
    MineController: typeof MineController;
  }
}
services.MineController = MineController;
