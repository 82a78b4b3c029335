/** Signs that several pieces of advice share. */
import type { Pen } from '../../canvas';
import { paint, path } from '../../interface/shapes';
import type { Moment } from '../../people/battlers/poses';
import { gold, goldLight, ink, jade, mix, paper, seal, veil } from '../../places/paint/colors';
import { fill, oval, stroke } from '../../places/paint/paths';
import { fighter } from '../people';

export type Spot = readonly [x: number, y: number, size: number];

/** Draws the sign of somebody who has something to say. */
export function call(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y, 28), paper);
  fill(pen, oval(x, y, 24), seal);
  fill(pen, `M${x - 5},${y - 15}h10l-2,19h-6Z`, paper);
  fill(pen, oval(x, y + 12, 4.6), paper);
}

/** Draws red steps to the right. Each one is so much higher than the last. */
export function trail(pen: Pen, x: number, y: number, count: number, higher = 0): void {
  for (let step = 0; step < count; step++) fill(pen, oval(x + step * 36, y - step * higher, 9, 4.2), veil(seal, 0.75));
}

/** Draws an arrow beside somebody who grows stronger. */
export const rise = (pen: Pen, at: Spot): void =>
  paint(pen, [path('M0,0L30,34H13V78H-13V34H-30Z', { fill: mix(jade, goldLight, 0.2), line: ink, width: 3.2 }, at)]);

/** Draws the light under that person's feet. */
export function shine(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y, 86, 22), veil(goldLight, 0.6));
  stroke(pen, oval(x, y, 86, 22), gold, 3.4);
}

/** Draws the mark of a place in the line-up. */
export function place(pen: Pen, [x, y, size]: Spot, color = jade): void {
  fill(pen, oval(x, y, 74 * size, 19 * size), veil(color, 0.34));
  stroke(pen, oval(x, y, 74 * size, 19 * size), mix(color, ink, 0.2), 3);
}

/** Draws a hero at his place. */
export function hero(pen: Pen, name: string, moment: Moment, spot: Spot): void {
  const [x, y, size] = spot;
  place(pen, spot);
  fighter(pen, name, moment, x, y, size * 0.94);
}
