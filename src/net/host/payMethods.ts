/** How the app around the page is asked for a payment. */

export type PayResult = { isSuccess: boolean; data?: unknown };
export type PayCallback = (method: string, result: PayResult) => void;
type OrderData = Record<string, unknown>;

interface Payment {
  orderId: string;
  orderData: unknown;
  message: string;
  price: number;
}

const money = (price: number) => Number(price).toFixed(2);

/** For each way to pay, the method of the host and its arguments. */
export const PAY_METHODS: Readonly<Record<string, (payment: Payment) => [method: string, ...args: unknown[]]>> = {
  wechatpay: ({ orderData }) => {
    const { prepayid, noncestr, timestamp, sign } = orderData as OrderData;
    return ['payWithWechat', prepayid, noncestr, timestamp, sign];
  },
  alipay: ({ orderData }) => ['payWithAlipay', orderData],
  iospay: ({ orderData }) => ['payWithOrderData:', orderData],
  quickpay: ({ orderId, orderData, message, price }) => {
    const { callBackUrl } = orderData as OrderData;
    return ['webQuickPay', orderId, 1, Number(price), 0, message, callBackUrl];
  },
  huaweipay: ({ orderId, message, price }) => ['webHuaweiPay', orderId, 1, money(price), 0, message, ''],
  x7sypay: ({ orderId, orderData, message, price }) => {
    const { game_area, game_level, game_role_id, game_role_name, notify_id, game_sign, game_guid } =
      orderData as OrderData;
    const role = [game_role_id, game_role_name, notify_id];
    const args = ['', game_area, game_level, orderId, money(price), ...role, message, game_sign, game_guid];
    return ['webX7syPay', ...args.map(String)];
  },
};

/** Ways to pay whose results don't name the order, and therefore apply to the latest one. */
export const REMEMBERED = ['wechatpay', 'alipay', 'x7sypay'];
