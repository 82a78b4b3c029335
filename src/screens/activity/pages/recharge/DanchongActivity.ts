/** Draws the rewards for single recharges, each of which can be claimed several times. */
import type { ReplyOf } from '../../../../net/routes';
import { type ButtonTexts, RewardsLayer } from '../RewardsLayer';

type Page = Extract<ReplyOf<'activity/getdanchongdata'>, { state: 0 }>['data'];
export type SingleRow = Page['activityData'][number];

export class DanchongActivity extends RewardsLayer<SingleRow> {
  protected readonly button: ButtonTexts = {
    group: 9,
    texts: [
      [2, '充值'],
      [1, '领取'],
      [2, '充值'],
    ],
  };
  protected override readonly pressable = [0, 1];

  setActivityData({ activityData, des, timeString }: Page): void {
    this.initBanner(des, timeString);
    this.initListView(activityData);
  }

  protected override look(row: SingleRow) {
    return { title: row.note, reward: row, progress: [row.useCount, row.countmax] as const };
  }
}
