/** Opens the rewards for recharging and hands them out. The main menu asks here how its button has to look. */
import { toast } from '../../../app/popups/toast';
import { BaseController } from '../../../app/screens/BaseController';
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import type { RechargeTier } from '../../../net/routes/activityPages';
import type { RewardReply } from '../../../net/routes/records';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { CLAIMED, NOT_YET, READY } from '../../../state/rewardStates';
import { type FirstRecharge, NewFirstPayUI, type Recharges } from './NewFirstPayUI';

type Answer<Data> = { state: number; data: Data | string };

/** Hands on the data of an answer, or tells the player why he was refused. */
function passAnswer<Data>({ state, data }: Answer<Data>, callback: (data: Data) => void): void {
  if (state === 0) callback(data as Data);
  else toast(data);
}

export class NewFirstPayController extends BaseController {
  static readonly getInstance = perLogin(() => new NewFirstPayController());

  _newFirstPayLayer: NewFirstPayUI | null = null;
  _activityID: number | null = null;

  // -------------------------------------------------------------- the window

  show(): void {
    this.getfirstPayRMBActivity((first) => {
      if (first.rewards[0]?.state === CLAIMED) {
        this.getPayRMBState(({ activityID }) => this.showTotal(activityID));
        return;
      }
      this.init();
      this._newFirstPayLayer?.setFirstActivityData(first);
    });
  }

  private showTotal(activityID: number): void {
    if (activityID < 0) return;
    this.init();
    this._activityID = activityID;
    this.totalPayRewards(activityID, (recharges) => this._newFirstPayLayer?.setMoreActivityData(recharges));
  }

  init(): void {
    const close = () => this.close();
    this._newFirstPayLayer ??= showScreen(
      new NewFirstPayUI(
        close,
        (state, id) => void this.clickFirstReceiveButton(state, id),
        (row, index, state) => this.receiveTotalRewards(row, index, state),
      ),
      close,
    );
  }

  close(): void {
    if (!this._newFirstPayLayer) return;
    playClose();
    this._newFirstPayLayer.destroy();
    this._newFirstPayLayer = null;
    this._activityID = null;
  }

  // -------------------------------------------------------------- queries

  async getfirstPayRMBActivity(callback: (data: FirstRecharge) => void): Promise<void> {
    passAnswer<FirstRecharge>(await services.HttpManager.getfirstPayRMBActivity(), callback);
  }
  async getPayRMBState(callback: (data: { activityID: number }) => void): Promise<void> {
    passAnswer<{ activityID: number }>(await services.HttpManager.getPayRMBActivityId(), callback);
  }
  async totalPayRewards(activityID: number, callback: (data: Recharges) => void): Promise<void> {
    passAnswer<Recharges>(await services.HttpManager.getPayRMBActivity(activityID), callback);
  }

  // -------------------------------------------------------------- rewards

  async clickFirstReceiveButton(state: number, id: number): Promise<void> {
    if (state === NOT_YET) return this.goToShop();
    if (state !== READY) return;
    playChoice();
    passAnswer<RewardReply>(await services.HttpManager.getfirstPayRMBRewards(id), (data) => {
      ObjectManager.$gameMap.finishTask({ data }, '领取首充奖励');
      this.close();
      services.MainMenuController.getInstance().setFirstPayEnd();
    });
  }

  receiveTotalRewards(row: RechargeTier, _index: number, state: number): void {
    playChoice();
    if (state === NOT_YET) return this.goToShop();
    const activityID = this._activityID;
    if (state !== READY || activityID === null) return;
    services.HttpManager.getPayRMBRewards(activityID, row.reward.id, (reply) => {
      passAnswer<RewardReply>(reply, (data) => {
        const layer = this._newFirstPayLayer;
        // The replies to other claims may have moved the row since it was pressed.
        layer?.setMoreActivityDataState(layer.rows.indexOf(row));
        ObjectManager.$gameMap.finishTask({ data }, `领取累计充值奖励${activityID}`);
        void services.MainMenuController.getInstance().setFirstPayState();
      });
    });
  }

  private goToShop(): void {
    this.close();
    void services.RechargeController.show();
  }
}

declare module '../../../services' {
  interface Services {
    NewFirstPayController: typeof NewFirstPayController;
  }
}
services.NewFirstPayController = NewFirstPayController;
