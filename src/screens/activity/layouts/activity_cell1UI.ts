/** A row of rewards for reaching a number: its title, the rewards, how far the player is, and the button that claims. */

import { REG } from '../../../engine/base/registry';
import { area, label, primaryButton } from '../../../engine/index';
import { RewardRow, rewardStrip, titleBar } from './RewardRow';

const HEIGHT = 178;

export class activity_cell1UI extends RewardRow {
  readonly Text_daily_title_3 = label({ size: 30, color: 'goldLight', fit: 800 });
  readonly List_award_4 = rewardStrip(
    { frame: 'image_award_bg_2', picture: 'image_item_3', count: 'Text_number_2', sign: 'image_debri_1' },
    843,
    28,
  );
  readonly Text_Process_Count_1 = label({ size: 30, color: 'inkSoft' });
  readonly Button_get_2 = primaryButton('', { width: 230 });
  readonly Text_get_1 = this.Button_get_2.labelNode.at({ name: 'Text_get_1' });
  readonly Box_consumeYuanbao = area(
    { width: 1196, height: HEIGHT },
    this.back,
    titleBar(this.Text_daily_title_3).at({ left: 3, top: 3 }),
    this.List_award_4.at({ left: 30, bottom: 10 }),
    area({ width: 230, height: 40 }, this.Text_Process_Count_1.at({ centerX: 0, centerY: 0 })).at({
      right: 30,
      top: 34,
    }),
    this.Button_get_2.at({ right: 30, bottom: 28 }),
  );

  constructor() {
    super(HEIGHT);
    this.compose(this.Box_consumeYuanbao);
  }
}

REG('ui.activity_cell1UI', activity_cell1UI);
