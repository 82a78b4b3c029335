/** Draws the month of the sign-in page, and tells which day the player wants. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import type { ReplyOf } from '../../../net/routes';
import { Functions } from '../../../state/Functions';
import { openDetails } from '../../../things/openDetails';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import type { SignCell } from './SignCell';

type Month = Extract<ReplyOf<'activity/getsigndata'>, { state: 0 }>['data'];
type Slot = Month['rewardsData'][number];

/** Asks to sign in: `isBuQian` is false for today, and true for a missed day with its price and number. */
type SignCallback = (isBuQian: boolean, price?: number, day?: number) => void;

const firstReward = (slot: Slot) => Functions.getRewardItems(slot)[0];

export class SignActivity extends BaseLayer {
  private dayIndex = 0;
  private signInIndex = 0;
  private price = 0;
  private rewardsData: Slot[] = [];
  /** Number of rewards that the player had when the page was last drawn; null before that. */
  private drawnCount: number | null = null;

  constructor(
    private readonly node: UI_Task_Sign_ActivityUI,
    private readonly sign: SignCallback,
  ) {
    super();
  }

  setSignData(dayIndex: number, signInIndex: number, price: number, rewardsData: Slot[]): void {
    Object.assign(this, { dayIndex, signInIndex, price, rewardsData });
  }

  private get hasSigned(): boolean {
    return !!this.rewardsData[this.signInIndex - 1]?.signOn;
  }

  /** Tells whether a slot is today's and can still be claimed. */
  private isNow(index: number): boolean {
    return index === this.signInIndex - 1 && !this.hasSigned;
  }

  displaySign(): void {
    const { Panel_sign } = this.node;
    const { dayIndex, signInIndex, hasSigned } = this;
    const signed = hasSigned ? signInIndex : signInIndex - 1;
    Panel_sign.visible = true;
    Panel_sign.Text_sign_2.text = String(signed);
    Panel_sign.Text_sign_3.text = String(dayIndex - signed);
    Panel_sign.light(hasSigned ? -1 : signInIndex - 1);
    const canMakeUp = hasSigned && dayIndex > signInIndex;
    Panel_sign.Button_sign_1.disabled = !canMakeUp;
    Panel_sign.Button_sign_1.onClick(null, () => this.sign(true, this.price, signInIndex + 1));

    const grid = Panel_sign.List_guide_sign_list_parent;
    grid.renderHandler = (cell, index) => this.drawSlot(cell, index);
    grid.clickHandler = (index) => this.choose(index);
    grid.array = this.rewardsData;
    if (this.drawnCount !== null && signed > this.drawnCount) grid.getCell(signed - 1)?.stamp();
    this.drawnCount = signed;
  }

  private drawSlot(cell: SignCell, index: number): void {
    const slot = this.rewardsData[index];
    if (!slot) return;
    const bonus = slot.vip ? `v${slot.vip}${Functions.getMultilingualString(28, 1, '双倍')}` : '';
    cell.show(firstReward(slot), bonus, this.isNow(index), slot.signOn);
  }

  private choose(index: number): void {
    this.node.Panel_sign.List_guide_sign_list_parent.clearSelection();
    if (this.isNow(index)) {
      this.sign(false);
      return;
    }
    const reward = this.rewardsData[index] && firstReward(this.rewardsData[index]);
    if (reward) openDetails(reward);
  }

  hideSignLayer(): void {
    this.node.Panel_sign.visible = false;
  }
}
