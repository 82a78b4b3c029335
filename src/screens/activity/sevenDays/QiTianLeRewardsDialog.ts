/** Shows what a day that is still to come will give. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import type { OpeningRow } from '../../../net/routes/activities';
import { Functions } from '../../../state/Functions';
import { fillRewards } from '../layouts/RewardRow';
import type { PreviewRow, UI_QiTianLeUI } from './UI_QiTianLeUI';

export class QiTianLeRewardsDialog extends BaseLayer {
  private _activityData: OpeningRow[][] = [];
  private _rewardsData: OpeningRow[] = [];

  constructor(
    private readonly _closeCallback: () => void,
    private readonly _node: UI_QiTianLeUI,
  ) {
    super();
    _node.Button_close_1.onClick(this, this.closeDialog);
    _node.List_award.renderHandler = (cell, index) => this.onRenderRewards(cell, index);
    _node.Box_AwardReview.visible = false;
  }

  setActivityData(data: OpeningRow[][]): void {
    this._activityData = data;
  }

  showRewards(index: number): void {
    this._rewardsData = this._activityData[index] ?? [];
    this._node.List_award.array = this._rewardsData;
    this._node.List_award.scrollTo(0);
    this._node.Box_AwardReview.visible = true;
  }

  onRenderRewards(cell: PreviewRow, index: number): void {
    cell.Text_name1.text = `${Functions.getMultilingualString(25, 1, '完成任务奖励(')}${index + 1})`;
    fillRewards(cell.List_item, this._rewardsData[index]!.reward, { onlyShards: true });
  }

  closeDialog(): void {
    this._node.Box_AwardReview.visible = false;
    this._closeCallback();
  }
}
