import { describe, expect, it, vi } from 'vitest';
import { advance } from '../testing';
import { type Ease, ease, stopTweens, tween } from './tween';

it.each<[string, Ease, number]>([
  ['circOut', ease.circOut, 0.8660254],
  ['quadOut', ease.quadOut, 0.75],
  ['quintOut', ease.quintOut, 0.96875],
  ['elasticOut', ease.elasticOut, 1.015625],
])('%s at half time', (_, easing, value) => {
  const target = { x: 0 };
  tween(target, { x: 1 }, 1000, easing);
  advance(500);
  expect(target.x).toBeCloseTo(value);
  stopTweens(target);
});

describe('two tweens of one target', () => {
  it('the later one takes over the property, and the earlier one still reports its end in time', () => {
    const target = { x: 0, y: 0 };
    const [first, second] = [vi.fn(), vi.fn()];
    tween(target, { x: 100, y: 100 }, 1000, ease.linear, { onDone: first });
    advance(500, 50);
    tween(target, { x: 0 }, 1000, ease.linear, { onDone: second });
    advance(250, 25);
    expect(target).toEqual({ x: expect.closeTo(37.5), y: expect.closeTo(75) });
    advance(250, 25);
    expect(first).toHaveBeenCalledTimes(1);
    expect(second).toHaveBeenCalledTimes(0);
    expect(target.y).toBe(100);
    advance(500, 50);
    expect([second.mock.calls.length, target.x]).toEqual([1, 0]);
  });

  it('with "replace", the earlier one ends at once without a callback', () => {
    const target = { x: 0 };
    const done = vi.fn();
    tween(target, { x: 100 }, 100, ease.linear, { onDone: done });
    advance(50, 5);
    tween(target, { x: 0 }, 100, ease.linear, { replace: true, delay: 100 });
    advance(100, 10);
    expect([target.x, done.mock.calls.length]).toEqual([50, 0]);
    advance(100, 10);
    expect(target.x).toBe(0);
  });
});

it('reads its start value after its delay', () => {
  const target = { x: 0 };
  tween(target, { x: 100 }, 100, ease.linear, { delay: 100 });
  target.x = 50;
  advance(150, 15);
  expect(target.x).toBeCloseTo(75);
  stopTweens(target);
});
