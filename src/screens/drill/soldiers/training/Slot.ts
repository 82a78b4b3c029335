/** A part of the training ground, with a sheet or plate below it. While nobody exercises there, tools stand on it. */
import { Component, Image } from '../../../../engine/index';
import { FEET, SLOT, TOOL, TOOLS } from '../../../../plans/drill/yard';

export abstract class Slot extends Component {
  protected readonly tools = new Image();

  constructor() {
    super({ width: SLOT.width, height: SLOT.height });
    this.tools.at({ left: (SLOT.width - TOOL.width) / 2, top: FEET - TOOL.height + TOOL.ground });
    this.addChild(this.tools);
  }

  /** Chooses the tools. Each place has its own. */
  protected standAt(index: number): void {
    this.tools.skin = `image/drill/${TOOLS[index % TOOLS.length]}.png`;
  }
}
