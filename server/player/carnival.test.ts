import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DAY } from '../../src/engine/time/units';
import type { Player } from '../Realm';
import { carnivalState, takeReward, vote } from './carnival';
import { reportDeed } from './deeds';
import { loosePlayer } from './testing';

let player: Player;
const state = () => carnivalState(player);

/** Sets the clock to so many days after the carnival began. */
function onDay(day: number): void {
  vi.setSystemTime(state().carnivalData.beginTime + day * DAY + DAY / 2);
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2030, 4, 6, 12) });
  player = loosePlayer('map');
  onDay(10);
  reportDeed(player, 'recharge', 100);
});
afterEach(() => void vi.useRealTimers());

it('the own reward is there at once, that of the realm when the votes are in, and each only once', () => {
  expect(state()).toMatchObject({ carnivalData: { carnivalNum: 100 } });
  expect(takeReward(player, 0, false)).toBeTruthy();
  expect(() => takeReward(player, 0, false)).toThrow('已领取');
  expect(() => takeReward(player, 2, false)).toThrow('未达到');
  expect(() => takeReward(player, 0, true)).toThrow('未到');
  vote(player, 0, 2, 1000);
  const inTime = Date.now();
  onDay(15);
  reportDeed(player, 'recharge', 1000);
  expect(state().carnivalData.carnivalNum).toBe(100);
  reportDeed(player, 'recharge', 20, inTime);
  expect(state().carnivalData.carnivalNum).toBe(120);
  expect(() => vote(player, 0, 0, 1)).toThrow('结束');
  expect(takeReward(player, 0, true)).toMatchObject({ group: 3 });
  expect(() => takeReward(player, 0, true)).toThrow('已领取');
  onDay(18);
  expect(state().carnivalData).toMatchObject({ carnivalNum: 0, stageList: [], stageListAll: [] });
});
