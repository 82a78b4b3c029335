/** The frame of the older bag, with its tabs and its close button. Each tab fills the rest itself. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { UI_EquipUI } from './layout/UI_EquipUI';

export class EquipMenuLayer extends BaseLayer {
  private readonly _equipNode = this.addChild(new UI_EquipUI());

  constructor(
    private readonly _selectedCallback: (index: number) => void,
    closeCallback: () => void,
  ) {
    super();
    const { tabs, Button_guide_equipmenu_close } = this._equipNode;
    Button_guide_equipmenu_close.onClick(null, closeCallback);
    tabs.forEach((tab, index) => {
      tab.onClick(this, this.selectedMenu, index);
    });
  }

  selectedMenu(index: number): void {
    this._equipNode.tabs.forEach((tab, tabIndex) => {
      tab.selected = tabIndex === index;
    });
    this._selectedCallback(index);
  }
  /** Hides the tabs, for when one thing is to be picked. */
  hideMenuButton(): void {
    this._equipNode.hideTabs();
  }

  getMenuNode(): UI_EquipUI {
    return this._equipNode;
  }
  isVisible(): boolean {
    return this._equipNode.visible;
  }
}
