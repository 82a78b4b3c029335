/** A small speech bubble above the figure that is speaking. */
import { GameSprite } from '../../app/scene/GameSprite';
import { theme } from '../../engine/theme/theme';

const BUBBLE = { width: 22, height: 14, corner: 5 };
const DOTS = [6, 11, 16];
const LINE = 0.8;
const IN_FRONT = 1000;
const { paper, ink, lacquer } = theme.color;

export class TalkSign extends GameSprite {
  constructor() {
    super();
    const { width, height, corner } = BUBBLE;
    const foot = [8, height - 1, 12, height + 5, 15, height - 1];
    this.graphics
      .drawPath(foot, paper, lacquer, LINE)
      .drawRoundRect(0, 0, width, height, corner, paper, lacquer, LINE)
      .drawPath([8.8, height - 1.4, 12, height + 1, 14.2, height - 1.4], paper);
    for (const x of DOTS) this.graphics.drawCircle(x, height / 2, 1.5, ink);
    this.zOrder = IN_FRONT;
  }
}
