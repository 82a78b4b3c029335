/** One menu of the filter bar: a button with the current choice, and a list of boxes that it opens. */
import {
  area,
  button,
  type CheckBox,
  checkBox,
  column,
  type DisplayNode,
  Layout,
  label,
  part,
  row,
  slip,
} from '../../../engine/index';

export const WIDTH = 256;
const HEIGHT = 64;
/** The boxes of a menu stand below one another; the longest word has four signs. */
const BOX = { width: 200, height: 52 };

export type MenuName = 'state' | 'type' | 'quality';

interface Entry {
  /** Name of its box. */
  box: string;
  words: string;
  /** What it filters by; 0 stands for all. */
  code: number;
}

interface MenuPlan {
  caption: string;
  current: string;
  entries: readonly Entry[];
}

const QUALITIES = ['下品', '中品', '上品', '极品', '圣品', '神品'];

const PLANS: Readonly<Record<MenuName, MenuPlan>> = {
  state: {
    caption: '状态',
    current: 'Text_all',
    entries: [
      { box: 'CheckBox_all', words: '全部', code: 0 },
      { box: 'CheckBox_already', words: '已装备', code: 1 },
      { box: 'CheckBox_not', words: '未装备', code: 2 },
    ],
  },
  type: {
    caption: '种类',
    current: 'Text_all_type',
    entries: [
      { box: 'CheckBox_all_type', words: '全部', code: 0 },
      { box: 'CheckBox_1_type', words: '武器', code: 1 },
      { box: 'CheckBox_2_type', words: '辅助', code: 5 },
      { box: 'CheckBox_3_type', words: '书籍', code: 4 },
      { box: 'CheckBox_4_type', words: '衣甲', code: 2 },
      { box: 'CheckBox_5_type', words: '饰品', code: 6 },
      { box: 'CheckBox_6_type', words: '行具', code: 3 },
    ],
  },
  quality: {
    caption: '品质',
    current: 'Text_all_quality',
    entries: [
      { box: 'CheckBox_all_quality', words: '全部', code: 0 },
      ...QUALITIES.map((words, place) => ({ box: `CheckBox_${place + 1}_quality`, words, code: place + 1 })),
    ],
  },
};

export class FilterMenu extends Layout {
  readonly button = button('', { width: WIDTH, height: HEIGHT });
  readonly current = label('全部', { size: 28, color: 'goldLight' });
  readonly boxes: readonly { code: number; box: CheckBox }[];
  /** Lies over the list below the bar, so the panel of both places it. */
  readonly board: DisplayNode;
  private readonly arrow = part('arrowDown').at({ right: 8, centerY: -2, anchorX: 0.5, anchorY: 0.5 }).scale(0.55);

  constructor(name: MenuName) {
    super({ width: WIDTH, height: HEIGHT });
    const { caption, current, entries } = PLANS[name];
    this.button.name = `Button_${name}`;
    this.current.name = current;
    this.boxes = entries.map(({ box, words, code }) => ({ code, box: checkBox(words).at({ name: box }) }));
    this.board = slip(
      { padding: 28, gap: 10 },
      column({ gap: 10 }, ...this.boxes.map(({ box }) => area(BOX, box.at({ left: 0, centerY: 0 })))),
    ).at({ name: `Panel_${name}`, visible: false });
    const words = row({ gap: 14 }, label(caption, { size: 28, color: 'paper' }), this.current);
    this.compose(this.button.at({ left: 0, top: 0 }), words.at({ left: 24, centerY: -2 }), this.arrow);
  }

  get isOpen(): boolean {
    return this.board.visible;
  }
  set isOpen(isOpen: boolean) {
    this.board.visible = isOpen;
    this.arrow.rotation = isOpen ? 180 : 0;
  }
}
