/** What the older bag tells of a piece of equipment, and of everything else. */
import { Section } from '../../../app/popups/layouts/shared';
import { button, label, note, primaryButton, row, smallButton } from '../../../engine/index';
import { ThingCell } from '../../things/ThingCell';
import { PlainPane } from './PlainPane';

const PICTURE = 144;
/** Four of them stand side by side. */
const TOOL = { width: 138 };
const ACTION = { width: 200 };

const picture = (name: string) => new ThingCell({ size: PICTURE, name: false, tap: false, glow: true }).at({ name });

/** A statistic by its name, with its value behind it. */
const statistic = (place: string) => {
  const value = label({ size: 30, color: 'jade' }).at({ name: `Text_attr${place}` });
  const name = note().at({ name: `Text_attr_bg${place}` });
  return { name, value, line: row({ gap: 14 }, name, value) };
};

export class PiecePane extends PlainPane {
  readonly picture = picture('Image');
  readonly Text_name_1 = label({ size: 40 });
  readonly Text_type = note();
  readonly Text_euipgrade = label({ size: 28 });
  readonly statistics = [statistic(''), statistic('_1')];
  readonly effects = new Section('Text_character_bg', 'List_text', '', 270);
  readonly classes = new Section('Text_character_bg_1', 'List_text_2', '', 76);
  readonly Buttton_info = smallButton('说 明');
  readonly Button_equipup = primaryButton('强化', TOOL);
  readonly Button_reset = button('重 铸', TOOL);
  readonly Button_restore = button('还 原', TOOL);
  readonly Button_sell = button('分 解', TOOL);

  constructor() {
    super();
    this.fill(
      this.picture,
      [this.Text_name_1, row({ gap: 12 }, this.Text_euipgrade, this.Text_type)],
      this.Buttton_info,
      [row({ gap: 60 }, ...this.statistics.map(({ line }) => line)), this.effects, this.classes],
      [],
    );
    const tools = [this.Button_equipup, this.Button_reset, this.Button_restore, this.Button_sell];
    this.addChild(row({ gap: 16 }, ...tools).at({ left: 0, bottom: 0 }));
  }

  /** Choosing all takes more words than strengthening. */
  labelFirstTool(words: string): void {
    this.Button_equipup.label = words;
    this.Button_equipup.width = words.length > 2 ? 200 : TOOL.width;
  }
}

export class GoodsPane extends PlainPane {
  readonly Image_Actor = picture('Image_Actor');
  readonly Text_name_1_prop = label({ size: 40 });
  readonly Text_attr_bg_prop = note();
  readonly Text_attr_prop = label({ size: 28 });
  readonly about = new Section('Text_character_2', 'Label_prop', '', 260);
  readonly source = new Section('Text_Getway_Title', 'Text_getway', '', 160);
  readonly Buttton_info_2 = smallButton('说 明');
  readonly Button_UseItem = primaryButton('使 用', ACTION);

  constructor() {
    super();
    this.fill(
      this.Image_Actor,
      [this.Text_name_1_prop, row({ gap: 14 }, this.Text_attr_bg_prop, this.Text_attr_prop)],
      this.Buttton_info_2,
      [this.about, this.source],
      [this.Button_UseItem],
    );
  }
}
