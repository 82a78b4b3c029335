/** Stalls at which players sell to one another. The map keeps the offers of the stall that was opened last. */
import { toast } from '../../app/popups/toast';
import { receiveGoods } from '../../net/consignments';
import type { StallOffer } from '../../net/routes/trade';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds, mapIds } from '../../state/ids';
import type { EquipStats } from '../../state/rows';
import { STALL_ROOM } from '../../state/sharedRules';
import type { Game_Map } from '../world/Game_Map';
import { isSameId } from './storyTools';
import { mapText } from './text';

const EQUIPMENT_TAB = 0;
const SOUL_TAB = 2;

const bag = () => services.EquipMenuController?.getInstance();

export const MapStalls = {
  async getUserShopData(): Promise<void> {
    this.setUserShopData([]);
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.getUserShopData(this.mapId(), this.getCurrentEventId());
      if (reply.state === 0) this.setUserShopData(reply.data);
      else toast(reply.data);
    });
  },
  setUserShopData(data: StallOffer[]): void {
    this._currentMapShopData = data;
  },
  removeUserShopData(place: { mapID: number; eventID: number }): void {
    const index = this._currentMapShopData.findIndex(isOwnAt(place));
    if (index >= 0) this._currentMapShopData.splice(index, 1);
  },

  alreadyFull(): boolean {
    return this._currentMapShopData.length >= STALL_ROOM;
  },
  hasConsign(): boolean {
    return this._currentMapShopData.some(isOwnAt({ mapID: this.mapId(), eventID: this.getCurrentEventId() }));
  },

  showTradeShop(): void {
    const shop = services.UserTradeShopLayerController.getInstance();
    shop.init();
    shop.showTradeShopLayer(this.mapId(), this.getCurrentEventId(), this._currentMapShopData);
  },

  async cancelConsign(): Promise<void> {
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.recoverItem(this.mapId(), this.getCurrentEventId());
      if (reply.state !== 0) return toast(reply.data);
      toast(mapText(69, '取回成功'));
      this.removeUserShopData(reply.data);
      receiveGoods(reply.data);
      services.MenuTopController.getInstance().refreshUserInfo();
    });
  },

  /** Opens the form for a new offer. Goods other than money are chosen in the bag, which stays open below the form. */
  sellItem(type: string): void {
    const [mapID, eventID] = [this.mapId(), this.getCurrentEventId()];
    const offer = (kind: Parameters<Form['setSellItem']>[0], itemID: number, selfID?: number) =>
      new services.UserShopSellLayer().setSellItem(kind, itemID, mapID, eventID, selfID);
    const ways: Readonly<Record<string, () => void>> = {
      gold: () => offer('gold', itemIds.coins),
      food: () => offer('food', itemIds.food),
      equip: () => {
        bag()?.showMenuLayer(EQUIPMENT_TAB);
        bag()?.showTradeEquipLayer(({ itemtype, id, selfID }: EquipStats) => offer(itemtype!, id, selfID));
      },
      item: () => {
        bag()?.showZhuanYuanItems();
        if (mapID === mapIds.manor) bag()?.showFenJieLayer(({ id }: { id: number }) => recycle(this, id));
        else bag()?.showTradeItemLayer(({ id }: { id: number }) => offer('item', id));
      },
      soul: () => {
        bag()?.showMenuLayer(SOUL_TAB);
        bag()?.showTradeSoulLayer(({ id }: { id: number }) => offer('soul', id));
      },
    };
    if (Object.hasOwn(ways, type)) ways[type]!();
  },

  closefastPlantLayer(): void {
    this._fastPlantLayer?.destroy();
    this._fastPlantLayer = null;
  },
} satisfies ThisType<Game_Map>;

type Form = InstanceType<(typeof services)['UserShopSellLayer']>;

const isOwnAt = (place: { mapID: number; eventID: number }) => (offer: StallOffer) =>
  isSameId(offer.uid, GameDataManager.$playerInfo.uid) &&
  offer.mapID === place.mapID &&
  offer.eventID === place.eventID;

/** Lets the player return a seedling. This is possible only in the manor. */
function recycle(map: Game_Map, id: number): void {
  if (id < itemIds.firstSeedling || id > itemIds.lastSeedling) return toast(mapText(70, '请选择作物幼苗'));
  const FastPlantLayer = services.FastPlantLayer;
  if (!FastPlantLayer) return;
  map._fastPlantLayer = new FastPlantLayer(() => map.closefastPlantLayer());
  map._fastPlantLayer.Youmiao('item', id);
}
