/** Draws the rewards for seven days with a log-in. */
import { type TaskRow, TaskRowsLayer } from './TaskRowsLayer';

export class QiYaoLayer extends TaskRowsLayer {
  protected readonly texts = { group: 26, claim: '领 取' };
  private total = 0;

  override setActivityData(page: Parameters<TaskRowsLayer['setActivityData']>[0] & { total: number }): void {
    this.total = page.total;
    super.setActivityData(page);
  }

  protected override progressOf({ number = 0 }: TaskRow): string {
    return `${this.total}/${number}`;
  }
  protected override rewardOf(row: TaskRow) {
    return row.yuanbao ? { ...row, addyuanbao: row.yuanbao } : row;
  }
}
