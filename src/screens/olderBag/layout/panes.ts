/** What the older bag tells of a piece of equipment, and of everything else. */
import { button, label, primaryButton, row, type Text } from '../../../engine/index';
import { BagStage } from '../../../things/shelves/BagStage';
import { detailButton, Pane, Paragraph, Values } from '../../bag/pages/panes';

/** Four of them stand side by side. */
const TOOL = { width: 138, height: 88 };
const GAP = 12;

const fact = (color: 'paper' | 'goldLight') => label({ size: 30, color, outline: 3 });
/** Below the name, on the table. */
const beneath = (...facts: readonly Text[]) => row({ gap: 12 }, ...facts).at({ left: 30, top: 98 });

export class PiecePane extends Pane {
  readonly Text_type = fact('paper');
  readonly Text_euipgrade = fact('goldLight');
  readonly Buttton_info = detailButton();
  readonly picture = new BagStage('piece', beneath(this.Text_euipgrade, this.Text_type), this.Buttton_info).at({
    name: 'Image',
  });
  readonly Text_name_1 = this.picture.words.at({ name: 'Text_name_1' });
  readonly values = new Values([
    ['Text_attr_bg', 'Text_attr'],
    ['Text_attr_bg_1', 'Text_attr_1'],
  ]);
  readonly effects = new Paragraph('Text_character_bg', 'List_text', 170);
  readonly classes = new Paragraph('Text_character_bg_1', 'List_text_2', 76, true);
  readonly Button_equipup = primaryButton('强化', TOOL);
  readonly Button_reset = button('重 铸', TOOL);
  readonly Button_restore = button('还 原', TOOL);
  readonly Button_sell = button('分 解', TOOL);

  constructor() {
    super();
    this.fill([this.picture, this.values, this.effects, this.classes], []);
    const tools = [this.Button_reset, this.Button_restore, this.Button_sell, this.Button_equipup];
    this.addChild(row({ gap: GAP }, ...tools).at({ right: 0, bottom: 0 }));
  }

  /** Choosing all takes more words than strengthening. */
  labelFirstTool(words: string): void {
    this.Button_equipup.label = words;
    this.Button_equipup.width = words.length > 2 ? 200 : TOOL.width;
  }
}

export class GoodsPane extends Pane {
  readonly Text_attr_bg_prop = fact('paper');
  readonly Text_attr_prop = fact('goldLight');
  readonly Buttton_info_2 = detailButton();
  readonly Image_Actor = new BagStage(
    'piece',
    beneath(this.Text_attr_bg_prop, this.Text_attr_prop),
    this.Buttton_info_2,
  );
  readonly Text_name_1_prop = this.Image_Actor.words.at({ name: 'Text_name_1_prop' });
  readonly about = new Paragraph('Text_character_2', 'Label_prop', 150);
  readonly source = new Paragraph('Text_Getway_Title', 'Text_getway', 110);
  readonly Button_UseItem = primaryButton('使 用', { width: 264, height: TOOL.height });

  constructor() {
    super();
    this.fill([this.Image_Actor, this.about, this.source], [this.Button_UseItem]);
  }
}
