/** Row for an effect. Effects that can't be chosen are grey. */
import { Box, ComponentButton, ground, list, rich, theme } from '../../../engine/index';
import { PANEL } from './parts';

const HEIGHT = 102;

export class EffectRow extends ComponentButton {
  readonly entrybg = ground('row');
  readonly words;

  /** `isOnLacquer` puts paper behind the text. */
  constructor(width = PANEL.width, height = HEIGHT, isOnLacquer = false) {
    super({ width, height });
    const sheet = new Box().at({ left: 3, right: 3, top: 3, bottom: 3, visible: isOnLacquer });
    sheet.fill = theme.color.paper;
    this.words = rich('', { size: 33, fit: width - 44 }).at({ name: 'title' });
    this.compose(sheet, this.entrybg, this.words.at({ left: 24, centerY: 0 }));
  }

  show(text: string, isFree = true): void {
    this.words.text = text;
    this.entrybg.gray = !isFree;
    this.alpha = isFree ? 1 : 0.62;
  }

  protected override selectionChanged(selected: boolean): void {
    this.entrybg.state = selected ? 1 : 0;
  }
}

export const effectRows = (rows: number) =>
  list(() => new EffectRow(), { width: PANEL.width, height: rows * (HEIGHT + 10) - 10, gap: 10, scroll: 'hidden' });
