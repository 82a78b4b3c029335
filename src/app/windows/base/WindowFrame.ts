/** Base of all windows of the map mode: parts, size and padding, and the animation of opening. */
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { RichText } from '../../../engine/text/RichText';
import { theme } from '../../../engine/theme/theme';
import { GameSprite } from '../../scene/GameSprite';

/** Length of a blink of the cursor, in steps. */
const BLINK = 40;
/** Distance of the scroll arrows from the upper and lower edge. */
const ARROW_INSET = 18;
/** Movement of the pause sign: its offsets, and the number of steps for which it keeps each one. */
const BOB = { counts: 16, depths: [0, 3, 6, 3] };

/** A small triangle, for the scroll arrows and the pause sign. */
function sign(): GameSprite {
  const sprite = new GameSprite();
  sprite.graphics.drawPath([-13, -7, 13, -7, 0, 9], theme.color.goldLight, theme.color.ink, 2);
  return sprite;
}

export class WindowFrame extends GameSprite {
  readonly _isWindow = true;
  _cursorRect = { x: 0, y: 0, width: 0, height: 0 };
  _openness = 255;
  _animationCount = 0;
  /** The point of the contents that is shown at the upper left. */
  origin = { x: 0, y: 0 };
  active = true;
  downArrowVisible = false;
  upArrowVisible = false;
  /** True while the window waits for the player. */
  pause = false;

  readonly _windowSpriteContainer = new GameSprite();
  readonly _windowBackSprite = new GameSprite();
  readonly _windowFrameSprite = new GameSprite();
  readonly _windowCursorSprite = new GameSprite();
  readonly _windowContentsSprite = new GameSprite();
  /** Text with colours, which lies on the contents. */
  readonly _windowContentsText = new RichText();
  readonly _downArrowSprite = sign();
  readonly _upArrowSprite = sign().scale(1, -1);
  readonly _windowPauseSignSprite = sign();

  private _padding = 18;
  private _margin = 4;
  private _tone = [0, 0, 0];

  constructor() {
    super();
    this._windowSpriteContainer.addChildren(this._windowBackSprite, this._windowFrameSprite);
    this._windowContentsSprite.addChild(this._windowContentsText);
    this.addChildren(
      this._windowSpriteContainer,
      this._windowCursorSprite,
      this._windowContentsSprite,
      this._downArrowSprite,
      this._upArrowSprite,
      this._windowPauseSignSprite,
    );
    this._windowPauseSignSprite.alpha = 0;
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
  }

  /** How far the window is open, from 0 (closed and hidden) to 255. The frame grows from its middle. */
  get openness(): number {
    return this._openness;
  }
  set openness(value: number) {
    if (value === this._openness) return;
    this._openness = value.clamp(0, 255);
    const share = this._openness / 255;
    this._windowSpriteContainer.scaleY = share;
    this._windowSpriteContainer.y = (this.height / 2) * (1 - share);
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
    this._refreshCursor();
  }

  setTone(red: number, green: number, blue: number): void {
    this._tone = [red, green, blue];
  }
  get tone(): readonly number[] {
    return this._tone;
  }

  /** Adds a child behind all parts of the window, but in front of children that were added this way before. */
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
    this._windowFrameSprite.setSize(this.width, this.height);
    this._refreshCursor();
    this._updateContents();
    this._downArrowSprite.place(this.width / 2, this.height - ARROW_INSET);
    this._upArrowSprite.place(this.width / 2, ARROW_INSET);
    this._refreshPauseSign();
  }

  _refreshCursor(): void {
    const { x, y, width, height } = this._cursorRect;
    const { seal, gold } = theme.color;
    const drawing = this._windowCursorSprite.graphics.clear();
    if (width && height) drawing.drawRoundRect(x + this.padding, y + this.padding, width, height, 6, seal, gold, 2);
  }

  _refreshPauseSign(): void {
    this._windowPauseSignSprite.place(this.width / 2, this.height - ARROW_INSET);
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
    const { padding, origin } = this;
    this._windowContentsSprite.place(padding - origin.x, padding - origin.y);
    this._windowContentsSprite.visible = this.isOpen() && this.width > padding * 2 && this.height > padding * 2;
  }

  private _updatePauseSign(): void {
    const sign = this._windowPauseSignSprite;
    sign.alpha = this.pause ? Math.min(sign.alpha + 0.1, 1) : 0;
    sign.pivotY = -BOB.depths[Math.floor(this._animationCount / BOB.counts) % BOB.depths.length]!;
    sign.visible = this.isOpen();
  }
}
