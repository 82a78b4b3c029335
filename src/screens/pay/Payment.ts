/**
 * Buys what costs money, on every platform. The server credits, the client only shows it.
 *
 *     setItem('TA_payType', '成长礼包');                      // the buyer's page, for the statistics
 *     Payment.getInstance().setupPay(item, bought, this);   // `bought` runs once the server has credited the purchase
 *
 * If the player has to choose how to pay, his choice comes back to the buyer's node, which goes on with it:
 *
 *     this.on('androidPayType', this, (method: string) => {
 *       PayScreenController.getInstance().delePay();
 *       Payment.getInstance().startPay(method, item, false, bought);
 *     });
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { Common } from '../../app/util/Common';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { host } from '../../engine/host/host';
import { setMoney } from '../../net/bookPurse';
import { settings } from '../../net/deployment';
import { claimFoodTicket } from '../../net/foodTicket';
import type { PayResult } from '../../net/host/payMethods';
import type { PaidOrder } from '../../net/routes/orders';
import { services } from '../../services';
import { Channel } from '../../state/channels';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { PayItem } from '../../state/rows';
import { OrderSlip } from './OrderSlip';
import {
  applysForiospay,
  type CheckOrder,
  type Confirmation,
  checkOrderFunction,
  getOrderFunction,
} from './orderCalls';
import { PayScreenController } from './PayScreenController';
import {
  addOrderData,
  deleteAllOrderData,
  deleteOrderData,
  getAllOrderData,
  getLocalOrderByProductID,
} from './pendingOrders';
import { SteamAPI } from './SteamAPI';

type Bought = () => void;

/** Ways to pay in the apps of the sales channels, by the channel's number. */
const CHANNEL_METHODS: Readonly<Record<number, string>> = {
  [Channel.quick]: 'quickpay',
  [Channel.huawei]: 'huaweipay',
  [Channel.x7sy]: 'x7sypay',
};

/** State of a refusal whose text belongs into a dialog. */
const TOLD = 6;

const text = (index: number, usual: string) => Functions.getMultilingualString(60, index, usual);

/** Steps after a payment in which the ways to pay differ. */
interface Course {
  /** The order's id for the statistics. */
  id: string;
  /** Called when the server has confirmed the order, before anything is shown. */
  confirmed?: () => void;
  /** Called after the credit, to tell the host. */
  credited?: (order: PaidOrder) => void;
  texts?: { bought: number; wrong: number };
  /** True to show a refusal to the player, and not only to count it. */
  tellsRefusal?: boolean;
}

const USUAL_TEXTS = { bought: 7, wrong: 11 };

export class Payment {
  static readonly getInstance = perLogin(() => new Payment());

  /** Order of the present purchase. */
  orderId = '';
  _paySucCb: Bought | null = null;

  getAllOrderData = getAllOrderData;
  addOrderData = addOrderData;
  deleteOrderData = deleteOrderData;
  getLocalOrderByProductID = getLocalOrderByProductID;
  deleteAllOrderData = deleteAllOrderData;

  applysForiospay = applysForiospay;
  getOrderFunction = getOrderFunction;
  checkOrderFunction = checkOrderFunction;

  getOrderID(): string {
    return this.orderId;
  }
  startSDKPay(): void {
    Common.log('startSDKPay');
  }

  // -------------------------------------------------------------- starting a purchase

  setupPay(item: PayItem, callback: Bought, caller: DisplayNode, isLiangKa = false): void {
    const pay = (method: string) => void this.startPay(method, item, isLiangKa, callback);
    if (GameDataManager.getIsSteam()) pay('steam');
    else if (!host.isNative && settings.freeOrders) new OrderSlip(item, settings.freeOrders, () => pay('steam')).show();
    else if (host.isIOS) pay('iospay');
    else if (host.isAndroid) {
      const channel = services.WebviewBind.webChannelVersion();
      const method = CHANNEL_METHODS[channel];
      if (method) pay(method);
      else if (channel === Channel.own) PayScreenController.getInstance().showPay(item.message, item.price, caller);
    } else toast(text(13, '此平台暂不支持支付'));
  }

  /** Starts a purchase. Some servers want to be asked first whether the account may pay. */
  async startPay(method: string, item: PayItem, _isLiangKa = false, callback: Bought | null = null): Promise<void> {
    const other = this._paySucCb;
    this._paySucCb = callback;
    const pay = async () => {
      const isStarted = await this.payAfterOrder(method, item);
      // The purchase that is under way keeps its callback. If the player has pressed again, that is the later one.
      if (!isStarted && this._paySucCb === callback) this._paySucCb = other;
    };
    if (typeof GameDataManager.$playerInfo?.isVerifyAccount !== 'boolean') return pay();
    services.HttpManager.checkpaystate(item.productID, ({ state, data }) => {
      if (state === 0) void pay();
      else if (state === TOLD) TipsLayer.getInstance().showDetermineDialog(String(data));
      else toast(data);
    });
  }

  /** Opens the order and asks for the money. False while another purchase is under way. */
  async payAfterOrder(method: string, item: PayItem): Promise<boolean> {
    const { message, price, productID } = item;
    let opened = '';
    try {
      const { orderId, orderData } = await this.getOrderFunction(method)(productID);
      opened = orderId;
      this.orderId = orderId;
      services.TADataManager.PayDealStart(method, item, orderId);
      if (method === 'steam') GameDataManager.setSteamOrder(orderId);
      else if (services.WebviewBind.webChannelVersion() === Channel.huawei) GameDataManager.setHuaweiOrder(orderId);
      const today = new Date(host.now()).setHours(0, 0, 0, 0);
      this.addOrderData(GameDataManager.$playerInfo.uid, orderId, method, productID, today);
      if (method === 'steam') await SteamAPI.getInstance().InitTxn(item, (paid) => void this.paySteamCallback(paid));
      else
        services.WebviewBind.startPay(method, orderId, orderData, message, price, productID, (paid, result) => {
          void this.payResultCallback(paid, result);
        });
    } catch (failure) {
      // The player has not been asked for money yet, so the order can be forgotten.
      if (opened) this.deleteOrderData(opened);
      // A refusal without words means that another purchase is under way.
      if (failure === '') return false;
      toast(JSON.stringify(failure instanceof Error ? failure.message : failure));
    }
    return true;
  }

  // -------------------------------------------------------------- results from the host

  async payResultCallback(method: string, { isSuccess, data }: PayResult): Promise<void> {
    if (!isSuccess) return this.cancelled(method);
    if (method === 'iospay') this.orderId = String(data);
    const { orderId } = this;
    await this.confirm(method, [orderId], {
      id: orderId,
      confirmed: () => {
        this.deleteOrderData(orderId);
        if (host.isIOS) services.WebviewBind.payResult(true);
      },
    });
  }

  /** Called by the host, perhaps for a payment that was begun before the game was restarted. */
  async HuaweipayResultCallback(
    method: string,
    { isSuccess, PurchaseData, PurchaseSignature }: PayResult & { PurchaseData: string; PurchaseSignature: string },
  ): Promise<void> {
    if (!isSuccess) return this.cancelled(method, { text: 6, isForgotten: false });
    if (!this.orderId && services.WebviewBind.webChannelVersion() === Channel.huawei)
      this.orderId = GameDataManager.getHuaweiOrder();
    await this.confirm(method, [this.orderId, PurchaseData, PurchaseSignature], {
      id: this.orderId,
      confirmed: () => {
        if (host.isAndroid) services.WebviewBind.succcesTDGpay();
      },
      credited: (order) => {
        services.WebviewBind.huawei_pay_success(order.PurchaseSignature ?? '');
        GameDataManager.setHuaweiOrder('');
      },
      texts: { bought: 1, wrong: 5 },
    });
  }

  async GooglePayResultCallback(
    method: string,
    { isSuccess, orderId, token, productId }: PayResult & { orderId: string; token: string; productId: string },
  ): Promise<void> {
    if (!isSuccess) return this.cancelled(method);
    const localOrder = this.getLocalOrderByProductID(productId);
    if (!localOrder) return;
    this.orderId = localOrder;
    await this.confirm(method, [orderId, token, productId, localOrder], {
      id: orderId,
      confirmed: () => this.deleteOrderData(localOrder),
    });
  }

  async X7syPayResultCallback(
    method: string,
    { isSuccess, orderId, productId }: PayResult & { orderId: string; productId: string },
  ): Promise<void> {
    if (!isSuccess) return this.cancelled(method);
    this.orderId = this.getLocalOrderByProductID(productId) ?? '';
    await this.confirm(method, [orderId], { id: orderId, confirmed: () => this.deleteOrderData(orderId) });
  }

  async paySteamCallback(method: string): Promise<void> {
    const { orderId } = this;
    await this.confirm(method, [orderId], {
      id: orderId,
      confirmed: () => this.deleteOrderData(orderId),
      tellsRefusal: true,
    });
  }

  // -------------------------------------------------------------- confirming a purchase

  /**
   * Ends a purchase when the server confirms its order. Otherwise the order stays on the list, and the next log-in asks
   * about it.
   */
  private async confirm(method: string, proof: Parameters<CheckOrder>, course: Course): Promise<void> {
    const { bought, wrong } = course.texts ?? USUAL_TEXTS;
    // The player may begin another purchase while the server answers, which brings its own callback.
    const buyer = this._paySucCb;
    const reply = await this.checkOrderFunction(method)(...proof);
    if (reply.state !== 0) {
      if (course.tellsRefusal) toast(text(10, '购买错误'));
      this.failed(method, `购买错误${reply.state}`);
      return;
    }
    try {
      course.confirmed?.();
      services.TADataManager.PayTimeDeal(method, course.id);
      this.show(reply, text(bought, '购买成功'));
      void claimFoodTicket();
      course.credited?.(reply.data);
      buyer?.();
    } catch (error) {
      toast(text(wrong, '购买错误'));
      this.failed(method, `购买错误${error}`);
    }
  }

  /** Books what the server has credited, and shows it to the player. */
  private show(reply: Extract<Confirmation, { state: 0 }>, success: string): void {
    const player = GameDataManager.$playerInfo;
    const { vip_EXP, vip_lv, yuanbao, taskInfo } = reply.data;
    player.vip_EXP = vip_EXP;
    if (player.vip_lv < vip_lv) services.TADataManager.trackDeal('vip_up', { level: vip_lv });
    player.vip_lv = vip_lv;
    toast(success);
    if (taskInfo) ObjectManager.$gameMap.finishTask(reply);
    setMoney({ yuanbao });
    void services.MainMenuController.getInstance().setFirstPayState();
  }

  private failed(method: string, reason: string): void {
    if (host.isIOS) services.WebviewBind.payResult(false);
    services.TADataManager.PayDealFail(method, reason, this.orderId);
  }

  private cancelled(method: string, { text: index = 12, isForgotten = true } = {}): void {
    toast(text(index, '购买已取消'));
    if (isForgotten) this.deleteOrderData(this.orderId);
    services.TADataManager.PayDealFail(method, '购买已取消', this.orderId);
  }
}

declare module '../../services' {
  interface Services {
    Payment: typeof Payment;
  }
}
services.Payment = Payment;
