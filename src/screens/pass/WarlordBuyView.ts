/** The two paid tiers of the season pass, sold for money. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { setItem } from '../../engine/host/storage';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import type { PayItem } from '../../state/rows';
import { WarlordcostCfg } from './data/WarlordCfg';
import type { WarlordBuyUI } from './popups';
import { PASS_PACKAGE } from './WarlordUI';

const STATE = NetMessageConst.MESSAGE_WARLORD_GETWARLORDDATA;

type Tier = 1 | 2;

const ORDERS: Readonly<Record<Tier, PayItem>> = {
  1: { productID: 'com.quorvel.prlq.zhanling1', steamshopID: 25, price: 68, message: 'Orvessa68元战令' },
  2: { productID: 'com.quorvel.prlq.zhanling2', steamshopID: 26, price: 98, message: 'Orvessa98元豪华战令' },
};

export class WarlordBuyView extends BaseView {
  private ui!: WarlordBuyUI;
  private order: PayItem = ORDERS[1];

  override getResourceList(): string[] {
    return [...super.getResourceList(), PASS_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<WarlordBuyUI>(PASS_PACKAGE, 'WarlordBuyView'));
    this.ui = ui;
    MessageHelper.on(STATE, this, this.onState);
    ui.on('androidPayType', this, this.onPayType);
    ui.closeBtn.onClick(this, this.closeView);
    const [base, adv] = ([1, 2] as const).map((tier) => WarlordcostCfg.getInstance().getItemCfgById(tier));
    ui.buyBaseBtn.label = `${base?.money ?? ORDERS[1].price}元购买`;
    ui.buyAdvBtn.label = `${adv?.money ?? ORDERS[2].price}元购买`;
    ui.returnYB.text = `立返元宝<font color='#f0d88f'>${adv?.yuanbaoget ?? 0}</font>个`;
    ui.returnExp.text = `立返经验值<font color='#f0d88f'>${adv?.getexp ?? 0}</font>个`;
    ui.showGifts([base?.items, adv?.items], (itemId) =>
      ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId, itemType: 'item' }),
    );
    ui.buyBaseBtn.onClick(this, this.onBuyBaseBtnClick);
    ui.buyAdvBtn.onClick(this, this.onBuyAdvBtnClick);
  }

  override dispose(): void {
    MessageHelper.off(STATE, this, this.onState);
    super.dispose();
  }

  private onBuyBaseBtnClick(): void {
    console.log('购买高级战令');
    this.buy(1);
  }
  private onBuyAdvBtnClick(): void {
    console.log('购买豪华战令');
    this.buy(2);
  }

  private buy(tier: Tier): void {
    this.order = ORDERS[tier];
    this.nameForStatistics();
    services.Payment.getInstance().setupPay(this.order, () => this.finishBuy(), this.ui);
  }
  private onPayType(method: string): void {
    services.PayScreenController.getInstance().delePay();
    this.nameForStatistics();
    void services.Payment.getInstance().startPay(method, this.order, false, () => this.finishBuy());
  }
  private nameForStatistics(): void {
    setItem('TA_payType', '战令礼包');
  }

  /**
   * Called when a tier has been credited. Its buttons stay locked while the pass is loaded anew, so that nobody pays
   * twice.
   */
  private finishBuy(): void {
    services.TADataManager.PayDealSuccessTrue();
    if (this.isShow()) for (const button of [this.ui.buyBaseBtn, this.ui.buyAdvBtn]) button.disabled = true;
    services.HttpManager.requst(STATE, {});
  }

  private onState(reply: ReplyOf<typeof STATE>): void {
    console.log('购买战令礼包成功');
    if (reply.state === 0) this.closeView();
  }
}

declare module '../../services' {
  interface Views {
    WarlordBuyView: WarlordBuyView;
  }
}
registerView(ViewConst.Popup.WARLORDBUYVIEW, WarlordBuyView);
