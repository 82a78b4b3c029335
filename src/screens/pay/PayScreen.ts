/** Lets the player choose between two ways to pay. A tap beside them closes the question, and nothing is bought. */
import { REG } from '../../engine/base/registry';
import { backdrop, type DisplayNode, Layout, paper, primaryButton, row, title } from '../../engine/index';
import { ingots, Receipt } from './Receipt';

export class PayScreenUI extends Layout {
  private readonly receipt = new Receipt();
  readonly Text_order = this.receipt.Text_order;
  readonly Text_price = this.receipt.Text_price;
  readonly Button_ZFBpayment = primaryButton('支付宝', { width: 290, height: 84 });
  readonly Button_WXpayment = primaryButton('微信支付', { width: 290, height: 84 });
  readonly Panel_bg = backdrop('street');

  constructor() {
    super();
    this.compose(
      this.Panel_bg,
      paper(
        { gap: 34, padding: [44, 70, 60, 70] },
        ingots(),
        title('支付方式', { color: 'seal' }),
        this.receipt.node,
        row({ gap: 60 }, this.Button_ZFBpayment, this.Button_WXpayment),
      ),
    );
  }
}

REG('ui.PayScreenUI', PayScreenUI);

export class PayScreen extends PayScreenUI {
  constructor(des: string, price: number, caller: DisplayNode, close: () => void) {
    super();
    this.Text_order.text = des;
    this.Text_price.text = String(price);
    const choose = (method: string) => {
      caller.event('androidPayType', method);
      close();
    };
    this.Button_WXpayment.onClick(null, choose, 'wechatpay');
    this.Button_ZFBpayment.onClick(null, choose, 'alipay');
    this.onClick(null, close);
  }
}
