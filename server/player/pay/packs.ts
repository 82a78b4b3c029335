/** Packs of premium currency; the first purchase of each brings more. */
import type { RechargeGoods } from '../../../src/net/routes/players';
import { offers } from '../../../world/index';
import { owned, type Player } from '../../Realm';
import { Ledger } from '../goods/Ledger';
import { registerProduct } from './products';

const bought = owned('packs', () => ({}) as Record<string, number>);

export const packsFor = (player: Player): RechargeGoods[] =>
  offers.packs.map((pack) => ({ ...pack, isFirstBuy: !bought(player)[pack.productID] }));

for (const { gold, extra, ...item } of offers.packs)
  registerProduct({
    ...item,
    credit: (player) => {
      const times = bought(player)[item.productID] ?? 0;
      bought(player)[item.productID] = times + 1;
      new Ledger(player).pay('yuanbao', times ? gold : gold + extra);
    },
  });
