/**
 * Checks that nothing costs less than the money it can be turned into. Otherwise players could get rich without end.
 */
import { number } from '../../src/engine/expr/index';
import { formulaIds } from '../../src/state/formulaIds';
import type { GiftRow, RewardObject } from '../../src/state/rows';
import { seedlingValue } from '../../src/state/sharedRules';
import type { Tables } from '../index';
import * as offers from '../offers';
import { cropOf } from '../tables/items/crops';
import { itemIds } from '../tables/items/ids';
import { COINS_FOR_A_YUANBAO, DEAREST_GEAR, exchange } from '../tables/prices';
import type { Problem } from './Problem';

/** Type of gifts from which the player chooses one row. All other gifts give every row. */
const CHOICE = 2;

const MONEY: Readonly<Record<number, number>> = {
  [itemIds.coins]: 1,
  [itemIds.food]: exchange.gold / exchange.food,
  [itemIds.yuanbao]: COINS_FOR_A_YUANBAO,
};

/** Works out the most coins that a player can make of a thing. */
function valuer({ $dataItems, $dataGifts, $dataWeapons, $dataArmors, $gongshi, $itemchange }: Tables) {
  const apart = number($gongshi[formulaIds.refundedCoins]!.gongshi, {});
  const known = new Map<number, number>();
  const sum = (things: NonNullable<RewardObject['items']> = [], value: (id: number) => number) =>
    things.reduce((total, { id, itemID, count }) => total + value((id ?? itemID)!) * count, 0);

  const inReward = ({ addGold = 0, addFood = 0, addyuanbao = 0, items, weapons, armors }: RewardObject): number =>
    addGold +
    addFood * MONEY[itemIds.food]! +
    addyuanbao * COINS_FOR_A_YUANBAO +
    sum(items, item) +
    sum(weapons, (id) => $dataWeapons[id]!.price * apart) +
    sum(armors, (id) => $dataArmors[id]!.price * apart);

  function item(id: number): number {
    if (MONEY[id]) return MONEY[id];
    const before = known.get(id);
    if (before !== undefined) return before;
    // A thing that can be turned back into itself earns nothing on that way.
    known.set(id, 0);
    const gifts = $dataGifts.filter((row): row is GiftRow => row?.itemid === id).map(inReward);
    const isChoice = $dataItems[id]!.gifttype === CHOICE;
    const ways = [
      cropOf(id) ? seedlingValue($dataItems[id]!.price) : 0,
      isChoice ? Math.max(...gifts) : gifts.reduce((total, value) => total + value, 0),
      ...$itemchange.flatMap((row) => (row?.itemid === id ? item(row.changeto) / row.scale : [])),
      ...Object.values(offers.exchanges).flatMap(({ costs: [cost, second], reward }) =>
        cost!.id === id && !second ? inReward(reward) / cost!.count : [],
      ),
    ];
    const best = Math.max(...ways);
    known.set(id, best);
    return best;
  }
  return { item, inReward };
}

/** Turns a purchase into a reward. Shards and fragments are left out, because they can't be turned into money. */
const asReward = ({ type, itemID: id, count }: { type: string; itemID: number; count: number }): RewardObject =>
  ({ item: { items: [{ id, count }] }, weapon: { weapons: [{ id, count }] }, armor: { armors: [{ id, count }] } })[
    type
  ] ?? {};

/** Goods of all shops for money. Points come with spending and can't be bought. */
const soldIn = ({ $MapShopControl }: Tables) =>
  $MapShopControl.flatMap((shop) =>
    (shop?.label ?? []).flatMap(({ labelName, shopType }, label) =>
      shopType === 'JiFenBaoXiang'
        ? []
        : offers.goodsOf(shop!.id, label).map((goods) => ({ shop: `shop ${shop!.id} ${labelName}`, goods })),
    ),
  );

export function checkPrices(tables: Tables): Problem[] {
  const { item, inReward } = valuer(tables);
  const problems: Problem[] = [];
  const compare = (table: string, row: number, price: number, reward: RewardObject) => {
    const worth = Math.round(inReward(reward));
    if (worth > price) problems.push({ table, row, text: `costs ${price} coins and brings ${worth}` });
  };
  const coinsFor = (payment: unknown) => {
    if (payment === 'yuanbao') return COINS_FOR_A_YUANBAO;
    return typeof payment === 'number' ? item(payment) : 1;
  };
  for (const { shop, goods } of soldIn(tables)) {
    const coins = goods.price * coinsFor(goods.payType);
    // A thing that can't be turned into money has no price to compare.
    if (coins) compare(shop, goods.id, coins, asReward(goods));
  }
  for (const [name, shop] of Object.entries(offers.festivalShops))
    for (const ware of shop) compare(name, ware.id, ware.price * COINS_FOR_A_YUANBAO, asReward(ware));
  // Restoring a piece pays its price, and the player keeps the piece.
  for (const [table, rows] of Object.entries({ $dataWeapons: tables.$dataWeapons, $dataArmors: tables.$dataArmors }))
    for (const row of rows)
      if (row && row.price > DEAREST_GEAR)
        problems.push({ table, row: row.id, field: 'price', text: 'brings more than restoring the piece costs' });
  return problems;
}
