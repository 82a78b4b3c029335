/** A word for each gain of pass experience, one after the other; it lies over any screen and keeps no press from it. */
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { timer } from '../../engine/frames';
import { stageSize } from '../../engine/stageSize';
import { services } from '../../services';
import { onNewLogin } from '../../state/store/tableLoading';
import { TIPS_PACKAGE, type WarlordTipsUI } from './popups';

const STAYS = 5000;
const NAME = 'WarlordTipsView';

export class WarlordTipsView extends BaseView {
  private static queue: number[] = [];
  private ui: WarlordTipsUI | null = null;

  static showTips(addExp: number): void {
    WarlordTipsView.queue.push(addExp);
    ViewController.getInstance().openView(ViewConst.Tips.WARLORDTIPSVIEW);
  }
  static forget(): void {
    WarlordTipsView.queue = [];
  }

  override getResourceList(): string[] {
    return [...super.getResourceList(), TIPS_PACKAGE];
  }

  override initView(): void {
    // Whoever shows already takes the new amount in its turn.
    if (this.gRoot.getChildByName(NAME)) return;
    const ui = this.createComponent<WarlordTipsUI>(TIPS_PACKAGE, NAME);
    this.ui = ui;
    this.view = ui.at({ name: NAME, anchorX: 0.5, x: stageSize.width / 2, y: stageSize.height - 136 });
    this.gRoot.addChild(ui);
    if (this.mask) this.mask.visible = false;
    timer.loop(STAYS, this, this.updateContext);
    this.updateContext();
    if (this.view) this.gRoot.zOrder = 1;
  }

  override dispose(): void {
    timer.clear(this, this.updateContext);
    this.ui = null;
    this.gRoot.zOrder = 0;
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
  interface Services {
    WarlordTipsView: typeof WarlordTipsView;
  }
}
services.WarlordTipsView = WarlordTipsView;
registerView(ViewConst.Tips.WARLORDTIPSVIEW, WarlordTipsView);
onNewLogin(WarlordTipsView.forget);
