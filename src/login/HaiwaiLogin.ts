/** Lets overseas players choose the type of account for signing in. */
import { BaseLayer } from '../app/screens/BaseLayer';
import { REG } from '../engine/base/registry';
import { stage } from '../engine/display/stage';
import { Layout } from '../engine/layout/Layout';
import { Image } from '../engine/widgets/Image';
import { lasting } from '../state/login';

type Provider = 'google' | 'facebook';
type Chosen = ((provider: Provider) => void) | null;

class haiwaiLoginUI extends Layout {
  readonly loginWithGoogle = new Image('image/UI_Public_PList.Dir/loginWithGoogle.png').at({ centerX: 0, top: 604 });
  readonly loginWithFacebook = new Image('image/UI_Public_PList.Dir/loginWithFaceBook.png').at({
    centerX: 0,
    top: 836,
  });

  constructor() {
    super();
    this.compose(this.loginWithGoogle, this.loginWithFacebook);
  }
}

REG('ui.haiwaiLoginUI', haiwaiLoginUI);

class HaiwaiLogin extends BaseLayer {
  private readonly _haiwaiLayer = this.addChild(new haiwaiLoginUI());

  constructor(
    private readonly _controller: HaiwaiLoginController,
    private readonly _callback: Chosen,
  ) {
    super();
  }

  override onEnable(): void {
    this._haiwaiLayer.loginWithGoogle.onClick(this, () => this.selectLoginChannel('google'));
    this._haiwaiLayer.loginWithFacebook.onClick(this, () => this.selectLoginChannel('facebook'));
  }

  selectLoginChannel(provider: Provider): void {
    this._callback?.(provider);
    this._controller.closeLogin();
  }

  displayHaiwaiLogin(): void {
    this._haiwaiLayer.visible = true;
  }
  closeHaiwaiLogin(): void {
    this._haiwaiLayer.visible = false;
  }
}

export class HaiwaiLoginController {
  static readonly getInstance = lasting(() => new HaiwaiLoginController());
  private _haiwaiLoginLayer: HaiwaiLogin | null = null;

  /** Opens the choice. If it is already open, it is only shown again. */
  displayLogin(callback: Chosen = null): void {
    this._haiwaiLoginLayer ??= stage.addChild(new HaiwaiLogin(this, callback));
    this._haiwaiLoginLayer.displayHaiwaiLogin();
  }

  closeLogin(): void {
    this._haiwaiLoginLayer?.closeHaiwaiLogin();
    this._haiwaiLoginLayer?.destroy();
    this._haiwaiLoginLayer = null;
  }
}
