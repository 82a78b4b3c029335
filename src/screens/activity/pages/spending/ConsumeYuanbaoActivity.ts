/** Draws a spending page: what the activity counts, and a row for each sum with its rewards. */
import type { ReplyOf } from '../../../../net/routes';
import { type ButtonTexts, RewardsLayer } from '../RewardsLayer';

type Page = Extract<ReplyOf<'activity/getconsumeyuanbaoactivity'>, { state: 0 }>['data'];
export type SpendingRow = Page['activityData'][number];

export const claimTexts = (group: number): ButtonTexts => ({
  group,
  texts: [
    [2, '领 取'],
    [2, '领 取'],
    [1, '已领取'],
  ],
});

export class ConsumeYuanbaoActivity extends RewardsLayer<SpendingRow> {
  protected readonly button = claimTexts(8);
  private _total = 0;

  setActivityData({ activityData, total, des, timeString, receiveTimeString }: Page): void {
    this._total = total;
    this.initBanner(des, timeString, receiveTimeString);
    this.initListView(activityData);
  }

  protected override look(row: SpendingRow) {
    return { title: row.name, reward: row, progress: [this._total, row.number ?? 0] as const };
  }
}
