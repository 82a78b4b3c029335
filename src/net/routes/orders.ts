/** Routes for purchases with real money: orders on every sales channel, VIP levels, and month cards. */
import type { RewardObject } from '../../state/rows';
import { act, ask } from './call';
import type { RewardReply } from './records';

export interface Order {
  orderId: string;
  /** Data for the payment call of the host. */
  orderData?: unknown;
}

export interface PaidOrder extends RewardReply {
  vip_EXP: number;
  vip_lv: number;
  yuanbao: number;
  PurchaseSignature?: string;
}

export interface MonthCardPage {
  isBuy: boolean;
  price: number;
  productName: string;
  productID: string;
  currentDay: number;
}

export const orders = {
  applyForWechatpay: act('order/applyweixinorder', 'id:text channelName=channelName').data<Order>(),
  applyForAlipay: act('order/applyaliorder', 'id:text channelName=channelName').data<Order>(),
  CreateQuickOrder: act('order/applyquickorder', 'id:text gamepackage=hostPackage').data<Order>(),
  CreateHuaweiOrder: act('order/applyYijieOrder', 'id:text gamepackage=hostPackage').data<Order>(),
  CreateGoogleOrder: act('order/applygoogleorder', 'id:text').data<Order>(),
  CreateX7syOrder: act('order/applyx7syorder', 'id:text gamepackage=hostPackage').data<Order>(),
  CreateSteamOrder: act('order/applysteamorder', 'id:text').data<Order>(),
  applyyijieorder: act('order/applyyijieorder', 'id:text gamepackage=ownPackage').data<Order>(),

  checkwechatorder: ask('order/checkweixinorder', 'orderId:text').promise<PaidOrder>(),
  checkaliorder: ask('order/checkaliorder', 'orderId:text').promise<PaidOrder>(),
  CheckQuickOrder: ask('order/checkquickorder', 'orderId:text').promise<PaidOrder>(),
  CheckHuaweiOrder: ask(
    'order/checkhuaweiorder',
    'orderId:text PurchaseData:text PurchaseSignature:text',
  ).promise<PaidOrder>(),
  /** `orderId` is the id of the store, `payID` that of the game server. */
  CheckGoogleOrder: ask(
    'order/checkGoogleorder',
    'orderId:text token:text productId:text payID:text',
  ).promise<PaidOrder>(),
  CheckX7syOrder: ask('order/checkX7syorder', 'orderId:text').promise<PaidOrder>(),
  checkyijieorder: ask('order/checkyijieorder', 'orderId:text').promise<PaidOrder>(),
  checkSteamorder: act('order/checkSteamorder', 'orderId:text').promise<PaidOrder>(),
  /** `orderId` is the receipt. */
  checkiosorder: ask('order/checkorderiosappstore', 'orderId:text').promise<PaidOrder>(),

  /**
   * These are sent by the purchase screens. Their `data` is a JSON text. All steps of such a purchase are acts, since it
   * is only paid with the last one, and no other may begin before.
   */
  InitTxn: act(
    'steam/InitTxn',
    'orderid:text steamid:text itemcount itemid:any qty amount description:text',
  ).own<string>(),
  FinalizeTxn: act('steam/FinalizeTxn', 'orderid:text').own<string>(),
  CancelAgreement: ask('steam/CancelAgreement', 'steamid:text agreementid:any').own(),

  /** With state 6, the text is shown in a dialog. */
  checkpaystate: ask('verifyaccount/checkpaystate', 'productID:text').callback(),
  getvipdes: ask('game/getvipdes', 'vipLV').promise<{ des: { title: string; message: string }[] }>(),
  getmonthcarddetai: ask('activity/getmonthcarddetail').promise<{
    monthCard?: { endtime: number };
    localDateStamp: number;
  }>(),
  getmonthcardrewards: ask('activity/getmonthcardrewards').data<{ addFood: number; food: number }>(),
  getplayeryuekadetail: ask('yueka/getplayeryuekadetail').promise<{
    yueka: { productID: string; price: number }[];
    playerData: { productID: string; day: number }[];
  }>(),
  /** The first row is what the purchase itself gives, the others are for the days. */
  getyuekaactivity: ask('yueka/getyuekaactivity', 'activityID type').callback<
    { data: RewardObject; state: number }[],
    MonthCardPage
  >(),
  getyuekarewards: act('yueka/getyuekarewards', 'activityID type').callback<RewardReply>(),

  /** Called by stories. */
  addvipexp: ask('vipexp/addvipexp', 'exp').callback<{ vip_EXP: number; vipLV: number }>(),
  addyuanbao: ask('yuanbao/addyuanbao', 'count message:text').callback<{ yuanbao: number }>(),
};
