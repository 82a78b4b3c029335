/** Draws the rewards for all that has been recharged; a row that is not reached leads to the recharge shop. */
import { Common } from '../../../../app/util/Common';
import type { ReplyOf } from '../../../../net/routes';
import type { RechargeTier } from '../../../../net/routes/activityPages';
import { Functions } from '../../../../state/Functions';
import { type ButtonTexts, RewardsLayer } from '../RewardsLayer';

type Page = Extract<ReplyOf<'activity/getpayrmbactivity'>, { state: 0 }>['data'];

export class TotalPayReward extends RewardsLayer<RechargeTier> {
  protected readonly button: ButtonTexts = {
    group: 29,
    texts: [
      [2, '充值'],
      [3, '领取'],
      [4, '已领取'],
    ],
  };
  protected override readonly pressable = [0, 1];
  private _total = 0;

  setActivityData({ rewards, total, des, beginTime, endTime }: Page): void {
    this._total = total;
    const time = Common.getActivityTimeStr(beginTime, endTime);
    this.initBanner(des, Functions.getMultilingualString(29, 1, '活动时间:') + time);
    this.initListView(rewards);
  }

  protected override look({ reward }: RechargeTier) {
    return { title: reward.name ?? '', reward, progress: [this._total, reward.number ?? 0] as const };
  }
}
