/** Items shorten the research that runs. The hub counts it down beneath this popup. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { timer } from '../../../engine/time/frames';
import { SECOND } from '../../../engine/time/units';
import type { TechState } from '../../../net/routes/drill';
import { services } from '../../../services';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { Reply } from '../hub/HubPage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { QuickenUI } from '../quicken/QuickenUI';

definePackage(DRILL_PACKAGE, { ManoeuvreTechQuickenView: QuickenUI });

const FOR_RESEARCH = 1;
const ROUTE = NetMessageConst.MESSAGE_TECH_TECHSPEEDUP;

const key = (name: string) => `ManoeuvreTechQuickenView${name}`;

export class ManoeuvreTechQuickenView extends BaseView {
  private ui!: QuickenUI;
  private research: TechState | undefined;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<QuickenUI>(DRILL_PACKAGE, 'ManoeuvreTechQuickenView'));
    const drill = ManoeuvreDataManage.getInstance();
    this.ui = ui;
    this.research = drill.getTechSoldier();
    const { techTypeID = 0, techID = 0, remindTime = 0 } = this.research ?? {};
    const name = drill.getTechItemCfgByTechTypeAndId(techTypeID, techID)?.name ?? '';
    ui.heading.text = LanguageManager.getlocal(key('Title'));
    ui.quickenName.text = LanguageManager.getlocal(key('TechName'), [name]);
    ui.begin({
      row: FOR_RESEARCH,
      secondsLeft: remindTime,
      keys: { left: key('TechTime'), saved: key('QuickenTime'), after: key('QuickenLater') },
    });
    ui.closeBtn.onClick(this, this.closeView);
    ui.cancelBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    MessageHelper.on(ROUTE, this, this.techSpeedUpHandle);
    timer.loop(SECOND, this, this.tick);
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    this.research = undefined;
    super.dispose();
  }

  private tick(): void {
    this.ui.secondsLeft = this.research?.remindTime ?? 0;
  }

  private onConfirmBtnClick(): void {
    const { choice } = this.ui;
    if (!choice) return toast(LanguageManager.getlocal(key('Tips')));
    const { techTypeID, techID } = this.research!;
    services.HttpManager.requst(ROUTE, { techTypeID, techID, itemID: choice.itemId, count: choice.itemCount });
  }

  private techSpeedUpHandle({ state, data }: Reply): void {
    if (state === 0) this.closeView();
    else toast(data);
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreTechQuickenView: ManoeuvreTechQuickenView;
  }
}
registerView(ViewConst.Popup.MANOEUVRETECHQUICKENVIEW, ManoeuvreTechQuickenView);
