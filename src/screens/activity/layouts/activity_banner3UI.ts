/** Layout of the banner of the gift codes. */
import { REG } from '../../../engine/base/registry';
import { Banner, headline } from './Banner';

export class activity_banner3UI extends Banner {
  readonly Text_tips_iduiHuanMa = headline();

  constructor() {
    super('image_bannerl_duiHuanMa', 1240);
    this.compose(this.picture, this.words(this.Text_tips_iduiHuanMa));
  }
}

REG('ui.activity_banner3UI', activity_banner3UI);
