/**
 * Layout of a row for a task: its title and what is to be done, the rewards, and the button that claims them. On some
 * pages a medal at the left tells the rows apart.
 */
import { REG } from '../../../engine/base/registry';
import { area, column, Image, label, note, primaryButton } from '../../../engine/index';
import { RewardRow, rewardStrip } from './RewardRow';

const HEIGHT = 140;
const GAP = 10;
const LEFT = 30;
const WORDS = 440;
const MEDAL = { left: 22, width: 108, height: 108 };
const DIM = 0.45;

export class activity_cellUI extends RewardRow {
  readonly Text_daily_title = label({ size: 34, fit: WORDS });
  readonly Text_task = note({ size: 26, width: WORDS, height: 60 });
  readonly List_award = rewardStrip(
    { frame: 'image_award_bg', picture: 'image_item', count: 'Text_number', sign: 'image_debri_1' },
    // Width of three rewards side by side.
    3 * (112 + GAP) - GAP,
    GAP,
  );
  readonly Text_9 = label({ size: 28, color: 'seal' });
  readonly Button_get = primaryButton('', { width: 230, height: 72 });
  readonly Text_get = this.Button_get.labelNode.at({ name: 'Text_get' });
  protected readonly rewards = this.List_award;
  private readonly medal = new Image().at({ ...MEDAL, centerY: 0, visible: false });
  readonly Box_daily = area(
    { width: 1196, height: HEIGHT },
    this.back,
    this.medal,
    this.Text_daily_title.at({ left: LEFT, top: 18 }),
    this.Text_task.at({ left: LEFT, top: 68 }),
    this.List_award.at({ left: 510, centerY: 0 }),
    // Without a count above it, the button stands in the middle of the row.
    column({ width: 230, gap: 4 }, this.Text_9, this.Button_get).at({ right: 30, centerY: 2 }),
  );

  constructor() {
    super(HEIGHT);
    this.compose(this.Box_daily);
  }

  /** Shows a medal, for which the words make room. It shines once the task is done. */
  showMedal(address: string, isLit: boolean): void {
    this.medal.skin = address;
    this.medal.alpha = isLit ? 1 : DIM;
    this.medal.visible = !!address;
    this.moveWords(address ? MEDAL.left + MEDAL.width + 16 - LEFT : 0);
  }

  protected moveWords(moved: number): void {
    for (const words of [this.Text_daily_title, this.Text_task]) words.at({ left: LEFT + moved });
    this.Text_daily_title.fit = this.Text_task.width = WORDS - moved;
  }
}

REG('ui.activity_cellUI', activity_cellUI);
