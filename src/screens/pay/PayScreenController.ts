/** Opens and closes the question how to pay. Only one can be open. */
import { BaseController } from '../../app/screens/BaseController';
import { showScreen } from '../../app/screens/openScreens';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { PayScreen } from './PayScreen';

export class PayScreenController extends BaseController {
  static readonly getInstance = perLogin(() => new PayScreenController());

  _payScreen: PayScreen | null = null;

  /** Does nothing: `showPay` opens the question, since it needs what is to be paid. */
  show(): void {}

  showPay(des: string, price: number, caller: DisplayNode): void {
    if (this._payScreen) return;
    const close = () => this.delePay();
    this._payScreen = showScreen(new PayScreen(des, price, caller, close), close);
  }

  delePay(): void {
    this._payScreen?.destroy();
    this._payScreen = null;
  }
}

declare module '../../services' {
  interface Services {
    PayScreenController: typeof PayScreenController;
  }
}
services.PayScreenController = PayScreenController;
