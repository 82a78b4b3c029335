/** An effect in a list; those that can't be chosen are grey. */
import { ComponentButton, ground, list, rich } from '../../../engine/index';
import { PANEL } from './parts';

const HEIGHT = 102;

export class EffectRow extends ComponentButton {
  readonly entrybg = ground('row');
  readonly words;

  constructor(width = PANEL.width, height = HEIGHT) {
    super({ width, height });
    this.words = rich('', { size: 33, fit: width - 44 }).at({ name: 'title' });
    this.compose(this.entrybg, this.words.at({ left: 24, centerY: 0 }));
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

export const effects = (rows: number) =>
  list(() => new EffectRow(), { width: PANEL.width, height: rows * (HEIGHT + 10) - 10, gap: 10, scroll: 'hidden' });
