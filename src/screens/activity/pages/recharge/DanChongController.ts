/** Rewards for single recharges. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { NOT_YET } from '../../../../state/rewardStates';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { DanchongActivity, type SingleRow } from './DanchongActivity';
import { goRecharging } from './goRecharging';

export class DanChongController extends PageController {
  private readonly layer = new DanchongActivity(this._parent, this._activityType, (row) => this.receiveRewards(row));

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getdanchongdata(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards({ id, state }: SingleRow): void {
    if (state === NOT_YET) return goRecharging();
    this.claim(
      (answered) => services.HttpManager.getdanchongrewards(this._activityID, id, answered),
      (reply) => {
        // Only the server knows whether this row can be claimed once more.
        this.show();
        ObjectManager.$gameMap.finishTask(reply, `领取单抽活动奖励${this._activityID}`);
      },
    );
  }
}

addUsualPage('danchong', DanChongController);
