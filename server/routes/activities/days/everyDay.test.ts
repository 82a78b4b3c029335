import { expect, it, vi } from 'vitest';
import { DAY } from '../../../../src/engine/time/units';
import { LEADER } from '../../../../src/state/ids';
import { offers } from '../../../../world/index';
import { signInRewards } from '../../../../world/offers/days';
import { itemIds } from '../../../../world/tables/items/ids';
import { type Deed, reportDeed } from '../../../player/deeds';
import { items, purse } from '../../../player/goods/goods';
import { heroOf } from '../../../player/heroes/heroes';
import { opened } from '../../../player/openings';
import { profile } from '../../../player/profile';
import type { TestPlayer } from '../../../testing';
import { answer, TACTICS_REALM, testServer } from '../../../testServer';

const NOON = new Date(2030, 4, 10, 12).getTime();
const { newPlayer, prepare } = testServer(NOON);

const does = (player: TestPlayer, deed: Deed, times = 1) => prepare(player, (owner) => reportDeed(owner, deed, times));

it('pays a finished task and its boxes once a day', async () => {
  const player = await newPlayer();
  const day = async () => (await player.ask('activity/getdailyactivitydata')).data;
  const task = async (note: string) => (await day()).dailyData.find((one) => one.note === note)!;
  const claim = (route: 'activity/receivedailyactivity' | 'activity/receivedailyactivitybox', id: number) =>
    answer(player.send(route, { id }));
  const waiting = async () => {
    const { data } = await player.ask('activity/getredpointdata', { types: ['dailyActivity'] });
    return (data.redPointData[0]!.data as { rewards: unknown[] }).rewards.length;
  };
  const fights = await task('取得十场胜利');
  does(player, 'battle', 9);
  expect(await claim('activity/receivedailyactivity', fights.id)).toBe('任务尚未完成');
  does(player, 'battle');
  // Two rewards wait: this one and the one for the log-in.
  expect([(await task(fights.note)).state, await waiting()]).toEqual([1, 2]);
  expect(await claim('activity/receivedailyactivity', fights.id)).toBe(0);
  expect(await claim('activity/receivedailyactivity', fights.id)).toBe('奖励已领取');
  const [box, ...larger] = (await day()).dailyBoxArray;
  // Three tasks are still closed. They are worth 30 of the 110 points, and the last box needs only the others.
  expect(larger.at(-1)!.activeValue).toBe(80);
  // The arena opens and brings a task, but today no box needs more points for that.
  prepare(player, (owner) => {
    opened(owner).since[offers.features.find(({ tasks }) => tasks?.includes('arena'))!.id] = NOON;
  });
  expect([(await task('在演武场挑战三次')).state, (await day()).dailyBoxArray.at(-1)!.activeValue]).toEqual([0, 80]);
  expect([(await day()).dailyValue, await claim('activity/receivedailyactivitybox', box!.id)]).toEqual([
    15,
    '活跃度不足',
  ]);
  expect(await claim('activity/receivedailyactivity', (await task('今日登入军营')).id)).toBe(0);
  expect(await waiting()).toBe(1);
  expect(await claim('activity/receivedailyactivitybox', box!.id)).toBe(0);
  expect(await waiting()).toBe(0);

  vi.setSystemTime(NOON + DAY);
  const { dailyValue, dailyData, dailyBoxArray } = await day();
  expect(dailyValue).toBe(0);
  expect(dailyData[1]!.currentCount).toBe(0);
  expect(dailyBoxArray[0]!.state).toBe(0);
  vi.setSystemTime(NOON);
});

it('signs in once a day, then makes up for missed days with tokens before yuanbao', async () => {
  const player = await newPlayer();
  const month = async () => {
    const { dayIndex, signInIndex, rewardsData } = (await player.ask('activity/getsigndata')).data;
    return [dayIndex, signInIndex, rewardsData.filter(({ signOn }) => signOn).length];
  };
  const sign = (isBuy = false) => answer(player.send('activity/signon', { isBuy }));
  // Days before the player's first visit can't be made up for.
  expect([await month(), await sign(true)]).toEqual([[1, 1, 0], '请先完成今日签到']);
  expect(await sign()).toBe(0);
  expect(await sign()).toBe('今日已签到');
  expect(await sign(true)).toBe('没有需要补签的日子');

  vi.setSystemTime(NOON + 3 * DAY);
  expect([await month(), await sign()]).toEqual([[4, 2, 1], 0]);
  prepare(player, (owner) => {
    items(owner)[itemIds.makeUpToken] = 1;
    purse(owner).yuanbao = 40;
  });
  const paid = await player.ask('activity/signon', { isBuy: true });
  expect(paid.data.consumeItemData).toEqual({ itemID: itemIds.makeUpToken, count: 0 });
  expect((await player.ask('activity/signon', { isBuy: true })).data.yuanbao).toBe(10);
  expect([await month(), await sign(true)]).toEqual([[4, 4, 4], '没有需要补签的日子']);

  vi.setSystemTime(new Date(2030, 5, 1, 12));
  expect([await month(), (await player.ask('activity/getsigndata')).data.rewardsData.length]).toEqual([[1, 1, 0], 30]);
  vi.setSystemTime(NOON);
});

it('gives VIP players the last reward of a week twice', async () => {
  const player = await newPlayer();
  const chests = () => player.ask('activity/signon', { isBuy: false });
  prepare(player, (owner) => {
    profile(owner).vip_lv = 1;
  });
  for (let day = 0; day < 6; day++) {
    vi.setSystemTime(NOON + day * DAY);
    await chests();
  }
  vi.setSystemTime(NOON + 6 * DAY);
  expect((await chests()).data.taskInfo!.items[0]!.count).toBe(2 * signInRewards[6]!.items![0]!.count);
  vi.setSystemTime(NOON);
});

it('gives shards of the leader for signing in on a realm of wars, where no boxes give them', async () => {
  const { data } = await (await newPlayer(TACTICS_REALM)).ask('activity/signon', { isBuy: false });
  expect(data.taskInfo!.souls).toEqual([{ id: LEADER, count: 5 }]);
});

it('rewards the newcomer who enters a code, and later his friend', async () => {
  const [friend, newcomer] = [await newPlayer(), await newPlayer()];
  const codeOf = async (player: TestPlayer) => (await player.ask('cpsacivity/getcpscode')).data.code;
  const code = await codeOf(friend);
  const enter = (written: string) => answer(newcomer.send('cpsacivity/sendcpscode', { code: written }));
  expect(await enter(`${code.slice(0, -1)}!`)).toContain('有误');
  expect(await enter(await codeOf(newcomer))).toBe('不能使用自己的推广码');
  expect([await enter(` ${code.toLowerCase()} `), await enter(code)]).toEqual([0, '你已经领取过新手大礼包']);

  const rows = async (type: number) => (await friend.ask('cpsacivity/getactivitydata', { type })).data.rewards;
  expect((await rows(1))[0]).toMatchObject({ state: 0, receiveCount: 0 });
  prepare(newcomer, (owner) => {
    heroOf(owner, LEADER).lv = 20;
    reportDeed(owner, 'recharge', 30);
  });
  const [[level, next], [recharge]] = [await rows(1), await rows(2)];
  expect(level!.state).toBe(1);
  expect(next!.state).toBe(0);
  expect(recharge!.state).toBe(1);
  expect(recharge!.receiveCount).toBe(30);
  const claim = ({ id, type }: { id: number; type: number }) =>
    answer(friend.send('cpsacivity/getcpsactivityrewards', { id, type }));
  expect(await claim(level!)).toBe(0);
  expect(await claim(level!)).toBe('奖励已领取');
  expect(await claim(next!)).toBe('尚未达到领取条件');
  expect(await claim(recharge!)).toBe(0);
});
