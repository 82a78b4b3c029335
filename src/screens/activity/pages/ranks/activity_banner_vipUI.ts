/** Layout of the banner with the player's VIP level, and how far it is to the next. */
import { REG } from '../../../../engine/base/registry';
import { button, Image, label, progress } from '../../../../engine/index';
import { Banner } from '../../layouts/Banner';

const BADGE = { width: 200, height: 105 };
const WORDS = { left: 268, width: 670 };

export class activity_banner_vipUI extends Banner {
  readonly image_lv = new Image();
  readonly Text_tips = label({ size: 34, color: 'paper', fit: WORDS.width });
  readonly Progress_recharge = progress('gold', { width: WORDS.width, height: 46 });
  readonly Text_exp = this.Progress_recharge.title.at({ name: 'Text_exp' });
  readonly Button_evolve = button('充 值', { width: 240, height: 88 });
  readonly Text__evolve = this.Button_evolve.labelNode.at({ name: 'Text__evolve' });

  constructor() {
    super('image_banner_vip');
    this.Text_exp.fontSize = 30;
    this.compose(
      this.picture,
      this.image_lv.at({ left: 36, centerY: 0, ...BADGE }),
      this.Text_tips.at({ left: WORDS.left, top: 42 }),
      this.Progress_recharge.at({ left: WORDS.left, top: 98 }),
      this.Button_evolve.at({ right: 36, centerY: 0 }),
    );
  }

  override dress(): void {
    this.picture.skin = 'image/activities/ranks/board.jpg';
  }
}

REG('ui.activity_banner_vipUI', activity_banner_vipUI);
