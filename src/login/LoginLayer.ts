/**
 * Form for signing in by phone number and code. Also contains the invitation to tap and the agreements. Requests are
 * sent by the controller.
 */
import { toast } from '../app/popups/toast';
import { BaseLayer } from '../app/screens/BaseLayer';
import { Common } from '../app/util/Common';
import { host } from '../engine/host/host';
import { getItem, setItem } from '../engine/host/storage';
import { timer } from '../engine/time/frames';
import { services } from '../services';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { UI_LoginUI } from './layouts/UI_LoginUI';
import { PRIVACY_GUIDE } from './texts/privacyGuide';
import { webPages } from './webPages';

/** Drawing order above everything else, including toasts. */
const ABOVE_ALL = 100_000;
const PULSE = { step: 0.01, dimmest: 0.5 };

const { inStyle } = Functions;

/** Functions of the controller for the player's decisions. */
export interface LoginCallbacks {
  message: (phone: string) => void;
  loginIn: (phone: string, code: string) => void;
  warning: () => void;
  guestLogin: () => void;
  agreeYinSi: () => void;
  refuseYinSi: () => void;
  authComfirm: () => void;
}

export class LoginLayer extends BaseLayer {
  isAllowYinSi = false;
  private flag = true;
  private _countDown = GameDataManager.TIMES;
  private readonly _node = new UI_LoginUI();

  constructor(private readonly callbacks: LoginCallbacks) {
    super();
    this.addChild(this._node).hideAll();
  }

  override onEnable(): void {
    const node = this._node;
    node.hideAll();
    node.yinsi_box.visible = !host.isIOS;
    // Guests sign in by the device's id, which only the iOS app knows.
    node.Button_guest.visible = host.isIOS && host.isNative;
    this.isAllowYinSi = host.isIOS;
    node.telNumber.text = '';
    node.codeNumber.text = '';
    node.telNumber.prompt = inStyle('请输入手机号', '請輸入手機號');
    node.codeNumber.prompt = inStyle('请输入验证码', '請輸入驗證碼');
    node.Button_sms.onClick(this, this.clickMessage);
    node.Button_login.onClick(this, this.clickLoginIn);
    node.Button_guest.onClick(this, this.callbacks.guestLogin);
    node.Pannel_warning.onClick(this, this.clickWarning);
    node.CheckBox_install_1.onClick(this, this.allowYinSi);
    this.connectAgreements();
    this.flag = true;
    timer.frameLoop(2, this, this.doTipAnimation);
  }

  override onDisable(): void {
    timer.clear(this, this.doTipAnimation);
  }

  showWarning(): void {
    this._node.Pannel_warning.visible = true;
  }

  /** Shows the form. A player who has never accepted the privacy guide sees that first. */
  showLoginIn(): void {
    this._node.Pannel_warning.visible = false;
    this._node.Panel_login.visible = true;
    if (!getItem('privacy')) this.showPrivacyLayer();
  }

  showPrivacyLayer(): void {
    this._node.privacyLayer.visible = true;
  }

  /** Called when the privacy guide has been accepted. */
  showAuthDetail(): void {
    this.closeYinSi();
    this._node.privacyLayer.visible = false;
    this.callbacks.authComfirm();
  }

  clickAuthConfirm(): void {
    this._node.authLayer.visible = false;
    this.callbacks.authComfirm();
  }

  /** Lets the invitation fade in and out. */
  doTipAnimation(): void {
    const banner = this._node.image_titelbg;
    banner.alpha += this.flag ? -PULSE.step : PULSE.step;
    if (banner.alpha <= PULSE.dimmest + 1e-9) this.flag = false;
    else if (banner.alpha >= 1 - 1e-9) this.flag = true;
  }

  clickWarning(): void {
    this.callbacks.warning();
    this._node.Pannel_warning.visible = false;
  }

  allowYinSi(): void {
    this.isAllowYinSi = !this.isAllowYinSi;
    this._node.CheckBox_install_1.selected = this.isAllowYinSi;
    setItem('allowYinSi', this.isAllowYinSi ? '1' : '0');
  }

  clickMessage(): void {
    if (!this.hasConsent()) return;
    const phone = this._node.telNumber.text;
    if (!phone || !Common.isNumber(phone)) return toast(inStyle('请输入正确的手机号', '請輸入正確的手機號'));
    this._node.Button_sms.disabled = true;
    timer.eachSecond(this, this.countDown);
    this.callbacks.message(phone);
    services.TADataManager.trackButtonJump('验证码', '登录', '登录界面');
  }

  countDown(seconds: number): void {
    const button = this._node.Button_sms;
    this._countDown -= seconds;
    button.label = `${this._countDown}s`;
    if (this._countDown > 0) return;
    button.disabled = false;
    button.label = inStyle('验证码', '驗證碼');
    this._countDown = GameDataManager.TIMES;
    timer.clear(this, this.countDown);
  }

  clickLoginIn(): void {
    if (!this.hasConsent()) return;
    const phone = this._node.telNumber.text;
    const code = this._node.codeNumber.text;
    if (!phone || !code) return toast(inStyle('请输入完整信息', '請輸入完整信息'));
    this.callbacks.loginIn(phone, code);
    services.TADataManager.trackButtonJump('登录按钮', '登录', '登录界面');
  }

  // -------------------------------------------------------------- agreements as web pages

  showService(): void {
    this.showYinSi('agreement');
  }
  showPrivacy(): void {
    this.showYinSi('privacy');
  }
  showChild(): void {
    this.showYinSi('children');
  }

  private showYinSi(page: keyof typeof webPages.addresses): void {
    this._node.yinsiLayer.zOrder = ABOVE_ALL;
    if (webPages.open(page)) this._node.yinsiLayer.visible = true;
  }

  closeYinSi(): void {
    this._node.yinsiLayer.visible = false;
    webPages.close();
  }

  private connectAgreements(): void {
    const node = this._node;
    node.yinsiLayer.zOrder = 1;
    for (const button of [node.userAgreement, node.Button_Service]) button.onClick(this, this.showService);
    for (const button of [node.yinsi, node.Button_Privacy]) button.onClick(this, this.showPrivacy);
    node.Button_Child.onClick(this, this.showChild);
    node.yinsiClose.onClick(this, this.closeYinSi);
    node.Text_PrivacyAgreement.text = PRIVACY_GUIDE;
    node.Text_AuthDetail.text = GameDataManager.AUTH_DETAIL_CONTENT;
    node.Button_refuse.onClick(this, this.callbacks.refuseYinSi);
    node.Button_agree.onClick(this, this.callbacks.agreeYinSi);
    node.Button_AuthConfirm.onClick(this, this.clickAuthConfirm);
  }

  private hasConsent(): boolean {
    if (!this.isAllowYinSi) toast('请同意用户隐私协议');
    return this.isAllowYinSi;
  }
}
