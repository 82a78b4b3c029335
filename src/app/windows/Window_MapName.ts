/** The banner with a map's name, for a moment after the player has arrived. */
import { loader } from '../../engine/loader/loader';
import type { Texture } from '../../engine/Texture';
import { Text } from '../../engine/text/Text';
import { ObjectManager } from '../../state/ObjectManager';
import { loadSystem } from '../resources/addresses';
import { Window_Base } from './Window_Base';

const SHOWN_STEPS = 150;
const FADE_STEP = 16;

export class Window_MapName extends Window_Base {
  static readonly BG_WIDTH = 500;
  static readonly BG_HEIGHT = 100;

  private readonly _text = new Text({
    fontSize: 50,
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#333333',
    align: 'center',
  });
  private _showCount = 0;

  override init(): this {
    loader.withImage(loadSystem('messageBG'), (plate: Texture | null) => {
      if (!this.destroyed) this.graphics.drawImage(plate, 10, 10, Window_MapName.BG_WIDTH, Window_MapName.BG_HEIGHT);
    });
    this.addChild(this._text);
    this.move(0, 0, this.windowWidth(), this.windowHeight());
    this.opacity = 0;
    this.contentsOpacity = 0;
    this._showCount = 0;
    this.refresh();
    super.init();
    this.applyOpacity();
    return this;
  }

  windowWidth(): number {
    return 360;
  }
  windowHeight(): number {
    return this.fittingHeight(1);
  }

  override update(): void {
    super.update();
    const showing = this._showCount > 0 && ObjectManager.getGame_Map()?.isNameDisplayEnabled();
    if (showing) {
      this.updateFadeIn();
      this._showCount -= 1;
    } else this.updateFadeOut();
  }

  updateFadeIn(): void {
    this.opacity += FADE_STEP;
    this.applyOpacity();
  }
  updateFadeOut(): void {
    this.opacity -= FADE_STEP;
    this.applyOpacity();
  }

  override open(): void {
    this.refresh();
    this._showCount = SHOWN_STEPS;
  }
  override close(): void {
    this._showCount = 0;
  }

  refresh(): void {
    this._text.text = ObjectManager.getGame_Map()?.displayName() ?? '';
    this._text.at({ anchorX: 0.5, anchorY: 0.5, x: 260, y: 70 });
  }

  drawBackground(x: number, y: number, width: number, height: number): void {
    const colors = [this.dimColor2(), this.dimColor1(), this.dimColor2()];
    this._windowContentsSprite.graphics.drawGradient(x, y, width, height, colors, false);
  }

  private applyOpacity(): void {
    this.alpha = this.opacity / 255;
  }
}
