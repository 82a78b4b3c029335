/** Packs that can be bought once a day. */
import { toast } from '../../../../app/popups/toast';
import { playChoice } from '../../../../app/sound/playChoice';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { GameDataManager } from '../../../../state/GameDataManager';
import { addUsualPage } from '../pageTable';
import { SellingController } from '../SellingController';
import { FavorRMBActivity, type PackRow } from './FavorRMBActivity';

/** Prices that the statistics tell apart. */
const REPORTED = [6, 12, 30, 198, 328, 648];

const [FOR_SALE, BOUGHT] = [1, 2];
/** State of a row by the number that the server sends: 0 for sale, 1 bought. */
const STATES: Readonly<Record<number, number>> = { 0: FOR_SALE, 1: BOUGHT };

const yuanbao = () => GameDataManager.$playerInfo.yuanbao;

export class FavorRMBController extends SellingController {
  protected readonly purchaseName = '每日优惠活动';
  protected readonly layer = this.atCounter(
    new FavorRMBActivity(this._parent, this._activityType, (row, index) => this.receiveRewards(row, index)),
  );
  private rowIndex = -1;
  /** Yuanbao that the player had when the purchase began. */
  private yuanbao = 0;

  override show(): void {
    this.load(
      () => services.HttpManager.getrmbshop(this._activityID),
      ({ data }) => {
        const activityData = data.activityData.map((row) => ({ ...row, state: STATES[row.state] ?? row.state }));
        this.layer.setActivityData({ ...data, activityData });
      },
    );
  }

  private receiveRewards({ title, RMB, productID }: PackRow, index: number): void {
    playChoice();
    this.rowIndex = index;
    this.buy({ message: title, price: RMB, productID });
    this.yuanbao = yuanbao();
  }

  protected override finishBy(): void {
    const { price, productID } = this.purchase!;
    const gain = yuanbao() - this.yuanbao;
    this.yuanbao = yuanbao();
    services.TADataManager.PayDealSuccessTrue();
    if (gain > 0)
      services.TADataManager.trackDeal('coin_change', {
        itemName: '元宝',
        changeType: '获得',
        changeNum: gain,
        beforeNum: yuanbao() - gain,
        behindNum: yuanbao(),
        reason: `充值明细-每日特惠${REPORTED.includes(price) ? price : REPORTED[0]}`,
      });
    toast(Functions.getMultilingualString(1, 1, '购买成功'));
    services.MenuTopController.getInstance().refreshUserInfo();
    this.layer.setBought(productID, this.rowIndex);
  }
}

addUsualPage('favorRMB', FavorRMBController);
