/** Chooses the pieces that go into the furnace. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { BagDataManage } from '../../bag/BagDataManage';
import type { EquipsItemData } from '../../bag/queries/types';
import { SMELT, type SmeltChangeEquipUI } from './layouts';
import { SmeltCfg } from './readers';
import { fillPieceCell } from './SmeltSlot';

interface Choice {
  equipList: readonly EquipsItemData[];
  currentTypeId: number;
}

export class SmeltChangeEquipView extends BaseView<Choice> {
  private popup!: SmeltChangeEquipUI;
  private chosen: readonly EquipsItemData[] = [];
  private candidates: readonly EquipsItemData[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), SMELT];
  }

  override initView(): void {
    const popup = this.showInMiddle(this.createComponent<SmeltChangeEquipUI>(SMELT, 'SmeltChangeEquipView'));
    this.popup = popup;
    popup.heading.text = LanguageManager.getlocal(`SmeltViewComboTitle${this.viewData.currentTypeId + 1}`);
    popup.equips.forEach((slot, slotIndex) => {
      slot.onClick(null, () => this.choose(this.chosen.filter((_, index) => index !== slotIndex)));
    });
    popup.list.renderHandler = (cell, index) => fillPieceCell(cell, this.candidates[index]!);
    popup.list.clickHandler = (index) => {
      if (this.chosen.length < popup.equips.length) this.choose([...this.chosen, this.candidates[index]!]);
    };
    popup.closeBtn.onClick(this, this.closeView);
    popup.confirmBtn.onClick(this, () => {
      const { chosen } = this;
      this.closeView();
      MessageHelper.event(MessageConst.MASSAGE_SMELT_CHANGE_EQUIP, chosen);
    });
    this.choose(this.viewData.equipList);
  }

  private choose(pieces: readonly EquipsItemData[]): void {
    const row = SmeltCfg.getInstance().getSmeltCfgById(this.viewData.currentTypeId)!;
    const bag = BagDataManage.getInstance();
    this.chosen = pieces;
    this.candidates = bag.getSmeltEquipDataForRemoveChangeEquip(row.basiclevellimit, row.qualitylimit, pieces);
    this.popup.equips.forEach((slot, index) => {
      slot.show(pieces[index]);
    });
    this.popup.list.array = this.candidates;
  }
}

declare module '../../../services' {
  interface Views {
    SmeltChangeEquipView: SmeltChangeEquipView;
  }
}
registerView(ViewConst.Popup.SMELTCHANGEEQUIPVIEW, SmeltChangeEquipView);
