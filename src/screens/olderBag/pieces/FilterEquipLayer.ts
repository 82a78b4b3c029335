/** The three filters of the equipment list: by state, by kind and by quality. */
import { Functions } from '../../../state/Functions';
import type { EquipPanel } from '../layout/UI_EquipUI';

const TEXTS = 72;

/**
 * Choices of the filters in the order of their codes; 0 stands for all. `first` is the number of the first choice's
 * text.
 */
const MENUS = {
  state: { words: '状态', first: 1, choices: ['全部', '已装备', '未装备'] },
  type: { words: '种类', first: 4, choices: ['全部', '武器', '铠甲', '行具', '书籍', '辅助', '饰品'] },
  quality: { words: '品质', first: 11, choices: ['全部', '下品', '中品', '上品', '极品', '圣品', '神品'] },
} as const;
type MenuName = keyof typeof MENUS;

export class FilterEquipLayer {
  constructor(
    private readonly _parent: EquipPanel,
    private readonly _callback: (state: number, type: number, quality: number) => void,
  ) {
    for (const name of Object.keys(MENUS) as MenuName[]) {
      const { type, box } = _parent.menus[name];
      const { words, first, choices } = MENUS[name];
      type.text = words;
      box.items = choices.map((choice, code) => Functions.getMultilingualString(TEXTS, first + code, choice));
      box.selectHandler = () => this.tell();
    }
  }

  /** Sets a filter for the player. `isLocked` keeps him from changing it. */
  lockMenu(name: MenuName, code: number, isLocked: boolean): void {
    const filter = this._parent.menus[name];
    filter.lock(isLocked);
    filter.box.selectedIndex = code;
    this.tell();
  }
  hideFilterEquipLayer(): void {
    this._parent.Panel_sort.visible = false;
  }

  private tell(): void {
    const { state, type, quality } = this._parent.menus;
    this._callback(state.box.selectedIndex, type.box.selectedIndex, quality.box.selectedIndex);
  }
}
