/** A filter of the bag: a menu with its choices, and in front of them the name of what it filters. */
import { Component, combo, label } from '../../../engine/index';

export class Filter extends Component {
  readonly type = label({ size: 26, color: 'inkSoft' });
  readonly box = combo([], 256);

  constructor() {
    super({ width: 256, height: 64 });
    this.box.titleNode.at({ left: 76 });
    this.compose(this.box.at({ left: 0, top: 0 }), this.type.at({ left: 14, centerY: 0, mouseEnabled: false }));
  }

  /** Keeps the player from changing the filter. It fades like paper instead of turning grey. */
  lock(isLocked: boolean): void {
    this.box.disabled = isLocked;
    this.box.gray = false;
    this.box.alpha = isLocked ? 0.55 : 1;
  }
  widen(width: number): void {
    this.width = this.box.width = width;
  }
}
