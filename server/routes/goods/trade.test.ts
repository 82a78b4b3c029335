import { expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import type { Goods } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { goodsOf } from '../../../world/offers/shopGoods';
import { gearIdByName } from '../../../world/tables/equipment/gear';
import { shopIds } from '../../../world/tables/features/shops';
import { heroId } from '../../../world/tables/heroes/roster';
import { itemIds } from '../../../world/tables/items/ids';
import { items } from '../../../world/tables/items/items';
import { placeIds } from '../../../world/tables/places';
import { onDeed } from '../../player/deeds';
import { purse, souls } from '../../player/goods/goods';
import { heroes } from '../../player/heroes/heroes';
import type { TestPlayer } from '../../testing';
import { FIRST, hero, later, record, TACTICS_REALM, testServer } from '../../testServer';

const { newPlayer, prepare } = testServer();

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
  expect(await seller.send('usershop/sellitem', { ...stall, ...goods, price: 1, count: 1 })).toMatchObject({
    data: '这个价钱只够付手续费，请提高价格',
  });
  await seller.ask('usershop/sellitem', { ...stall, ...goods, price: 50 });
  const [offer] = (await buyer.ask('usershop/getusershopdata', stall)).data;
  const purchase = { ...stall, type: 'item', uid: seller.uid, orderID: offer!.orderID };
  expect(await seller.send('usershop/buyitem', purchase)).toEqual({ state: 1, data: '不能购买自己的商品' });
  prepare(buyer, (owner) => Object.assign(purse(owner), { yuanbao: 30 }));
  expect(await buyer.send('usershop/buyitem', purchase)).toEqual({ state: 1, data: '元宝不足，还差20' });
  prepare(buyer, (owner) => Object.assign(purse(owner), { yuanbao: 100 }));
  await buyer.ask('usershop/buyitem', purchase);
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

it('calls no hero by shards that come back unsold', async () => {
  const seller = await newPlayer();
  const hero = heroId('张飞');
  const { piece } = prepare(seller, ({ realm }) => realm.tables.$dataActors[hero]!);
  const holds = (count: number) => prepare(seller, (owner) => Object.assign(souls(owner), { [hero]: count }));
  holds(piece - 1);
  const stall = { mapID: placeIds.xinye, eventID: 9 };
  const goods = { type: 'soul', itemID: hero, count: piece - 1, selfID: '', houseMapID: 0, houseEventID: 0 };
  await seller.ask('usershop/sellitem', { ...stall, ...goods, price: 99_999 });
  holds(5);
  await seller.ask('usershop/recoveritem', stall);
  expect(prepare(seller, (owner) => [souls(owner)[hero], heroes(owner)[hero]])).toEqual([piece + 4, undefined]);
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
  // The seller gets the whole price except the merchant's fee.
  await seller.ask('usershop/sellitem', { ...food, count: 1000, price: 50 });
  const [offer] = (await buyer.ask('usershop/getusershopdata', stall)).data;
  await buyer.ask('usershop/buyitem', { ...stall, type: 'food', uid: seller.uid, orderID: offer!.orderID });
  expect(spent).toEqual([[buyer.uid, 'spend', 10]]);
});

it('lays what the story has opened last in front, and behind all the rest what still waits', async () => {
  const player = await newPlayer();
  const opensAt = async () => {
    const { data } = await player.ask('shop/getmapshopdata', { eventID: 1, shopID: 1, labelIndex: 0, shopLevel: -1 });
    return [...new Set(data.goods.map(({ openControl = 0 }) => openControl))];
  };
  const closed = await opensAt();
  for (const [step, mapID] of [
    [1, placeIds.zhuoxian],
    [2, placeIds.zhuoxian],
    [3, placeIds.orchard],
    [4, placeIds.orchard],
  ])
    await player.ask('game/completetask', { taskID: `main1-${step}`, eventID: 1, mapID });
  const [, next, ...later] = closed;
  expect(closed).toEqual(closed.toSorted((one, other) => one - other));
  expect(await opensAt()).toEqual([next, 0, ...later]);
});

it('sells no presents where no hero takes them, but still something for yuanbao', async () => {
  const forYuanbao = async (realm?: number) => {
    const player = await newPlayer(realm);
    const shelf = { eventID: 1, shopID: shopIds.pawn, labelIndex: 0, shopLevel: -1 };
    const { data } = await player.ask('shop/getmapshopdata', shelf);
    const dear = data.goods.filter(({ payType }) => payType === 'yuanbao');
    return dear.map(({ itemID }) => items[itemID]!.likingUp > 0);
  };
  expect(await forYuanbao()).toContain(true);
  expect(new Set(await forYuanbao(TACTICS_REALM))).toEqual(new Set([false]));
});

it('brings new goods that the player can buy, and takes no money while there are none', async () => {
  const player = await newPlayer();
  const shelf = { eventID: 1, shopID: shopIds.smith, labelIndex: 1, shopLevel: -1 };
  const yuanbao = async () => (await record(player)).yuanbao;
  const before = await yuanbao();
  expect(await player.send('shop/refreshshoptime', shelf)).toEqual({ state: 1, data: '新货第二章后开放' });
  const small = { ...shelf, shopID: shopIds.arena, labelIndex: 0 };
  expect(await player.send('shop/refreshshoptime', small)).toEqual({ state: 1, data: '货已全在架上，不必刷新' });
  expect(await yuanbao()).toBe(before);
  for (const taskID of offers.mainSteps.slice(0, 8))
    await player.ask('game/completetask', { taskID, eventID: 1, mapID: offers.tasks[taskID]!.map! });
  const { data } = await player.ask('shop/refreshshoptime', shelf);
  expect(data.goods.map(({ openControl = 0 }) => openControl <= 8)).toEqual(Array(6).fill(true));
  // Here chance alone would bring the same goods again.
  setRandom(() => 0);
  const rarities = { ...shelf, shopID: shopIds.tavern };
  const seen = await player.ask('shop/getmapshopdata', rarities);
  expect((await player.ask('shop/refreshshoptime', rarities)).data.goods).not.toEqual(seen.data.goods);
});

it('dresses heroes in what they buy for the price that was told, once, or leaves everything as it was', async () => {
  const player = await newPlayer();
  const ware = (name: string) => {
    const isMeant = ({ type, itemID }: Goods) => itemID === gearIdByName(name) && type === 'armor';
    return goodsOf(shopIds.smith, 0).find(isMeant)!;
  };
  const [mail, horse] = [ware('粗制重铠'), ware('驽马')];
  const place = { actorID: FIRST, wearEquipID: 0, labelIndex: 0 };
  const fittings = [
    { ...place, changeIndex: 1, id: mail.id },
    { ...place, changeIndex: 2, id: horse.id },
  ];
  const price = mail.price + horse.price;
  const state = async () => {
    const { equips } = await hero(player, FIRST);
    return [(await record(player)).gold, equips[1]?.itemID, equips[2]?.itemID];
  };
  const before = await state();
  const order = { shopID: shopIds.smith, fittings };
  expect(await player.send('shop/outfit', { ...order, price: price - 1 })).toMatchObject({ state: 1 });
  expect(await state()).toEqual(before);
  // The client repeats its request, because the first answer was lost.
  for (let attempt = 0; attempt < 2; attempt++) await player.send('shop/outfit', { ...order, price }, 'outfit');
  expect(await state()).toEqual([Number(before[0]) - price, mail.itemID, horse.itemID]);
});
