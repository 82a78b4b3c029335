import { expect, it, vi } from 'vitest';
import { DAY } from '../../../src/engine/time/units';
import { offers } from '../../../world/index';
import type { TestPlayer } from '../../testing';
import { testServer } from '../../testServer';
import { cardDay } from './cards';

const { newPlayer, prepare, restart } = testServer();

const order = async (player: TestPlayer, id: string) =>
  (await player.ask('order/applysteamorder', { id })).data.orderId;
const check = async (player: TestPlayer, orderId: string) =>
  (await player.ask('order/checkSteamorder', { orderId })).data;
const buy = async (player: TestPlayer, id: string) => check(player, await order(player, id));

it('credits an order once, also when the server was started anew in between, and to nobody else', async () => {
  const [player, other] = [await newPlayer(), await newPlayer()];
  const { yuanbao } = (await player.ask('game/playinfo')).data.playinfo;
  const orderId = await order(player, 'yuanbao1');
  const { data } = await player.ask('steam/InitTxn', {
    orderid: orderId,
    steamid: '',
    itemcount: 1,
    qty: 1,
    amount: 1,
    description: '',
  });
  expect(JSON.parse(data)).toEqual({ response: { result: 'OK' } });

  const [back, stranger] = (await restart(player, other)) as [TestPlayer, TestPlayer];
  expect(await stranger.send('order/checkSteamorder', { orderId })).toEqual({ state: 1, data: '没有这笔订单' });
  const credited = { yuanbao: yuanbao + 120, vip_EXP: 6, vip_lv: 2 };
  expect(await check(back, orderId)).toMatchObject(credited);
  expect(await check(back, orderId)).toMatchObject(credited);
  expect((await back.ask('game/shoplist')).data.map(({ isFirstBuy }) => isFirstBuy)).toEqual([
    false,
    ...Array(5).fill(true),
  ]);
  expect(await buy(back, 'yuanbao1')).toMatchObject({ yuanbao: yuanbao + 180, vip_EXP: 12, vip_lv: 3 });
});

it('goes on with an order that is still open, so that nobody pays twice for what he can have once', async () => {
  const player = await newPlayer();
  const [first, again] = [await order(player, 'chengzhang'), await order(player, 'chengzhang')];
  const { vip_EXP } = await check(player, first);
  expect(await check(player, again)).toMatchObject({ vip_EXP });
  expect(await player.send('order/applysteamorder', { id: 'chengzhang' })).toEqual({ state: 1, data: '已经购买' });
});

it('rewards the first recharge, then the sums', async () => {
  const player = await newPlayer();
  const first = async () => (await player.ask('activity/getfirstpayrmbactivity')).data.rewards[0]!.state;
  expect(await first()).toBe(0);
  expect((await player.send('activity/getfirstpayrmbrewards', { id: 1 })).state).toBe(1);
  await buy(player, 'yuanbao4');
  expect(await first()).toBe(1);
  const { data } = await player.ask('activity/getfirstpayrmbrewards', { id: 1 });
  expect(data.taskInfo!.souls).toEqual(offers.firstRecharge.souls);
  expect(await first()).toBe(2);
  expect((await player.send('activity/getfirstpayrmbrewards', { id: 1 })).state).toBe(1);

  const { activityID } = (await player.ask('activity/getpayrmbactivityid')).data;
  const sums = async () => (await player.ask('activity/getpayrmbactivity', { activityID })).data;
  const claim = (id: number) => player.send('activity/getpayrmbrewards', { activityID, id });
  expect(await sums()).toMatchObject({ total: 198, rewards: [{ state: 1 }, { state: 0 }, {}, {}, {}] });
  expect((await claim(1)).state).toBe(0);
  expect((await claim(1)).state).toBe(1);
  expect((await claim(2)).state).toBe(1);
  expect((await sums()).rewards[0]!.state).toBe(2);
  // On the last day of the fortnight recharges don't count any more, and no page asks for them.
  vi.setSystemTime(Date.now() + 6 * DAY);
  expect((await sums()).rewards.map(({ state }) => state)).toEqual([2]);
  const types = (await player.ask('activity/allactivitystate')).data.map(({ type }) => type);
  expect(types.filter((type) => type === 'payRMB' || type === 'everyDayRMBRewards')).toEqual([]);
});

it('counts the days of cards, and gives the food of a ticket once on each', async () => {
  const start = Date.now();
  const player = await newPlayer();
  const cards = async () => (await player.ask('yueka/getplayeryuekadetail')).data.playerData;
  const food = async () => (await player.ask('activity/getmonthcardrewards')).data.addFood;
  expect([await cards(), await food()]).toEqual([[], 0]);
  await buy(player, 'yueka1');
  await buy(player, 'liangpiao');
  expect(await cards()).toEqual([{ productID: 'yueka1', day: 30 }]);
  expect(await food()).toBe(5000);
  expect(await food()).toBe(0);
  vi.setSystemTime(start + 29 * DAY);
  expect([await cards(), await food()]).toEqual([[{ productID: 'yueka1', day: 1 }], 5000]);
  await buy(player, 'yueka1');
  expect(await cards()).toEqual([{ productID: 'yueka1', day: 31 }]);
  vi.setSystemTime(start + 30 * DAY);
  expect([await food(), (await player.ask('activity/getmonthcarddetail')).data.monthCard]).toEqual([0, undefined]);
  expect(prepare(player, (owner) => cardDay(owner, 'yueka1'))).toBe(31);
});

it('still credits an order that was paid weeks ago, also when another one was opened since', async () => {
  const player = await newPlayer();
  const first = await order(player, 'yuanbao1');
  vi.setSystemTime(Date.now() + 20 * DAY);
  await buy(player, 'yuanbao1');
  expect(await check(player, first)).toMatchObject({ vip_EXP: 12 });
});
