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
/**
 * Steps between two updates of values that rarely change. The maximum health of a fighter is expensive to calculate.
 */
export const REFRESH = 30;
/** Distance between a long name and the number for the health. */
const GAP = 14;

export class FighterLabel extends DisplayNode {
  private readonly nameText = this.addChild(new Text(TEXT)).at({ anchorY: 1 });
  private readonly healthText = this.addChild(new Text(TEXT)).at({ anchorX: 1, anchorY: 1 });
  private shown = Number.NaN;
  private steps = 0;

  constructor(private readonly battler: Game_Battler) {
    super();
  }

  /** Draws the label. Its lower edge is at 0. */
  update(): void {
    const { hp } = this.battler;
    this.steps += 1;
    if (hp === this.shown && this.steps % REFRESH) return;
    this.shown = hp;
    const { name, mhp } = this.battler;
    this.nameText.text = name;
    this.healthText.text = String(Math.trunc(hp));
    const width = Math.max(BAR.width, this.nameText.layoutWidth + GAP + this.healthText.layoutWidth);
    this.nameText.place(-width / 2, -BAR.height - 4);
    this.healthText.place(width / 2, -BAR.height - 4);
    drawHealth(
      this.graphics,
      { x: -width / 2, y: -BAR.height, width, height: BAR.height },
      mhp ? hp / mhp : 0,
      this.battler.isActor() ? OURS : THEIRS,
    );
  }
}
