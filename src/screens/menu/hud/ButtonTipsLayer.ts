/** A piece of advice from the story, behind the tips button: a picture shows what the text says. */
import { showScreen } from '../../../app/screens/openScreens';
import { closeButton, dimmed, frame, Image, Layout, rich, scrollPane, title } from '../../../engine/index';
import { LESSON } from '../../../plans/scenes';
import type { TipsButtonRow } from '../../../state/rows';

/** Greatest height of the text; a longer one scrolls. */
const HIGHEST = 270;

export class ButtonTipsLayer extends Layout {
  private readonly lesson = new Image().setSize(LESSON.width, LESSON.height);
  readonly Text_name = title('', { size: 56 });
  readonly Text_1 = rich('', { size: 38, width: LESSON.width, leading: 14, align: 'center' });
  private readonly text = scrollPane(this.Text_1, { width: LESSON.width, height: HIGHEST });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const sheet = { padding: [112, 38, 36, 38], gap: 26 } as const;
    this.compose(dimmed(), frame(this.Text_name, sheet, this.lesson, this.text, this.Button_close));
    this.Button_close.onClick(this, () => this.destroy());
  }

  displayScreen({ id, title, note }: TipsButtonRow): void {
    this.Text_name.text = title;
    this.Text_1.text = note;
    this.text.height = Math.min(this.Text_1.layoutHeight, HIGHEST);
    this.lesson.skin = `image/scenes/lesson${id}.jpg`;
    showScreen(this, () => this.destroy());
  }
}
