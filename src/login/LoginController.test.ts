import { afterEach, expect, it, vi } from 'vitest';
import { stage } from '../engine/display/stage';
import { type Host, replaceHost } from '../engine/host/host';
import { getItem, setItem } from '../engine/host/storage';
import '../modules';
import { answered, answerRequests } from '../net/testing';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { LoginController } from './LoginController';
import { ServerListLayer } from './servers/ServerListLayer';

type Bridge = typeof services.WebviewBind;

const SERVER = { serverId: 1, orderId: 1, serverStatus: 1, isEnable: true, serverAddress: 'http://game/' };
const PLAYER = { channelUserId: 'user', token: 'proof', channelId: 'kit', autoCode: 'auto', channelName: 'google' };

let restore = () => {};
afterEach(() => {
  restore();
  GameDataManager.setIsSteam(false);
  GameDataManager.steamId = undefined;
  vi.restoreAllMocks();
});

/** Simulates a host that gives these answers, and returns the list of its calls. */
function standIn(facts: Partial<Host>, answers: Record<string, unknown>): string[][] {
  const calls: string[][] = [];
  const newObject = () => ({
    call: (method: string) => answers[method],
    callWithBack: (callback: (answer: string) => void, method: string, ...args: unknown[]) => {
      calls.push([method, ...args.map(String)]);
      if (answers[method]) callback(String(answers[method]));
    },
  });
  restore = replaceHost({ nativeClass: () => ({ newObject }), ...facts });
  Object.assign(services, { WebviewBind: new (services.WebviewBind.constructor as new () => Bridge)() });
  return calls;
}

const press = (name: string) => stage.getChildByName(name)!.clicked({} as never);

interface Road {
  hostValues?: Partial<Host>;
  hostAnswers?: Record<string, unknown>;
  steamId?: number;
  /** Actions of the player and the host after the tap. */
  afterTap?: () => void;
  /** Expected calls of the host. */
  expectedCalls?: string[];
  account: [route: string, fields: object];
  game: [route: string, fields: object];
}

const roads: Record<string, Road> = {
  'a guest on iOS': {
    hostValues: { isIOS: true },
    hostAnswers: { JSgetDeviceId: 'device' },
    afterTap: () => press('Button_guest'),
    expectedCalls: ['JSgetDeviceId'],
    account: ['gameLoginGuest', { clientId: 'device', channelID: '' }],
    game: ['', { kelmoOpenID: 'open' }],
  },
  'a player on Steam': {
    steamId: 765,
    account: ['gameLoginGuest', { clientId: '765', channelID: 'steam' }],
    game: ['Steam', { userID: '765', sessionID: '765' }],
  },
  'a player in WeChat': {
    hostValues: { isWeChat: true },
    account: ['gameLoginSms', { smsCode: '' }],
    game: ['yijie', { kelmoOpenID: 'open' }],
  },
  'a player of a channel': {
    hostValues: { isAndroid: true },
    hostAnswers: { webChannelVersion: 1 },
    afterTap: () => services.WebviewBind.JavaCallJS_QuickLoginSuccess(PLAYER),
    expectedCalls: ['webQuickLogin'],
    account: ['gameLoginGuest', { clientId: 'user', channelID: 'kit', sessionID: 'proof' }],
    game: ['quick', { channelID: 'user', sessionID: 'proof' }],
  },
  'a player overseas': {
    hostValues: { isAndroid: true },
    hostAnswers: { webChannelVersion: 3 },
    afterTap: () => {
      press('loginWithGoogle');
      services.WebviewBind.JavaCallJS_OverSeaLoginSuccess(PLAYER);
    },
    expectedCalls: ['webOverSeaLogin', 'google'],
    account: ['gameLoginGuest', { clientId: 'user' }],
    game: ['google', { autoCode: 'user', googleToken: 'proof' }],
  },
};

it('allows another log-in if the account is refused', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  answerRequests(({ address }) =>
    address.includes('/login/') ? { state: 101, data: '该账号已被停用' } : { status: 0, data: {} },
  );
  GameDataManager.setKelmoOpenID('open');
  GameDataManager.saveKelmoOpenID();
  GameDataManager.setServerListData([SERVER as never]);
  const controller = LoginController.getInstance();
  controller.showServerListLayer();
  const isChoosing = () => stage.children.some((child) => child instanceof ServerListLayer);
  expect(isChoosing()).toBe(true);
  press('Button_EnterGame');
  await answered();
  expect(isChoosing()).toBe(false);
  press('Pannel_warning');
  expect([getItem('kelmoopenid'), stage.getChildByName('Panel_login')?.visible]).toEqual(['', true]);
  controller.removeLoginLayer();
});

it.each(Object.entries(roads))('leads %s into the game', async (_, road) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const calls = standIn(road.hostValues ?? {}, road.hostAnswers ?? {});
  setItem('kelmoopenid', '');
  GameDataManager.setKelmoOpenID(null);
  if (road.steamId) Object.assign(GameDataManager, { steamId: road.steamId });
  GameDataManager.setIsSteam(!!road.steamId);
  const requests = answerRequests(({ address }) => {
    if (address.endsWith('getServerList')) return { status: 0, data: { serverList: [SERVER], loginHis: [] } };
    return address.includes('/user/') ? { status: 0, data: { openId: 'open' } } : { state: 1, data: '' };
  });
  const logins = () =>
    requests.flatMap(({ address, body }) => {
      const [, route] = /(gameLogin\w+|loginaccount\w+)$/.exec(address) ?? [];
      return route ? [[route.replace('loginaccountwithkelmoopenid', ''), body] as const] : [];
    });

  const controller = LoginController.getInstance();
  await new Promise<void>((ready) => controller.getServerListData(ready));
  controller.showNoticeLayer();
  road.afterTap?.();
  await answered();
  stage.children.find((child) => child instanceof ServerListLayer)!.clickEnterGame();
  await answered();
  expect(logins()).toHaveLength(2);
  const [[accountRoute, account], [gameRoute, game]] = logins() as [(typeof road)['account'], (typeof road)['game']];
  expect([accountRoute, gameRoute, calls.find(([method]) => method === road.expectedCalls?.[0])]).toEqual([
    road.account[0],
    road.game[0],
    road.expectedCalls,
  ]);
  expect(account).toMatchObject(road.account[1]);
  expect(game).toMatchObject(road.game[1]);
  controller.removeServerListLayer();
  controller.removeLoginLayer();
});
