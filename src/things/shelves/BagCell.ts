/** A cell on the shelves of the bag. While the player selects several items, it has a checkbox. */
import { checkBox, Image, theme } from '../../engine/index';
import { ThingCell } from '../ThingCell';

export const NICHE = { width: 158, height: 186 };
/** Size of a cell for items without names. */
export const LOW_NICHE = { width: 158, height: 150 };
const CORNER = 18;

export class BagCell extends ThingCell {
  readonly checkBtn = checkBox().at({ name: 'checkBtn', left: 8, top: 4, mouseEnabled: false, visible: false });
  private readonly niche: Image;
  private readonly chosen = new Image('image/things/chosen.png').at({ left: 0, top: -4, visible: false });

  constructor(isLow = false) {
    super({ size: isLow ? 132 : 140, name: !isLow, tap: false, glow: true });
    const { width, height } = isLow ? LOW_NICHE : NICHE;
    this.setSize(width, height);
    this.frame.at({ top: isLow ? 5 : 7 });
    this.words.at({ top: 153 });
    this.chosen.sizeGrid = [CORNER, CORNER, CORNER, CORNER];
    this.chosen.setSize(width, height + 8);
    this.addChildAt(this.chosen, 0);
    this.niche = this.addChildAt(new Image(`image/things/${isLow ? 'lowNiche' : 'niche'}.png`), 0);
    this.niche.states = isLow ? 1 : 2;
    this.addChild(this.checkBtn);
  }

  /** Shows an item. The highlight of a selected one ends below its name, or below the picture if it has no name. */
  override show(...args: Parameters<ThingCell['show']>): this {
    super.show(...args);
    this.niche.state = this.niche.states > 1 && this.words.text ? 1 : 0;
    this.chosen.height = this.words.text ? this.height + 8 : this.frame.height + 16;
    return this;
  }

  override get selected(): boolean {
    return this.chosen?.visible ?? false;
  }
  override set selected(selected: boolean) {
    if (!this.chosen) return;
    this.chosen.visible = selected;
    this.words.color = selected ? theme.color.ink : theme.color.paper;
  }

  /** Shows the checkbox with this state; null hides it. */
  tick(isTicked: boolean | null): void {
    this.checkBtn.visible = isTicked !== null;
    this.checkBtn.selected = isTicked === true;
  }
}
