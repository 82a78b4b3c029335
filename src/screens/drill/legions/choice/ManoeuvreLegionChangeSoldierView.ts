/** Picks the number of soldiers of a kind who join a legion, or of the chosen ones who stay in it. */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { BaseView } from '../../../../app/screens/BaseView';
import { registerView } from '../../../../app/screens/RegClassController';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { roundHalfUp } from '../../../../engine/base/num';
import { definePackage } from '../../../../engine/component/packages';
import { CustomLegionSoliderData } from '../../data/legions/CustomLegionSoliderData';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { ChangeSoldierUI } from '../../frame/ChangeSoldierUI';
import { soldierPower } from '../../frame/SoldierCard';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';

definePackage(DRILL_PACKAGE, { ManoeuvreLegionChangeSoldierView: ChangeSoldierUI });

interface Parameters {
  legionSolider: CustomLegionSoliderData;
  /** True for soldiers who have been chosen before. */
  isSelect: boolean;
}

const text = (key: string, value?: unknown) =>
  LanguageManager.getlocal(`ManoeuvreLegionChangeSoldierView${key}`, [value]);

export class ManoeuvreLegionChangeSoldierView extends BaseView<Parameters> {
  private ui!: ChangeSoldierUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const { legionSolider, isSelect } = this.viewData;
    const ui = this.showInMiddle(
      this.createComponent<ChangeSoldierUI>(DRILL_PACKAGE, 'ManoeuvreLegionChangeSoldierView'),
    );
    const soldierCfg = SoliderCfg.getInstance().getSoldierCfgById(legionSolider.id);
    this.ui = ui;
    ui.heading.text = text('Title');
    ui.soldierInfo.show(soldierCfg ? { soldierCfg } : null, legionSolider.count);
    ui.count.most = legionSolider.count;
    ui.count.changeHandler = () => this.showSoliderFight();
    ui.downBtn.title = text('DownBtn');
    ui.downBtn.visible = isSelect;
    ui.closeBtn.onClick(this, this.closeView);
    ui.cancelBtn.onClick(this, this.closeView);
    ui.downBtn.onClick(this, this.onDownBtnClick);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    this.showSoliderFight();
  }

  showSoliderFight(): void {
    const { id } = this.viewData.legionSolider;
    this.ui.showParty(id, text('UseFight', soldierPower(id, this.ui.count.value)));
  }

  private onDownBtnClick(): void {
    this.end(0);
  }
  private onConfirmBtnClick(): void {
    this.end(this.ui.count.value);
  }
  private end(count: number): void {
    const { legionSolider, isSelect } = this.viewData;
    const { flagCount } = legionSolider;
    const picked = new CustomLegionSoliderData({ ...legionSolider, count, flagCount: roundHalfUp(flagCount) });
    MessageHelper.event(MessageConst.MASSAGE_MANOEURE_LEGION_SOLDIER, { legionSolider: picked, isSelect });
    this.closeView();
  }
}

declare module '../../../../services' {
  interface Views {
    ManoeuvreLegionChangeSoldierView: ManoeuvreLegionChangeSoldierView;
  }
}
registerView(ViewConst.Popup.MANOEUVRELEGIONCHANGESOLDIERVIEW, ManoeuvreLegionChangeSoldierView);
