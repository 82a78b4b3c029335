/** The attributes of a hero: life, mana and experience, the six values with what they are made of, and who he is. */
import {
  area,
  caption,
  closeButton,
  column,
  darkPanel,
  dimmed,
  frame,
  type GlyphName,
  glyph,
  grid,
  ground,
  Image,
  iconPlate,
  Layout,
  label,
  note,
  progress,
  row,
  scrollPane,
  smallButton,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { dressed } from '../../../engine/theme/pictures';
import { Button } from '../../../engine/widgets/Button';
import { PAGE } from '../page/UI_Hero_infoUI';

const ROW = { width: 438, height: 74 };

const plus = (size = 46) => dressed(new Button(), 'plus').at({ width: size, height: size });

/** One value: what it is now, its base, and a fruit for more. */
export class AttributeRow extends Layout {
  readonly Text_btn = caption({ color: 'inkSoft' });
  readonly Text_proper = label({ size: 28 });
  readonly Att_Button = row(
    { gap: 12 },
    this.sign,
    column({ gap: 0, align: 'start' }, this.Text_proper, this.Text_btn),
  );
  readonly Text2 = label({ size: 32 });
  readonly Att_text = caption({ color: 'jade' });
  readonly Eat_Button = plus();

  constructor(
    icon: GlyphName,
    words: string,
    name: string,
    private readonly sign = iconPlate(glyph(icon)),
  ) {
    super(ROW);
    this.Text_btn.text = words;
    this.Text_proper.text = name;
    this.compose(
      ground('row'),
      this.Att_Button.at({ left: 10, centerY: 0 }),
      column({ gap: 0, align: 'end' }, this.Text2, this.Att_text).at({ right: 70, centerY: 0 }),
      this.Eat_Button.at({ right: 12, centerY: 0 }),
    );
  }
}

const bar = (name: string, fill: ReturnType<typeof progress>, text: ReturnType<typeof label>, more?: Button) =>
  row(
    { width: PAGE.width, height: 46, gap: 16 },
    label(name, { size: 28, width: 100 }),
    fill,
    area({ width: 270, height: 40 }, text.at({ right: 0, centerY: 0 })),
    more,
  );
const number = () => label({ size: 28, align: 'right' });

/** What one value grows by with each level. */
class GrowthTips extends Layout {
  readonly names = [1, 2, 3, 4, 5].map(() => label({ size: 28, color: 'paper' }));
  readonly values = [1, 2, 3, 4, 5].map(() => label({ size: 28, color: 'goldLight', align: 'right' }));
  readonly Button_info_close = closeButton();

  constructor() {
    super();
    const lines = this.names.map((name, index) =>
      area(
        { width: 520, height: 46 },
        name.at({ left: 0, centerY: 0 }),
        this.values[index]!.at({ right: 0, centerY: 0 }),
      ),
    );
    this.compose(dimmed(0.4), darkPanel({ gap: 8, padding: [44, 44, 36, 44] }, ...lines, this.Button_info_close));
  }
}

export class PropertyPanel extends Layout {
  readonly ProgressBar_hp = progress('red', { width: 440 });
  readonly Text_number_hp = number();
  readonly ProgressBar_mp = progress('blue', { width: 440 });
  readonly Text_number_mp = number();
  readonly ProgressBar_ep = progress('green', { width: 440 });
  readonly Text_number_ep = number();
  readonly Button_add = plus();

  readonly Atk_Panel = new AttributeRow('fist', '武力', '物攻');
  readonly Def_Panel = new AttributeRow('shield', '耐力', '物防');
  readonly Ints_Panel = new AttributeRow('book', '智力', '法攻');
  readonly Intsdef_Panel = new AttributeRow('yinYang', '灵力', '法防');
  readonly Burst_Panel = new AttributeRow('wing', '敏捷', '速度');
  readonly Fortune_Panel = new AttributeRow('clover', '幸运', '幸运');

  readonly Text_haogancount = label({ size: 28, color: 'seal' });
  readonly Button_addMilk = smallButton('赠礼', { width: 100, height: 52 });
  readonly image_heart_1 = row(
    { gap: 10 },
    new Image('image/UI_Public2_PList.Dir/use_hp.png').at({ width: 34, height: 34 }),
    label('好感：', { size: 28 }),
    this.Text_haogancount,
    this.Button_addMilk,
  );
  readonly Text_get = note({ size: 26 });
  readonly Button_info = smallButton('说明', { width: 100, height: 52 });
  readonly Text_describle = note({ size: 28, width: PAGE.width - 40, leading: 10 });
  readonly Panel_tip = new GrowthTips();

  constructor() {
    super(PAGE);
    this.compose(
      column(
        { gap: 14, width: PAGE.width, height: PAGE.height, align: 'start' },
        bar('生命：', this.ProgressBar_hp, this.Text_number_hp),
        bar('法力：', this.ProgressBar_mp, this.Text_number_mp),
        bar('经验：', this.ProgressBar_ep, this.Text_number_ep, this.Button_add),
        grid(
          { columns: 2, gap: 12 },
          this.Atk_Panel,
          this.Def_Panel,
          this.Ints_Panel,
          this.Intsdef_Panel,
          this.Burst_Panel,
          this.Fortune_Panel,
        ),
        row(
          { width: PAGE.width, height: 56, justify: 'between' },
          row({ gap: 8 }, label('获取：', { size: 28 }), this.Text_get, this.Button_info),
          this.image_heart_1,
        ),
        scrollPane(this.Text_describle, { width: PAGE.width, height: 140, scroll: 'hidden' }),
      ).at({ left: 0, top: 0 }),
    );
  }
}

/** How heroes are won. */
export class UI_Hero_info_tishikuangUI extends Layout {
  readonly Label_content = note({ size: 30, width: 720, leading: 14 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(),
      frame('武将获取', { width: 840, padding: [120, 50, 50, 50] }, this.Label_content, this.Button_close),
    );
  }
}

REG('ui.UI_Hero_info_tishikuangUI', UI_Hero_info_tishikuangUI);
