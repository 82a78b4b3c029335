/** Draws the packs of the day. */
import type { ReplyOf } from '../../../../net/routes';
import { type ButtonTexts, RewardsLayer } from '../RewardsLayer';

type Page = Extract<ReplyOf<'rmbshop/getshopdata'>, { state: 0 }>['data'];
export type PackRow = Page['activityData'][number];

const [PLAIN, FOR_SALE, BOUGHT] = [0, 1, 2];

export class FavorRMBActivity extends RewardsLayer<PackRow> {
  protected readonly button: ButtonTexts = {
    group: 13,
    texts: [
      [2, '已购买'],
      [1, '购买'],
      [2, '已购买'],
    ],
  };

  setActivityData({ activityData, des, timeString }: Page): void {
    this.initBanner(des, timeString);
    this.initListView(activityData);
  }

  /**
   * Marks a pack as bought. Its place may be another one by now, if the list was loaded anew since the purchase began.
   */
  setBought(productID: string, index: number): void {
    const currentIndex = this._activityData.findIndex((row) => row.productID === productID);
    this.setActivityDataState(currentIndex < 0 ? index : currentIndex);
  }

  protected override look(row: PackRow) {
    // A pack for sale must not be golden like a reward that can be claimed.
    return { title: row.title, reward: row, tone: row.state === FOR_SALE ? PLAIN : BOUGHT };
  }
}
