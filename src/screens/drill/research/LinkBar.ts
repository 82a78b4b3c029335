/** A bar that joins two technologies: gold when the second one is open, dark while it is not. */
import { DisplayNode, mix, theme } from '../../../engine/index';
import { type Bar, THICK } from './linkBars';

const { ink, gold, goldLight, night, mist } = theme.color;

/**
 * Colours of an open bar: its outline, the bar itself, and the light along its middle. `LAYERS` says how far from the
 * edge each begins.
 */
const OPEN = [ink, gold, goldLight];
const SHUT = [mix(night, ink, 0.5), mix(night, mist, 0.32), mix(night, mist, 0.44)];
const LAYERS = [0, 3, 6.5];

export class LinkBar extends DisplayNode {
  private bar: Bar | null = null;
  private isOpen = false;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  lie(bar: Bar): this {
    this.bar = bar;
    this.place(bar.x, bar.y).setSize(bar.width, bar.height);
    this.draw();
    return this;
  }

  set open(isOpen: boolean) {
    if (isOpen === this.isOpen) return;
    this.isOpen = isOpen;
    this.draw();
  }

  /** Draws the bar with its middle on the way. At a bend, the bar along the row lies above the other one. */
  private draw(): void {
    const { width, height, bend } = this.bar!;
    const isAcross = height === THICK;
    const length = isAcross ? width : height;
    const list = this.graphics.clear();
    for (const [layer, edge] of LAYERS.entries()) {
      const thick = THICK - 2 * edge;
      const reach = isAcross ? (layer ? THICK - edge : 0) : -edge;
      // At its first end the bar lies over the other one already.
      const from = bend === 'first' ? (isAcross ? THICK : 0) - reach : 0;
      const to = length + (bend === 'last' ? reach : 0);
      const color = (this.isOpen ? OPEN : SHUT)[layer]!;
      const [along, aside] = [from - THICK / 2, edge - THICK / 2];
      if (isAcross) list.drawRect(along, aside, to - from, thick, color);
      else list.drawRect(aside, along, thick, to - from, color);
    }
  }
}
