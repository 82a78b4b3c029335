/** The growth fund: bought once, it pays at certain levels of the leader. */
import { playChoice } from '../../../../app/sound/playChoice';
import { setMoney } from '../../../../net/bookPurse';
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { Channel } from '../../../../state/channels';
import { ObjectManager } from '../../../../state/ObjectManager';
import { addPage } from '../pageTable';
import { SellingController } from '../SellingController';
import { type FundRow, fundRows } from './fundRows';
import { GrowGiftActivity } from './GrowGiftActivity';

export class GrowGiftController extends SellingController {
  protected readonly purchaseName = '成长礼包';
  protected readonly layer = this.atCounter(
    new GrowGiftActivity(
      this._parent,
      this._activityType,
      (row, index) => this.receiveRewards(row, index),
      (price, productID) => this.buyGrowGift(price, productID),
    ),
  );

  override show(): void {
    this.load(
      () => services.HttpManager.getGrowGiftData(),
      ({ data }) => this.layer.setActivityData(data, fundRows(data)),
    );
  }

  private buyGrowGift(price: number, productID: string): void {
    playChoice();
    const item = { message: this.purchaseName, price, productID };
    // The apps of the sales channels report their purchases themselves.
    if (services.WebviewBind.webChannelVersion() === Channel.own) this.buy(item);
    else this.buy(item, () => this.showAgain());
  }

  protected override finishBy(): void {
    services.TADataManager.PayDealSuccessTrue();
    this.showAgain();
  }
  private showAgain(): void {
    if (this.layer.isShown) this.show();
  }

  private receiveRewards({ id }: FundRow, index: number): void {
    this.claim<ReplyOf<'activity/getgrowgiftrewards'>>(
      (answered) => services.HttpManager.getGrowGiftRewardData(id, answered),
      (reply) => {
        const { layer } = this;
        this.useUpDot();
        ObjectManager.$gameMap.finishTask(reply, `获取成长礼包物品${this._activityID}`);
        layer.setActivityDataState(index);
        services.ActivityController.getInstance().setGrowGiftState(layer);
        setMoney({ yuanbao: reply.data.yuanbao });
      },
    );
  }
}

addPage(
  'growGift',
  (panel, title, { activityID, type }) => new GrowGiftController(panel, title, activityID || -1, type),
);
