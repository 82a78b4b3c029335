/** The strengthening of a piece: what it has brought, what the next time brings, and what that costs. */

import { REG } from '../../../engine/base/registry';
import {
  area,
  button,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  grid,
  ground,
  Layout,
  label,
  note,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { PriceLine } from '../../../things/PriceLine';
import { BagStage, STAGE } from '../../../things/shelves/BagStage';

const WIDTH = 590;
const CAPTION = 150;
const TOOL = { width: 236 };

/** A statistic by its name, with what it gains. */
class Gain extends Layout {
  readonly Text_atrribute1 = label({ size: 28 });
  readonly Text_InitialAttribute_info = label({ size: 28, color: 'jade' });

  constructor() {
    super({ width: 220, height: 40 });
    this.compose(row({ gap: 12 }, this.Text_atrribute1, this.Text_InitialAttribute_info).at({ left: 0, centerY: 0 }));
  }

  show(name: string, gain: string): void {
    this.Text_atrribute1.text = name;
    this.Text_InitialAttribute_info.text = gain;
  }
}

const caption = (words: string) => area({ width: CAPTION, height: 40 }, note(words).at({ left: 0, centerY: 0 }));

export class UI_Equip_LevelUpUI extends Layout {
  readonly Text_euipgrade = label({ size: 30, color: 'goldLight', outline: 3 });
  readonly Text_type = label({ size: 30, color: 'paper', outline: 3 });
  readonly Text_level = title({ size: 76, outline: 4 });
  readonly image_award_bg_1 = new BagStage(
    'piece',
    row({ gap: 12 }, this.Text_euipgrade, this.Text_type).at({ left: 30, top: 98 }),
    this.Text_level.at({ left: 30, bottom: 52 }),
  );
  readonly Text_name = this.image_award_bg_1.words.at({ name: 'Text_name' });
  readonly values = [new Gain(), new Gain()];
  readonly totals = [new Gain(), new Gain()];
  readonly Text_times = label({ size: 28 });
  readonly steps = [new Gain(), new Gain()];
  readonly costs = Array.from({ length: 4 }, () => new PriceLine());
  readonly Text_name_4 = note('本次消耗');
  readonly Button_guide_upgrade_five = button('强化五次', TOOL);
  readonly Button_guide_upgrade = primaryButton('强化', TOOL);
  readonly Button_guide_upgrade_full = button('强化十次', TOOL);
  readonly Button_guide_levelup_close = closeButton();

  constructor() {
    super();
    const values = this.values.map((value) =>
      area({ width: (STAGE - 12) / 2, height: 72 }, ground('row'), value.at({ left: 20, centerY: 0 })),
    );
    const lines = column(
      { gap: 16, align: 'start', width: WIDTH },
      row({ gap: 0 }, caption('强化次数：'), this.Text_times),
      row({ gap: 0 }, caption('强化收益：'), ...this.totals),
      row({ gap: 0 }, caption('本次强化：'), ...this.steps),
      divider(),
      this.Text_name_4,
      grid(
        { columns: 2, gap: 0, rowGap: 12 },
        ...this.costs.map((price) => area({ width: 290, height: 46 }, price.at({ left: 0, centerY: 0 }))),
      ),
    );
    const ways = [this.Button_guide_upgrade_five, this.Button_guide_upgrade_full, this.Button_guide_upgrade];
    this.compose(
      dimmed(0.7),
      frame(
        '强化',
        { gap: 30, padding: [112, 40, 36, 40], align: 'end' },
        row(
          { gap: 40, align: 'start' },
          column({ gap: 12 }, this.image_award_bg_1, row({ gap: 12 }, ...values)),
          lines,
        ),
        row({ gap: 24 }, ...ways),
        this.Button_guide_levelup_close,
      ),
    );
  }
}

REG('ui.UI_Equip_LevelUpUI', UI_Equip_LevelUpUI);
