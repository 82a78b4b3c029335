/** A hero screen made only of the shared widgets, as an example of a complete screen. */
import {
  area,
  backdrop,
  button,
  caption,
  closeButton,
  column,
  divider,
  type GlyphName,
  glyph,
  grid,
  ground,
  type HeadFrame,
  header,
  headFrame,
  Image,
  iconPlate,
  itemFrame,
  Layout,
  label,
  list,
  note,
  paper,
  primaryButton,
  progress,
  rich,
  row,
  sideTabs,
  space,
  stretch,
  title,
} from '../engine';

const HEADS = [
  ['赵云', 5, '62'],
  ['关羽', 6, '65'],
  ['诸葛亮', 6, '60'],
  ['刘备', 5, '58'],
  ['张飞', 5, '57'],
  ['黄忠', 4, '51'],
  ['孙尚香', 4, '50'],
  ['典韦', 4, '48'],
] as const;

const WORN = [
  ['sword', 5, '62'],
  ['helmet', 5, '60'],
  ['armour', 4, '60'],
  ['boots', 4, '58'],
  ['horse', 5, '55'],
  ['jade', 3, '48'],
] as const;

const attribute = (icon: GlyphName, name: string, value: string, gain: string) =>
  row(
    { width: 438, height: 84, padding: [0, 20, 0, 14], gap: 16 },
    ground('row'),
    iconPlate(glyph(icon)),
    label(name),
    space(),
    label(value, { size: 34 }),
    label(gain, { size: 28, color: 'jade', align: 'right' }),
  );

const bar = (name: string, color: 'red' | 'blue' | 'green', value: number, text: string) =>
  row({ width: 900, gap: 0 }, label(name), space(36), progress(color, { value }), space(), label(text, { size: 28 }));

export class HeroUI extends Layout {
  readonly List_heroes = list(() => headFrame(), { width: 170, height: 900, select: true });
  readonly Image_card = new Image('kit/card.png');
  readonly Text_name = title('赵云', { size: 72, color: 'ink' });
  readonly Text_level = label('等级 62　枪骑');
  readonly Text_origin = note('字子龙，常山真定人');
  readonly Text_power = label('128,560', { size: 46, color: 'seal' });
  readonly Text_trait = rich(
    '<font color="#a9322a" face="cukai">龙胆</font>　生命低于三成时，武力提高二成，并免疫一次致命伤。',
    { size: 28, color: 'inkSoft', font: '' },
  );
  readonly Button_dress = button('一键换装', { width: 252, height: 84 });
  readonly Button_level = primaryButton('升级', { width: 252, height: 84 });
  readonly Button_close = closeButton().at({ right: 48, top: 18 });
  readonly tabs = sideTabs('属性', '技能', '升职', '羁绊', '升阶');

  constructor() {
    super();
    this.List_heroes.renderHandler = (head, index) => this.drawHead(head, index);
    this.List_heroes.array = HEADS;
    this.List_heroes.selectedIndex = 0;
    this.compose(
      backdrop('court'),
      header('武将', this.Button_close),
      area(
        { width: 1920, height: 1080 },
        this.List_heroes.at({ left: 48, top: 144 }),
        this.Image_card.at({ left: 252, top: 144, width: 420, height: 588 }),
        grid(
          { columns: 3 },
          ...WORN.map(([thing, quality, count]) => itemFrame({ quality, count, icon: `kit/${thing}.png`, size: 132 })),
        ).at({ left: 252, top: 756 }),
        paper(
          { width: 996, height: 900, padding: [42, 48], gap: 20 },
          row(
            { width: 900, gap: 24 },
            this.Text_name,
            column({ align: 'start', gap: 0 }, this.Text_level, this.Text_origin),
            space(),
            column({ align: 'end', gap: 0 }, caption('战力'), this.Text_power),
          ),
          divider(),
          bar('生命', 'red', 0.86, '10,732 / 12,480'),
          bar('法力', 'blue', 0.64, '2,086 / 3,260'),
          bar('经验', 'green', 0.72, '68,400 / 95,000'),
          divider(),
          grid(
            { columns: 2, gap: 24, rowGap: 18 },
            attribute('fist', '武力', '1,286', '+84'),
            attribute('shield', '耐力', '968', '+52'),
            attribute('book', '智力', '742', '+30'),
            attribute('yinYang', '灵力', '615', '+26'),
            attribute('wing', '敏捷', '1,104', '+71'),
            attribute('clover', '幸运', '388', '+12'),
          ),
          stretch(this.Text_trait),
          space(),
          row({ gap: 36 }, this.Button_dress, this.Button_level),
        ).at({ left: 708, top: 144 }),
        this.tabs.at({ left: 1692, top: 216 }),
      ).at({ centerX: 0, centerY: 0 }),
    );
  }

  private drawHead(head: HeadFrame, index: number): void {
    const [name, quality, level] = HEADS[index]!;
    head.picture.skin = `kit/head-${name}.png`;
    head.quality = quality;
    head.count.text = level;
    head.selected = index === this.List_heroes.selectedIndex;
  }
}
