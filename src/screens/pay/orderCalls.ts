/** Opens and confirms orders on the game server, for each way to pay. */
import type { ReplyOf } from '../../net/routes';
import type { Order } from '../../net/routes/orders';
import { services } from '../../services';

export type OpenOrder = (productID: string) => Promise<Order>;
export type Confirmation = ReplyOf<'order/checkSteamorder'>;
/** Confirms an order. Some hosts prove the payment with more than the order's id. */
export type CheckOrder = (orderId: string, ...proof: string[]) => Promise<Confirmation>;

const http = () => services.HttpManager;

/** The device's own store has no orders, since it sells by the product's id. */
export const applysForiospay: OpenOrder = async (productID) => ({ orderId: productID, orderData: productID });

const OPEN: Readonly<Record<string, () => OpenOrder>> = {
  wechatpay: () => http().applyForWechatpay,
  alipay: () => http().applyForAlipay,
  quickpay: () => http().CreateQuickOrder,
  huaweipay: () => http().CreateHuaweiOrder,
  x7sypay: () => http().CreateX7syOrder,
  googlepay: () => http().CreateGoogleOrder,
  steam: () => http().CreateSteamOrder,
};

const CHECK: Readonly<Record<string, () => CheckOrder>> = {
  wechatpay: () => http().checkwechatorder,
  alipay: () => http().checkaliorder,
  quickpay: () => http().CheckQuickOrder,
  huaweipay: () => http().CheckHuaweiOrder,
  x7sypay: () => http().CheckX7syOrder,
  googlepay: () => http().CheckGoogleOrder,
  steam: () => http().checkSteamorder,
  yijie: () => http().checkyijieorder,
};

export const getOrderFunction = (method: string): OpenOrder => OPEN[method]?.() ?? applysForiospay;
export const checkOrderFunction = (method: string): CheckOrder => CHECK[method]?.() ?? http().checkiosorder;
