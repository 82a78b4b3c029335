/** Rewards for players who are active while the activity runs. */
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { ActiveLayer } from './ActiveLayer';
import type { TaskRow } from './TaskRowsLayer';

export class ActiveController extends PageController {
  private readonly layer = new ActiveLayer(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.load(
      () => services.HttpManager.getregisteractivitydata(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, { id }: TaskRow, index: number): void {
    this.claim<ReplyOf<'registeractivity/getregisteractivityrewards'>>(
      (answered) => services.HttpManager.getregisteractivityrewards(activityID, id, answered),
      (reply) => {
        ObjectManager.$gameMap.finishTask(reply, `领取活跃活动${activityID}`);
        this.layer.setActivityDataState(index);
      },
    );
  }
}

addUsualPage('huiguiDayActivity', ActiveController);
