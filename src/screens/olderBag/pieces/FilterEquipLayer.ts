/** Chooses which equipment the list shows: by who has it, by its kind and by its quality. */
import { sound } from '../../../engine/sound';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { MenuName } from '../layout/FilterMenu';
import type { EquipPanel } from '../layout/UI_EquipUI';

const MENUS: readonly MenuName[] = ['state', 'type', 'quality'];

/** What a menu shows of its choice, by code; the texts of all three follow one another. */
const CHOICES: Readonly<Record<MenuName, readonly string[]>> = {
  state: ['全部', '已装备', '未装备'],
  type: ['全部', '武器', '铠甲', '行具', '书籍', '辅助', '饰品'],
  quality: ['全部', '下品', '中品', '上品', '极品', '圣品', '神品'],
};
const FIRST_TEXT: Readonly<Record<MenuName, number>> = { state: 1, type: 4, quality: 11 };

const choose = () => sound.playSound(GameDataManager.$SND_FILE_CHOICE);

export class FilterEquipLayer {
  private readonly codes: Record<MenuName, number> = { state: 0, type: 0, quality: 0 };

  constructor(
    private readonly _parent: EquipPanel,
    private readonly _callback: (state: number, type: number, quality: number) => void,
  ) {
    for (const name of MENUS) {
      const menu = _parent.menus[name];
      menu.button.onClick(this, this.clickMenu, name);
      for (const { box, code } of menu.boxes) box.onClick(this, this.choose, name, code);
      this.draw(name);
    }
    this.closeAll();
  }

  /** Chooses for the player, who can be kept from changing it. */
  lockMenu(name: MenuName, code: number, isLocked: boolean): void {
    this.choose(name, code);
    this._parent.menus[name].button.disabled = isLocked;
  }
  hideFilterEquipLayer(): void {
    this._parent.Panel_sort.visible = false;
  }

  private clickMenu(name: MenuName): void {
    choose();
    this.draw(name);
    const menu = this._parent.menus[name];
    menu.isOpen = !menu.isOpen;
  }
  private choose(name: MenuName, code: number): void {
    choose();
    this.codes[name] = code;
    this.draw(name);
    this.closeAll();
    const { state, type, quality } = this.codes;
    this._callback(state, type, quality);
  }

  private draw(name: MenuName): void {
    const { current, boxes } = this._parent.menus[name];
    const chosen = this.codes[name];
    current.text = Functions.getMultilingualString(72, FIRST_TEXT[name] + chosen, CHOICES[name][chosen]!);
    for (const { box, code } of boxes) box.selected = code === chosen;
  }
  private closeAll(): void {
    for (const name of MENUS) this._parent.menus[name].isOpen = false;
  }
}
