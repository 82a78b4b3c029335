import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { replaceHost, type ShellMessages } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { advance, settle, useTestClock } from '../../engine/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { Main } from './Main';

/** A desktop shell that returns this id, or never answers. */
const shellWith = (id?: unknown): ShellMessages => ({
  send: () => {},
  on: () => {},
  once: (_, listener) => void (id === undefined || listener(id)),
});

let restoreHost = () => {};
let goesOn: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  goesOn = vi.spyOn(Main.prototype, 'loadFont').mockImplementation(() => {});
  GameDataManager.setIsSteam(false);
  for (const key of ['usertoken', 'kelmoopenid']) setItem(key, 'earlier');
});
afterEach(() => {
  vi.restoreAllMocks();
  restoreHost();
});

it.each([
  ['in a browser', undefined, 'earlier', false, '7'],
  ['by the same player', shellWith(7), 'earlier', true, '7'],
  ['by another player', shellWith('8'), '', true, '8'],
  ['without Steam', shellWith(-1), '', false, '-1'],
  ['with a shell that has no id', shellWith(''), 'earlier', false, '7'],
])('the start %s', async (_, shell, token, steam, session) => {
  setItem('SteamSessionID', '7');
  restoreHost = replaceHost(shell ? { shell } : {});
  await new Main(async () => {}).onVersionLoaded();
  expect(goesOn).toHaveBeenCalledTimes(1);
  expect(getItem('usertoken')).toEqual(token);
  expect(getItem('kelmoopenid')).toEqual(token);
  expect(GameDataManager.getIsSteam()).toEqual(steam);
  expect(getItem('SteamSessionID')).toEqual(session);
});

it('continues after five seconds without an answer from the shell', async () => {
  const endClock = useTestClock();
  restoreHost = replaceHost({ shell: shellWith() });
  void new Main(async () => {}).onVersionLoaded();
  advance(4990);
  await settle();
  expect(goesOn).not.toHaveBeenCalled();
  advance(20);
  await settle();
  expect(goesOn).toHaveBeenCalledTimes(1);
  endClock();
});
