/**
 * Layout of a row for a reward. From left to right: a picture of what is asked, which grows with the sum, the rewards
 * for it, and the button that claims them.
 */
import { REG } from '../../../engine/base/registry';
import { area, Image, label, list, primaryButton, progress } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { RewardObject } from '../../../state/rows';
import { thingCells } from '../../../things/ThingCell';
import { fillRewards, RewardRow, wishPicture } from './RewardRow';

const HEIGHT = 178;
const WISH = { width: 322, height: HEIGHT };
const LEFT = 18;
const REWARDS = { left: 344, width: 606, gap: 14 };
const NAMES = { frame: 'image_award_bg_2', picture: 'image_item_3', count: 'Text_number_2', sign: 'image_debri_1' };
const cellOf = (size: number) => ({ size, make: thingCells({ size, name: false, glow: true, names: NAMES }) });
/** Cells for up to four rewards, and smaller ones for five. */
const LARGE = cellOf(134);
const SMALL = cellOf(110);

const FEW = 4;

export class activity_cell1UI extends RewardRow {
  private readonly wish = new Image().at({ left: 0, top: 0, ...WISH });
  readonly Text_daily_title_3 = label({ size: 30, color: 'goldLight', fit: 270 });
  readonly Text_Process_Count_1 = label({ size: 44, color: 'paper', outline: 4, fit: 172 });
  private readonly bar = progress('gold', { width: 150, height: 24 });
  readonly List_award_4 = list(LARGE.make, {
    width: REWARDS.width,
    height: LARGE.size,
    gap: REWARDS.gap,
    scroll: 'off',
  });
  readonly Button_get_2 = primaryButton('', { width: 210, height: 84 });
  readonly Text_get_1 = this.Button_get_2.labelNode.at({ name: 'Text_get_1' });
  protected readonly rewards = this.List_award_4;
  readonly Box_consumeYuanbao = area(
    { width: 1196, height: HEIGHT },
    this.back,
    this.wish,
    this.Text_daily_title_3.at({ left: LEFT, top: 8 }),
    this.Text_Process_Count_1.at({ left: LEFT, top: 60 }),
    this.bar.at({ left: LEFT - 2, top: 118 }),
    this.List_award_4.at({ left: REWARDS.left, centerY: 0 }),
    this.Button_get_2.at({ right: 24, centerY: 2 }),
  );

  constructor() {
    super(HEIGHT);
    this.compose(this.Box_consumeYuanbao);
  }

  /** Shows what the row asks for. `share` is the row's place in the list, from 0 to 1. */
  showWish(activityType: string, share: number, progress: readonly [reached: number, goal: number] | undefined): void {
    this.wish.skin = wishPicture(activityType, share);
    this.bar.visible = !!progress;
    if (progress) this.bar.value = Math.min(progress[0] / (progress[1] || 1), 1);
  }

  showRewards(reward: RewardObject): void {
    const { size, make } = Functions.getRewardItems(reward).length > FEW ? SMALL : LARGE;
    this.List_award_4.itemRender = make;
    this.List_award_4.at({ height: size });
    fillRewards(this.List_award_4, reward);
  }
}

REG('ui.activity_cell1UI', activity_cell1UI);
