/** The tasks of the day: claims finished ones, and opens the boxes that their points reach. */
import { playChoice } from '../../../app/sound/playChoice';
import type { RewardReply } from '../../../net/routes/records';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { CLAIMED } from '../../../state/rewardStates';
import { PageController } from '../pages/PageController';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import { BoxRewardsController } from './BoxRewardsController';
import { type DailyTaskRow, EveryDayLayer, type PointBoxRow } from './EveryDayLayer';

/** Points in the text of a reward: 15 in "活跃 +15". */
export const pointsIn = (reward: string): number => Number.parseInt(reward.slice(3), 10) || 0;

export class EveryDayController extends PageController {
  private readonly layer: EveryDayLayer;

  constructor(node: UI_Task_Sign_ActivityUI, name: string) {
    super(node, name, -1, 'dailyActivity');
    this.layer = new EveryDayLayer(
      node,
      this._activityType,
      (row, index) => this.receiveRewards(row, index),
      (dailyValue, box, index) => this.receiveBoxRewards(dailyValue, box, index),
    );
  }

  override show(): void {
    this.load(
      () => this.everyDayData(),
      ({ data }) => this.layer.setActivityData(data),
    );
  }
  private everyDayData() {
    return services.HttpManager.getdailyactivitydata();
  }

  receiveRewards(row: DailyTaskRow, index: number): void {
    this.claim(
      () => services.HttpManager.receivedailyactivit(row.id),
      (reply) => {
        this.take(reply, '获取每日活动奖励_');
        this.layer.setActivityDataState(index);
        this.layer.addDailyProgress(pointsIn(row.reward));
      },
    );
  }

  /** Opens a box when the points that the player sees reach it. Otherwise shows what is in it. */
  receiveBoxRewards(dailyValue: number, box: PointBoxRow, index: number): void {
    if (dailyValue < box.activeValue || box.state === CLAIMED) {
      playChoice();
      BoxRewardsController.getInstance().showRewards(box);
      return;
    }
    this.claim(
      () => services.HttpManager.receivedailyactivitybox(box.id),
      (reply) => {
        this.take(reply, '获取每日活跃度奖励');
        this.layer.setActivityBoxDataState(index);
      },
    );
  }

  private take(reply: { data: RewardReply }, reason: string): void {
    this.useUpDot();
    ObjectManager.$gameMap.finishTask(reply, `${reason}${this._activityID}`);
  }
}

declare module '../../../services' {
  interface Services {
    EveryDayController: typeof EveryDayController;
  }
}
services.EveryDayController = EveryDayController;
