import { expect, it } from 'vitest';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { comesBack } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();

const account = (player: Player) =>
  player.page.evaluate(() => {
    const { yuanbao, vip_lv } = window.GameDataManager.$playerInfo;
    return { yuanbao, vip_lv };
  });

/** Opens the shop with the plus beside the ingots. */
async function goesShopping(player: Player): Promise<void> {
  await player.clicks({ name: 'Button_1' });
  await player.sees({ kind: 'UI_RechargeUI' });
}

it('a purchase whose page was closed on the way is credited once', async () => {
  const player = await comesWith(server);
  const { yuanbao } = await account(player);
  await goesShopping(player);
  await player.keeps('pay-shop');
  // The server makes the order, but its answer never reaches the page.
  const ordered = player.page.waitForRequest(/steam\/InitTxn/);
  await player.page.route(/steam\/InitTxn/, () => {});
  await player.clicks('6元');
  await player.sees('本地服务器不收取任何费用');
  await player.keeps('pay-order');
  await player.clicks('购 买');
  await ordered;

  await comesBack(player);
  const credited = { yuanbao: yuanbao + 120, vip_lv: 2 };
  expect(await account(player)).toEqual(credited);
  await player.sees(String(credited.yuanbao));
  await comesBack(player);
  expect(await account(player)).toEqual(credited);
  await goesShopping(player);
  await player.sees('6/8');
  const marked = () => window.services.RechargeController['_shopListData'].map(({ isFirstBuy }) => isFirstBuy);
  expect(await player.page.evaluate(marked)).toEqual([false, true, true, true, true, true]);
  await player.keeps('pay-credited');
});
