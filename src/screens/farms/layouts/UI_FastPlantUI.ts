/** Layout with three panels, of which a screen shows one: line-ups for fields, seedlings to give back, mine carts. */
import { REG } from '../../../engine/base/registry';
import { Layout } from '../../../engine/index';
import { CartsPanel } from './CartsPanel';
import { PlantingPanel } from './PlantingPanel';
import { RecyclePanel } from './RecyclePanel';

export class UI_FastPlantUI extends Layout {
  readonly Panel_ZhuangYuan_Field = new PlantingPanel();
  readonly Panel_recycle = new RecyclePanel();
  readonly Panel_carrier_detail = new CartsPanel();

  constructor() {
    super();
    this.compose(this.Panel_ZhuangYuan_Field, this.Panel_recycle, this.Panel_carrier_detail);
    this.showOnly(this.Panel_ZhuangYuan_Field);
  }

  showOnly(panel: Layout): void {
    const panels = [this.Panel_ZhuangYuan_Field, this.Panel_recycle, this.Panel_carrier_detail];
    for (const other of panels) other.visible = other === panel;
  }
}

REG('ui.UI_FastPlantUI', UI_FastPlantUI);
