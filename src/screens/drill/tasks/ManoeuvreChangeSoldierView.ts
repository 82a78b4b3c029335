/** Picks how many soldiers of a kind go on a task. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { demandsOf } from '../../../state/drill/taskDemands';
import type { CustomTaskSoldierData } from '../data/records';
import { ChangeSoldierUI } from '../frame/ChangeSoldierUI';
import { soldierPower } from '../frame/SoldierCard';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

definePackage(DRILL_PACKAGE, { ManoeuvreChangeSoldierView: ChangeSoldierUI });

/**
 * Largest number that can be picked. All free soldiers can go, unless the task takes only so many. Chosen soldiers can
 * only become fewer.
 */
function mostOf({
  isAdd,
  count,
  useCount = 0,
  selectsoldierData = [],
  taskCfg: { limit },
}: CustomTaskSoldierData): number {
  if (!isAdd) return count;
  const chosen = selectsoldierData.reduce((sum, soldiers) => sum + soldiers.count, 0);
  const room = demandsOf(limit).count === 'Max' ? limit.solidernumber - chosen : useCount;
  return Math.min(useCount, room);
}

const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreChangeSoldierView${key}`, values);

export class ManoeuvreChangeSoldierView extends BaseView<{ data: CustomTaskSoldierData }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const { data } = this.viewData;
    const { soldierTrainItemData, soldierCfg, isAdd, taskCfg } = data;
    const ui = this.showInMiddle(this.createComponent<ChangeSoldierUI>(DRILL_PACKAGE, 'ManoeuvreChangeSoldierView'));
    const showStrength = () =>
      ui.showParty(soldierCfg.id, text('UseFight', [soldierPower(soldierCfg.id, ui.count.value)]));
    ui.heading.text = text('Title');
    ui.count.most = mostOf(data);
    ui.count.changeHandler = showStrength;
    ui.soldierInfo.show(data, ui.count.most);
    showStrength();
    ui.closeBtn.onClick(this, this.closeView);
    ui.cancelBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, () => {
      const picked: CustomTaskSoldierData = {
        soldierTrainItemData,
        soldierCfg,
        count: ui.count.value,
        isAdd,
        taskCfg,
      };
      MessageHelper.event(MessageConst.MASSAGE_MANOEUVRE_CHANGE_SOLDIER, picked);
      this.closeView();
    });
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreChangeSoldierView: ManoeuvreChangeSoldierView;
  }
}
registerView(ViewConst.Popup.MANOEUVRECHANGESOLDIERVIEW, ManoeuvreChangeSoldierView);
