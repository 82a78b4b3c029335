/** Shows the rewards of a point box on top of everything else, until the next tap. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { timer } from '../../../engine/time/frames';
import { Functions } from '../../../state/Functions';
import type { RewardObject } from '../../../state/rows';
import { fillThings } from '../../../things/ThingCell';
import { UI_BoxRewardsUI } from './UI_BoxRewardsUI';

const BLINK = { frames: 2, step: 0.01, least: 0.5 };

export class BoxRewardsLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_BoxRewardsUI());
  private isFading = true;

  constructor(close: () => void) {
    super();
    this.visible = false;
    this.ui.Panel_BoxRewards.onClick(null, close);
  }

  override onEnable(): void {
    timer.frameLoop(BLINK.frames, this, this.blink);
  }
  override onDisable(): void {
    timer.clearAll(this);
  }

  showRewards(box: RewardObject): void {
    fillThings(this.ui.List_item, Functions.getRewardItems(box));
    this.visible = true;
  }

  private blink(): void {
    const hint = this.ui.Text_close;
    hint.alpha += this.isFading ? -BLINK.step : BLINK.step;
    if (hint.alpha <= BLINK.least) this.isFading = false;
    if (hint.alpha >= 1) this.isFading = true;
  }
}
