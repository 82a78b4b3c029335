/** VIP levels: what each brings, and a gift pack that can be bought once. */
import { setMoney } from '../../../../net/bookPurse';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addPage } from '../pageTable';
import { type RankPack, VipGiftsLayer } from './VipGiftsLayer';

export class VipGiftsController extends PageController {
  private readonly layer = new VipGiftsLayer(
    this._parent,
    this._activityType,
    (pack, index) => this.buyVipRewards(pack, index),
    () => void services.RechargeController.show(),
  );

  override show(): void {
    this.load(
      () => services.HttpManager.getviprewardsdata(),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private buyVipRewards({ id }: RankPack, index: number): void {
    this.claim(
      () => services.HttpManager.buyviprewards(id),
      (reply) => {
        ObjectManager.$gameMap.finishTask(reply, 'vip礼包');
        setMoney({ yuanbao: reply.data.yuanbao });
        this.layer.setActivityDataState(index);
      },
    );
  }
}

addPage('vipReward', (panel, title, { type }) => new VipGiftsController(panel, title, -1, type));
