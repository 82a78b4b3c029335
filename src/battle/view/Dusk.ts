/** Darkens the field during a strong skill, except for its user and targets. */
import { GameSprite } from '../../app/scene/GameSprite';
import { stageSize } from '../../engine/display/stageSize';
import { Image } from '../../engine/widgets/Image';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { state } from '../BattleState';
import { SHAKEN } from './Ground';
import type { Sprite_Battler } from './Sprite_Battler';

/** Drawing order of the darkness: above all fighters. The user and the targets are drawn above it. */
const DEPTH = 10;
/** Drawing order of a skill's effects: above all fighters. */
const EFFECTS = 20;
/**
 * Change of opacity per step when the field gets dark and when it gets bright again. The second is slower, so that
 * successive skills don't cause flicker.
 */
const FALLS = 0.08;
const LIFTS = 0.04;
/** Maximum battle speed at which the field gets dark. At higher speeds it would only flash. */
const MOST_SPEED = 3;

export class Dusk extends GameSprite {
  private readonly picture = this.addChild(new Image('image/battle/dusk.png'));

  private involved: readonly (Game_Battler | null)[] = [];

  constructor(private readonly fighters: () => readonly Sprite_Battler[]) {
    super();
    this.picture.setSize(stageSize.width + SHAKEN, stageSize.height).place(-SHAKEN / 2, 0);
    this.mouseEnabled = false;
    this.zOrder = DEPTH;
    this.alpha = 0;
  }

  override update(): void {
    const { isStrong, phaseSteps, allTargets } = state._course;
    const isDark = isStrong && phaseSteps.length > 0 && state._speedType <= MOST_SPEED;
    this.alpha = Math.min(Math.max(this.alpha + (isDark ? FALLS : -LIFTS), 0), 1);
    this.visible = this.alpha > 0;
    // The damage numbers above the user and the targets stay bright until the field is bright again.
    if (isDark) this.involved = [state._subject, ...allTargets];
    for (const sprite of this.fighters()) {
      const isLit = this.visible && this.involved.includes(sprite._battler);
      sprite.zOrder = sprite.depth + (isLit ? DEPTH + 1 : 0);
      for (const effect of sprite._animationSprites) effect.zOrder = EFFECTS;
    }
  }
}
