/** One of the icons beside a fighter that show his states. */
import { loadState } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { Image } from '../../engine/widgets/Image';
import type { Game_Battler } from '../../party/battlers/Game_Battler';

const REFRESH_STEPS = 30;
const SIZE = 60;

export class Sprite_StateIcon extends GameSprite {
  private _animationCount = 0;
  private readonly picture = this.addChild(new Image().setSize(SIZE, SIZE));

  constructor(
    private readonly _battler: Game_Battler,
    /** Position of the icon, starting at 1. */
    private readonly _index: number,
  ) {
    super();
  }

  override update(): void {
    super.update();
    this._animationCount += 1;
    if (this._animationCount < REFRESH_STEPS) return;
    this._animationCount = 0;
    const shown = this._battler.isAlive() ? this._battler.states()[this._index - 1] : undefined;
    this.picture.skin = shown ? loadState(shown.imgid) : '';
  }
}
