import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { settle, useTestClock } from '../../engine/testing';
import { returnToStart } from '../../net/transport/endLogin';
import '../../net/HttpManager';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { heroRecord } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { event, openMap, page } from '../testing';
import { Game_TrainData } from '../training/Game_TrainData';

const REFUSED = { state: 1, data: '不行' };
const map = () => ObjectManager.$gameMap;
const party = () => ObjectManager.$gameParty;
const variable = (id: number) => GameDataManager.gameVariables.value(id);
const routes = () => requests.map(({ address }) => address.replace('http://game/', ''));

let requests: SentRequest[];
let replies: Record<string, Scripted | Promise<Scripted>>;
/** Texts of all toasts in order. */
let told: string[];
let listed: { itemID: number; count: number; selfID?: number }[][];
let restore: () => void;

beforeEach(() => {
  restore = useTestClock();
  openMap(['..'], { events: [event(1, 1, 0, page())] });
  replies = {};
  requests = answerRequests(({ address }) => replies[address.replace('http://game/', '')] ?? REFUSED);
  told = [];
  listed = [];
  const tips = TipsLayer.getInstance();
  vi.spyOn(tips, 'pushContent').mockImplementation((content) => void told.push(content));
  vi.spyOn(tips, 'displayTips').mockImplementation((content = '', _color, closed) => {
    if (content) told.push(content);
    closed?.();
  });
  const rewards = { isBusy: () => false, setRewardsDataTaskInfo: (items: never) => listed.push(items) };
  Object.assign(services, { RewardsListLayer: { getInstance: () => rewards }, Game_TrainData });
});
afterEach(() => {
  restore();
  vi.restoreAllMocks();
});

/** Waits until all replies have been handled. */
async function answers(): Promise<void> {
  for (let turn = 0; turn < 40; turn++) await settle();
}

describe('a story that asks the server', () => {
  it.each([
    ['a task', 'game/completetask', () => map().executeTask('t')],
    ['a new errand', 'activity/getcircleactibitydata', () => map().getMission(true)],
    ['an errand done', 'activity/completecircleactibity', () => map().CompleteCircleMission()],
    ['an errand given up', 'activity/cancelcircleactibity', () => map().CancelCircleMission()],
    ['a house', 'house/checkhouse', () => map().checkHouse()],
    ['a purchase', 'house/buyhouse', () => map().buyHouse()],
    ['a level', 'tianti/addnpcLevel', () => map().addnpcLevel(-2, 'word')],
    ['the save', 'game/upload', () => map().uploadGameData()],
    ['an activity', 'activity/getcurrenttask', () => map().getCurrentActivityInfo()],
  ])('for %s waits for the answer, and goes on after a refusal with a word why', async (_, route, ask) => {
    replies['game/download'] = { state: 0, data: {} };
    await services.HttpManager.download();
    let refuse = (_: Scripted) => {};
    replies[route] = new Promise((answer) => {
      refuse = answer;
    });
    void ask();
    await answers();
    // Stories read this field and save only while no request is running.
    expect([routes().at(-1), map()._isMapTaskExecute]).toEqual([route, true]);
    refuse(REFUSED);
    await answers();
    expect(map()._isMapTaskExecute).toBe(false);
    // A failed save has a message of its own, and a refused request for an activity shows none.
    const reasons: Record<string, string[]> = { 'game/upload': ['存档失败'], 'activity/getcurrenttask': [] };
    expect(told).toEqual(reasons[route] ?? ['不行']);
  });
});

describe('a reward', () => {
  const info = { id: 't', items: [], armors: [], weapons: [], milks: [] };

  it('tells losses one by one, lists gains with their new pieces, and keeps totals of 0 as they are', () => {
    const { $dataItems, $playerInfo: player } = GameDataManager;
    Object.assign(player, { gold: 100, food: 50, yuanbao: 5 });
    party().gainUserItem($dataItems[12], 4);
    const items = [
      { id: 12, count: -3 },
      { id: 15, count: 2 },
      { id: 97, count: 7 },
    ];
    const addEquips = [31, 32].map((selfID) => ({ selfID, itemID: 5, type: 'weapon', lv: 1, baseAttribute: [] }));
    const taskInfo = {
      ...info,
      gold: -20,
      food: 0,
      items,
      weapons: [{ id: 5, count: 2 }],
      armors: [{ id: 4, count: -1 }],
    };
    map().finishTask({ data: { gold: 80, food: 0, taskInfo, addEquips } as never });
    const { name: armor } = GameDataManager.$dataArmors[4]!;
    expect(told).toEqual(['失去了 20铜钱', `失去了 ${$dataItems[12]!.name} *3`, `失去了 ${armor} *1`]);
    expect(listed[0]!.filter(({ selfID }) => selfID).map(({ selfID, count }) => [selfID, count])).toEqual([
      [31, 1],
      [32, 1],
    ]);
    expect(player.gold).toBe(80);
    expect(player.food).toBe(50);
    expect(party().GetItemNumberById(12)).toBe(1);
    expect(party().GetItemNumberById(97)).toBe(0);
  });

  it('tells of a new level of the leader, but over no battle', () => {
    const shown = vi.fn();
    class HeroUpgradeLayer {
      setOldLeadData(): void {}
      displayScreen = shown;
    }
    const rise = (lv: number) =>
      map().finishTask({ data: { taskInfo: info, changeActors: [heroRecord(1, { lv })] } as never });
    Object.assign(services, { HeroUpgradeLayer, BattleControler: { sBattleCtrl: {} } });
    rise(20);
    expect(shown).not.toHaveBeenCalled();
    Object.assign(services, { BattleControler: { sBattleCtrl: null } });
    rise(21);
    expect(shown).toHaveBeenCalledOnce();
    Object.assign(services, { HeroUpgradeLayer: undefined, BattleControler: undefined });
  });

  it('of new heroes fills the free places of a small party, counts the strength anew, and needs all three lists', () => {
    const heroes = { addActors: [heroRecord(3)], milkActors: [], composeActors: [heroRecord(4)] };
    const badge = { setRefreshCe: vi.fn() };
    Object.assign(services, { PlayerInfoController: { getInstance: () => badge } });
    map().finishTask({ data: { addActors: [heroRecord(5)] } });
    map().finishTask({ data: heroes });
    Object.assign(services, { PlayerInfoController: undefined });
    expect(badge.setRefreshCe).toHaveBeenCalledOnce();
    const members = party().allMembers();
    expect(members.map((hero) => hero.actorId())).toEqual([3, 4]);
    expect(services.FormationsData.getCurrentFormation().formation.flat().filter(Boolean)).toEqual([3, 4]);
  });
});

it('an exchange for the last coin leaves none', async () => {
  GameDataManager.$playerInfo.gold = 2000;
  const playerItems = [{ type: 'item', itemID: 97, count: 0 }];
  replies['game/exchangeItem'] = { state: 0, data: { gold: 0, playerItems } };
  await map().exchangeItem('[{"id":3,"count":1}]');
  expect(GameDataManager.$playerInfo.gold).toBe(0);
});

describe('the downloads of a log-in', () => {
  const CHAIN = [
    'game/download',
    'game/downloadequips',
    'game/downloadactors',
    'game/getmilkdata',
    'game/downloaditems',
    'activity/getcircleactibitydata',
    'game/downloadhouseitems',
    'usershop/getselldata',
    'usershop/getexpirepdata',
    'exercise/getunlockpositiondata',
  ];

  it('come one after another to the end, though every single one fails', async () => {
    await map().updatePlayerInfo();
    await answers();
    expect(routes().slice(0, CHAIN.length)).toEqual(CHAIN);
    expect([map().isMapTaskExecute(), told[0]]).toEqual([false, '下载存档失败']);
  });

  it('without the save keep an empty game from taking its place', async () => {
    await map().updatePlayerInfo();
    await map().uploadGameData();
    expect([told.includes('存档失败'), routes().includes('game/upload')]).toEqual([true, false]);
  });

  it('end with the log-in', async () => {
    Object.assign(services, {
      LoginController: { getInstance: () => ({ showStartLayer() {}, async whenClaimed() {} }) },
    });
    let answer = (_: Scripted) => {};
    replies['game/downloadequips'] = new Promise((given) => {
      answer = given;
    });
    const downloads = map().updatePlayerInfo();
    await answers();
    returnToStart();
    answer(REFUSED);
    await downloads;
    expect(routes()).toEqual(CHAIN.slice(0, 2));
  });

  it('bring back what nobody bought, each record for itself', async () => {
    const { $dataItems, $playerInfo: player } = GameDataManager;
    Object.assign(player, { gold: 10, food: 10 });
    const record = (type: string, count: number, itemID = 0) => ({ type, count, itemID });
    replies['usershop/getselldata'] = { state: 0, data: [{ ...record('item', 2, 12), profit: 30 }] };
    replies['usershop/getexpirepdata'] = {
      state: 0,
      data: [record('food', 500), null, record('weapon', 1), record('gold', 70), record('item', 3, 12)],
    };
    vi.spyOn(console, 'error').mockImplementation(() => {});
    await map().updatePlayerInfo();
    const { name } = $dataItems[12]!;
    expect(told).toEqual(
      expect.arrayContaining([
        `成功出售${name}道具2个, 收益30元宝`,
        '寄售物品粮草500个到期未售出，已退回',
        '寄售物品铜钱70个到期未售出，已退回',
        `寄售物品${name}道具3个到期未售出，已退回`,
      ]),
    );
    expect(player.gold).toBe(80);
    expect(player.food).toBe(510);
    expect(party().GetItemNumberById(12)).toBe(3);
  });
});

it('an errand stands in the game variables until it is given up', async () => {
  const mapData = { id: 7, eventName: '老农', mapName: '新野' };
  const errand = { itemID: 12, type: 'item', count: 2, mapData };
  replies['activity/getcircleactibitydata'] = { state: 0, data: { currentIndex: 3, maxCount: 10, data: [errand] } };
  replies['activity/cancelcircleactibity'] = { state: 0 };
  await map().getMission(true);
  expect([501, 502, 503, 504, 505, 506, 507, 510].map(variable)).toEqual([7, 1, 12, 2, 3, 2, 10, '老农']);
  expect(told).toEqual(['跑环任务第3次接取成功']);
  await map().CancelCircleMission();
  expect([501, 507, 510, 512].map(variable)).toEqual([0, 0, 0, 0]);
});

it('a general who loses levels keeps those that he has on another map', async () => {
  const [here, id] = [map().mapId(), map().getCurrentEventId()];
  const general = (mapID: number, count: number) => ({ mapID, eventID: id, count, resetCount: 0, nextRefreshTime: 0 });
  GameDataManager.$playerInfo.tiantiData = [general(here + 1, 5), general(here, 5)];
  replies['tianti/addnpcLevel'] = { state: 0, data: general(here, 3) };
  await map().addnpcLevel(-2, '他老了');
  expect([here, here + 1, here + 2].map((mapID) => map().getNpcLevel(mapID, id))).toEqual([4, 6, 1]);
  expect(told).toEqual(['他老了']);
});

it.each([
  ['waits in the week of the last time', 90_061_000, 1],
  ['is calmed again when the week has turned since the log-in', 0, 0],
])('a general %s', async (_, nextRefreshTime, resetCount) => {
  const record = { mapID: map().mapId(), eventID: 1, count: 5, resetCount: 1, nextRefreshTime: 5000 };
  GameDataManager.$playerInfo.tiantiData = [record];
  replies['tianti/getnpcdetail'] = { state: 0, data: { nextRefreshTime } };
  replies['tianti/resetnpclevel'] = { state: 0, data: { tiantiData: { count: 0, resetCount: 0 }, nextRefreshTime: 0 } };
  await map().resetNpcLv();
  expect(record.resetCount).toBe(resetCount);
});

it('a sweep is settled once, when its notice has gone, and its summary counts the extras of the nobility', async () => {
  const settle = vi.spyOn(services.BattleManager, 'battleEndDataDeal').mockImplementation(() => {});
  const showRewardsGuaJi = vi.fn();
  Object.assign(services, { RewardsListLayer: { getInstance: () => ({ isBusy: () => false, showRewardsGuaJi }) } });
  const vipEffect = { addGoldRate: 0.5, reduceFoodRate: 0.25 };
  replies['tianti/sweepnpc'] = { state: 0, data: { addGold: 100, reduceFood: 10, vipEffect } };
  let close = () => {};
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((_text, _color, closed) => {
    close = closed ?? close;
  });
  const sweep = map().sweepTianTi(1);
  await answers();
  expect(settle).not.toHaveBeenCalled();
  close();
  await sweep;
  expect(settle).toHaveBeenCalledOnce();
  expect(showRewardsGuaJi).toHaveBeenCalledWith(expect.objectContaining({ addGold: 150, reduceFood: 8 }));
});
