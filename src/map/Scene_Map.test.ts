import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Input } from '../app/input/Input';
import { TouchInput } from '../app/input/TouchInput';
import { TipsLayer } from '../app/popups/TipsLayer';
import type { Scene_Base } from '../app/scene/Scene_Base';
import { SceneManager } from '../app/scene/SceneManager';
import { AudioManager } from '../app/sound/AudioManager';
import { advance, finishLoading, serveFiles, useTestClock } from '../engine/testing';
import '../modules';
import { services } from '../services';
import { Code } from '../state/commandCodes';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import { Scene_Map } from './Scene_Map';
import { command, event, list, openMap, page } from './testing';
import { Daylight } from './view/Daylight';

const FIELD = Array(30).fill('.'.repeat(40));
let restore: () => void;
let scene: Scene_Map;

/** Answers a request for a map with the map that is already loaded. */
const mapComes = vi.fn((_id, _type, answer) => answer({ state: 0, data: { mapData: GameDataManager.$mapData[1] } }));

beforeEach(() => {
  restore = useTestClock();
  serveFiles({});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const talks = page({ image: { characterName: 'a' }, list: list(command(Code.COMMENT, '')) });
  const free = page({ image: talks.image, list: talks.list, priorityType: 0 });
  const way = page({ priorityType: 0, trigger: 1, list: talks.list });
  openMap(FIELD, {
    events: [
      event(1, 22, 15, talks),
      event(2, 23, 15, talks),
      event(3, 23, 14, talks),
      event(4, 24, 15, free),
      event(5, 25, 15, talks),
      event(6, 25, 14, way),
      event(7, 20, 15, free),
    ],
  });
  GameDataManager.$mapData = { 1: GameDataManager.$dataMap };
  vi.spyOn(GameDataManager, 'getIsLocalData').mockReturnValue(false);
  vi.spyOn(services.HttpManager, 'downloadMapData').mockImplementation(mapComes as never);
  vi.spyOn(services.InterludeLayer.getInstance(), 'disappear').mockImplementation(() => {});
  SceneManager._previousIsBattle = false;
});
afterEach(() => {
  scene.destroy();
  restore();
  vi.restoreAllMocks();
});

/** Starts a new scene as `SceneManager` does. */
async function enter(): Promise<void> {
  scene = new Scene_Map();
  scene.create();
  for (let frame = 0; frame < 20 && !scene.isReady(); frame++) {
    await finishLoading();
    advance(16, 1);
  }
  scene.start();
  SceneManager._scene = scene;
}

describe('the save', () => {
  const upload = () => vi.spyOn(services.HttpManager, 'upload').mockResolvedValue({ state: 0 } as never);

  it.each([
    ['the second scene of a run', 1, null, false, false],
    ['the third one', 2, null, true, false],
    ['a meeting on the way, which leaves it to a later scene', 2, [0], false, true],
    ['a battle of a story', 2, [1], true, false],
    ['a battle for a field', 2, [2, 3], true, false],
    ['a battle for a public mine', 2, [2, 100], false, true],
  ] as const)('after %s', async (_, scenes, battle, sent, due) => {
    const uploads = upload();
    Object.assign(GameDataManager, { $changeSceneCount: scenes, $needUploadGame: false });
    SceneManager._previousIsBattle = battle !== null;
    vi.spyOn(services.BattleManager, 'getBattleType').mockReturnValue(battle?.[0] ?? 0);
    vi.spyOn(services.BattleManager, 'getFarmType').mockReturnValue((battle?.[1] ?? 0) as never);
    await enter();
    scene.update();
    scene.update();
    expect([uploads.mock.calls.length, GameDataManager.$needUploadGame]).toEqual([sent ? 1 : 0, due]);
  });
});

it('asks again for a map that could not be had', async () => {
  const toasts = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  const asks = vi.mocked(services.HttpManager.downloadMapData);
  asks.mockImplementationOnce(((_id: number, _type: string, answer: (reply: object) => void) =>
    answer({ state: 1 })) as never);
  scene = new Scene_Map();
  scene.create();
  expect([toasts.mock.calls[0], scene.isReady()]).toEqual([['下载地图失败1'], false]);
  advance(3000);
  await finishLoading();
  scene.isReady();
  expect([asks.mock.calls.length, scene._mapLoaded]).toEqual([2, true]);
});

it('tells which map has no file, where maps are files', async () => {
  const toasts = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  vi.mocked(GameDataManager.getIsLocalData).mockReturnValue(true);
  scene = new Scene_Map();
  scene.create();
  await finishLoading();
  expect(toasts).toHaveBeenCalledWith('下载地图失败1');
});

it('moves the ground in the same step as those who stand on it, and its light with it', async () => {
  const player = ObjectManager.$gamePlayer;
  GameDataManager.$dataMap.note = '<light:1>';
  player.locate(20, 15);
  await enter();
  const { _tilemap, _characterSprites } = scene._spriteset!;
  const ground = _tilemap.children[0]!;
  const light = _tilemap.children.find((child) => child instanceof Daylight)!;
  const distances = () => [_characterSprites[0]!.x - ground.x, light.x - ground.x];
  scene.update();
  const [before, start] = [distances(), ground.x];
  vi.spyOn(Input, 'dir4', 'get').mockReturnValue(6);
  for (let step = 0; step < 5; step++) {
    scene.update();
    expect(distances()).toEqual(before);
  }
  expect(ground.x).toBeLessThan(start);
});

it.each([
  ['his feet', 22, 15, 15],
  ['his face or name', 22, 14, 15],
  ['the ground behind him', 22, 13, 13],
  ['somebody behind him', 23, 14, 14],
  ['the face of somebody over whose tile others can walk', 24, 14, 15],
  ['a way behind him', 25, 14, 14],
  ['the ground behind the player, who stands on the same tile', 20, 14, 14],
])('a tap on somebody leads to him: on %s', async (_, x, y, goal) => {
  ObjectManager.$gamePlayer.locate(20, 15);
  await enter();
  const map = ObjectManager.$gameMap;
  vi.spyOn(TouchInput, 'isTriggered').mockReturnValue(true);
  vi.spyOn(TouchInput, 'x', 'get').mockReturnValue((x - map.displayX()) * map.tileWidth());
  vi.spyOn(TouchInput, 'y', 'get').mockReturnValue((y - map.displayY()) * map.tileHeight());
  scene.processMapTouch();
  const walk = GameDataManager.gameTemp;
  expect([walk.destinationX(), walk.destinationY()]).toEqual([x, goal]);
});

it.each([
  ['rests: a slow tap means the tile that it touched', 0, 26],
  ['moves: it leads the hero', 100, 28],
])('the map scrolls beneath a finger that %s', async (_, moved, goal) => {
  ObjectManager.$gamePlayer.locate(20, 15);
  await enter();
  const map = ObjectManager.$gameMap;
  const x = vi.spyOn(TouchInput, 'x', 'get').mockReturnValue((26 - map.displayX()) * map.tileWidth());
  vi.spyOn(TouchInput, 'isPressed').mockReturnValue(true);
  vi.spyOn(TouchInput, 'isTriggered').mockReturnValueOnce(true);
  for (let step = 0; step < 20; step++) {
    scene.processMapTouch();
    map.scrollRight(0.1);
    if (step === 10) x.mockReturnValue(TouchInput.x + moved);
  }
  expect(GameDataManager.gameTemp.destinationX()).toBe(goal);
});

it.each(['Scene_Battle', 'Scene_SBattle'] as const)('plays its music again after %s', async (name) => {
  const music = { name: '3', volume: 90 };
  await enter();
  AudioManager.playBgm(music);
  SceneManager._nextScene = new (services[name] as new () => Scene_Base)();
  scene.stop();
  SceneManager._nextScene = null;
  AudioManager.playBgm({ name: '7' });
  scene.destroy();
  await enter();
  expect(AudioManager.isCurrentBgm(music)).toBe(true);
});

it('waits for the light of its time of day, without which its ground stays black', async () => {
  GameDataManager.$dataMap.note = '<light:1>';
  scene = new Scene_Map();
  scene.create();
  await finishLoading();
  scene.isReady();
  expect([scene._mapLoaded, scene._mapResLoaded]).toEqual([true, false]);
  await finishLoading();
  scene.isReady();
  expect(scene._mapResLoaded).toBe(true);
});

it('keeps the clouds closed until its ground can be seen', async () => {
  const opens = vi.mocked(services.InterludeLayer.getInstance().disappear);
  ObjectManager.$gamePlayer.reserveTransfer(1, 20, 15);
  await enter();
  scene.update();
  expect(opens).not.toHaveBeenCalled();
  // The clouds also stay closed while a story prepares something on a dark screen.
  ObjectManager.$gameScreen.startFadeOut(1);
  const story = vi.spyOn(ObjectManager.$gameMap, 'isEventRunning').mockReturnValue(true);
  for (let step = 0; step < 60; step++) scene.update();
  expect(opens).not.toHaveBeenCalled();
  story.mockRestore();
  scene.update();
  expect(opens).toHaveBeenCalledOnce();
});
