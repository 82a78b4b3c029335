/** Figures of loose parts that animations move. Draws the parts, packs them into one picture and lists their joints. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { AnimationEntry, PartEntry, PictureEntry, SkeletonFile } from '../../../../src/engine/skeleton/format';
import type { Pen } from '../../places/paint/paths';
import { type FigurePart, paintFigure } from '../battlers/drawing';

export interface Puppet {
  /** Drawings by name. A drawing turns about its point 0, 0, the joint. */
  pictures: Readonly<Record<string, FigurePart | ((pen: Pen) => void)>>;
  /** Parts of the figure. A part without a picture shows the one of its own name. */
  parts: readonly PartEntry[];
  animations: Readonly<Record<string, AnimationEntry>>;
  bounds?: SkeletonFile['bounds'];
  /** Width of the line around each part. */
  contour?: number;
  /** Half the edge of the square on which a part is drawn before its empty edges are cut off. */
  reach?: number;
}

/** Moves a figure from its origin to x, y, and changes its size. */
export function standing({ parts, ...puppet }: Puppet, x: number, y: number, size = 1): Puppet {
  const ground: PartEntry = { name: 'ground', x, y, scaleX: size, scaleY: size };
  return { ...puppet, parts: [ground, ...parts.map((part) => ({ parent: ground.name, ...part }))] };
}

/** Pixels drawn for each pixel of the layout. */
const FINE = 2;
const REACH = 150;
const GAP = 2;
const WIDTH = 1024;

interface Cutting {
  name: string;
  canvas: Canvas;
  left: number;
  top: number;
  width: number;
  height: number;
}

function cutOut(name: string, picture: FigurePart | ((pen: Pen) => void), contour: number, reach: number): Cutting {
  const edge = reach * 2 * FINE;
  const canvas = createCanvas(edge, edge);
  const pen = canvas.getContext('2d');
  pen.scale(FINE, FINE);
  pen.translate(reach, reach);
  if (typeof picture === 'function') picture(pen);
  else paintFigure(pen, picture, contour);
  const pixels = new Uint32Array(pen.getImageData(0, 0, edge, edge).data.buffer);
  let [left, top, right, bottom] = [edge, edge, 0, 0];
  for (let y = 0; y < edge; y++)
    for (let x = 0; x < edge; x++) {
      if (pixels[y * edge + x]! >>> 24 === 0) continue;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = y;
    }
  if (right < left) throw new Error(`${name} shows nothing`);
  return { name, canvas, left, top, width: right - left + 1, height: bottom - top + 1 };
}

/** Packs a figure into its file and its image. */
export function packPuppet(puppet: Puppet): [SkeletonFile, Canvas] {
  const { pictures, parts, animations, bounds, contour = 1.1, reach = REACH } = puppet;
  const cuttings = Object.entries(pictures)
    .map(([name, picture]) => cutOut(name, picture, contour, reach))
    .sort((one, other) => other.height - one.height);
  const entries: Record<string, PictureEntry> = {};
  const middle = reach * FINE;
  let [x, y, row] = [0, 0, 0];
  for (const { name, left, top, width, height } of cuttings) {
    if (x + width > WIDTH) {
      y += row + GAP;
      [x, row] = [0, 0];
    }
    entries[name] = [x, y, width, height, middle - left, middle - top];
    x += width + GAP;
    row = Math.max(row, height);
  }
  const canvas = createCanvas(WIDTH, y + row);
  const pen = canvas.getContext('2d');
  for (const { name, canvas: drawn, left, top, width, height } of cuttings) {
    const [toX, toY] = entries[name]!;
    pen.drawImage(drawn, left, top, width, height, toX, toY, width, height);
  }
  const shown = parts.map((part) => (part.picture || !pictures[part.name] ? part : { ...part, picture: part.name }));
  return [{ scale: FINE, pictures: entries, parts: shown, animations, bounds }, canvas];
}
