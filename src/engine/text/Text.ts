/** Text in one style. Its measured size is available as soon as the text is set. */
import { DisplayNode } from '../display/DisplayNode';
import { theme } from '../theme/theme';
import {
  LINE_HEIGHT,
  layoutText,
  type PlacedImage,
  type TextLayout,
  type TextPiece,
  type TextStyle,
  textWidth,
} from './textLayout';

export interface TextProperties {
  text: string;
  color: string;
  font: string;
  fontSize: number;
  bold: boolean;
  stroke: number;
  strokeColor: string;
  align: 'left' | 'center' | 'right';
  valign: 'top' | 'middle' | 'bottom';
  wordWrap: boolean;
  leading: number;
  overflow: 'visible' | 'hidden' | 'scroll';
  /** Largest width of a line: a wider text gets a smaller font. 0 for no limit. */
  fit: number;
}

const DEFAULTS: TextProperties = {
  text: '',
  color: '#000000',
  font: '',
  fontSize: 20,
  bold: false,
  stroke: 0,
  strokeColor: '#000000',
  align: 'left',
  valign: 'top',
  wordWrap: false,
  leading: 0,
  overflow: 'visible',
  fit: 0,
};

export class Text extends DisplayNode implements TextProperties {
  protected look: TextProperties;
  private layout: TextLayout | null = null;
  /** Font size, which is smaller than the one in `look` where the text has to fit. */
  private letterSize = 0;
  /** True while parent and children are told about a new size. The text is already laid out for it. */
  private isNotifying = false;
  private _scrollX = 0;
  private _scrollY = 0;

  constructor(properties: Partial<TextProperties> = {}) {
    super();
    this.look = { ...DEFAULTS, ...properties };
    this.changed();
  }

  /** Changes several properties at once. */
  set(properties: Partial<TextProperties>): this {
    const keys = Object.keys(properties) as (keyof TextProperties)[];
    if (keys.every((key) => properties[key] === this.look[key])) return this;
    this.look = { ...this.look, ...properties };
    this.changed();
    return this;
  }

  get text(): string {
    return this.look.text;
  }
  set text(value: string) {
    this.set({ text: value === undefined || value === null ? '' : String(value) });
  }
  get color(): string {
    return this.look.color;
  }
  set color(color: string) {
    this.set({ color });
  }
  /** Name of the font; "" for the default one. */
  get font(): string {
    return this.look.font;
  }
  set font(font: string) {
    this.set({ font });
  }
  get fontSize(): number {
    return this.look.fontSize;
  }
  set fontSize(fontSize: number) {
    this.set({ fontSize });
  }
  get bold(): boolean {
    return this.look.bold;
  }
  set bold(bold: boolean) {
    this.set({ bold });
  }
  get stroke(): number {
    return this.look.stroke;
  }
  set stroke(stroke: number) {
    this.set({ stroke });
  }
  get strokeColor(): string {
    return this.look.strokeColor;
  }
  set strokeColor(strokeColor: string) {
    this.set({ strokeColor });
  }
  get align(): TextProperties['align'] {
    return this.look.align;
  }
  set align(align: TextProperties['align']) {
    this.set({ align });
  }
  get valign(): TextProperties['valign'] {
    return this.look.valign;
  }
  set valign(valign: TextProperties['valign']) {
    this.set({ valign });
  }
  get wordWrap(): boolean {
    return this.look.wordWrap;
  }
  set wordWrap(wordWrap: boolean) {
    this.set({ wordWrap });
  }
  get leading(): number {
    return this.look.leading;
  }
  set leading(leading: number) {
    this.set({ leading });
  }
  get overflow(): TextProperties['overflow'] {
    return this.look.overflow;
  }
  set overflow(overflow: TextProperties['overflow']) {
    this.set({ overflow });
  }

  get fit(): number {
    return this.look.fit;
  }
  set fit(fit: number) {
    this.set({ fit });
  }

  get textWidth(): number {
    return this.layout?.width ?? 0;
  }
  get textHeight(): number {
    return this.layout?.height ?? 0;
  }
  get maxScrollX(): number {
    return Math.max(0, this.textWidth - this.layoutWidth);
  }
  get maxScrollY(): number {
    return Math.max(0, this.textHeight - this.layoutHeight);
  }
  get scrollX(): number {
    return this._scrollX;
  }
  set scrollX(value: number) {
    this._scrollX = Math.min(Math.max(value, 0), this.maxScrollX);
    this.show();
  }
  get scrollY(): number {
    return this._scrollY;
  }
  set scrollY(value: number) {
    this._scrollY = Math.min(Math.max(value, 0), this.maxScrollY);
    this.show();
  }

  /** Index in `text` of the character of the first line that is nearest to `x`, where a press puts the caret. */
  caretAt(x: number): number {
    const [run] = this.layout?.runs ?? [];
    let edge = (run?.x ?? 0) - this._scrollX;
    let index = 0;
    for (const char of run?.text ?? '') {
      const width = textWidth(char, run!.font);
      if (x < edge + width / 2) break;
      edge += width;
      index += char.length;
    }
    return index;
  }

  protected override get contentWidth(): number {
    return this.textWidth;
  }
  protected override get contentHeight(): number {
    return this.textHeight;
  }

  /** Style of the text; in a rich text, of all pieces without one of their own. */
  style(): TextStyle {
    const { font, bold, color, stroke, strokeColor } = this.look;
    return { face: font || theme.font.text, size: this.letterSize, bold, color, stroke, strokeColor };
  }

  /** Splits the text into paragraphs of pieces. Rich texts parse their markup here. */
  protected paragraphs(): TextPiece[][] {
    const style = this.style();
    return this.look.text.split(/\r\n|\n|\r/).map((text) => (text ? [{ text, style }] : []));
  }

  protected override sizeChanged(): void {
    if (this.layout && !this.isNotifying) this.updateLayout();
  }

  protected changed(): void {
    const { textWidth, textHeight } = this;
    this.updateLayout();
    if (textWidth === this.textWidth && textHeight === this.textHeight) return;
    this.isNotifying = true;
    this.resized();
    this.isNotifying = false;
  }

  /** Called with the positions of the pictures, which only rich texts have. */
  protected showImages(_images: readonly PlacedImage[], _dx: number, _dy: number): void {}

  private updateLayout(): void {
    const { fontSize, fit } = this.look;
    this.letterSize = fontSize;
    this.layout = this.newLayout();
    if (fit && this.layout.width > fit) {
      // Pictures keep their size, so the letters make room for them.
      const pictures = this.layout.images.reduce((sum, { width }) => sum + width, 0);
      this.letterSize = Math.max(1, Math.floor((fontSize * (fit - pictures)) / (this.layout.width - pictures)));
      this.layout = this.newLayout();
    }
    this._scrollX = Math.min(this._scrollX, this.maxScrollX);
    this._scrollY = Math.min(this._scrollY, this.maxScrollY);
    this.show();
  }

  private newLayout(): TextLayout {
    const { wordWrap, align, leading, fontSize } = this.look;
    return layoutText(this.paragraphs(), {
      width: this.hasWidth ? this.layoutWidth : null,
      wrap: wordWrap,
      align,
      leading,
      emptyLine: fontSize * LINE_HEIGHT,
    });
  }

  private show(): void {
    const { layout: laid } = this;
    if (!laid) return;
    const isClipped = this.look.overflow !== 'visible';
    const spare = this.hasHeight ? this.layoutHeight - laid.height : 0;
    const shift = this.look.valign === 'middle' ? spare / 2 : this.look.valign === 'bottom' ? spare : 0;
    const dx = -this._scrollX;
    const dy = (isClipped ? Math.max(shift, 0) : shift) - this._scrollY;
    const shifted = laid.runs.map((run) => (dx || dy ? { ...run, x: run.x + dx, baseline: run.baseline + dy } : run));
    const runs = isClipped
      ? shifted.filter(({ baseline, font }) => baseline > 0 && baseline - font.size < this.layoutHeight)
      : shifted;
    this.clip = isClipped;
    this.showImages(laid.images, dx, dy);
    this.drawn.text(
      runs.some((run) => run.text.trim() !== '') ? { width: laid.width, height: laid.height, runs } : null,
    );
  }
}
