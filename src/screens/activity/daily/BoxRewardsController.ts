/** Shows the contents of a point box that can't be opened yet, or was opened already. */
import { showScreen } from '../../../app/screens/openScreens';
import { perLogin } from '../../../state/login';
import type { RewardObject } from '../../../state/rows';
import { BoxRewardsLayer } from './BoxRewardsLayer';

export class BoxRewardsController {
  static readonly getInstance = perLogin(() => new BoxRewardsController());
  private layer: BoxRewardsLayer | null = null;

  showRewards(box: RewardObject): void {
    const close = () => this.closeLayer();
    this.layer ??= showScreen(new BoxRewardsLayer(close), close);
    this.layer.showRewards(box);
  }

  closeLayer(): void {
    this.layer?.destroy();
    this.layer = null;
  }
}
