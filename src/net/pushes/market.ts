/** The server tells that goods on a stall have found a buyer, or that their time is over. */
import { service } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { takeExpired, tellSales } from '../consignments';
import type { Pushes } from '../routes';

async function tradeShop({ data }: Pushes['tradeShop']): Promise<void> {
  if (!GameDataManager.$playerInfo) return;
  GameDataManager.$playerInfo.yuanbao = data.yuanbao;
  service('MenuTopController').getInstance().refreshUserInfo();
  await tellSales();
  await takeExpired();
}

async function tradeShopRefresh(): Promise<void> {
  if (GameDataManager.$playerInfo) await takeExpired();
}

export const market = { tradeShop, tradeShopRefresh };
