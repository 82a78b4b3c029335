/** Draws the tasks of the day below the bar of their points. */
import type { ReplyOf } from '../../../net/routes';
import { Functions } from '../../../state/Functions';
import { CLAIMED, READY } from '../../../state/rewardStates';
import { activity_bannerUI, type PointBox } from '../layouts/activity_bannerUI';
import { fillRewards } from '../layouts/RewardRow';
import { RowsLayer } from '../pages/RowsLayer';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import { DailyRow } from './DailyRow';

type Day = Extract<ReplyOf<'activity/getdailyactivitydata'>, { state: 0 }>['data'];
export type DailyTaskRow = Day['dailyData'][number];
export type PointBoxRow = Day['dailyBoxArray'][number];

const text = (index: number, usual: string) => Functions.getMultilingualString(11, index, usual);

export class EveryDayLayer extends RowsLayer<DailyTaskRow, DailyRow> {
  protected readonly cell = DailyRow;
  private dailyValue = 0;
  private boxes: PointBoxRow[] = [];
  private banner: activity_bannerUI | null = null;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly claimTask: (row: DailyTaskRow, index: number) => void,
    private readonly claimBox: (dailyValue: number, box: PointBoxRow, index: number) => void,
  ) {
    super(node, activityType);
  }

  setActivityData({ dailyValue, dailyData, dailyBoxArray }: Day): void {
    this.dailyValue = dailyValue;
    this.boxes = dailyBoxArray;
    this.initBanner();
    this.initListView(dailyData);
  }

  // ---------------------------------------------------------------- points and boxes

  private initBanner(): void {
    const banner = this.showBanner(new activity_bannerUI());
    this.banner = banner;
    banner.spread(this.boxes.length);
    banner.List_box.renderHandler = (cell, index) => this.drawBox(cell, index);
    banner.List_box.array = this.boxes;
    this.setDailyProgress(this.dailyValue);
  }

  private drawBox(cell: PointBox, index: number): void {
    const box = this.boxes[index]!;
    cell.show(box, index, box.state === CLAIMED);
    cell.isWaiting = this.isWaiting(box);
    cell.Button_box.onClick(null, () => this.claimBox(this.dailyValue, box, index));
  }

  private isWaiting({ activeValue, state }: PointBoxRow): boolean {
    return this.dailyValue >= activeValue && state !== CLAIMED;
  }

  setActivityBoxDataState(index: number): void {
    const box = this.boxes[index];
    if (!box) return;
    box.state = CLAIMED;
    this.banner?.List_box.refresh();
  }

  addDailyProgress(value: number): void {
    this.dailyValue += value;
    this.setDailyProgress(this.dailyValue);
  }

  setDailyProgress(value: number): void {
    if (!this.banner) return;
    const { Text_progressNumber, ProgressBar, List_box } = this.banner;
    const scale = this.boxes.at(-1)?.activeValue ?? 0;
    Text_progressNumber.text = `${value}/${scale}`;
    ProgressBar.animateTo(scale ? value / scale : 0, 500);
    for (const [index, cell] of List_box.cells.entries()) cell.isWaiting = this.isWaiting(this.boxes[index]!);
  }

  // ---------------------------------------------------------------- tasks

  protected override onRender(cell: DailyRow, row: DailyTaskRow, index: number): void {
    const { name, note, reward, currentCount, number, state } = row;
    cell.Text_daily_title.text = `${name}(${Math.min(currentCount, number)}/${number})`;
    cell.Text_task.text = note;
    cell.Text_9.text = reward;
    cell.Text_9.visible = true;
    cell.Text_get.text = state === CLAIMED ? text(1, '已领取') : text(2, '领 取');
    cell.Button_get.disabled = state !== READY;
    cell.Button_get.onClick(null, () => this.claimTask(row, index));
    fillRewards(cell.List_award, row);
    cell.state = state;
  }
}
