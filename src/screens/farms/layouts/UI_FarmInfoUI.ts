/**
 * Layout with three panels, of which a screen shows one: a holding on the maps, a field of the manor, a tree in the
 * wild.
 */
import { REG } from '../../../engine/base/registry';
import { Layout } from '../../../engine/index';
import { HoldingPanel } from './HoldingPanel';
import { ManorFieldPanel } from './ManorFieldPanel';
import { WildTreePanel } from './WildTreePanel';

export class UI_FarmInfoUI extends Layout {
  readonly Panel_set = new HoldingPanel();
  readonly Panel_ZhuangYuan_Field = new ManorFieldPanel();
  readonly Panel_yewai = new WildTreePanel();

  constructor() {
    super();
    this.compose(this.Panel_set, this.Panel_ZhuangYuan_Field, this.Panel_yewai);
    this.showOnly(this.Panel_set);
  }

  showOnly(panel: Layout): void {
    for (const other of [this.Panel_set, this.Panel_ZhuangYuan_Field, this.Panel_yewai])
      other.visible = other === panel;
  }
}

REG('ui.UI_FarmInfoUI', UI_FarmInfoUI);
