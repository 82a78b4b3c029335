import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { UI_TipsUI } from '../app/popups/layouts/UI_TipsUI';
import { TipsLayer } from '../app/popups/TipsLayer';
import { SceneManager } from '../app/scene/SceneManager';
import { getItem, setItem } from '../engine/host/storage';
import { pointer } from '../engine/input/pointer';
import { advance, host, settle, useTestClock } from '../engine/testing';
import '../modules';
import { DAY } from '../engine/time/units';
import { answerRequests, type Scripted, type SentRequest } from '../net/testing';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { GameEntry } from './GameEntry';

class Entry extends GameEntry {
  removeLoginLayer(): void {}
  removeServerListLayer(): void {}
  removeStartLayer(): void {}
  removeNoticeLayer(): void {}
}

let restore: () => void;
let requests: SentRequest[];
let replies: Record<string, Scripted>;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  for (const step of ['run', 'goto'] as const) vi.spyOn(SceneManager, step).mockImplementation(() => {});
  restore = useTestClock();
  // The reply arrives before any heroes exist.
  const fund = { isBuy: true, rewardsData: [{ id: 1, number: 5 }], rewardRecords: {} };
  replies = {
    'activity/getgrowgiftactivity': { state: 0, data: fund },
    'treeactivity/gettreeactivityrewards': { state: 0, data: { addItems: [] } },
  };
  requests = answerRequests(({ address }) => replies[address.replace('http://game/', '')] ?? { state: 0, data: [] });
});
afterEach(() => {
  restore();
  vi.restoreAllMocks();
});

/** Lets frames and replies alternate. */
async function wait(): Promise<void> {
  for (let turn = 0; turn < 20; turn++) {
    await settle();
    advance(20, 1);
  }
}

it('removes a payment only when it is confirmed, or after seven days', async () => {
  const order = (orderId: string, method: string, age: number) => ({ orderId, method, timeStamp: host.now() - age });
  const [late, old] = [order('late', 'alipay', DAY), order('old', 'alipay', 8 * DAY)];
  const unknown = order('unknown', 'elsewhere', 30 * DAY);
  setItem('orderData', JSON.stringify([order('paid', 'wechatpay', 0), late, old, unknown]));
  replies['order/checkaliorder'] = { state: 1, data: '未支付' };
  const entry = new Entry();
  vi.spyOn(entry, 'getPlayerInfo').mockResolvedValue();
  await entry.checkOrder();
  expect(JSON.parse(getItem('orderData')!)).toEqual([late, unknown]);
  expect(requests.map(({ body }) => body['orderId'])).toEqual(['paid', 'late', 'old']);
});

describe('the way into the game', () => {
  beforeEach(() => setItem('orderData', ''));

  it('returns to the start screen with the reason if the player’s data are refused', async () => {
    const showStartLayer = vi.fn();
    Object.assign(services, { LoginController: { getInstance: () => ({ showStartLayer }) } });
    replies['game/playinfo'] = { state: 7, data: '角色数据异常' };
    new Entry().enterGame();
    await wait();
    const { Button_Determine, Text_tipsWithConfirm } = TipsLayer.getInstance().getChildAt(0) as UI_TipsUI;
    expect([Text_tipsWithConfirm.text, showStartLayer.mock.calls.length]).toEqual(['角色数据异常', 0]);
    const { x, y } = Button_Determine.localToStage(20, 20);
    pointer.tap(x, y);
    expect(showStartLayer).toHaveBeenCalledOnce();
  });

  it('adds a second player’s farms to the new game, not to the first player’s', async () => {
    const initSocket = vi.fn();
    Object.assign(services, { SocketManager: { initSocket } });
    const farms = () => ({ addFarms: vi.fn(), addManor: vi.fn() });
    const [first, second] = [farms(), farms()];
    const farmers = [{ id: 1 }];
    replies['game/playinfo'] = { state: 0, data: { uid: 2, localDateStamp: 1, playinfo: { farmers } } };
    GameDataManager.$gameFarms = first as never;
    new Entry().enterGame();
    await wait();
    expect(initSocket).not.toHaveBeenCalled();
    // The boot scene creates the new game only now.
    GameDataManager.$gameFarms = second as never;
    await wait();
    expect(first.addFarms).not.toHaveBeenCalled();
    expect(second.addFarms).toHaveBeenCalledWith(farmers, 1);
    expect(initSocket).toHaveBeenCalledOnce();

    // The next log-in ends before a game exists, so its objects are never created.
    new Entry().enterGame();
    await wait();
    GameDataManager.setUserToken('of a third player');
    GameDataManager.$gameFarms = farms() as never;
    await wait();
    expect(initSocket).toHaveBeenCalledOnce();
  });
});
