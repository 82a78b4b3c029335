import { beforeEach, expect, it, vi } from 'vitest';
import type { UI_TipsUI } from '../../app/popups/layouts/UI_TipsUI';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { pointer } from '../../engine/input/pointer';
import '../../net/HttpManager';
import '../../net/host/WebviewBind';
import { answered, answerRequests } from '../../net/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { ServerListLayer } from './ServerListLayer';
import { getServerListData } from './servers';

const server = (serverId: number, orderId: number, serverStatus: number, groupId = 1) => ({
  serverId,
  orderId,
  serverStatus,
  groupId,
  serverName: `server ${serverId}`,
  serverAddress: `http://game/${serverId}/`,
  isEnable: true,
});
const group = (id: number, orderId: number) => ({
  id,
  orderId,
  name: `group ${id}`,
  des: '',
  covUrl: '',
  gameType: id,
});
const listing = (loginHis: object[] = []) => ({
  status: 0,
  data: {
    serverList: [server(1, 1, 4), server(2, 4, 0), server(3, 2, 1, 2), server(4, 3, 2)],
    loginHis,
    serverGrpInfo: [group(2, 2), group(1, 1)],
  },
});

beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

it('requests a refused list again when the player taps', async () => {
  const answers = [{ status: 1, data: '维护中' }, listing()];
  const requests = answerRequests(() => answers.shift()!);
  const ready = vi.fn();
  void getServerListData(ready);
  await answered();
  expect(TipsLayer.getInstance().isBusy()).toBe(true);
  const { Button_Determine, Text_tipsWithConfirm } = TipsLayer.getInstance().getChildAt(0) as UI_TipsUI;
  expect([Text_tipsWithConfirm.text, requests.length, ready.mock.calls.length]).toEqual(['维护中', 1, 0]);
  const { x, y } = Button_Determine.localToStage(20, 20);
  pointer.tap(x, y);
  await answered();
  expect(ready).toHaveBeenCalledOnce();
});

it.each([
  [
    'the server that was played last',
    [
      { serverId: '1', lastLoginTime: 9 },
      { serverId: 4, lastLoginTime: 5 },
    ],
    1,
  ],
  ['the least busy open server for a new player', [], 3],
  ['no closed server, even if it was played last', [{ serverId: 2, lastLoginTime: 9 }], 3],
])('preselects %s', async (_, history, expected) => {
  answerRequests(() => listing(history));
  await getServerListData();
  const list = GameDataManager.getServerListData();
  expect(list.map(({ serverId }) => serverId)).toEqual([2, 4, 3, 1]);
  new ServerListLayer(
    { showRealName: () => {}, forgetAccount: () => {} },
    list,
    GameDataManager.getServerGroupData(),
  ).destroy();
  expect(GameDataManager.gameServerAddress()).toBe(`http://game/${expected}/`);
});
