/** Shadows of the figures that show a skill on the plain of `SKILL_PLAIN`. */
import { DisplayNode } from '../engine/index';
import { SKILL_PLAIN } from '../plans/scenes';

const SHADOW = { width: 92, height: 18, color: 'rgba(38,28,26,0.5)' };

export class FootShadows extends DisplayNode {
  constructor() {
    super();
    this.at({ y: SKILL_PLAIN.ground, scaleY: SHADOW.height / SHADOW.width });
  }

  /** Draws a shadow below each figure that can be seen. */
  follow(figures: readonly DisplayNode[]): this {
    this.graphics.clear();
    for (const { visible, x } of figures) if (visible) this.graphics.drawCircle(x, 0, SHADOW.width / 2, SHADOW.color);
    return this;
  }
}
