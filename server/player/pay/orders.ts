/**
 * Orders, from opening to credit. This server takes no money, so an order counts as paid when it is opened. If the page
 * is closed before the credit, the client asks about the order later and the player gets his goods then.
 */
import { DAY } from '../../../src/engine/time/units';
import type { PaidOrder } from '../../../src/net/routes/orders';
import { timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { refuse } from '../../refuse';
import { reportDeed } from '../deeds';
import { purse } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { profile } from '../profile';
import { addVipExperience } from '../vip';
import { type Product, productOf, purchaseBonuses } from './products';

interface Order {
  productID: string;
  opened: number;
  isCredited?: boolean;
}

/** Time after which a credited order is deleted. Clients ask about an order for a week. */
const LASTS = 8 * DAY;

const book = perPlayer('orders', () => ({ last: 0, orders: {} as Record<string, Order> }));

const isOver = ({ opened }: Order) => timeNow() - opened > LASTS;

const openIn = ({ orders }: ReturnType<typeof book>, productID: string): string | undefined =>
  Object.keys(orders).find((id) => {
    const order = orders[id]!;
    return order.productID === productID && !order.isCredited && !isOver(order);
  });

/** True when the player has paid for a product and not got it yet. */
export const isOnItsWay = (player: Player, productID: string): boolean => !!openIn(book(player), productID);

/**
 * Returns the old order when the same product is still on its way. So nobody pays twice for a thing that he can have
 * once.
 */
export function openOrder(player: Player, productID: string): string {
  const product = productOf(productID) ?? refuse('没有这件商品');
  product.check?.(player);
  const ownBook = book(player);
  for (const [id, order] of Object.entries(ownBook.orders))
    if (order.isCredited && isOver(order)) delete ownBook.orders[id];
  const openOrderId = openIn(ownBook, productID);
  if (openOrderId) return openOrderId;
  ownBook.last += 1;
  const orderId = `${player.uid}-${ownBook.last}`;
  ownBook.orders[orderId] = { productID, opened: timeNow() };
  return orderId;
}

export function orderOf(player: Player, orderId: string): Order {
  const { orders } = book(player);
  return (Object.hasOwn(orders, orderId) && orders[orderId]) || refuse('没有这笔订单');
}

/** Gives the goods of an order once. Later requests get only the totals. */
export function settleOrder(player: Player, orderId: string): PaidOrder {
  const order = orderOf(player, orderId);
  const reward = order.isCredited
    ? {}
    : credit(player, productOf(order.productID) ?? refuse('商品已下架'), order.opened);
  order.isCredited = true;
  const { vip_EXP, vip_lv } = profile(player);
  return { ...reward, vip_EXP, vip_lv, yuanbao: purse(player).yuanbao };
}

function credit(player: Player, { price, credit, reward }: Product, ordered: number) {
  const ownReward = typeof reward === 'function' ? reward(player) : reward;
  credit?.(player);
  addVipExperience(player, price);
  reportDeed(player, 'recharge', price, ordered);
  const rewards = [ownReward, ...purchaseBonuses.map((bonus) => bonus(player, price, ordered))].filter(
    (entry) => !!entry,
  );
  const ledger = new Ledger(player);
  for (const reward of rewards) ledger.give(reward);
  return rewards.length ? ledger.reward({ id: 'recharge', eventname: '充值' }) : {};
}
