import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { replaceHost } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { advance, settle, useTestClock } from '../../engine/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { onLoginEnd } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { UserDataManager } from '../../state/play/UserDataManager';
import type { PlayerRecord } from '../../state/rows';
import { noneYet } from '../../state/store/GameData';
import { formatReceive } from '../formatReceive';
import { answerRequests, type Scripted } from '../testing';
import { Base64 } from './Base64';
import { HttpHelper } from './HttpHelper';
import { WaittingLayer } from './WaittingLayer';

const tips = TipsLayer.getInstance();
const layer = WaittingLayer.getInstance();
const spinner = () => layer.visible && layer.getChildAt(0)!.visible;

let lines: string[];
let toasts: string[];
let restore: (() => void)[];

beforeEach(() => {
  lines = [];
  vi.spyOn(console, 'log').mockImplementation((...values) => void lines.push(JSON.stringify(values)));
  const displayTips = vi.spyOn(tips, 'displayTips').mockImplementation(() => {});
  toasts = [];
  displayTips.mockImplementation((text) => void toasts.push(text!));
  restore = [useTestClock(), replaceHost({ origin: 'http://game', alert: (text) => toasts.push(`! ${text}`) })];
});
afterEach(() => {
  for (const undo of restore.reverse()) undo();
  vi.restoreAllMocks();
});

async function pass(ms: number): Promise<void> {
  for (let remaining = ms; remaining > 0; remaining -= 500) {
    advance(Math.min(remaining, 500));
    await settle();
  }
}

const REPEATED = (count: number) => `网络异常，正在尝试第${count}次重连...`;

/** Returns the answers one after another, and the last one for all further requests. */
const inTurn = (...answers: Scripted[]) => {
  let next = 0;
  return () => answers[Math.min(next++, answers.length - 1)]!;
};

describe('sending', () => {
  it('encodes every UTF-16 unit separately', () => {
    expect(['中', '😀', 'a\r\nb'].map(Base64.encode)).toEqual(['5Lit', '7aC97biA', 'YQpi']);
  });

  it('sends the fields with the version at the end, and the token in the header', async () => {
    const requests = answerRequests(() => ({ state: 1, data: '不行' }));
    const reply = await HttpHelper.postWithWaiting('http://game/a/b', { name: '中', none: undefined });
    expect(reply).toEqual({ state: 1, data: '不行' });
    expect(JSON.stringify(requests[0]!.body)).toBe('{"name":"中","apiVersion":440}');
    expect(requests[0]!.headers['token']).toBe('the-token');
  });

  it('waits until there is a token', async () => {
    const requests = answerRequests(() => ({ state: 0 }));
    setItem('usertoken', '');
    GameDataManager.setUserToken('');
    const reply = HttpHelper.postWithWaiting('http://game/a/b', {});
    await pass(3500);
    expect([requests.length, layer.visible, toasts]).toEqual([0, false, ['token error', REPEATED(1), 'token error']]);
    GameDataManager.setUserToken('new');
    await pass(3000);
    expect(await reply).toEqual({ state: 0 });
    toasts.length = 0;
    setItem('usertoken', '');
    GameDataManager.setUserToken('');
    // Simulates the return to the start screen, which ends the log-in and its requests.
    SceneManager._stopped = true;
    void HttpHelper.postWithWaiting('http://game/a/b', {});
    await pass(3500);
    SceneManager._stopped = false;
    expect([requests.length, toasts]).toEqual([1, []]);
  });

  it('never passes a player the reply to an earlier one', async () => {
    const answers: ((reply: Scripted) => void)[] = [];
    const requests = answerRequests(() => new Promise((answer) => answers.push(answer)));
    const onReply = vi.fn();
    for (const route of ['answered', 'dropped'])
      void HttpHelper.postWithWaiting(`http://game/${route}`, {}).then(onReply);
    GameDataManager.setUserToken('of another');
    answers[0]!({ state: 100 });
    answers[1]!(null);
    await pass(6000);
    expect(requests).toHaveLength(2);
    expect(onReply).toHaveBeenCalledTimes(0);
    expect(toasts).toEqual([]);
    expect(layer.visible).toBe(false);
  });

  it('sends a new request for what an earlier log-in has left unanswered', async () => {
    const requests = answerRequests(inTurn(null, { state: 0 }));
    const buy = () => HttpHelper.postWithWaiting('http://game/shop/buy', { id: 1 });
    void buy();
    await settle();
    GameDataManager.setUserToken('of the next log-in');
    await buy();
    // With the same id, the server would repeat its first answer and sell nothing.
    expect(new Set(requests.map(({ headers }) => headers['request-id'])).size).toBe(2);
  });

  it('gives up a log-in if the player has chosen another server since', async () => {
    const requests = answerRequests(() => null);
    const onReply = vi.fn();
    void HttpHelper.post('http://game/login/a', {}).then(onReply);
    await pass(1000);
    GameDataManager.resetServerAddress('http://other/', 'http://other', 2);
    await pass(6000);
    expect(requests).toHaveLength(1);
    expect(onReply).toHaveBeenCalledTimes(0);
    expect(toasts).toEqual([]);
    expect(layer.visible).toBe(false);
  });

  it('writes no secrets to the log', async () => {
    answerRequests(({ address }) =>
      address.includes('login/') ? { state: 0, data: 'SECRET' } : { data: { openId: 'SECRET' } },
    );
    const code = { verify: 'SECRET', smsCode: 'SECRET"1', telNo: 'shown' };
    await HttpHelper.post('http://account/user/gameLoginSms', code, false, false, true);
    await HttpHelper.post('http://game/login/loginaccountwithkelmoopenidSteam', {
      userID: 'SECRET',
      sessionID: 'SECRET',
    });
    await HttpHelper.postWithWaiting('http://game/order/checkorderiosappstore', { orderId: 'SECRET' });
    const log = lines.join();
    expect([log.includes('SECRET'), log.includes('shown')]).toEqual([false, true]);
  });
});

describe('failures', () => {
  it('repeats a request every three seconds, shows the count, and asks the player at the twelfth attempt', async () => {
    const requests = answerRequests(() => null);
    void HttpHelper.post('http://game/a/b', {});
    await settle();
    expect(toasts).toEqual([]);
    await pass(3000 * 12);
    const notices = Array.from({ length: 10 }, (_, index) => REPEATED(index + 1));
    expect(requests.length).toBe(13);
    expect(toasts).toEqual([...notices, '! 网络异常，无法进入游戏,是否重新连接', REPEATED(1)]);
    expect(new Set(requests.map(({ headers }) => headers['request-id'])).size).toBe(1);
    answerRequests(() => ({ state: 0 }));
    await pass(3000);
  });

  it('combines identical requests while the server is away, and answers the latest one last', async () => {
    const requests = answerRequests(inTurn(null, null, null, { state: 0 }));
    const onReply = vi.fn();
    for (const press of [1, 2, 3]) {
      void HttpHelper.postWithWaiting('http://game/shop/buy', { id: 1 }).then(({ state }) => onReply(press, state));
      await settle();
    }
    await pass(9000);
    // Every caller gets a reply, but the purchase counts only once.
    expect(onReply.mock.calls).toEqual([
      [2, -1],
      [1, -1],
      [3, 0],
    ]);
    expect(new Set(requests.map(({ headers }) => headers['request-id'])).size).toBe(1);
  });

  it('sends a new request after the second one was answered, and notices that the server is back', async () => {
    const requests = answerRequests(inTurn(null, { state: 0 }));
    setItem('usertoken', 'mine');
    const press = () => void HttpHelper.postWithWaiting('http://game/shop/buy', { id: 1 });
    press();
    await settle();
    expect(HttpHelper.isServerAway()).toBe(true);
    press();
    await settle();
    expect(HttpHelper.isServerAway()).toBe(false);
    press();
    await pass(3000);
    const ids = requests.map(({ headers }) => headers['request-id']);
    expect(ids).toHaveLength(3);
    expect(ids[1]).toBe(ids[0]);
    expect(ids[2] === ids[0]).toBe(false);
  });

  it.each([
    ['other goods', 'shop/buyitem', { id: 2 }, 1],
    ['a payment on another page', 'game/yuanbaobuygoods', { times: 1 }, 1],
    ['the same goods', 'shop/buyitem', { id: 1 }, 2],
    ['another tab of the shop', 'shop/getmapshopdata', { labelIndex: 1 }, 2],
    ['the end of a battle', 'game/battleendrewards', { isVictory: true }, 2],
  ])('while the reply to a purchase is lost, the player presses for %s', async (_, route, fields, sent) => {
    const requests = answerRequests(inTurn(null, { state: 0 }));
    void HttpHelper.postWithWaiting('http://game/shop/buyitem', { id: 1 });
    await settle();
    const { state } = await HttpHelper.postWithWaiting(`http://game/${route}`, fields);
    // A second change is not sent, and the player reads the reason.
    expect([requests.length, state, toasts]).toEqual(sent === 1 ? [1, -1, [REPEATED(1)]] : [2, 0, []]);
    await pass(3000);
    expect(HttpHelper.isServerAway()).toBe(false);
  });

  it('notices that the server is back if an older attempt fails after a newer request was answered', async () => {
    const answers: ((reply: Scripted) => void)[] = [];
    answerRequests(() => new Promise((answer) => answers.push(answer)));
    const ask = () => void HttpHelper.postWithWaiting('http://game/boss/detail', { id: 1 });
    ask();
    await settle();
    answers[0]!(null);
    await settle();
    await pass(3000);
    ask();
    await settle();
    answers[2]!({ state: 0 });
    await settle();
    answers[1]!(null);
    await pass(3000);
    expect([answers.length, HttpHelper.isServerAway()]).toEqual([3, false]);
  });

  it('treats invalid JSON and any other status as a failure', async () => {
    answerRequests(inTurn('<html>', 500, { state: 0, data: 5 }));
    const reply = HttpHelper.post('http://game/a/b', {});
    await settle();
    expect(layer.visible).toBe(false);
    await pass(6000);
    expect([await reply, toasts]).toEqual([{ state: 0, data: 5 }, [REPEATED(1), REPEATED(2)]]);
  });

  it('blocks presses until the last of two requests has ended, and shows one picture after a second', async () => {
    const answers: ((reply: object) => void)[] = [];
    answerRequests(() => new Promise((answer) => answers.push(answer)));
    void HttpHelper.post('http://game/a/b', {});
    void HttpHelper.post('http://game/c/d', {});
    await pass(500);
    expect([layer.visible, spinner()]).toEqual([true, false]);
    answers[0]!({ state: 0 });
    await pass(600);
    expect([layer.visible, spinner()]).toEqual([true, true]);
    answers[1]!({ state: 0 });
    await settle();
    expect([layer.visible, layer.count]).toEqual([false, 0]);
  });
});

describe('states that concern the whole client', () => {
  const ended = vi.fn();
  const disconnectSocket = vi.fn();
  const downloadAPP = vi.fn();
  onLoginEnd(ended);
  Object.assign(services, { SocketManager: { disconnectSocket }, WebviewBind: { downloadAPP } });
  beforeEach(() => vi.clearAllMocks());

  it.each([
    { state: 99, shown: ['说明'], ends: 0, closes: 0, token: 'kept' },
    { state: 100, shown: ['说明'], ends: 1, closes: 1, token: '' },
    { state: 101, shown: [], ends: 1, closes: 0, token: 'kept' },
    { state: 98, shown: ['游戏版本过低，请下载最新版本!'], ends: 0, closes: 0, token: 'kept' },
  ])('$state', async ({ state, shown, ends, closes, token }) => {
    setItem('usertoken', 'kept');
    answerRequests(() => ({ state, data: '说明' }));
    expect(await HttpHelper.post('http://game/a/b', {})).toEqual({ state, data: '说明' });
    expect([toasts, ended.mock.calls.length, disconnectSocket.mock.calls.length]).toEqual([shown, ends, closes]);
    expect(getItem('usertoken')).toBe(token);
  });

  it('passes on state 98 after the player has answered, with either button', async () => {
    const ask = vi.spyOn(tips, 'showConfirmDialog');
    restore.push(replaceHost({ isAndroid: true }));
    answerRequests(() => ({ state: 98, data: '请更新' }));
    const answered = vi.fn();
    void HttpHelper.post('http://game/a/b', {}).then(answered);
    await settle();
    expect([answered.mock.calls.length, layer.visible]).toEqual([0, true]);
    tips.confirmDialogClickNo(ask.mock.calls[0]![2]);
    await settle();
    expect([answered.mock.calls.length, layer.visible]).toEqual([1, false]);
  });

  it('opens the app store on iOS before the caller gets the reply', async () => {
    const tell = vi.spyOn(tips, 'showDetermineDialog');
    restore.push(replaceHost({ isIOS: true }));
    answerRequests(() => ({ state: 98, data: '' }));
    const reply = HttpHelper.post('http://game/a/b', {});
    await settle();
    tips.determineDialogClick(tell.mock.calls[0]![1]);
    expect(downloadAPP).toHaveBeenCalledWith('{"url":""}');
    await reply;
  });
});

describe('the reply filter', () => {
  const stored: string[] = [];
  const sink = (name: string) => ({
    getInstance: () => new Proxy({}, { get: (_, operation) => () => stored.push(`${name}.${String(operation)}`) }),
  });
  beforeEach(() => {
    stored.length = 0;
    for (const name of ['ManoeuvreDataManage', 'ManoeuvreDataBranchManage', 'GrailDataManage', 'MenuTopController']) {
      Object.assign(services, { [name]: sink(name) });
    }
    GameDataManager.$playerInfo = { gold: 5, food: 6 } as PlayerRecord;
  });

  it('stores values in a fixed order: those in the data, then those next to it', () => {
    const data = { rankData: [], techData: [1], campData: [1], food: 7 };
    formatReceive({ state: 1, newFlagArr: [1], food: 8, grailData: [1], data });
    expect(stored).toEqual([
      'ManoeuvreDataManage.setCampData',
      'MenuTopController.refreshUserInfo',
      'ManoeuvreDataManage.formatTechData',
      'ManoeuvreDataBranchManage.formatRankData',
      'GrailDataManage.setGrailData',
      'MenuTopController.refreshUserInfo',
      'ManoeuvreDataBranchManage.addFlagData',
    ]);
    expect(GameDataManager.$playerInfo!.food).toBe(8);
  });

  it('keeps a total from a newer reply, and writes it into the older one', () => {
    formatReceive({ data: { gold: 90 }, serial: 7 });
    const items = [{ itemID: itemIds.coins, count: 50 }];
    const older = { data: { gold: 50, food: 9, items }, serial: 6 };
    formatReceive(older);
    expect([GameDataManager.$playerInfo, older.data]).toMatchObject([
      { gold: 90, food: 9 },
      { gold: 90, food: 9, items: [{ count: 90 }] },
    ]);
  });

  it('does the same for items, but not for heroes with the same id', () => {
    ObjectManager.$gameParty = { GetItemNumberById: () => 7 } as never;
    formatReceive({ data: { items: [{ itemID: 3, count: 7 }] }, serial: 9 });
    const playerItems = [
      { itemID: 3, count: 9 },
      { itemID: 4, count: 2 },
      { type: 'soul', itemID: 3, count: 5 },
    ];
    formatReceive({ data: { playerItems }, serial: 8 });
    expect(playerItems.map(({ count }) => count)).toEqual([7, 2, 5]);
  });

  it('does not restore an old state from a repeated reply', () => {
    formatReceive({ data: { grailData: [2] }, serial: 12 });
    formatReceive({ data: { grailData: [1], campData: [1] }, serial: 11 });
    expect(stored).toEqual(['GrailDataManage.setGrailData', 'ManoeuvreDataManage.setCampData']);
  });

  it('stores 0 for a value of the smelter, but not for a total', () => {
    UserDataManager.getInstance().setSmeltNum(9);
    formatReceive({ data: { gold: 0, smeltNum: 0 } });
    expect([GameDataManager.$playerInfo!.gold, UserDataManager.getInstance().getSmeltNum()]).toEqual([5, 0]);
  });

  it('does not change the ladder when another ranking is requested', () => {
    formatReceive({ data: { rankData: [1] } }, 'http://game/activity/getpvprankdata');
    expect(stored).toEqual([]);
    formatReceive({ data: { rankData: [1] } }, 'http://game/soliderFight/soliderRank');
    expect(stored).toEqual(['ManoeuvreDataBranchManage.formatRankData']);
  });

  it('stores the other values of a reply if one is invalid', () => {
    const failed = vi.spyOn(console, 'error').mockImplementation(() => {});
    const setCampData = () => {
      throw new Error('no camp');
    };
    Object.assign(services, { ManoeuvreDataManage: { getInstance: () => ({ setCampData }) } });
    formatReceive({ data: { campData: [1], food: 7 } });
    expect(GameDataManager.$playerInfo.food).toBe(7);
    expect(failed).toHaveBeenCalled();
  });

  it('runs before the caller gets the reply, and skips totals while there is no player', async () => {
    GameDataManager.$playerInfo = noneYet();
    answerRequests(() => ({ state: 0, data: { gold: 3, techData: [1] } }));
    await HttpHelper.post('http://game/a/b', {});
    expect(stored).toEqual(['ManoeuvreDataManage.formatTechData']);
  });
});
