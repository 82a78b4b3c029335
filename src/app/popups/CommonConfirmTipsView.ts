/** Asks before anything that costs or can't be taken back. */
import { ViewConst } from '../bus/ViewConst';
import { BaseView } from '../screens/BaseView';
import { registerView } from '../screens/RegClassController';
import type { CommonConfirmTipsUI } from './layouts/CommonConfirmTips';
import './layouts/CommonConfirmTips';

export interface ConfirmParameters {
  /** The question, which may hold markup. */
  tips: string;
  callback: () => void;
  /** `this` of the callback. */
  handle?: unknown;
}

const PACKAGE = 'view/commonview/commonconfirmtipsview/commonconfirmtipsview';

export class CommonConfirmTipsView extends BaseView<ConfirmParameters> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    const { tips, callback } = this.viewData;
    const popup = this.showInMiddle(this.createComponent<CommonConfirmTipsUI>(PACKAGE, 'CommonConfirmTipsView'));
    popup.tips.text = tips;
    popup.closeBtn.onClick(this, this.closeView);
    popup.confirmBtn.onClick(this, () => {
      const answered = this.view;
      callback();
      // The callback may have asked the next question with this very popup.
      if (this.view === answered) this.closeView();
    });
  }
}

declare module '../../services' {
  interface Views {
    CommonConfirmTipsView: CommonConfirmTipsView;
  }
}
registerView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, CommonConfirmTipsView);
