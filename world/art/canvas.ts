/** Tools for everything that is drawn: a canvas, and writing in the project's two fonts. */
import { createRequire } from 'node:module';
import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';
import { charactersIn } from './fonts/covered';

export type Pen = SKRSContext2D;

/** Fonts: "brush" for titles and signs, "hand" for everything else. */
export const faces = {
  brush: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  hand: '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2',
} as const;

export type Typeface = keyof typeof faces;

const { resolve } = createRequire(import.meta.url);

const covered = new Map<Typeface, ReadonlySet<number>>();

function covers(face: Typeface, text: string): boolean {
  if (!covered.has(face)) {
    const file = resolve(faces[face]);
    GlobalFonts.registerFromPath(file, `Drawn ${face}`);
    covered.set(face, charactersIn(file));
  }
  return [...text].every((sign) => covered.get(face)!.has(sign.codePointAt(0)!));
}

/**
 * Font for a text. "hand" also writes rare characters that "brush" lacks. If neither has a character, this throws an
 * error instead of drawing an empty box.
 */
function familyFor(face: Typeface, text: string): string {
  const able = ([face, 'hand'] as const).find((one) => covers(one, text));
  if (!able) throw new Error(`No face has all characters of "${text}"`);
  return `Drawn ${able}`;
}

/**
 * Creates a canvas and calls `draw`, which measures in pixels shown. `scale` is the number of pixels drawn for each of
 * them.
 */
export function drawing(width: number, height: number, draw: (pen: Pen) => void, scale = 1): Canvas {
  const canvas = createCanvas(Math.ceil(width * scale), Math.ceil(height * scale));
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  draw(pen);
  return canvas;
}

interface Writing {
  face?: Typeface;
  align?: 'left' | 'center' | 'right';
  /** Lines around the characters, the widest first. */
  edges?: readonly (readonly [color: string, width: number])[];
}

/** Writes one line of text. `y` is the middle of its height. */
export function write(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  size: number,
  color: string,
  { face = 'brush', align = 'center', edges = [] }: Writing = {},
): void {
  const family = familyFor(face, text);
  pen.save();
  Object.assign(pen, { font: `${size}px "${family}"`, textAlign: align, textBaseline: 'middle' });
  for (const [strokeStyle, lineWidth] of edges) {
    Object.assign(pen, { strokeStyle, lineWidth, lineJoin: 'round' });
    pen.strokeText(text, x, y);
  }
  pen.fillStyle = color;
  pen.fillText(text, x, y);
  pen.restore();
}
