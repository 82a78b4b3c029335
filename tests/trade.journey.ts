import { expect, it } from 'vitest';
import { placeIds } from '../world/tables/places';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { chooses, comesBack, hears, speaksTo } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();

const purse = (player: Player) =>
  player.page.evaluate(() => {
    const { gold, yuanbao } = window.GameDataManager.$playerInfo;
    return { gold, yuanbao };
  });

/** Goes to the keeper of the stall on the square, and asks him for something. */
async function asksTheKeeper(player: Player, wish: string): Promise<void> {
  await player.page.evaluate((map) => {
    window.services.ObjectManager.$gamePlayer.reserveTransfer(map, 22, 24, 8, 0);
  }, placeIds.zhuoxian);
  await player.until(() => player.page.evaluate(() => window.services.ObjectManager.$gamePlayer.y === 24));
  await speaksTo(player, '寄卖掌柜');
  await hears(player, '总有人要');
  await chooses(player, wish);
}

it('one player sells, another buys, and both purses are right after a return', async () => {
  const [seller, buyer] = await Promise.all([comesWith(server), comesWith(server)]);
  const [had, owned] = [await purse(seller), await purse(buyer)];
  await asksTheKeeper(seller, '寄卖铜钱');
  await seller.types('3000', { name: 'TextInput_number' });
  // The form proposes the lowest price of all offers. It would replace a price that is written too early.
  await seller.sees('手续费 3');
  await seller.types('20', { name: 'TextInput_price' });
  await seller.sees('手续费 4');
  await seller.keeps('trade-offer');
  await seller.clicks('开始寄售');
  await seller.seesNo('开始寄售');

  await asksTheKeeper(buyer, '看看寄卖');
  await buyer.sees({ kind: 'UserTradeShopLayer' });
  await buyer.keeps('trade-stall');
  // The button of an offer shows its price.
  await buyer.clicks('20');
  await buyer.clicks('购 买');
  await buyer.sees('空空如也');

  await Promise.all([seller, buyer].map(comesBack));
  expect(await purse(seller)).toEqual({ gold: had.gold - 3000, yuanbao: had.yuanbao + 16 });
  expect(await purse(buyer)).toEqual({ gold: owned.gold + 3000, yuanbao: owned.yuanbao - 20 });
});
