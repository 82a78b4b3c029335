/**
 * Interface to the app around the page: log-ins and payments of the sales channels, permissions, the app's own
 * statistics. Without an app, calls do nothing and questions have default answers.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { Common } from '../../app/util/Common';
import { ComponentScript } from '../../engine/display/ComponentScript';
import { host, type NativeClass, type NativeObject } from '../../engine/host/host';
import { services } from '../../services';
import { Channel } from '../../state/channels';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { lasting, sameLogin } from '../../state/login';
import { settings } from '../deployment';
import { HttpManager } from '../HttpManager';
import type { ReplyOf } from '../routes';
import { PAY_METHODS, type PayCallback, type PayResult, REMEMBERED } from './payMethods';

const HOST_CLASS = 'WebviewBind';
const ANDROID_PREFIX = 'com.quorvel.wmkd.';

const ADULT_AGE = 18;

const login = () => services.LoginController.getInstance();

interface ChannelLogin {
  channelUserId: string;
  token: string;
}

class WebviewBind$1 {
  static readonly getInstance = lasting(() => new WebviewBind$1());

  private readonly _nativeClass = new Map<string, NativeClass | undefined>();
  private _currentPayIns: NativeObject | null = null;
  private _tdgProId = '';
  private _payCB: PayCallback | null = null;

  // -------------------------------------------------------------- reaching the host

  getNativeClass(name: string): NativeClass | undefined {
    if (!host.isAndroid && !host.isIOS) return undefined;
    if (!this._nativeClass.has(name)) {
      this._nativeClass.set(name, host.nativeClass(host.isAndroid ? ANDROID_PREFIX + name : name));
    }
    return this._nativeClass.get(name);
  }

  getClassInstance(name: string): NativeObject | null {
    if (this._currentPayIns) return this._currentPayIns;
    const native = this.getNativeClass(name);
    if (!native) return null;
    Common.log('getClassInstance ready newObject');
    this._currentPayIns = native.newObject();
    Common.log('getClassInstance newObject success');
    return this._currentPayIns;
  }

  /** Calls the host and returns its answer. */
  private askHost(method: string): unknown {
    return this.getClassInstance(HOST_CLASS)?.call(method);
  }

  private askOnAndroid(method: string, otherwise: unknown): unknown {
    return (host.isAndroid ? this.askHost(method) : undefined) ?? otherwise;
  }

  private callHost(method: string, ...args: unknown[]): void {
    this.getClassInstance(HOST_CLASS)?.callWithBack(() => {}, method, ...args);
  }

  /**
   * Sends a call of the host's own statistics, which the overseas app lacks. On iOS, method names include the
   * arguments.
   */
  private report(method: string, iosMethod: string, ...texts: string[]): boolean {
    if (host.isIOS) this.callHost(iosMethod, ...texts);
    else if (host.isAndroid && this.webChannelVersion() !== Channel.overseas) this.callHost(method, ...texts);
    else return false;
    return true;
  }

  // -------------------------------------------------------------- information about the app

  webChannelVersion(): number {
    if (GameDataManager.getIsSteam()) return Channel.steam;
    if (host.isWeChat) return Channel.wechat;
    return Number(this.askOnAndroid('webChannelVersion', 0));
  }

  channelName(): string {
    if (GameDataManager.getIsSteam()) return 'steam';
    if (host.isWeChat) return 'weChat';
    return String(this.askOnAndroid('getChannelName', 'default'));
  }

  webQuickPackage(): string {
    return String(this.askOnAndroid('webQuickPackage', 'no_package_name'));
  }

  platformValid(): boolean {
    return host.isNative;
  }
  getTimeStamp(): string {
    return String(host.now());
  }
  webYiJiePackage(): string {
    return WebviewBind.webYiJiePackage();
  }

  // -------------------------------------------------------------- the device and the app

  reqestPhoneStatePermission(): void {
    this.askOnAndroid('reqestPhoneStatePermission', null);
  }
  reqestExternalStoragePermission(): void {
    this.askOnAndroid('reqestExternalStoragePermission', null);
  }

  downloadAPP(text: string): void {
    this.callHost('downloadAPP:', text);
  }
  downloadAllRes(): void {
    if (host.isIOS) this.askHost('downloadAllRes');
  }
  quitGame(): void {
    if (host.isIOS) this.callHost('quitGame');
  }
  quickQuit(): void {
    this.callHost('webQuickQuit');
  }
  shutDown(): void {
    this.callHost('shutDown');
  }

  /** The id is passed to the callback, and only on iOS. */
  getDeviceId(callback: (id: string) => void): string {
    if (host.isIOS) this.getClassInstance(HOST_CLASS)?.callWithBack(callback, 'JSgetDeviceId');
    return '';
  }

  notifyTD(uid: string, serverId: string, nickname: string, openId: string, level: string): void {
    this.report('notifyTD', 'notifyTD:serverId:nickname:openId:level:', uid, serverId, nickname, openId, level);
  }

  setAccountLevel(uid: string, level: string): void {
    Common.log(`TD账号等级统计 ${uid} ${level}`);
    if (!this.report('setAccountLevel', 'setAccountLevel:level:', uid, level)) Common.log('此平台不支持TD账号等级统计');
  }

  buglyUpload(text: string): void {
    this.report('buglyUpload', 'buglyUpload:', text);
  }

  // -------------------------------------------------------------- log-ins of the channels

  quickLogin(): void {
    this.callHost('webQuickLogin');
  }
  HuaWeiLogin(): void {
    this.callHost('webHuaWeiLogin');
  }
  overSeaLogin(channelName: string): void {
    this.callHost('webOverSeaLogin', channelName);
  }
  X7syLogin(): void {
    this.callHost('webX7syLogin');
  }

  quickLogout(): void {
    this.callHost('webQuickLogout');
  }
  overSeaLogout(): void {
    this.callHost('webOverSeaLogout');
  }
  X7syLogout(): void {
    this.callHost('webX7syLogout');
  }

  JavaCallJS_QuickLoginSuccess(data: ChannelLogin & { channelId: string }): void {
    Common.log('JavaCallJS_QuickLoginSuccess');
    GameDataManager.setQuickChannelID(data.channelUserId);
    GameDataManager.setQuickSessionID(data.token);
    this.signIn([data.channelUserId, data.channelId, data.token], data.channelUserId);
  }

  JavaCallJS_HuaweiLoginSuccess(data: ChannelLogin & { ts: string; level: string }): void {
    Common.log('JavaCallJS_HuaweiLoginSuccess');
    GameDataManager.setQuickChannelID(data.channelUserId);
    GameDataManager.setQuickSessionID(data.token);
    GameDataManager.setHuaweiTs(data.ts);
    GameDataManager.setHuaweiLevel(data.level);
    this.signIn([data.channelUserId, '', ''], data.channelUserId);
  }

  JavaCallJS_OverSeaLoginSuccess(data: ChannelLogin & { autoCode: string; channelName: string }): void {
    Common.log('JavaCallJS_OverSeaLoginSuccess');
    GameDataManager.setGoogleAutoCode(data.autoCode);
    GameDataManager.setGoogleUserID(data.channelUserId);
    GameDataManager.setGoogleSessionID(data.token);
    GameDataManager.setOverSeaChannel(data.channelName);
    this.signIn([data.channelUserId, '', ''], data.channelUserId, showServersToNewPlayer);
  }

  JavaCallJS_X7syLoginSuccess({ token }: { token: string }): void {
    Common.log('JavaCallJS_X7syLoginSuccess');
    GameDataManager.setX7sySessionID(token);
    this.signIn(['', 'x7sy', token]);
  }

  /** Signs in to the account service with the data of the channel, then continues with the list of servers. */
  private signIn(
    [clientId, channelId, token]: [string, string, string],
    accountName?: string,
    onSuccess = () => login().getServerListData(showServersToNewPlayer),
  ): void {
    HttpManager.loginKelmoAccountGuest(clientId, channelId, token, (reply: ReplyOf<'user/gameLoginGuest'>) => {
      if (reply.status !== 0) {
        toast(reply.data);
        return;
      }
      if (accountName !== undefined) GameDataManager.setKelmoAccountName(accountName);
      GameDataManager.setKelmoOpenID(reply.data.openId);
      GameDataManager.saveKelmoOpenID();
      onSuccess();
    });
  }

  JavaCallJS_QuickLoginFail = askAgain;
  JavaCallJS_GoogleLoginFail = askAgain;
  JavaCallJS_facebookLoginFail = askAgain;
  JavaCallJS_X7syLoginFail = askAgain;

  JavaCallJS_QuickLogOut(): void {
    services.PlayerInfoController.getInstance().changeCount_quick();
  }
  JavaCallJS_GoogleLogOut(): void {
    services.PlayerInfoController.getInstance().changeCount_google();
  }

  /** Asks the host how long the player has been playing. The answer leads to the check of his age. */
  hw_time_check(): void {
    this.callHost('hw_time_check');
  }

  JavaCallJS_HuaweiTimeCallback(data: { IsRealName: unknown; IsAdult: unknown; PlayerDuration: unknown }): void {
    Common.log('JavaCallJS_HuaweiTimeCallback', data.IsRealName, data.PlayerDuration);
    HttpManager.loginKelmoChannelAgeOnline(data.IsAdult === true ? ADULT_AGE : 0, ({ code, msg }) => {
      if (code !== 1) TipsLayer.getInstance().showDetermineDialog(msg, () => Functions.exitGame());
    });
  }

  // -------------------------------------------------------------- payments

  startPay(
    method: string,
    orderId: string,
    orderData: unknown,
    message: string,
    price: number,
    _productId: string,
    payCB: PayCallback,
  ): void {
    const payer = this.getClassInstance(HOST_CLASS);
    const request = PAY_METHODS[method]?.({ orderId, orderData, message, price });
    if (!payer || !request) return;
    // Another player may have logged in meanwhile. The player of this order is asked about it at his next log-in.
    const isSameLogin = sameLogin();
    const onResult: PayCallback = (...result) => {
      if (isSameLogin()) payCB(...result);
    };
    if (REMEMBERED.includes(method)) {
      this._tdgProId = orderId;
      this._payCB = onResult;
    }
    payer.callWithBack(
      (answer) => {
        if (method === 'iospay') onResult(method, JSON.parse(answer));
      },
      ...request,
    );
  }

  payResult(success: boolean): void {
    this._currentPayIns?.callWithBack(
      (answer) => Common.log('payResult', answer),
      'payResultWithId:',
      success ? this._tdgProId : null,
    );
  }

  succcesTDGpay(orderId = ''): void {
    if (this.webChannelVersion() !== Channel.overseas) this.callHost('succcesTDGpay', orderId || this._tdgProId);
  }
  huawei_pay_success(signature: string): void {
    this.callHost('huawei_pay_success', signature);
  }
  hw_check_order(): void {
    this.callHost('hw_check_order');
  }
  check_google_order(): void {
    this.callHost('check_google_order');
  }

  /** Only `true` counts as success. Other results may contain signatures and are not logged. */
  androidPayResult(method: string, result: unknown, _info?: unknown): void {
    Common.log('androidPayResult', method, result === true);
    this._payCB?.(method, { isSuccess: result === true });
  }

  JavaCallJS_QuickPayOrderQuery(data: PayResult): void {
    payment().payResultCallback('quickpay', data);
  }
  JavaCallJS_HuaweiPayOrderQuery(data: PayResult & { PurchaseData: string; PurchaseSignature: string }): void {
    payment().HuaweipayResultCallback('huaweipay', data);
  }
  JavaCallJS_GooglePayOrderQuery(data: PayResult & { orderId: string; token: string; productId: string }): void {
    payment().GooglePayResultCallback('googlepay', data);
  }
  JavaCallJS_X7syPayOrderQuery(data: PayResult & { orderId: string; productId: string }): void {
    payment().X7syPayResultCallback('x7sypay', data);
  }
  PayDealSuccess(): void {
    services.TADataManager.PayDealSuccessTrue(1);
  }
}

const payment = () => services.Payment.getInstance();

function showServersToNewPlayer(): void {
  if (GameDataManager.$isNewPlayer) login().showServerListLayer();
}

/** The player taps to start the game, which starts the channel's log-in again. */
function askAgain(): void {
  login().showNoticeLayer();
}

/** Gives the package name without asking the host. */
export class WebviewBind extends ComponentScript {
  static webYiJiePackage(): string {
    return settings.GAMEPACKAGE_NAME;
  }
}

declare module '../../services' {
  interface Services {
    WebviewBind: WebviewBind$1;
  }
}
services.WebviewBind = WebviewBind$1.getInstance();

// The host uses this name.
Object.assign(globalThis, { WebviewBind: WebviewBind$1 });
