/** Paints laid-out text into a canvas, cut to the room that it needs. */
import { textWidth } from '../text/textLayout';
import { theme } from '../theme/theme';
import type { Font, TextRun } from './Renderer';

/** Largest side of a picture that every graphics card takes. */
const LARGEST = 4096;

export interface PaintedText {
  canvas: HTMLCanvasElement;
  /** Place of the canvas in the space of the text. */
  x: number;
  y: number;
  /** Canvas pixels per pixel of the text. */
  resolution: number;
}

/**
 * Some faces lack characters: the title face has no figures. Those are drawn in the face of running text, first in its
 * thick cut, then in the thin one, then in the complete face, which is loaded part by part.
 */
export function cssFont({ face, size, bold }: Font): string {
  return `${bold ? 'bold ' : ''}${size}px "${face}", "${theme.font.strong}", "${theme.font.text}", "GameText", sans-serif`;
}

/** Letters stand where their measured widths put them, so kerning and ligatures must stay off. */
export function plainLetters(context: CanvasRenderingContext2D): void {
  context.textRendering = 'optimizeSpeed';
  context.fontKerning = 'none';
}

export function paintText(runs: readonly TextRun[], wanted: number, reuse: HTMLCanvasElement | null): PaintedText {
  let left = Number.POSITIVE_INFINITY;
  let top = Number.POSITIVE_INFINITY;
  let right = Number.NEGATIVE_INFINITY;
  let bottom = Number.NEGATIVE_INFINITY;
  for (const { text, x, baseline, font, stroke } of runs) {
    const spare = stroke + font.size * 0.12 + 1;
    left = Math.min(left, x - spare);
    right = Math.max(right, x + textWidth(text, font) + spare);
    top = Math.min(top, baseline - font.size - spare);
    bottom = Math.max(bottom, baseline + font.size * 0.25 + spare);
  }
  left = Math.floor(left);
  top = Math.floor(top);
  const resolution = Math.min(wanted, LARGEST / (right - left), LARGEST / (bottom - top));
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
