/** Base of the pages whose rows have a name, a task and a medal. */
import { Functions } from '../../../../state/Functions';
import { CLAIMED, READY } from '../../../../state/rewardStates';
import type { RewardObject } from '../../../../state/rows';
import { activity_banner1UI } from '../../layouts/activity_banner1UI';
import { activity_cellUI } from '../../layouts/activity_cellUI';
import { fillRewards } from '../../layouts/RewardRow';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { RowsLayer } from '../RowsLayer';

/** Number of medals that the pictures of each page have. */
const MEDALS = 7;

/** A row of the three pages; the rewards stand among its other fields. */
export interface TaskRow extends RewardObject {
  id: number;
  state: number;
  name: string;
  note?: string;
  number?: number;
  yuanbao?: number;
}

interface Page {
  activityData: TaskRow[];
  des?: string;
  timeString?: string;
}

/** Words of the button, and the group of texts that has them. */
interface ClaimTexts {
  group: number;
  claim: string;
}

export abstract class TaskRowsLayer extends RowsLayer<TaskRow, activity_cellUI> {
  protected readonly cell = activity_cellUI;
  protected abstract readonly texts: ClaimTexts;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly receive: (row: TaskRow, index: number) => void,
  ) {
    super(node, activityType);
  }

  /** Progress that is written above the button; empty where there is none. */
  protected progressOf(_row: TaskRow): string {
    return '';
  }
  protected rewardOf(row: TaskRow): RewardObject {
    return row;
  }

  setActivityData({ activityData, des = '', timeString = '' }: Page): void {
    const banner = this.showBanner(new activity_banner1UI());
    banner.Text_tips_3.text = des;
    banner.Text_tips_4.text = timeString;
    this.initListView(activityData);
  }

  protected override onRender(cell: activity_cellUI, row: TaskRow, index: number): void {
    const { state, id, name = '', note = '' } = row;
    const { group, claim } = this.texts;
    const [place, usual] = state === CLAIMED ? [1, '已领取'] : [2, claim];
    cell.showMedal(`image/activities/medals/${this._activityType}${((id - 1) % MEDALS) + 1}.png`, state > 0);
    cell.Text_daily_title.text = name;
    cell.Text_task.text = note;
    cell.Text_9.text = this.progressOf(row);
    cell.Text_9.visible = !!cell.Text_9.text;
    cell.Text_get.text = Functions.getMultilingualString(group, place, usual);
    cell.Button_get.disabled = state !== READY;
    cell.Button_get.onClick(null, () => this.receive(row, index));
    fillRewards(cell.List_award, this.rewardOf(row), { onlyShards: true });
    cell.state = state;
  }
}
