/** The layers shared by all scenes with sprites: tone, pictures, countdown, flash and fade. */
import { GameSprite } from '../../app/scene/GameSprite';
import { ScreenSprite } from '../../app/scene/ScreenSprite';
import { roundHalfUp } from '../../engine/base/num';
import { ObjectManager } from '../../state/ObjectManager';
import { Sprite_Picture } from './Sprite_Picture';
import { Sprite_Timer } from './Sprite_Timer';
import { toneMatrix } from './toneMatrix';

export abstract class Spriteset_Base extends GameSprite {
  _tone: readonly number[] = [0, 0, 0, 0];
  readonly _baseSprite = this.addChild(new GameSprite());
  readonly _blackScreen = this._baseSprite.addChild(new ScreenSprite());
  _pictureContainer!: GameSprite;
  _timerSprite!: Sprite_Timer;
  _flashSprite!: ScreenSprite;
  _fadeSprite!: ScreenSprite;

  constructor() {
    super();
    this._blackScreen.opacity = 255;
    this.createLowerLayer();
    this.createUpperLayer();
    this.update();
  }

  /** Creates everything to which the tone applies. */
  protected abstract createLowerLayer(): void;

  private createUpperLayer(): void {
    const pictures = ObjectManager.$gameScreen.maxPictures();
    this._pictureContainer = this.addChild(new GameSprite());
    for (let id = 1; id <= pictures; id++) this._pictureContainer.addChild(new Sprite_Picture(id));
    this._timerSprite = this.addChild(new Sprite_Timer());
    this._flashSprite = this.addChild(new ScreenSprite());
    this._fadeSprite = this.addChild(new ScreenSprite());
  }

  override update(): void {
    super.update();
    const screen = ObjectManager.$gameScreen;
    const [red, green, blue, strength] = screen.flashColor();
    this._flashSprite.setColor(red, green, blue);
    this._flashSprite.opacity = strength;
    this._fadeSprite.opacity = 255 - screen.brightness();
    this.updateTone(screen.tone());
    const zoom = screen.zoomScale();
    this.scale(zoom);
    this.place(
      roundHalfUp(-screen.zoomX() * (zoom - 1)) + roundHalfUp(screen.shake()),
      roundHalfUp(-screen.zoomY() * (zoom - 1)),
    );
  }

  private updateTone(tone: readonly number[]): void {
    if (tone.every((value, index) => value === this._tone[index])) return;
    this._tone = [...tone];
    this._baseSprite.colorMatrix = toneMatrix(tone);
  }
}
