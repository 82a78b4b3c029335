/** Makes an area of the field blink. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { highlight } from './highlight';

export class Script91_5b_BattleHighlightArea extends Script {
  x1 = 0;
  y1 = 0;
  x2 = 0;
  y2 = 0;

  constructor() {
    super(codes.CMD_BATTLE_HIGHLIGHT_AREA);
  }

  override HandleScript(): number {
    const { x1, y1, x2, y2 } = this;
    this.need_frame = 1;
    if (this.frame === 0 && highlight(x1, y1, x2, y2)) {
      SRPGApp.history.CheckPos(x1, y1);
      SRPGApp.history.CheckPos(x2, y2);
    }
    return this.wait();
  }
}
