/** The seven lights: a reward for each day with a log-in. */
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { QiYaoLayer } from './QiYaoLayer';
import type { TaskRow } from './TaskRowsLayer';

export class QiYaoController extends PageController {
  private readonly layer = new QiYaoLayer(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.load(
      () => services.HttpManager.getsevendaysactivity(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(activityID: number, { id }: TaskRow, index: number): void {
    this.claim<ReplyOf<'activity/getsevendaysrewards'>>(
      (answered) => services.HttpManager.getsevendaysrewards(activityID, id, answered),
      (reply) => {
        this.useUpDot();
        ObjectManager.$gameMap.finishTask(reply, `领取七曜活动奖励${activityID}`);
        this.layer.setActivityDataState(index);
      },
    );
  }
}

addUsualPage('sevenDays', QiYaoController);
