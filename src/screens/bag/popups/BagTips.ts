/** Two questions of the bag: one with any text, and one that names the price of restoring. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { RESTORE_PRICE } from '../../../state/sharedRules';
import type { Decomposing } from './BagDecomposePopupView';
import { BAG_POPUPS, type BagTipsUI } from './layouts';

abstract class BagTips<Parameters> extends BaseView<Parameters> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  /** Asks a question. The popup closes before `confirmed` runs, since that may open the next question. */
  protected ask(words: string, confirmed: () => void): void {
    const popup = this.showInMiddle(this.createComponent<BagTipsUI>(BAG_POPUPS, 'BagTipsView'));
    this.mask!.alpha = 0;
    popup.tipsTxt.text = words;
    popup.cancelBtn.onClick(this, this.closeView);
    popup.confirmBtn.onClick(this, () => {
      this.closeView();
      confirmed();
    });
  }
}

export class BagCommonTipsView extends BagTips<{ showtxt: string; caller?: unknown; callback?: () => void }> {
  override initView(): void {
    const { showtxt, caller, callback } = this.viewData;
    this.ask(showtxt, () => caller && callback?.call(caller));
  }
}

export class RestoreTipsView extends BagTips<Decomposing> {
  override initView(): void {
    const { viewData } = this;
    const price = RESTORE_PRICE * (viewData.isBatch ? viewData.equipList.length : 1);
    this.ask(LanguageManager.getlocal('BagNewViewRestoreTips', [price]), () =>
      ViewController.getInstance().openView(ViewConst.Popup.BAGDECOMPOSEPOPUPVIEW, viewData),
    );
  }
}

declare module '../../../services' {
  interface Views {
    BagCommonTipsView: BagCommonTipsView;
    RestoreTipsView: RestoreTipsView;
  }
}
registerView(ViewConst.Tips.BAGCOMMONTIPSVIEW, BagCommonTipsView);
registerView(ViewConst.Tips.RESTORETIPSVIEW, RestoreTipsView);
