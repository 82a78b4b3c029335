/** Rewards for spending provisions. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { ConsumeFoodActivity } from './ConsumeFoodActivity';
import type { SpendingRow } from './ConsumeYuanbaoActivity';

export class ConsumeFoodController extends PageController {
  private readonly layer = new ConsumeFoodActivity(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getconsumefoodactivity(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, row: SpendingRow, index: number): void {
    this.claim(
      () => services.HttpManager.getconsumefoodrewards(activityID, row.id),
      (reply) => {
        this.layer.setActivityDataState(index);
        ObjectManager.$gameMap.finishTask(reply, `领取粮草消耗奖励${activityID}`);
      },
    );
  }
}

addUsualPage('consumeFoodActivity', ConsumeFoodController);
