/** Who made the game. */

import { REG } from '../engine/base/registry';
import { closeButton, dimmed, frame, Layout, note, stage } from '../engine/index';
import { Functions } from '../state/Functions';

const CREDITS = 4;

class UI_Public_set_zhizuorenyuanUI extends Layout {
  readonly Button_close = closeButton();
  readonly Label_1 = note('', { width: 640, height: 600, align: 'center', size: 30, leading: 12 });

  constructor() {
    super();
    this.compose(dimmed(), frame('制作人员', { width: 820, height: 800 }, this.Label_1, this.Button_close));
  }
}

REG('ui.UI_Public_set_zhizuorenyuanUI', UI_Public_set_zhizuorenyuanUI);

export class ProducerLayer extends UI_Public_set_zhizuorenyuanUI {
  constructor() {
    super();
    this.Button_close.onClick(this, this.close);
    this.Label_1.text = String(Functions.getDescriptionString(CREDITS) || '');
  }

  displayScreen(): void {
    stage.addChild(this);
  }
}
