import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { type Host, replaceHost } from '../../engine/host/host';
import { getItem } from '../../engine/host/storage';
import { settle } from '../../engine/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { endLogin } from '../../state/login';
import { answerRequests } from '../testing';
import './WebviewBind';

type Bridge = typeof services.WebviewBind;

/** A new bridge for each test, since a bridge never changes its host. */
const newBridge = () => new (services.WebviewBind.constructor as new () => Bridge)();

let restore: () => void = () => {};
/** Names of the requested classes, then all calls with their arguments. */
let told: unknown[];

function phone(facts: Partial<Host>, answers: Record<string, unknown> = {}): Bridge {
  told = [];
  const call = (method: string, ...args: unknown[]) => {
    told.push([method, ...args]);
    return answers[method];
  };
  restore = replaceHost({
    isNative: true,
    nativeClass: (name) => {
      told.push(name);
      return {
        newObject: () => ({
          call,
          callWithBack: (callback, method, ...args) => callback(String(call(method, ...args) ?? '')),
        }),
      };
    },
    ...facts,
  });
  return newBridge();
}

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => {
  restore();
  GameDataManager.setIsSteam(false);
  vi.restoreAllMocks();
});

it('has default answers without an app', () => {
  const bridge = newBridge();
  bridge.quickLogin();
  const id = vi.fn();
  expect(bridge.webChannelVersion()).toBe(0);
  expect(bridge.channelName()).toBe('default');
  expect(bridge.webQuickPackage()).toBe('no_package_name');
  expect(bridge.getDeviceId(id)).toBe('');
  expect(id).not.toHaveBeenCalled();
});

it('prefers Steam to WeChat, and both to the app’s own channel', () => {
  const bridge = phone({ isAndroid: true, isWeChat: true }, { webChannelVersion: 2, getChannelName: 'kit' });
  const channel = () => [bridge.webChannelVersion(), bridge.channelName()];
  GameDataManager.setIsSteam(true);
  expect(channel()).toEqual([6, 'steam']);
  GameDataManager.setIsSteam(false);
  expect([channel(), told]).toEqual([[5, 'weChat'], []]);
  restore();
  const plain = phone({ isAndroid: true }, { webChannelVersion: 2, getChannelName: 'kit' });
  expect([plain.webChannelVersion(), plain.channelName()]).toEqual([2, 'kit']);
  expect(told[0]).toBe('com.quorvel.wmkd.WebviewBind');
});

it('adds the arguments to method names on iOS, and reports nothing overseas', () => {
  phone({ isIOS: true }).notifyTD('1', '2', '张三', 'id', '9');
  expect(told).toEqual(['WebviewBind', ['notifyTD:serverId:nickname:openId:level:', '1', '2', '张三', 'id', '9']]);
  restore();
  const overseas = phone({ isAndroid: true }, { webChannelVersion: 3 });
  overseas.setAccountLevel('1', '9');
  overseas.buglyUpload('{}');
  overseas.succcesTDGpay('7');
  expect(told.filter((call) => Array.isArray(call) && call[0] !== 'webChannelVersion')).toEqual([]);
});

describe('payments', () => {
  const wechat = { prepayid: 'p', noncestr: 'n', timestamp: 't', sign: 's' };

  it.each([
    ['wechatpay', wechat, ['payWithWechat', 'p', 'n', 't', 's']],
    ['quickpay', { callBackUrl: 'u' }, ['webQuickPay', 'o7', 1, 6, 0, '60元宝', 'u']],
    ['huaweipay', null, ['webHuaweiPay', 'o7', 1, '6.00', 0, '60元宝', '']],
    ['yijie', null, undefined],
  ])('%s', (method, orderData, expected) => {
    phone({ isAndroid: true }).startPay(method, 'o7', orderData, '60元宝', 6, 'coins', vi.fn());
    expect(told[1]).toEqual(expected);
  });

  it('report the last order’s result to the player who has paid, and only `true` is a success', () => {
    const paid = vi.fn();
    const bridge = phone({ isAndroid: true });
    bridge.androidPayResult('wechatpay', true, null);
    bridge.startPay('wechatpay', 'o7', wechat, '60元宝', 6, 'coins', paid);
    bridge.androidPayResult('wechatpay', 'true', null);
    bridge.androidPayResult('wechatpay', true, null);
    endLogin();
    bridge.androidPayResult('wechatpay', true, null);
    expect(paid.mock.calls).toEqual([
      ['wechatpay', { isSuccess: false }],
      ['wechatpay', { isSuccess: true }],
    ]);
  });
});

it('signs in to the account service for a channel’s player, then opens the list of servers', async () => {
  const login = { getServerListData: vi.fn((goOn: () => void) => goOn()), showServerListLayer: vi.fn() };
  Object.assign(services, { LoginController: { getInstance: () => login } });
  const toast = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  const bridge = phone({ isAndroid: true });
  GameDataManager.$isNewPlayer = true;
  const player = { channelUserId: 'u1', channelId: 'c1', token: 'secret' };

  const requests = answerRequests(() => ({ status: 0, data: { openId: 'open-1' } }));
  bridge.JavaCallJS_QuickLoginSuccess(player);
  await settle();
  expect(requests[0]!.body).toMatchObject({ clientId: 'u1', channelID: 'c1', sessionID: 'secret' });
  expect([getItem('kelmoopenid'), login.showServerListLayer.mock.calls.length]).toEqual(['open-1', 1]);

  answerRequests(() => ({ status: 1, data: '账号被封' }));
  bridge.JavaCallJS_OverSeaLoginSuccess({ ...player, autoCode: 'a', channelName: 'google' });
  await settle();
  expect([toast.mock.calls, login.showServerListLayer.mock.calls.length]).toEqual([[['账号被封']], 1]);
});
