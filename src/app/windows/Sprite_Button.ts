/** A small touch button that shows a part of a sheet. It clicks when it was pressed and released. */
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';
import { TouchInput } from '../input/TouchInput';
import { GameSprite } from '../scene/GameSprite';

type Frame = readonly [x: number, y: number, width: number, height: number];

export class Sprite_Button extends GameSprite {
  private _touching = false;
  private _coldFrame: Frame | null = null;
  private _hotFrame: Frame | null = null;
  private _clickHandler: (() => void) | null = null;
  private sheet: Texture | null = null;

  showSheet(address: string): void {
    loader.withImage(address, (sheet: Texture | null) => {
      this.sheet = sheet;
      this._refresh();
    });
  }

  override _refresh(): void {
    const { x, y, width, height } = this._frame;
    this.graphics.clear().drawImage(this.sheet?.part(x, y, width, height) ?? null);
  }

  override update(): void {
    this.updateFrame();
    this.processTouch();
  }

  updateFrame(): void {
    const frame = this._touching ? this._hotFrame : this._coldFrame;
    if (frame) this.setFrame(...frame);
  }

  setColdFrame(...frame: Frame): void {
    this._coldFrame = frame;
  }
  setHotFrame(...frame: Frame): void {
    this._hotFrame = frame;
  }
  setClickHandler(handler: () => void): void {
    this._clickHandler = handler;
  }
  callClickHandler(): void {
    this._clickHandler?.();
  }

  processTouch(): void {
    if (!this.isActive()) {
      this._touching = false;
      return;
    }
    const touched = this.isButtonTouched();
    if (TouchInput.isTriggered() && touched) this._touching = true;
    if (!this._touching || (touched && !TouchInput.isReleased())) return;
    this._touching = false;
    if (TouchInput.isReleased()) this.callClickHandler();
  }

  isActive(): boolean {
    return true;
  }

  isButtonTouched(): boolean {
    const { x, y } = this.stageToLocal(TouchInput.x, TouchInput.y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }
}
