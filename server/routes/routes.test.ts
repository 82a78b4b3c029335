import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { setRandom } from '../../src/engine/base/random';
import { HOUR } from '../../src/engine/time/units';
import type { Settlement } from '../../src/net/routes/records';
import { mapIds } from '../../src/state/ids';
import { kindHeldAt } from '../../world/maps/events/holdings';
import { maps } from '../../world/maps/index';
import { errandStories } from '../../world/offers/stories/errands';
import { troopId } from '../../world/tables/battle/troops';
import { itemIds } from '../../world/tables/items/ids';
import { placeIds } from '../../world/tables/places';
import { startServer } from '../main';
import { onDeed } from '../player/deeds';
import { ladder } from '../player/fights/arena';
import { purse } from '../player/goods/goods';
import { next, TestPlayer } from '../testing';

const SECOND_IN_HOURS = 1 / 3600;
const TACTICS_REALM = 2;
const [LEADER, FIRST, SECOND] = [1, 17, 18];

let folder: string;
let server: Awaited<ReturnType<typeof startServer>>;
let phones = 13_700_000_000;

const newPlayer = () => TestPlayer.enter(server.address, String(phones++));
const record = async (player: TestPlayer) => (await player.ask('game/playinfo')).data.playinfo;
const hero = async (player: TestPlayer, id: number) =>
  (await player.ask('game/downloadactors')).data.find(({ actorID }) => actorID === id)!;

function later(hours: number): void {
  vi.setSystemTime(Date.now() + hours * HOUR);
}

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'players-'));
  server = await startServer({ port: 0, folder });
  // Noon leaves room for some hours before the day ends.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2030, 4, 6, 12) });
});

afterEach(() => setRandom());

afterAll(async () => {
  vi.useRealTimers();
  await server.close();
  rmSync(folder, { recursive: true });
});

interface Fight {
  battleType: number;
  mapID?: number;
  eventID?: number;
  troopID?: number;
  farmType?: number;
  rankNum?: number;
  team?: number[];
}

const battleAsked = ({ team = [LEADER], ...asked }: Fight) => {
  const [first = 0, second = 0] = team;
  return {
    mapID: placeIds.orchard,
    troopID: 0,
    eventID: 0,
    actorIDs: team,
    enemyLevel: 0,
    heroformationtype: 3,
    heroformation: [
      [first, 0, second],
      [0, 0, 0],
      [0, 0, 0],
    ],
    isAuto: false,
    ...(asked.rankNum && { pvpConsumeType: 1 }),
    ...asked,
  };
};

/** Opens a battle and wins it. */
async function win(player: TestPlayer, fight: Fight) {
  const { team = [LEADER] } = fight;
  const opened = await player.ask('game/getenemytroopid', battleAsked(fight));
  const actors = team.map((actorID) => ({ actorID, lv: 1, exp: 0, hp: 9, mhp: 10, mp: 9, mmp: 10 }));
  const end = { actors, isVictory: true, isZhanqi: false, enemyLevel: 1, isManZuRuQin: '', tiantiType: 1 };
  later(SECOND_IN_HOURS * 2);
  return { opened: opened.data, ...(await player.ask('game/battleendrewards', end)) };
}

it('lets heroes work on a farm until its harvest, and nowhere else meanwhile', async () => {
  const player = await newPlayer();
  const field = maps.get(placeIds.xinye)!.events.find((event) => event && kindHeldAt(event) === 1)!;
  const place = { mapID: placeIds.xinye, eventID: field.id };
  const { data } = await win(player, { battleType: 2, farmType: 1, troopID: 1, team: [FIRST, SECOND], ...place });
  expect(data.addFarms![0]).toMatchObject({ actorsid: [FIRST, SECOND], receivetime: Date.now() + 4 * HOUR });
  const [formation] = (await player.ask('userformations/getuserformationsdata')).data;
  expect(formation!.formation.flat()).not.toContain(FIRST);
  const back = [
    [LEADER, 0, FIRST],
    [0, 0, 0],
    [0, 0, 0],
  ];
  const upload = { formationID: 0, formation: back, formationType: 3, formationName: '方圆' };
  expect(await player.send('userformations/uploaduserformation', upload)).toMatchObject({ state: 1 });
  const { data: next } = await win(player, { battleType: 0, team: [LEADER, FIRST] });
  expect(next.actors.map(({ actorID }) => actorID)).toEqual([LEADER]);

  later(2);
  const { food } = await record(player);
  setRandom(() => 0.99);
  const harvest = await player.ask('farmland/receivefarmland', { mapid: place.mapID, eventID: place.eventID });
  // Two hours at 300, and a tenth more for the second hero.
  expect(harvest.data.addFood).toBe(660);
  expect((await record(player)).food).toBe(food + 660);
  await player.ask('userformations/uploaduserformation', upload);

  // Called back at once, they have seen nothing; those who stay to the end may find something.
  setRandom(() => 0);
  const finds = async (hours: number) => {
    await win(player, { battleType: 2, farmType: 1, troopID: 1, team: [FIRST, SECOND], ...place });
    later(hours);
    const reply = await player.ask('farmland/receivefarmland', { mapid: place.mapID, eventID: place.eventID });
    return reply.data.actorFindItems.length;
  };
  expect([await finds(0), await finds(4)]).toEqual([0, 2]);
});

it('gives a public mine to whoever takes it, and tells the one who lost it', async () => {
  const [holder, raider] = [await newPlayer(), await newPlayer()];
  const mine = { mapID: mapIds.goldMine, eventID: 3 };
  await win(holder, { battleType: 4, farmType: 100, team: [FIRST], ...mine });
  expect((await raider.ask('game/getpublicfarmdetail', mine)).data).toMatchObject({ uid: holder.uid });

  const socket = holder.listen();
  await next(socket, 'connect');
  const told = next<{ data: object }>(socket, 'publicFarmFailed');
  const { opened } = await win(raider, { battleType: 4, farmType: 100, team: [FIRST], ...mine });
  expect(opened.enemies!.map(({ actorID }) => actorID)).toEqual([FIRST]);
  expect((await told).data).toMatchObject({ ...mine, isSuccess: true, treeName: '中型金矿' });
  socket.disconnect();
  expect((await raider.ask('game/getpublicfarmdetail', mine)).data).toMatchObject({ uid: raider.uid });
  expect((await record(holder)).farmers[0]).toMatchObject({ beAttacked: true });
  await holder.ask('farmland/receivefarmland', { mapid: mine.mapID, eventID: mine.eventID });
  expect((await hero(holder, FIRST)).isFarmer).toBe(0);

  // Two at once: the second one finds the way blocked, and can't claim a victory either.
  const other = { ...mine, eventID: 4 };
  await raider.ask('game/getenemytroopid', battleAsked({ battleType: 4, farmType: 100, team: [SECOND], ...other }));
  const late = await win(holder, { battleType: 4, farmType: 100, team: [FIRST], ...other });
  expect([late.opened.enemyTroopID, late.data.addFarms]).toEqual([0, undefined]);
});

it('ranks players in the arena by whom they beat, and pays each day once', async () => {
  const player = await newPlayer();
  const { enemyData, freeCount } = (await player.ask('activity/getpvpenemydetail')).data;
  const [best, other] = enemyData;
  // Two whom he sees have changed places since: he doesn't fight the wrong one.
  server.prepare(1, player.uid, ({ realm }) => {
    const { order } = ladder(realm);
    const [first, second] = [best!.rankNum - 1, other!.rankNum - 1];
    [order[first], order[second]] = [order[second]!, order[first]!];
  });
  const seen = battleAsked({ battleType: 8, rankNum: best!.rankNum });
  expect(await player.send('game/getenemytroopid', seen)).toEqual({ state: 1, data: '对手的排名已变化，请刷新' });
  await player.ask('activity/getpvpenemydetail');
  await win(player, { battleType: 8, rankNum: best!.rankNum });
  const { playerData } = (await player.ask('activity/getpvprewardsdata')).data;
  expect([freeCount, playerData!.rankNum]).toEqual([0, best!.rankNum]);
  expect((await player.ask('activity/getpvprewards')).data).toBeUndefined();
  later(24);
  const { yuanbao } = await record(player);
  expect((await player.ask('activity/getpvprewards')).data!.yuanbao).toBeGreaterThan(yuanbao);
  expect((await player.ask('activity/getpvprewards')).data).toBeUndefined();
});

it('brings goods and money of a sale to the right players, and unsold ones back at midnight', async () => {
  const [seller, buyer] = [await newPlayer(), await newPlayer()];
  const stall = { mapID: placeIds.xinye, eventID: 9 };
  const goods = {
    type: 'item',
    itemID: itemIds.strengthenStone,
    count: 10,
    selfID: '',
    houseMapID: 0,
    houseEventID: 0,
  };
  const stones = async (player: TestPlayer) =>
    (await player.ask('game/downloaditems')).data.find(({ itemID }) => itemID === itemIds.strengthenStone)!.count;
  expect(await seller.send('usershop/sellitem', { ...stall, ...goods, price: 1, count: 1000 })).toMatchObject({
    state: 1,
  });
  await seller.ask('usershop/sellitem', { ...stall, ...goods, price: 50 });
  const [offer] = (await buyer.ask('usershop/getusershopdata', stall)).data;
  await buyer.ask('usershop/buyitem', { ...stall, type: 'item', uid: seller.uid, orderID: offer!.orderID });
  expect([await stones(seller), await stones(buyer)]).toEqual([10, 30]);
  expect([(await record(seller)).yuanbao, (await record(buyer)).yuanbao]).toEqual([140, 50]);
  expect((await seller.ask('usershop/getselldata')).data).toMatchObject([{ count: 10, profit: 40 }]);
  expect((await seller.ask('usershop/getselldata')).data).toEqual([]);

  await seller.ask('usershop/sellitem', { ...stall, ...goods, price: 50 });
  later(24);
  expect((await buyer.ask('usershop/getusershopdata', stall)).data).toEqual([]);
  expect((await seller.ask('usershop/getexpirepdata')).data).toMatchObject([{ count: 10 }]);
  expect(await stones(seller)).toBe(10);
});

it('counts nothing as spent that only changes hands', async () => {
  const [seller, buyer] = [await newPlayer(), await newPlayer()];
  const spent: [uid: number, deed: string, amount: number][] = [];
  onDeed(({ uid }, deed, amount) => {
    if (deed === 'spend' || deed === 'spendFood') spent.push([uid, deed, amount]);
  });
  const stall = { mapID: placeIds.xinye, eventID: 9 };
  const food = { ...stall, type: 'food', itemID: itemIds.food, selfID: '', houseMapID: 0, houseEventID: 0 };
  const before = (await record(seller)).food;
  await seller.ask('usershop/sellitem', { ...food, count: 1000, price: 50 });
  await seller.ask('usershop/recoveritem', stall);
  expect([(await record(seller)).food, spent]).toEqual([before, []]);
  const yuanbao = { ...food, type: 'item', itemID: itemIds.yuanbao, count: 100, price: 100 };
  expect(await seller.send('usershop/sellitem', yuanbao)).toEqual({ state: 1, data: '这件物品不能寄售' });
  // Of what a buyer pays, only the merchant's part is gone.
  await seller.ask('usershop/sellitem', { ...food, count: 1000, price: 50 });
  const [offer] = (await buyer.ask('usershop/getusershopdata', stall)).data;
  await buyer.ask('usershop/buyitem', { ...stall, type: 'food', uid: seller.uid, orderID: offer!.orderID });
  expect(spent).toEqual([[buyer.uid, 'spend', 10]]);
});

it('earns while nobody plays, as long as the strength lasts', async () => {
  const player = await newPlayer();
  expect(await player.send('game/guajiOver')).toMatchObject({ state: 1 });
  await player.ask('game/guaji', { mapid: placeIds.orchard, actorformation: 3 });
  expect(await player.send('game/guaji', { mapid: placeIds.orchard, actorformation: 3 })).toMatchObject({ state: 3 });
  later(1);
  const { gold } = await record(player);
  const { data } = await player.ask('game/guajiOver');
  expect(data.addGold).toBeGreaterThan(0);
  expect((await record(player)).gold).toBe(gold + data.addGold);
  expect((await player.ask('game/autobattledetail')).data.count).toBe(0);
});

it('makes heroes stronger for fruit and stones, and says when something is missing', async () => {
  const player = await newPlayer();
  const fed = await player.ask('game/actoruseitem', { actorID: LEADER, itemID: itemIds.expFruit, count: 5 });
  expect(fed.data.realCount).toBe(5);
  expect((await hero(player, LEADER)).lv).toBeGreaterThan(1);
  expect(await player.send('game/actorstarup', { actorID: LEADER })).toEqual({ state: 1, data: '武将需达到10级' });
  // A piece of the first grade and quality takes one level, an old one many.
  const sword = (await player.ask('game/downloadequips')).data.findLast(({ type }) => type === 'weapon');
  const { data } = await player.ask('game/equiplevelup', { selfIDs: [sword!.selfID] });
  expect(data.equip.lv).toBe(2);
  expect(await player.send('game/equiplevelup', { selfIDs: [sword!.selfID] })).toEqual({
    state: 1,
    data: '装备已强化至最高级',
  });
});

it('sells each house once, and shows everybody whose it is', async () => {
  const owner = await newPlayer();
  const stall = { mapID: placeIds.chaisang, eventID: 9 };
  const goods = { type: 'item', itemID: itemIds.strengthenStone, count: 10, selfID: '' };
  const house = { mapID: mapIds.houses, eventID: 1 };
  const known = async (player: TestPlayer) =>
    (await player.ask('game/downloadhouseitems')).data.find(({ eventID }) => eventID === house.eventID);
  expect(await owner.send('house/buyhouse', house)).toEqual({ state: 1, data: '元宝不足' });
  expect(await known(owner)).toMatchObject({ ...house, uid: 0, houseOwnerName: '', lv: 1 });
  for (const guest of [await newPlayer(), await newPlayer()]) {
    await owner.ask('usershop/sellitem', { ...stall, ...goods, houseMapID: 0, houseEventID: 0, price: 100 });
    const [offer] = (await guest.ask('usershop/getusershopdata', stall)).data;
    await guest.ask('usershop/buyitem', { ...stall, type: 'item', uid: owner.uid, orderID: offer!.orderID });
  }
  const elsewhere = { ...house, mapID: placeIds.chaisang };
  expect(await owner.send('house/buyhouse', elsewhere)).toEqual({ state: 1, data: '这座宅院不出售' });
  expect((await owner.ask('house/buyhouse', house)).data).toMatchObject({ yuanbao: 60, houseData: { uid: owner.uid } });
  const neighbour = await newPlayer();
  const { nickname } = await record(owner);
  expect(await known(neighbour)).toMatchObject({ uid: owner.uid, houseOwnerName: nickname, lv: 1 });
  expect(await neighbour.send('house/buyhouse', house)).toMatchObject({ state: 1, data: '这座宅院已有主人' });
});

it('takes the goods of an errand where they are wanted, and hands out the next one', async () => {
  setRandom(() => 0);
  const player = await newPlayer();
  const { data } = await player.ask('activity/getcircleactibitydata', { isFirst: true });
  const [{ itemID, count, mapData }] = data!.data as [NonNullable<typeof data>['data'][number]];
  const stage = [{ type: 2, missionId: errandStories.delivery, stageId: 1 } as const];
  const [told] = (await player.ask('storytask/getstorytasklist', { stage })).data;
  expect(told!.data.stage[0]!.Location![0]).toBe(mapData.id);
  const held = async () => (await player.ask('game/downloaditems')).data.find((item) => item.itemID === itemID)!.count;
  const [before, { food }] = [await held(), await record(player)];
  const elsewhere = { mapID: mapData.id + 1, eventID: 1 };
  expect(await player.send('activity/completecircleactibity', elsewhere)).toMatchObject({ state: 1 });
  const done = (await player.ask('activity/completecircleactibity', { mapID: mapData.id, eventID: 1 })).data;
  expect([await held(), (await record(player)).food]).toEqual([before - count, food + done.addFood]);
  expect(done.runCircleData).toMatchObject({ currentIndex: 2, isOver: false });
});

it('takes a letter that was still on its way at midnight', async () => {
  setRandom(() => 0);
  const player = await newPlayer();
  const { data: errand } = await player.ask('activity/getCircleMission', { isFirst: true });
  later(24);
  const { mapId: mapID } = errand!.data[0]!.mapData;
  const { data } = await player.ask('activity/completeCircleMission', { mapID });
  expect(data.newCircleMission).toMatchObject({ currentIndex: 2 });
});

it('ranks those who climb the tower by how often they have beaten its guardian', async () => {
  const player = await newPlayer();
  const guardian = { battleType: 6, mapID: mapIds.tower, troopID: troopId(placeIds.hulaoPass, 'guard') };
  await win(player, { ...guardian, eventID: 1 });
  const ranking = async (type: string) => (await player.ask('game/getotherrank', { type })).data;
  expect(await ranking('rankOtherTianTi1')).toMatchObject([{ uid: player.uid, count: 1 }]);
  expect(await ranking('rankOtherTianTi2')).toEqual([]);
});

it('ranks nobody by a strength that his heroes have not', async () => {
  const player = await newPlayer();
  const { allCE, mostCE } = (await player.ask('game/playinfo')).data.playinfo;
  expect([allCE! > 0, mostCE]).toEqual([true, allCE]);
  await player.ask('game/setUserCe', { allActorCe: 1e9, mostActorCe: 1e9 });
  const { data } = await player.ask('game/getrank', { type: 'allCE' });
  expect(data[0]!.uid).not.toBe(player.uid);
});

it('trains heroes for as long as a day allows, away from the formation', async () => {
  const player = await newPlayer();
  const mat = { mapID: mapIds.quietRoom, eventID: 1 };
  const trainee = { ...mat, actorID: FIRST };
  expect(await player.send('exercise/startexercisenew', { data: [trainee] })).toMatchObject({ state: 1 });
  await player.ask('exercise/unlockposition', mat);
  await player.ask('exercise/startexercisenew', { data: [trainee] });
  const [formation] = (await player.ask('userformations/getuserformationsdata')).data;
  expect(formation!.formation.flat()).not.toContain(FIRST);
  later(3);
  const { data } = await player.ask('exercise/stopexercisenew');
  expect(data.exerciseState).toEqual({ time: 2 * HOUR, state: false });
  expect(data.actorsData).toMatchObject([{ actorID: FIRST }]);
  expect(data.actorsData[0]!.exp).toBeGreaterThan(0);
  expect(await player.send('exercise/startexercisenew', { data: [trainee] })).toEqual({
    state: 1,
    data: '今日修炼时间已用完',
  });
});

it('tells whoever was away at midnight that the training is over', async () => {
  const player = await newPlayer();
  const mat = { mapID: mapIds.quietRoom, eventID: 1 };
  await player.ask('exercise/unlockposition', mat);
  vi.setSystemTime(new Date().setHours(23, 50));
  await player.ask('exercise/startexercisenew', { data: [{ ...mat, actorID: FIRST }] });
  const time = async () => (await player.ask('exercise/getunlockpositiondata')).data.exerciseState.time;
  expect(await time()).toBe(0);
  later(0.5);
  expect(await time()).toBeGreaterThan(2 * HOUR);
});

it('refuses what no honest client asks for, and says so', async () => {
  const player = await newPlayer();
  server.prepare(1, player.uid, (own) => {
    purse(own).yuanbao = 1000;
  });
  const line = { formationID: 0, formationType: 3, formationName: '方圆' };
  const rows = (first: number) => [[first, 0, 0], ...Array(2).fill([0, 0, 0])];
  const richest = troopId(placeIds.luoyang, 'general');
  await player.ask('exercise/unlockposition', { mapID: mapIds.quietRoom, eventID: 1 });
  const replies = [
    await player.send('userformations/uploaduserformation', { ...line, formation: rows(-1) }),
    await player.send('userformations/uploaduserformation', { ...line, formation: rows(0) }),
    await player.send('game/getenemytroopid', battleAsked({ battleType: 1, troopID: richest })),
    await player.send('game/getenemytroopid', battleAsked({ battleType: 9, mapID: placeIds.qinglong, team: [998] })),
    await player.send('exercise/unlockposition', { mapID: placeIds.xinye, eventID: 1 }),
    await player.send('game/exchangeItem', { itemList: [{ id: { valueOf: 1 } }] }),
    await player.send('game/getenemytroopid', battleAsked({ battleType: 2, farmType: 1, troopID: 1, team: [FIRST] })),
    await player.send('game/getpublicfarmdetail', { mapID: mapIds.goldMine, eventID: 99 }),
  ];
  expect(replies.map(({ data }) => data)).toEqual([
    '你还没有这位武将',
    '请至少安排一名武将上阵',
    '这里没有这支敌军',
    '你还没有这位武将',
    '该修炼位已经解锁',
    '没有这项交换',
    '这里不能占领',
    '这里没有矿',
  ]);
});

it('counts blows at a shared boss from those who fight him, and each hero once', async () => {
  const player = await newPlayer();
  const [here, there] = [placeIds.qinglong, placeIds.hulaoPass].map((mapID) => ({ battleType: 9, mapID }));
  const detail = async () => (await player.ask('bigboss/getbigbossdetail', { bossID: 1 })).data;
  const { activityID, bossDetail } = await detail();
  const socket = player.listen();
  await next(socket, 'connect');
  const strikes = (times: number) => {
    for (let blow = 0; blow < times; blow++)
      socket.emit('attackBigBoss', { reduceHP: 1e9, bossID: 1, activityID: activityID! });
  };
  await player.ask('game/getenemytroopid', battleAsked(here!));
  const struck = next(socket, 'bigBoss');
  strikes(100);
  await struck;
  const { hp } = (await detail()).bossDetail;
  expect(hp).toBeGreaterThan(bossDetail.hp / 2);
  // A ranking that is opened before any boss was met.
  const { rankData } = (await player.ask('bigboss/getbossrankdata', { activityID: 0 })).data;
  expect(rankData).toMatchObject([{ uid: player.uid, value: bossDetail.hp - hp }]);

  await player.ask('game/getenemytroopid', battleAsked(there!));
  strikes(100);
  expect((await detail()).bossDetail.hp).toBe(hp);
  socket.disconnect();
  const again = await player.send('game/getenemytroopid', battleAsked(here!));
  expect(again).toEqual({ state: 1, data: '有武将已经挑战过这个首领' });
});

it('lets heroes rise with the leader, wherever he stands in the line', async () => {
  const player = await newPlayer();
  await win(player, { battleType: 0, troopID: 1, team: [FIRST, LEADER] });
  const { lv, exp } = await hero(player, LEADER);
  expect(lv).toBeGreaterThan(1);
  expect(await hero(player, FIRST)).toMatchObject({ lv, exp });
});

it('pays a war once, whether it was begun on the map or from a kept campaign', async () => {
  const player = await TestPlayer.enter(server.address, String(phones++), TACTICS_REALM);
  const [gkId, learned] = [1, 130];
  const before = await hero(player, LEADER);
  const fighter = { actorID: LEADER, lv: 1, exp: 0, hp: 9, mhp: 9, mp: 9, mmp: 9 };
  const wins = () =>
    player.send('game/battleendrewardszhanqi', { actors: [{ ...fighter, addExp: learned }], isVictory: true, gkId });
  expect(await wins()).toEqual({ state: 1, data: '战斗已经结算' });
  expect((await player.ask('srpg/sbattlebegincount', { gkId })).data).toMatchObject({ totalCnt: 1, gkCnt: 1 });
  // His own strikes teach him, and so does the victory.
  const { actorAddExpData } = (await wins()).data as Settlement;
  const { addExp } = actorAddExpData[0]!;
  expect(addExp).toBeGreaterThan(learned);
  expect((await hero(player, LEADER)).exp).toBe(before.exp + addExp);
  expect(await wins()).toMatchObject({ state: 1 });

  // As long as a whole campaign is.
  const data = JSON.stringify({ game_scene: gkId, game_state: 3, var1: Array(20_000).fill(0) });
  await player.ask('zhanqi/uploadhistory', { ID: 4, data });
  expect((await player.ask('zhanqi/downloadhistory', { ID: 4 })).data).toEqual({ data });
  expect(await wins()).toMatchObject({ state: 0 });
  expect(await player.send('zhanqi/downloadhistory', { ID: 5 })).toEqual({ state: 1, data: '这里没有存档' });
});

it('opens a kept campaign as often as one likes, and pays for its war as often as a day allows', async () => {
  const player = await TestPlayer.enter(server.address, String(phones++), TACTICS_REALM);
  const [gkId, most] = [1, 10];
  const fighter = { actorID: LEADER, lv: 1, exp: 0, hp: 9, mhp: 9, mp: 9, mmp: 9, addExp: 1 };
  const learned: boolean[] = [];
  for (let time = 0; time <= most; time++) {
    await player.ask('zhanqi/downloadhistory', { ID: 0 });
    const before = await hero(player, LEADER);
    // Named more than once he learns no more.
    const end = { actors: Array(9).fill(fighter), isVictory: true, gkId };
    const { actorAddExpData } = (await player.ask('game/battleendrewardszhanqi', end)).data;
    expect(actorAddExpData.length).toBeLessThanOrEqual(1);
    learned.push((await hero(player, LEADER)).exp > before.exp);
  }
  expect(learned).toEqual([...Array(most).fill(true), false]);
  await player.ask('zhanqi/uploadhistory', { ID: 3, data: JSON.stringify({ game_scene: 999, game_state: 3 }) });
  await player.ask('zhanqi/downloadhistory', { ID: 3 });
});
