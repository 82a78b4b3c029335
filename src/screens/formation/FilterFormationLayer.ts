/** The sort menu of the hero list: a button that opens nine orders. */
import { playChoice } from '../../app/sound/playChoice';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { Functions } from '../../state/Functions';
import { SORTS, type UI_BuZhenUI } from './UI_BuZhenUI';

export class FilterFormationLayer {
  private readonly _typeArray = SORTS.map((usual, index) => Functions.getMultilingualString(73, index + 1, usual));
  private _selectedTypeIndex = 0;

  constructor(
    private readonly _parent: UI_BuZhenUI,
    private readonly _callback: (members: Game_Actor[], type: number) => void,
    private readonly _members: Game_Actor[],
  ) {
    _parent.Button_state.onClick(this, this.clickTypeMenu);
    _parent.sorts.forEach((box, type) => box.onClick(null, () => this.selectedType(type)));
    this.openTypeView(false);
  }

  clickTypeMenu(): void {
    playChoice();
    this.updateTypeView();
    this.openTypeView(!this._parent.Panel_type.visible);
  }
  selectedType(type: number): void {
    playChoice();
    this._selectedTypeIndex = type;
    this.updateTypeView();
    this.openTypeView(false);
    this._callback(this._members, type);
  }
  openTypeView(isOpen: boolean): void {
    this._parent.Panel_type.visible = this._parent.Image_arrow_up.visible = isOpen;
    this._parent.Image_arrow_down.visible = !isOpen;
  }
  updateTypeView(): void {
    this._parent.Text_all.text = this._typeArray[this._selectedTypeIndex]!;
    this._parent.sorts.forEach((box, type) => {
      box.selected = type === this._selectedTypeIndex;
    });
  }
}
