/** Layout of the line-up: heroes to choose from at the left, the field with its nine cells at the right. */
import { REG } from '../../engine/base/registry';
import {
  area,
  Button,
  backdrop,
  button,
  closeButton,
  darkPanel,
  grid,
  ground,
  header,
  Image,
  Layout,
  label,
  onPage,
  paper,
  primaryButton,
  row,
  theme,
  title,
} from '../../engine/index';
import { FIELD } from '../../plans/formation';
import { Functions } from '../../state/Functions';
import { FieldCell } from './FieldCell';
import { HeroRows } from './HeroRows';

export const SORTS = ['默认', '生命', '法力', '物攻', '物防', '法攻', '法防', '速度', '幸运'];
const { paper: light, seal } = theme.color;

const arrow = (turn: number) =>
  new Button('image/formation/next.png', 2).at({ width: 84, height: 84, anchorX: 0.5, anchorY: 0.5 }).scale(turn, 1);

/** Arrow of the sort menu: down while it is closed, up while it is open. */
const sortArrow = (rotation: number) =>
  new Image('image/formation/chevron.png').at({ anchorX: 0.5, anchorY: 0.5, rotation, mouseEnabled: false });

function sortChoice(name: string, kind: number): Button {
  const button = new Button('image/formation/choices.png', 2);
  button.setSize(204, 102);
  button.labelLook = { colors: [light, light, seal], font: theme.font.strong, fontSize: 32, shift: 38 };
  button.label = name;
  return button.at({ name: `CheckBox_${kind || 'all'}_type` });
}

export class UI_BuZhenUI extends Layout {
  readonly Text_9 = title('武将列表', { color: 'seal', size: 56 });
  readonly Text_state = label('排序', { size: 30, color: 'goldLight' });
  readonly Text_all = label('默认', { size: 30, color: 'paper' });
  readonly Button_state = button('', { width: 264, height: 72, plain: true });
  readonly Image_arrow_down = sortArrow(0);
  readonly Image_arrow_up = sortArrow(180);
  readonly Panel_sort = area(
    { width: 264, height: 72 },
    this.Button_state.at({ left: 0, top: 0 }),
    row({ gap: 18 }, this.Text_state, this.Text_all).at({
      left: 30,
      centerY: -3,
      mouseEnabled: false,
    }),
    this.Image_arrow_down.place(228, 33),
    this.Image_arrow_up.place(228, 33),
  );
  readonly sorts = SORTS.map(sortChoice);
  readonly Panel_type = darkPanel({ padding: 18 }, grid({ columns: 3, gap: 12 }, ...this.sorts));
  readonly heroes = new HeroRows('ListView_parent', { columns: 5, rows: 4, gap: 5, more: 32, empty: '没有空闲的武将' });
  readonly ListView_parent = this.heroes.list;

  readonly Button_arrow_left = arrow(-1);
  readonly Text_title = title({ size: 56 });
  readonly Button_arrow_right = arrow(1);
  readonly Label_ZhenExplain = label({ size: 28, color: 'paper', fit: 590 });
  readonly cells = Array.from({ length: 9 }, (_, index) => new FieldCell(index));
  readonly Label_zhanLi = label({ size: 46, color: 'goldLight', fit: 340 });
  readonly Button_buzheng_team = button('编 队', { width: 186, height: 100 });
  readonly Button_Relation = button('羁 绊', { width: 186, height: 100 });
  readonly Button_Accept = primaryButton('确 认', { width: 270, height: 100 });
  readonly Button_buzheng_close = closeButton();
  /** Shown only in the tactics mode, where this line-up serves duels alone. */
  readonly Text_use = label('演武场比武照此列阵。上战场，另在战前选将。', { size: 30, color: 'paper' }).at({
    left: 250,
    centerY: 4,
    visible: !Functions.isRPG(),
  });

  constructor() {
    super();
    const heroes = paper(
      { width: 720, height: 900, padding: 0 },
      this.Text_9.at({ left: 36, top: 30 }),
      this.Panel_sort.at({ right: 36, top: 26 }),
      this.heroes.at({ left: 30, top: 128 }),
      this.Panel_type.at({ left: 24, top: 112 }),
    );
    const field = area(
      { width: FIELD.width + 16, height: FIELD.height + 16 },
      area(FIELD, new Image('image/formation/field.jpg').at({ solid: true }), ...this.cells).at({ left: 8, top: 8 }),
      ground('frame').at({ mouseEnabled: false }),
      darkPanel(
        { width: 640, height: 118, padding: 0 },
        this.Text_title.at({ centerX: 0, top: 8 }),
        this.Label_ZhenExplain.at({ centerX: 0, top: 72 }),
      ).at({ left: 220, top: 8 }),
      this.Button_arrow_left.place(166, 68),
      this.Button_arrow_right.place(914, 68),
    );
    this.compose(
      backdrop('drill'),
      heroes.at(onPage(48, 144)),
      field.at(onPage(792, 144)),
      darkPanel({ width: 384, height: 100, padding: 0 }, this.Label_zhanLi.at({ centerX: 0, centerY: 0 })).at(
        onPage(792, 944),
      ),
      row({ gap: 18 }, this.Button_buzheng_team, this.Button_Relation).at(onPage(1194, 944)),
      this.Button_Accept.at(onPage(1602, 944)),
      header('布阵', this.Text_use, this.Button_buzheng_close),
    );
  }
}

REG('ui.UI_BuZhenUI', UI_BuZhenUI);
