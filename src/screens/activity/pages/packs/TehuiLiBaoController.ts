/** Special offers of the gift window. */
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import { addUsualPage } from '../pageTable';
import { SellingController } from '../SellingController';
import { type SpecialRow, TehuilibaoLayer } from './TehuilibaoLayer';

export class TehuiLiBaoController extends SellingController {
  protected readonly purchaseName = '特惠礼包';
  protected readonly layer = this.atCounter(
    new TehuilibaoLayer(this._parent, this._activityType, (row) => this.buyItem(row)),
  );

  override show(): void {
    this.seeDot();
    this.load<ReplyOf<'activity/gettehuilibao'>>(
      (answered) => services.HttpManager.getTeHuiLiBao(this._activityID, answered),
      (reply) => this.layer.setActivityData(reply),
    );
  }

  private buyItem({ title, RMB, productID }: SpecialRow): void {
    this.buy({ message: title, price: RMB, productID });
  }

  protected override finishBy(): void {
    services.MenuTopController.getInstance().refreshUserInfo();
    this.layer.nextItemView(this.purchase!.productID);
  }
}

addUsualPage('tehuilibao', TehuiLiBaoController);
