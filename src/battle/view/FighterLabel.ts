/** Name and health of a fighter on the field. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Text } from '../../engine/text/Text';
import { theme } from '../../engine/theme/theme';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { drawHealth, OURS, THEIRS } from '../../things/drawHealth';

const TEXT = {
  font: theme.font.strong,
  fontSize: 28,
  color: theme.color.paper,
  stroke: 5,
  strokeColor: theme.color.ink,
};
const BAR = { width: 156, height: 11 };
/** Steps between two updates of values that seldom change: a fighter's largest health is worked out anew each time. */
export const REFRESH = 30;
/** Distance between a long name and its number. */
const GAP = 14;

export class FighterLabel extends DisplayNode {
  private readonly called = this.addChild(new Text(TEXT)).at({ anchorY: 1 });
  private readonly health = this.addChild(new Text(TEXT)).at({ anchorX: 1, anchorY: 1 });
  private shown = Number.NaN;
  private steps = 0;

  constructor(private readonly battler: Game_Battler) {
    super();
  }

  /** Draws the label with its lower edge at 0. */
  update(): void {
    const { hp } = this.battler;
    this.steps += 1;
    if (hp === this.shown && this.steps % REFRESH) return;
    this.shown = hp;
    const { name, mhp } = this.battler;
    this.called.text = name;
    this.health.text = String(Math.trunc(hp));
    const width = Math.max(BAR.width, this.called.layoutWidth + GAP + this.health.layoutWidth);
    this.called.place(-width / 2, -BAR.height - 4);
    this.health.place(width / 2, -BAR.height - 4);
    drawHealth(
      this.graphics,
      { x: -width / 2, y: -BAR.height, width, height: BAR.height },
      mhp ? hp / mhp : 0,
      this.battler.isActor() ? OURS : THEIRS,
    );
  }
}
