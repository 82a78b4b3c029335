/** Asks before pieces are smelted: names them, and shows the chances. */
import { ViewConst } from '../../../app/bus/ViewConst';
import type { ConfirmParameters } from '../../../app/popups/CommonConfirmTipsView';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import type { EquipsItemData } from '../../bag/queries/types';
import { SMELT, type SmeltTipsUI } from './layouts';

interface Question extends ConfirmParameters {
  equipList: readonly EquipsItemData[];
  currentSmelt: string;
  currentRed: string;
}

export class SmeltTipsView extends BaseView<Question> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), SMELT];
  }

  override initView(): void {
    const { equipList, tips, currentSmelt, currentRed, callback } = this.viewData;
    const popup = this.showInMiddle(this.createComponent<SmeltTipsUI>(SMELT, 'SmeltTipsView'));
    popup.equips.forEach((slot, index) => {
      slot.visible = index < equipList.length;
      slot.show(equipList[index]);
    });
    popup.tips.text = tips;
    popup.currentSmelt.text = currentSmelt;
    popup.currentRed.text = currentRed;
    popup.closeBtn.onClick(this, this.closeView);
    popup.confirmBtn.onClick(this, () => {
      this.closeView();
      callback();
    });
  }
}

declare module '../../../services' {
  interface Views {
    SmeltTipsView: SmeltTipsView;
  }
}
registerView(ViewConst.Tips.SMELTTIPSVIEW, SmeltTipsView);
