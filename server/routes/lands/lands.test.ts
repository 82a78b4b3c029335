import { expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import { HOUR } from '../../../src/engine/time/units';
import { mapIds } from '../../../src/state/ids';
import { kindHeldAt } from '../../../world/maps/events/holdings';
import { maps } from '../../../world/maps/index';
import { itemIds } from '../../../world/tables/items/ids';
import { placeIds } from '../../../world/tables/places';
import { nextEvent, type TestPlayer } from '../../testing';
import { battleAsked, FIRST, hero, LEADER, later, record, SECOND, testServer, win } from '../../testServer';

const { newPlayer } = testServer();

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
  // Two hours at 300 each, and a tenth more for the second hero.
  expect(harvest.data.addFood).toBe(660);
  expect((await record(player)).food).toBe(food + 660);
  await player.ask('userformations/uploaduserformation', upload);

  // Heroes find nothing when they are called back at once. They may find something when they stay to the end.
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
  await nextEvent(socket, 'connect');
  const told = nextEvent<{ data: object }>(socket, 'publicFarmFailed');
  const { opened } = await win(raider, { battleType: 4, farmType: 100, team: [FIRST], ...mine });
  expect(opened.enemies!.map(({ actorID }) => actorID)).toEqual([FIRST]);
  expect((await told).data).toMatchObject({ ...mine, isSuccess: true, treeName: '中型金矿' });
  socket.disconnect();
  expect((await raider.ask('game/getpublicfarmdetail', mine)).data).toMatchObject({ uid: raider.uid });
  expect((await record(holder)).farmers[0]).toMatchObject({ beAttacked: true });
  await holder.ask('farmland/receivefarmland', { mapid: mine.mapID, eventID: mine.eventID });
  expect((await hero(holder, FIRST)).isFarmer).toBe(0);

  // Two players attack at the same time. The second one has no enemies, and his victory doesn't count, as he is told.
  const other = { ...mine, eventID: 4 };
  const news = holder.listen();
  await nextEvent(news, 'connect');
  const why = nextEvent<{ content: string }[]>(news, 'globalMessage');
  await raider.ask('game/getenemytroopid', battleAsked({ battleType: 4, farmType: 100, team: [SECOND], ...other }));
  const late = await win(holder, { battleType: 4, farmType: 100, team: [FIRST], ...other });
  expect([late.opened.enemyTroopID, late.data.addFarms]).toEqual([0, undefined]);
  expect((await why)[0]!.content).toContain('这座矿已被别人抢先');
  news.disconnect();
});

it('sells each house once, and shows everybody whose it is', async () => {
  const owner = await newPlayer();
  const stall = { mapID: placeIds.chaisang, eventID: 9 };
  const goods = { type: 'item', itemID: itemIds.strengthenStone, count: 10, selfID: '' };
  const house = { mapID: mapIds.houses, eventID: 1 };
  const known = async (player: TestPlayer) =>
    (await player.ask('game/downloadhouseitems')).data.find(({ eventID }) => eventID === house.eventID);
  expect(await owner.send('house/buyhouse', house)).toEqual({ state: 1, data: '元宝不足，还差100' });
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
