/** Tests that the player returns to the map after every end of a tactics battle, whatever the server replies. */
import { beforeEach, expect, it, vi } from 'vitest';
import '../../app/screens/ScreenManager';
import { HttpManager } from '../../net/HttpManager';
import { answered } from '../../net/testing';
import { newGame, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import '../../state/play/Game_System';
import '../../state/play/Game_Temp';
import { SRPGApp } from '../../tactics/SRPGApp';
import { newBattle, newCampaign } from '../../tactics/testing';
import { BattleManager } from '../BattleManager';
import { ZqBattleEndController } from '../result/ZqBattleEndController';
import { settlement } from '../testing';

const result = () => ZqBattleEndController.getInstance();

beforeEach(() => {
  newGame({}, 'tactics');
  newCampaign();
  ownHeroes(1, 2);
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  GameDataManager.$playerInfo.food = 10;
  Object.assign(ObjectManager.$gameMap, { insertActor: vi.fn() });
  newBattle([
    { id: 0, x: 1, y: 1 },
    { id: 1, x: 2, y: 1 },
  ]);
  SRPGApp.history.actorBattleGainData.setActorGetExpData(2, 30);
});

it.each([
  ['won', true],
  ['lost', false],
] as const)('a battle that is %s is settled, shown and left once', async (_, isVictory) => {
  const asked = vi.spyOn(HttpManager, 'battleRewardsZhanqi').mockResolvedValue({ state: 0, data: settlement() });
  const after = vi.fn();
  // An event that has started an earlier battle must not be informed about this one.
  const other = vi.fn();
  BattleManager.setEventCallback(other);
  (isVictory ? BattleManager.old_processVictoryzhanqi : BattleManager.processDefeatzhanqi)(true, after);
  await answered();
  expect(asked.mock.lastCall![0].map(({ actorID, addExp }) => [actorID, addExp])).toEqual([
    [1, 0],
    [2, isVictory ? 30 : 0],
  ]);
  expect([after.mock.calls, GameDataManager.$playerInfo.food, BattleManager.isBusy()]).toEqual([[], 6, true]);
  result().remove();
  result().remove();
  expect([after.mock.calls, BattleManager.isBusy(), other.mock.calls]).toEqual([[[true]], false, []]);
});

it('shows helpers as strong as they have fought', async () => {
  vi.spyOn(HttpManager, 'battleRewardsZhanqi').mockResolvedValue({ state: 0, data: settlement() });
  const [own, helper] = [1, 6];
  newBattle([
    { id: own, x: 1, y: 1, level: 9 },
    { id: helper, x: 2, y: 1, level: 23 },
  ]);
  BattleManager.old_processVictoryzhanqi(true, vi.fn());
  await answered();
  const { cells } = result().init()['_battleEndLayer'].List_hero;
  expect(cells.map(({ Text_lv }) => Text_lv.text)).toEqual(['10级', '23级']);
  result().remove();
});

it('a battle that the server refuses is left at once, with its words', async () => {
  vi.spyOn(HttpManager, 'battleRewardsZhanqi').mockResolvedValue({ state: 1, data: '战斗已经结算' });
  const after = vi.fn();
  BattleManager.old_processVictoryzhanqi(true, after);
  await answered();
  expect([after.mock.calls, BattleManager.isBusy()]).toEqual([[[false, '战斗已经结算']], false]);
});
