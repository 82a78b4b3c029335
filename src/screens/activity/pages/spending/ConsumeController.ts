/** Rewards for spending yuanbao. This is a good example of a page with rows of rewards. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { ConsumeYuanbaoActivity, type SpendingRow } from './ConsumeYuanbaoActivity';

export class ConsumeController extends PageController {
  private readonly layer = new ConsumeYuanbaoActivity(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getconsumeyuanbaoactivity(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, row: SpendingRow, index: number): void {
    this.claim(
      () => services.HttpManager.getconsumeyuanbaorewards(activityID, row.id),
      (reply) => {
        this.layer.setActivityDataState(index);
        ObjectManager.$gameMap.finishTask(reply, `领取元宝消耗奖励${activityID}`);
      },
    );
  }
}

addUsualPage('consumeYuanbaoActivity', ConsumeController);
