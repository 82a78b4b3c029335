import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SceneManager } from '../../app/scene/SceneManager';
import { FormationsData } from '../../battle/formation/FormationsData';
import { advance, settle } from '../../engine/testing';
import type { Game_Event } from '../../map/events/Game_Event';
import { enterMap, event, openMap, page } from '../../map/testing';
import '../../net/HttpManager';
import type { WildTree } from '../../net/routes/farms';
import { answerRequests, type Scripted } from '../../net/testing';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { SaplingController } from './SaplingController';
import { SaplingLayer } from './SaplingLayer';

class Sprite {
  constructor(readonly _character: Game_Event) {}
  fadeIn(): void {}
  destroy(): void {
    drawn.splice(drawn.indexOf(this), 1);
  }
}
const drawn: Sprite[] = [];
const trees = () => SaplingController.getInstance();
const onMap = () =>
  ObjectManager.$gameMap
    .events()
    .map((shown) => shown.event()!.name)
    .join(' ');
const tree = (treeID: number, name = `树${treeID}`, more: Partial<WildTree> = {}) =>
  ({
    ...{ treeID, activityID: 1, mapID: 1, x: 1, y: 0 },
    treeData: { name, characterName: '', characterPosition: 2, treetype: 4 },
    ...more,
  }) satisfies WildTree;

let answers: Record<string, Scripted>;

beforeEach(() => {
  drawn.length = 0;
  trees().clearSapling();
  openMap(['....'], { events: [event(1, 3, 0, page())] });
  Object.assign(services, { Sprite_Character: Sprite });
  const _tilemap = { children: drawn, addChild: (sprite: Sprite) => drawn.push(sprite) };
  SceneManager._scene = { _spriteset: { _tilemap, _characterSprites: [] } } as never;
  answers = {};
  answerRequests(({ address }) => answers[address.split('/').at(-1)!] ?? { state: 1, data: '' });
});
afterEach(() => vi.restoreAllMocks());

it('trees stand as long as the server tells of them, also after a battle, and stay behind on the way to another map', () => {
  const { _scene } = SceneManager;
  SceneManager._scene = {} as never;
  trees().addNewEvent(tree(1));
  expect(onMap()).toBe('EV001');
  SceneManager._scene = _scene;
  for (const one of [tree(1), tree(2, ''), tree(3), tree(1, '新树')]) trees().addNewEvent(one);
  expect(onMap()).toBe('EV001 树1 无名氏 树3');
  trees().removeTree([null, tree(1), tree(3, '', { mapID: 5 })]);
  expect([onMap(), drawn.length]).toEqual(['EV001 树1 树3', 2]);

  GameDataManager.$dataMap = { ...GameDataManager.$dataMap, events: [null, event(1, 3, 0, page())] };
  trees().setupOnMapChange();
  expect(onMap()).toBe('EV001 树1 树3');
  enterMap(2, ['....'], { events: [event(1, 0, 0, page()), event(2, 1, 0, page())] });
  expect([onMap(), drawn.length]).toEqual(['EV001 EV002', 0]);
});

it('brings in what is due: goods into the bag, heroes home, coins only shown', async () => {
  const shown: unknown[] = [];
  const setRewardsDataTaskInfo = (gains: { itemID: number; count: number }[]) =>
    shown.push(...gains.map(({ itemID, count }) => [itemID, count]));
  const whenRead = (show: () => void) => show();
  Object.assign(services, { RewardsListLayer: { getInstance: () => ({ setRewardsDataTaskInfo, whenRead }) } });
  const party = ObjectManager.$gameParty;
  const home = vi.spyOn(party, 'revokeFarmerWithActorid');
  const playerData1 = { uid: 1, nickname: '', heroformation: [[3, 0, 4]] };
  const treeData = tree(1, '', { playerData1 });
  const addItems = [
    { itemID: 97, count: 50, treeData },
    { itemID: 12, count: 2, treeData },
  ];
  answers['gettreeactivityrewards'] = { state: 0, data: { addItems } };
  trees().getTree();
  for (let turn = 0; turn < 20; turn++) await settle();
  expect([party.GetItemNumberById(12), party.GetItemNumberById(97)]).toEqual([2, 0]);
  expect(new Set(home.mock.calls.flat())).toEqual(new Set([3, 4]));
  expect(shown).toEqual([
    [97, 50],
    [12, 2],
  ]);
});

it('heroes who were chosen for a tree leave nothing behind that would cost the next story its battle', () => {
  const showTempFormation = vi.fn((kind: number, chosen: (formation: number[][], type: number) => void) => {
    FormationsData.setFarmType(kind);
    chosen([[3, 0, 0]], 3);
  });
  Object.assign(services, { FormationController: { getInstance: () => ({ showTempFormation }) } });
  trees().Challenge({ treeData: tree(1) }, false);
  expect([showTempFormation.mock.calls[0]![0], FormationsData.getFarmType()]).toEqual([4, 0]);
});

it('counts down for its holder, and claims once', () => {
  let now = 0;
  vi.spyOn(Functions, 'getSystemTime').mockImplementation(() => now);
  const claim = vi.fn();
  const layer = new SaplingLayer(vi.fn(), vi.fn(), claim);
  const text = () => layer['panel'].Text_time1.text;
  const playerData1 = { uid: 1, nickname: '子龙', heroformation: [[3, 0, 0]], actorsData: [] };
  layer.setData({ treeData: tree(1, '', { playerData1, battleTime: 0, getTime: 90_000 }) });
  layer.showUI();
  advance(1000);
  expect(text()).toBe('获取倒计时:01:00:00');
  now = 90_000_000;
  advance(1000);
  expect([text(), claim.mock.calls.length]).toEqual(['获取倒计时:00:00:00', 0]);
  now += 1;
  advance(3000);
  layer.showUI();
  advance(3000);
  expect(claim).toHaveBeenCalledTimes(1);
});
