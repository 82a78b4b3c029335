import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assemble, command, type Suite } from '../../../world/scripts/assemble';
import { SceneManager } from '../../app/scene/SceneManager';
import { newTalk } from '../../app/windows/testing';
import { services } from '../../services';
import { Chess } from '../Chess';
import { Const } from '../Const';
import type { SRPGApp } from '../SRPGApp';
import { Script } from '../script/Script';
import { ScriptHandler } from '../script/ScriptHandler';
import { newCampaign } from '../testing';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import './ChoiceBoxController';
import { Scene_Rede } from './Scene_Rede';
import { Spriteset_Rede } from './Spriteset_Rede';
import { REDE_STATE_MAP_NORMAL, REDE_STATE_NORMAL, REDE_STATE_WAIT_COMMAND } from './states';

let history: typeof SRPGApp.history;
let scene: Scene_Rede;
const goto = vi.spyOn(SceneManager, 'goto').mockImplementation(() => {});
const [battle, map] = [class {}, class {}];

/** Opens the scene of a story with this script. */
function play(...suites: Suite[]) {
  const load = ScriptHandler.prototype.LoadRFile;
  ScriptHandler.prototype.LoadRFile = function (_story, callback) {
    this.script_lists = this.script_parser.script_lists;
    this.script_parser.onRFileComplete(1, callback, [...assemble(suites)]);
  };
  // Without pictures the scene doesn't have to wait for any.
  history.imgRede1 = history.imgRede2 = [];
  scene = new Scene_Rede();
  ScriptHandler.prototype.LoadRFile = load;
}
const step = (count = 1) => {
  for (let done = 0; done < count; done++) scene.update();
};
const enters = (actor_id: number, x = 50, y = 50) => command('CMD_ACTOR_APPEAR', { actor_id, x, y, direction: 2 });
const walks = (actor_id: number, x: number, y: number) => command('CMD_ACTOR_MOVE', { actor_id, x, y, direction: 2 });
const unit = (id: number) => history.actors[id] as HistoryActor;

beforeEach(() => {
  // Otherwise the first access to the music would create a new campaign in the middle of a test.
  Chess.getInstance();
  history = newCampaign();
  newTalk();
  Script.setWaitMode('');
  Script.test_index = 0;
  goto.mockClear();
  Object.assign(services, { Scene_SBattle: battle, Scene_Map: map });
});

describe('a story', () => {
  it('plays its suites in their order, and leads to the battle', () => {
    play(
      [[enters(1)]],
      [[command('CMD_DELAY_SET', { delay: 5 }), command('CMD_SCENE_CHANGE', { scene_id: 4 })]],
      [[enters(2)]],
    );
    step();
    expect([history.RedeActor[0]?.actor_id, history.game_state]).toEqual([1, 2]);
    step(30);
    expect(goto.mock.calls[0]).toEqual([battle]);
    expect(history.RedeActorNum).toBe(1);
  });

  it('begins although an earlier one was left at a question', () => {
    Script.setWaitMode('choiceBox');
    play([[enters(1), command('CMD_DELAY_SET', { delay: 99 })]]);
    step();
    expect(history.RedeActorNum).toBe(1);
  });

  it('that is left midway leaves the campaign where it was, so that it can be saved', () => {
    history.game_state = Const.GAME_STATE_BATTLE;
    play([[enters(1), command('CMD_DELAY_SET', { delay: 99 })]]);
    step();
    expect(history.game_state).toBe(Const.GAME_STATE_REDE);
    scene.terminate();
    expect(history.game_state).toBe(Const.GAME_STATE_BATTLE);
  });

  it('that cannot be had leads back to the map', () => {
    scene.onHandlerComplete(null);
    expect(goto.mock.calls).toEqual([[map]]);
  });

  it('that ends the game shows its last picture once, until the player leaves it for the map', () => {
    play([[command('CMD_GAME_ENDING', {})]]);
    const { numChildren } = scene;
    step(5);
    expect([scene.numChildren, goto.mock.calls]).toEqual([numChildren + 1, []]);
    scene.children.at(-1)!.clicked({ stopPropagation: () => {} } as never);
    expect(goto.mock.calls).toEqual([[map]]);
  });

  it('lets figures that follow each other in the script walk together, and goes on when all have come', () => {
    play([
      [
        enters(1),
        enters(2),
        walks(1, 53, 52),
        walks(2, 50, 51),
        command('CMD_CLEAR_ACTOR'),
        command('CMD_DELAY_SET', { delay: 99 }),
      ],
    ]);
    step();
    expect([unit(1).x, unit(2).y]).toEqual([51, 51]);
    step(4);
    expect([unit(1), history.RedeActorNum]).toMatchObject([{ x: 53, y: 51 }, 2]);
    step();
    expect(unit(1)).toMatchObject({ x: 53, y: 52, style: 0, direction: 2 });
    step();
    expect([history.RedeActorNum, scene.rede_state]).toEqual([0, REDE_STATE_NORMAL]);
  });

  it('waits in free walks for the player, and runs once for each figure that he speaks to', () => {
    const called = (actor_id: number) => [
      command('CMD_TEST_ACTOR_CLICKED', { actor_id }),
      command('CMD_SET_VALUE', { id: actor_id, value: 1 }),
    ];
    play([[command('CMD_CLEAR_ACTOR'), enters(1), enters(2), command('CMD_28', { actorid: 1 }), called(1), called(2)]]);
    step(5);
    expect(scene.rede_state).toBe(REDE_STATE_WAIT_COMMAND);
    expect(scene.wait_click).toBe(1);
    expect(history.var1[1]).toBe(0);
    expect(history.var1[2]).toBe(0);
    scene.mcHeroList.mcHeroes[1]!.event('mousedown');
    step(2);
    expect(scene.wait_click).toBe(1);
    expect(history.var1[1]).toBe(0);
    expect(history.var1[2]).toBe(1);
  });

  it('writes captions while it goes on, and leaves a line that is written already to be read', () => {
    const tells = (info: string) => command('CMD_MAP_TELL_INFO', { info, page: 1, delay: 1 });
    play([
      [
        command('CMD_BG_SET', { bg_type: 1 }),
        tells('天下'),
        command('CMD_DELAY_SET', { delay: 10 }),
        tells(''),
        enters(1),
        command('CMD_DELAY_SET', { delay: 999 }),
      ],
    ]);
    step(5);
    expect([scene.rede_state, scene.cur_index]).toEqual([REDE_STATE_MAP_NORMAL, 2]);
    step(50);
    expect(history.RedeActorNum).toBe(0);
    step(100);
    expect(history.RedeActorNum).toBe(1);
  });
});

describe('figures', () => {
  const stand = (...ids: (number | null)[]) => {
    Object.assign(history, { RedeActor: ids.map((id) => (id === null ? null : unit(id))), RedeActorNum: ids.length });
  };

  it('stand on the stage by their slots; empty slots and those behind the last one have none', () => {
    const figures = new Spriteset_Rede({ rede_state: REDE_STATE_NORMAL, cur_actor: null });
    const seen = () => figures.mcHeroes.flatMap((clip, slot) => (clip ? [slot] : []));
    stand(1, null, 2, 3);
    Object.assign(unit(2), { x: 50, y: 40, direction: 3 });
    figures.updateNormal();
    expect(seen()).toEqual([0, 2, 3]);
    expect(figures.mcHeroes[2]).toMatchObject({ x: 388, y: 106, address: expect.stringContaining('/4.png') });
    history.RedeActorNum = 0;
    figures.updateNormal();
    expect(seen()).toEqual([]);
  });

  it('travel over the map two pixels a step', () => {
    const state = { rede_state: 6, cur_actor: unit(1) as HistoryActor | null };
    const figures = new Spriteset_Rede(state);
    stand(1);
    Object.assign(unit(1), { x: 100, y: 50, dest_x: 105, dest_y: 50 });
    const places = [1, 2, 3].map(() => {
      figures.updateMap();
      return [figures.mcMapHeroes[0]!.x, state.rede_state];
    });
    expect([places, state.cur_actor]).toEqual([
      [
        [102, 6],
        [104, 6],
        [105, 4],
      ],
      null,
    ]);
  });

  it('walk freely round each other by the shortest way, and nowhere without ground', () => {
    const figures = new Spriteset_Rede({ rede_state: REDE_STATE_NORMAL, cur_actor: null });
    stand(1, 2);
    Object.assign(unit(1), { x: 50, y: 50, dest_x: 57, dest_y: 50 });
    Object.assign(unit(2), { x: 52, y: 50 });
    const way = () => {
      figures.GenerateFreeMoveList(unit(1));
      return Sprite_SBattlerMove.moveList?.[0]?.path.length;
    };
    expect(way()).toBeUndefined();
    history.map_array_r = Array.from({ length: 100 }, () => new Array(100).fill(255));
    expect(way()).toBe(11);
    unit(1).dest_x = 55;
    expect(way()).toBeUndefined();
    Object.assign(unit(1), { dest_x: 50, dest_y: 53, ai_type: 3 });
    figures.redeMoveList = [unit(1)];
    figures.paintFreeMove();
    expect(unit(1)).toMatchObject({ x: 50, y: 50, direction: 2 });
    for (let steps = 0; steps < 3; steps++) figures.paintFreeMove();
    expect([unit(1), figures.redeMoveList]).toMatchObject([{ x: 50, y: 53, direction: 3 }, []]);
  });
});
