/** Opens and confirms orders on the game server, for each way to pay. */
import type { ReplyOf } from '../../net/routes';
import type { Order } from '../../net/routes/orders';
import { services } from '../../services';

export type OpenOrder = (productID: string) => Promise<Order>;
export type Confirmation = ReplyOf<'order/checkSteamorder'>;
/** Confirms an order. Some hosts prove the payment with more than the order's id. */
export type CheckOrder = (orderId: string, ...proof: string[]) => Promise<Confirmation>;

/** The device's own store has no orders, since it sells by the product's id. */
export const applysForiospay: OpenOrder = async (productID) => ({ orderId: productID, orderData: productID });

const OPEN: Readonly<Record<string, () => OpenOrder>> = {
  wechatpay: () => services.HttpManager.applyForWechatpay,
  alipay: () => services.HttpManager.applyForAlipay,
  quickpay: () => services.HttpManager.CreateQuickOrder,
  huaweipay: () => services.HttpManager.CreateHuaweiOrder,
  x7sypay: () => services.HttpManager.CreateX7syOrder,
  googlepay: () => services.HttpManager.CreateGoogleOrder,
  steam: () => services.HttpManager.CreateSteamOrder,
};

const CHECK: Readonly<Record<string, () => CheckOrder>> = {
  wechatpay: () => services.HttpManager.checkwechatorder,
  alipay: () => services.HttpManager.checkaliorder,
  quickpay: () => services.HttpManager.CheckQuickOrder,
  huaweipay: () => services.HttpManager.CheckHuaweiOrder,
  x7sypay: () => services.HttpManager.CheckX7syOrder,
  googlepay: () => services.HttpManager.CheckGoogleOrder,
  steam: () => services.HttpManager.checkSteamorder,
  yijie: () => services.HttpManager.checkyijieorder,
};

export const getOrderFunction = (method: string): OpenOrder => OPEN[method]?.() ?? applysForiospay;
export const checkOrderFunction = (method: string): CheckOrder =>
  CHECK[method]?.() ?? services.HttpManager.checkiosorder;
