import { beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { FormationsData } from '../../battle/formation/FormationsData';
import { settle } from '../../engine/testing';
import { formation, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { BattleType, Outcome } from '../../state/battleTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Command } from '../api/Command';
import { command, event, list, openMap, page, steps } from '../testing';
import { EnterBattleTool } from './EnterBattleTool';

const TROOP = 5;
const map = () => ObjectManager.$gameMap;
const noted = () => GameDataManager.gameVariables.value(1);
const branch = (code: number, digit: number) => [
  command(code),
  { ...command(122, 1, 1, 0, 0, digit), indent: 1 },
  { ...command(0), indent: 1 },
];
const story = list(
  command(301, 0, TROOP, false, true),
  ...branch(601, 1),
  ...branch(602, 2),
  ...branch(603, 3),
  command(604),
);

/** Parameters of the last request for enemies, and the function that answers it. */
let asked: unknown[];
let answer: (reply: object) => void;
const battle = { setup: vi.fn(), setupUseServerData: vi.fn(), begins: vi.fn(), finish: (_result: number) => {} };
const told = vi.fn();

function open(note = ''): void {
  openMap(['...'], { events: [{ ...event(1, 1, 0, page({ image: { direction: 6 }, list: story })), note }] });
  map().event(1)!.start();
  steps(1);
}

beforeEach(() => {
  asked = [];
  for (const mock of [battle.setup, battle.setupUseServerData, battle.begins, told]) mock.mockReset();
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(told);
  vi.spyOn(SceneManager, 'push').mockImplementation(battle.begins);
  vi.spyOn(services.BattleManager, 'setup').mockImplementation(battle.setup);
  vi.spyOn(services.BattleManager, 'setupUseServerData').mockImplementation(battle.setupUseServerData);
  vi.spyOn(services.BattleManager, 'setEventCallback').mockImplementation((callback) => {
    battle.finish = callback!;
  });
  vi.spyOn(services.BattleManager, 'heroFormation').mockReturnValue([
    [7, 0, 0],
    [0, 0, 9],
    [0, 8, 0],
  ]);
  Object.assign(services, {
    HttpManager: {
      getEnemyTroopID: (...question: unknown[]) => {
        answer = question.pop() as typeof answer;
        asked = question;
      },
      getskilldata: async () => ({ state: 0, data: { bonds: 1 } }),
    },
  });
  vi.spyOn(Command, 'resetPvpCount').mockImplementation(() => {});
  FormationsData.setFarmType(0);
});

describe('a battle of a story', () => {
  it.each([
    [Outcome.WON, 1],
    [Outcome.LEFT, 2],
    [Outcome.LOST, 3],
  ])('that ends with %i goes on in its branch', (result, digit) => {
    open();
    // Neither the closed page of another story nor a late reply may release this story.
    map().setMapTaskExcute(false);
    steps(30);
    expect([noted(), battle.begins.mock.calls.length]).toEqual([0, 0]);
    answer({ state: 0, data: { enemyTroopID: TROOP, enemyLevel: 12 } });
    expect(battle.setup).toHaveBeenCalledWith(TROOP, false, true);
    expect(services.BattleManager.getTempLevel()).toBe(12);
    battle.finish(result);
    steps(1);
    expect(noted()).toBe(digit);
  });

  it.each([
    ['', 0, 3],
    ['auto1', 0, 1],
    ['auto10', 14, 1],
    ['auto11', 0, 6],
    ['', 14, 2],
    ['', 15, 3],
    ['', 119, 4],
    ['', 120, 3],
  ])('of one noted "%s" for the farm %i is of type %i', (note, farm, type) => {
    vi.spyOn(FormationsData, 'isTmp').mockReturnValue(farm > 0);
    Object.assign(services, { FormationsData });
    FormationsData.setFarmType(farm);
    open(note);
    Object.assign(services, { FormationsData });
    expect(asked.slice(0, 4)).toEqual([1, type, [7, 9, 8], TROOP]);
  });

  it('that comes to nothing is not won because the last one was', () => {
    open();
    answer({ state: 0, data: { enemyTroopID: TROOP, enemyLevel: 12 } });
    battle.finish(Outcome.WON);
    steps(2);
    GameDataManager.gameVariables.setValue(1, 0);
    map().event(1)!.start();
    steps(1);
    answer({ state: 0, data: { enemyTroopID: 99_999 } });
    steps(2);
    expect([noted(), map().isEventRunning()]).toEqual([0, false]);
  });

  it('whose opponent has gone while his words were read says so', () => {
    openMap(['...'], { events: [event(1, 1, 0, page({ list: story }))] });
    map().event(1)!.start();
    map().setupStartingEvent();
    map()._events[1] = null;
    steps(1);
    expect([told.mock.calls, asked]).toEqual([[['对手已经离开地图']], []]);
  });

  it('that the server refuses ends the story, and lets everybody go', () => {
    FormationsData.setTmp(true);
    services.BattleManager.setTempLevel(40);
    open();
    answer({ state: 5, data: '不可出战' });
    steps(1);
    expect([FormationsData.isTmpFormation, services.BattleManager.getTempLevel()]).toEqual([false, 0]);
    expect(told).toHaveBeenCalledWith('不可出战');
    expect(noted()).toBe(0);
    expect(map().isEventRunning()).toBe(false);
    expect(map().isMapTaskExecute()).toBe(false);
    expect(map().event(1)!.direction()).toBe(6);
  });
});

describe('enemies', () => {
  const heroes = [{ actorID: 3 }];
  it.each<[string, number, object, 'troop' | 'heroes' | 'nobody']>([
    ['of the tables', BattleType.STORY, { enemyTroopID: TROOP }, 'troop'],
    ['that the tables lack', BattleType.STORY, { enemyTroopID: 99_999 }, 'nobody'],
    ['of no troop', BattleType.STORY, { enemyTroopID: 0, enemies: heroes }, 'nobody'],
    ['who hold a mine', BattleType.PUBLIC_FARM, { enemyTroopID: 0, enemies: heroes }, 'heroes'],
    ['who hold none yet', BattleType.PUBLIC_FARM, { enemyTroopID: 0, enemies: [] }, 'nobody'],
    ['of another player', BattleType.PLAYER, { enemyTroopID: 0, enemies: heroes }, 'heroes'],
    ['under a tree', BattleType.TREE, { enemyTroopID: -1, enemies: heroes }, 'heroes'],
    ['of a rival', BattleType.ARENA, { enemyTroopID: 0, enemies: heroes, enemyUID: 4 }, 'heroes'],
    ['that are one', BattleType.BOSS, { enemyTroopID: TROOP, bigBossHP: 5, bigBossMaxHP: 9 }, 'troop'],
    ['that have fallen meanwhile', BattleType.BOSS, { enemyTroopID: TROOP, bigBossHP: 5, bigBossMaxHP: 9 }, 'nobody'],
  ])('%s', async (who, type, data, met) => {
    const isPveBegin = () => !who.includes('fallen');
    const boss = { isPveBegin, setBossRealTimeHP: vi.fn(), setBossMaxHP: vi.fn() };
    Object.assign(services, { PveController: { getInstance: () => boss } });
    open();
    answer({ state: 0, data: { enemyTroopID: 0 } });
    asked = [];
    const standing: number[] = [];
    const sides = () => battle.setup.mock.calls.length + battle.setupUseServerData.mock.calls.length;
    vi.spyOn(services.TADataManager, 'trackDealFight').mockImplementation(() => void standing.push(sides()));
    map().getInterpreter().setupBattle({ type, formation: formation.formation });
    answer({ state: 0, data });
    // The story waits until all replies have come, including the one with the opponent's bonds.
    steps(1);
    await settle();
    const begun = [battle.setup, battle.setupUseServerData, battle.begins].map((mock) => mock.mock.calls.length);
    expect(begun).toEqual({ troop: [1, 0, 1], heroes: [0, 1, 1], nobody: [0, 0, 0] }[met]);
    // The report names both sides, so they have to be set up before it is sent.
    expect(standing).toEqual(met === 'nobody' ? [] : [1]);
    expect(map().isMapTaskExecute()).toBe(false);
    Object.assign(services, { PveController: undefined });
  });

  it.each([
    ['maps', false],
    ['wars', true],
  ])('who are players of a realm of %s are met with a line-up of their own, or not at all', (_, hasWars) => {
    vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValueOnce(hasWars);
    const showTempFormation = vi.fn();
    Object.assign(services, { FormationController: { getInstance: () => ({ showTempFormation }) } });
    open('pvp1234');
    expect([asked, map().isEventRunning()]).toEqual([[], true]);
    showTempFormation.mock.calls[0]![1]();
    expect([asked[1], asked[10]]).toEqual([7, 1234]);
    answer({ state: 0, data: { enemyTroopID: 0, enemies: [] } });
    GameDataManager.$dataMap.events[1] = null;
    map()._events[1] = null;
    FormationsData.setTmp(true);
    showTempFormation.mock.calls[0]![1]();
    expect(told).toHaveBeenCalledWith('对手已经离开地图');
    expect([map().isMapTaskExecute(), FormationsData.isTmpFormation]).toEqual([false, false]);
    Object.assign(services, { FormationController: undefined });
  });
});

it('a map realm goes to war only with heroes who have been chosen for it, or with a lent army', () => {
  const enters = vi.spyOn(EnterBattleTool.getinstance(), 'enterBattle').mockReturnValue(true);
  const warid = GameDataManager.$dataTroops[TROOP]!.warid;
  const campaigns = [
    { battleOwn: [], game_scene: warid },
    { battleOwn: [{}], game_scene: warid + 1 },
    { battleOwn: [{}], game_scene: warid },
    { battleOwn: [], game_scene: warid, lends: true },
  ];
  const wars = campaigns.map(({ lends, ...history }) => {
    const GkInfo = new Map(lends ? [[warid ?? 0, { numberLimit: 0 }]] : []);
    Object.assign(services, { SRPGApp: { history, trData: { GkInfo } } });
    asked = [];
    open();
    return [enters.mock.calls.length, asked.length > 0];
  });
  enters.mockRestore();
  expect(wars).toEqual([
    [0, true],
    [0, true],
    [1, false],
    [2, false],
  ]);
  Object.assign(services, { SRPGApp: undefined });
});

describe('in the tactics mode', () => {
  const stages = (...rows: { warId: number; fixHid: string; enemyLv: number[] }[]) => ({
    GkInfo: new Map(rows.map((row) => [row.warId, row])),
  });

  it('a stage that is missing counts as left', () => {
    vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValueOnce(true);
    Object.assign(services, { SRPGApp: { trData: stages(), history: {} } });
    open();
    expect([noted(), told.mock.calls.length]).toEqual([2, 1]);
  });

  it('own heroes bring their strength, others get that of the stage', () => {
    openMap(['.']);
    const [hero] = ownHeroes(2);
    const units = [1, 4].map((actor_id) => ({ actor_id, Rm_Hp: 0, SetActorLv: vi.fn() }));
    const history = { battleOwn: units, var1: {}, game_scene: 3, SetMaxRound: vi.fn(), AddBattleOwn: vi.fn() };
    const trData = stages({ warId: 0, fixHid: '2&35', enemyLv: [17] });
    Object.assign(services, { SRPGApp: { trData, history }, Scene_SBattle: class {} });
    vi.spyOn(GameDataManager, 'loadWarHeroData').mockImplementation(() => {});
    const enters = vi.spyOn(SceneManager, 'goto').mockImplementation(() => {});
    EnterBattleTool.getinstance().enterBattle(99);
    expect([history.game_scene, history.AddBattleOwn.mock.calls, enters.mock.calls.length]).toEqual([0, [[1]], 1]);
    expect(units.map(({ Rm_Hp, SetActorLv }) => [Rm_Hp, SetActorLv.mock.calls[0]![0]])).toEqual([
      [hero!.mhp, 10],
      [0, 17],
    ]);
  });
});
