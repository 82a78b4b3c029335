import { expect, it, vi } from 'vitest';
import { pointer } from '../../engine/input/pointer';
import '../../modules';
import { answered, answerRequests } from '../../net/testing';
import { GameDataManager } from '../../state/GameDataManager';
import type { ServerEntry } from '../../state/rows';
import type { UI_SeverListUI } from '../layouts/UI_SeverListUI';
import { ServerListLayer } from './ServerListLayer';

const SERVER: Partial<ServerEntry> = {
  serverId: 1,
  serverStatus: 1,
  isEnable: true,
  serverAddress: 'http://game/',
  gameResourcePath: 'GameResource',
};

it('can be used again if the tables could not be loaded: the next press signs in again', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const requests = answerRequests(() => ({ state: 0, data: 'token', isVerifyAccount: true }));
  const results = ['下载游戏资源失败...', null];
  const load = vi
    .spyOn(GameDataManager, 'loadRemoteDatabase')
    .mockImplementation(async (loaded) => loaded(results.shift()!));
  vi.spyOn(GameDataManager, 'loadDatabase').mockImplementation((loaded) => loaded?.({}));
  const showRealName = vi.fn();
  const layer = new ServerListLayer({ showRealName, forgetAccount: vi.fn() }, [SERVER as ServerEntry], null);
  const { Button_EnterGame } = layer.getChildAt(0) as UI_SeverListUI;
  const press = () => {
    const { x, y } = Button_EnterGame.localToStage(20, 20);
    pointer.tap(x, y);
  };

  press();
  await answered();
  expect(load).toHaveBeenCalledTimes(1);
  expect(showRealName).not.toHaveBeenCalled();
  // The first tap closes the toast.
  press();
  press();
  await answered();
  expect(showRealName).toHaveBeenCalledWith(true);
  expect(requests).toHaveLength(2);
  layer.destroy();
});

it('enters the server that it shows, even if the list was loaded again meanwhile', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const requests = answerRequests(() => ({ state: 1, data: '' }));
  const layer = new ServerListLayer({ showRealName: vi.fn(), forgetAccount: vi.fn() }, [SERVER as ServerEntry], null);
  GameDataManager.resetServerAddress('http://usual/', 'http://usual', 2);
  layer.clickEnterGame();
  await answered();
  expect(requests.map(({ address }) => new URL(address).host)).toEqual(['game']);
  layer.destroy();
});

it('enters the game once if the player signs in again while the tables are still loading', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  answerRequests(() => ({ state: 0, data: 'token', isVerifyAccount: true }));
  const loaded: (() => void)[] = [];
  vi.spyOn(GameDataManager, 'loadRemoteDatabase').mockImplementation(async (done) => {
    loaded.push(() => done(null));
  });
  const showRealName = vi.fn();
  const layer = new ServerListLayer({ showRealName, forgetAccount: vi.fn() }, [SERVER as ServerEntry], null);
  for (const logins of [1, 2]) {
    layer.clickEnterGame();
    await answered();
    expect(loaded).toHaveLength(logins);
  }
  const entries = loaded.map((finish) => {
    finish();
    return showRealName.mock.calls.length;
  });
  expect(entries).toEqual([0, 1]);
  layer.destroy();
});

it('marks the server in the list that the player has just selected', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const servers = [SERVER, { ...SERVER, serverId: 2 }] as ServerEntry[];
  const layer = new ServerListLayer({ showRealName: vi.fn(), forgetAccount: vi.fn() }, servers, null);
  const { List_server_1: list } = layer.getChildAt(0) as UI_SeverListUI;
  layer.openSelectList();
  const second = list.getCell(1)!;
  const show = vi.spyOn(second, 'show');
  const { x, y } = second.localToStage(20, 20);
  pointer.tap(x, y);
  expect(show.mock.lastCall?.[2]).toBe(true);
  layer.destroy();
});
