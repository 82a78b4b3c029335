/** A text over the whole activity window; the next tap takes it away. */
import { column, dimmed, frame, hint, Layout, note, title } from '../../../engine/index';

const WIDTH = 880;

export class ExplanationPanel extends Layout {
  readonly Text_name_1 = title({ size: 56 });
  readonly Text_close = hint('点击任意区域关闭');
  readonly words = note({ size: 30, color: 'ink', width: WIDTH, leading: 14 });
  readonly Panel_jieshao = frame(this.Text_name_1, { width: WIDTH + 120, padding: [124, 60, 60, 60] }, this.words);

  constructor(heading: string, text = '') {
    super();
    this.Text_name_1.text = heading;
    this.words.text = text;
    this.visible = false;
    this.compose(dimmed(0.75), column({ gap: 40 }, this.Panel_jieshao, this.Text_close));
    this.onClick(this, this.hide);
  }

  open(text = this.words.text): void {
    this.words.text = text;
    this.visible = true;
  }
  hide(): void {
    this.visible = false;
  }
}
