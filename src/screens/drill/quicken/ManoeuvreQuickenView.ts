/**
 * Shortens the training or the healing of soldiers by items. The screen that opens this popup says which, and sends the
 * request with the player's choice. The popup closes when the server has agreed.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { timer } from '../../../engine/time/frames';
import type { Reply } from '../frame/DrillPage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { type QuickenChoice, QuickenUI } from './QuickenUI';

definePackage(DRILL_PACKAGE, { ManoeuvreQuickenView: QuickenUI });

export interface Quickened<Handler = unknown> {
  /** Row of the usable items in their table. */
  quickenCfgId: number;
  quickenType: 'Train' | 'Medical';
  quickenName: string;
  /** Seconds that are left. */
  currentTime: number;
  callback(handler: Handler, choice: QuickenChoice): void;
  handler: Handler;
}

const { MESSAGE_SOLIDER_SOLIDERTRAININGSPEEDUP: TRAINING, MESSAGE_SOLIDERFIGHT_SOLIDERMEDICALSPEEDUP: HEALING } =
  NetMessageConst;

const key = (name: string) => `ManoeuvreQuickenView${name}`;

export class ManoeuvreQuickenView extends BaseView<Quickened> {
  private ui!: QuickenUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<QuickenUI>(DRILL_PACKAGE, 'ManoeuvreQuickenView'));
    const { quickenCfgId, quickenType, quickenName, currentTime } = this.viewData;
    this.ui = ui;
    ui.heading.text = LanguageManager.getlocal(key(`Title_${quickenType}`));
    ui.quickenName.text = LanguageManager.getlocal(key(`QuickenName_${quickenType}`), [quickenName]);
    ui.begin({
      row: quickenCfgId,
      secondsLeft: currentTime,
      keys: { left: key('CurrentTime'), saved: key('ExpectQuickenTime'), after: key('QuickenLater') },
    });
    ui.closeBtn.onClick(this, this.closeView);
    ui.cancelBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    for (const route of [TRAINING, HEALING]) MessageHelper.on(route, this, this.speedUpHandle);
    timer.eachSecond(this, this.tick);
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    super.dispose();
  }

  private tick(seconds: number): void {
    this.ui.secondsLeft = Math.max(0, this.ui.secondsLeft - seconds);
  }

  private onConfirmBtnClick(): void {
    const { choice } = this.ui;
    const { callback, handler } = this.viewData;
    if (choice) callback(handler, choice);
    else toast(LanguageManager.getlocal(key('Tips')));
  }

  private speedUpHandle({ state, data }: Reply): void {
    if (state === 0) this.closeView();
    else toast(data);
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreQuickenView: ManoeuvreQuickenView;
  }
}
registerView(ViewConst.Popup.MANOEUVREQUICKENVIEW, ManoeuvreQuickenView);
