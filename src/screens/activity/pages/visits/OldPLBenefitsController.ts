/** Gifts for players who have been here for long, or are back. */
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { OldPLBenefitsLayer } from './OldPLBenefitsLayer';
import type { TaskRow } from './TaskRowsLayer';

export class OldPLBenefitsController extends PageController {
  private readonly layer = new OldPLBenefitsLayer(this._parent, this._activityType, (row, index) =>
    this.getRewards(this._activityID, row, index),
  );

  override show(): void {
    this.load(
      () => services.HttpManager.getvipactivitydata(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private getRewards(activityID: number, { id }: TaskRow, index: number): void {
    this.claim<ReplyOf<'vipactivity/getvipactivityrewards'>>(
      (answered) => services.HttpManager.getvipactivityrewards(activityID, id, answered),
      (reply) => {
        ObjectManager.$gameMap.finishTask(reply, `vip活动奖励${activityID}`);
        this.layer.setActivityDataState(index);
      },
    );
  }
}

addUsualPage('huiguiVipActivity', OldPLBenefitsController);
