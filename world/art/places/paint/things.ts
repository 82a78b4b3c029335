/** Shapes that nearly all things need: a box with an outline, and a shadow that falls to the right. */
import { ink, outline, veil } from './colors';
import { block, fill, type Outline, oval, type Pen, placed, stroke } from './paths';

export function boxed(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  color: string,
  edge = 1.6,
  radius = 0,
): void {
  const shape = block(x, y, width, height, radius);
  fill(pen, shape, color);
  if (edge) stroke(pen, shape, outline, edge);
}

/** Paints the shadow of a thing with corners. `outline` counts from x, y. */
export const castShadow = (pen: Pen, x: number, y: number, outline: Outline) =>
  placed(pen, x, y, 1, () => fill(pen, outline, veil(ink, 0.22)));

/** Paints a round shadow below a thing that stands on one foot. */
export const footShadow = (pen: Pen, x: number, y: number, width: number, height = width * 0.34) =>
  fill(pen, oval(x + width * 0.28, y + 2, width, height), veil(ink, 0.2));

/** Paints a light edge along the top of a stone or board. */
export function glint(pen: Pen, x: number, y: number, width: number, height: number, share: number): void {
  pen.fillStyle = `rgba(241,230,204,${share})`;
  pen.fillRect(x, y, width, height);
}

/** Darkens a rectangle. */
export function shade(pen: Pen, x: number, y: number, width: number, height: number, share: number): void {
  pen.fillStyle = veil(ink, share);
  pen.fillRect(x, y, width, height);
}
