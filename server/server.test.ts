import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { routes } from '../src/net/routes/index';
import { encrypto } from '../src/net/transport/scrambler';
import type { ServerEntry } from '../src/state/rows';
import { shopIds } from '../world/tables/features/shops';
import { itemIds } from '../world/tables/items/ids';
import { placeIds } from '../world/tables/places';
import { startServer } from './main';
import { Store } from './Store';
import { askAccount, nextEvent, TestPlayer } from './testing';

type Running = Awaited<ReturnType<typeof startServer>>;

const PHONE = '13800000001';
const OTHER_PHONE = '13800000002';

let folder: string;
let server: Running;

const start = () => startServer({ port: 0, folder });
const enter = (phone = PHONE, realm?: number) => TestPlayer.enter(server.address, phone, realm);
const gold = async (player: TestPlayer) => (await player.ask('game/playinfo')).data.playinfo.gold;

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'players-'));
  server = await start();
});

afterEach(async () => {
  vi.useRealTimers();
  await server.close();
  rmSync(folder, { recursive: true });
});

/** A value for every type of field. */
const SAMPLES: Record<string, unknown> = {
  text: 'gold',
  bool: true,
  ids: [1],
  texts: [],
  grid: [0, 1, 2].map((row) => [0, row === 1 ? 1 : 0, 0]),
  any: 1,
  results: [{ actorID: 1, hp: 1, mhp: 1, mp: 1, mmp: 1 }],
  slots: [{ mapID: 1, eventID: 1, actorID: 17 }],
  stages: [{ missionId: 1, stageId: 1, type: 1 }],
  portions: [{ itemID: 1, number: 1 }],
  fittings: [{ actorID: 1, changeIndex: 0, wearEquipID: 0, labelIndex: 0, id: 1 }],
  save: {},
  document: '{}',
};

const sampleBody = ({ fields }: (typeof routes)[number]) =>
  Object.fromEntries(fields.flatMap(({ name, kind, own }) => (own ? [] : [[name, SAMPLES[kind] ?? 1]])));

/** The purchase of a potion. */
const purchase = { shopID: shopIds.apothecary, id: 1, eventID: 1, labelIndex: 0, shopLevel: -1 };

describe('signing in', () => {
  it('takes any phone number with any code of six digits, and always finds the same player', async () => {
    const [first, again, other] = [await enter(), await enter(), await enter(OTHER_PHONE)];
    expect(again.uid).toBe(first.uid);
    expect(other.uid).not.toBe(first.uid);
    expect((await first.send('game/playinfo')).state).toBe(100);
  });

  it.each([
    ['13800000001', '12345', '验证码应为六位数字'],
    ['13800000001', 'abcdef', '验证码应为六位数字'],
    ['138x', '123456', '请输入正确的手机号'],
  ])('refuses the number %s with the code %s', async (phone, smsCode, text) => {
    const reply = await askAccount(server.address, 'user/gameLoginSms', { telNo: encrypto(phone), smsCode });
    expect(reply).toEqual({ status: 1, data: text });
  });

  it('tells banned and unknown players why the game stays closed to them', async () => {
    const unknown = new TestPlayer(server.address, 'of a folder that is gone');
    expect(await unknown.logIn()).toMatchObject({ state: 101, data: expect.stringContaining('重新登录') });
    const banned = await enter('13000000000');
    expect(banned.token).toBe('');
    expect(await banned.logIn()).toMatchObject({ state: 101, data: expect.stringContaining('停止使用') });
  });

  it('sends a page that a proxy has handed over TLS to game servers behind the same proxy', async () => {
    const nobody = { packageName: '', platform: 0, serverType: 0, openId: '', groupIds: [] };
    const origin = 'https://game.test';
    const reply = await askAccount(server.address, 'user/getServerList', nobody, { origin });
    const { serverList } = reply.data as { serverList: ServerEntry[] };
    expect(serverList[0]).toMatchObject({ serverAddress: `${origin}/server1/`, socketAddress: origin });
  });

  it('lets the owner of several roles choose, and asks for a real name, where the realm says so', async () => {
    const merged = new TestPlayer(server.address, (await enter()).openId, 4);
    const { state, data } = await merged.logIn();
    const { userList } = data as { userList: { uid: number; serverName: string }[] };
    expect([state, userList.map(({ serverName }) => serverName)]).toEqual([201, ['虎牢关', '汜水关']]);
    await merged.logIn(userList[1]!.uid);
    expect(merged.uid).toBe(userList[1]!.uid);

    const strict = new TestPlayer(server.address, merged.openId, 3);
    expect(await strict.logIn()).toMatchObject({ state: 0, isVerifyAccount: false });
    const person = { identityCardName: '张三', identityCardID: '11010119900307123X' };
    expect((await strict.send('verifyaccount/verifyplayeraccount', person)).state).toBe(0);
    expect(await strict.logIn()).toMatchObject({ state: 0, isVerifyAccount: true });
  });

  it('opens a guest account by the phone number that was bound to it', async () => {
    const signIn = await askAccount(server.address, 'user/gameLoginGuest', {
      clientId: 'device-1',
      channelID: '',
      sessionID: '',
    });
    const guest = new TestPlayer(server.address, (signIn.data as { openId: string }).openId);
    await guest.logIn();
    expect((await guest.ask('game/playinfo')).data.playinfo.isGuest).toBe(true);
    await guest.ask('login/bindphone', { phone: PHONE, sms: '123456' });
    expect((await enter()).uid).toBe(guest.uid);
  });
});

describe('requests', () => {
  it('answer every route of the client without an error', async () => {
    const player = await enter();
    const own = routes.filter(({ to, route }) => to === 'player' && !/^login/.test(route));
    for (const call of own) {
      const { route } = call;
      const reply = await player.send(route as 'game/playinfo', sampleBody(call));
      expect(String(reply.data), route).not.toMatch(/服务器出错了|请求有误：|没有这项功能/);
    }
  });

  it('are refused without a token, for what the player does not own, and when their fields are wrong', async () => {
    const player = await enter();
    expect(await player.send('game/changeEquip', { actorID: 1, changeIndex: 0, wearEquipID: 999 })).toEqual({
      state: 1,
      data: '背包中没有这件装备',
    });
    expect(await player.send('shop/buyitem', { ...purchase, id: Number.NaN })).toMatchObject({ state: 1 });
    player.token = '';
    expect(await player.send('game/downloaditems')).toEqual({ state: 100, data: '请先登录' });
  });

  it('are not read before it is known who sends them', async () => {
    const reply = await fetch(`${server.address}server1/game/upload`, { method: 'POST', body: 'no request' });
    expect(await reply.json()).toEqual({ state: 100, data: '请先登录' });
  });

  it('that were refused have changed nothing', async () => {
    const player = await enter();
    const before = await gold(player);
    // The player can pay for the first swap, but not for the second.
    const itemList = [{ id: 3 }, { id: 3, count: 99 }];
    expect((await player.send('game/exchangeItem', { itemList })).state).toBe(1);
    expect(await gold(player)).toBe(before);
  });

  it('that arrive again spend only once, also when the server was away in between', async () => {
    const player = await enter();
    const before = await gold(player);
    const first = await player.send('shop/buyitem', purchase, 'same');
    await server.close();
    server = await start();
    const back = Object.assign(new TestPlayer(server.address, player.openId), { token: player.token });
    expect(await back.send('shop/buyitem', purchase, 'same')).toEqual(first);
    expect(await back.send('shop/buyitem', purchase, 'same')).toEqual(first);
    const price = before - (await gold(back));
    expect(price).toBeGreaterThan(0);
    await back.ask('shop/buyitem', purchase);
    expect(before - (await gold(back))).toBe(2 * price);
  });
});

it('keeps the save as it was sent, with names that hold emoji', async () => {
  const player = await enter();
  const gamedata = {
    switches: { '@': 'Game_Switches', _data: [null, true] },
    variables: { '@': 'Game_Variables', '@c': 7, _data: [0, '桃园😀'] },
    selfSwitches: { '@': 'Game_SelfSwitches', _data: { '12,7,A': true as const } },
    mapID: 2,
    mapX: 26.5,
    mapY: 14,
  };
  await player.ask('game/upload', { gamedata, mapID: 2, mapX: 26.5, mapY: 14 });
  expect((await player.ask('game/download')).data.gamedata).toEqual(gamedata);
});

describe('in a process of its own', () => {
  let apart: ChildProcess | null = null;

  /** Starts the server, after the lines of `script`, and returns its address. */
  async function startApart(script = '', env = {}): Promise<string> {
    const moduleOf = (name: string) => JSON.stringify(new URL(name, import.meta.url));
    const code = `
      const { host } = await import(${moduleOf('../src/engine/host/host.ts')});
      ${script}
      const { startServer } = await import(${moduleOf('./main.ts')});
      console.log((await startServer({ port: 0, folder: ${JSON.stringify(folder)} })).address);`;
    const child = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', code], {
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    apart = child;
    const [address] = await Promise.race([once(child.stdout, 'data'), once(child, 'exit')]);
    return `${address}`.trim();
  }

  /** Ends the server like a power cut. */
  async function kill(): Promise<void> {
    if (!apart || apart.exitCode !== null || apart.signalCode) return;
    const ended = once(apart, 'exit');
    apart.kill('SIGKILL');
    await ended;
  }

  /** Kills the server, and continues the player's log-in at the next one. */
  async function restart({ openId, token }: TestPlayer, script = '', env = {}): Promise<TestPlayer> {
    await kill();
    return Object.assign(new TestPlayer(await startApart(script, env), openId), { token });
  }

  beforeEach(() => server.close());
  afterEach(async () => {
    await kill();
    server = await start();
  });

  it('loses nothing that was answered when it is killed', async () => {
    const player = await TestPlayer.enter(await startApart(), PHONE);
    const errand = { taskID: 'main1-1', eventID: 1, mapID: placeIds.zhuoxian };
    await player.ask('game/completetask', errand);
    const back = await restart(player);
    expect(await back.send('game/completetask', errand)).toEqual({ state: 6, data: '任务不能重复完成' });
    expect(await gold(back)).toBe(5500);
  });

  it('keeps the days of the month, the gifts of the day and the ladder when the machine travels', async () => {
    // It is evening in Shanghai, and morning of the same day in New York.
    const sameTuesday = `host.now = () => ${Date.UTC(2030, 4, 14, 13)};`;
    const player = await TestPlayer.enter(await startApart(sameTuesday, { TZ: 'Asia/Shanghai' }), PHONE);
    await player.ask('activity/signon', { isBuy: false });
    await player.ask('soliderFight/soliderFightReport');
    const { data: rank } = await player.ask('soliderFight/RankMe');
    expect(rank.rankMe).toBeDefined();

    const back = await restart(player, sameTuesday, { TZ: 'America/New_York' });
    const { rewardsData } = (await back.ask('activity/getsigndata')).data;
    expect(rewardsData.filter(({ signOn }) => signOn)).toHaveLength(1);
    expect(await back.send('activity/signon', { isBuy: false })).toMatchObject({ data: '今日已签到' });
    expect((await back.ask('soliderFight/RankMe')).data).toEqual(rank);
  });
});

it('ends at once, also while somebody is connected who says nothing', async () => {
  const silent = connect(Number(new URL(server.address).port), '127.0.0.1');
  silent.on('error', () => {});
  await once(silent, 'connect');
  await server.close();
  silent.destroy();
  server = await start();
});

it('shows players on one map to each other, and ends the connection of an earlier log-in', async () => {
  const [first, second] = [await enter(), await enter(OTHER_PHONE)];
  const [here, there] = [first.listen(), second.listen()];
  here.emit('enterMap', { mapId: placeIds.xinye, x: 3, y: 4 });
  const seen = nextEvent<{ uid: number; x: number }>(here, 'otherEnterMap');
  const known = nextEvent<{ uid: number; x: number }>(there, 'otherEnterMap');
  await nextEvent(here, 'connect');
  there.emit('enterMap', { mapId: placeIds.xinye, x: 5, y: 6 });
  expect(await seen).toMatchObject({ uid: second.uid, x: 5, y: 6 });
  expect(await known).toMatchObject({ uid: first.uid, x: 3, y: 4 });

  const gone = nextEvent(here, 'otherLeaveMap');
  const told = nextEvent<{ content: string }>(there, 'exitGame');
  const back = await enter(OTHER_PHONE);
  const newest = back.listen();
  expect((await told).content).toContain('别处登录');
  expect(await gone).toMatchObject({ uid: second.uid });
  for (const socket of [here, there, newest]) socket.disconnect();
});

it('survives any message over the socket and any address', async () => {
  const [player, other] = [await enter(), await enter(OTHER_PHONE)];
  const [socket, there] = [player.listen(), other.listen()];
  const twisted = { toString: 1, valueOf: 1 };
  for (const payload of [null, 7, [], { mapId: twisted, x: 1, y: 1 }]) socket.emit('enterMap', payload);
  for (const payload of [null, { reduceHP: twisted, bossID: 'x', activityID: -1 }])
    socket.emit('attackBigBoss', payload);
  socket.emit('enterMap', { mapId: placeIds.xinye, x: 3, y: 4 });
  const seen = nextEvent<{ uid: number }>(there, 'otherEnterMap');
  await nextEvent(there, 'connect');
  there.emit('enterMap', { mapId: placeIds.xinye, x: 5, y: 6 });
  expect((await seen).uid).toBe(player.uid);
  expect((await fetch(`${server.address}/`)).status).toBeLessThan(500);
  for (const open of [socket, there]) open.disconnect();
});

it('says what is wrong with the folder of the players', async () => {
  const file = join(folder, 'file');
  writeFileSync(file, 'no database');
  await expect(startServer({ port: 0, folder: file })).rejects.toThrow(`${file}: a file stands in its place`);
  const damaged = join(folder, 'damaged');
  mkdirSync(damaged);
  writeFileSync(join(damaged, 'game.sqlite'), 'no database at all'.repeat(100));
  await expect(startServer({ port: 0, folder: damaged })).rejects.toThrow('damaged');
  const torn = join(folder, 'torn');
  const store = new Store(torn);
  store.transaction(() => {
    for (let key = 0; key < 100; key++) store.value(`${key}`, () => ({ text: 'x'.repeat(500) }));
  });
  store.close();
  const bytes = readFileSync(join(torn, 'game.sqlite'));
  writeFileSync(join(torn, 'game.sqlite'), bytes.fill(1, bytes.length / 2));
  await expect(startServer({ port: 0, folder: torn })).rejects.toThrow(`${torn}: game.sqlite is damaged`);
  writeFileSync(join(torn, 'game.sqlite'), '');
  await expect(startServer({ port: 0, folder: torn })).rejects.toThrow('has lost all that it held');
});

describe('play', () => {
  it('pays a won battle once, and lets nobody outgrow the leader', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const player = await enter();
    const heroformation = [
      [1, 0, 17],
      [0, 0, 0],
      [0, 0, 0],
    ];
    const entry = { mapID: placeIds.orchard, battleType: 0, actorIDs: [], troopID: 0, enemyLevel: 0, eventID: 0 };
    const opened = await player.ask('game/getenemytroopid', {
      ...entry,
      heroformationtype: 3,
      heroformation,
      isAuto: false,
    });
    expect(opened.data.enemyLevel).toBeGreaterThan(1);
    const before = await gold(player);
    const actors = [1, 17].map((actorID) => ({ actorID, lv: 99, exp: 1e9, hp: 100, mhp: 200, mp: 10, mmp: 20 }));
    const end = { actors, isVictory: true, isZhanqi: false, enemyLevel: 99, isManZuRuQin: '', tiantiType: 1 };
    expect(await player.send('game/battleendrewards', end)).toEqual({ state: 1, data: '战斗尚未结束' });
    vi.setSystemTime(Date.now() + 2000);
    const { data } = await player.ask('game/battleendrewards', end);
    const [leader, companion] = data.actors;
    expect(data.addGold).toBeGreaterThan(0);
    expect(await gold(player)).toBe(before + data.addGold);
    expect(leader!.exp).toBeGreaterThan(0);
    expect(companion!.lv).toBeLessThanOrEqual(leader!.lv);
    expect(await player.send('game/battleendrewards', end)).toEqual({ state: 1, data: '战斗已经结算' });
  });

  it('moves equipment between the bag and a hero', async () => {
    const player = await enter();
    const bag = async () => (await player.ask('game/downloadequips')).data.map(({ selfID }) => selfID);
    const [sword] = await bag();
    await player.ask('game/changeEquip', { actorID: 1, changeIndex: 0, wearEquipID: sword });
    const { data: heroes } = await player.ask('game/downloadactors');
    expect(heroes[0]!.equips[0]!.selfID).toBe(sword);
    expect(await bag()).not.toContain(sword);
    await player.ask('game/changeEquip', { actorID: 1, changeIndex: 0, wearEquipID: 0 });
    expect(await bag()).toContain(sword);
  });

  it('gives what a gift package holds, and takes the package', async () => {
    const player = await enter();
    const { data } = await player.ask('giftpackage/exchangegiftpackage', { itemID: 41, count: 1, selectedID: null });
    expect(data.taskInfo!.gold).toBe(3000);
    const { data: items } = await player.ask('game/downloaditems');
    const counts = Object.fromEntries(items.map(({ itemID, count }) => [itemID, count]));
    expect([counts[41], counts[itemIds.expFruit]]).toEqual([undefined, 8]);
  });
});
