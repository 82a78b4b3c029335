/** The ten effects of a paid recast. The player takes one of them. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { services } from '../../services';
import type { EffectRow } from '../../state/rows';
import { BagDataManage } from '../bag/BagDataManage';
import type { EquipsItemData, RecastCandidate } from '../bag/queries/types';
import { type BagChangeAttributeUI, REFINE } from './layouts';

const ROUTE = NetMessageConst.MESSAGE_GAME_RESETRANDOMEFFECTS;
const OFFERS = 10;

export class BagChangeAttributePopupView extends BaseView<{ data: EquipsItemData; effectData: EffectRow }> {
  private randomTenAttribute: readonly RecastCandidate[] = [];
  private chosen: RecastCandidate | null = null;

  override getResourceList(): string[] {
    return [...super.getResourceList(), REFINE];
  }

  override initView(): void {
    MessageHelper.on(ROUTE, this, this.closeView);
    this.chosen = null;
    const bag = BagDataManage.getInstance();
    this.randomTenAttribute = bag.getRandomResetAttributeEffect(this.viewData.data, OFFERS);
    const { attributeList, itemCommpent, closeBtn, resetBtn } = this.showInMiddle(
      this.createComponent<BagChangeAttributeUI>(REFINE, 'BagChangeAttributePopupView'),
    );
    itemCommpent.show(this.viewData.data);
    attributeList.renderHandler = (cell, index) => {
      const candidate = this.randomTenAttribute[index]!;
      cell.show(bag.getEffectTraitsByEffect(candidate.effect, candidate.effectValue));
      cell.selected = candidate === this.chosen;
    };
    attributeList.clickHandler = (index) => {
      this.chosen = this.randomTenAttribute[index]!;
      attributeList.refresh();
    };
    attributeList.array = this.randomTenAttribute;
    closeBtn.onClick(this, this.leave);
    resetBtn.onClick(this, this.take);
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.closeView);
    super.dispose();
  }

  private take(): void {
    if (!this.chosen) return toast(LanguageManager.getlocal('BagChangeAttributePopupViewTips'));
    if (this.isAsking) return;
    this.isAsking = true;
    const { data, effectData } = this.viewData;
    const { effect: row, effectValue: value } = this.chosen;
    const { Info, effectType, note, randomType, seid, sename, traits, weishu } = row;
    services.HttpManager.requst(ROUTE, {
      selfID: data.selfID,
      randomType: effectData.randomType!,
      seid: effectData.seid,
      effect: {
        ...{ Info, effectType, meta: {}, note, randomType, seid, sename, weishu },
        traits: traits.map((trait) => ({ ...trait, value })),
      },
    });
  }
}

declare module '../../services' {
  interface Views {
    BagChangeAttributePopupView: BagChangeAttributePopupView;
  }
}
registerView(ViewConst.Popup.BAGCHANGEATTRIBUTEPOPUPVIEW, BagChangeAttributePopupView);
