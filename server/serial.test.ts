import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { DAY } from '../src/engine/time/units';
import type { Store } from './Store';

beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterAll(() => void vi.useRealTimers());

/** Starts a server of its own with the kept numbers. */
async function start(numbers: { first: number }): Promise<number> {
  vi.resetModules();
  const { goOnNumbering, nextSerial } = await import('./serial');
  goOnNumbering({ value: () => numbers } as unknown as Store);
  return nextSerial();
}

it('numbers rise also after an older copy of the players, or the clock, was put back', async () => {
  const kept = { first: 0 };
  await start(kept);
  const copy = { ...kept };
  vi.setSystemTime(Date.now() + DAY);
  const beforeCopy = await start(kept);
  vi.setSystemTime(Date.now() + DAY);
  const withCopy = await start(copy);
  expect(withCopy).toBeGreaterThan(beforeCopy);
  vi.setSystemTime(Date.now() - 9 * DAY);
  expect(await start(copy)).toBeGreaterThan(withCopy);
});
