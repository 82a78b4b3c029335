/**
 * The red badge on a button, with the number of things that wait behind it. The button's own name turns red with it.
 */
import { Button, Image, label } from '../../../engine/index';

/** Width for one digit, for two, and for everything above. */
const WIDTHS = [
  { from: 100, width: 74 },
  { from: 10, width: 58 },
  { from: 1, width: 42 },
];
const MOST = 99;

export class Badge extends Image {
  private readonly words = this.addChild(label({ size: 26, color: '#ffffff' }).at({ centerX: 0, centerY: -1 }));

  constructor() {
    super('image/UI_Public2_PList.Dir/Activity_hint_num.png');
    this.sizeGrid = [20, 20, 20, 20];
    this.at({ width: 42, height: 42, right: -6, top: -8, visible: false, mouseEnabled: false });
  }

  /** Shows a number; 0 hides the badge. */
  set count(count: number) {
    const fitting = WIDTHS.find(({ from }) => count >= from);
    this.light(!!fitting);
    if (fitting) this.width = fitting.width;
    this.words.text = count > MOST ? `${MOST}+` : String(count);
  }

  /** Shows or hides the badge, without a number. */
  light(isShown: boolean): void {
    this.visible = isShown;
    if (this.parent instanceof Button) this.parent.selected = isShown;
  }
}

export const badge = () => new Badge();
