/** Darkens the field at a strong skill, around the user and his targets. */
import { GameSprite } from '../../app/scene/GameSprite';
import { stageSize } from '../../engine/display/stageSize';
import { Image } from '../../engine/widgets/Image';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { state } from '../BattleState';
import type { Sprite_Battler } from './Sprite_Battler';

/** Drawing order over all fighters; the user and his targets are raised above it. */
const DEPTH = 10;
/** Drawing order of a skill's effects, above every fighter. */
const EFFECTS = 20;
/** Speeds of falling and lifting. It lifts slowly, so that skills one after the other make no flicker. */
const FALLS = 0.08;
const LIFTS = 0.04;
/** Highest speed of battle with dusk: beyond it the player would only see a flash. */
const MOST_SPEED = 3;

export class Dusk extends GameSprite {
  private readonly picture = this.addChild(new Image('image/battle/dusk.png'));

  private involved: readonly (Game_Battler | null)[] = [];

  constructor(private readonly fighters: () => readonly Sprite_Battler[]) {
    super();
    this.picture.setSize(stageSize.width, stageSize.height);
    this.mouseEnabled = false;
    this.zOrder = DEPTH;
    this.alpha = 0;
  }

  override update(): void {
    const { isStrong, phaseSteps, allTargets } = state._course;
    const isDark = isStrong && phaseSteps.length > 0 && state._speedType <= MOST_SPEED;
    this.alpha = Math.min(Math.max(this.alpha + (isDark ? FALLS : -LIFTS), 0), 1);
    this.visible = this.alpha > 0;
    // The numbers over the user and his targets stay bright until the dusk has lifted.
    if (isDark) this.involved = [state._subject, ...allTargets];
    for (const sprite of this.fighters()) {
      const isLit = this.visible && this.involved.includes(sprite._battler);
      sprite.zOrder = sprite.depth + (isLit ? DEPTH + 1 : 0);
      for (const effect of sprite._animationSprites) effect.zOrder = EFFECTS;
    }
  }
}
