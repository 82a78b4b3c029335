/** The strengthening of a piece: what it has brought, what the next time brings, and what that costs. */
import { besidePicture, TEXT_WIDTH } from '../../../app/popups/layouts/shared';
import {
  area,
  button,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  grid,
  Layout,
  label,
  note,
  primaryButton,
  row,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { PriceLine } from '../../things/PriceLine';
import { ThingCell } from '../../things/ThingCell';

const WIDTH = 780;
const CAPTION = 150;
const TOOL = { width: 236 };

/** A statistic by its name, with what it gains. */
class Gain extends Layout {
  readonly Text_atrribute1 = label({ size: 28 });
  readonly Text_InitialAttribute_info = label({ size: 28, color: 'jade' });

  constructor() {
    super({ width: 270, height: 40 });
    this.compose(row({ gap: 12 }, this.Text_atrribute1, this.Text_InitialAttribute_info).at({ left: 0, centerY: 0 }));
  }

  show(name: string, gain: string): void {
    this.Text_atrribute1.text = name;
    this.Text_InitialAttribute_info.text = gain;
  }
}

const caption = (words: string) => area({ width: CAPTION, height: 40 }, note(words).at({ left: 0, centerY: 0 }));

export class UI_Equip_LevelUpUI extends Layout {
  readonly image_award_bg_1 = new ThingCell({ size: 150, name: false, tap: false, glow: true });
  readonly Text_name = label({ size: 40 });
  readonly Text_euipgrade = label({ size: 28 });
  readonly Text_type = note();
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
    const head = besidePicture(
      this.image_award_bg_1,
      this.Text_name,
      row({ gap: 12 }, this.Text_euipgrade, this.Text_type),
      row({ gap: 0, width: TEXT_WIDTH }, ...this.values),
    );
    const lines = column(
      { gap: 12, align: 'start', width: WIDTH },
      row({ gap: 0 }, caption('强化收益：'), ...this.totals),
      row({ gap: 0 }, caption('强化次数：'), this.Text_times),
      row({ gap: 0 }, caption('本次强化：'), ...this.steps),
    );
    const costs = grid(
      { columns: 2, gap: 0, rowGap: 10 },
      ...this.costs.map((price) => area({ width: 290, height: 46 }, price.at({ left: 0, centerY: 0 }))),
    );
    this.compose(
      dimmed(0.7),
      frame(
        '强化',
        { width: WIDTH + 110, gap: 24, padding: [124, 40, 36, 40] },
        head,
        divider(),
        lines,
        divider(),
        row({ width: WIDTH, gap: 30, align: 'start', height: 102 }, this.Text_name_4, costs),
        row({ gap: 24 }, this.Button_guide_upgrade_five, this.Button_guide_upgrade, this.Button_guide_upgrade_full),
        this.Button_guide_levelup_close,
      ),
    );
  }
}

REG('ui.UI_Equip_LevelUpUI', UI_Equip_LevelUpUI);
