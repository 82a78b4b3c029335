/** The animation for a fighter's most important state, such as sleep or poison. */
import { loadSystem } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { FrameClip } from '../../engine/clips/FrameClip';
import type { Game_Battler } from '../../party/battlers/Game_Battler';

const COLUMNS = 8;
const ROWS = 10;
const FRAME_STEPS = 8;

export class Sprite_StateOverlay extends GameSprite {
  private _animationCount = 0;
  private _pattern = 0;
  private readonly picture = this.addChild(new FrameClip(loadSystem('States'), COLUMNS, ROWS));

  constructor(private readonly _battler: Game_Battler) {
    super();
    this.picture.visible = false;
  }

  override update(): void {
    super.update();
    this._animationCount += 1;
    if (this._animationCount < FRAME_STEPS) return;
    this._animationCount = 0;
    this._pattern = (this._pattern + 1) % COLUMNS;
    const row = this._battler.stateOverlayIndex();
    this.picture.visible = row > 0;
    this.picture.index = row > 0 ? (row - 1) * COLUMNS + this._pattern : 0;
  }
}
