/** Tests how a player returns to a war, or to the story after it, when he has reloaded the page. */
import { beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import '../../app/screens/ScreenManager';
import { HttpManager } from '../../net/HttpManager';
import type { LastWar } from '../../net/routes/records';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import '../api/Command';
import { noneYet } from '../../state/store/GameData';
import { command, event, list, openMap, page, steps } from '../testing';
import { brokenWar, fightPlace, resumeLastWar, warStartPlace } from './lastWar';

const map = () => ObjectManager.$gameMap;
const message = () => GameDataManager.gameMessage;
const told: string[] = [];
const chosen = vi.fn();
const deeper = (...commands: ReturnType<typeof command>[]) =>
  [...commands, command(0)].map((line) => ({ ...line, indent: line.indent + 1 }));

/** A story in which the first answer leads to a war, and the second one doesn't. */
const story = list(
  command(102, ['好', '不'], 1),
  command(402, 0),
  ...deeper(
    command(101, '', 0, 0, 2),
    command(401, '随我来'),
    command(355, 'Command.BattleConfig(7)'),
    command(301, 0, 7, true, true),
    command(601),
    ...deeper(command(122, 1, 1, 0, 0, 10)),
    command(603),
    ...deeper(command(122, 1, 1, 0, 0, 20)),
    command(604),
    command(122, 1, 1, 1, 0, 1),
  ),
  command(402, 1),
  ...deeper(command(122, 1, 1, 0, 0, 90)),
  command(404),
);
const AT_WAR = 5;
const from = `1 2 1 ${AT_WAR} 3 0`;

beforeEach(() => {
  openMap(['.....'], { events: [event(1, 1, 0, page()), event(2, 4, 0, page(), page({ list: story }))] });
  told.length = 0;
  chosen.mockClear();
  brokenWar.id = -1;
  GameDataManager.$dic_gk[3] = { ...GameDataManager.$dic_gk[1]!, name: '决战' };
  Object.assign(services, { BattleConfigController: { getInstance: () => ({ show: chosen }) } });
  Object.assign(services, { SRPGApp: { history: {} }, Chess: { startOver: () => {} } });
  vi.spyOn(TipsLayer.getInstance(), 'showDetermineDialog').mockImplementation((words, read) => {
    told.push(words);
    read?.();
  });
});

async function comesBack(war: LastWar | null): Promise<void> {
  vi.spyOn(HttpManager, 'getLastBattle').mockResolvedValue({ state: 0, data: { war, food: 1 } });
  map().event(1)!.start();
  steps(1);
  // The story that brings the player into the game has chosen another branch at the same indentation.
  map().getInterpreter()._branch[0] = 1;
  await resumeLastWar();
  steps(3);
}
const outcome = () => GameDataManager.gameVariables.value(1);

it('notes where a war begins, whatever its event has run through, and where a formation battle was fought', () => {
  const run = map().getInterpreter();
  run.setup(story, 2);
  run._index = 4;
  ObjectManager.$gamePlayer.locate(3, 0);
  expect([warStartPlace(), fightPlace()]).toEqual([from, '']);
  run._index = AT_WAR + 1;
  expect(fightPlace()).toBe(from);
});

it('leads to the choice of heroes, without the talk before it', async () => {
  await comesBack({ gkId: 3, from, heroes: [1, 4], end: 'broken', cost: 12 });
  expect(told).toEqual(['“决战”打到一半断了，算作撤退。\n用去军粮12，阵中所长的经验不计。']);
  expect(chosen).toHaveBeenCalledTimes(1);
  expect(message().isBusy()).toBe(false);
  expect(brokenWar.id).toBe(3);
  expect(brokenWar.heroes).toEqual([1, 4]);
  expect([ObjectManager.$gamePlayer.x, map().isEventRunning()]).toEqual([3, true]);
});

it.each([
  ['won', 11],
  ['lost', 21],
] as const)('goes on behind a war that was %s', async (end, expected) => {
  await comesBack({ gkId: 3, from, end });
  expect([outcome(), chosen.mock.calls.length, map().isEventRunning()]).toEqual([expected, 0, false]);
});

it('goes on behind a formation battle without a word, and counts the victory', async () => {
  await comesBack({ gkId: 0, from, end: 'won' });
  expect([told, outcome(), GameDataManager.gameSystem.winCount()]).toEqual([[], 11, 1]);
});

it.each([
  ['no war was lost', null, 0],
  ['the story has changed since', { gkId: 3, from: '1 2 0 9 3 0', end: 'broken' } as const, 1],
  ['nobody knows where it began', { gkId: 3, end: 'broken' } as const, 1],
])('lets the player be where %s', async (_, war, words) => {
  await comesBack(war);
  expect([told.length, chosen.mock.calls.length, map().isEventRunning()]).toEqual([words, 0, false]);
});

it.each([
  ['the campaign never comes', 'broken', [1, 0, false]],
  ['the war was won before', 'won', [1, 11, false]],
] as const)('lets the player go on after ten seconds where %s', async (_, end, expected) => {
  vi.useFakeTimers();
  vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValue(true);
  services.SRPGApp.history = noneYet();
  const isBack = comesBack({ gkId: 3, from, end });
  await vi.advanceTimersByTimeAsync(9000);
  expect(told).toEqual([]);
  await vi.advanceTimersByTimeAsync(2000);
  await isBack;
  expect([told.length, outcome(), map().isEventRunning()]).toEqual(expected);
  vi.useRealTimers();
});

it('goes to the map of the war first', async () => {
  await comesBack({ gkId: 3, from: `5${from.slice(1)}`, end: 'broken' });
  const player = ObjectManager.$gamePlayer;
  expect([player.isTransferring(), player.newMapId(), told]).toEqual([true, 5, []]);
});

it('finds a war there whose event has the number of the story that has brought the player', async () => {
  const war = { gkId: 3, from, end: 'broken' } as const;
  vi.spyOn(HttpManager, 'getLastBattle').mockResolvedValue({ state: 0, data: { war, food: 1 } });
  const run = map().getInterpreter();
  run.setup(list(command(230, 9)), 2);
  run._mapId = 9;
  await resumeLastWar();
  steps(3);
  expect([told.length, chosen.mock.calls.length]).toEqual([1, 1]);
});
