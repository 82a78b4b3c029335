import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { stage } from '../../engine/display/stage';
import { getItem, setItem } from '../../engine/host/storage';
import { settle } from '../../engine/testing';
import '../../modules';
import { answerRequests, type SentRequest } from '../../net/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { NoticeController } from '../NoticeController';
import { ProducerLayer } from '../ProducerLayer';
import { PlayerInfoController } from './PlayerInfoController';

let requests: SentRequest[];
const party = (...powers: number[]) => {
  const heroes = powers.map((power) => ({ getActorCE: () => power, FaceName: () => '', getQuality: () => 0 }));
  ObjectManager.$gameParty = { allMembers: () => heroes, members: () => heroes } as never;
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  requests = answerRequests(() => ({ state: 0 }));
});
afterEach(() => void vi.restoreAllMocks());

it('sends the heroes’ combat power to the server only if it has changed', async () => {
  const badge = PlayerInfoController.getInstance();
  GameDataManager.$gameTrainData = {} as never;
  party(1, 2, 3, 4, 5, 6, 7);
  badge.setCe(28, 25);
  badge.setRefreshCe();
  party(1, 2, 3, 4, 5, 6, 8);
  // Coins change often, but never affect a hero.
  badge.updateAllCeShow();
  await settle();
  expect(requests).toEqual([]);
  vi.spyOn(services.BattleManager, 'getIsInBattle').mockReturnValueOnce(true);
  badge.setRefreshCe();
  await settle();
  expect(requests).toEqual([]);
  // The heroes have not arrived yet.
  GameDataManager.$gameTrainData = null;
  badge.setRefreshCe();
  await settle();
  expect(requests).toEqual([]);
  GameDataManager.$gameTrainData = {} as never;
  badge.setRefreshCe();
  await settle();
  expect(requests.map(({ body }) => [body['allActorCe'], body['mostActorCe']])).toEqual([[29, 26]]);
});

it('keeps the old name when the server refuses the new one', async () => {
  const displayTips = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  GameDataManager.$playerInfo = { nickname: '李四' } as never;
  answerRequests(() => ({ state: 1, data: '该名字已被使用' }));
  PlayerInfoController.getInstance().changeName('张三');
  await settle();
  expect(displayTips.mock.calls.map(([words]) => words)).toEqual(['名称含有敏感词汇，请重新输入！！']);
  expect(GameDataManager.$playerInfo.nickname).toBe('李四');
});

it('removes everything of the player before another account signs in', async () => {
  const keys = ['usertoken', 'speedType', 'kelmoopenid', 'serverId'];
  for (const key of keys) setItem(key, 'first');
  GameDataManager.$playerInfo = { uid: 1, nickname: '甲', vip_lv: 1 } as never;
  party(100);
  const first = PlayerInfoController.getInstance();
  first.TouchUesrIcon();
  answerRequests(() => ({ state: 0, data: [{ title: '公告', content: '' }] }));
  NoticeController.getInstance().showNoticeLayer();
  await settle();
  expect(stage.children.map((child) => child.constructor.name)).toContain('NoticeLayer');
  new ProducerLayer().displayScreen();
  first.changeCount();
  expect(keys.map(getItem)).toEqual(['', '', '', '']);
  expect([GameDataManager.getUserToken(), GameDataManager.getKelmoOpenID(), GameDataManager.$playerInfo]).toEqual([
    '',
    '',
    null,
  ]);
  const remaining = stage.children.map((child) => child.constructor.name);
  expect(remaining).toContain('StartLayer');
  expect(remaining.filter((name) => /^PlayerInfo|^Notice|^Producer/.test(name))).toEqual([]);
  GameDataManager.clearJsonData();
  expect(services.PlayerInfoController.getInstance()).not.toBe(first);
});
