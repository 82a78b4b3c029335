/** Flat shapes as data, and the function that paints them. */
import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';

interface Look {
  fill?: string;
  line?: string;
  /** Width of the line. */
  width?: number;
  alpha?: number;
}

/** Place of a shape's origin, its scale and its turn. A negative scale mirrors the shape. */
export type ShapePlace = readonly [x: number, y: number, scaleX?: number, scaleY?: number, degrees?: number];

export type Shape =
  | (Look & { kind: 'rect'; x: number; y: number; w: number; h: number; radius: number })
  | (Look & { kind: 'path'; path: string; at: ShapePlace })
  /** Shapes of which only the part inside a path can be seen. */
  | { kind: 'inside'; path: string; shapes: readonly Shape[] }
  | { kind: 'group'; at: ShapePlace; shapes: readonly Shape[] };

export function rect(x: number, y: number, w: number, h: number, radius: number, look: Look): Shape {
  return { kind: 'rect', x, y, w, h, radius, ...look };
}

/** A rectangle inside an area that begins at 0, 0, at the same distance from all its sides. */
export function inset(size: readonly [number, number], distance: number, radius: number, look: Look): Shape {
  return rect(distance, distance, size[0] - distance * 2, size[1] - distance * 2, radius, look);
}

export function disc(x: number, y: number, r: number, look: Look): Shape {
  return path(`M${-r},0a${r},${r} 0 1 0 ${r * 2},0a${r},${r} 0 1 0 ${-r * 2},0Z`, look, [x, y]);
}

export function path(outline: string, look: Look, at: ShapePlace = [0, 0]): Shape {
  return { kind: 'path', path: outline, at, ...look };
}

export function group(at: ShapePlace, ...shapes: readonly Shape[]): Shape {
  return { kind: 'group', at, shapes };
}

export function inside(outline: string, ...shapes: readonly Shape[]): Shape {
  return { kind: 'inside', path: outline, shapes };
}

/** Paints the shapes, back to front. Lines have round ends and joins. */
export function paint(pen: SKRSContext2D, shapes: readonly Shape[]): void {
  for (const shape of shapes) {
    pen.save();
    paintOne(pen, shape);
    pen.restore();
  }
}

function paintOne(pen: SKRSContext2D, shape: Shape): void {
  if (shape.kind === 'inside') {
    pen.clip(new Path2D(shape.path));
    return paint(pen, shape.shapes);
  }
  if (shape.kind === 'group') {
    move(pen, shape.at);
    return paint(pen, shape.shapes);
  }
  const outline = new Path2D(shape.kind === 'path' ? shape.path : undefined);
  if (shape.kind === 'path') move(pen, shape.at);
  else outline.roundRect(shape.x, shape.y, shape.w, shape.h, shape.radius);
  const { fill, line, width = 1, alpha = 1 } = shape;
  pen.globalAlpha *= alpha;
  if (fill) {
    pen.fillStyle = fill;
    pen.fill(outline);
  }
  if (line) {
    Object.assign(pen, { strokeStyle: line, lineWidth: width, lineCap: 'round', lineJoin: 'round' });
    pen.stroke(outline);
  }
}

function move(pen: SKRSContext2D, [x, y, scaleX = 1, scaleY = scaleX, degrees = 0]: ShapePlace): void {
  pen.translate(x, y);
  pen.rotate((degrees * Math.PI) / 180);
  pen.scale(scaleX, scaleY);
}
