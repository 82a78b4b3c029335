/** Rewards for all that is recharged while the activity runs. */
import type { RechargeTier } from '../../../../net/routes/activityPages';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { NOT_YET } from '../../../../state/rewardStates';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { goRecharging } from './goRecharging';
import { TotalPayReward } from './TotalPayReward';

export class TotalPayRewardsController extends PageController {
  private readonly layer = new TotalPayReward(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getPayRMBActivity(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, row: RechargeTier, index: number): void {
    if (row.state === NOT_YET) return goRecharging();
    this.claim(
      (answered) => services.HttpManager.getPayRMBRewards(activityID, row.reward.id, answered),
      (reply) => {
        this.layer.setActivityDataState(index);
        ObjectManager.$gameMap.finishTask(reply, `累充返利${activityID}`);
      },
    );
  }
}

addUsualPage('payRMB', TotalPayRewardsController);
