import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../app/popups/TipsLayer';
import { getItem, setItem } from '../engine/host/storage';
import { advance, settle, useTestClock } from '../engine/testing';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import type { Pushes } from './routes';
import { SocketManager } from './SocketManager';
import { answerRequests } from './testing';

/** Connections in the order in which they were opened. */
const opened = vi.hoisted(
  () =>
    [] as {
      query: unknown;
      handlers: Record<string, (push: unknown) => void>;
      sent: unknown[];
      closed: boolean;
    }[],
);
vi.mock('socket.io-client', () => ({
  io: (_address: string, { query }: { query: unknown }) => {
    const line = { query, handlers: {}, sent: [], closed: false } as (typeof opened)[number];
    opened.push(line);
    return {
      on: (event: string, handler: (push: unknown) => void) => {
        line.handlers[event] = handler;
      },
      emit: (...message: unknown[]) => line.sent.push(message),
      close: () => {
        line.closed = true;
      },
    };
  },
}));

const push = <Event extends keyof Pushes>(event: Event, message: Pushes[Event]) =>
  opened.at(-1)!.handlers[event]?.(message);

const tips = TipsLayer.getInstance();
const text = () =>
  tips.isBusy() ? (tips.getChildAt(0) as unknown as { Text_tips: { text: string } }).Text_tips.text : '';

/** Replaces an entry of `services` by an object that records all calls of its functions. */
function owner(answers: Record<string, unknown> = {}) {
  const calls: unknown[][] = [];
  const instance = new Proxy({} as Record<string, unknown>, {
    get:
      (_, operation: string) =>
      (...args: unknown[]) => {
        calls.push([operation, ...args]);
        return answers[operation];
      },
  });
  return { calls, instance, getInstance: () => instance };
}

let endClock: () => void;
let map: ReturnType<typeof owner>;
let config: Record<string, number>;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  endClock = useTestClock();
  opened.length = 0;
  config = { publicTreeSocket: 1 };
  vi.spyOn(services.Functions, 'getConfigValue').mockImplementation((key: string) => config[key] ?? 0);
  map = owner({ mapId: 5 });
  ObjectManager.$gameMap = map.instance as never;
  ObjectManager.$gamePlayer = { _realX: 1.5, _realY: 2, refresh: vi.fn() } as never;
  GameDataManager.$dataCities = [null, { id: 5, level: 3, mapname: '洛阳' }] as never;
  GameDataManager.$playerInfo = { gold: 10, food: 10, yuanbao: 1 } as never;
});
afterEach(() => {
  for (let tries = 0; tips.isBusy() && tries < 5; tries++) tips.hideTips();
  advance(5000, 50);
  endClock();
  vi.restoreAllMocks();
});

describe('the connection', () => {
  it('exists once, with handlers for trees only if the configuration has them', () => {
    SocketManager.initSocket('first');
    config = {};
    SocketManager.initSocket('second');
    expect(opened.map(({ query, closed }) => [query, closed])).toEqual([
      [{ token: 'first' }, true],
      [{ token: 'second' }, false],
    ]);
    expect(opened.map(({ handlers }) => Object.keys(handlers).length)).toEqual([20, 17]);
  });

  it('reports the position again after an interruption, removes the players known before, and asks what happened', async () => {
    const others = owner();
    Object.assign(services, { MMOEventManager: others });
    // The tree of the first hero was lost, and the second one is still at work.
    const records = [
      { actorID: 4, isFarmer: 0 },
      { actorID: 7, isFarmer: 2 },
    ];
    const houses = [{ mapID: 986, eventID: 1, houseOwnerName: '张三', uid: 3 }, { uid: 0 }];
    const answers: Record<string, unknown> = { downloadactors: records, downloadhouseitems: houses };
    const requests = answerRequests(({ address }) => ({ state: 0, data: answers[address.split('/').at(-1)!] ?? [] }));
    const workers = records.map(({ actorID }) => ({ actorId: () => actorID, revokeFarmer: vi.fn() }));
    ObjectManager.$gameParty = { farmerMembers: () => workers } as never;
    const [field, mine] = [1, 100].map((type) => ({ type, mapId: 472, eventId: 3 }));
    GameDataManager.$gameFarms = { _farms: [field, mine] } as never;
    SocketManager.initSocket('token');
    const connect = opened[0]!.handlers['connect']!;
    connect(null);
    expect(opened[0]!.sent).toEqual([]);
    connect(null);
    expect([opened[0]!.sent, others.calls]).toEqual([
      [['enterMap', { mapId: 5, x: 1.5, y: 2 }]],
      [['removeEverybody']],
    ]);
    for (let replies = 0; replies < 5; replies++) await settle();
    const asked = requests.map(({ address }) => address.split('/').at(-1));
    expect(asked).toEqual([
      'getpvprewards',
      'getselldata',
      'getexpirepdata',
      'downloadhouseitems',
      'getpublicfarmdetail',
      'downloadactors',
    ]);
    const sold = map.calls.filter(([operation]) => operation === 'refreshHouseData');
    expect(sold).toEqual([['refreshHouseData', 986, 1, '张三', 3]]);
    expect(workers.map(({ revokeFarmer }) => revokeFarmer.mock.calls.length)).toEqual([1, 0]);
  });

  it('asks for the reason when the server refuses it', async () => {
    const requests = answerRequests(() => ({ state: 0, data: 1 }));
    SocketManager.initSocket('of an earlier log-in');
    opened[0]!.handlers['connect_error']!(null);
    await settle();
    expect(requests.length).toBe(1);
  });

  it('reports the exact position on maps above level 1, and leaves the map before it closes', () => {
    const others = owner();
    Object.assign(services, { MMOEventManager: others });
    SocketManager.initSocket('token');
    SocketManager.enterMap(6);
    SocketManager.leaveMap(6);
    SocketManager.enterMap(5);
    // A flight can end on the current map, whose people are then created again.
    SocketManager.leaveMap(5);
    expect(others.calls).toEqual([['removeEverybody']]);
    SocketManager.enterMap(5);
    SocketManager.disconnectSocket();
    const visit = [
      ['enterMap', { mapId: 5, x: 1.5, y: 2 }],
      ['leaveMap', { mapId: 5 }],
    ];
    expect(opened[0]!.sent).toEqual([...visit, ...visit]);
    expect(opened[0]!.closed).toBe(true);
  });

  it.each([
    { where: 'elsewhere', stored: 'own', left: '' },
    { where: 'in another tab, whose log-in stays stored', stored: 'of the other tab', left: 'of the other tab' },
  ])('closes when the account signs in $where', ({ stored, left }) => {
    const menu = owner();
    Object.assign(services, { BattleManager: { setAutomaticWalk: vi.fn() }, MainMenuController: menu });
    GameDataManager.setUserToken('own');
    setItem('usertoken', stored);
    SocketManager.initSocket('token');
    push('exitGame', { content: '您的账号在别处登录' });
    expect([opened[0]!.closed, getItem('usertoken'), text()]).toEqual([true, left, '您的账号在别处登录']);
    expect(menu.calls).toEqual([]);
    advance(1000, 10);
    expect(menu.calls).toEqual([['hideRightButton']]);
  });
});

describe('raids', () => {
  it('are reported one after another, and each tap collects the yield of its own farm', () => {
    const farms = { getFarmById: (_: number, eventID: number) => `farm ${eventID}`, forceGainFood: vi.fn() };
    GameDataManager.$gameFarms = farms as never;
    SocketManager.initSocket('token');
    const raid = (mapID: number, eventID: number, isSuccess: boolean) =>
      push('publicFarmFailed', { data: { mapID, eventID, nickname: '张三', isSuccess, treeName: '农田' } });
    raid(5, 1, true);
    raid(474, 2, true);
    raid(5, 3, false);
    expect(text()).toBe('张三偷袭了你位于洛阳的农田，你失去了农田');
    advance(3000, 30);
    expect(farms.forceGainFood).not.toHaveBeenCalled();
    tips.hideTips();
    expect(farms.forceGainFood.mock.calls).toEqual([['farm 1']]);
    advance(300, 3);
    expect(text()).toBe('张三偷袭了你位于蓬莱的水矿，你失去了水矿');
    tips.hideTips();
    advance(300, 3);
    expect(text()).toBe('张三偷袭了你位于洛阳的农田, 但被你轻松击败了');
    tips.hideTips();
    expect(farms.forceGainFood.mock.calls).toEqual([['farm 1'], ['farm 2']]);
    // After a failed raid, the mine doesn't get the raider's name.
    expect(map.calls.filter(([operation]) => operation === 'setEventName')).toEqual([['setEventName', 1, '张三']]);
  });
});

describe('the market', () => {
  it('reports every sale, then returns unsold goods', async () => {
    const toasts: unknown[] = [];
    vi.spyOn(tips, 'displayTips').mockImplementation((content) => void toasts.push(content));
    const party = owner();
    ObjectManager.$gameParty = party.instance as never;
    Object.assign(services, { MenuTopController: owner() });
    const sword = { id: 9, name: '铁剑' };
    GameDataManager.$dataWeapons = [null, sword] as never;
    GameDataManager.$dataItems = [null, { id: 120, name: '木材' }] as never;
    const piece = { selfID: 4, itemID: 9 };
    const goods = [
      { type: 'gold', count: 5, profit: 2 },
      { type: 'weapon', count: 1, equips: [piece], profit: 3 },
      { type: 'item', count: 2, itemID: 120, profit: 4 },
      { type: 'item', count: 2, itemID: 999, profit: 4 },
    ];
    answerRequests(() => ({ state: 0, data: goods }));
    SocketManager.initSocket('token');
    push('tradeShop', { data: { yuanbao: 77 } });
    await settle();
    await settle();
    expect(toasts).toEqual([
      '成功出售铜钱5个，收益2元宝',
      '成功出售铁剑, 收益3元宝',
      '成功出售木材道具2个, 收益4元宝',
      '寄售物品铜钱5个到期未售出，已退回',
      '寄售物品铁剑到期未售出，已退回',
      '寄售物品木材道具2个到期未售出，已退回',
    ]);
    expect(GameDataManager.$playerInfo).toMatchObject({ gold: 15, yuanbao: 77 });
    expect(party.calls).toEqual([
      ['gainItem', sword, 1, piece],
      ['gainUserItem', { id: 120, name: '木材' }, 2],
    ]);
  });
});

it("distributes the boss's health over its troop, and shows it at his position", () => {
  let battleType = 1;
  const enemies = [1, 2, 3].map(() => ({ setHp: vi.fn() }));
  const boss = owner({ getTroopIdByBossID: 8, getMapIdByBossID: 5 });
  Object.assign(services, {
    PveController: boss,
    BattleManager: { getIsInBattle: () => true, getBattleType: () => battleType },
  });
  ObjectManager.$gameTroop = { _troopId: 8, _enemies: enemies } as never;
  SocketManager.initSocket('token');
  const isStruck = () => push('bigBoss', { data: { hp: { bossID: 1, currentHP: 100, isOver: false } } });
  // This is a battle of the player alone against the same generals.
  isStruck();
  battleType = 9;
  isStruck();
  expect(enemies.map(({ setHp }) => setHp.mock.calls)).toEqual(Array(3).fill([[34]]));
  expect(boss.calls.at(-1)).toEqual(['setBossRealTimeHP', 100]);
});

it('adds only the trees of the current map', () => {
  const trees = owner();
  Object.assign(services, { SaplingController: trees });
  SocketManager.initSocket('token');
  const [here, there] = [
    { treeID: 1, mapID: 5 },
    { treeID: 2, mapID: 6 },
  ] as never[];
  push('publicTree', { data: { data: [here!, there!] } });
  expect(trees.calls).toEqual([
    ['addNewEvent', here],
    ['removeTree', [here, there]],
  ]);
});
