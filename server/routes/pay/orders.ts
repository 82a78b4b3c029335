/**
 * Purchases. Only the way of the desktop client works, since it needs no other server. The others need the services of
 * their providers, so their orders are refused.
 */
import type { Answers } from '../../answers';
import { openOrder, orderOf, settleOrder } from '../../player/pay/orders';
import type { Player } from '../../Realm';
import { refuse } from '../../refuse';

const elsewhere = () => refuse('本服务器不支持此支付方式');
const check = (player: Player, { orderId }: { orderId: string }) => ({ data: settleOrder(player, orderId) });

/** The client expects this answer as a JSON text inside the reply. */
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
