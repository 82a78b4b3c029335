/** A part of the training ground with what lies below it. While nobody exercises there, its tools stand around. */
import { Box, Component, Image, theme } from '../../../../engine/index';
import { FEET, SLOT, TOOL, TOOLS, WORDS } from '../../../../plans/drill/yard';

export abstract class Slot extends Component {
  protected readonly tools = new Image();
  private readonly edge = new Box().at({ left: 0, top: WORDS + 10, width: 2, height: 386 });

  constructor() {
    super({ width: SLOT.width, height: SLOT.height });
    this.edge.fill = theme.color.paperLine;
    this.tools.at({ left: (SLOT.width - TOOL.width) / 2, top: FEET - TOOL.height + TOOL.ground });
    this.addChildren(this.edge, this.tools);
  }

  /** Each place has tools of its own, and an edge towards the one before it. */
  protected standAt(index: number): void {
    this.edge.visible = index > 0;
    this.tools.skin = `image/drill/${TOOLS[index % TOOLS.length]}.png`;
  }
}
