/** Tests of rankings, days of log-in, the holiday stall and gift codes. */
import { beforeEach, expect, it, vi } from 'vitest';
import { DAY } from '../../../src/engine/time/units';
import type { ActivityType } from '../../../src/net/routes/activities';
import { offers } from '../../../world/index';
import { itemIds } from '../../../world/tables/items/ids';
import { feast } from '../../player/activities/calendar';
import { reportDeed } from '../../player/deeds';
import { items, purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import type { Player } from '../../Realm';
import { nextDot, nextEvent, type TestPlayer } from '../../testing';
import { testServer } from '../../testServer';

/** A day in the middle of a fortnight. */
const NOON = new Date(2030, 4, 20, 12).getTime();
const { newPlayer, prepare } = testServer(NOON);

let player: TestPlayer;

beforeEach(async () => {
  vi.setSystemTime(NOON);
  player = await newPlayer();
  keeps(({ realm }) => {
    feast(realm).types = ['consumeFoodRank', 'sevenDays', 'huiguiDayActivity', 'holidayExchange'];
  });
});

const keeps = (change: (owner: Player) => void, who = player) => prepare(who, change);
const counted = (...ids: number[]): number[] => {
  let counts: number[] = [];
  keeps((owner) => {
    counts = ids.map((id) => items(owner)[id] ?? 0);
  });
  return counts;
};
const eats = (who: TestPlayer, food: number) =>
  keeps((owner) => {
    purse(owner).food += food;
    new Ledger(owner).money('food', -food);
  }, who);
const idOf = async (type: ActivityType) =>
  (await player.ask('activity/allactivitystate')).data.find((entry) => entry.type === type)!.activityID;
/** 0 for a success, otherwise the text that the player reads. */
const answer = async (reply: ReturnType<TestPlayer['send']>) => {
  const { state, data } = await reply;
  return state && data;
};

it('ranks players among the others, and pays each once for his last rank, however late he comes', async () => {
  const [{ best, rewards, extras }, activityID] = [offers.rankings.consumeFoodRank, await idOf('consumeFoodRank')];
  const ranking = async () => (await player.ask('activity/getrankconsumefoodactivity', { activityID })).data;
  expect(await ranking()).toMatchObject({ mineData: { num: 0, rankNum: 0 } });
  expect((await ranking()).rankData.length).toBeGreaterThan(10);

  const winner = await newPlayer();
  eats(winner, best * 3);
  eats(player, best);
  eats(player, best);
  const { rankData, mineData } = await ranking();
  expect([rankData[0]!.total, mineData]).toEqual([best * 3, { num: best * 2, rankNum: 2 }]);
  expect((await player.send('activity/getpvprewards')).data).toBeUndefined();

  vi.setSystemTime(NOON + 20 * DAY);
  await player.logIn();
  const { data } = await player.ask('activity/getpvprewards');
  const second = rewards[1]!;
  expect(data!.taskInfo).toMatchObject({ food: second.addFood, souls: extras[1]!.souls });
  expect(data!.taskInfo!.items).toEqual(expect.arrayContaining([...second.items!]));
  expect((await player.send('activity/getpvprewards')).data).toBeUndefined();
});

it('keeps what a ranking has brought for whoever stays away until it is forgotten', async () => {
  const { best, rewards } = offers.rankings.consumeFoodRank;
  eats(player, best * 9);
  const later = await newPlayer();
  vi.setSystemTime(NOON + 84 * DAY);
  eats(later, best);
  await player.logIn();
  const { data } = await player.ask('activity/getpvprewards');
  expect(data!.taskInfo).toMatchObject({ food: rewards[0]!.addFood });
  expect((await player.send('activity/getpvprewards')).data).toBeUndefined();
});

it('counts each day on which a player is there, and each feat for itself', async () => {
  const [lights, feats] = [await idOf('sevenDays'), await idOf('huiguiDayActivity')];
  const days = async () => (await player.ask('activity/getsevendaysactivity', { activityID: lights })).data;
  expect([(await days()).total, (await days()).total]).toEqual([1, 1]);
  vi.setSystemTime(NOON + DAY);
  const { total, activityData } = await days();
  expect([total, activityData.slice(0, 3).map(({ state }) => state)]).toEqual([2, [1, 1, 0]]);

  keeps((owner) => {
    reportDeed(owner, 'arena', 4);
    reportDeed(owner, 'train', 3);
  });
  const rows = (await player.ask('registeractivity/getregisteractivitydata', { activityID: feats })).data.activityData;
  const reached = rows.filter(({ state }) => state === 1).map(({ id }) => id);
  expect(reached).toEqual([offers.livelyFeats.find(({ deed }) => deed === 'train')!.id]);
  const claim = (id: number) =>
    answer(player.send('registeractivity/getregisteractivityrewards', { activityID: feats, id }));
  expect(await claim(reached[0]!)).toBe(0);
  expect(await claim(reached[0]!)).toBe('奖励已领取');
  expect(await claim(1)).toBe('尚未达到领取条件');
});

it('gives things for things up to the limit, and takes nothing when something lacks', async () => {
  const activityID = await idOf('holidayExchange');
  const swap = offers.swaps.find(({ price }) => price.length > 1)!;
  const exchange = () => answer(player.send('activity/exchangerewards', { activityID, id: swap.id }));
  const held = () => counted(...swap.price.map(({ id }) => id));
  const [first, ...others] = swap.price;
  keeps((owner) => {
    items(owner)[first!.id] = first!.count;
  });
  const before = held();
  expect([await exchange(), held()]).toEqual([expect.stringContaining('不足'), before]);
  keeps((owner) => {
    for (const { id, count } of [first!, ...others]) items(owner)[id] = count * (swap.maxcount + 1);
    items(owner)[itemIds.iron] = 20;
  });
  await player.ask('activity/getredpointdata', { types: [] });
  await player.ask('activity/getsugarexchangedata', { activityID });
  const socket = player.listen();
  await nextEvent(socket, 'connect');
  const told = nextDot(socket, activityID);
  const answers = [];
  for (let time = 0; time <= swap.maxcount; time++) answers.push(await exchange());
  expect(answers).toEqual([...Array(swap.maxcount).fill(0), '兑换次数已用完']);
  expect(held()).toEqual(swap.price.map(({ count }) => count));
  // Another swap, for iron, is still possible. The player has seen it, so there is no dot.
  expect(await told).toEqual({ type: 'holidayExchange', activityID, data: { show: false } });
  socket.close();
});

it('a gift code works once, however it is written', async () => {
  const redeem = (giftCode: string) => answer(player.send('giftcode/duihuangiftcode', { giftCode }));
  const [had] = counted(itemIds.expFruit);
  expect(await redeem('  ')).toBe('兑换码无效');
  expect(await redeem('constructor')).toBe('兑换码无效');
  expect(await redeem(' lumerak ')).toBe(0);
  expect(counted(itemIds.expFruit)).toEqual([had! + 5]);
  expect(await redeem('LUMERAK')).toBe('此兑换码已使用');
});
