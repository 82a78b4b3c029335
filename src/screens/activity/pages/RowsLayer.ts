/** Base of the pages that list rewards: what can be claimed stands first, what has been claimed last. */
import { Common } from '../../../app/util/Common';
import type { DisplayNode } from '../../../engine/index';
import type { CellSource } from '../../../engine/widgets/List';
import { PageLayer } from './PageLayer';

/** A row with its state: 0 not reached, 1 can be claimed, 2 claimed. */
export interface RewardState {
  state: number;
}

export abstract class RowsLayer<Row extends RewardState, Cell extends DisplayNode> extends PageLayer {
  /** Rows in the order in which they are shown. */
  protected _activityData: Row[] = [];
  /** Order of the rows. Rows that count as equal keep the server's order. */
  protected readonly compare: (a: Row, b: Row) => number = Common.compareState();

  protected abstract readonly cell: CellSource<Cell>;
  protected abstract onRender(cell: Cell, row: Row, index: number): void;

  /** Rows in the order in which the server has sent them. */
  protected sent: readonly Row[] = [];

  protected initListView(rows: readonly Row[]): void {
    this.sent = rows;
    this._activityData = [...rows].sort(this.compare);
    this.bindRows(this.cell, this._activityData, (cell, index) =>
      this.onRender(cell, this._activityData[index]!, index),
    );
  }

  /** Place of a row in the server's order, from 0 for the first to 1 for the last. */
  protected shareOf(row: Row): number {
    return this.sent.indexOf(row) / Math.max(this.sent.length - 1, 1);
  }

  /** Marks a row as claimed; it moves below the others. */
  setActivityDataState(index: number): void {
    const row = this._activityData[index];
    if (!row) return;
    row.state = 2;
    this.sortRows();
  }

  protected sortRows(): void {
    const { compare, sent } = this;
    this._activityData.sort((a, b) => compare(a, b) || sent.indexOf(a) - sent.indexOf(b));
    if (this.ownsList) this._node.List_daily.array = this._activityData;
  }

  /** False when the window has closed or another page has taken the list over. */
  protected get ownsList(): boolean {
    const { List_daily: list } = this._node;
    return !list.destroyed && list.array === this._activityData;
  }
}
