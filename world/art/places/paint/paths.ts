/** Builds outlines from points, and fills and draws them: curves, bands and brush strokes. */
import { Path2D } from '@napi-rs/canvas';
import type { Pen } from '../../canvas';

export type { Pen };
/** A point of a curve. It is a corner when the third number is 1. */
export type Point = readonly [x: number, y: number, corner?: 0 | 1];
/**
 * An outline: points, the same as text ("x,y x,y*", where the star marks a corner), or an SVG path beginning with M.
 */
export type Outline = Path2D | readonly Point[] | string;

export const points = (text: string): Point[] =>
  text.split(' ').map((point) => {
    const [x, y] = point.replace('*', '').split(',').map(Number) as [number, number];
    return point.endsWith('*') ? [x, y, 1] : [x, y];
  });

const HANDLE = 1 / 6;
const CORNER_HANDLE = 0.3;

/** The curve through all points, from the last back to the first unless `open`. */
export function curve(points: readonly Point[], open = false): Path2D {
  const path = new Path2D();
  const count = points.length;
  const at = (index: number) =>
    points[open ? Math.min(Math.max(index, 0), count - 1) : (index + count) % count] as Point;
  path.moveTo(at(0)[0], at(0)[1]);
  for (let index = 0; index < (open ? count - 1 : count); index++) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    const [x1, y1] = handle(from, to, before, to);
    const [x2, y2] = handle(to, from, after, from);
    path.bezierCurveTo(x1, y1, x2, y2, to[0], to[1]);
  }
  if (!open) path.closePath();
  return path;
}

/** Control point of the curve from `point` to `next`: straight ahead at a corner, else parallel to its neighbours. */
function handle(point: Point, next: Point, behind: Point, ahead: Point): [number, number] {
  const [share, from] = point[2] ? [CORNER_HANDLE, point] : [HANDLE, behind];
  const to = point[2] ? next : ahead;
  return [point[0] + (to[0] - from[0]) * share, point[1] + (to[1] - from[1]) * share];
}

export function polygon(points: readonly Point[], open = false): Path2D {
  const path = new Path2D();
  for (const [x, y] of points) path.lineTo(x, y);
  if (!open) path.closePath();
  return path;
}

export function oval(x: number, y: number, radiusX: number, radiusY = radiusX, turn = 0): Path2D {
  const path = new Path2D();
  path.ellipse(x, y, radiusX, radiusY, turn, 0, Math.PI * 2);
  return path;
}

export function block(x: number, y: number, width: number, height: number, radius = 0): Path2D {
  const path = new Path2D();
  path.roundRect(x, y, width, height, radius);
  return path;
}

export function asPath(outline: Outline, open = false): Path2D {
  if (outline instanceof Path2D) return outline;
  if (typeof outline === 'string' && outline.startsWith('M')) return new Path2D(outline);
  return curve(typeof outline === 'string' ? points(outline) : outline, open);
}

/** Width of a band along its way, as a share of its full width. `share` is the part of the way, from 0 to 1. */
export type Profile = (share: number) => number;

const STEPS = 8;

/** A band along a curve. `profile` changes its width on the way. */
export function band(points: readonly Point[], width: number, profile: Profile): Path2D {
  const line = smooth(points);
  const [left, right]: Point[][] = [[], []];
  for (const [index, [x, y]] of line.entries()) {
    const before = line[Math.max(0, index - 1)]!;
    const after = line[Math.min(line.length - 1, index + 1)]!;
    const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
    const reach = ((width / 2) * profile(index / (line.length - 1))) / (Math.hypot(dx, dy) || 1);
    left!.push([x - dy * reach, y + dx * reach]);
    right!.unshift([x + dy * reach, y - dx * reach]);
  }
  return polygon([...left!, ...right!]);
}

function smooth(points: readonly Point[]): Point[] {
  const line: Point[] = [];
  for (let index = 0; index < points.length - 1; index++) {
    const [a, b, c, d] = [-1, 0, 1, 2].map(
      (step) => points[Math.min(Math.max(index + step, 0), points.length - 1)],
    ) as [Point, Point, Point, Point];
    for (let step = 0; step < STEPS; step++) {
      const t = step / STEPS;
      const along = (axis: 0 | 1) =>
        0.5 *
        (2 * b[axis] +
          (c[axis] - a[axis]) * t +
          (2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis]) * t ** 2 +
          (3 * b[axis] - a[axis] - 3 * c[axis] + d[axis]) * t ** 3);
      line.push([along(0), along(1)]);
    }
  }
  return [...line, points.at(-1)!];
}

const BRUSH: Profile = (share) => Math.sin(Math.PI * Math.min(1, share * 1.02)) ** 0.6;

/** One stroke of a brush, thin at both ends. */
export function brush(pen: Pen, points: readonly Point[], width: number, color: string, profile = BRUSH): void {
  pen.fillStyle = color;
  pen.fill(band(points, width, profile));
}

export function fill(pen: Pen, outline: Outline, color: string): void {
  pen.fillStyle = color;
  pen.fill(asPath(outline));
}

export function stroke(pen: Pen, outline: Outline, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.stroke(asPath(outline));
}

/** Draws an open line through points. */
export function line(pen: Pen, outline: Outline, color: string, width: number): void {
  pen.lineCap = 'round';
  stroke(pen, asPath(outline, true), color, width);
}

/** Runs `draw` with everything outside `outline` cut away. */
export function within(pen: Pen, outline: Outline, draw: () => void): void {
  pen.save();
  pen.clip(asPath(outline));
  draw();
  pen.restore();
}

/** Runs `draw` with the origin at x, y. */
export function placed(
  pen: Pen,
  x: number,
  y: number,
  scaleX: number,
  draw: () => void,
  scaleY = Math.abs(scaleX),
): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(scaleX, scaleY);
  draw();
  pen.restore();
}
