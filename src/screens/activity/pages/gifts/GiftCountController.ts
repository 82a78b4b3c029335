/** Rewards for turning the wheels of fortune often. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { type CountRow, GiftCount } from './GiftCount';

export class GiftCountController extends PageController {
  private readonly layer = new GiftCount(this._parent, this._activityType, (row) =>
    this.receiveRewards(this._activityID, row),
  );

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getGiftCountActivity(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, { id }: CountRow): void {
    this.claim(
      () => services.HttpManager.getGiftCountRewards(activityID, id),
      (reply) => {
        this.layer.setActivityDataState(id);
        ObjectManager.$gameMap.finishTask(reply, `领取遗麦拾穗奖励${activityID}`);
      },
    );
  }
}

addUsualPage('giftCount', GiftCountController);
