/** Layout of the growth fund's banner, with the button that buys the fund. */
import { REG } from '../../../engine/base/registry';
import { label, primaryButton, title } from '../../../engine/index';
import { Banner } from './Banner';

export class activity_banner2UI extends Banner {
  readonly Text_tips_9 = title('成长礼包', { size: 68, outline: 4 });
  readonly Text_tips_10 = label({ size: 32, color: 'paper', outline: 3 });
  readonly Button_exchange = primaryButton('', { width: 230 });
  readonly Text_exchange = this.Button_exchange.labelNode.at({ name: 'Text_exchange' });

  constructor() {
    super('image_banner_growthFund');
    this.compose(
      this.picture,
      this.Text_tips_9.at({ left: 40, top: 18 }),
      this.Text_tips_10.at({ left: 44, bottom: 30 }),
      this.Button_exchange.at({ left: 370, bottom: 26 }),
    );
  }
}

REG('ui.activity_banner2UI', activity_banner2UI);
