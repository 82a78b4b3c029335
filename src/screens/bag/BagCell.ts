/** An entry of the bag's list. While several are being chosen it has a box that tells whether it is one of them. */
import { checkBox } from '../../engine/index';
import { ThingCell } from '../things/ThingCell';

export class BagCell extends ThingCell {
  readonly checkBtn = checkBox().at({ name: 'checkBtn', left: 24, top: -4, mouseEnabled: false });

  constructor() {
    super({ size: 108, color: 'ink', tap: false });
    this.addChild(this.checkBtn);
  }

  /** Null: nothing is being chosen. */
  tick(isTicked: boolean | null): void {
    this.checkBtn.visible = isTicked !== null;
    this.checkBtn.selected = isTicked === true;
  }
}
