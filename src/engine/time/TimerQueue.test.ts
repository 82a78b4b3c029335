import { expect, it, vi } from 'vitest';
import { replaceHost } from '../host/host';
import { TimerQueue } from './TimerQueue';

/** Lets `frames` of `ms` pass. */
function pass(timers: TimerQueue, ms: number, frames = 1): void {
  for (let frame = 0; frame < frames; frame++) timers.advance(ms);
}

it('replaces a timer with the same key, but runs handles independently', () => {
  const timers = new TimerQueue();
  const [keyed, free] = [vi.fn(), vi.fn()];
  const owner = {};
  timers.once(100, owner, keyed, 'first');
  timers.after(100, free);
  pass(timers, 60);
  timers.once(100, owner, keyed, 'second');
  timers.after(100, free);
  pass(timers, 60);
  expect([keyed.mock.calls.length, free.mock.calls.length]).toEqual([0, 1]);
  pass(timers, 60);
  expect([keyed.mock.calls, free.mock.calls.length]).toEqual([[['second']], 2]);
});

it('calls back after a whole period, at most once per frame, and drops missed periods', () => {
  const timers = new TimerQueue();
  const [times, frames] = [vi.fn(), vi.fn()];
  timers.loop(50, null, times);
  timers.frameLoop(2, null, frames);
  pass(timers, 49);
  expect(times).not.toHaveBeenCalled();
  pass(timers, 501);
  expect([times.mock.calls.length, frames.mock.calls.length]).toEqual([1, 1]);
  pass(timers, 49);
  expect(times).toHaveBeenCalledTimes(1);
  pass(timers, 1);
  expect([times.mock.calls.length, frames.mock.calls.length]).toEqual([2, 2]);
});

it.each([
  [30, 30],
  [60, 60],
  [240, 60],
])('of %i frames a second, %i count', (shown, counted) => {
  const timers = new TimerQueue();
  const frames = vi.fn();
  timers.frameLoop(1, null, frames);
  pass(timers, 1000 / shown, 10 * shown);
  expect(Math.round(frames.mock.calls.length / 10)).toBe(counted);
});

it('allows callbacks to end their timer or all of the owner, and to start new ones', () => {
  const timers = new TimerQueue();
  const owner = {};
  const [other, next] = [vi.fn(), vi.fn()];
  const count = vi.fn(() => {
    timers.clearAll(owner);
    timers.once(10, owner, next);
  });
  timers.loop(10, owner, count);
  timers.loop(10, owner, other);
  const handle = timers.every(10, () => timers.cancel(handle));
  pass(timers, 10, 3);
  expect(count).toHaveBeenCalledTimes(1);
  expect(other).toHaveBeenCalledTimes(0);
  expect(next).toHaveBeenCalledTimes(1);
});

it('passes on the seconds spent in the background, and none if the clock was set back', () => {
  const timers = new TimerQueue();
  const clock = { now: 1_700_000_000_000 };
  const endClock = replaceHost({ now: () => clock.now });
  const calls: number[] = [];
  timers.eachSecond(null, (seconds) => calls.push(seconds));
  const passes = (ms: number, byTheClock = ms) => {
    clock.now += byTheClock;
    timers.advance(ms);
  };
  for (const ms of [1010, 990, 1400, 600]) passes(ms);
  expect(calls).toEqual([1, 1, 1, 1]);
  passes(14_400_000);
  expect(calls.pop()).toBe(14_400);
  passes(1000, -3_600_000);
  passes(1000);
  passes(5000);
  expect(calls).toEqual([1, 1, 1, 1, 1, 1, 5]);
  endClock();
});
