/** Draws the rewards for turning the wheels often: one level of them at a time, until all of it has been claimed. */
import type { ReplyOf } from '../../../../net/routes';
import { CLAIMED } from '../../../../state/rewardStates';
import { activity_banner4UI } from '../../layouts/activity_banner4UI';
import { RewardsLayer } from '../RewardsLayer';
import { claimTexts } from '../spending/ConsumeYuanbaoActivity';

type Page = Extract<ReplyOf<'activity/getgiftcountactivity'>, { state: 0 }>['data'];
export type CountRow = Page['activityData'][number];

export class GiftCount extends RewardsLayer<CountRow> {
  protected readonly button = claimTexts(7);
  private allRows: readonly CountRow[] = [];
  private _total = 0;
  private _banner: activity_banner4UI | null = null;

  setActivityData({ activityData, total, name, timeString, des }: Page): void {
    this.allRows = activityData;
    this._total = total;
    const banner = this.showBanner(new activity_banner4UI());
    this._banner = banner;
    banner.Text_tips_3.text = name;
    banner.Text_tips_4.text = timeString;
    banner.Text_tips_5.visible = true;
    banner.Button_info_1.onClick(null, () => this._node.Panel_tips3.open(des));
    this.initListView(this.dealActivityData());
  }

  /** Rows of the first level with something left to claim, or else of the highest level. */
  private dealActivityData(): CountRow[] {
    const highest = Math.max(0, ...this.allRows.map(({ level }) => level));
    const level = this.allRows.find((row) => row.level && row.state < CLAIMED)?.level ?? highest;
    if (this._banner && !this._banner.destroyed) this._banner.Text_tips_5.text = `当前进度：${level}/${highest}`;
    return level ? this.allRows.filter((row) => row.level === level) : [];
  }

  /** Marks a row as claimed, by its id instead of its place. The next level may open. */
  override setActivityDataState(id: number): void {
    for (const row of this.allRows) if (row.id === id) row.state = CLAIMED;
    const rows = this.dealActivityData();
    if (this.ownsList) this.initListView(rows);
  }

  protected override look(row: CountRow) {
    return { title: row.name, reward: row, progress: [this._total, row.number ?? 0] as const };
  }
}
