/** Draws the growth fund: its price, and what each level of the leader brings. */
import { Common } from '../../../../app/util/Common';
import { Functions } from '../../../../state/Functions';
import { activity_banner2UI } from '../../layouts/activity_banner2UI';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { type ButtonTexts, RewardsLayer } from '../RewardsLayer';
import type { Fund, FundRow } from './fundRows';

const text = (index: number, usual: string) => Functions.getMultilingualString(16, index, usual);
const byState = Common.compareState();

export class GrowGiftActivity extends RewardsLayer<FundRow> {
  protected override readonly compare = (a: FundRow, b: FundRow) => byState(a, b) || a.number - b.number;
  protected readonly button: ButtonTexts = {
    group: 16,
    texts: [
      [4, '领 取'],
      [4, '领 取'],
      [5, '已领取'],
    ],
  };
  isBuy = false;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    claim: (row: FundRow, index: number) => void,
    private readonly buyGrowGift: (price: number, productID: string) => void,
  ) {
    super(node, activityType, claim);
  }

  get rewardsData(): FundRow[] {
    return this._activityData;
  }

  setActivityData({ isBuy, price, productID }: Fund, rows: FundRow[]): void {
    this.isBuy = isBuy;
    const banner = this.showBanner(new activity_banner2UI());
    banner.Text_tips_10.text = price + text(1, '元即可获得');
    banner.Text_exchange.text = isBuy ? text(2, '已购买') : text(3, '购买');
    banner.Button_exchange.disabled = isBuy;
    banner.Button_exchange.onClick(null, () => this.buyGrowGift(price, productID));
    this.initListView(rows);
  }

  protected override look(row: FundRow) {
    const leader = Functions.isRPG() ? text(6, '明月达到') : '刘备达到';
    return { title: leader + row.number + text(7, '级'), reward: row };
  }
}
