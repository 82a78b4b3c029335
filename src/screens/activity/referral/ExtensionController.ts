/** Referral codes: newcomers enter one, and from level 40 on the leader has one of his own to give away. */
import { toast } from '../../../app/popups/toast';
import { BaseController } from '../../../app/screens/BaseController';
import { playChoice } from '../../../app/sound/playChoice';
import { services } from '../../../services';
import { LEADER } from '../../../state/ids';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import { ExtensionActivity, LEVELS, NEWCOMER, PROMOTER, type PromoterReward } from './ExtensionActivity';

const PROMOTER_LEVEL = 40;

export class ExtensionController extends BaseController {
  static readonly getInstance = perLogin(() => new ExtensionController());
  private page: ExtensionActivity | null = null;

  init(node: UI_Task_Sign_ActivityUI): void {
    this.page = new ExtensionActivity(node, {
      enterCode: (code) => void this.extensionCode(code),
      showType: (type) => this.getOldPlayerRewards(type),
      claim: (row) => this.receiveRewards(row),
    });
  }

  hideExtension(): void {
    this.page?.hideExtensionLayer();
    this.page = null;
  }

  /** Makes a callback that draws an answer, unless the player has gone to another page meanwhile. */
  private drawing<Reply extends { state: number; data: unknown }>(
    draw: (page: ExtensionActivity, data: Extract<Reply, { state: 0 }>['data']) => void,
  ): (reply: Reply) => void {
    const { page } = this;
    return (reply) => {
      if (reply.state !== 0) toast(reply.data);
      else if (page && page === this.page) draw(page, reply.data as Extract<Reply, { state: 0 }>['data']);
    };
  }

  displayExtensionActivity(): void {
    const { HttpManager } = services;
    if (ObjectManager.$gameActors.getActorLevel(LEADER) < PROMOTER_LEVEL) {
      HttpManager.getCpsState(
        this.drawing((page, data) => {
          page.setNewPlayerRewardsData(data);
          page.displayExtension(NEWCOMER);
        }),
      );
      return;
    }
    HttpManager.getCpsCode(
      this.drawing((page, data) => {
        page.setOldPlayerData(data);
        this.getOldPlayerRewards(LEVELS);
      }),
    );
  }

  async extensionCode(code: string): Promise<void> {
    playChoice();
    const reply = await services.HttpManager.expensionGiftCode(code);
    if (reply.state === 0) {
      ObjectManager.$gameMap.finishTask(reply, '输入推广码领取奖励');
      this.displayExtensionActivity();
      return;
    }
    toast(reply.data);
    this.page?.setTextInputState('');
  }

  getOldPlayerRewards(type: number): void {
    services.HttpManager.getOldPlayerRewardsData(
      type,
      this.drawing((page, data) => {
        page.setOldPlayerRewardsData(data, type);
        page.displayExtension(PROMOTER);
      }),
    );
  }

  receiveRewards({ id, type }: PromoterReward): void {
    playChoice();
    services.HttpManager.getcpsactivityrewards(id, type, (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      this.getOldPlayerRewards(type);
      ObjectManager.$gameMap.finishTask(reply, '领取推广活动奖励');
    });
  }
}

declare module '../../../services' {
  interface Services {
    ExtensionController: typeof ExtensionController;
  }
}
services.ExtensionController = ExtensionController;
