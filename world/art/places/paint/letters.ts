/** Characters written with the brush: signs of shops, names of gates, banners. */
import { createRequire } from 'node:module';
import { GlobalFonts } from '@napi-rs/canvas';
import { gold, goldLight, lacquer } from './colors';
import { block, type Pen, stroke } from './paths';
import { boxed } from './things';

const BRUSH = 'Places Brush';
const PRINT = 'Places Print';
const files = {
  [BRUSH]: '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
  [PRINT]: '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2',
};

interface Look {
  /** The heavy printed face in place of the brush. */
  bold?: boolean;
  /** Only a line of this width round the characters. */
  outline?: number;
}

/** Writes a text whose middle is at x, y. */
export function write(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  size: number,
  color: string,
  { bold, outline }: Look = {},
): void {
  const face = bold ? PRINT : BRUSH;
  if (!GlobalFonts.has(face)) GlobalFonts.registerFromPath(createRequire(import.meta.url).resolve(files[face]), face);
  Object.assign(pen, { font: `${size}px "${face}"`, textAlign: 'center', textBaseline: 'middle' });
  if (!outline) {
    pen.fillStyle = color;
    return pen.fillText(text, x, y);
  }
  Object.assign(pen, { strokeStyle: color, lineWidth: outline, lineJoin: 'round' });
  pen.strokeText(text, x, y);
}

/** A lacquer board with a gold line. */
export function board(pen: Pen, text: string, x: number, y: number, size = 26): void {
  const [width, height] = [text.length * size + 24, size + 14];
  boxed(pen, x - width / 2, y - height / 2, width, height, lacquer, 2.4, 3);
  stroke(pen, block(x - width / 2 + 3.5, y - height / 2 + 3.5, width - 7, height - 7, 1), gold, 1.5);
  write(pen, text, x, y + 1, size, goldLight);
}
