/** A row with a task: its title and what is to be done, the rewards, and the button that claims them. */
import { area, label, note, primaryButton } from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { RewardRow, rewardStrip } from './RewardRow';

const HEIGHT = 140;
const GAP = 10;

export class activity_cellUI extends RewardRow {
  readonly Text_daily_title = label({ size: 34, fit: 440 });
  readonly Text_task = note({ size: 26, width: 440, height: 60 });
  readonly List_award = rewardStrip(
    { frame: 'image_award_bg', picture: 'image_item', count: 'Text_number', sign: 'image_debri_1' },
    // Three of them side by side.
    3 * (112 + GAP) - GAP,
    GAP,
  );
  readonly Text_9 = label({ size: 28, color: 'seal' });
  readonly Button_get = primaryButton('', { width: 230 });
  readonly Text_get = this.Button_get.labelNode.at({ name: 'Text_get' });
  readonly Box_daily = area(
    { width: 1196, height: HEIGHT },
    this.back,
    this.Text_daily_title.at({ left: 30, top: 18 }),
    this.Text_task.at({ left: 30, top: 68 }),
    this.List_award.at({ left: 510, centerY: 0 }),
    area({ width: 230, height: 36 }, this.Text_9.at({ centerX: 0, centerY: 0 })).at({ right: 30, top: 10 }),
    this.Button_get.at({ right: 30, bottom: 12 }),
  );

  constructor() {
    super(HEIGHT);
    this.compose(this.Box_daily);
  }
}

REG('ui.activity_cellUI', activity_cellUI);
