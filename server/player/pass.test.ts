import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DAY } from '../../src/engine/time/units';
import type { RewardReply } from '../../src/net/routes/records';
import { SEASON_DAYS } from '../../world/offers/pass';
import type { Player } from '../Realm';
import { answers as rankings } from '../routes/fights/rankings';
import { answers } from '../routes/pass';
import { reportDeed } from './deeds';
import { items, purse } from './goods/goods';
import { openAll } from './openings';
import { addExperience, claim, currentPass, passState } from './pass';
import { productOf } from './pay/products';
import { loosePlayer } from './testing';

let player: Player;
const apiVersion = 440;
const bag = () => Object.values(items(player)).reduce((sum, count) => sum + count, 0);

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2030, 4, 6, 12) });
  player = loosePlayer('map');
});
afterEach(() => void vi.useRealTimers());

it('deeds of the day bring experience, only as often as they count', () => {
  for (let fight = 0; fight < 30; fight++) reportDeed(player, 'battle');
  const { warlordTask, warlordlevelNow, warlordExpNow } = passState(player);
  const task = warlordTask.find(({ message }) => message.includes('征战'))!;
  expect([task.receiveTimes, task.receiveExp]).toEqual([10, 200]);
  expect([warlordlevelNow, warlordExpNow]).toEqual([1, 104]);
  vi.setSystemTime(Date.now() + DAY);
  expect(passState(player).warlordTask.every(({ receiveTimes }) => receiveTimes === 0)).toBe(true);
});

it('what comes in a row is told as one gain', () => {
  vi.useFakeTimers({ now: Date.now() });
  const push = vi.spyOn(player.realm, 'push');
  openAll(player);
  for (let fight = 0; fight < 3; fight++) reportDeed(player, 'battle');
  vi.runAllTimers();
  expect(push.mock.calls.filter(([event]) => event === 'warlordPop')).toEqual([
    ['warlordPop', { data: { addExp: 60 } }, 1],
  ]);
});

it('time in the game counts once in five minutes', () => {
  const report = () => answers['warlord/addIntervalTimes']!(player, { apiVersion });
  for (let call = 0; call < 3; call++) report();
  vi.setSystemTime(Date.now() + 300_000);
  report();
  expect(passState(player).warlordTask.find(({ message }) => message.includes('在线'))!.receiveTimes).toBe(2);
});

it('a day in the game counts without a new log-in, after a day whose tasks are complete', () => {
  const report = () => answers['warlord/addIntervalTimes']!(player, { apiVersion }) as { data: { addOver: boolean } };
  for (let call = 0; call < 20; call++) {
    expect(report().data.addOver).toBe(false);
    vi.setSystemTime(Date.now() + 300_000);
  }
  vi.setSystemTime(Date.now() + DAY);
  const push = vi.spyOn(player.realm, 'push');
  report();
  // The client then asks for the arena's reward of the day.
  expect(push).toHaveBeenCalledWith('pvpRankRewards', {}, player.uid);
  const done = passState(player).warlordTask.filter(({ receiveTimes }) => receiveTimes === 1);
  expect(done.map(({ message }) => message)).toEqual(['每日登录', '在线游历(每五分钟)']);
});

it('each reward is given once; the paid row opens for all levels that were reached before', () => {
  addExperience(player, 300);
  const before = bag();
  claim(player);
  const free = bag();
  expect(free).toBeGreaterThan(before);
  claim(player);
  expect(bag()).toBe(free);
  expect(passState(player)).toMatchObject({ warlordState: 0, levelAdvNow: passState(player).warlordlevelNow });
  const tier = productOf('com.quorvel.prlq.zhanling2')!;
  tier.credit!(player);
  expect(() => tier.check!(player)).toThrow();
  expect(passState(player)).toMatchObject({ warlordState: 1, levelAdvNow: 0 });
  claim(player);
  expect(bag()).toBeGreaterThan(free);
});

it('experience is sold up to the last level, and no yuanbao is taken for more', () => {
  const buy = (expNum: number) => answers['warlord/buyWarlordExp']!(player, { apiVersion, expNum });
  purse(player).yuanbao = 100_000;
  expect(() => buy(100)).toThrow('升级');
  currentPass(player).isPaid = true;
  buy(10_000_000);
  expect(passState(player)).toMatchObject({ warlordlevelNow: 50, warlordExpNow: 880, warlordExpMax: 880 });
  expect(purse(player).yuanbao).toBeGreaterThan(90_000);
  expect(() => buy(100)).toThrow('已满');
});

it('what a season leaves behind waits until the client is told of it', () => {
  currentPass(player).isPaid = true;
  addExperience(player, 1000);
  const [before, { gold, yuanbao }] = [bag(), purse(player)];
  vi.setSystemTime(Date.now() + SEASON_DAYS * DAY);
  expect(passState(player)).toMatchObject({ warlordlevelNow: 0, warlordExpNow: 0 });
  expect([bag(), purse(player).gold, purse(player).yuanbao]).toEqual([before, gold, yuanbao]);
  const { data } = rankings['activity/getpvprewards']!(player, { apiVersion }) as { data?: RewardReply };
  expect(data).toMatchObject({ gold: purse(player).gold, yuanbao: purse(player).yuanbao });
  expect(purse(player).gold).toBeGreaterThan(gold);
  expect(bag() - before).toBe(data!.taskInfo!.items!.reduce((sum, { count }) => sum + count, 0));
  expect(rankings['activity/getpvprewards']!(player, { apiVersion })).toEqual({ data: undefined });
});
