/**
 * Texts in a window, and the escape codes that take effect while a text is typed. Nothing here calls `drawTextEx`,
 * which serves stories.
 */
import { LINE_HEIGHT, textWidth } from '../../../engine/text/textLayout';
import { theme } from '../../../engine/theme/theme';
import { actorName, convertEscapeCharacters, ESCAPE, getRichText, isRichText, partyMemberName } from '../escapeCodes';
import type { Window_Base } from './Window_Base';

export interface TextState {
  text: string;
  /** Index of the next character. */
  index: number;
  x: number;
  y: number;
  /** Left edge of new lines. */
  left: number;
  /** Height of the current line. Nothing here reads it. */
  height: number;
}

type Align = 'left' | 'center' | 'right';

export const PLAIN_LINE = 50;
const FONT_STEP = 12;
const OUTLINE = 3;
const WHITE = '#ffffff';
export const ICON = 32;

export const WindowTexts = {
  convertEscapeCharacters,
  actorName,
  partyMemberName,
  isRichText,
  getRichText,

  resetFontSettings(): void {
    this.fontSize = this.standardFontSize();
  },

  /**
   * Draws a text with escape codes. Returns the width that was written. Without a font and its size nothing is written,
   * and the width is 0.
   */
  drawTextEx(text: string, x: number, y: number, font: string | null = null, fontSize: number | null = null): number {
    if (!text) return 0;
    const state: TextState = { index: 0, x, y, left: x, height: 0, text: this.convertEscapeCharacters(text) };
    state.height = this.calcTextHeight(state, false);
    this.resetFontSettings();
    if (font && fontSize) while (state.index < state.text.length) this.processCharacter(state, font, fontSize);
    return state.x - x;
  },

  /** Processes one unit: a character, a line break, a page break or an escape code. */
  processCharacter(state: TextState, font = theme.font.text, fontSize = 40): void {
    const char = state.text[state.index];
    if (char === '\n') this.processNewLine(state);
    else if (char === '\f') this.processNewPage(state);
    else if (char === ESCAPE) this.processEscapeCharacter(this.obtainEscapeCode(state), state);
    else this.processNormalCharacter(state, font, fontSize);
  },

  processNormalCharacter(state: TextState, font = theme.font.text, fontSize = 40): void {
    const char = String.fromCodePoint(state.text.codePointAt(state.index)!);
    state.index += char.length;
    if (this.isRichText(state.text)) {
      const text = this._windowContentsText;
      const markup = this.getRichText(state.text.slice(0, state.index), fontSize);
      text.set({ text: markup, fontSize, font, wordWrap: true, stroke: OUTLINE, strokeColor: theme.color.ink });
      text.setSize(this.richTextWidth, null).place(state.x, state.y);
      return;
    }
    // Spaces take no room, as in rich texts.
    if (char === ' ') return;
    writeLetter(this, char, state.x, state.y, `${fontSize}px ${font}`, fontSize);
    state.x += fontSize;
  },

  processNewLine(state: TextState): void {
    state.x = state.left;
    if (!this.isRichText(state.text)) state.y += PLAIN_LINE;
    state.height = this.calcTextHeight(state, false);
    state.index += 1;
  },

  processNewPage(state: TextState): void {
    state.index += 1;
  },

  obtainEscapeCode(state: TextState): string {
    state.index += 1;
    const code = /^([$.|^!><{}\\]|[A-Z]+)/i.exec(state.text.slice(state.index))?.[0] ?? '';
    state.index += code.length;
    return code.toUpperCase();
  },

  obtainEscapeParam(state: TextState): number | '' {
    const parameter = /^\[\d+\]/.exec(state.text.slice(state.index))?.[0];
    if (!parameter) return '';
    state.index += parameter.length;
    return Number(parameter.slice(1, -1));
  },

  processEscapeCharacter(code: string, state: TextState): void {
    // Colours are handled by the rich text. Icons are not drawn, but take up space. `{` and `}` don't resize the typed
    // letters, but change what `calcTextHeight` returns.
    if (code === 'C') this.obtainEscapeParam(state);
    else if (code === 'I') this.processDrawIcon(Number(this.obtainEscapeParam(state)), state);
    else if (code === '{') this.makeFontBigger();
    else if (code === '}') this.makeFontSmaller();
  },

  processDrawIcon(iconIndex: number, state: TextState): void {
    this.drawIcon(iconIndex, state.x + 2, state.y + 2);
    state.x += ICON + 4;
  },

  /** Does nothing: windows show neither icons nor faces (see WindowActors). */
  drawIcon(_iconIndex: number, _x: number, _y: number): void {},

  makeFontBigger(): void {
    if (this.fontSize <= 96) this.fontSize += FONT_STEP;
  },

  makeFontSmaller(): void {
    if (this.fontSize >= 24) this.fontSize -= FONT_STEP;
  },

  /** Height of the current line, or of all lines from there on: the largest font size plus 8 pixels for each. */
  calcTextHeight(state: TextState, all: boolean): number {
    const originalSize = this.fontSize;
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
    this.fontSize = originalSize;
    return height;
  },

  textWidth(text: string): number {
    return textWidth(text, { face: theme.font.text, size: this.fontSize, bold: false });
  },

  /** Draws a single line of text. */
  drawText(text: string | number, x: number, y: number, width = 0, align: Align = 'left'): void {
    const { fontSize } = this;
    const anchorX = { left: x, center: x + width / 2, right: x + width }[align];
    const top = y + (this.lineHeight() - fontSize * LINE_HEIGHT) / 2;
    const font = `${fontSize}px ${theme.font.text}`;
    this._windowContentsSprite.graphics.drawText(String(text), anchorX, top, font, WHITE, align);
  },
} satisfies ThisType<Window_Base>;

/**
 * Side of its cell to which a character is aligned. Quotation marks are narrower than the cell and must be close to the
 * quoted text.
 */
function sideOf(char: string): 'left' | 'center' | 'right' {
  if ('“‘'.includes(char)) return 'right';
  return '”’'.includes(char) ? 'left' : 'center';
}
const SIDES = { left: 0, center: 0.5, right: 1 };

/** Draws one character with a shadow, which keeps it readable on any background. */
function writeLetter(window: Window_Base, char: string, x: number, y: number, font: string, cell: number): void {
  const { graphics } = window._windowContentsSprite;
  const side = sideOf(char);
  const anchorX = x + cell * SIDES[side];
  graphics.drawText(char, anchorX + OUTLINE, y + OUTLINE, font, theme.color.ink, side);
  graphics.drawText(char, anchorX, y, font, WHITE, side);
}
