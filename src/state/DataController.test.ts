import { beforeEach, describe, expect, it, vi } from 'vitest';
import { JsonEx } from '../engine/base/JsonEx';
import { formation, newGame, ownHeroes } from '../party/testing';
import { services } from '../services';
import { DataController } from './DataController';
import { GameDataManager } from './GameDataManager';
import { ObjectManager } from './ObjectManager';
import { Game_SelfSwitches } from './play/Game_SelfSwitches';
import { Game_Switches } from './play/Game_Switches';
import { Game_Variables } from './play/Game_Variables';

beforeEach(() => {
  newGame();
  GameDataManager.gameSwitches = new Game_Switches();
  GameDataManager.gameVariables = new Game_Variables();
  GameDataManager.gameSelfSwitches = new Game_SelfSwitches();
});

describe('switches and variables', () => {
  it.each<[written: unknown, read: unknown]>([
    [7.9, 7],
    [-0.5, -1],
    [undefined, 0],
    [false, 0],
    ['', 0],
    ['洛阳', '洛阳'],
    [true, true],
  ])('a variable set to %o reads %o', (written, read) => {
    DataController.setVariablesValue(5, written);
    expect(GameDataManager.gameVariables.value(5)).toBe(read);
  });

  it('only ids with a name in the system table are stored, and the map is refreshed', () => {
    const { requestRefresh } = ObjectManager.$gameMap;
    const beyond = GameDataManager.$dataSystem.variables.length;
    vi.mocked(requestRefresh).mockClear();
    for (const id of [0, beyond]) DataController.setVariablesValue(id, 3);
    expect(requestRefresh).not.toHaveBeenCalled();
    DataController.setVariablesValue(beyond - 1, 3);
    expect(requestRefresh).toHaveBeenCalledOnce();
    expect(GameDataManager.gameVariables._data).toHaveLength(beyond);
  });

  it('are restored from a save unchanged', () => {
    Object.assign(ObjectManager.$gamePlayer, { _realX: 4.25, _realY: 9 });
    DataController.setSwitchesValue(3, true);
    for (const on of [true, false]) DataController.setSelfSwitchesValue('12,7,A', on);
    DataController.setSelfSwitchesValue('12,8,B', true);

    const saved = JsonEx.parse<ReturnType<typeof DataController.makeSaveContents>>(
      JsonEx.stringify(DataController.makeSaveContents()),
    );
    expect(Object.keys(saved)).toEqual(['switches', 'variables', 'selfSwitches', 'mapID', 'mapX', 'mapY']);
    expect(saved).toMatchObject({ mapID: 1, mapX: 4.25, mapY: 9 });
    expect(saved.selfSwitches._data).toEqual({ '12,8,B': true });
    GameDataManager.gameSwitches = saved.switches as never;
    expect(GameDataManager.gameSwitches.value(3)).toBe(true);
  });
});

describe('an invasion', () => {
  const roster = (typeName: string, ...ids: number[]) => ({
    typeName,
    actors: ids.map((actorID) => ({ actorID, hp: 10, mp: 5 })),
  });
  const placed = () => formation.formation.flat().filter(Boolean);
  let answer: (reply: object) => void;

  beforeEach(() => {
    const wait = (...args: unknown[]) => {
      answer = args.at(-1) as typeof answer;
    };
    vi.spyOn(services.HttpManager, 'getManZuRuQinActors').mockImplementation(wait as never);
    vi.spyOn(services.HttpManager, 'manZuRuQinStateChange').mockImplementation(wait as never);
    ownHeroes(1, 2, 3);
    GameDataManager.isManZuRuQin = '南蛮';
  });

  it('keeps only heroes in the formation who are on its roster and free', () => {
    ObjectManager.$gameActors.actor(3)._isFarmer = 4;
    DataController.setManZuRuQinValue('南蛮');
    answer({ state: 0, data: { actors: [roster('山越', 2), roster('南蛮', 1, 3)] } });
    expect(GameDataManager.manZuRuQinActors.map((hero) => hero.actorId())).toEqual([1]);
    expect(placed()).toEqual([1]);
  });

  it('changes nothing before heroes were chosen', () => {
    DataController.setManZuRuQinValue('南蛮');
    answer({ state: 0, data: {} });
    expect(placed()).toEqual([1, 2, 3]);
  });

  it('ignores the reply for another invasion', () => {
    DataController.setManZuRuQinValue('南蛮');
    GameDataManager.isManZuRuQin = '山越';
    answer({ state: 0, data: { actors: [roster('南蛮', 1)] } });
    DataController.manZuRuQinStateChange('山越', 1, 1, 1, 1);
    answer({ state: 0, data: roster('南蛮', 1) });
    expect(placed()).toEqual([1, 2, 3]);
    answer({ state: 0, data: roster('山越', 2) });
    expect(placed()).toEqual([2]);
    expect(GameDataManager.manZuRuQinActorsHPMP?.typeName).toBe('山越');
  });
});
