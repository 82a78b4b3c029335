/** HTML text field, placed exactly over the text of the input that has the focus. */

import { takerAt } from '../input/pointer';
import { type TypedNode, type TypingField, typing } from '../input/typing';
import { cssFont } from '../render/textPainter';
import { BASELINE } from '../text/textLayout';
import { eachFrame } from '../time/frames';

/** Browsers draw a caret one pixel wide. To make it wider, the field is this many times smaller and then scaled up. */
const CARET = 3;

/** Size of the smallest letters that the browser draws. Its user can choose one, and on a canvas it doesn't apply. */
function smallestSize(): number {
  const letter = Object.assign(document.createElement('span'), { textContent: '国' });
  letter.style.cssText = 'position: fixed; font: 1px sans-serif';
  document.body.append(letter);
  const { width } = letter.getBoundingClientRect();
  letter.remove();
  return width;
}

export class PageField implements TypingField {
  private readonly input = document.createElement('input');
  private readonly pen = document.createElement('canvas').getContext('2d')!;
  private readonly smallest = smallestSize();
  private node: TypedNode | null = null;
  private composing = false;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly stageSize: { width: number; height: number },
  ) {
    const { input, pen } = this;
    // As in page.css: Chromium rounds the measures of the letters accordingly.
    pen.textRendering = 'geometricPrecision';
    input.autocomplete = 'off';
    input.spellcheck = false;
    input.hidden = true;
    document.body.append(input);
    input.addEventListener('compositionstart', () => {
      this.composing = true;
    });
    input.addEventListener('compositionend', () => {
      this.composing = false;
      typing.write(input.value);
    });
    input.addEventListener('input', () => {
      if (!this.composing) typing.write(input.value);
    });
    input.addEventListener('keydown', (event) => {
      // Keys that are pressed in the field must not control the game.
      event.stopPropagation();
      if (!event.isComposing && (event.key === 'Enter' || event.key === 'Escape')) typing.end();
    });
    input.addEventListener('blur', () => typing.end());
    eachFrame('draw', () => this.place());
  }

  open(node: TypedNode, caret: number): void {
    const { input } = this;
    this.node = node;
    this.showTexts(0);
    input.value = node.text;
    input.placeholder = node.promptNode.text;
    input.readOnly = !node.editable;
    input.inputMode = node.type === 'number' ? 'numeric' : 'text';
    input.hidden = false;
    this.place();
    input.focus({ preventScroll: true });
    if (node.choosesAll) input.select();
    else input.setSelectionRange(caret, caret);
  }

  update(text: string): void {
    const { input } = this;
    if (input.value === text) return;
    const oldCaret = input.selectionStart ?? input.value.length;
    const caret = oldCaret < input.value.length ? Math.min(oldCaret, text.length) : text.length;
    input.value = text;
    input.setSelectionRange(caret, caret);
  }

  close(): void {
    // Phone keyboards compose each word until a space follows, so a press on a button may come in the middle.
    if (this.composing) this.node?.typed(this.input.value);
    this.showTexts(1);
    this.node = null;
    this.composing = false;
    this.input.hidden = true;
    this.input.blur();
  }

  /** Hides the input's own texts while the field is open, which shows them itself. */
  private showTexts(alpha: number): void {
    if (this.node) this.node.textNode.alpha = this.node.promptNode.alpha = alpha;
  }

  private place(): void {
    const { node } = this;
    if (!node) return;
    // If something covers the input by now, the field would lie over that.
    const middle = node.localToStage(node.layoutWidth / 2, node.layoutHeight / 2);
    if (!node.contains(takerAt(middle.x, middle.y))) return typing.end();
    const { textNode, promptNode } = node;
    const box = this.canvas.getBoundingClientRect();
    const from = textNode.localToStage(0, 0);
    const to = textNode.localToStage(textNode.layoutWidth, 0);
    const zoom = box.width / this.stageSize.width;
    const width = (to.x - from.x) * zoom;
    const style = textNode.style();
    const size = (style.size * width) / (textNode.layoutWidth || 1);
    const scale = Math.min(CARET, size / this.smallest);
    const font = cssFont({ ...style, size: size / scale });
    // Browsers round both to whole pixels of the screen. A line of just that height has its baseline at the ascent.
    const fineness = window.devicePixelRatio || 1;
    this.pen.font = cssFont({ ...style, size: (size / scale) * fineness });
    const measures = this.pen.measureText('');
    const ascent = measures.fontBoundingBoxAscent / fineness;
    const descent = measures.fontBoundingBoxDescent / fineness;
    const lineHeight = `${ascent + descent}px`;
    Object.assign(this.input.style, {
      font,
      width: `${width / scale}px`,
      height: lineHeight,
      lineHeight,
      transform: `scale(${scale})`,
      left: `${box.left + from.x * zoom}px`,
      top: `${box.top + from.y * zoom + size * BASELINE - ascent * scale}px`,
      color: style.color,
      textAlign: textNode.align,
    });
    this.input.style.setProperty('--prompt', promptNode.color);
  }
}
