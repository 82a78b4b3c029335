/** Shows whose turn it is: a ring of gold on the ground, and an arrow that points at him. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { theme } from '../../engine/theme/theme';

const RING = { radius: 76, flat: 0.34 };
const ARROW = [-20, -18, 20, -18, 0, 10];
const BEAT = 40;
const RISE = 10;

export class TurnMark extends DisplayNode {
  private readonly arrow = this.addChild(new DisplayNode());
  private step = 0;

  /** The foot of the figure is at 0. */
  constructor(private readonly arrowY: number) {
    super();
    const { goldLight, ink } = theme.color;
    const ring = this.addChild(new DisplayNode()).scale(1, RING.flat);
    ring.graphics.drawCircle(0, 0, RING.radius, null, ink, 16).drawCircle(0, 0, RING.radius, null, goldLight, 9);
    this.arrow.graphics.drawPath(ARROW, goldLight, ink, 4);
    this.visible = false;
  }

  update(isHisTurn: boolean): void {
    this.visible = isHisTurn;
    if (!isHisTurn) return;
    this.step = (this.step + 1) % BEAT;
    this.arrow.place(0, this.arrowY - RISE * Math.abs(Math.sin((this.step / BEAT) * Math.PI)));
  }
}
