/** Events about goods in the market: sold, or returned after their time. */
import { GameDataManager } from '../../state/GameDataManager';
import { takeExpired, tellSales } from '../consignments';
import { formatReceive } from '../formatReceive';
import type { Pushes } from '../routes';

async function tradeShop(sale: Pushes['tradeShop']): Promise<void> {
  if (!GameDataManager.$playerInfo) return;
  formatReceive(sale);
  await tellSales();
  await takeExpired();
}

async function tradeShopRefresh(): Promise<void> {
  if (GameDataManager.$playerInfo) await takeExpired();
}

export const market = { tradeShop, tradeShopRefresh };
