/** Asks for the name and identity number of a player whose account is not verified. */
import { toast } from '../app/popups/toast';
import { BaseLayer } from '../app/screens/BaseLayer';
import { services } from '../services';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { UI_LoginUI } from './layouts/UI_LoginUI';

const NUMBER_LENGTH = 18;
/** Account names up to this length are phone numbers, which are shown completely. */
const PHONE_LENGTH = 11;

export interface RealNameOwner {
  bindIdentityCard(name: string, identityID: string): void;
  removeRealLayer(): void;
  enterGame(): void;
}

export class RealNameLayer extends BaseLayer {
  private readonly _node = new UI_LoginUI();

  constructor(private readonly _controller: RealNameOwner) {
    super();
    this.addChild(this._node).hideAll();
  }

  override onEnable(): void {
    const node = this._node;
    node.hideAll();
    node.Text_hint_IDRegister.visible = false;
    node.Text_CurrentCount_IDRegister.text = '';
    node.nameText.text = '';
    node.IDNumber.text = '';
    node.Button_321.onClick(this, this.clickToReal);
    node.Button_IDRegister.onClick(this, this.clickReal);
  }

  /** Shows a notice, whose button leads to the form. */
  loginSelect(): void {
    this.show(true);
    this._node.Text_tips_IDRegister.text = '您还未完成实名认证，根据国家相关规定，您需要进行实名认证方可继续游戏。';
  }

  clickToReal(): void {
    this.show(false);
    const text = (index: number, defaultText: string) => Functions.getMultilingualString(96, index, defaultText);
    const name = services.HttpManager.decrypto(GameDataManager.getKelmoAccountName()) ?? '';
    const displayName = name.length <= PHONE_LENGTH ? name : text(3, '游客') + name.slice(0, 8);
    this._node.Text_CurrentCount_IDRegister.text = text(1, '当前帐号：') + displayName;
  }

  clickReal(): void {
    const name = this._node.nameText.text;
    const number = this._node.IDNumber.text;
    if (!name || number.length !== NUMBER_LENGTH || number.includes(' ')) {
      toast('请输入完整信息');
      return;
    }
    this._controller.bindIdentityCard(name, number);
  }

  warning(): void {
    this._node.Text_hint_IDRegister.visible = true;
  }

  closeToEnterGame(): void {
    this._controller.removeRealLayer();
    this._controller.enterGame();
  }

  private show(isNotice: boolean): void {
    this._node.Pannel_IDRegister.visible = true;
    this._node.image_Tips_IDRegister.visible = isNotice;
    this._node.image_bg_IDRegister.visible = !isNotice;
  }
}
