/** A window with texts: standard measures, opening and closing, and the codes that act while a text is typed. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { stageSize } from '../../engine/display/stageSize';
import { LINE_HEIGHT, textWidth } from '../../engine/text/textLayout';
import { theme } from '../../engine/theme/theme';
import { GameDataManager } from '../../state/GameDataManager';
import { GameSprite } from '../scene/GameSprite';
import { actorName, convertEscapeCharacters, ESCAPE, getRichText, isRichText, partyMemberName } from './escapeCodes';
import { WindowFrame } from './WindowFrame';

export interface TextState {
  text: string;
  /** Place of the next character. */
  index: number;
  x: number;
  y: number;
  /** Where a new line starts. */
  left: number;
  height: number;
}

type Align = 'left' | 'center' | 'right';

const OPENING_STEP = 32;
export const PLAIN_LINE = 50;
const FONT_STEP = 12;
const OUTLINE = 3;
export const ICON = 32;

export class Window_Text extends WindowFrame {
  _opening = false;
  _closing = false;
  _dimmerSprite: GameSprite | null = null;
  fontSize = 40;
  /** Room for a line of a text with colours. */
  protected richTextWidth = 800;
  private hasPaper = false;

  override init(): this {
    this.updatePadding();
    this.updateBackOpacity();
    this.updateTone();
    this.createContents();
    this._opening = false;
    this._closing = false;
    this._dimmerSprite = null;
    return this;
  }

  lineHeight(): number {
    return 60;
  }
  standardFontFace(): string {
    if (GameDataManager.isChinese()) return 'SimHei, Heiti TC, sans-serif';
    return GameDataManager.isKorean() ? 'Dotum, AppleGothic, sans-serif' : 'GameFont';
  }
  standardFontSize(): number {
    return 28;
  }
  standardPadding(): number {
    return 18;
  }
  textPadding(): number {
    return 6;
  }
  standardBackOpacity(): number {
    return 192;
  }
  translucentOpacity(): number {
    return 160;
  }

  updatePadding(): void {
    this.padding = this.standardPadding();
  }
  updateBackOpacity(): void {
    this.backOpacity = this.standardBackOpacity();
  }
  updateTone(): void {
    const [red = 0, green = 0, blue = 0] = GameDataManager.windowTone() ?? [];
    this.setTone(red, green, blue);
  }
  createContents(): void {
    this.resetFontSettings();
  }

  contentsWidth(): number {
    return this.width - this.standardPadding() * 2;
  }
  contentsHeight(): number {
    return this.height - this.standardPadding() * 2;
  }
  fittingHeight(numLines: number): number {
    return numLines * this.lineHeight() + this.standardPadding() * 2;
  }

  override update(): void {
    super.update();
    this.updateTone();
    this.updateOpen();
    this.updateClose();
    this.updateBackgroundDimmer();
  }

  updateOpen(): void {
    if (!this._opening) return;
    this.openness += OPENING_STEP;
    if (this.isOpen()) this._opening = false;
  }

  updateClose(): void {
    if (!this._closing) return;
    this.openness -= OPENING_STEP;
    if (this.isClosed()) this._closing = false;
  }

  open(): void {
    if (!this.isOpen()) this._opening = true;
    this._closing = false;
  }

  close(): void {
    if (!this.isClosed()) this._closing = true;
    this._opening = false;
  }

  isOpening(): boolean {
    return this._opening;
  }
  isClosing(): boolean {
    return this._closing;
  }
  show(): void {
    this.visible = true;
  }
  hide(): void {
    this.visible = false;
  }
  activate(): void {
    this.active = true;
  }
  deactivate(): void {
    this.active = false;
  }

  // ---------------------------------------------------------------- paper and letters

  /** Lays a paper panel under the window, which is written on in ink as long as it shows. */
  protected layPaper(paper: DisplayNode): void {
    this._windowFrameSprite.addChild(paper);
    this.hasPaper = true;
  }
  protected get onPaper(): boolean {
    return this.hasPaper && this.opacity > 0;
  }

  resetFontSettings(): void {
    this.fontSize = this.standardFontSize();
  }

  // ---------------------------------------------------------------- texts with escape codes

  convertEscapeCharacters = convertEscapeCharacters;
  actorName = actorName;
  partyMemberName = partyMemberName;
  isRichText = isRichText;
  getRichText = getRichText;

  /** Shows a text with its codes and tells how far the pen moved. */
  drawTextEx(text: string, x: number, y: number, font: string | null = null, fontSize: number | null = null): number {
    if (!text) return 0;
    const state: TextState = { index: 0, x, y, left: x, height: 0, text: this.convertEscapeCharacters(text) };
    state.height = this.calcTextHeight(state, false);
    this.resetFontSettings();
    if (font && fontSize) while (state.index < state.text.length) this.processCharacter(state, font, fontSize);
    return state.x - x;
  }

  /** One unit: a character, a line break, a page break or a whole code. */
  processCharacter(state: TextState, font = theme.font.text, fontSize = 40): void {
    const char = state.text[state.index];
    if (char === '\n') this.processNewLine(state);
    else if (char === '\f') this.processNewPage(state);
    else if (char === ESCAPE) this.processEscapeCharacter(this.obtainEscapeCode(state), state);
    else this.processNormalCharacter(state, font, fontSize);
  }

  processNormalCharacter(state: TextState, font = theme.font.text, fontSize = 40): void {
    const char = String.fromCodePoint(state.text.codePointAt(state.index)!);
    state.index += char.length;
    if (this.isRichText(state.text)) {
      const text = this._windowContentsText;
      const markup = this.getRichText(state.text.slice(0, state.index), fontSize, this.onPaper);
      const stroke = this.onPaper ? 0 : OUTLINE;
      text.set({ text: markup, fontSize, font, wordWrap: true, stroke, strokeColor: theme.color.ink });
      text.setSize(this.richTextWidth, null).place(state.x, state.y);
      return;
    }
    if (char === ' ') return;
    this.writeLetter(char, state.x, state.y, `${fontSize}px ${font}`, fontSize);
    state.x += fontSize;
  }

  /** Every letter stands in the middle of a cell; without paper it casts a shadow, so that it can be read anywhere. */
  private writeLetter(char: string, x: number, y: number, font: string, cell: number): void {
    const { graphics } = this._windowContentsSprite;
    const middle = x + cell / 2;
    const { ink } = theme.color;
    if (!this.onPaper) graphics.drawText(char, middle + OUTLINE, y + OUTLINE, font, ink, 'center');
    graphics.drawText(char, middle, y, font, this.onPaper ? ink : '#ffffff', 'center');
  }

  processNewLine(state: TextState): void {
    state.x = state.left;
    if (!this.isRichText(state.text)) state.y += PLAIN_LINE;
    state.height = this.calcTextHeight(state, false);
    state.index += 1;
  }

  processNewPage(state: TextState): void {
    state.index += 1;
  }

  obtainEscapeCode(state: TextState): string {
    state.index += 1;
    const code = /^([$.|^!><{}\\]|[A-Z]+)/i.exec(state.text.slice(state.index))?.[0] ?? '';
    state.index += code.length;
    return code.toUpperCase();
  }

  obtainEscapeParam(state: TextState): number | '' {
    const parameter = /^\[\d+\]/.exec(state.text.slice(state.index))?.[0];
    if (!parameter) return '';
    state.index += parameter.length;
    return Number(parameter.slice(1, -1));
  }

  processEscapeCharacter(code: string, state: TextState): void {
    // Colours are those of the rich text, icons leave their room free.
    if (code === 'C') this.obtainEscapeParam(state);
    else if (code === 'I') this.processDrawIcon(Number(this.obtainEscapeParam(state)), state);
    else if (code === '{') this.makeFontBigger();
    else if (code === '}') this.makeFontSmaller();
  }

  processDrawIcon(iconIndex: number, state: TextState): void {
    this.drawIcon(iconIndex, state.x + 2, state.y + 2);
    state.x += ICON + 4;
  }

  drawIcon(_iconIndex: number, _x: number, _y: number): void {}

  makeFontBigger(): void {
    if (this.fontSize <= 96) this.fontSize += FONT_STEP;
  }
  makeFontSmaller(): void {
    if (this.fontSize >= 24) this.fontSize -= FONT_STEP;
  }

  /** Height of the line at the pen, or of all lines from there on: each takes its largest letters and 8 pixels. */
  calcTextHeight(state: TextState, all: boolean): number {
    const before = this.fontSize;
    const lines = state.text.slice(state.index).split('\n');
    let height = 0;
    for (const line of all ? lines : lines.slice(0, 1)) {
      let largest = this.fontSize;
      for (const [code] of line.matchAll(/\x1b[{}]/g)) {
        if (code === `${ESCAPE}{`) this.makeFontBigger();
        else this.makeFontSmaller();
        largest = Math.max(largest, this.fontSize);
      }
      height += largest + 8;
    }
    this.fontSize = before;
    return height;
  }

  textWidth(text: string): number {
    return textWidth(text, { face: theme.font.text, size: this.fontSize, bold: false });
  }

  /** One text in a line of the contents. */
  drawText(text: string | number, x: number, y: number, width = 0, align: Align = 'left'): void {
    const { fontSize } = this;
    const at = { left: x, center: x + width / 2, right: x + width }[align];
    const top = y + (this.lineHeight() - fontSize * LINE_HEIGHT) / 2;
    const font = `${fontSize}px ${theme.font.text}`;
    const color = this.onPaper ? theme.color.ink : '#ffffff';
    this._windowContentsSprite.graphics.drawText(String(text), at, top, font, color, align);
  }

  // ---------------------------------------------------------------- background

  /** 0 the frame, 1 a dimmed background, 2 nothing. */
  setBackgroundType(type: number): void {
    this.opacity = type === 0 ? 255 : 0;
    if (type === 1) this.showBackgroundDimmer();
    else this.hideBackgroundDimmer();
  }

  showBackgroundDimmer(): void {
    this._dimmerSprite ??= this.addChildToBack(new GameSprite());
    const dimmer = this._dimmerSprite;
    if (dimmer.width !== this.width || dimmer.height !== this.height) this.refreshDimmerBitmap();
    dimmer.visible = true;
    this.updateBackgroundDimmer();
  }

  hideBackgroundDimmer(): void {
    if (this._dimmerSprite) this._dimmerSprite.visible = false;
  }

  updateBackgroundDimmer(): void {
    if (this._dimmerSprite) this._dimmerSprite.opacity = this.openness;
  }

  dimColor1 = () => 'rgba(0, 0, 0, 0.6)';
  dimColor2 = () => 'rgba(0, 0, 0, 0)';

  /** A dark band that fades out above and below. */
  refreshDimmerBitmap(): void {
    const dimmer = this._dimmerSprite!;
    const { width, height } = this;
    const colors = [this.dimColor2(), this.dimColor1(), this.dimColor1(), this.dimColor2()];
    dimmer.graphics.clear().drawGradient(0, 0, width, height, colors);
    dimmer.width = width;
    dimmer.height = height;
  }

  canvasToLocalX(x: number): number {
    return x - this.localToStage(0, 0).x;
  }
  canvasToLocalY(y: number): number {
    return y - this.localToStage(0, 0).y;
  }

  protected get stageWidth(): number {
    return stageSize.width;
  }
  protected get stageHeight(): number {
    return stageSize.height;
  }
}
