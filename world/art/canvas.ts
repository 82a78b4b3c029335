/** What everybody who draws needs: a canvas, the project's two hands of writing, and drawings that come as SVG. */
import { createRequire } from 'node:module';
import { type Canvas, createCanvas, GlobalFonts, loadImage, type SKRSContext2D } from '@napi-rs/canvas';

export type Pen = SKRSContext2D;

/** Titles and signs are written with the brush, everything else in the hand of a copyist. */
export const faces = {
  brush: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  hand: '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2',
} as const;

export type Face = keyof typeof faces;

const { resolve } = createRequire(import.meta.url);

/** A canvas on which `draw` works in the size as shown; `scale` tells how many pixels each of them gets. */
export function drawing(width: number, height: number, draw: (pen: Pen) => void, scale = 1): Canvas {
  const canvas = createCanvas(Math.ceil(width * scale), Math.ceil(height * scale));
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  draw(pen);
  return canvas;
}

interface Writing {
  face?: Face;
  align?: 'left' | 'center' | 'right';
  /** Lines around the characters, the widest first. */
  edges?: readonly (readonly [color: string, width: number])[];
}

/** Writes one line; its middle lies at the height y. */
export function write(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  size: number,
  color: string,
  { face = 'brush', align = 'center', edges = [] }: Writing = {},
): void {
  const family = `Drawn ${face}`;
  if (!GlobalFonts.has(family)) GlobalFonts.registerFromPath(resolve(faces[face]), family);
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

/** An SVG text as a picture of the given size. Texts in it lose their outlines: write them on the canvas. */
export async function fromSvg(svg: string, width: number, height: number): Promise<Canvas> {
  const image = await loadImage(Buffer.from(svg));
  return drawing(width, height, (pen) => pen.drawImage(image, 0, 0, width, height));
}
