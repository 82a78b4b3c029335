/** A stick of incense, as long as the time that is left. Its pale end is the time that the chosen items save. */
import { Component, DisplayNode, Image, mix, theme } from '../../../engine/index';
import { INCENSE } from '../../../plans/drill/night';

const { ink, seal, paper } = theme.color;
const THICK = 9;

export class Incense extends Component {
  private readonly stick = new DisplayNode();
  private readonly ember = new Image('image/drill/ember.png').at({ anchorX: 0.5, anchorY: 1 });

  constructor() {
    super(INCENSE);
    this.compose(new Image('image/drill/incense.jpg'), this.stick, this.ember);
  }

  /** Draws the stick. Both times, before and after the items are used, are shares of the whole stick. */
  burn(remaining: number, after: number): void {
    const { x, foot, length } = INCENSE;
    const [whole, rest] = [remaining * length, after * length];
    const { graphics } = this.stick;
    graphics.clear();
    graphics.drawRect(x - THICK / 2, foot - whole, THICK, whole - rest, `${paper}66`);
    graphics.drawRect(x - THICK / 2 - 2, foot - rest, THICK + 4, rest, ink);
    graphics.drawRect(x - THICK / 2, foot - rest, THICK, rest, mix(seal, ink, 0.25));
    graphics.drawRect(x - THICK / 2, foot - rest, 3, rest, mix(seal, paper, 0.3));
    this.ember.place(x, foot - rest + 10);
  }
}
