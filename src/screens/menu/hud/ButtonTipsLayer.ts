/** A piece of advice from the story, behind the tips button. */
import { showScreen } from '../../../app/screens/openScreens';
import { closeButton, dimmed, frame, Layout, rich, scrollPane, title } from '../../../engine/index';
import type { TipsButtonRow } from '../../../state/rows';

export class ButtonTipsLayer extends Layout {
  readonly Text_name = title('', { size: 56 });
  readonly Text_1 = rich('', { size: 32, width: 700, leading: 14 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const text = scrollPane(this.Text_1, { width: 720, height: 300 });
    this.compose(dimmed(), frame(this.Text_name, { width: 820, padding: [120, 40, 40, 40] }, text, this.Button_close));
    this.Button_close.onClick(this, () => this.destroy());
  }

  displayScreen({ title, note }: TipsButtonRow): void {
    this.Text_name.text = title;
    this.Text_1.text = note;
    showScreen(this, () => this.destroy());
  }
}
