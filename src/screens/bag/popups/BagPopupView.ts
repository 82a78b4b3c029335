/** A card that describes one piece of equipment, or the shards of a hero. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { descriptionRun } from '../../../app/readers/effectTexts';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { BagDataManage } from '../BagDataManage';
import type { EquipsItemData, SoulItemData } from '../queries/types';
import { BAG_POPUPS, type BagPopupUI } from './layouts';

type Shown = { typeId: 0; data: EquipsItemData } | { typeId: 1; data: SoulItemData };

const text = (key: string) => LanguageManager.getlocal(`CommonInfoView${key}`);

export class BagPopupView extends BaseView<Shown> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), BAG_POPUPS];
  }

  override initView(): void {
    const popup = this.showInMiddle(this.createComponent<BagPopupUI>(BAG_POPUPS, 'BagPopupView'));
    const { typeId, data } = this.viewData;
    popup.typeView.selectedIndex = typeId;
    popup.closeBtn.onClick(this, this.closeView);
    if (typeId === 0) {
      popup.itemCom.show({ itemID: data.id, type: data.itemtype }, data.quality, data.name, '');
      popup.itemCom.Text_type.text = UtilsFunction.getEquipType(data);
      popup.descTxt.write(text('Title1'), descriptionRun(data.info));
    } else {
      popup.itemCom.show({ itemID: data.id, type: 'soul' }, data.quality, data.name, '');
      popup.kind.text = GameDataManager.getClassesData(data.classId)?.name ?? '';
      popup.attributeDesc.write(text('SoulTitle1'), BagDataManage.getInstance().getSoulAttribute(data));
      popup.infoDesc.write(text('SoulTitle2'), descriptionRun(data.profile));
      popup.acquireDesc.write(text('SoulTitle3'), descriptionRun(Functions.findSoulMapInfo(data.id)));
    }
  }
}

declare module '../../../services' {
  interface Views {
    BagPopupView: BagPopupView;
  }
}
registerView(ViewConst.Popup.BAGPOPUPVIEW, BagPopupView);
