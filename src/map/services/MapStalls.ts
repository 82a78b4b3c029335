/** Stalls that players open on the map, and the quick planting of its farms. */
import type { StallOffer } from '../../net/routes/trade';
import { service } from '../../services';
import type { Game_Map } from '../world/Game_Map';

/** Offers that one stall takes. */
const STALL_ROOM = 8;

export const MapStalls = {
  alreadyFull(): boolean {
    return this._currentMapShopData.length >= STALL_ROOM;
  },
  setUserShopData(data: StallOffer[]): void {
    this._currentMapShopData = data;
  },

  showTradeShop(): void {
    const shop = service('UserTradeShopLayerController')?.getInstance();
    shop?.init();
    shop?.showTradeShopLayer(this.mapId(), this.getCurrentEventId(), this._currentMapShopData);
  },

  closefastPlantLayer(): void {
    this._fastPlantLayer?.destroy();
    this._fastPlantLayer = null;
  },
} satisfies ThisType<Game_Map>;
