/** The formation: heroes to choose from at the left, the nine cells of the field at the right. */
import {
  area,
  Button,
  backdrop,
  button,
  checkBox,
  closeButton,
  column,
  grid,
  header,
  Layout,
  label,
  list,
  note,
  onPage,
  paper,
  part,
  primaryButton,
  row,
  slip,
  title,
} from '../../engine/index';
import { REG } from '../../engine/registry';
import { heads } from '../things/HeroHead';
import { FieldCell } from './FieldCell';

const SHEET = { height: 880, padding: [36, 40] } as const;
const FIELD = { cells: 9, gap: 14 };
const SIDE = { width: 270 };
const SORTS = ['默认', '生命', '法力', '物攻', '物防', '法攻', '法防', '速度', '幸运'];

const arrow = (turn: number) => {
  const made = new Button('image/UI_Public2_PList.Dir/updates_arrow.png');
  made.setSize(64, 44);
  return made.at({ anchorX: 0.5, anchorY: 0.5 }).scale(turn, 1);
};

/** Points to where the menu opens, or back. */
const sortArrow = (rotation: number) =>
  part('arrowDown').at({ width: 38, height: 38, anchorX: 0.5, anchorY: 0.5, rotation, mouseEnabled: false });

export class UI_BuZhenUI extends Layout {
  readonly Text_9 = title('武将列表', { color: 'seal', size: 44 });
  readonly Text_all = label('默认', { size: 28, color: 'goldLight' });
  readonly Button_state = button('', { width: 220, height: 64 });
  readonly Image_arrow_down = sortArrow(0);
  readonly Image_arrow_up = sortArrow(180);
  readonly Panel_sort = area(
    { width: 220, height: 64 },
    this.Button_state.at({ left: 0, top: 0 }),
    row({ gap: 12 }, label('排序', { size: 28, color: 'paper' }), this.Text_all).at({ centerX: -14, centerY: -2 }),
    this.Image_arrow_down.place(194, 30),
    this.Image_arrow_up.place(194, 30),
  );
  readonly sorts = SORTS.map((name, kind) => checkBox(name).at({ name: `CheckBox_${kind || 'all'}_type` }));
  readonly Panel_type = slip(
    { width: 560, padding: 34 },
    grid({ columns: 3, gap: 30 }, ...this.sorts.map((box) => area({ width: 140, height: 56 }, box))),
  );
  readonly ListView_parent = list(heads({ size: 124, words: 'name' }), {
    columns: 5,
    rows: 4,
    gap: 0,
    rowGap: 14,
    scroll: 'hidden',
  });

  readonly Button_arrow_left = arrow(-1);
  readonly Text_title = title({ size: 52, color: 'seal' });
  readonly Button_arrow_right = arrow(1);
  readonly cells = Array.from({ length: FIELD.cells }, (_, place) => new FieldCell(place));
  readonly Label_ZhenExplain = note({ size: 28, width: SIDE.width, leading: 10 });
  readonly Label_zhanLi = label({ size: 36, color: 'seal' });
  readonly Button_buzheng_team = button('编 队', { width: 260 });
  readonly Button_Relation = button('羁 绊', { width: 260 });
  readonly Button_Accept = primaryButton('确 认', { width: 260 });
  readonly Button_buzheng_close = closeButton();

  constructor() {
    super();
    const heroes = paper(
      { ...SHEET, width: 830, gap: 20 },
      row({ width: 740, justify: 'between' }, this.Text_9, this.Panel_sort),
      area({ width: 740, height: 690 }, this.ListView_parent.at({ left: 0, top: 0 })),
      note('先点武将，再点阵中的位置；点阵中的武将，让他下阵', { size: 24 }),
      this.Panel_type.at({ right: 40, top: 110 }),
    );
    const depths = ['后军', '中军', '前军'].map((name) =>
      note(name, { size: 26, width: FieldCell.SIZE, align: 'center' }),
    );
    const field = column(
      { gap: 12 },
      row({ gap: 0 }, ...depths.map((depth) => area({ width: FieldCell.SIZE + FIELD.gap, height: 34 }, depth))),
      grid({ columns: 3, gap: FIELD.gap }, ...this.cells),
    );
    const sheet = paper(
      { ...SHEET, width: 950, gap: 24 },
      row(
        { gap: 30, height: 64 },
        area({ width: 64, height: 44 }, this.Button_arrow_left.place(32, 22)),
        area({ width: 420, height: 64 }, this.Text_title.at({ centerX: 0, centerY: 0 })),
        area({ width: 64, height: 44 }, this.Button_arrow_right.place(32, 22)),
      ),
      row(
        { gap: 26, align: 'start' },
        field,
        column(
          { ...SIDE, height: 660, gap: 26, justify: 'between' },
          column({ gap: 20 }, this.Label_zhanLi, this.Label_ZhenExplain),
          column({ gap: 20 }, this.Button_buzheng_team, this.Button_Relation, this.Button_Accept),
        ),
      ),
    );
    this.compose(
      backdrop(),
      row({ gap: 40, align: 'start' }, heroes, sheet).at(onPage(50, 146)),
      header('布 阵', this.Button_buzheng_close.at({ right: 40, top: 24 })),
    );
  }
}

REG('ui.UI_BuZhenUI', UI_BuZhenUI);
