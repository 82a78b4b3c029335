/** Tests that campaigns are restored as they were saved, and that damaged saves change nothing. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { press } from '../../engine/testing';
import { HttpManager } from '../../net/HttpManager';
import { asCall } from '../../net/testing';
import { newGame, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { SRPGApp } from '../SRPGApp';
import { newCampaign } from '../testing';
import { CunDangController } from './CunDangController';
import '../../map/interpreter/EnterBattleTool';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { noneYet } from '../../state/store/GameData';

const controller = CunDangController.getInstance();
const listed = () => controller['_cunDangLayer']?.['ui'].List_achieve.array as { ID: number; time: string }[];
const kept = new Map<number, string>();
const scenes: unknown[] = [];
const hud = { remove: vi.fn() };
const Scene_Rede = class {};
const Scene_SBattle = class {};

beforeEach(() => {
  newGame({}, 'tactics');
  newCampaign();
  ownHeroes(1, 2, 3);
  kept.clear();
  scenes.length = 0;
  Object.assign(services, { Scene_Rede, Scene_SBattle, MainMenuController: { getInstance: () => hud } });
  vi.spyOn(SceneManager, 'goto').mockImplementation((scene) => void scenes.push(scene));
  vi.spyOn(GameDataManager, 'loadWarHeroData').mockImplementation(() => {});
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  vi.spyOn(HttpManager, 'getallhistory').mockImplementation(
    asCall((answer) => {
      answer!({
        state: 0,
        data: [
          { ID: 7, time: '昨日' },
          { ID: '3', time: '' },
        ],
      } as never);
    }),
  );
  vi.spyOn(HttpManager, 'uploadhistory').mockImplementation(
    asCall((id, data, answer) => {
      kept.set(id, data);
      answer!({ state: 0, data: { time: '今日' } });
    }),
  );
  vi.spyOn(HttpManager, 'downloadhistory').mockImplementation(
    asCall((id, answer) => {
      const data = kept.get(id);
      answer!((data ? { state: 0, data: { data } } : { state: 1, data: '这里没有存档' }) as never);
    }),
  );
  controller.remove();
  controller.showCunDangLayer();
});

it('a campaign is kept in its place and goes on from there with an army', () => {
  const { history } = SRPGApp;
  Object.assign(history, { game_scene: 2, game_state: 3, battle_name: '决战' });
  Object.assign(SRPGApp.trData.GkInfo.get(2)!, { fixHid: '1', numberLimit: 5 });
  history.var2[4080] = 12;
  history.var2[7] = Number.NaN;
  controller.upload(3);
  expect(listed().map(({ time }) => time)).toEqual(['', '', '', '今日', '', '', '', '昨日', '', '']);

  Object.assign(history, { game_scene: 1, game_state: -1, battle_name: '' });
  history.var2[4080] = 0;
  controller.download(3);
  expect(history.game_scene).toBe(2);
  expect(history.battle_name).toBe('决战');
  expect(history.var2[4080]).toBe(12);
  expect(history.var2[7]).toBe(0);
  expect([scenes, listed(), history.battleOwn.length]).toEqual([[Scene_SBattle], undefined, 3]);
});

it('a short text of the server itself leads to its story', () => {
  const names = { event_name: '', scene_name: '', battle_name: '', chapter_name: '' };
  kept.set(0, JSON.stringify({ game_scene: 1, game_state: 2, var1: [], var2: [5], var3: [], ...names }));
  const { length } = SRPGApp.history.var2;
  controller.download(0);
  expect([scenes, SRPGApp.history.var2[0], SRPGApp.history.var2.length]).toEqual([[Scene_Rede], 5, length]);
});

it('a campaign that has not come is neither kept nor written over, and the player hears why', () => {
  const toasts = vi.mocked(TipsLayer.getInstance().displayTips);
  kept.set(3, '{"game_scene":1}');
  SRPGApp.history = noneYet();
  controller.upload(3);
  controller.download(3);
  expect(toasts.mock.calls.map(([text]) => text)).toEqual(Array(2).fill('战役数据尚未载入，请重新登录后再试'));
  expect([kept.get(3), scenes]).toEqual(['{"game_scene":1}', []]);
});

describe('amid a war', () => {
  const tap = (place: number) => controller['_cunDangLayer']!['ui'].List_achieve.clickHandler(place);
  const question = () => controller['_cunDangLayer']!['question'];
  const battle = { scr: {}, script_handler: { isEnd: false } };
  const story = { clear: vi.fn() };

  beforeEach(() => {
    Object.assign(services, { BattleControler: { sBattleCtrl: battle } });
    ObjectManager.$gameMap = { getInterpreter: () => story } as never;
    story.clear.mockClear();
    battle.script_handler.isEnd = false;
  });
  afterEach(() => void Object.assign(services, { BattleControler: undefined }));

  it.each([
    ['another one', 1, 1],
    ['the same one', 2, 0],
  ])('%s is read after a question, and ends it; only the same one counts for the story', (_, running, ended) => {
    Object.assign(SRPGApp.history, { game_scene: 2, game_state: 3 });
    controller.upload(7);
    SRPGApp.history.game_scene = running;
    tap(7);
    expect([question().staged, scenes]).toEqual([true, []]);
    press(question().Button_Sell);
    expect([battle.script_handler.isEnd, scenes]).toEqual([true, [Scene_SBattle]]);
    expect(story.clear).toHaveBeenCalledTimes(ended);
  });

  it('nothing is read between its end and the result', () => {
    Object.assign(SRPGApp.history, { game_scene: 2, game_state: 3, game_isFinish: true });
    controller.upload(7);
    tap(7);
    press(question().Button_Sell);
    expect(scenes).toEqual([]);
  });

  it('a campaign from before its first war is refused, and the war goes on as it was', () => {
    const { history } = SRPGApp;
    Object.assign(history, { game_scene: 0, game_state: -1 });
    controller.upload(7);
    Object.assign(history, { game_scene: 2, game_state: 3 });
    history.var2[7] = 12;
    tap(7);
    press(question().Button_Sell);
    expect(vi.mocked(TipsLayer.getInstance().displayTips).mock.lastCall![0]).toBe(
      '这一页还没有战事，打完眼下这一仗再来读',
    );
    expect(history.game_scene).toBe(2);
    expect(history.game_state).toBe(3);
    expect(history.var2[7]).toBe(12);
    expect([battle.script_handler.isEnd, scenes, listed().length]).toEqual([false, [], 10]);
  });
});

it.each([
  ['nothing is kept', undefined],
  ['the text is cut off', '{"game_scene":1,"var1":[0'],
  ['nobody knows the stage', '{"game_scene":99}'],
  ['a variable is no number', '{"game_scene":1,"game_state":3,"var1":["x"],"var2":[],"var3":[]}'],
])('changes nothing where %s', (_, text) => {
  if (text) kept.set(5, text);
  const before = { ...SRPGApp.history };
  controller.download(5);
  expect(SRPGApp.history).toEqual(before);
  expect([scenes, listed().length]).toEqual([[], 10]);
});
