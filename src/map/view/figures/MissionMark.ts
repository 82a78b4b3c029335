/**
 * A red mark above the head of a person who belongs to an open mission. It moves up and down slightly to attract
 * attention.
 */
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { DrawList } from '../../../engine/display/DrawList';
import { Text } from '../../../engine/text/Text';
import { theme } from '../../../engine/theme/theme';

const SIZE = 52;
const SWING = 6;
const PERIOD = 70;
const { color } = theme;

/** Half the diagonal of the diamond, and the vertical position of its middle. */
const HALF = SIZE * 0.6;
const MIDDLE = -SIZE * 0.6;

const plate = new DrawList()
  .drawPath([0, MIDDLE * 2 - 4, HALF + 4, MIDDLE, 0, 4, -HALF - 4, MIDDLE], color.lacquer)
  .drawPath([0, MIDDLE * 2, HALF, MIDDLE, 0, 0, -HALF, MIDDLE], color.seal, color.goldLight, 3);

export class MissionMark extends DisplayNode {
  private steps = 0;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.graphics = plate;
    const sign = this.addChild(new Text({ font: theme.font.strong, color: '#ffffff', text: '!', fontSize: 40 }));
    sign.place(-sign.textWidth / 2, MIDDLE - sign.textHeight / 2);
  }

  /** Shows the floating mark above this point. Called in every step. */
  hover(x: number, y: number): void {
    this.steps += 1;
    this.place(x, y - SWING * (1 + Math.sin((this.steps / PERIOD) * Math.PI * 2)));
  }
}
