/** A box to tick, with a label beside it. A click changes `selected` before the handler runs. */
import type { Text } from '../text/Text';
import { Button } from './Button';

export class CheckBox extends Button {
  /** Pixels between the box and its label. */
  private static readonly GAP = 14;

  constructor() {
    super('', 2);
    this.toggle = true;
  }

  protected override get contentWidth(): number {
    return this.label ? super.contentWidth + CheckBox.GAP + this.labelNode.layoutWidth : super.contentWidth;
  }

  /** Beside a label the box keeps its own size; without one it fills the node. */
  protected override get pictureSize(): readonly [number, number] {
    return this.label ? [super.contentWidth, super.contentHeight] : super.pictureSize;
  }

  protected override placeLabel(label: Text, down: number): void {
    label.at({ left: super.contentWidth + CheckBox.GAP, centerY: down });
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    if (this.label) this.labelNode.left = super.contentWidth + CheckBox.GAP;
  }

  override childChanged(): void {
    this.resized();
  }
}
