/** The frame of every window of the map mode: its parts, its size and padding, and how far it is open. */
import type { DisplayNode } from '../../engine/DisplayNode';
import { RichText } from '../../engine/text/RichText';
import { type Bitmap, GameSprite } from '../scene/GameSprite';

/** Counts until the cursor's blink begins anew. */
const BLINK = 40;
/** Where the arrows and the pause sign lie in a window skin. */
const DOWN_ARROW = [132, 60, 24, 12] as const;
const UP_ARROW = [132, 24, 24, 12] as const;
const PAUSE_SIGN = { x: 144, y: 96, size: 24 };

export class WindowFrame extends GameSprite {
  readonly _isWindow = true;
  _cursorRect = { x: 0, y: 0, width: 0, height: 0 };
  _openness = 255;
  _animationCount = 0;
  origin = { x: 0, y: 0 };
  active = true;
  downArrowVisible = false;
  upArrowVisible = false;
  /** The window waits for the player. */
  pause = false;
  /** Which of the two carries the text: the rich text with its colours, or the plain letters. */
  protected showsRichText = false;

  readonly _windowSpriteContainer = new GameSprite();
  readonly _windowBackSprite = new GameSprite();
  readonly _windowFrameSprite = new GameSprite();
  readonly _windowCursorSprite = new GameSprite();
  readonly _windowContentsSprite = new GameSprite();
  readonly _windowContentsText = new RichText();
  readonly _downArrowSprite = new GameSprite();
  readonly _upArrowSprite = new GameSprite();
  readonly _windowPauseSignSprite = new GameSprite();

  private _windowskin: Bitmap | null = null;
  private _padding = 18;
  private _margin = 4;
  private _tone = [0, 0, 0];

  constructor() {
    super();
    this._windowSpriteContainer.addChildren(this._windowBackSprite, this._windowFrameSprite);
    this.addChildren(
      this._windowSpriteContainer,
      this._windowCursorSprite,
      this._windowContentsSprite,
      this._windowContentsText,
      this._downArrowSprite,
      this._upArrowSprite,
      this._windowPauseSignSprite,
    );
  }

  get windowskin(): Bitmap | null {
    return this._windowskin;
  }
  set windowskin(value: Bitmap | null) {
    this._windowskin = value;
  }
  get contents(): Bitmap | null {
    return this._windowContentsSprite.bitmap;
  }
  set contents(value: Bitmap | null) {
    this._windowContentsSprite.bitmap = value;
  }

  override _refresh(): void {
    this._refreshAllParts();
  }

  get padding(): number {
    return this._padding;
  }
  set padding(value: number) {
    this._padding = value;
    this._refreshAllParts();
  }
  get margin(): number {
    return this._margin;
  }
  set margin(value: number) {
    this._margin = value;
    this._refreshAllParts();
  }

  override get opacity(): number {
    return this._windowSpriteContainer.opacity;
  }
  override set opacity(value: number) {
    this._windowSpriteContainer.opacity = value;
  }
  get backOpacity(): number {
    return this._windowBackSprite.opacity;
  }
  set backOpacity(value: number) {
    this._windowBackSprite.opacity = value;
  }
  get contentsOpacity(): number {
    return this._windowContentsSprite.opacity;
  }
  set contentsOpacity(value: number) {
    this._windowContentsSprite.opacity = value;
    this._windowContentsText.alpha = this._windowContentsSprite.alpha;
  }

  /** 0 closed to 255 open: the frame grows from its middle line; a closed window is hidden altogether. */
  get openness(): number {
    return this._openness;
  }
  set openness(value: number) {
    if (value === this._openness) return;
    this._openness = value.clamp(0, 255);
    const open = this._openness / 255;
    this._windowSpriteContainer.scaleY = open;
    this._windowSpriteContainer.y = (this.height / 2) * (1 - open);
    this.visible = this._openness > 0;
  }

  isOpen(): boolean {
    return this._openness >= 255;
  }
  isClosed(): boolean {
    return this._openness <= 0;
  }

  override update(): void {
    if (this.active) this._animationCount += 1;
    super.update();
    this.updateTransform();
  }

  override move(x: number, y: number, width = 0, height = 0): void {
    this.place(x || 0, y || 0);
    if (width === this.width && height === this.height) return;
    this._frame.width = width || 0;
    this._frame.height = height || 0;
    this._refreshAllParts();
  }

  setCursorRect(x = 0, y = 0, width = 0, height = 0): void {
    const [left, top, wide, high] = [x, y, width, height].map(Math.floor) as [number, number, number, number];
    this._cursorRect = { x: left, y: top, width: wide, height: high };
  }

  setTone(red: number, green: number, blue: number): void {
    this._tone = [red, green, blue];
  }
  get tone(): readonly number[] {
    return this._tone;
  }

  /** Puts a child under every part of the window, above those put there before. */
  addChildToBack<T extends DisplayNode>(child: T): T {
    return this.addChildAt(child, this.getChildIndex(this._windowSpriteContainer));
  }

  updateTransform(): void {
    this._updateCursor();
    this._updateArrows();
    this._updatePauseSign();
    this._updateContents();
  }

  _refreshAllParts(): void {
    this._refreshContents();
    this._refreshArrows();
    this._refreshPauseSign();
  }

  private _refreshContents(): void {
    this._windowContentsSprite.move(this.padding, this.padding);
    this._windowContentsText.place(this.padding, this.padding);
  }

  private _refreshArrows(): void {
    this._downArrowSprite.bitmap = this._windowskin;
    this._downArrowSprite.setFrame(...DOWN_ARROW);
    this._downArrowSprite.place(this.width / 2, this.height - 12);
    this._upArrowSprite.bitmap = this._windowskin;
    this._upArrowSprite.setFrame(...UP_ARROW);
    this._upArrowSprite.place(this.width / 2, 12);
  }

  private _refreshPauseSign(): void {
    const sign = this._windowPauseSignSprite;
    sign.bitmap = this._windowskin;
    sign.place(this.width / 2, this.height);
    sign.setFrame(PAUSE_SIGN.x, PAUSE_SIGN.y, PAUSE_SIGN.size, PAUSE_SIGN.size);
    sign.alpha = 0;
  }

  private _updateCursor(): void {
    const blink = this._animationCount % BLINK;
    const dip = this.active ? 8 * Math.min(blink, BLINK - blink) : 0;
    this._windowCursorSprite.alpha = (this.contentsOpacity - dip) / 255;
    this._windowCursorSprite.visible = this.isOpen();
  }

  private _updateArrows(): void {
    this._downArrowSprite.visible = this.isOpen() && this.downArrowVisible;
    this._upArrowSprite.visible = this.isOpen() && this.upArrowVisible;
  }

  private _updateContents(): void {
    const shown = this.isOpen() && this.width > this.padding * 2 && this.height > this.padding * 2;
    this._windowContentsSprite.visible = shown && !this.showsRichText;
    this._windowContentsText.visible = shown && this.showsRichText;
  }

  private _updatePauseSign(): void {
    const column = Math.floor(this._animationCount / 16) % 2;
    const row = Math.floor(this._animationCount / 32) % 2;
    const { x, y, size } = PAUSE_SIGN;
    const sign = this._windowPauseSignSprite;
    sign.alpha = this.pause ? Math.min(sign.alpha + 0.1, 1) : 0;
    sign.setFrame(x + size * column, y + size * row, size, size);
    sign.visible = this.isOpen();
  }
}
