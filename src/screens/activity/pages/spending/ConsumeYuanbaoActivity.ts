/** Draws a spending page: what the activity counts, and a row for each sum with its rewards. */
import { StringUtil } from '../../../../app/util/StringUtil';
import type { ReplyOf } from '../../../../net/routes';
import { Functions } from '../../../../state/Functions';
import { activity_banner1UI } from '../../layouts/activity_banner1UI';
import { activity_cell1UI } from '../../layouts/activity_cell1UI';
import { fillRewards } from '../../layouts/RewardRow';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { RowsLayer } from '../RowsLayer';

type Page = Extract<ReplyOf<'activity/getconsumeyuanbaoactivity'>, { state: 0 }>['data'];
export type SpendingRow = Page['activityData'][number];

const [READY, CLAIMED] = [1, 2];

export class ConsumeYuanbaoActivity extends RowsLayer<SpendingRow, activity_cell1UI> {
  protected readonly cell = activity_cell1UI;
  /** Group of the button's texts. */
  protected readonly texts: number = 8;
  private _total = 0;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly claim: (row: SpendingRow, index: number) => void,
  ) {
    super(node, activityType);
  }

  setActivityData({ activityData, total, des, timeString, receiveTimeString }: Page): void {
    this._total = total;
    this.initBanner(des, timeString, receiveTimeString);
    this.initListView(activityData);
  }

  private initBanner(about: string, time: string, claimTime: string): void {
    const banner = this.showBanner(new activity_banner1UI());
    banner.Text_tips_3.text = about;
    banner.Text_tips_4.text = time;
    banner.Text_tips_5.text = claimTime;
    banner.Text_tips_5.visible = true;
  }

  protected override onRender(cell: activity_cell1UI, row: SpendingRow, index: number): void {
    const { state, name, number = 0 } = row;
    cell.state = state;
    cell.Text_daily_title_3.text = name;
    cell.Text_Process_Count_1.text = [this._total, number].map(StringUtil.getNumberFourByWan).join('/');
    cell.Text_get_1.text =
      state === CLAIMED
        ? Functions.getMultilingualString(this.texts, 1, '已领取')
        : Functions.getMultilingualString(this.texts, 2, '领 取');
    cell.Button_get_2.disabled = state !== READY;
    cell.Button_get_2.onClick(this, this.clickReceive, index);
    fillRewards(cell.List_award_4, row);
  }

  private clickReceive(index: number): void {
    const row = this._activityData[index];
    if (row) this.claim(row, index);
  }
}
