/** Paints laid-out text onto a canvas that is just large enough. */

import type { Font, TextRun } from '../display/Renderer';
import { comingFaces } from '../loader/fonts';
import { textWidth } from '../text/textLayout';
import { theme } from '../theme/theme';

/** Largest side of a texture that every graphics card supports. */
const LARGEST = 4096;

export interface PaintedText {
  canvas: HTMLCanvasElement;
  /** Position of the canvas in the text's coordinates. */
  x: number;
  y: number;
  /** Canvas pixels per pixel of the text. */
  resolution: number;
}

/**
 * CSS font with fallbacks for missing characters. The title font has no digits, and takes thick ones. The last fallback
 * is a complete font, of which the browser loads only the parts that it needs. While the text font is still coming, that
 * would be all of them, ten times as much.
 */
export function cssFont({ face, size, bold }: Font): string {
  const { title, strong, text } = theme.font;
  const next = face === title ? strong : text;
  const whole = comingFaces.has(text) ? '' : '"GameText", ';
  return `${bold ? 'bold ' : ''}${size}px "${face}", "${next}", "${text}", ${whole}sans-serif`;
}

/** Characters are positioned by their measured widths, so kerning and ligatures must be off. */
export function plainLetters(context: CanvasRenderingContext2D): void {
  context.textRendering = 'optimizeSpeed';
  context.fontKerning = 'none';
}

export function paintText(
  runs: readonly TextRun[],
  wantedResolution: number,
  reuse: HTMLCanvasElement | null,
): PaintedText {
  let left = Number.POSITIVE_INFINITY;
  let top = Number.POSITIVE_INFINITY;
  let right = Number.NEGATIVE_INFINITY;
  let bottom = Number.NEGATIVE_INFINITY;
  for (const { text, x, baseline, font, stroke } of runs) {
    const margin = stroke + font.size * 0.12 + 1;
    left = Math.min(left, x - margin);
    right = Math.max(right, x + textWidth(text, font) + margin);
    top = Math.min(top, baseline - font.size - margin);
    bottom = Math.max(bottom, baseline + font.size * 0.25 + margin);
  }
  left = Math.floor(left);
  top = Math.floor(top);
  const resolution = Math.min(wantedResolution, LARGEST / (right - left), LARGEST / (bottom - top));
  const canvas = reuse ?? document.createElement('canvas');
  const width = Math.max(1, Math.ceil((right - left) * resolution));
  const height = Math.max(1, Math.ceil((bottom - top) * resolution));
  const context = canvas.getContext('2d')!;
  if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
  else {
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width, height);
  }
  context.setTransform(resolution, 0, 0, resolution, -left * resolution, -top * resolution);
  plainLetters(context);
  context.lineJoin = 'round';
  for (const { text, x, baseline, font, color, stroke, strokeColor } of runs) {
    context.font = cssFont(font);
    if (stroke > 0) {
      context.lineWidth = stroke * 2;
      context.strokeStyle = strokeColor;
      context.strokeText(text, x, baseline);
    }
    context.fillStyle = color;
    context.fillText(text, x, baseline);
  }
  return { canvas, x: left, y: top, resolution };
}
