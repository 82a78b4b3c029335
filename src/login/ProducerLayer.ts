/** The people who made the game. */
import { showScreen } from '../app/screens/openScreens';
import { REG } from '../engine/base/registry';
import { closeButton, dimmed, frame, Image, Layout, note, row } from '../engine/index';
import { Functions } from '../state/Functions';

const CREDITS = 4;

class UI_Public_set_zhizuorenyuanUI extends Layout {
  readonly Button_close = closeButton();
  readonly Label_1 = note('', { width: 640, align: 'center', size: 34, color: 'ink', leading: 20 });

  constructor() {
    super();
    const scribe = new Image('image/scenes/annals.jpg').at({ width: 560, height: 852 });
    this.compose(
      dimmed(),
      frame('制作人员', { padding: [104, 40, 30, 30] }, row({ gap: 40 }, scribe, this.Label_1), this.Button_close),
    );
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
    showScreen(this, () => this.close());
  }
}
