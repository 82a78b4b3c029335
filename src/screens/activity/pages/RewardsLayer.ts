/** Base of the pages whose rows are alike: a title, the rewards, and the button that claims or buys them. */
import { StringUtil } from '../../../app/util/StringUtil';
import { setPrimary } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { READY } from '../../../state/rewardStates';
import type { RewardObject } from '../../../state/rows';
import { activity_banner1UI } from '../layouts/activity_banner1UI';
import { activity_cell1UI } from '../layouts/activity_cell1UI';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import { type RewardState, RowsLayer } from './RowsLayer';

type Words = readonly [index: number, usual: string];

/** Texts of the button for each state of its row, as indexes in a group of texts. */
export interface ButtonTexts {
  group: number;
  texts: readonly [notYet: Words, ready: Words, done: Words];
}

interface RowLook {
  title: string;
  reward: RewardObject;
  progress?: readonly [reached: number, goal: number];
  /** State by which the row is coloured, where the row's own state means something else. */
  tone?: number;
}

export abstract class RewardsLayer<Row extends RewardState> extends RowsLayer<Row, activity_cell1UI> {
  protected readonly cell = activity_cell1UI;
  protected abstract readonly button: ButtonTexts;
  /** States in which the button can be pressed. */
  protected readonly pressable: readonly number[] = [READY];

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly press: (row: Row, index: number) => void,
  ) {
    super(node, activityType);
  }

  protected abstract look(row: Row): RowLook;

  protected initBanner(about: string, time: string, claimTime = ''): void {
    const banner = this.showBanner(new activity_banner1UI());
    banner.Text_tips_3.text = about;
    banner.Text_tips_4.text = time;
    banner.Text_tips_5.text = claimTime;
    banner.Text_tips_5.visible = !!claimTime;
  }

  protected override onRender(cell: activity_cell1UI, row: Row, index: number): void {
    const { title, reward, progress, tone = row.state } = this.look(row);
    const { group, texts } = this.button;
    cell.showWish(this._activityType, this.shareOf(row), progress);
    cell.Text_daily_title_3.text = title;
    cell.Text_Process_Count_1.text = progress?.map(StringUtil.getNumberFourByWan).join('/') ?? '';
    cell.Text_get_1.text = Functions.getMultilingualString(group, ...(texts[row.state] ?? texts[0]));
    cell.Button_get_2.disabled = !this.pressable.includes(row.state);
    setPrimary(cell.Button_get_2, row.state === READY || tone !== row.state);
    cell.Button_get_2.onClick(this, this.clickReceive, index);
    cell.state = tone;
    cell.showRewards(reward);
  }

  private clickReceive(index: number): void {
    const row = this._activityData[index];
    if (row) this.press(row, index);
  }
}
