import { beforeEach, expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import type { ActivityType } from '../../../src/net/routes/activities';
import { offers } from '../../../world/index';
import { itemIds } from '../../../world/tables/items/ids';
import { feast } from '../../player/activities/calendar';
import { items, purse } from '../../player/goods/goods';
import { profile } from '../../player/profile';
import type { Player } from '../../Realm';
import type { TestPlayer } from '../../testing';
import { answer, testServer } from '../../testServer';

const { newPlayer, prepare } = testServer();

let player: TestPlayer;

beforeEach(async () => {
  player = await newPlayer();
  keeps(({ realm }) => {
    feast(realm).types = ['luckyTurnTableYuanbao', 'luckyTurnTableGold', 'luckyTurnTableItem', 'zhekouShop'];
  });
});

const keeps = <T>(look: (owner: Player) => T) => prepare(player, look);
const idOf = async (type: ActivityType) =>
  (await player.ask('activity/allactivitystate')).data.find((entry) => entry.type === type)!.activityID;
/** Makes the wheel stop at a cell. */
const aimAt = (type: keyof typeof offers.wheels, cell: number) => {
  const weights = offers.wheels[type].prizes.map(({ weight }) => weight);
  const sum = (list: readonly number[]) => list.reduce((all, one) => all + one, 0);
  setRandom(() => (sum(weights.slice(0, cell)) + 0.5) / sum(weights));
};

it.each([
  ['luckyTurnTableYuanbao', 10, { tickets: 10 }, { tickets: -10 }],
  ['luckyTurnTableYuanbao', 10, { tickets: 9, yuanbao: 900 }, { yuanbao: -900 }],
  ['luckyTurnTableYuanbao', 1, { yuanbao: 100 }, { yuanbao: -100 }],
  ['luckyTurnTableYuanbao', 1, { yuanbao: 99 }, '元宝不足，还差1'],
  ['luckyTurnTableGold', 10, { gold: 100_000 }, { gold: -100_000 }],
  ['luckyTurnTableItem', 10, { tickets: 9, yuanbao: 9000 }, '天机签不足，还差1，可得自每日任务、限时活动'],
  ['luckyTurnTableItem', 1, { tickets: 1 }, { tickets: -1 }],
  ['luckyTurnTableGold', 5, { gold: 100_000 }, '只能转一次或十次'],
] as const)('%s, %i draws with %o', async (type, count, own, change) => {
  const state = () =>
    keeps((owner) => {
      const { gold, yuanbao } = purse(owner);
      return { gold, yuanbao, tickets: items(owner)[itemIds.wheelTicket] ?? 0 };
    });
  const before = { gold: 0, yuanbao: 0, tickets: 0, ...own };
  keeps((owner) => {
    Object.assign(purse(owner), { gold: before.gold, yuanbao: before.yuanbao });
    items(owner)[itemIds.wheelTicket] = before.tickets;
  });
  // This cell brings fruit and stones, which are not among the things that are compared.
  aimAt(type, 1);
  const activityID = await idOf(type);
  const reply = player.send('activity/getluckyturntablerewards', { activityID, count });
  if (typeof change === 'string') {
    expect([await answer(reply), state()]).toEqual([change, before]);
    return;
  }
  const { data } = (await reply) as { data: { productIDs: number[]; playerItems: object[] } };
  expect(data.productIDs).toEqual(Array(count).fill(2));
  const after = { ...before };
  for (const [name, by] of Object.entries(change)) after[name as keyof typeof after] += by;
  expect([state(), data]).toMatchObject([after, { gold: after.gold, yuanbao: after.yuanbao }]);
  expect(data.playerItems).toEqual(
    'tickets' in change ? [{ type: 'item', itemID: itemIds.wheelTicket, count: after.tickets }] : [],
  );
  expect(await player.ask('activity/getluckyturntableactivitydata', { activityID })).toMatchObject({ count });
});

it('pays what the chests hold at once, and tells it as their number', async () => {
  keeps((owner) => {
    purse(owner).yuanbao = 900;
  });
  aimAt('luckyTurnTableYuanbao', 11);
  const activityID = await idOf('luckyTurnTableYuanbao');
  const { data } = await player.ask('activity/getluckyturntablerewards', { activityID, count: 10 });
  expect(data.yuanBaoReward).toBe(50_000);
  expect(data.taskInfo!.items).toEqual([{ id: itemIds.wheelChest, count: 50_000 }]);
  expect(keeps((owner) => [purse(owner).yuanbao, items(owner)[itemIds.wheelChest]])).toEqual([50_000, undefined]);
});

it('refuses more draws than the wheel allows, takes nothing for them, and no longer invites to them', async () => {
  keeps((owner) => {
    items(owner)[itemIds.wheelTicket] = 101;
  });
  const type = 'luckyTurnTableYuanbao';
  aimAt(type, 1);
  const activityID = await idOf(type);
  const draw = (count: number) => player.send('activity/getluckyturntablerewards', { activityID, count });
  const dot = async () => (await player.ask('activity/getredpointdata', { types: [type] })).data.redPointData[0]!.data;
  const before = await dot();
  for (let time = 0; time < 10; time++) await draw(10);
  expect([await answer(draw(1)), keeps((owner) => items(owner)[itemIds.wheelTicket])]).toEqual(['剩余次数不足', 1]);
  expect([before, await dot()]).toEqual([{ show: true }, { show: false }]);
});

it('sells goods up to their number', async () => {
  keeps((owner) => {
    purse(owner).yuanbao = 200;
  });
  const activityID = await idOf('zhekouShop');
  const buy = (id: number) => player.send('shopactivity/buyitem', { activityID, id });
  const { data } = await player.ask('shopactivity/getshopdata', { activityID });
  const spear = data.shopData.find(({ type }) => type === 'weapon')!;
  const costly = data.shopData.find(({ price }) => price > 200)!;
  expect([spear, spear.price]).toMatchObject([{ discount: '5折', buyCount: 0, maxCount: 1 }, 100]);
  expect(await answer(buy(spear.id))).toBe(0);
  expect(await answer(buy(spear.id))).toBe('已售罄');
  expect(await answer(buy(costly.id))).toBe('元宝不足，还差320');
  expect(keeps((owner) => purse(owner).yuanbao)).toBe(100);
});

it('sells the pack of each VIP level once, to those who have reached it', async () => {
  keeps((owner) => {
    profile(owner).vip_lv = 2;
    purse(owner).yuanbao = 50;
  });
  const buy = (id: number) => answer(player.send('activity/buyviprewards', { id }));
  expect(await buy(4)).toBe('VIP等级不足');
  expect(await buy(3)).toBe(0);
  expect(await buy(3)).toBe('已经购买');
  expect(await buy(2)).toBe(0);
  expect(await buy(1)).toBe('元宝不足，还差10');
  const { vipRewardsData } = (await player.ask('activity/getviprewardsdata')).data;
  expect(vipRewardsData.slice(0, 5).map(({ isBuy }) => isBuy)).toEqual([1, 2, 2, 0, 0]);
});
