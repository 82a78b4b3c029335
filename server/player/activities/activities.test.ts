import { expect, it, vi } from 'vitest';
import { DAY } from '../../../src/engine/time/units';
import type { ActivityEntry } from '../../../src/net/routes/activities';
import { offers } from '../../../world/index';
import { nextDot, nextEvent, type TestPlayer } from '../../testing';
import { testServer } from '../../testServer';
import { Ledger } from '../goods/Ledger';
import { profile } from '../profile';
import { runsFor } from './calendar';

/** The first day of a fortnight, at noon. */
const MONDAY = new Date(2030, 4, 13, 12).getTime();
const { newPlayer, prepare } = testServer(MONDAY);

const listed = async (player: TestPlayer): Promise<ActivityEntry[]> =>
  (await player.ask('activity/allactivitystate')).data;
const activity = async (player: TestPlayer, type: string) =>
  (await listed(player)).find((entry) => entry.type === type)!.activityID;
const spend = (player: TestPlayer, yuanbao: number) =>
  prepare(player, (owner) => {
    new Ledger(owner).money('yuanbao', yuanbao);
    new Ledger(owner).money('yuanbao', -yuanbao);
  });

it('every activity ends within the fortnight in which it begins, and so do its rewards', () => {
  const isCut = ({ from = 0, days = 0, claimDays = 0 }: (typeof offers.festivals)[number]) =>
    from + days + claimDays > 14;
  expect(offers.festivals.filter(isCut)).toEqual([]);
});

it.each([0, 3, 5, 10])(
  'whoever comes on day %i of a fortnight meets few activities, and each within two weeks and before its end',
  async (first) => {
    const arrival = MONDAY + first * DAY;
    vi.setSystemTime(arrival);
    const player = await newPlayer();
    const met = new Set<string>();
    for (let day = 0; day < 14; day++) {
      vi.setSystemTime(arrival + day * DAY);
      const types = new Set((await listed(player)).map(({ type }) => type));
      if (day === 0) expect(types.size).toBeLessThan(7);
      for (const type of types) met.add(type);
      expect(prepare(player, runsFor).filter(({ begin, end }) => begin >= end)).toEqual([]);
    }
    expect(met).toEqual(new Set(offers.festivals.map(({ type }) => type)));
  },
);

it('a newcomer who joins late is promised only what he can still reach', async () => {
  vi.setSystemTime(MONDAY + 8 * DAY);
  const player = await newPlayer();
  vi.setSystemTime(MONDAY + 10 * DAY);
  const activityID = await activity(player, 'sevenDays');
  const { data } = await player.ask('activity/getsevendaysactivity', { activityID });
  expect(data.activityData.map(({ number }) => number)).toEqual([1, 2]);
});

it('pays what was reached once, also after the end, and its dot goes with the last claim and with its end', async () => {
  vi.setSystemTime(MONDAY);
  const player = await newPlayer();
  prepare(player, (owner) => {
    profile(owner).created -= 9 * DAY;
  });
  const activityID = await activity(player, 'consumeYuanbaoActivity');
  const claim = (id: number) => player.send('activity/getconsumeyuanbaorewards', { activityID, id });
  await player.ask('activity/getredpointdata', { types: [] });
  const socket = player.listen();
  await nextEvent(socket, 'connect');

  const lit = nextDot(socket, activityID);
  spend(player, 100);
  expect(await lit).toEqual({ type: 'consumeYuanbaoActivity', activityID, data: { show: true } });

  vi.setSystemTime(MONDAY + 5 * DAY);
  spend(player, 5000);
  const { data } = await player.ask('activity/getconsumeyuanbaoactivity', { activityID });
  expect([data.total, data.activityData.map(({ state }) => state)]).toEqual([100, [1, 0, 0, 0, 0, 0]]);

  const out = nextDot(socket, activityID);
  expect((await claim(1)).state).toBe(0);
  expect(await out).toEqual({ type: 'consumeYuanbaoActivity', activityID, data: { show: false } });
  expect([(await claim(1)).data, (await claim(2)).data]).toEqual(['奖励已领取', '尚未达到领取条件']);

  vi.setSystemTime(MONDAY + 7 * DAY);
  expect((await claim(1)).data).toBe('活动已结束');
  const over = nextDot(socket, activityID);
  spend(player, 1);
  expect(await over).toEqual({ type: 'consumeYuanbaoActivity', activityID, data: [] });
  socket.close();
});
