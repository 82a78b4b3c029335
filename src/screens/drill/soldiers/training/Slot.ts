/** A part of the training ground, and what is to be said of it below. While nobody exercises there, its tools stand around. */
import { Component, Image } from '../../../../engine/index';
import { FEET, SLOT, TOOL, TOOLS } from '../../../../plans/drill/yard';

export abstract class Slot extends Component {
  protected readonly tools = new Image();

  constructor() {
    super({ width: SLOT.width, height: SLOT.height });
    this.tools.at({ left: (SLOT.width - TOOL.width) / 2, top: FEET - TOOL.height + TOOL.ground });
    this.addChild(this.tools);
  }

  /** Each place has tools of its own. */
  protected standAt(index: number): void {
    this.tools.skin = `image/drill/${TOOLS[index % TOOLS.length]}.png`;
  }
}
