/** The menu that sorts the heroes: a button with the present value, and all values below it. */
import { button, column, Layout, label, part, row, rowButton, slip } from '../../engine/index';

const SIZE = { width: 290, height: 64 };
const OPTION = { width: 200, height: 62 };
export const SORTING = ['等级', '生命', '法力', '攻击', '精神', '防御', '爆发', '移动'] as const;
const HALF = SORTING.length / 2;

const spaceLetters = (word: string) => [...word].join(' ');

export class SortMenu extends Layout {
  readonly Button_sequence = button('', SIZE);
  readonly Text_all = label(spaceLetters(SORTING[0]), { size: 30, color: 'goldLight' });
  readonly options = SORTING.map((word, key) =>
    rowButton(spaceLetters(word), OPTION.width).at({ height: OPTION.height, name: `CheckBox_${key}_type` }),
  );
  readonly Panel_type = slip(
    { padding: 22 },
    row(
      { gap: 10 },
      column({ gap: 6 }, ...this.options.slice(0, HALF)),
      column({ gap: 6 }, ...this.options.slice(HALF)),
    ),
  ).at({ right: 0, top: SIZE.height + 6, visible: false });
  private readonly arrow = part('arrowDown').at({ right: 16, centerY: -2, anchorX: 0.5, anchorY: 0.5 }).scale(0.55);

  constructor() {
    super(SIZE);
    const words = row({ gap: 14 }, label('排序', { size: 30, color: 'paper' }), this.Text_all);
    this.compose(this.Button_sequence.at({ left: 0, top: 0 }), words.at({ left: 26, centerY: -2 }), this.arrow);
    this.addChild(this.Panel_type);
    this.isOpen = false;
  }

  get isOpen(): boolean {
    return this.Panel_type.visible;
  }
  /** Opens or closes the menu. The arrow tells the direction. */
  set isOpen(isOpen: boolean) {
    this.Panel_type.visible = isOpen;
    this.arrow.rotation = isOpen ? 180 : 0;
  }
}
