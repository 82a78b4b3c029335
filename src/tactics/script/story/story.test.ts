import { beforeEach, describe, expect, it } from 'vitest';
import { ByteReader } from '../../../engine/base/ByteReader';
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import {
  REDE_STATE_MAP_FACE_DISAPPEAR,
  REDE_STATE_MAP_NORMAL,
  REDE_STATE_MAP_TELL_INFO,
  REDE_STATE_NORMAL,
} from '../../story/states';
import { commandOf, newCampaign } from '../../testing';
import { Script } from '../Script';
import { Script20_14_ActorTalk } from '../talk/Script20_14_ActorTalk';
import { Script41_29_MapFaceAppear } from './country/Script41_29_MapFaceAppear';
import { Script42_2a_MapFaceMove } from './country/Script42_2a_MapFaceMove';
import { Script43_2b_MapFaceDisAppear } from './country/Script43_2b_MapFaceDisAppear';
import { Script44_2c_MapTellInfo } from './country/Script44_2c_MapTellInfo';
import { Script104_68_PKStart } from './duels';
import { Script45_2d_TestActorClicked } from './figures/Script45_2d_TestActorClicked';
import { Script48_30_ActorAppear } from './figures/Script48_30_ActorAppear';
import { Script52_34_ActorAction } from './figures/Script52_34_ActorAction';
import { Script29_1d_PaletteSet } from './Script29_1d_PaletteSet';
import { Script32_20_HeadStateSet } from './Script32_20_HeadStateSet';
import { Script39_27_BGSet } from './Script39_27_BGSet';

let history: typeof SRPGApp.history;
let scene: Scene_Rede;

/** Runs a command of a story, and returns the number of steps that it takes. */
function tell(command: Script): number {
  let steps = 0;
  while (command.HandleRScript(scene) > 0) steps += 1;
  command.frame = command.need_frame = 0;
  return steps;
}

beforeEach(() => {
  history = newCampaign();
  Script.test_index = 0;
  scene = { rede_state: REDE_STATE_NORMAL, cur_actor: null, buf: [], cur_line: 0, cur_index: 0 } as never;
});

describe('places', () => {
  it.each([
    [{ bg_type: 0, waijing_id: 0 }, 0, 1],
    [{ bg_type: 2, neijing_id: 3 }, 0, 44],
    [{ bg_type: 2, neijing_id: 3 }, 123, 144],
    [{ bg_type: 1 }, 0, 115],
  ])('%j with %i shows picture %i', (fields, set, picture) => {
    history.var2[4071] = set;
    tell(commandOf(Script39_27_BGSet, fields));
    expect(history.imgBG).toContain(`img/Mmap/${picture}.jpg`);
    expect(scene.rede_state).toBe(fields.bg_type === 1 ? REDE_STATE_MAP_NORMAL : REDE_STATE_NORMAL);
  });

  it('empty the map of the country when the story leaves it', () => {
    Object.assign(history, { BG_index: 115, RedeActorNum: 3 });
    Object.assign(scene, { buf: ['一', '二', '三', '四'], cur_line: 4, cur_index: 9 });
    tell(commandOf(Script39_27_BGSet, { bg_type: 3 }));
    expect(history).toMatchObject({ BG_index: 115, RedeActorNum: 0 });
    expect(scene).toMatchObject({ rede_state: REDE_STATE_NORMAL, buf: ['', '', '', '四'], cur_line: 0, cur_index: 0 });
  });
});

it('a face comes, travels and goes; its place stays empty', () => {
  expect(tell(commandOf(Script41_29_MapFaceAppear, { actor_id: 3, x: 100, y: 50 }))).toBe(18);
  expect([scene.cur_actor, history.RedeActor[0]]).toEqual([history.actors[3], history.actors[3]]);
  const way = (x: number) => tell(commandOf(Script42_2a_MapFaceMove, { actor_id: 3, x, y: 50 }));
  expect([107, 108, 100].map(way)).toEqual([4, 5, 1]);
  expect(tell(commandOf(Script43_2b_MapFaceDisAppear, { actor_id: 3 }))).toBe(18);
  expect([history.RedeActor[0], history.RedeActorNum, scene.rede_state]).toEqual([
    null,
    1,
    REDE_STATE_MAP_FACE_DISAPPEAR,
  ]);
});

it('captions begin pages and lines, or go on', () => {
  const say = (info: string, page: number, line: number) => {
    tell(commandOf(Script44_2c_MapTellInfo, { info, page, line, delay: 3 }));
    return [...scene.buf, scene.cur_line];
  };
  expect(say('光和七年', 0, 0)).toEqual(['光和七年', 1]);
  expect(say('，黄巾起', 1, 0)).toEqual(['光和七年，黄巾起', 1]);
  expect(say('天下乱', 1, 1)).toEqual(['光和七年，黄巾起', '天下乱', 2]);
  expect(say('桃园', 0, 1)).toEqual(['桃园', 1]);
  expect(scene).toMatchObject({ rede_state: REDE_STATE_MAP_TELL_INFO, wait_click: 300 });
});

it('only the block of the figure that the player speaks to runs', () => {
  const isCalled = (actor_id: number) => commandOf(Script45_2d_TestActorClicked, { actor_id }).HandleRScript(scene);
  Script.test_index = 2;
  expect([isCalled(2), Script.test_index]).toEqual([-1, 1]);
  scene.cur_actor = history.actors[2]!;
  expect([isCalled(2), scene.cur_actor]).toEqual([0, history.actors[2]]);
  history.isFreeMove = 1;
  expect([isCalled(2), scene.cur_actor]).toEqual([0, null]);
});

it('figures take their places, and poses behind the steps of a walk', () => {
  const poses = [-2, 0, 1].map((style, actor_id) => {
    tell(commandOf(Script48_30_ActorAppear, { actor_id, x: 50, y: 40 + actor_id, direction: 2, style }));
    return history.actors[actor_id]!.style;
  });
  expect([poses, history.RedeActorNum]).toEqual([[0, 0, 3], 3]);
  tell(commandOf(Script48_30_ActorAppear, { actor_id: 9999 }));
  expect(history.RedeActorNum).toBe(3);
});

it.each([
  [{}, 'SHOW_BLACK_SCENE_BETWEEN_SCENES', 1, Script29_1d_PaletteSet, 20],
  [{}, 'SHOW_BLACK_SCENE_BETWEEN_SCENES', 2, Script29_1d_PaletteSet, 0],
  [{ style: -1 }, 'IS_TELMARIS', 1, Script52_34_ActorAction, 22],
  [{ style: 2 }, 'IS_TELMARIS', 1, Script52_34_ActorAction, 0],
])('%j with %s %i: %o rests for %i steps', (fields, rule, value, Kind, steps) => {
  Object.assign(SRPGApp.modConst, { [rule]: value });
  expect(tell(Object.assign(new Kind(), fields))).toBe(steps);
});

it('leading heroes change their faces; an unknown change only fetches the picture', () => {
  const change = (id: number) => commandOf(Script32_20_HeadStateSet, { id }).HandleScript();
  change(4);
  expect([history.actors[1]!.face_id, history.imgHead[225]]).toEqual([217, expect.stringContaining('faces/225.png')]);
  change(1);
  change(5);
  expect(history.actors[0]!.face_id).toBe(-3);
  expect(history.imgHead[2]).toContain('faces/2.png');
});

it('older files have more to read of a duel, and a conversation counts its pages', () => {
  const read = (command: Script, bytes: Uint8Array) => command.initPara(new ByteReader(bytes), 0);
  expect(read(new Script104_68_PKStart(), new Uint8Array(20))).toBe(8);
  SRPGApp.modConst.USE_PREVIOUS_SCRIPT_READING = 1;
  expect(read(new Script104_68_PKStart(), new Uint8Array(20))).toBe(12);
  const talk = new Script20_14_ActorTalk();
  read(talk, new TextEncoder().encode('\0\0&a\nb&c\nd\0'));
  expect(talk.messageLength).toBe(2);
});
