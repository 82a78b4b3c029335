/** Breaks text into lines and positions its pieces, without drawing anything. */
import { type Font, renderer, type TextBlock, type TextRun } from '../display/Renderer';

export interface TextStyle extends Font {
  color: string;
  stroke: number;
  strokeColor: string;
}

/** A piece of a paragraph: text in one style, or a picture. */
export type TextPiece = { text: string; style: TextStyle } | { image: string; width: number; height: number };

export interface PlacedImage {
  address: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface TextOptions {
  /** Available width; null when the text determines it. */
  width: number | null;
  wrap: boolean;
  align: 'left' | 'center' | 'right';
  /** Extra pixels between lines. */
  leading: number;
  /** Height of an empty line. */
  emptyLine: number;
}

export interface TextLayout extends TextBlock {
  images: readonly PlacedImage[];
  lines: number;
}

/** Height of a line and position of its baseline, relative to the font size. */
export const LINE_HEIGHT = 1.2;
export const BASELINE = 0.98;

/**
 * Text that must not be broken: a Latin word or number, or one other character, together with opening punctuation
 * before it and closing punctuation after it.
 */
const UNIT = /[“‘「『《〈（【]*(?:[A-Za-z0-9À-ɏ_%+\-.,:/'#@&]+|[\s\S])[，。！？；：、）》〉」』】”’…!?;)]*/gu;

interface Unit {
  piece: TextPiece;
  text: string;
  width: number;
}

const styleOf = (piece: TextPiece) => ('style' in piece ? piece.style : null);

export function textWidth(text: string, font: Font): number {
  let width = 0;
  for (const char of text) width += renderer.charWidth(char, font);
  return width;
}

export function layoutText(paragraphs: readonly (readonly TextPiece[])[], options: TextOptions): TextLayout {
  const limit = options.wrap && options.width !== null ? options.width : Number.POSITIVE_INFINITY;
  const lines = paragraphs.flatMap((paragraph) => breakLines(paragraph, limit));
  const widths = lines.map((line) => line.reduce((sum, unit) => sum + unit.width, 0));
  const width = Math.max(0, ...widths);
  const field = options.width ?? width;
  const runs: TextRun[] = [];
  const images: PlacedImage[] = [];
  let top = 0;
  lines.forEach((line, index) => {
    const size = Math.max(0, ...line.map((unit) => styleOf(unit.piece)?.size ?? 0));
    const pictures = line.map(({ piece }) => ('image' in piece ? piece.height : 0));
    const height = Math.max(line.length ? size * LINE_HEIGHT : options.emptyLine, ...pictures);
    const baseline = top + (height - size * LINE_HEIGHT) / 2 + size * BASELINE;
    const spare = field - widths[index]!;
    let x = options.align === 'center' ? spare / 2 : options.align === 'right' ? spare : 0;
    for (const { piece, text, width: advance } of line) {
      if ('image' in piece) {
        const y = top + (height - piece.height) / 2;
        if (piece.image) images.push({ address: piece.image, x, y, width: piece.width, height: piece.height });
      } else appendRun(runs, text, x, baseline, piece.style);
      x += advance;
    }
    top += height + (index < lines.length - 1 ? options.leading : 0);
  });
  return { width, height: top, runs, images, lines: lines.length };
}

/** Adds text to the last run if that has the same style and ends here. */
function appendRun(runs: TextRun[], text: string, x: number, baseline: number, style: TextStyle): void {
  const last = runs.at(-1);
  if (last && last.baseline === baseline && last.font === style && last.x + textWidth(last.text, style) === x) {
    runs[runs.length - 1] = { ...last, text: last.text + text };
    return;
  }
  const { color, stroke, strokeColor } = style;
  runs.push({ text, x, baseline, font: style, color, stroke, strokeColor });
}

const isBlank = (unit?: Unit) => unit?.text === ' ' || unit?.text === '\t';

function breakLines(paragraph: readonly TextPiece[], limit: number): Unit[][] {
  const lines: Unit[][] = [[]];
  let used = 0;
  const add = (unit: Unit) => {
    if (used + unit.width > limit + 0.01 && used > 0) {
      // A space at a line break is dropped.
      if (isBlank(lines.at(-1)!.at(-1))) lines.at(-1)!.pop();
      lines.push([]);
      used = 0;
      if (isBlank(unit)) return;
    }
    lines.at(-1)!.push(unit);
    used += unit.width;
  };
  for (const piece of paragraph) {
    if ('image' in piece) {
      add({ piece, text: '', width: piece.width });
      continue;
    }
    if (limit === Number.POSITIVE_INFINITY) {
      if (piece.text) add({ piece, text: piece.text, width: textWidth(piece.text, piece.style) });
      continue;
    }
    for (const [text] of piece.text.matchAll(UNIT)) {
      const width = textWidth(text, piece.style);
      if (width <= limit) add({ piece, text, width });
      else for (const char of text) add({ piece, text: char, width: renderer.charWidth(char, piece.style) });
    }
  }
  return lines;
}
