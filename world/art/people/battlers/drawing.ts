/** Draws small figures: flat shapes with a hard shade, and one dark line around the whole figure. */
import { Path2D } from '@napi-rs/canvas';
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, type Pen, type Point, points } from '../../places/paint/paths';

/** An SVG path, or a closed curve through the points of a text: "x,y x,y*", where the star marks a corner. */
export type Path = Path2D | string;

interface Look {
  /** Surfaces in shade or light. They end at the shape's outline. */
  shade?: readonly (readonly [path: Path, color: string])[] | null;
  /** Folds, rows of plates and borders. They end at the shape's outline, too. */
  lines?: readonly (readonly [path: Path, color: string, width: number])[] | null;
  /** Width of the shape's own outline. */
  edge?: number;
  /** True for a shape inside the figure, which adds nothing to the line around it. */
  inner?: boolean;
  /** True for a shape without an outline of its own. */
  soft?: boolean;
  alpha?: number;
}

interface Shape extends Look {
  path: Path;
  fill: string;
}

interface Line extends Look {
  path: Path;
  stroke: string;
  width: number;
}

/** Place of a group in its parent, its turn in degrees, and its scale. */
export type GroupPlace = readonly [x: number, y: number, angle?: number, scaleX?: number, scaleY?: number];

interface Group {
  place: GroupPlace;
  parts: Parts;
}

export type FigurePart = Shape | Line | Group | Parts | null;
export interface Parts extends ReadonlyArray<FigurePart> {}

export const shape = (path: Path, fill: string, look: Look = {}): FigurePart => ({ path, fill, ...look });
export const line = (path: Path, stroke: string, width: number, look: Look = {}): FigurePart => ({
  path,
  stroke,
  width,
  ...look,
});
export const group = (place: GroupPlace, ...parts: FigurePart[]): FigurePart => ({ place, parts });

/** An open curve. */
export const wave = (text: string) => curve(points(text), true);

/** A symmetric outline. `text` has the points of its left half, from top to bottom. */
export function even(text: string): Path2D {
  const half = points(text);
  const other = half.filter(([x]) => Math.abs(x) > 0.01).map(([x, y, corner]): Point => [-x, y, corner]);
  return curve([...half, ...other.reverse()]);
}

/** Path that repeats a line every `step`, as for rows of plates on armour. */
export const rows = (from: number, to: number, step: number, row: (at: number) => string) =>
  Array.from({ length: Math.ceil((to - from) / step) }, (_, index) => row(from + index * step)).join('');

const { ink, lacquer } = theme.color;
const OUTLINE = mix(ink, lacquer, 0.3);

const pathOf = (path: Path) =>
  typeof path !== 'string' ? path : path.startsWith('M') ? new Path2D(path) : curve(points(path));
const isList = (part: FigurePart): part is Parts => Array.isArray(part);

/** Paints the line around the figure first, then the figure itself. */
export function paintFigure(pen: Pen, figure: FigurePart, contour: number): void {
  Object.assign(pen, { lineJoin: 'round', lineCap: 'round' });
  visit(pen, figure, (part) => paintContour(pen, part, contour));
  visit(pen, figure, (part) => paintPart(pen, part));
}

function visit(pen: Pen, part: FigurePart, paint: (part: Shape | Line) => void): void {
  if (!part) return;
  if (isList(part)) for (const each of part) visit(pen, each, paint);
  else if ('place' in part) {
    const [x, y, angle = 0, scaleX = 1, scaleY = scaleX] = part.place;
    pen.save();
    pen.translate(x, y);
    pen.rotate((angle * Math.PI) / 180);
    pen.scale(scaleX, scaleY);
    visit(pen, part.parts, paint);
    pen.restore();
  } else paint(part);
}

function paintContour(pen: Pen, part: Shape | Line, contour: number): void {
  if (part.inner) return;
  const path = pathOf(part.path);
  pen.strokeStyle = ink;
  pen.lineWidth = ('stroke' in part ? part.width : 0) + contour * 2;
  pen.stroke(path);
}

function paintPart(pen: Pen, part: Shape | Line): void {
  const path = pathOf(part.path);
  pen.globalAlpha = part.alpha ?? 1;
  if ('stroke' in part) stroke(pen, path, part.stroke, part.width);
  else {
    pen.fillStyle = part.fill;
    pen.fill(path);
    if (part.shade || part.lines) paintInside(pen, path, part);
    if (!part.soft) stroke(pen, path, OUTLINE, part.edge ?? 1.5);
  }
  pen.globalAlpha = 1;
}

function paintInside(pen: Pen, path: Path2D, { shade, lines }: Look): void {
  pen.save();
  pen.clip(path);
  for (const [surface, color] of shade ?? []) {
    pen.fillStyle = color;
    pen.fill(pathOf(surface));
  }
  for (const [fold, color, width] of lines ?? []) stroke(pen, pathOf(fold), color, width);
  pen.restore();
}

function stroke(pen: Pen, path: Path2D, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.stroke(path);
}
