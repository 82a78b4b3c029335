/**
 * Layout of the banner of most pages: what the activity is about, when it runs, and a third line where a page needs
 * one.
 */
import { REG } from '../../../engine/base/registry';
import { Banner, bannerLine, headline } from './Banner';

export class activity_banner1UI extends Banner {
  readonly Text_tips_3 = headline();
  readonly Text_tips_4 = bannerLine();
  readonly Text_tips_5 = bannerLine().at({ visible: false });

  constructor() {
    super('image_banner_consumeYuanbao');
    this.compose(this.picture, this.words(this.Text_tips_3, this.Text_tips_4, this.Text_tips_5));
  }
}

REG('ui.activity_banner1UI', activity_banner1UI);
