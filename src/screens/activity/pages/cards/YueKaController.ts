/** Month cards: sold for money, each brings its hero at once and something every day. */
import { toast } from '../../../../app/popups/toast';
import { playChoice } from '../../../../app/sound/playChoice';
import { setMoney } from '../../../../net/bookPurse';
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { ObjectManager } from '../../../../state/ObjectManager';
import { CARD_FOR_SALE, READY } from '../../../../state/rewardStates';
import type { PayItem } from '../../../../state/rows';
import { addUsualPage } from '../pageTable';
import { SellingController } from '../SellingController';
import { YueKaLayer } from './YueKaLayer';

export class YueKaController extends SellingController {
  protected readonly purchaseName = '月卡活动';
  protected readonly layer = this.atCounter(
    new YueKaLayer(
      this._parent,
      this._activityType,
      (type) => this.getActivityData(type),
      (state) => this.receiveRewards(state),
    ),
  );
  /** Kind of card that is shown, from 1. */
  private _type = 1;
  private _shopData: PayItem | null = null;

  override show(): void {
    this.getActivityData(1);
  }

  private getActivityData(type: number): void {
    this.load<ReplyOf<'yueka/getyuekaactivity'>>(
      (answered) => services.HttpManager.getyuekaactivity(this._activityID, type, answered),
      (card) => {
        this._type = type;
        this._shopData = { productID: card.productID, message: card.productName, price: card.price };
        this.layer.setActivityData(card, type);
      },
    );
  }

  private receiveRewards(state: number): void {
    if (state === READY) return this.claimToday();
    if (state !== CARD_FOR_SALE || !this._shopData) return;
    playChoice();
    this.buy(this._shopData);
  }

  private claimToday(): void {
    this.claim<ReplyOf<'yueka/getyuekarewards'>>(
      (answered) => services.HttpManager.getyuekarewards(this._activityID, this._type, answered),
      (reply) => {
        this.useUpDot();
        this.layer.setActivityDataState();
        ObjectManager.$gameMap.finishTask(reply, `领取月卡活动奖励${this._activityID}`);
        setMoney({ yuanbao: reply.data.yuanbao });
      },
    );
  }

  protected override finishBy(): void {
    toast(Functions.getMultilingualString(3, 1, '购买成功'));
    services.MenuTopController.getInstance().refreshUserInfo();
    if (this.layer.isShown) this.getActivityData(this._type);
  }
}

addUsualPage('yuekaActivity', YueKaController);
