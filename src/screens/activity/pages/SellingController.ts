/**
 * Base of the pages that sell for money. `buy` starts a purchase; `finishBy` runs once the server has credited it,
 * perhaps when the window has closed or shows another page.
 */
import { setItem } from '../../../engine/host/storage';
import { services } from '../../../services';
import type { PayItem } from '../../../state/rows';
import { PageController } from './PageController';
import type { PageLayer } from './PageLayer';

export abstract class SellingController extends PageController {
  /** Name of the page's purchases in the statistics. */
  protected abstract readonly purchaseName: string;
  protected abstract readonly layer: PageLayer;
  /** Purchase that was begun last. The player may still be choosing how to pay for it. */
  protected purchase: PayItem | null = null;

  protected abstract finishBy(): void;

  /** Lets the page's layer hear how the player chooses to pay. */
  protected atCounter<Layer extends PageLayer>(layer: Layer): Layer {
    return layer.on('androidPayType', this, this.payBy);
  }

  protected buy(item: PayItem, bought = () => this.finishBy()): void {
    this.purchase = item;
    setItem('TA_payType', this.purchaseName);
    services.Payment.getInstance().setupPay(item, bought, this.layer);
  }

  private payBy(method: string): void {
    services.PayScreenController.getInstance().delePay();
    setItem('TA_payType', this.purchaseName);
    if (this.purchase)
      void services.Payment.getInstance().startPay(method, this.purchase, false, () => this.finishBy());
  }
}
