/** A word for each gain of pass experience, one after the other; it lies over any screen and keeps no press from it. */
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { timer } from '../../engine/time/frames';
import { services } from '../../services';
import { onLoginEnd } from '../../state/login';
import { TIPS_PACKAGE, type WarlordTipsUI } from './popups';

const STAYS = 5000;
const NAME = 'WarlordTipsView';
/** Beneath the guide's hand. */
const OVER_SCREENS = 250;

export class WarlordTipsView extends BaseView {
  private static queue: number[] = [];
  private ui: WarlordTipsUI | null = null;

  static showTips(addExp: number): void {
    WarlordTipsView.queue.push(addExp);
    ViewController.getInstance().openView(ViewConst.Tips.WARLORDTIPSVIEW);
  }
  static forget(): void {
    WarlordTipsView.queue = [];
    ViewController.getInstance().closeView(ViewConst.Tips.WARLORDTIPSVIEW);
  }

  override getResourceList(): string[] {
    return [...super.getResourceList(), TIPS_PACKAGE];
  }

  /**
   * Apart from the other views, which share one place among the screens: lifted with a toast they would cover what was opened
   * over them. It needs no mask, and the game goes on as if nothing were open.
   */
  override onLoader(): void {
    // Whoever shows already takes the new amount in its turn.
    if (!this.ui) this.initView();
  }

  override initView(): void {
    const ui = this.createComponent<WarlordTipsUI>(TIPS_PACKAGE, NAME);
    this.ui = ui;
    this.view = ui.at({
      name: NAME,
      anchorX: 0.5,
      x: stageSize.width / 2,
      y: stageSize.height - 84,
      zOrder: OVER_SCREENS,
    });
    stage.addChild(ui);
    timer.loop(STAYS, this, this.updateContext);
    this.updateContext();
  }

  override dispose(): void {
    timer.clear(this, this.updateContext);
    this.ui = null;
    super.dispose();
  }

  /** Amounts that are missing or 0 say nothing and are passed over. */
  private updateContext(): void {
    const { queue } = WarlordTipsView;
    let next = queue.shift();
    while (!next && queue.length) next = queue.shift();
    if (!next || !this.ui) return this.closeView();
    console.log(`经验 +++++++++ ${next}`);
    this.ui.words.text = `获得战令经验:<font color='#f0d88f'>${next}</font>`;
  }
}

declare module '../../services' {
  interface Views {
    WarlordTipsView: WarlordTipsView;
  }
  interface Services {
    WarlordTipsView: typeof WarlordTipsView;
  }
}
services.WarlordTipsView = WarlordTipsView;
registerView(ViewConst.Tips.WARLORDTIPSVIEW, WarlordTipsView);
onLoginEnd(WarlordTipsView.forget);
