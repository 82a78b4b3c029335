/** The discount shop and the activity shop. */
import { TipsLayer } from '../../../../app/popups/TipsLayer';
import { setMoney } from '../../../../net/bookPurse';
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addPage } from '../pageTable';
import { ZhekouShopLayer } from './ZhekouShopLayer';

const text = (index: number, usual: string) => Functions.getMultilingualString(4, index, usual);

export class ZhekouShopController extends PageController {
  private readonly layer = new ZhekouShopLayer(
    this._parent,
    this._activityType,
    this._activityName,
    (...ware) => this.receiveRewards(...ware),
    () => void services.RechargeController.show(),
  );

  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getActivityShopData(this._activityID),
      ({ data }) => this.layer.setActivityData(data),
    );
  }

  private receiveRewards(price: number, name: string, id: number, index: number): void {
    const question = text(1, '是否以') + price + text(2, '元宝购买') + name;
    TipsLayer.getInstance().showConfirmDialog(question, () => this.buyItem(price, name, id, index));
  }

  private buyItem(price: number, name: string, id: number, index: number): void {
    this.claim<ReplyOf<'shopactivity/buyitem'>>(
      (answered) => services.HttpManager.buyitemActivityShop(this._activityID, id, answered),
      (reply) => {
        ObjectManager.$gameMap.finishTask(reply, `折扣商店商品${this._activityID}`);
        setMoney({ yuanbao: reply.data.yuanbao });
        this.layer.setActivityDataState(index);
        if (this._activityType === 'zhekouShop') this.report(price, name, id);
      },
    );
  }

  private report(price: number, goodName: string, goodId: number): void {
    const { TADataManager } = services;
    TADataManager.trackDeal('store_buy', {
      shopType: '折扣商店',
      goodType: -1,
      goodName,
      goodId,
      goodNum: 1,
      payType: 'yuanbao',
      payNum: price,
    });
    TADataManager.trackDeal('coin_change', {
      itemName: '元宝',
      changeType: '消耗',
      changeNum: price,
      beforeNum: -1,
      behindNum: -1,
      reason: `折扣商城点击购买${goodName}兑换成功`,
    });
  }
}

for (const type of ['zhekouShop', 'shopActivity'] as const)
  addPage(type, (panel, title, { activityID }) => new ZhekouShopController(panel, title, activityID, type));
