import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type Host, host, replaceHost } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { advance, useTestClock } from '../../engine/testing';
import { HOUR } from '../../engine/time/units';
import { services } from '../../services';
import { Functions } from '../Functions';
import { GameDataManager } from '../GameDataManager';

let endClock: () => void;
beforeEach(() => {
  endClock = useTestClock(1_000_000);
});
afterEach(() => endClock());

/** Changes the device's clock while a tick is waiting. */
function jump(ms: number): void {
  const { now } = host;
  host.now = () => now() + ms;
}

it("the clock continues from the server's time, even if that of the device is wrong", () => {
  const stamp = host.now() + HOUR;
  Functions.setSystemTime(stamp);
  Functions.setSystemTime(stamp);
  expect(Functions.getSystemTime()).toBe(stamp);
  advance(999);
  expect(Functions.getSystemTime()).toBe(stamp);
  advance(3100);
  // Each tick schedules the next one for a full second. Frames can delay them slightly.
  expect(Functions.getSystemTime() - stamp).toBeGreaterThanOrEqual(5000);
  expect(Functions.getSystemTime() - stamp).toBeLessThan(5050);
});

it("after a jump of the device's clock it only counts ticks", () => {
  const stamp = host.now();
  Functions.setSystemTime(stamp);
  const getservertime = vi.fn();
  Object.assign(services, { HttpManager: { getservertime } });
  vi.spyOn(GameDataManager, 'getUserToken').mockReturnValue('the-token');
  advance(1000);
  jump(HOUR);
  advance(1000);
  expect([Functions.getSystemTime(), getservertime.mock.calls.length]).toEqual([stamp + 3000, 1]);
  advance(5000);
  expect(Functions.getSystemTime()).toBeLessThan(stamp + 10_000);
  // The next reply of the server sets the clock again, which then follows that of the device.
  Functions.hearTime(stamp);
  jump(5000);
  advance(3000);
  expect(Functions.getSystemTime()).toBeGreaterThanOrEqual(stamp + 6000);
});

it('mines that were lost while the player was away are listed in one message', () => {
  const displayTips = vi.fn();
  Object.assign(services, { TipsLayer: { getInstance: () => ({ displayTips }) } });
  const lost = (mapid: number, beAttacked = true) => ({ mapid, beAttacked, message: '曹仁' });
  Functions.farmSeizedTips([lost(472, false)]);
  expect(displayTips).not.toHaveBeenCalled();
  Functions.farmSeizedTips([lost(472), lost(474, false), lost(476)]);
  const lines = displayTips.mock.calls[0]![0].trim().split('\n');
  expect(lines).toEqual([expect.stringMatching(/^曹仁.*失去了金矿$/), expect.stringMatching(/失去了土矿$/)]);
});

it.each<[string, Partial<Host>, [reloads: number, token: string, account: string]]>([
  ['a computer', {}, [1, '', '']],
  ['a phone', { isAndroid: true }, [1, '', '']],
  ['an iPhone', { isIOS: true }, [1, '', '']],
  ['WeChat', { isAndroid: true, isWeChat: true }, [1, '', 'account']],
  ['the desktop shell', { shell: {} as never }, [0, 'token', 'account']],
  ['an app', { isAndroid: true, isNative: true }, [0, 'token', 'account']],
])('leaving the game on %s', (_, facts, result) => {
  const [reload, closeWindow] = [vi.fn(), vi.fn()];
  const { isAndroid = false, isIOS = false } = facts;
  Object.assign(services, {
    Common: { platformType: () => (isAndroid ? 'android' : isIOS ? 'ios' : 'pc') },
    WebviewBind: { getNativeClass: () => undefined, webChannelVersion: () => 0, quitGame() {}, shutDown() {} },
  });
  const restore = replaceHost({ ...facts, reload, closeWindow });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  setItem('usertoken', 'token');
  setItem('kelmoopenid', 'account');
  Functions.exitGame();
  advance(1000);
  expect([reload.mock.calls.length, getItem('usertoken'), getItem('kelmoopenid')]).toEqual(result);
  restore();
});
