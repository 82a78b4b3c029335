/** A place on the shelves of the bag. While several are being chosen it has a box that tells whether it is one of them. */
import { checkBox, Image, theme } from '../../engine/index';
import { ThingCell } from '../ThingCell';

export const NICHE = { width: 158, height: 186 };

export class BagCell extends ThingCell {
  readonly checkBtn = checkBox().at({ name: 'checkBtn', left: 8, top: 4, mouseEnabled: false, visible: false });
  private readonly chosen = new Image('image/things/chosen.png').at({ left: 0, top: -4, visible: false });

  constructor() {
    super({ size: 140, tap: false, glow: true });
    this.setSize(NICHE.width, NICHE.height);
    this.frame.at({ top: 7 });
    this.words.at({ top: 153 });
    this.addChildAt(this.chosen, 0);
    this.addChildAt(new Image('image/things/niche.png'), 0);
    this.addChild(this.checkBtn);
  }

  override get selected(): boolean {
    return this.chosen?.visible ?? false;
  }
  override set selected(selected: boolean) {
    if (!this.chosen) return;
    this.chosen.visible = selected;
    this.words.color = selected ? theme.color.ink : theme.color.paper;
  }

  /** Null: nothing is being chosen. */
  tick(isTicked: boolean | null): void {
    this.checkBtn.visible = isTicked !== null;
    this.checkBtn.selected = isTicked === true;
  }
}
