import { beforeEach, expect, it, vi } from 'vitest';
import { DAY } from '../../../../src/engine/time/units';
import type { ActivityType } from '../../../../src/net/routes/activities';
import type { RewardReply } from '../../../../src/net/routes/records';
import { LEADER } from '../../../../src/state/ids';
import { heroId } from '../../../../world/tables/heroes/roster';
import { feast } from '../../../player/activities/calendar';
import { heroes, heroOf } from '../../../player/heroes/heroes';
import type { TestPlayer } from '../../../testing';
import { answer, testServer } from '../../../testServer';

/** A day in the middle of a fortnight. */
const NOON = new Date(2030, 4, 20, 12).getTime();
const { newPlayer, prepare } = testServer(NOON);

let player: TestPlayer;

beforeEach(async () => {
  vi.setSystemTime(NOON);
  player = await newPlayer();
  prepare(player, ({ realm }) => {
    feast(realm).types = ['everyDayRMBRewards', 'danchong', 'favorRMB'];
  });
});

const idOf = async (type: ActivityType, name = '') =>
  (await player.ask('activity/allactivitystate')).data.find(
    (entry) => entry.type === type && (!name || entry.name === name),
  )!.activityID;
const order = (id: string) => player.send('order/applysteamorder', { id });
const buy = async (id: string) => {
  const { state, data } = await order(id);
  if (state) return data;
  const { orderId } = data as { orderId: string };
  return (await player.ask('order/checkSteamorder', { orderId })).data;
};
/** Number of rewards in the dot of an activity. */
const waiting = async (type: ActivityType) => {
  const { redPointData } = (await player.ask('activity/getredpointdata', { types: [type] })).data;
  const { rewards, show } = redPointData[0]!.data as { rewards?: unknown[]; show?: boolean };
  return rewards?.length ?? show;
};

it('rewards days with a recharge, and each single recharge by the highest sum that it reaches', async () => {
  const [days, single] = [await idOf('everyDayRMBRewards'), await idOf('danchong')];
  const dayStates = async () =>
    (await player.ask('activity/geteverydaydata', { activityID: days })).data.activityData.map(({ state }) => state);
  const rows = async () => (await player.ask('activity/getdanchongdata', { activityID: single })).data.activityData;
  const claim = (id: number) => answer(player.send('activity/getdanchongrewards', { activityID: single, id }));
  expect([await dayStates(), await waiting('danchong')]).toEqual([[0, 0, 0, 0, 0, 0], false]);
  for (const pack of ['yuanbao2', 'tehui1', 'yuanbao2']) await buy(pack);
  expect(await dayStates()).toEqual([1, 0, 0, 0, 0, 0]);
  vi.setSystemTime(NOON + DAY);
  for (let time = 0; time < 2; time++) await buy('yuanbao2');
  expect([await dayStates(), await waiting('everyDayRMBRewards')]).toEqual([[1, 1, 0, 0, 0, 0], 2]);

  expect((await rows()).map(({ state }) => state)).toEqual([1, 1, 0, 0, 0, 0]);
  expect(await claim(2)).toBe(0);
  expect(await claim(2)).toBe(0);
  expect(await claim(3)).toBe('尚未达到领取条件');
  expect((await rows())[1]).toMatchObject({ state: 1, useCount: 2, countmax: 3 });
  // Only three recharges of this size are rewarded. The fourth one counts as a smaller one.
  expect(await claim(2)).toBe(0);
  expect(await claim(2)).toBe('奖励已领取');
  expect(await waiting('danchong')).toBe(true);
  expect(await claim(1)).toBe(0);
  expect(await claim(1)).toBe(0);
  expect(await claim(1)).toBe('尚未达到领取条件');
});

it('sells each pack of the day once, and special offers one after the other', async () => {
  const activityID = await idOf('favorRMB');
  const states = async () =>
    (await player.ask('rmbshop/getshopdata', { activityID })).data.activityData.map(({ state }) => state);
  expect(await buy('meiri12')).toMatchObject({ taskInfo: { addyuanbao: 120 } });
  expect([await states(), await buy('meiri12')]).toEqual([[0, 1, 0, 0, 0, 0], '今日已购买']);
  vi.setSystemTime(NOON + DAY);
  expect(await states()).toEqual([0, 0, 0, 0, 0, 0]);

  const [chain, ticket] = [await idOf('tehuilibao', '特惠礼包'), await idOf('tehuilibao', '粮票')];
  const offers = async (id: number) =>
    (await player.ask('activity/gettehuilibao', { activityID: id })).data.acitvityData.map(({ state }) => state);
  expect(await buy('tehui2')).toBe('请先购买前一份礼包');
  await buy('tehui1');
  await buy('tehui2');
  expect(await buy('tehui1')).toBe('已经购买');
  expect(await offers(chain)).toEqual([1, 1, 0, 0]);
  expect(await offers(ticket)).toEqual([0]);
  await buy('liangpiao');
  expect(await offers(ticket)).toEqual([1]);
  vi.setSystemTime(NOON + 31 * DAY);
  expect(await offers(ticket)).toEqual([0]);
});

it('the growth fund pays once at each level, when it has been bought', async () => {
  const claim = (id: number) => answer(player.send('activity/getgrowgiftrewards', { id }));
  const reach = (level: number) =>
    prepare(player, (owner) => {
      heroOf(owner, LEADER).lv = level;
    });
  reach(10);
  expect([await claim(1), await waiting('growGift')]).toEqual(['请先购买成长礼包', 0]);
  await buy('chengzhang');
  expect(await waiting('growGift')).toBe(2);
  expect(await claim(1)).toBe(0);
  expect(await claim(1)).toBe('奖励已领取');
  expect(await claim(3)).toBe('尚未达到领取条件');
  const { isBuy, rewardRecords } = (await player.ask('activity/getgrowgiftactivity')).data;
  expect([isBuy, rewardRecords, await waiting('growGift')]).toEqual([true, { 1: true }, 1]);
  expect(await buy('chengzhang')).toBe('已经购买');
});

it('a month card brings its hero once, a gift a day, and is sold again before it ends', async () => {
  const activityID = await idOf('yuekaActivity');
  const card = async () => {
    const reply = await player.ask('yueka/getyuekaactivity', { activityID, type: 1 });
    const { currentDay, data, isBuy } = reply;
    const daysLeft = isBuy ? data.length - 1 - currentDay : 0;
    return [isBuy, currentDay, daysLeft, data[currentDay]!.state];
  };
  const claim = () => answer(player.send('yueka/getyuekarewards', { activityID, type: 1 }));
  expect([await card(), await claim()]).toEqual([[false, 0, 0, 0], '月卡尚未激活']);
  await buy('yueka1');
  const hero = heroId('貂蝉');
  expect(prepare(player, (owner) => !!heroes(owner)[hero])).toBe(true);
  expect([await card(), await waiting('yuekaActivity')]).toEqual([[true, 1, 30, 1], 1]);
  expect(await claim()).toBe(0);
  expect(await claim()).toBe('今日已领取');
  expect(await card()).toEqual([true, 1, 30, 2]);
  vi.setSystemTime(NOON + 27 * DAY);
  expect(await card()).toEqual([true, 28, 3, 1]);
  expect(await claim()).toBe(0);
  expect(await card()).toEqual([true, 28, 3, 0]);
  const again = (await buy('yueka1')) as RewardReply;
  expect(again.taskInfo?.souls ?? []).toEqual([]);
  expect(await card()).toEqual([true, 28, 33, 2]);
  vi.setSystemTime(NOON + 60 * DAY);
  // The page no longer promises the hero.
  expect(await card()).toEqual([false, 0, 0, 2]);
});
