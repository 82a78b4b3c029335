/** Development page with all widgets in all their states. They react like in the game. */
import {
  type Button,
  backdrop,
  button,
  caption,
  checkBox,
  closeButton,
  column,
  combo,
  type DisplayNode,
  darkPanel,
  dimmed,
  divider,
  frame,
  ground,
  headFrame,
  input,
  itemFrame,
  Layout,
  label,
  list,
  note,
  primaryButton,
  progress,
  qualityInk,
  rich,
  row,
  slider,
  smallButton,
  space,
  stage,
  stretch,
  tabs,
  theme,
  toastPlate,
} from '../engine';

const BIG = { width: 276, height: 84 };
const DIALOG = { width: 198 };
const BAR = { width: 576, height: 36 };
const COLUMN = { align: 'start', gap: 30 } as const;

/** A group of widgets below their heading. */
const group = (name: string, gap: number, ...widgets: readonly DisplayNode[]) =>
  column({ gap: 13, align: 'start' }, caption(name), column({ gap, align: 'start' }, ...widgets));

const disabled = (control: Button) => {
  control.disabled = true;
  return control;
};

const pressed = (control: Button) => {
  control.selected = true;
  return control;
};

const ARMIES = ['全部', '前军', '中军'];
const HEROES = [
  { name: '关羽', level: 65, troops: '刀骑', quality: 6, army: 1 },
  { name: '孙尚香', level: 54, troops: '弓兵', quality: 4, army: 2 },
  { name: '典韦', level: 52, troops: '重步', quality: 4, army: 1 },
  { name: '赵云', level: 62, troops: '枪骑', quality: 5, army: 1 },
  { name: '诸葛亮', level: 60, troops: '军师', quality: 6, army: 2 },
  { name: '刘备', level: 58, troops: '剑步', quality: 5, army: 2 },
  { name: '张飞', level: 57, troops: '枪骑', quality: 5, army: 1 },
  { name: '黄忠', level: 51, troops: '弓骑', quality: 4, army: 2 },
];

class HeroRow extends Layout {
  readonly image_row = ground('row');
  readonly image_head = headFrame({ size: 76 });
  readonly Text_name = label();
  readonly Text_note = caption();
  readonly Button_look = smallButton('查看');

  constructor() {
    super({ width: 516, height: 96 });
    this.compose(
      this.image_row,
      row(
        { width: 516, height: 96, padding: [0, 14], gap: 16 },
        this.image_head,
        column({ align: 'start', gap: 0 }, this.Text_name, this.Text_note),
        space(),
        this.Button_look,
      ),
    );
  }
}

/** A list of heroes, filtered by tabs. */
class RosterUI extends Layout {
  readonly tabs_army = tabs(...ARMIES);
  readonly List_heroes = list(HeroRow, { width: 552, height: 312, select: true });
  readonly Text_count = note();
  private visibleHeroes = HEROES;

  constructor() {
    super({ width: 600, height: 588 });
    this.compose(
      frame(
        '武将名册',
        { width: 600, height: 588, gap: 22 },
        stretch(this.tabs_army),
        this.List_heroes,
        this.Text_count,
        closeButton(),
      ),
    );
    this.List_heroes.renderHandler = (cell, index) => this.drawHero(cell, index);
    this.tabs_army.selectHandler = (army) => this.show(army);
    this.show(0);
    this.List_heroes.selectedIndex = 0;
  }

  private show(army: number): void {
    this.visibleHeroes = HEROES.filter((hero) => !army || hero.army === army);
    this.List_heroes.array = this.visibleHeroes;
    this.List_heroes.scrollTo(0);
    this.Text_count.text = `已招募 ${this.visibleHeroes.length} / 60`;
  }

  private drawHero(cell: HeroRow, index: number): void {
    const { name, level, troops, quality } = this.visibleHeroes[index]!;
    cell.Text_name.text = name;
    cell.Text_note.text = `等级 ${level}　${troops}`;
    cell.image_head.quality = quality;
    cell.image_head.picture.skin = `kit/head-${name}.png`;
    cell.Button_look.onClick(null, () => stage.addChild(new QuestionUI(name)));
    cell.image_row.state = index === this.List_heroes.selectedIndex ? 1 : 0;
  }
}

/** The question before a hero is dismissed. */
const question = (name: string, close: () => void) =>
  frame(
    '遣散',
    { width: 552, height: 312, gap: 6 },
    rich(`确定遣散 <font color="${qualityInk(4)}">${name}</font> 吗？`),
    note('返还将魂 120，不可撤回'),
    space(),
    row({ gap: 24 }, primaryButton('确定', DIALOG).onClick(null, close), button('取消', DIALOG).onClick(null, close)),
  );

class QuestionUI extends Layout {
  constructor(name: string) {
    super();
    this.compose(
      dimmed(),
      question(name, () => this.destroy()),
    );
  }
}

const things = ['wheat', 'scroll', 'potion', 'necklace', 'peach', 'drum', 'book'];
const counts = ['2万', '36', '18', '3', '5', '2', '12'];

const item = (thing: string, quality: number) =>
  column(
    { gap: 8 },
    itemFrame({ quality, icon: `kit/${thing}.png`, count: counts[quality], dot: quality % 4 === 2, size: 132 }),
    label('灰绿蓝紫橙金红'.charAt(quality), { size: 24, color: qualityInk(quality) }),
  );

const gain = (name: string, value: string) =>
  row(
    { width: 228 },
    label(name, { size: 28, color: 'paper' }),
    space(),
    label(value, { size: 28, color: 'jadeLight' }),
  );

const sword = () =>
  darkPanel(
    { width: 552, height: 276, padding: [24, 30], gap: 10, align: 'start' },
    row(
      { gap: 24 },
      itemFrame({ quality: 5, icon: 'kit/sword.png', count: label('62', { size: 24, color: 'goldLight' }) }),
      column(
        { width: 348, gap: 6, align: 'start' },
        label('青釭剑', { size: 36, color: theme.quality[5] }),
        note('兵器　赵云已装备', { color: 'paperLine' }),
        divider('lacquerLight'),
      ),
    ),
    space(),
    row({ gap: 36 }, gain('武力', '+320'), gain('敏捷', '+45')),
    row({ gap: 36 }, gain('生命', '+860'), gain('幸运', '+12')),
  );

export class WidgetsUI extends Layout {
  readonly Bar_life = progress('red', { ...BAR, max: 12480, value: 10732, text: '10,732 / 12,480' });
  readonly Bar_magic = progress('blue', { ...BAR, max: 3260, value: 2543, text: '2,543 / 3,260' });
  readonly Bar_experience = progress('green', { ...BAR, value: 0.36, text: '36%' });
  readonly Button_march = button('出征', BIG);

  constructor() {
    super();
    this.compose(
      backdrop('paper'),
      column(
        COLUMN,
        group('面板　标题栏　页签　列表行　滚动条', 0, new RosterUI()),
        row(
          { align: 'start', gap: 24 },
          group('输入框', 25, input('', { text: '桃园' }), input('请输入名号', { maxChars: 8 })),
          group('下拉框', 0, combo(['按战力', '按等级', '按阵营'])),
        ),
      ).at({ x: 48, y: 58 }),
      column(
        COLUMN,
        group(
          '按钮　普通　按下　禁用　主要',
          18,
          row({ gap: 24 }, this.Button_march, pressed(button('出征', BIG))),
          row({ gap: 24 }, disabled(button('出征', BIG)), primaryButton('出征', BIG)),
        ),
        group(
          '勾选框　滑条',
          0,
          row({ width: BAR.width, justify: 'between' }, checkBox('自动', true), checkBox('跳过'), slider(276, 0.62)),
        ),
        group('进度条', 12, this.Bar_life, this.Bar_magic, this.Bar_experience),
        group('提示', 0, toastPlate(label('获得　将魂 ', { color: 'paper' }), label('×12', { color: 'jadeLight' }))),
        group('物品框　品质 0 至 6　数量　红点', 0, row({ gap: 42 }, ...things.map(item))),
      ).at({ x: 696, y: 58 }),
      column(
        COLUMN,
        group(
          '确认框',
          0,
          question('典韦', () => {}),
        ),
        group('弹窗', 0, sword()),
      ).at({ x: 1320, y: 58 }),
    );
    this.Button_march.onClick(this, () => this.Bar_life.animateTo(this.Bar_life.value > 5000 ? 2000 : 10732, 500));
  }
}
