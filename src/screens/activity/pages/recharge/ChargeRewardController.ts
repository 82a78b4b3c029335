/** Rewards for recharging on several days. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { ChargeRewardActivity, type DayRow } from './ChargeRewardActivity';

export class ChargeRewardController extends PageController {
  private readonly layer = new ChargeRewardActivity(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.load(
      () => services.HttpManager.geteverydaydata(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, { data }: DayRow, index: number): void {
    this.claim(
      () => services.HttpManager.geteverydayrewards(activityID, data.id),
      (reply) => {
        this.useUpDot();
        this.layer.setActivityDataState(index);
        ObjectManager.$gameMap.finishTask(reply, `领取连续优惠${activityID}`);
      },
    );
  }
}

addUsualPage('everyDayRMBRewards', ChargeRewardController);
