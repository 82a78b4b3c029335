/** Packs of ingots. The first purchase of each pack brings more. */
import type { RechargeGoods } from '../../../src/net/routes/players';
import { offers } from '../../../world/index';
import { type Player, perPlayer } from '../../Realm';
import { registerProduct } from './products';

const bought = perPlayer('packs', () => ({}) as Record<string, number>);

export const packsFor = (player: Player): RechargeGoods[] =>
  offers.packs.map((pack) => ({ ...pack, isFirstBuy: !bought(player)[pack.productID] }));

for (const { gold, extra, ...item } of offers.packs)
  registerProduct({
    ...item,
    reward: (player) => ({ addyuanbao: bought(player)[item.productID] ? gold : gold + extra }),
    credit: (player) => {
      bought(player)[item.productID] = (bought(player)[item.productID] ?? 0) + 1;
    },
  });
