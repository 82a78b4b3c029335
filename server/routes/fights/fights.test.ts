import { expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import type { Settlement } from '../../../src/net/routes/records';
import { BattleType } from '../../../src/state/battleTypes';
import { mapIds } from '../../../src/state/ids';
import type { SaveContents } from '../../../src/state/rows';
import { features } from '../../../world/offers/stories/openings';
import { troopId } from '../../../world/tables/battle/troops';
import { placeIds } from '../../../world/tables/places';
import { stages } from '../../../world/tables/tactics/stages';
import { arena, arenaTier, takeRankOf } from '../../player/fights/arena';
import { meetGeneral } from '../../player/fights/generals';
import { countWar, wars } from '../../player/fights/wars';
import { dress } from '../../player/heroes/dress';
import { heroOf } from '../../player/heroes/heroes';
import { formations } from '../../player/heroes/lineup';
import { hasUsed, openAll } from '../../player/openings';
import { spendAllAlong } from '../../player/stamina';
import { nextEvent } from '../../testing';
import { battleAsked, FIRST, hero, LEADER, later, record, TACTICS_REALM, testServer, win } from '../../testServer';

const { newPlayer, prepare } = testServer();

it('ranks players in the arena by whom they beat, and pays each day once for the rank at midnight', async () => {
  const player = await newPlayer();
  const { enemyData, freeCount } = (await player.ask('activity/getpvpenemydetail')).data;
  const [best, other] = enemyData;
  // The opponent has lost this rank to another one meanwhile. The player must not fight the wrong one.
  prepare(player, ({ realm }) => {
    const { order } = arena(realm);
    const [first, second] = [best!.rankNum - 1, other!.rankNum - 1];
    [order[first], order[second]] = [order[second]!, order[first]!];
  });
  const seen = battleAsked({ battleType: 8, rankNum: best!.rankNum });
  expect(await player.send('game/getenemytroopid', seen)).toEqual({ state: 1, data: '对手的排名已变化，请重新挑战' });
  await player.ask('activity/getpvpenemydetail');
  await win(player, { battleType: 8, rankNum: best!.rankNum });
  const { playerData } = (await player.ask('activity/getpvprewardsdata')).data;
  expect([freeCount, playerData!.rankNum]).toEqual([0, best!.rankNum]);
  expect((await player.ask('activity/getpvprewards')).data).toBeUndefined();
  later(24);
  const { yuanbao } = await record(player);
  prepare(player, (owner) => takeRankOf(owner, arena(owner.realm).order[0]!));
  const { addyuanbao = 0 } = arenaTier(best!.rankNum)!;
  const { data } = await player.ask('activity/getpvprewards');
  expect([data!.yuanbao, data!.taskInfo!.merit]).toEqual([yuanbao + addyuanbao, `演武场第${best!.rankNum}名的封赏`]);
  expect((await player.ask('activity/getpvprewards')).data).toBeUndefined();
});

it('a fight with the general of a city is the one that the day asks for', async () => {
  const player = await newPlayer();
  const mapID = placeIds.guangzong;
  await win(player, { battleType: BattleType.CITY, mapID, troopID: troopId(mapID, 'general') });
  const { dailyData } = (await player.ask('activity/getdailyactivitydata')).data;
  expect(dailyData.find(({ note }) => note.includes('守将'))!.currentCount).toBe(1);
});

it('earns while nobody plays, as long as the strength lasts, and where the team can win', async () => {
  const player = await newPlayer();
  expect(await player.send('game/guajiOver')).toMatchObject({ state: 1 });
  prepare(player, openAll);
  await player.ask('game/guaji', { mapid: placeIds.orchard, actorformation: 3 });
  expect(await player.send('game/guaji', { mapid: placeIds.orchard, actorformation: 3 })).toMatchObject({ state: 3 });
  later(1);
  const { gold } = await record(player);
  const { data } = await player.ask('game/guajiOver');
  expect(data.addGold).toBeGreaterThan(0);
  expect((await record(player)).gold).toBe(gold + data.addGold);
  expect((await player.ask('game/autobattledetail')).data.count).toBe(0);
  const { id } = features.find(({ errand }) => errand.deed === 'search')!;
  prepare(player, (owner) => expect(hasUsed(owner, id)).toBe(true));

  later(24);
  await player.ask('game/guaji', { mapid: placeIds.luoyang, actorformation: 3 });
  later(1);
  expect((await player.ask('game/guajiOver')).data.addGold).toBe(0);
});

it('teaches nothing in a search to a hero who works on a farm by now', async () => {
  const player = await newPlayer();
  prepare(player, (owner) => {
    formations(owner).kept[0]!.formation = [[LEADER, 0, FIRST], ...Array(2).fill([0, 0, 0])];
  });
  await player.ask('game/guaji', { mapid: placeIds.orchard, actorformation: 3 });
  prepare(player, (owner) => Object.assign(heroOf(owner, FIRST), { isFarmer: 1 }));
  later(1);
  const { actorAddExpData } = (await player.ask('game/guajiOver')).data;
  expect(actorAddExpData.map(({ actorID }) => actorID)).toEqual([LEADER]);
});

it('brings back as much strength in many short searches as in a long one', async () => {
  const player = await newPlayer();
  const spends = () => prepare(player, (owner) => spendAllAlong(owner, 1, 1000));
  const searched = (times: number) => {
    spends();
    let battles = 0;
    for (let time = 0; time < times; time++) {
      later(6 / times);
      battles += spends();
    }
    return battles;
  };
  expect([searched(40), searched(1)]).toEqual([60, 60]);

  // Ten hours bring back all of it, beside what was there at the beginning. A look takes nothing away.
  later(10);
  await player.ask('game/guaji', { mapid: placeIds.orchard, actorformation: 3 });
  later(5);
  expect((await player.ask('game/autobattledetail')).data.count).toBe(100);
  later(5);
  expect(spends()).toBe(200);
});

it('ranks those who climb the tower by how often they have beaten its guardian', async () => {
  const [player, other] = [await newPlayer(), await newPlayer()];
  const guardian = { battleType: 6, mapID: mapIds.tower, troopID: troopId(placeIds.hulaoPass, 'guard') };
  const ranking = async (type: string, who = other) => (await who.ask('game/getotherrank', { type })).data;
  expect(await ranking('rankOtherTianTi1', player)).toEqual([]);
  await win(player, { ...guardian, eventID: 1 });
  // Each look renews some players.
  await expect.poll(() => ranking('rankOtherTianTi1')).toMatchObject([{ uid: player.uid, count: 1 }]);
  expect(await ranking('rankOtherTianTi2')).toEqual([]);

  // The team could never reach this level, whatever its client reports. So the victory is paid like a lower one.
  const [first, far] = [await win(player, { ...guardian, eventID: 2 }), { mapID: mapIds.tower, eventID: 2 }];
  prepare(player, (owner) => Object.assign(meetGeneral(owner, far), { count: 500 }));
  const { data } = await win(player, { ...guardian, eventID: 2 });
  expect(data.tiantiData!.count).toBe(500);
  expect(data.addGold).toBeLessThan(first.data.addGold * 50);
});

it('ranks nobody by a strength that his heroes have not', async () => {
  const player = await newPlayer();
  const { allCE, mostCE } = (await player.ask('game/playinfo')).data.playinfo;
  expect([allCE! > 0, mostCE]).toEqual([true, allCE]);
  await player.ask('game/setUserCe', { allActorCe: 1e9, mostActorCe: 1e9 });
  const { data } = await player.ask('game/getrank', { type: 'allCE' });
  expect(data[0]!.uid).not.toBe(player.uid);
});

it('shows everybody the same order of those who have as much as each other', async () => {
  const both = [await newPlayer(), await newPlayer()];
  const orders: string[] = [];
  for (const player of [...both, ...both, ...both]) {
    const { data } = await player.ask('game/getrank', { type: 'rankActors' });
    const places = data.map(({ uid }) => uid).filter((uid) => both.some((one) => one.uid === uid));
    orders.push(places.join());
  }
  // The server measures a player when he first looks. Only the later orders can be compared.
  expect(new Set(orders.slice(both.length)).size).toBe(1);
});

it('counts blows at a shared boss from those who fight him, and each hero once', async () => {
  const player = await newPlayer();
  const [here, there] = [placeIds.qinglong, placeIds.hulaoPass].map((mapID) => ({ battleType: 9, mapID }));
  const detail = async () => (await player.ask('bigboss/getbigbossdetail', { bossID: 1 })).data;
  const { activityID, bossDetail } = await detail();
  const socket = player.listen();
  await nextEvent(socket, 'connect');
  const strikes = (times: number) => {
    for (let blow = 0; blow < times; blow++)
      socket.emit('attackBigBoss', { reduceHP: 1e9, bossID: 1, activityID: activityID! });
  };
  await player.ask('game/getenemytroopid', battleAsked(here!));
  const struck = nextEvent(socket, 'bigBoss');
  strikes(100);
  await struck;
  const { hp } = (await detail()).bossDetail;
  expect(hp).toBeGreaterThan(bossDetail.hp / 2);
  // Number 0 is sent by a client that has met no boss yet.
  const { rankData } = (await player.ask('bigboss/getbossrankdata', { activityID: 0 })).data;
  expect(rankData!.find(({ uid }) => uid === player.uid)).toMatchObject({ value: bossDetail.hp - hp });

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

it('a hero learns more by the traits that he has, whatever his client tells', async () => {
  const player = await newPlayer();
  prepare(player, (owner) => {
    heroOf(owner, LEADER).lv = 30;
    dress(owner, heroOf(owner, LEADER));
  });
  const wears = (code: number, dataId: number, value: number) =>
    prepare(player, (owner) => {
      heroOf(owner, LEADER).equips[0]!.fixEffect = [{ seid: 0, traits: [{ code, dataId, value }] }];
    });
  const learned = async (told: object) => {
    await player.ask('game/getenemytroopid', battleAsked({ battleType: 0, troopID: 1 }));
    later(1);
    const leader = { actorID: LEADER, lv: 30, exp: 0, hp: 9, mhp: 10, mp: 9, mmp: 10, ...told };
    const end = { actors: [leader], isVictory: true, isZhanqi: false, enemyLevel: 1, isManZuRuQin: '', tiantiType: 1 };
    return (await player.ask('game/battleendrewards', end)).data.actorAddExpData[0]!.addExp;
  };
  setRandom(() => 0);
  wears(0, 0, 0);
  const usual = await learned({});
  expect(await learned({ addedExpRate: 9, addedExp: 1e9 })).toBe(usual);
  wears(23, 9, 0.5);
  expect(Math.abs((await learned({})) - usual * 1.5)).toBeLessThanOrEqual(1);
  // He gathers these points in each round, and there are at most twenty.
  wears(110, 1, 5);
  const most = await learned({ addedExp: 100 });
  expect(most).toBeGreaterThan(usual);
  expect(await learned({ addedExp: 1e9 })).toBe(most);
});

it('pays a war once, whether it was begun on the map or from a kept campaign', async () => {
  const player = await newPlayer(TACTICS_REALM);
  const [gkId, learned] = [1, 130];
  const before = await hero(player, LEADER);
  const fighter = { actorID: LEADER, lv: 1, exp: 0, hp: 9, mhp: 9, mp: 9, mmp: 9 };
  const wins = () =>
    player.send('game/battleendrewardszhanqi', { actors: [{ ...fighter, addExp: learned }], isVictory: true, gkId });
  expect(await wins()).toEqual({ state: 1, data: '战斗已经结算' });
  expect((await player.ask('srpg/sbattlebegincount', { gkId })).data).toMatchObject({ totalCnt: 1, gkCnt: 1 });
  // The hero learns from his own blows, and from the victory.
  const { actorAddExpData } = (await wins()).data as Settlement;
  const { addExp } = actorAddExpData[0]!;
  expect(addExp).toBeGreaterThan(learned);
  expect((await hero(player, LEADER)).exp).toBe(before.exp + addExp);
  expect(await wins()).toMatchObject({ state: 1 });

  // A whole campaign is about as long as this.
  const data = JSON.stringify({ game_scene: gkId, game_state: 3, var1: Array(20_000).fill(0) });
  await player.ask('zhanqi/uploadhistory', { ID: 4, data });
  expect((await player.ask('zhanqi/downloadhistory', { ID: 4 })).data).toEqual({ data });
  expect(await wins()).toMatchObject({ state: 0 });
  expect(await player.send('zhanqi/downloadhistory', { ID: 5 })).toEqual({ state: 1, data: '这里没有存档' });
});

it('lets heroes learn in each war that they fight themselves', async () => {
  const player = await newPlayer(TACTICS_REALM);
  const fighter = { actorID: LEADER, lv: 1, exp: 0, hp: 9, mhp: 9, mp: 9, mmp: 9, addExp: 130 };
  const teachesNothing: string[] = [];
  for (const stage of stages) {
    if (!stage?.number_limit) continue;
    const { warid: gkId, name } = stage;
    await player.ask('srpg/sbattlebegincount', { gkId });
    const end = { actors: [fighter], isVictory: true, gkId };
    const { actorAddExpData } = (await player.ask('game/battleendrewardszhanqi', end)).data;
    if ((actorAddExpData[0]?.addExp ?? 0) < fighter.addExp) teachesNothing.push(name);
  }
  expect(teachesNothing).toEqual([]);
});

it('pays the coins of the enemies whom the heroes have met, who grow with them', async () => {
  const coins = async (lv: number) => {
    const player = await newPlayer(TACTICS_REALM);
    prepare(player, (owner) => {
      heroOf(owner, LEADER).lv = lv;
    });
    const gkId = stages.find((stage) => stage?.name === '决战广宗')!.warid;
    await player.ask('srpg/sbattlebegincount', { gkId });
    const fighter = { actorID: LEADER, lv, exp: 0, hp: 9, mhp: 9, mp: 9, mmp: 9, addExp: 0 };
    return (await player.ask('game/battleendrewardszhanqi', { actors: [fighter], isVictory: true, gkId })).data.addGold;
  };
  const [first, grown, far] = [await coins(1), await coins(9), await coins(40)];
  expect(grown).toBeGreaterThan(first);
  expect(far).toBe(grown);
});

it('opens a kept campaign as often as one likes, and pays for its war as often as a day allows', async () => {
  const player = await newPlayer(TACTICS_REALM);
  const [gkId, most] = [1, 10];
  const fighter = { actorID: LEADER, lv: 1, exp: 0, hp: 9, mhp: 9, mp: 9, mmp: 9, addExp: 1 };
  const learned: boolean[] = [];
  await player.ask('zhanqi/uploadhistory', { ID: 0, data: JSON.stringify({ game_scene: gkId, game_state: 2 }) });
  for (let time = 0; time <= most; time++) {
    await player.ask('zhanqi/downloadhistory', { ID: 0 });
    const before = await hero(player, LEADER);
    // A hero who is listed several times must not learn several times.
    const end = { actors: Array(9).fill(fighter), isVictory: true, gkId };
    const { actorAddExpData } = (await player.ask('game/battleendrewardszhanqi', end)).data;
    expect(actorAddExpData.length).toBeLessThanOrEqual(1);
    learned.push((await hero(player, LEADER)).exp > before.exp);
  }
  expect(learned).toEqual([...Array(most).fill(true), false]);
  await player.ask('zhanqi/uploadhistory', { ID: 3, data: JSON.stringify({ game_scene: 999, game_state: 3 }) });
  await player.ask('zhanqi/downloadhistory', { ID: 3 });
});

it('lets a player try a war until it is won, and limits it only from then on', async () => {
  const player = await newPlayer(TACTICS_REALM);
  const [gkId, most] = [1, 10];
  const begins = () => player.send('srpg/sbattlebegincount', { gkId });
  const ends = (isVictory: boolean) => player.ask('game/battleendrewardszhanqi', { actors: [], isVictory, gkId });
  for (let time = 0; time <= most; time++) {
    expect(await begins()).toMatchObject({ state: 0 });
    await ends(time === most);
  }
  expect(await begins()).toEqual({ state: 1, data: '今日次数已用完' });
});

it('tells a player who sends others to too many wars how many are left', async () => {
  const player = await newPlayer(TACTICS_REALM);
  prepare(player, (owner) => {
    wars(owner).won.push(1);
    countWar(owner, 1, 9);
  });
  const sweeps = (count: number) => player.send('srpg/sweepcity', { gkId: 1, count });
  expect(await sweeps(3)).toEqual({ state: 1, data: '今日只剩1场' });
});

it('takes the price of a retreat for a war that a page has lost, and remembers it until the story has gone on', async () => {
  const player = await newPlayer(TACTICS_REALM);
  const [gkId, from] = [2, '30 1 0 4 9 9'];
  const last = async () => (await player.ask('srpg/getlastbattle')).data;
  const ends = (war: number) => player.send('game/battleendrewardszhanqi', { actors: [], isVictory: true, gkId: war });
  const saves = () => player.ask('game/upload', { gamedata: {} as SaveContents, mapID: 2, mapX: 9, mapY: 9 });
  expect((await last()).war).toBeNull();

  const { food } = await record(player);
  await player.ask('srpg/sbattlebegincount', { gkId, heroes: [LEADER, FIRST], from });
  // A save from before the war arrives late, and must not make the server forget the war.
  await saves();
  const lost = await last();
  const cost = food - lost.food;
  expect([cost > 0, lost.war]).toEqual([true, { gkId, from, heroes: [LEADER, FIRST], end: 'broken', cost }]);
  // After another reload the player doesn't pay again.
  expect([await last(), await ends(gkId)]).toEqual([lost, { state: 1, data: '战斗已经结算' }]);

  await player.ask('srpg/sbattlebegincount', { gkId, heroes: [LEADER], from });
  await ends(gkId);
  expect((await last()).war).toMatchObject({ gkId, from, end: 'won' });
  await saves();
  expect((await last()).war).toBeNull();

  // The story also waits for a war that is read again from its own save.
  await player.ask('srpg/sbattlebegincount', { gkId, heroes: [LEADER], from });
  await player.ask('zhanqi/uploadhistory', { ID: 1, data: JSON.stringify({ game_scene: gkId, game_state: 3 }) });
  await player.ask('zhanqi/downloadhistory', { ID: 1 });
  await ends(gkId);
  expect((await last()).war).toMatchObject({ gkId, from, end: 'won' });

  // A player who opens a save in the middle of a war gives that war up. Afterwards the war of the save is the last one.
  await player.ask('srpg/sbattlebegincount', { gkId, heroes: [LEADER] });
  await player.ask('zhanqi/uploadhistory', { ID: 0, data: JSON.stringify({ game_scene: 1, game_state: 2 }) });
  const before = await record(player);
  await player.ask('zhanqi/downloadhistory', { ID: 0 });
  const { food: left } = await record(player);
  expect(left).toBeLessThan(before.food);
  // The save begins with a talk. The page was closed before the war, so there is nothing to pay.
  expect(await last()).toMatchObject({ food: left, war: { gkId: 1, slot: 0, end: 'broken' } });
});

it('remembers where in the story a formation battle was won, until that has gone on', async () => {
  const player = await newPlayer();
  const last = async () => (await player.ask('srpg/getlastbattle')).data.war;
  const from = '3 19 0 4 9 9';
  const end = { actors: [], isZhanqi: false, enemyLevel: 1, isManZuRuQin: '', tiantiType: 1, from };
  for (const isVictory of [false, true]) {
    expect(await last()).toBeNull();
    await player.ask('game/getenemytroopid', battleAsked({ battleType: BattleType.STORY, troopID: 1 }));
    later(1);
    await player.ask('game/battleendrewards', { ...end, isVictory });
  }
  expect(await last()).toMatchObject({ from, end: 'won' });
  await player.ask('game/upload', { gamedata: {} as SaveContents, mapID: 3, mapX: 9, mapY: 9 });
  expect(await last()).toBeNull();
});
