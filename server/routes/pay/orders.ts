/**
 * Purchases on the desktop's road, which needs nobody but this server. The other ways to pay need the services of their
 * providers, and an order that none of them could settle is not opened.
 */
import type { Answers } from '../../answers';
import { openOrder, orderOf, settleOrder } from '../../player/pay/orders';
import type { Player } from '../../Realm';
import { refuse } from '../../refuse';

const elsewhere = () => refuse('本服务器不支持此支付方式');
const check = (player: Player, { orderId }: { orderId: string }) => ({ data: settleOrder(player, orderId) });

/** Answers of the till come as a JSON text. */
const approved = (player: Player, { orderid }: { orderid: string }) => {
  orderOf(player, orderid);
  return { data: JSON.stringify({ response: { result: 'OK' } }) };
};

export const answers: Answers = {
  'order/applysteamorder': (player, { id }) => ({ data: { orderId: openOrder(player, id) } }),
  'steam/InitTxn': approved,
  'steam/FinalizeTxn': approved,
  'order/checkSteamorder': check,

  'order/applyweixinorder': elsewhere,
  'order/applyaliorder': elsewhere,
  'order/applyquickorder': elsewhere,
  'order/applyYijieOrder': elsewhere,
  'order/applygoogleorder': elsewhere,
  'order/applyx7syorder': elsewhere,
  'order/applyyijieorder': elsewhere,
};
