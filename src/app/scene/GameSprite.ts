/**
 * Base of the display objects of the map mode and of older screens. It has a frame size of its own and is updated in
 * steps.
 */
import '../../engine/base/extensions';
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { Texture } from '../../engine/display/Texture';

export interface Bitmap {
  width: number;
  height: number;
}

type Four = [number, number, number, number];

export class GameSprite extends DisplayNode {
  private static _counter = 0;

  spriteId: number | undefined;
  _isPicture!: boolean;
  opaque!: boolean;
  protected _frame!: { x: number; y: number; width: number; height: number };
  protected _realFrame!: { x: number; y: number; width: number; height: number };
  private _bitmap!: Bitmap | null;
  private _refreshFrame!: boolean;
  private _blendColor!: number[];
  private _colorTone!: number[];

  constructor() {
    super();
    this.resetSprite();
  }

  init(bitmap: Bitmap | null = null): this {
    this.resetSprite();
    this.spriteId = GameSprite._counter++;
    this.bitmap = bitmap;
    return this;
  }

  get bitmap(): Bitmap | null {
    return this._bitmap;
  }
  set bitmap(value: Bitmap | null) {
    if (value === this._bitmap) return;
    this._bitmap = value;
    this._refreshFrame = !!value;
  }

  /** Size of the frame. The size for layouts and edge distances is set by `setSize`. */
  override get width(): number {
    return this._frame.width;
  }
  override set width(value: number) {
    this._frame.width = value;
    this._refresh();
  }
  override get height(): number {
    return this._frame.height;
  }
  override set height(value: number) {
    this._frame.height = value;
    this._refresh();
  }

  override get pressWidth(): number {
    return this.layoutWidth || this._frame.width;
  }
  override get pressHeight(): number {
    return this.layoutHeight || this._frame.height;
  }

  /** `alpha` on a scale from 0 to 255. */
  get opacity(): number {
    return this.alpha * 255;
  }
  set opacity(value: number) {
    this.alpha = value.clamp(0, 255) / 255;
  }

  move(x: number, y: number): void {
    this.place(x, y);
  }

  setFrame(x: number, y: number, width: number, height: number): void {
    this._refreshFrame = false;
    const frame = this._frame;
    if (x === frame.x && y === frame.y && width === frame.width && height === frame.height) return;
    Object.assign(frame, { x, y, width, height });
    this._refresh();
  }

  getBlendColor(): number[] {
    return this._blendColor.clone();
  }
  setBlendColor(color: number[]): void {
    if (!Array.isArray(color)) throw new Error('Argument must be an array');
    if (this._blendColor.equals(color)) return;
    this._blendColor = color.clone();
    this._refresh();
  }

  getColorTone(): number[] {
    return this._colorTone.clone();
  }
  setColorTone(tone: number[]): void {
    if (!Array.isArray(tone)) throw new Error('Argument must be an array');
    if (this._colorTone.equals(tone)) return;
    this._colorTone = tone.clone();
    this._refresh();
  }

  /** Runs one logic step. */
  update(): void {
    this.updateChildren();
  }

  /** Updates all children. The list may change meanwhile, so it is not iterated over. */
  updateChildren(): void {
    for (let index = 0; index < this.numChildren; index++) {
      const child = this.getChildAt(index);
      if (child instanceof GameSprite) child.update();
    }
  }

  /**
   * Draws a part of a tile sheet. Source coordinates count two per pixel of the sheet. A pixel at the edges is left out
   * so that neighbouring tiles don't show.
   */
  bltImage(
    source: Texture,
    sx: number,
    sy: number,
    sw: number,
    sh: number,
    dx: number,
    dy: number,
    dw: number,
    dh: number,
  ): void {
    this.graphics.drawImage(source.part(sx / 2, sy / 2 + 1, sw / 2 - 1, sh / 2 - 2), dx, dy, dw, dh);
  }

  /** Called when frame, colour or tone have changed. */
  _refresh(): void {}

  _onBitmapLoad(loaded: Bitmap): void {
    if (loaded === this._bitmap && this._refreshFrame) {
      this._refreshFrame = false;
      this._frame.width = loaded.width;
      this._frame.height = loaded.height;
    }
    this._refresh();
  }

  _isInBitmapRect(x: number, y: number, width: number, height: number): boolean {
    const bitmap = this._bitmap;
    return !!bitmap && x + width > 0 && y + height > 0 && x < bitmap.width && y < bitmap.height;
  }

  _needsTint(): boolean {
    return this._colorTone.some((value) => value !== 0) || this._blendColor[3]! > 0;
  }

  private resetSprite(): void {
    this._bitmap = null;
    this._frame = { x: 0, y: 0, width: 0, height: 0 };
    this._realFrame = { x: 0, y: 0, width: 0, height: 0 };
    this._blendColor = [0, 0, 0, 0] satisfies Four;
    this._colorTone = [0, 0, 0, 0] satisfies Four;
    this._refreshFrame = false;
    this._isPicture = false;
    this.opaque = false;
  }
}
