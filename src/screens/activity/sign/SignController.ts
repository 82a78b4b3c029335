/** Signs the player in for today, and afterwards for days that he has missed: each costs a token, or yuanbao. */
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { toast } from '../../../app/popups/toast';
import { BaseController } from '../../../app/screens/BaseController';
import { playChoice } from '../../../app/sound/playChoice';
import { setMoney } from '../../../net/bookPurse';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';
import { SignActivity } from './SignActivity';

const text = (index: number, usual: string) => Functions.getMultilingualString(2, index, usual);

/** The item that pays for a missed day. */
const tokenId = () => Number.parseInt(String(Functions.getFormula(formulaIds.makeUpToken, '179')), 10);

export class SignController extends BaseController {
  static readonly getInstance = perLogin(() => new SignController());
  readonly _activityType = 'sign';
  readonly _activityID = -1;
  private page: SignActivity | null = null;

  init(node: UI_Task_Sign_ActivityUI): void {
    this.page = new SignActivity(node, (isBuQian, price, day) => this.Sign(isBuQian, price, day));
  }

  async displaySignActivity(): Promise<void> {
    const { page } = this;
    if (!page) return;
    const reply = await services.HttpManager.getsigndata();
    // The player may have gone to another page meanwhile.
    if (reply.state !== 0 || page !== this.page) return;
    const { dayIndex, signInIndex, price, rewardsData } = reply.data;
    page.setSignData(dayIndex, signInIndex, price, rewardsData);
    page.displaySign();
  }

  hideSign(): void {
    this.page?.hideSignLayer();
    this.page = null;
  }

  Sign(isBuQian: boolean, price = 0, day = 1): void {
    if (!isBuQian) {
      this.doSign(false, false);
      return;
    }
    playChoice();
    const useBuQian = ObjectManager.$gameParty.GetItemNumberById(tokenId()) > 0;
    const cost = useBuQian ? text(2, '1补签令补益第') : price + text(3, '元宝补益第');
    const question = text(1, '是否花费') + cost + day + text(4, '日');
    TipsLayer.getInstance().showConfirmDialog(question, () => this.doSign(true, useBuQian, day));
  }

  doSign(isBuQian: boolean, useBuQian: boolean, day = 1): void {
    playChoice();
    services.HttpManager.signon(isBuQian, (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      const redraw = () => services.ActivityController.getInstance().refreshRedPoint();
      services.ActivityRedPoint.getInstance().clearRedPoint(this._activityType, this._activityID, redraw);
      if (isBuQian) setMoney({ yuanbao: reply.data.yuanbao });
      ObjectManager.$gameMap.finishTask(reply, '签到');
      void this.displaySignActivity();
      services.TADataManager.trackDeal('sign', { isBuQian, dayNum: day });
      const { consumeItemData: token } = reply.data;
      if (useBuQian && token) ObjectManager.$gameParty.resetOneItem(token.itemID, token.count);
    });
  }
}

declare module '../../../services' {
  interface Services {
    SignController: typeof SignController;
  }
}
services.SignController = SignController;
