/** Tools for painting treasure and cards, with the brushes of the portraits and the colours of the theme. */
import type { Pen } from '../canvas';
import { completeLooks } from '../people/looks/complete';
import { paletteOf } from '../people/looks/palette';
import { Brush } from '../people/portraits/Brush';
import { type Mark, paintAll } from '../people/portraits/marks';

const palette = paletteOf(completeLooks('treasury', { camp: '群' }));

export const paintMarks = (pen: Pen, ...marks: readonly Mark[]): void =>
  paintAll(new Brush(pen, palette, false), marks);

/** Outline of the rays around a point. */
export function rays(x: number, y: number, radius: number, count = 18): string {
  const point = (turn: number) => {
    const angle = (turn / count) * Math.PI;
    return `${x + Math.cos(angle) * radius},${y + Math.sin(angle) * radius}`;
  };
  return Array.from({ length: count }, (_, ray) => `M${x},${y}L${point(ray * 2)}L${point(ray * 2 + 1)}Z`).join('');
}
