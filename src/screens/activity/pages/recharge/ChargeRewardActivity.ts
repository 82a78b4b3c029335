/** Draws the rewards for recharging on several days. */
import type { ReplyOf } from '../../../../net/routes';
import { type ButtonTexts, RewardsLayer } from '../RewardsLayer';

type Page = Extract<ReplyOf<'activity/geteverydaydata'>, { state: 0 }>['data'];
export type DayRow = Page['activityData'][number];

export class ChargeRewardActivity extends RewardsLayer<DayRow> {
  protected readonly button: ButtonTexts = {
    group: 6,
    texts: [
      [2, '领取'],
      [2, '领取'],
      [1, '已领取'],
    ],
  };

  setActivityData({ activityData, des, timeString }: Page): void {
    this.initBanner(des, timeString);
    this.initListView(activityData);
  }

  protected override look({ data }: DayRow) {
    return { title: data.title, reward: data };
  }
}
