/** Layout of a hero's attributes: life, mana and experience, the six values, and who he is. */
import { REG } from '../../../engine/base/registry';
import {
  area,
  closeButton,
  column,
  DisplayNode,
  darkPanel,
  dimmed,
  frame,
  type GlyphName,
  glyph,
  ground,
  grow,
  Image,
  iconPlate,
  Layout,
  label,
  note,
  progress,
  row,
  scrollPane,
  smallButton,
  theme,
} from '../../../engine/index';
import { Button } from '../../../engine/widgets/Button';
import { showPart } from '../../../engine/widgets/pictures';
import { SkinFigure } from '../../../map/view/figures/SkinFigure';
import { PAGE } from '../page/UI_Hero_infoUI';

const ROW = { width: 304, height: 152 };
const BAR = { width: 820, height: 42 };
const STORY = { width: PAGE.width, height: 192 };

const plusButton = () => showPart(new Button(), 'add').at({ width: 60, height: 60 });

/** One value: its present amount, its base, and a button for fruit. */
export class AttributeRow extends Layout {
  readonly Text_btn = label({ size: 26, color: 'goldLight', font: '' });
  readonly Text_proper = label({ size: 30, color: 'inkSoft' });
  readonly Att_Button: DisplayNode;
  /** The present amount. It must end before the fruit's button. */
  readonly Text2 = label({ size: 60, fit: 126 });
  readonly Att_text = label({ size: 28, color: 'jade' });
  readonly Eat_Button = plusButton();

  constructor(icon: GlyphName, words: string, name: string) {
    super(ROW);
    this.Text_btn.text = words;
    this.Text_proper.text = name;
    this.Att_Button = area(
      { width: ROW.width - 76, height: ROW.height },
      iconPlate(glyph(icon)).scale(1.5).at({ left: 10, top: 10 }),
      this.Text_proper.at({ left: 108, top: 8 }),
      area({ width: 84, height: 40 }, ground('plate'), this.Text_btn.at({ centerX: 0, centerY: 0 })).at({
        left: 10,
        top: 104,
      }),
      this.Att_text.at({ left: 108, top: 106 }),
    );
    this.compose(
      ground('row'),
      this.Att_Button,
      this.Text2.at({ left: 106, top: 38 }),
      this.Eat_Button.at({ right: 10, bottom: 10 }),
    );
  }
}

/** A line of values that share the whole width. The tactics mode has one value less. */
const lineOfValues = (...values: readonly AttributeRow[]) =>
  row({ gap: 10, width: PAGE.width }, ...values.map((value) => grow(value)));

/** A line with a bar, its name, and the number on it. */
const bar = (name: DisplayNode, fill: ReturnType<typeof progress>, text: ReturnType<typeof label>, more?: Button) =>
  row(
    { width: PAGE.width, height: BAR.height, justify: 'between' },
    name,
    area(BAR, fill.at({ left: 0, top: 0 }), text.at({ centerX: 0, centerY: 0 }), more?.at({ right: -4, centerY: 0 })),
  );
const barName = (text: string) => label(text, { size: 32 });
const number = () => label({ size: 30, color: 'paper', outline: 4 });

/** A popup with the parts of a value's growth at each level. */
class GrowthTips extends Layout {
  readonly names = [1, 2, 3, 4, 5].map(() => label({ size: 28, color: 'paper' }));
  readonly values = [1, 2, 3, 4, 5].map(() => label({ size: 28, color: 'goldLight', align: 'right' }));
  readonly Button_info_close = closeButton();

  constructor() {
    super();
    const lines = this.names.map((name, index) => {
      name.name = `Text_tip_${2 * index + 1}`;
      this.values[index]!.name = `Text_tip_${2 * index + 2}`;
      return area(
        { width: 520, height: 46 },
        name.at({ left: 0, centerY: 0 }),
        this.values[index]!.at({ right: 0, centerY: 0 }),
      );
    });
    this.compose(dimmed(0.4), darkPanel({ gap: 8, padding: [44, 44, 36, 44] }, ...lines, this.Button_info_close));
  }
}

export class PropertyPanel extends Layout {
  readonly Text_HP = barName('生命：');
  readonly ProgressBar_hp = progress('green', BAR);
  readonly Text_number_hp = number();
  readonly Text_MP = barName('法力：');
  readonly ProgressBar_mp = progress('blue', BAR);
  readonly Text_number_mp = number();
  readonly Text_EP = barName('经验：');
  readonly ProgressBar_ep = progress('gold', BAR);
  readonly Text_number_ep = number();
  readonly Button_add = plusButton();

  readonly Atk_Panel = new AttributeRow('fist', '武力', '物攻');
  readonly Def_Panel = new AttributeRow('shield', '耐力', '物防');
  readonly Ints_Panel = new AttributeRow('book', '智力', '法攻');
  readonly Intsdef_Panel = new AttributeRow('yinYang', '灵力', '法防');
  readonly Burst_Panel = new AttributeRow('wing', '敏捷', '速度');
  readonly Fortune_Panel = new AttributeRow('clover', '幸运', '幸运');

  readonly Text_haogan = label('好感：', { size: 28 });
  readonly Text_haogancount = label({ size: 34, color: 'seal' });
  readonly Button_addMilk = smallButton('赠礼', { width: 100, height: 52 });
  readonly image_heart_1 = row(
    { gap: 10 },
    new Image('image/UI_Public2_PList.Dir/use_hp.png').at({ width: 36, height: 36 }),
    this.Text_haogan,
    this.Text_haogancount,
    this.Button_addMilk,
  );
  readonly figure = new SkinFigure('stands', -1);
  readonly Text_get = label({ size: 28, color: 'jade', fit: 180 });
  readonly Button_info = smallButton('说明', { width: 100, height: 52 });
  readonly Text_describle = label({ size: 30, width: 620, leading: 8 });
  readonly Panel_tip = new GrowthTips();

  constructor() {
    super(PAGE);
    this.name = 'Panel_property';
    const garden = new Image('image/heroes/garden.jpg').at({ width: PAGE.width, height: 464, left: 0, top: -226 });
    const veil = new DisplayNode().setSize(STORY.width, STORY.height);
    const { paper } = theme.color;
    // The words stand at the left, where the picture is covered with paper.
    veil.graphics.drawGradient(0, 0, 760, STORY.height, [paper, paper, paper, `${paper}00`], false);
    const story = area(
      STORY,
      area(STORY, garden, veil).at({ left: 0, top: 0, clip: true }),
      this.figure.place(812, STORY.height - 10),
      ground('frameSlim').at({ mouseEnabled: false }),
      row(
        { gap: 24, height: 56 },
        row({ gap: 8 }, label('获取：', { size: 28 }), this.Text_get, this.Button_info),
        this.image_heart_1,
      ).at({ left: 30, top: 16 }),
      scrollPane(this.Text_describle, { width: 620, height: 94, scroll: 'hidden' }).at({ left: 30, top: 80 }),
    );
    this.compose(
      column(
        { gap: 12, width: PAGE.width, height: PAGE.height },
        column(
          { gap: 8 },
          bar(this.Text_HP, this.ProgressBar_hp, this.Text_number_hp),
          bar(this.Text_MP, this.ProgressBar_mp, this.Text_number_mp),
          bar(this.Text_EP, this.ProgressBar_ep, this.Text_number_ep, this.Button_add),
        ),
        column(
          { gap: 10 },
          lineOfValues(this.Atk_Panel, this.Def_Panel, this.Ints_Panel),
          lineOfValues(this.Intsdef_Panel, this.Burst_Panel, this.Fortune_Panel),
        ),
        story,
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** A popup that explains how the player wins heroes. */
export class UI_Hero_info_tishikuangUI extends Layout {
  /** The spirit of a general, whose shards bring him into the party. */
  private readonly scene = new Image().at({ width: 824, height: 420 });
  readonly Label_content = note({ size: 30, width: 720, leading: 14 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(),
      frame(
        '武将获取',
        { width: 840, padding: [86, 8, 44, 8], gap: 28 },
        this.scene,
        this.Label_content,
        this.Button_close,
      ),
    );
  }

  /** Loads the picture only when somebody opens the popup. */
  override onEnable(): void {
    this.scene.skin = 'image/scenes/lesson4.jpg';
  }
}

REG('ui.UI_Hero_info_tishikuangUI', UI_Hero_info_tishikuangUI);
