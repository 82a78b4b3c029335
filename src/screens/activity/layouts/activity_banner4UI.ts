/** Layout of the common banner with a button that explains the activity. */
import { REG } from '../../../engine/base/registry';
import { row } from '../../../engine/index';
import { Banner, bannerLine, headline, infoButton } from './Banner';

export class activity_banner4UI extends Banner {
  readonly Text_tips_3 = headline();
  readonly Text_tips_4 = bannerLine();
  readonly Text_tips_5 = bannerLine().at({ visible: false });
  readonly Button_info_1 = infoButton();

  constructor() {
    super('image_banner_consumeYuanbao');
    this.compose(
      this.picture,
      this.words(row({ gap: 40 }, this.Text_tips_3, this.Text_tips_5), this.Text_tips_4),
      this.Button_info_1.at({ right: 24, top: 20 }),
    );
  }
}

REG('ui.activity_banner4UI', activity_banner4UI);
