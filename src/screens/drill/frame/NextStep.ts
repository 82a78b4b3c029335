/** Light around the thing that the player should choose or press next. It fades and comes back. */
import { DisplayNode, ease, theme, tween } from '../../../engine/index';

const { goldLight, seal } = theme.color;
const BREATH = { ms: 900, dim: 0.45 };
const RINGS = [
  [10, `${goldLight}38`],
  [6, `${goldLight}80`],
  [3, goldLight],
  [0, seal],
] as const;
const THICK = 4;

export class NextStep extends DisplayNode {
  constructor() {
    super();
    this.mouseEnabled = false;
    this.visible = false;
    this.breathe(true);
  }

  /** Lights up this area of its parent; null for nothing. */
  point(at: Readonly<{ x: number; y: number; width: number; height: number }> | null, roundness = 10): void {
    this.visible = !!at;
    if (!at) return;
    const { x, y, width, height } = at;
    this.place(x, y);
    const list = this.graphics.clear();
    for (const [out, color] of RINGS)
      list.drawRoundRect(-out, -out, width + 2 * out, height + 2 * out, roundness + out, null, color, THICK);
  }

  private breathe(isOut: boolean): void {
    const alpha = isOut ? BREATH.dim : 1;
    tween<DisplayNode>(this, { alpha }, BREATH.ms, ease.linear, { onDone: () => this.breathe(!isOut) });
  }
}
