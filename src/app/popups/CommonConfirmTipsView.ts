/** Asks before actions that cost something or can't be undone. */
import { ViewConst } from '../bus/ViewConst';
import { BaseView } from '../screens/BaseView';
import { registerView } from '../screens/RegClassController';
import type { CommonConfirmTipsUI } from './layouts/CommonConfirmTips';
import './layouts/CommonConfirmTips';

export interface ConfirmParameters {
  /** The question, which may contain markup. */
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
      const question = this.view;
      callback();
      // The callback may have opened the next question in this popup.
      if (this.view === question) this.closeView();
    });
  }
}

declare module '../../services' {
  interface Views {
    CommonConfirmTipsView: CommonConfirmTipsView;
  }
}
registerView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, CommonConfirmTipsView);
